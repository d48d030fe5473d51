using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>What the level asks for. It is read for two seconds or until a tap, then its icons fly into the top bar and the kitchen opens.</summary>
[Template("Prefabs/Goal")]
public sealed class GoalController : PopupBase
{
    // Nobody taps away what isn't there yet.
    private const float Arriving = 0.7f, Reading = 2, Leaving = 0.3f, Flight = 0.35f, ChefX = -400;

    // Of the rows, and between them.
    private const float Tall = 76, Gap = 10;

    private static readonly Vector2 stretched = new(1, 1.015f);

    private static GoalController? instance;
    private readonly Block imgBlack = new(0x901B1A3D) { Stretch = Edges.None, Opacity = 0 };
    private readonly Figure imgMC = new("people/host", "wave") { Position = new Vector2(ChefX - 175, -20), Opacity = 0, Zoom = 1.15f };
    private readonly Picture imgBG = new("ui/panel", 620, 330) { Opacity = 0 };
    private readonly Column rows = new() { Gap = Gap, Align = Spot.Left };
    private readonly List<(Picture Icon, EventName Landed)> icons = [];

    public static GoalController? Instance => instance.Alive();

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Add(LevelCards.GoalPicture, EventName.ScaleIcontyleTopbar, $"Gameplay/Goal_{GameSetting.GoalType.ToString().ToLowerInvariant()}", GameSetting.GOAL);
        Add(TopBar.ModePicture, EventName.ScaleIconModeTopbar, GameSetting.IsTimed ? "Gameplay/Goal_time" : "Gameplay/Goal_cus", GameSetting.CacheTarget);
        if (LevelRule.Now is { } rule) Add(rule.Picture, EventName.ScaleIconConditionTopbar, rule.Banner, 0);
        imgBG.Children.Add(rows);
        for (var i = 1; i < icons.Count; i++) imgBG.Children.Add(new Picture("ui/sum-line", 480, 8) { Y = ((icons.Count / 2f) - i) * (Tall + Gap) });
        Node.Children.Add([imgBlack, imgBG, imgMC]);
        Run(IEShowBG());
    }

    protected override void Disabled() => instance = null;

    private void Add(string picture, EventName landed, string term, int number)
    {
        // So large that it arrives as large as the top bar's own.
        var icon = new Picture(picture, 70, 70);
        var place = new Node("Icon") { Size = new Vector2(Tall), Children = { icon } };
        icons.Add((icon, landed));
        rows.Children.Add(new Row
        {
            Gap = 14,
            Opacity = 0,
            Children = { place, new Label(Texts.Of(term, number), Looks.Body with { Size = 34 }, 430, 70) { Align = 0, Hugs = true } },
        });
    }

    private IEnumerator IEShowBG()
    {
        imgBlack.FadeTo(1, 0.3f);
        imgBG.FadeTo(1, 0.3f);
        imgBG.ScaleTo(stretched, 0.1f);
        imgMC.FadeTo(1, 0.3f);
        imgMC.MoveXTo(ChefX + 10, 0.3f).Then(ShowRows);
        yield return 0.2f;
        AudioManage.instance.PlayGoalSoundOpen();
        imgBG.ScaleTo(1, 0.05f);
        yield return Arriving - 0.2f;
        var reading = Run(Read());
        Node.AddChild(new Blocker(reading.Stop) { Stretch = Edges.None });
        yield return reading;
        LiftIcons();
        imgBlack.IsActive = false;
        foreach (var part in imgBG.Children) part.IsActive = false;
        imgMC.MoveXTo(ChefX - 10, 0.05f);
        imgMC.FadeTo(0, 0.3f);
        imgBG.ScaleTo(stretched, 0.05f).Then(() =>
        {
            imgBG.ScaleTo(new Vector2(1, 0), 0.15f);
            imgBG.FadeTo(0, 0.2f);
        });
        yield return Leaving;
        Fly();
    }

    /// <summary>What is asked for appears, and the goal itself nods.</summary>
    private void ShowRows()
    {
        imgMC.MoveXTo(ChefX, 0.05f);
        for (var i = 0; i < rows.Children.Count; i++) rows.Children[i].FadeTo(1, 0.1f).Delay(0.08f * i);
        var icon = icons[0].Icon;
        icon.RotateTo(15, 0.1f).Delay(0.02f).Then(() =>
        {
            icon.RotateTo(0, 0.1f);
            rows.Children[0].ScaleThrough((new Vector2(1.1f, 1), 0.2f), (Vector2.One, 0.1f));
        });
    }

    /// <summary>Only they stay when the words go.</summary>
    private void LiftIcons()
    {
        foreach (var (icon, _) in icons)
        {
            var place = icon.StagePosition;
            Node.Children.Add(icon);
            icon.StagePosition = place;
            icon.ScaleTo(1.2f, 0.2f);
        }
    }

    private static IEnumerator Read()
    {
        yield return Reading - Arriving;
    }

    private void Fly()
    {
        // Where there is no bar to land in, the shift begins all the same.
        if (TopBar.instance is not { } bar)
        {
            Land();
            return;
        }
        Picture[] targets = [bar.iconCoins, bar.IconTypeLevel, bar.iconFinish];
        for (var i = 0; i < icons.Count; i++)
        {
            var (icon, landed) = icons[i];
            icon.ScaleTo(0.7f, Flight);
            EffectController.Instance.MoveFood(icon, icon.StagePosition, targets[i].StagePosition, Flight, () =>
            {
                icon.IsActive = false;
                EventDispatcher.Instance.Dispatch(landed);
                if (landed == EventName.ScaleIcontyleTopbar) Land();
            });
        }
    }

    private void Land()
    {
        AudioManage.instance.PlayGoalSoundFinish();
        GameManage.Instance?.LoadGame();
        After(0.3f, Hide);
    }

    [State]
    private static void Level() => ShiftRun.Load(1, 7, 1);
}
