using System.Collections;

namespace Zestova.Game.Kit;

/// <summary>
/// The one reward box of the game: a chest jumps open and shows what the player got. It pays nothing: pay first, with <see cref="Rewards.Grant"/>,
/// then <c>BoxReward2020.Show(paid)</c>.
/// </summary>
[Template("Prefabs/BoxReward")]
public class BoxReward2020 : UIPopup
{
    private const int Columns = 5;

    // Where the box stands, and how far it falls to there.
    private const float Floor = -30, Fall = 150;

    // Nobody taps away what he hasn't seen.
    private const float TimeToSeeIt = 0.35f;

    private static BoxReward2020? instance;

    /// <summary>What it shows in a picture of the screen.</summary>
    protected static Prize[] example { get; set; } = [];

    private readonly Column parent = new("Rewards") { Gap = 18, Y = -20 };
    private readonly Label txtTapToContinue = new(Texts.Of("TaptoContinue"), Looks.Number with { Size = 32 }) { Y = -270, Opacity = 0 };
    private readonly Backpack btnBackpackfake = new();
    private readonly List<ItemRewardPopup> clones = [];
    private Prize[] rewards = example;
    private string? package, from;
    private Node box = null!;
    private Routine? opening;
    private bool isOpen, isHurried;

    /// <summary>The box on the screen, or null. The next one waits until it has gone.</summary>
    public static BoxReward2020? Instance => instance.Alive() is { Node.IsActive: true } open ? open : null;

    protected virtual string Title => Texts.Of("RewardBox/Title");

    /// <summary>Whether its title stays while the rewards fly: below the counters, which then count up.</summary>
    protected virtual bool KeepsTitle => false;

    /// <summary>A term that says what it is for where nobody else does, and the player wouldn't know: it may come weeks later.</summary>
    protected virtual string? From => null;

    /// <summary>What it lies in where nobody says otherwise; null where nothing has to be opened.</summary>
    protected virtual string? Box => "festive/box-1";

    /// <summary>It comes with the sound of a purchase.</summary>
    protected virtual bool IsHeard => true;

    /// <summary>Seconds from the burst until a cell appears.</summary>
    protected virtual float DelayOf(int cell) => 0.1f + (0.06f * cell);

    /// <summary>Shows what was paid. While another box is open it waits for its turn; where nothing was paid, none opens.</summary>
    /// <param name="closed">Called when the player has seen it, also where there was nothing to see.</param>
    /// <param name="screen">Which kind of box.</param>
    /// <param name="package">What it lies in instead of the usual box: a figure that can open ("festive/box-3").</param>
    /// <param name="from">A term that says what it is for.</param>
    public static void Show(
        IReadOnlyCollection<Prize> paid, Action? closed = null,
        string screen = nameof(UIController.InitBoxReward), string? package = null, string? from = null)
    {
        if (!paid.Any(static reward => reward.Amount > 0))
        {
            closed?.Invoke();
        }
        else if (Instance is { } open)
        {
            // Until its own box opens it doesn't count: with the first one the counter would rise for both, and fall back.
            OnItsWay.Add(open.Node.AddChild(new Node("Next")), paid);
            open.Closed += () => Show(paid, closed, screen, package, from);
        }
        else
        {
            Templates.Create<BoxReward2020>(
                UIController.Screens[screen], UIController.Instance.Node,
                box => (box.rewards, box.Closed, box.package, box.from) = ([.. paid], closed, package, from));
        }
    }

    /// <summary>Adds a cell.</summary>
    public void CreateOneItems(REWARD_TYPE type, int value) => AddCell((type, value));

    private void AddCell(Prize prize)
    {
        if (prize.Amount <= 0) return;
        var cell = new ItemRewardPopup(prize) { Zoom = 0 };
        if (clones.Count % Columns == 0) parent.Children.Add(new Row { Gap = 18 });
        parent.Children[^1].Children.Add(cell);
        clones.Add(cell);
        OnItsWay.Add(Node, prize);
    }

    /// <summary>A tap: opens the box at once, and then sends everything to its place.</summary>
    protected override void OnClose()
    {
        if (!isOpen) Burst();
        else if (clones.Count == 0) HidePopup();
        else if (txtTapToContinue.IsActive) FlyItemReward();
        else isHurried = true;
    }

    /// <summary>It begins to open.</summary>
    public void ClickBox()
    {
        if (!isOpen) opening ??= Run(OpenBox());
    }

    protected override void Created()
    {
        instance = this;
        if (IsHeard) AudioManage.instance.PlayIapSound();
        base.Created();
        txtTapToContinue.IsActive = false;
        this.Listen(EventName.EventSpineBoxReward, Burst);
        Array.ForEach(rewards, AddCell);
        // What came together while the player was away may fill four rows.
        parent.Zoom = MathF.Min(1, 2.7f / parent.Children.Count);
        Node.Children.Add(new Blocker(Close) { Stretch = Edges.None });
    }

    protected override Node Build()
    {
        var look = package ?? Box;
        box = look is null
            ? new Node()
            : new Node("Package")
            {
                Size = new Vector2(250),
                Children = { new Figure(look) { Zoom = 1.5f } },
                Components = { new AnimBoxTrigger() },
            };
        (box.Y, box.Opacity) = (Floor + Fall, 0);
        var page = new Node("BoxReward")
        {
            Children =
            {
                new Rays { Y = -20, Zoom = 1.2f, Opacity = 0.9f },
                new WinRibbon(Title) { Y = KeepsTitle ? 225 : 268 },
                box, parent, txtTapToContinue, btnBackpackfake,
            },
        };
        if ((from ?? From) is { } term) page.Children.Add(new Label(Texts.Of(term), Looks.Number, 900, 44) { Y = 168 });
        return page;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Run(AskForCounters());
    }

    protected override void Opened()
    {
        if ((package ?? Box) is null) Burst();
        // Or tapped open before it fell.
        if (isOpen) return;
        box.FadeTo(1, 0.1f).RealTime();
        box.MoveYTo(Floor, 0.2f).Ease(Ease.InQuad).RealTime().Then(() => box.Land().RealTime());
        this.InvokeSafe(ClickBox, 0.35f);
    }

    // The backpack in its corner is left, and some titles: with a page that shrinks they would fly to the middle.
    protected override void Vanish(Action gone) => BG.FadeTo(0, GameSupportUI.timeClose).RealTime().Then(gone);

    // Where all rewards are counted on the map as it is, that is the place.
    private IEnumerator AskForCounters()
    {
        // The cells come in the same frame as the box.
        yield return Wait.EndOfFrame;
        if (IMapBar.Current is { Showing: true } map && clones.TrueForAll(cell => map.PlaceOf(cell.Type_) is { IsAwake: true })) yield break;
        MiniTopbar.Ask(this, MiniTopbar.Beside(MiniTopbar.For(clones.Select(static cell => new Prize(cell.Type_, cell.Value)))));
    }

    private IEnumerator OpenBox()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var figure = box.FindFirst<Figure>()!;
        // It says itself when it bursts. One that can't opens all the same.
        figure.Play(figure.Has("break") ? "break" : figure.Has("unbox") ? "unbox" : "open");
        yield return Wait.Real(1.5f);
        Burst();
    }

    /// <summary>The box is open: what was in it appears.</summary>
    private void Burst()
    {
        if (isOpen) return;
        isOpen = true;
        opening?.Stop();
        box.ScaleTo(new Vector2(1.5f), 0.3f).RealTime();
        box.FadeTo(0, 0.3f).RealTime();
        if ((package ?? Box) is not null) AudioManage.instance.PlayCollectCream();
        Celebrate(box.StagePosition);
        for (var i = 0; i < clones.Count; i++) clones[i].ScaleTo(1, 0.35f).Ease(Ease.OutBack).Delay(DelayOf(i)).RealTime();
        this.InvokeSafe(() =>
        {
            txtTapToContinue.IsActive = true;
            // Two quick taps are enough for whoever has many to open.
            if (isHurried) FlyItemReward();
        }, TimeToSeeIt);
        txtTapToContinue.FadeTo(1, 0.3f).Delay(0.5f + (0.06f * clones.Count)).RealTime();
    }

    /// <summary>What bursts out of it.</summary>
    protected virtual void Celebrate(Vector2 box)
    {
        BG.Children.Insert(1, Confetti.Shot().At(Spot.Center, 0, Floor));
        EffectController.Instance.RunEffectTransForm(box, EffectName.EffectStar);
        EffectController.Instance.RunEffectTransForm(box, EffectName.EffectDefaul);
    }

    private void FlyItemReward()
    {
        txtTapToContinue.IsActive = false;
        BG.FindFirst<Fireworks>()?.End();
        btnBackpackfake.Add(new ButtonBoot());
        btnBackpackfake.Await(clones.Select(static cell => cell.Type_));
        for (var i = 0; i < clones.Count; i++) clones[i].Fly(btnBackpackfake, i);
        FadeAndHide(BG.Children.Where(part => part != btnBackpackfake && !(KeepsTitle && part is WinRibbon)));
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        example = [(REWARD_TYPE.Gems, 30), (REWARD_TYPE.HeartIntiny, 60), (REWARD_TYPE.Cupcake, 3), (REWARD_TYPE.DoubleCoins, 3)];
    }

    [State("one")]
    private static void One() => example = [(REWARD_TYPE.Coins, 500)];

    [State("many")]
    private static void Many() => example = [.. Enumerable.Range(1, 9).Select(static number => new Prize((REWARD_TYPE)number, number))];
}
