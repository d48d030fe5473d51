namespace Zestova.Engine.Nodes;

public enum Key { None, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, F11, One, Two, Three, All, Copy, Cut }

/// <summary>
/// Taps, wheel and keys. The window, a test or the workbench say what happens; nodes that are <see cref="ITouch"/> hear of it
/// in the next step. The node in front is asked first; one that takes a touch hears of it until it ends or goes elsewhere.
/// </summary>
public sealed class Input(Stage stage)
{
    private readonly List<Happening> happenings = [];
    private readonly Dictionary<int, (ITouch Holder, Vector2 Start, double Down)> taken = [];
    private readonly QuickHand hand = new();

    private enum Kind { Down, Grab, Move, Up, Cancel, Leave, Wheel, Tilt, Key, Composition, Text }

    private readonly record struct Happening(Kind Kind, Vector2 At = default, int Finger = 0, float Amount = 0, Key Key = Key.None, string? Text = null);

    /// <summary>Where the pointer is, on the canvas.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>Whether a mouse rests on the window: fingers leave nothing behind when they are lifted.</summary>
    public bool HasMouse { get; set; }

    /// <summary>Whether the pointer has hardly moved since it was there.</summary>
    public bool IsStillAt(Vector2 place) => QuickHand.IsSame(place, Pointer);

    /// <summary>When a finger last came down, in real time.</summary>
    public double LastTouch => hand.LastTouch;

    /// <summary>
    /// Whether the player taps on and on in one place, perhaps without having seen what is there now.
    /// Then nothing is sold, until he has moved the pointer or waited a moment.
    /// </summary>
    public bool IsHammering => hand.IsHammering;

    /// <summary>Whether the last tap may have been meant for more words, where there are none any more. It buys nothing.</summary>
    public bool IsForWords => hand.IsForWords;

    /// <summary>Whether what is tapped right now has come into sight so late that the player can't have seen it. Then nothing is sold.</summary>
    public bool IsUnseen { get; private set; }

    /// <summary>Whoever sells nothing to the present tap says so: a button that does nothing doesn't give way on and on.</summary>
    public void Refuse() => hand.Refuse();

    /// <summary>Whoever sells something to the present tap says so: whatever else it does is meant, too.</summary>
    public bool HasBought { get; set; }

    /// <summary>Whether something hears of a tap or a key right now: what it opens, the player has asked for.</summary>
    public bool IsAnswering { get; private set; }

    /// <summary>Whether more than one finger counts at a time: where both hands work, or two fingers zoom.</summary>
    public bool IsMultiTouch { get; set; }

    /// <summary>The node that typed text goes to. On its way out it gets none.</summary>
    public ITyping? Focus { get => field is Node { IsLeaving: true } ? null : field; set; }

    /// <summary>What the player copies: the window hands it to the system.</summary>
    public string? Copied { get; set; }

    /// <summary>Keys that no focused node wanted. A handler that used the key returns true, and older ones are not asked.</summary>
    public List<Func<Key, bool>> KeyHandlers { get; } = [];

    public void Down(Vector2 at, int finger = 0) => happenings.Add(new(Kind.Down, at, finger));

    /// <summary>The mouse's middle button comes down: it drags what lies behind the buttons, and taps nothing.</summary>
    public void Grab(Vector2 at) => happenings.Add(new(Kind.Grab, at));

    public void Move(Vector2 at, int finger = 0) => happenings.Add(new(Kind.Move, at, finger));

    public void Up(Vector2 at, int finger = 0) => happenings.Add(new(Kind.Up, at, finger));

    /// <summary>The system takes a finger for itself, for a gesture of its own: it was no tap.</summary>
    public void Cancel(int finger) => happenings.Add(new(Kind.Cancel, Finger: finger));

    /// <summary>The mouse is no longer over the window.</summary>
    public void Leave() => happenings.Add(new(Kind.Leave));

    /// <summary>Down and up at one place.</summary>
    public void Tap(Vector2 at, int finger = 0)
    {
        Down(at, finger);
        Up(at, finger);
    }

    public void Wheel(Vector2 at, float amount) => happenings.Add(new(Kind.Wheel, at, Amount: amount));

    /// <summary>The wheel to the right, or two fingers on a touchpad: moves what lies sideways.</summary>
    public void Tilt(Vector2 at, float amount) => happenings.Add(new(Kind.Tilt, at, Amount: amount));

    public void Press(Key key) => happenings.Add(new(Kind.Key, Key: key));

    public void Type(string text) => happenings.Add(new(Kind.Text, Text: text));

    /// <summary>An input method puts something together; it is typed when it is done.</summary>
    /// <param name="caret">Where in it the player is.</param>
    public void Compose(string text, int caret) => happenings.Add(new(Kind.Composition, Amount: caret, Text: text));

    /// <summary>The node in front at this point of the canvas that listens to taps, or null.</summary>
    public Node? At(Vector2 point) => Find(stage.Root, point, static (node, at) => node is ITouch touch && touch.Accepts(at));

    /// <summary>What lights up under the mouse now, if anything. Not while a button is held: that looks pressed.</summary>
    internal Node? Inviting => HasMouse && taken.Count == 0 && At(Pointer) is { } node and ITouch { IsInviting: true } ? node : null;

    internal void Step()
    {
        // What a handler adds comes in the next step.
        var count = happenings.Count;
        IsAnswering = true;
        for (var i = 0; i < count; i++)
        {
            var what = happenings[i];
            HasBought = false;
            Safely.Call(() => Tell(what));
            IsUnseen = false;
        }
        IsAnswering = false;
        happenings.RemoveRange(0, count);
    }

    private void Tell(Happening what)
    {
        var isFinger = what.Kind is Kind.Down or Kind.Grab or Kind.Move or Kind.Up;
        if (isFinger || what.Kind is Kind.Wheel or Kind.Tilt) Pointer = what.At;
        if (isFinger) HasMouse = what.Finger == 0 && (HasMouse || what.Kind == Kind.Move);
        if (what.Kind == Kind.Move) hand.Move(what.At);
        else if (what.Kind == Kind.Down) hand.Down(what.At);
        switch (what.Kind)
        {
            case Kind.Down when IsMultiTouch || taken.Count == 0:
                Touch(what.Finger, what.At);
                break;
            case Kind.Grab when taken.Count == 0:
                if (Above(At(what.At), static _ => true) is { } ground) Give(what.Finger, ground, what.At);
                break;
            case Kind.Move when taken.TryGetValue(what.Finger, out var held):
                // A scroll view may take over a finger that has moved on too far for a tap.
                if (Above(((Node)held.Holder).Parent, thief => thief.Wants(held.Start, what.At)) is { } thief)
                {
                    held.Holder.Cancelled();
                    Give(what.Finger, thief, what.At);
                }
                else
                {
                    held.Holder.Moved(what.At);
                }
                break;
            case Kind.Up when taken.Remove(what.Finger, out var held):
                if (!held.Holder.IsGround && QuickHand.IsSame(held.Start, what.At)) hand.Tap(held.Holder);
                Settle();
                IsUnseen = !hand.HasSeen((Node)held.Holder, held.Down);
                if (held.Holder is Node { IsAwake: true, IsLeaving: false }) held.Holder.Up(what.At);
                else held.Holder.Cancelled();
                break;
            case Kind.Cancel when taken.Remove(what.Finger, out var held):
                held.Holder.Cancelled();
                break;
            case Kind.Leave:
                HasMouse = false;
                break;
            case Kind.Wheel:
                Wheeled(what.At, isTilt: false)?.Wheel(what.Amount);
                break;
            case Kind.Tilt:
                Wheeled(what.At, isTilt: true)?.Wheel(-what.Amount);
                break;
            case Kind.Key:
                if (Focus is { } focus && focus.Press(what.Key)) break;
                for (var i = KeyHandlers.Count - 1; i >= 0; i--)
                {
                    if (KeyHandlers[i](what.Key)) break;
                }
                break;
            case Kind.Composition:
                Focus?.Compose(what.Text!, (int)what.Amount);
                break;
            case Kind.Text:
                Focus?.Type(what.Text!);
                break;
        }
    }

    private void Touch(int finger, Vector2 at)
    {
        // Both buttons of the mouse are one finger.
        if (taken.Remove(finger, out var other)) other.Holder.Cancelled();
        Settle();
        var found = At(at) as ITouch;
        found = Above(found as Node, static thief => thief.IsSwinging) ?? found;
        if (found is null or ({ IsGround: true } and not Blocker { IsClear: true })) hand.Miss();
        if (found is not null && hand.Means(found)) Give(finger, found, at);
    }

    // After a slow frame a key and a tap come in one step: what the first has changed is seen, and what it has opened lies over the rest.
    private void Settle()
    {
        stage.Follow();
        stage.Root.Arrange();
    }

    // From now on this one hears of the finger.
    private void Give(int finger, ITouch holder, Vector2 at)
    {
        taken[finger] = (holder, at, App.Clock.Real);
        holder.Down(at);
    }

    // What keeps taps away, as a popup does, keeps the wheel away from what lies behind it, too.
    private IWheel? Wheeled(Vector2 at, bool isTilt) => Find(stage.Root, at, (node, point) =>
        node is IWheel wheel ? !isTilt || wheel.IsSideways : node is ITouch touch and not Button && touch.Accepts(point)) as IWheel;

    // The first wanted one, from this node upwards.
    private static ITouchThief? Above(Node? node, Func<ITouchThief, bool> wanted)
    {
        while (node is not null && !(node is ITouchThief thief && wanted(thief))) node = node.Parent;
        return node as ITouchThief;
    }

    private static Node? Find(Node node, Vector2 point, Func<Node, Vector2, bool> wanted)
    {
        if (!node.IsAwake || node.Opacity <= 0) return null;
        if (!Matrix3x2.Invert(node.ToParent(), out var back)) return null;
        var inside = Vector2.Transform(point, back);
        // Beside the canvas lies what has left it, and a window of another shape can be tapped there, too.
        if ((node.IsClipped || node.Parent is null) && !node.Covers(inside)) return null;
        var children = node.InOrder();
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (Find(children[i], inside, wanted) is { } found) return found;
        }
        return node.Covers(inside) && wanted(node, inside) ? node : null;
    }
}

/// <summary>A node that can be tapped. Points are those of the canvas, except in <see cref="Accepts"/>.</summary>
public interface ITouch
{
    /// <summary>Whether a tap at this point, counted from the pivot and inside the rectangle, is meant for this node.</summary>
    bool Accepts(Vector2 point) => true;

    /// <summary>Whether it lights up under the mouse.</summary>
    bool IsInviting => false;

    /// <summary>Whether hands are quick here: among such things every tap counts, also the second of two quick ones that finds one where another was.</summary>
    bool IsForQuickHands => false;

    /// <summary>Whether a tap on it does nothing, as on the ground between buttons: the next tap there counts, even if a button has come meanwhile.</summary>
    bool IsGround => false;

    /// <summary>Whether words are tapped away here. A calm finger may come for the next ones when there are none any more: that tap buys nothing.</summary>
    bool IsRead => false;

    void Down(Vector2 at);

    void Moved(Vector2 at) { }

    void Up(Vector2 at);

    /// <summary>The touch went elsewhere: it was no tap.</summary>
    void Cancelled() { }
}

/// <summary>A node that takes over touches of the nodes below it, once they have become something else than a tap.</summary>
public interface ITouchThief : ITouch
{
    bool ITouch.IsGround => true;

    /// <summary>Whether it goes on by itself, let go with a swing: the next finger stops it, and taps nothing.</summary>
    bool IsSwinging => false;

    bool Wants(Vector2 start, Vector2 at);
}

public interface IWheel
{
    /// <summary>Whether it lies sideways.</summary>
    bool IsSideways => false;

    void Wheel(float amount);
}

/// <summary>A node that text is typed into.</summary>
public interface ITyping
{
    /// <summary>Stands where the next letter goes.</summary>
    Node Caret { get; }

    void Type(string text);

    /// <summary>Shows what isn't typed yet (<see cref="Input.Compose"/>), in place of what it showed before.</summary>
    void Compose(string text, int caret);

    /// <summary>Whether it used the key.</summary>
    bool Press(Key key);
}
