namespace Zestova.Game.Shell;

/// <summary>
/// A popup like nearly all: what it shows (<see cref="Build"/>) grows out of a dark ground that keeps taps from the game behind,
/// and shrinks away when it is closed: by its button, by Escape, or by <see cref="HidePopup"/>.
/// <code>
/// [Template("Prefabs/ComingSoon")]
/// public sealed class ComingSoon : UIPopup
/// {
///     protected override Node Build() => Panel.Around(
///         Texts.Of("Coming soon"), Close, new Picture("title/icon", 150, 150), MakeOk());
/// }
/// </code>
/// </summary>
public abstract class UIPopup : PopupBase
{
    /// <summary>Seconds in which nobody can have seen what has opened by itself: an Escape or a tap was meant for what was there before.</summary>
    protected const float Glance = 0.3f;

    // It is made in one frame and drawn from the next one on: both together would hold up the game.
    private const float Breath = 0.02f;

    // In the order in which they came.
    private static List<UIPopup> all = [];

    // The ground of the window that has closed last.
    private static Block? left;

    private Node? shield;

    /// <summary>What else darkens the screen, as the chef's words do: a window that opens then begins as dark.</summary>
    public static Node? Shade { get; set; }

    /// <summary>Its buttons and Escape do nothing yet.</summary>
    public bool IsResting => shield.Alive() is not null;

    /// <summary>The dark ground.</summary>
    protected Block imgBlack { get; } = new(0xFF1B1A3D) { Stretch = Edges.None, Opacity = 0 };

    /// <summary>What <see cref="Build"/> made: it grows and shrinks.</summary>
    protected Node BG { get; private set; } = null!;

    /// <summary>On its way out: it hears no tap, no key and no second <see cref="Close"/>. What may come late, like an answer or a timer, has to ask.</summary>
    public bool IsClosing => Node.IsLeaving;

    /// <summary>How dark the windows above make this one, also while they come and go.</summary>
    public float DarkAbove => Node.Parent!.Children
        .SkipWhile(node => node != Node)
        .Skip(1)
        .Max(static node => (node as Block ?? node.Get<UIPopup>()?.imgBlack)?.Opacity) ?? 0;

    /// <summary>The window in front, or null. One that is on its way out is none any more.</summary>
    public static UIPopup? InFront => Newest<UIPopup>();

    /// <summary>The newest open window of a kind, or null. One that is on its way out is none any more.</summary>
    public static T? Newest<T>() where T : class => all.FindLast(static window => window is T && window.Node.IsAwake && !window.IsClosing) as T;

    /// <summary>Makes what the popup shows, once.</summary>
    protected abstract Node Build();

    /// <summary>Called when it stands in full size.</summary>
    protected virtual void Opened() { }

    /// <summary>The counters above it: <c>protected override Counters Above => Counters.Coins | Counters.Gems;</c></summary>
    protected virtual Counters Above => Counters.Map;

    /// <summary>Seconds in which its buttons and Escape do nothing yet. For popups that open while the player taps quickly on something else.</summary>
    protected virtual float Shield => 0;

    /// <summary>It stands until the player has answered it, or can go on: Escape does nothing.</summary>
    protected virtual bool IsFirm => false;

    /// <summary>What the close button and Escape do.</summary>
    public void Close()
    {
        if (!IsClosing) OnClose();
    }

    /// <summary>What <see cref="Close"/> means here. A popup that asks for a decision overrides it.</summary>
    protected virtual void OnClose() => HidePopup();

    /// <summary>The button of a popup that only tells something.</summary>
    protected TextButton MakeOk() => new(Texts.Of("OK"), "green", 220, 92, Close) { Sound = AudioManage.Closing };

    protected override void Created()
    {
        all.Add(this);
        Afterwards(() => all.Remove(this));
        Node.Stretch = Edges.None;
        BG = Build();
        if (BG.Get<EFPopupBtn>() is null) BG.Add(MakeEntrance());
        Node.Children.Add([new Blocker { Stretch = Edges.None }, imgBlack, BG]);
    }

    protected override void Enabled()
    {
        HearKeys(OnKey);
        // What is typed from now on isn't meant for a field behind it.
        App.Stage.Input.Focus = null;
        // Nor does what was said of something there belong to it.
        Bubble.Clear();
        if (Above != Counters.Map) MiniTopbar.Ask(this, Above);
        ShowPopup(Opened);
    }

    /// <summary>Plays the entrance, also while the game clock stands still.</summary>
    protected void ShowPopup(Action? callBack)
    {
        Darken(imgBlack);
        // One that only breathes is there as soon as it is drawn.
        var isThere = BG.Get<EFPopupBtn>() is { popuptaty: true };
        (BG.Zoom, BG.Opacity) = isThere ? (1, 0) : (0, BG.Opacity);
        var entrance = isThere ? BG.Animate(GameSupportUI.timeStart, _ => BG.Opacity = 1) : BG.ScaleTo(1, GameSupportUI.timeStart).Ease(Ease.OutBack);
        entrance.Delay(Breath).RealTime().Then(() => callBack?.Invoke());
        var rest = App.Stage.Input.IsAnswering ? Shield : MathF.Max(Shield, Glance);
        if (rest > 0) Rest(rest);
    }

    /// <summary>Its buttons and Escape do nothing for a moment.</summary>
    protected void Rest(float seconds = Glance)
    {
        var (rest, end) = (new Blocker { Stretch = Edges.None, IsClear = true }, App.Clock.Real + seconds);
        rest.Follow(() => App.Clock.Real >= end, isOver =>
        {
            if (isOver) rest.Destroy();
        });
        shield = Node.AddChild(rest);
    }

    /// <summary>Two quick keys that leave a video or the store above it aren't meant for it.</summary>
    protected void RestWhenUncovered(float seconds = Glance)
    {
        var wasCovered = false;
        Follow(() => UIController.Instance.Newest is { Node.IsAwake: true } above && above != this, isCovered =>
        {
            if (wasCovered) Rest(seconds);
            wasCovered = isCovered;
        });
    }

    /// <summary>A dark ground comes. It stays dark while one window gives way to the next: the ground of the first waits until that window has gone.</summary>
    public static void Darken(Block ground)
    {
        ground.StopMotion();
        ground.Opacity = 0;
        if (left.Alive() is not { Opacity: > 0 } last)
        {
            ground.Opacity = Shade.Alive()?.Opacity ?? 0;
            ground.FadeTo(GameSupportUI.valueAlphaBlack, GameSupportUI.timeChangeAlphaBlack).RealTime();
            return;
        }
        // For this one alone: what opens above it meanwhile darkens by itself.
        left = null;
        last.StopMotion();
        last.FadeTo(GameSupportUI.valueAlphaBlack, GameSupportUI.timeClose).RealTime().Then(() =>
        {
            last.Destroy();
            ground.Opacity = GameSupportUI.valueAlphaBlack;
            // Its window has closed already.
            if (ground == left) Lighten(ground);
        });
    }

    /// <summary>It goes a little later than what stood on it: the next window may follow.</summary>
    public static void Lighten(Block ground)
    {
        left = ground;
        ground.StopMotion();
        ground.FadeTo(0, 2 * GameSupportUI.timeClose).Ease(Ease.InQuad).RealTime().Then(ground.Destroy);
        // It may have opened just before.
        if (UIController.Instance.Newest is UIPopup { IsClosing: false, imgBlack.Opacity: < 0.5f } next) Darken(next.imgBlack);
    }

    /// <summary>Plays the exit, then removes the popup.</summary>
    public void HidePopup()
    {
        if (IsClosing || IsDestroyed) return;
        Node.Dismiss();
        Node.Parent!.Children.Insert(Node.Parent.Children.IndexOf(Node), imgBlack);
        Lighten(imgBlack);
        BG.StopMotion();
        BG.FindFirst<Fireworks>()?.End();
        Vanish(Hide);
    }

    /// <summary>What was paid here has set out: what it flies to is seen again, and the popup closes once it has landed. Until then it hears nothing.</summary>
    /// <param name="parts">What fades, where something has to stay.</param>
    protected void FadeAndHide(IEnumerable<Node>? parts = null)
    {
        shield = Node.AddChild(new Blocker { Stretch = Edges.None });
        foreach (var part in parts ?? [BG]) part.FadeTo(0, 0.3f).RealTime();
        imgBlack.FadeTo(0, 0.3f).RealTime().Then(Node.Uncover);
        this.InvokeSafe(HidePopup, 0.75f);
    }

    /// <summary>The exit of what <see cref="Build"/> made.</summary>
    protected virtual void Vanish(Action gone)
    {
        BG.FadeTo(0, GameSupportUI.timeClose).RealTime();
        BG.ScaleTo(GameSupportUI.endScale, GameSupportUI.timeClose).RealTime().Then(gone);
    }

    // The words to tap come last, one after the other.
    private EFPopupBtn MakeEntrance() => new()
    {
        Btn =
        [
            .. BG.FindAll<Button>().Where(static button => button is (TextButton or TileButton) && button.Zoom == 1)
                .Select(static (button, i) => new PopupPart(button, MoveType.FaceIn_Out, MathF.Min(0.3f, 0.06f * (i + 1)))),
        ],
    };

    // The newest popup is asked first, and keeps the key from those below it.
    private bool OnKey(Key key)
    {
        if (key != Key.Escape) return false;
        if (IsClosing || IsFirm || IsResting) return true;
        AudioManage.instance.HearTap(BG.FindFirst<Panel>()?.Close?.Sound ?? AudioManage.Closing);
        Close();
        return true;
    }
}
