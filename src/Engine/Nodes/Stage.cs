namespace Zestova.Engine.Nodes;

/// <summary>The tree of everything that lives, and the one step that moves it on.</summary>
public sealed class Stage
{
    private readonly Clock clock;
    private readonly List<Component> starting = [];
    private readonly LiveList<IUpdate> updates = new();
    private readonly LiveList<ILateUpdate> lateUpdates = new();
    private readonly LiveList<Follower> followers = new();
    private readonly List<Node> dying = [];
    private readonly Hover hover;
    private View view = new(1280, 720);

    internal Stage(Clock clock)
    {
        this.clock = clock;
        Timers = new Timers(clock);
        Routines = new Routines(clock);
        Tweens = new Tweens(clock);
        Input = new Input(this);
        hover = new Hover(this);
        Root = new Node("Stage") { Width = 1280, Height = 720 };
    }

    /// <summary>The canvas itself: 720 units high, as wide as the window shows (1280 in the normal view).</summary>
    public Node Root { get; }

    /// <summary>How the canvas lies in the window. The window sets it; the root is as wide as it shows.</summary>
    public View View
    {
        get => view;
        set
        {
            if (value.Scale != view.Scale) Pictures.NextSize();
            view = value;
            Root.Size = value.Canvas;
        }
    }

    public Input Input { get; }

    public Timers Timers { get; }

    public Routines Routines { get; }

    public Tweens Tweens { get; }

    /// <summary>How much is still under way: for tests that look for leftovers.</summary>
    public int Pending => Timers.Count + Routines.Count + Tweens.Count;

    /// <summary>Everything that lives, moves on by so many seconds of real time.</summary>
    public void Step(float seconds)
    {
        Root.Wake();
        clock.Advance(seconds);
        Input.Step();
        Start();
        Timers.Step();
        updates.Each(static (item, delta) => item.Update(delta), clock.Delta);
        Routines.Step(endOfFrame: false);
        Tweens.Step();
        lateUpdates.Each(static (item, delta) => item.LateUpdate(delta), clock.Delta);
        Routines.Step(endOfFrame: true);
        Follow();
        Bury();
        Safely.Call(Root, static root => root.Arrange());
        Safely.Call(this, static stage => stage.hover.Step(stage.clock.RealDelta));
    }

    /// <summary>Shows whatever has changed (<see cref="Actor.Follow"/>).</summary>
    internal void Follow() => followers.Each(static (item, _) => item.Look(), 0);

    /// <summary>Ends everything at once.</summary>
    public void Clear()
    {
        Root.Children.Clear();
        Bury();
    }

    internal void Joined(object item)
    {
        if (item is Component { IsStarted: false } component) starting.Add(component);
        if (item is IUpdate update) updates.Add(update);
        if (item is ILateUpdate late) lateUpdates.Add(late);
        if (item is Follower follower) followers.Add(follower);
    }

    internal void Left(object item)
    {
        if (item is IUpdate update) updates.Remove(update);
        if (item is ILateUpdate late) lateUpdates.Remove(late);
        if (item is Follower follower) followers.Remove(follower);
    }

    internal void DestroyLater(Node node)
    {
        if (!dying.Contains(node)) dying.Add(node);
    }

    // What a start creates starts in the same frame.
    private void Start()
    {
        for (var i = 0; i < starting.Count; i++) starting[i].Start();
        starting.Clear();
    }

    private void Bury()
    {
        for (var i = 0; i < dying.Count; i++) Safely.Call(dying[i], static node => node.DestroyNow());
        dying.Clear();
    }
}

/// <summary>A list that may change while it is gone through; what joins during a round waits for the next one.</summary>
internal sealed class LiveList<T> where T : class
{
    // What fails in so many frames one after the other will not come right any more.
    private const int MostFailures = 60;

    private readonly List<T?> items = [];
    private readonly Dictionary<T, int> failures = [];
    private bool hasHoles;

    public void Add(T item) => items.Add(item);

    public void Remove(T item)
    {
        var at = items.IndexOf(item);
        if (at < 0) return;
        items[at] = null;
        hasHoles = true;
    }

    public void Each(Action<T, float> call, float seconds)
    {
        var count = items.Count;
        for (var i = 0; i < count; i++)
        {
            if (items[i] is not { } item) continue;
            try
            {
                call(item, seconds);
                if (failures.Count > 0) failures.Remove(item);
            }
            catch (Exception error) when (!Safely.Strict)
            {
                Log.Error(item.GetType().Name, error);
                failures[item] = failures.GetValueOrDefault(item) + 1;
                if (failures[item] < MostFailures) continue;
                failures.Remove(item);
                Remove(item);
            }
        }
        if (!hasHoles) return;
        items.RemoveAll(static i => i is null);
        hasHoles = false;
    }
}
