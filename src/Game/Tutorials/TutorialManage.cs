namespace Zestova.Game.Tutorials;

/// <summary>What a tutorial lights up: nothing, one or two round places, or one in the shape of what is there. Around a frame, all stays bright.</summary>
public enum UIFocusTypeCT { none, Circle, TwoCircle, Button, timeWait, Bubble, Frame }

/// <summary>
/// The layer through which tutorials speak to the player, in front of everything else in a scene: it keeps taps from the game, darkens what doesn't
/// matter now, points, and lets the chef explain. A script says what it wants in one chain; it is shown at the end of the frame.
/// Who runs, and what the game holds back meanwhile, stands in TutorialManage.Scripts.cs.
/// </summary>
public sealed partial class TutorialManage : Component, ILateUpdate
{
    // Nobody reads so fast: a tap that comes earlier was meant for the step before.
    private const double Reading = 0.35;

    // As long after his last letter are taps ignored that would wave him away when he stops a kitchen in full swing, or offers something:
    // they are still meant for the food, or for the button beside.
    private const double Surprise = 1.2;

    /// <summary>How far the hand reaches over what it points at, and how near words may come to what is only lit up.</summary>
    private const float HandReach = 40, Near = 4;

    private const int Circle1 = 0, Circle2 = 1, ButtonFrame = 2, Hand = 3, TimeWait = 4;

    private static TutorialManage? instance;

    private readonly Spotlight cover = new(0xFF1B1A3D, 30) { Stretch = Edges.None, Opacity = 0, IsActive = false };
    private readonly Picture ring = new("ui/frame") { IsActive = false };
    private readonly ConversationTutorial conversationTutorial = new();
    private readonly Pointer hand = new() { IsActive = false };
    private readonly Frame?[] frames = new Frame?[5];

    private bool isBlocked, isDark;
    private double asked, written;
    private Action? callback, focusCallback;
    private UIFocusTypeCT focus;

    /// <summary>The layer of the present scene, or null.</summary>
    public static TutorialManage? Instance => instance.Alive();

    /// <summary>A place to look at, and how much larger than the thing itself.</summary>
    private readonly record struct Frame(PosTarget Target, Node? Node, Vector2 Scale, int Taps = 1);

    /// <summary>Keeps all taps from the game, or lets them through again.</summary>
    /// <param name="callback">Called when the player taps anywhere.</param>
    public TutorialManage SetBlockInput(bool isBlock, Action? callback = null)
    {
        isBlocked = isBlock;
        this.callback = callback;
        asked = App.Clock.Real;
        if (!isBlock) App.Stage.Input.KeyHandlers.Remove(KeepKey);
        return this;
    }

    /// <param name="i">How often to tap: 1, or 2 for two quick taps.</param>
    public TutorialManage SetHand(PosTarget posTarget, int i) => Place(Hand, posTarget, Vector2.One, i);

    public TutorialManage SetCircle1(Vector2 scale, PosTarget posTarget) => Place(Circle1, posTarget, scale);

    public TutorialManage SetCircle2(Vector2 scale, PosTarget posTarget) => Place(Circle2, posTarget, scale);

    public TutorialManage SetButton(Vector2 scale, PosTarget posTarget) => Place(ButtonFrame, posTarget, scale);

    public TutorialManage SetTimeWait(Vector2 scale, PosTarget posTarget) => Place(TimeWait, posTarget, scale);

    /// <summary>Lets the chef say something.</summary>
    /// <param name="position">Of the bubble, from the middle of the screen.</param>
    /// <param name="dir">-1 mirrors the bubble: the chef stands on the right.</param>
    /// <param name="show">The bubble says that any tap goes on.</param>
    public TutorialManage SetConversation(Vector2 position, string message, float dir, bool show = false)
    {
        isTutorial = true;
        conversationTutorial.OnConversation(position, message, dir, show);
        return this;
    }

    /// <summary>Darkens everything but the places that are set for this step.</summary>
    /// <param name="callback">Called when the player taps such a place. Without it, and without one for taps anywhere, the tap reaches what lies there.</param>
    public TutorialManage SetTarget(UIFocusTypeCT uIFocusTypeCT, Action? callback = null)
    {
        focus = uIFocusTypeCT;
        focusCallback = callback;
        return this;
    }

    /// <summary>Takes everything away. What the game holds back stays held back.</summary>
    public void OnClear()
    {
        Rest();
        SetBlockInput(false);
        conversationTutorial.OnClear();
    }

    /// <summary>Nothing is to be tapped until the next step; only the chef stays.</summary>
    public void Rest()
    {
        SetBlockInput(true);
        SetTarget(UIFocusTypeCT.none);
        Array.Clear(frames);
        conversationTutorial.Hush();
    }

    /// <summary>Where the player is asked to tap, on the canvas; null when nothing is asked.</summary>
    public Vector2? AskedFor => (focusCallback is not null || callback is null) && Lit().Any() ? Node.ToStage(Lit().First().Center)
        : callback is not null && App.Clock.Real - asked > Reading ? Vector2.Zero
        : null;

    private bool IsSurprising => (DontMoveCus || focusCallback is not null) && App.Clock.Real - written <= Surprise;

    /// <summary>What is pointed at.</summary>
    internal PosTarget Target => LitFrames().LastOrDefault().Target;

    public void LateUpdate(float seconds)
    {
        if (conversationTutorial.IsWriting) written = App.Clock.Real;
        if (isBlocked)
        {
            // In front of the popups that have opened meanwhile, also by the tutorial's own tap: Escape must not close what it goes on with.
            App.Stage.Input.KeyHandlers.Remove(KeepKey);
            App.Stage.Input.KeyHandlers.Add(KeepKey);
        }
        if (!isTutorial && !isDark && !conversationTutorial.IsActive && !hand.IsActive && !ring.IsActive) return;
        for (var i = 0; i < frames.Length; i++)
        {
            if (frames[i] is { Node: not { IsAwake: true } } lost) frames[i] = lost with { Node = PositionTarget.Find(lost.Target) };
        }
        var holes = Lit().ToArray();
        ring.IsActive = focus == UIFocusTypeCT.Frame && holes.Length > 0;
        if (ring.IsActive) (ring.Position, ring.Size) = (holes[0].Center, holes[0].Size);
        else if (holes.Length > 0) cover.Holes = holes;
        Darken(holes.Length > 0 && !ring.IsActive);
        conversationTutorial.Settle(holes.Length > 0 ? (holes[0].Center, (holes[0].Size / 2) + new Vector2(frames[Hand] is null ? Near : HandReach)) : null);
        conversationTutorial.IsTapHeard = !IsSurprising;
        var pointed = frames[Hand]?.Node is { IsAwake: true } node ? Box(node) : default;
        hand.IsActive = pointed.Size != default;
        hand.Taps = frames[Hand]?.Taps ?? 1;
        hand.PointAt(Node.ToStage(pointed.Center), pointed.Size);
    }

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        UIPopup.Shade = cover;
        Node.Children.Add([cover, ring, new Shield(this) { Stretch = Edges.None }, conversationTutorial, hand, scripts]);
    }

    protected override void Enabled() => instance = this;

    protected override void Disabled() => App.Stage.Input.KeyHandlers.Remove(KeepKey);

    private static bool KeepKey(Key key) => true;

    private TutorialManage Place(int frame, PosTarget target, Vector2 scale, int taps = 1)
    {
        isTutorial = true;
        frames[frame] = new Frame(target, PositionTarget.Find(target), scale, taps);
        return this;
    }

    private IEnumerable<Frame> LitFrames() => (focus switch
    {
        UIFocusTypeCT.none => [],
        UIFocusTypeCT.Circle => [frames[Circle1]],
        UIFocusTypeCT.TwoCircle => [frames[Circle1], frames[Circle2]],
        UIFocusTypeCT.Button => [frames[ButtonFrame]],
        _ => (Frame?[])[frames[TimeWait]],
    }).OfType<Frame>();

    /// <summary>The places that are lit up, on the canvas.</summary>
    internal IEnumerable<Spotlight.Hole> Lit()
    {
        var isRound = focus is UIFocusTypeCT.Circle or UIFocusTypeCT.TwoCircle;
        foreach (var frame in LitFrames())
        {
            if (frame.Node is not { IsAwake: true } node) continue;
            var (center, size) = Box(node);
            // What has left the screen can't be tapped: whoever asked for it goes on.
            if (MathF.Abs(center.X) > Node.Width / 2 || MathF.Abs(center.Y) > Node.Height / 2) continue;
            size = (isRound ? new Vector2(MathF.Max(size.X, size.Y)) : size) + new Vector2(24);
            yield return new Spotlight.Hole(center, size * frame.Scale, isRound ? size.X : 28);
        }
    }

    // Where a thing stands in this layer. One without a size is as large as its picture; a button that gives way to the finger keeps its size.
    private (Vector2 Center, Vector2 Size) Box(Node node)
    {
        if (node.Size == default) node = node.FindFirst<Picture>() ?? node;
        var scale = node.Parent is { } parent ? parent.ToStage(Vector2.UnitX) - parent.ToStage(Vector2.Zero) : Vector2.UnitX;
        return (Node.FromStage(node.StagePosition) + ((Spot.Center - node.Pivot) * node.Size * scale.Length()), node.Size * scale.Length());
    }

    private void Darken(bool dark)
    {
        if (dark == isDark) return;
        isDark = dark;
        cover.StopMotion();
        if (dark) cover.IsActive = true;
        var fade = cover.FadeTo(dark ? GameSupportUI.fadeAmount2 : 0, dark ? GameSupportUI.timeChangeAlphaBlack : 0.15f).RealTime();
        if (!dark) fade.Then(() => cover.IsActive = false);
    }

    private bool IsLit(Vector2 point) => Lit().Any(hole =>
    {
        var off = Vector2.Abs(point - hole.Center);
        return off.X <= hole.Size.X / 2 && off.Y <= hole.Size.Y / 2;
    });

    /// <summary>Keeps taps from the game: all but those on a lit place that nobody here waits for.</summary>
    private sealed class Shield(TutorialManage tutorial) : Node("panelBlock"), ITouch
    {
        public bool Accepts(Vector2 point) =>
            tutorial.isBlocked && (tutorial.callback is not null || tutorial.focusCallback is not null || !tutorial.IsLit(point));

        public bool IsRead => true;

        // Like everything in a kitchen it answers when the finger comes down.
        public void Down(Vector2 at)
        {
            // The click that brings the window back has read nothing, and buys nothing.
            if (Window.Current is { IsFirstTap: true }) return;
            if (tutorial.focusCallback is { } tapped && tutorial.IsLit(FromStage(at)))
            {
                tapped();
            }
            else if (tutorial.callback is null)
            {
                tutorial.hand.Insist();
            }
            else if (App.Clock.Real - tutorial.asked > Reading && !tutorial.conversationTutorial.IsWriting && !tutorial.IsSurprising)
            {
                AudioManage.instance.PlayButtonNormalClick();
                tutorial.callback();
            }
        }

        public void Up(Vector2 at) { }
    }
}
