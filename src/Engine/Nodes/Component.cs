namespace Zestova.Engine.Nodes;

/// <summary>
/// Behaviour of a node. Its life: <see cref="Created"/> once, when its node is first awake (build the children here);
/// <see cref="Enabled"/> each time the node wakes; <see cref="Started"/> once, soon afterwards, but perhaps after its first update;
/// a frame's work in <see cref="IUpdate"/>; <see cref="Disabled"/> when the node is hidden; <see cref="Destroyed"/> at the end.
/// In a new scene everything is created and enabled before anything starts.
/// </summary>
public abstract class Component : Actor
{
    private Node? node;
    private bool isOn = true;
    private List<Action>? whenHidden, whenDestroyed;

    internal override Node Home => Node;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} sits on no node yet");

    /// <summary>Switches this component alone off and on.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            if (node is null || IsDestroyed || !node.IsAwake) return;
            if (value) Wake();
            else Sleep();
        }
    }

    internal bool IsCreated { get; private set; }

    /// <summary>Something went wrong while it built itself.</summary>
    internal bool IsBroken { get; private set; }

    internal bool IsEnabled { get; private set; }

    internal bool IsStarted { get; private set; }

    /// <summary>Notes how to undo something. Asked for in <see cref="Created"/>, it is undone when this is destroyed; later, when it is hidden.</summary>
    public void Afterwards(Action undo) => (IsEnabled ? whenHidden ??= [] : whenDestroyed ??= []).Add(undo);

    /// <summary>Hears keys as one of <see cref="Input.KeyHandlers"/> until this is hidden. Call it in <see cref="Enabled"/>.</summary>
    protected void HearKeys(Func<Key, bool> handler)
    {
        App.Stage.Input.KeyHandlers.Add(handler);
        Afterwards(() => App.Stage.Input.KeyHandlers.Remove(handler));
    }

    protected virtual void Created() { }

    protected virtual void Enabled() { }

    protected virtual void Started() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    internal void Attach(Node to)
    {
        if (node is not null) throw new InvalidOperationException($"{GetType().Name} already sits on {node.Path}");
        node = to;
    }

    internal void Wake()
    {
        if (!IsCreated)
        {
            IsCreated = true;
            IsBroken = !Safely.Call(Created);
        }
        if (!isOn || IsEnabled || IsDestroyed || !Node.IsAwake) return;
        IsEnabled = true;
        Safely.Call(Enabled);
        if (!IsEnabled) return;
        App.Stage.Joined(this);
    }

    internal void Start()
    {
        if (IsStarted || !IsEnabled || IsDestroyed) return;
        IsStarted = true;
        Safely.Call(Started);
    }

    internal void Sleep()
    {
        if (!IsEnabled) return;
        IsEnabled = false;
        StopRoutines();
        App.Stage.Left(this);
        Safely.Call(Disabled);
        Undo(ref whenHidden);
    }

    internal void End()
    {
        if (IsDestroyed) return;
        Sleep();
        IsDestroyed = true;
        if (IsCreated) Safely.Call(Destroyed);
        Undo(ref whenDestroyed);
    }

    private static void Undo(ref List<Action>? all)
    {
        var ended = all;
        all = null;
        ended?.ForEach(static undo => Safely.Call(undo));
    }
}

/// <summary>For nodes and components with work to do on every frame while they are awake.</summary>
public interface IUpdate
{
    /// <param name="seconds">Game time of this step; 0 while the game clock stands still.</param>
    void Update(float seconds);
}

/// <summary>For work that must see where everything has moved in this frame.</summary>
public interface ILateUpdate
{
    void LateUpdate(float seconds);
}
