namespace Zestova.Game.Shell;

/// <summary>
/// A bus: listeners register for a key and are called with whatever is dispatched under it, lowest priority first,
/// and among equals at the front the newest first. Main thread only.
/// </summary>
public class PriorityEventDispatcher<TKey, TData, TComparer>
    where TKey : notnull
    where TComparer : IEqualityComparer<TKey>, new()
{
    // A list is never changed once it is here: a dispatch goes on with the listeners it began with.
    private readonly Dictionary<TKey, PriorityList<Listener>> nameToEvent = new(new TComparer());

    public delegate void Handler(TKey key, TData data);

    /// <summary>While true, nothing is dispatched.</summary>
    public bool Paused { get; set; }

    /// <summary>A second registration of the same method of the same object under one key is refused.</summary>
    public void AddListener(TKey key, Handler handler, int priority = 0)
    {
        var list = nameToEvent.TryGetValue(key, out var known) ? known.Copy() : new PriorityList<Listener>();
        var listener = new Listener(handler, priority);
        if (list.Contains(listener))
        {
            Log.Write($"PriorityEventDispatcher::AddListener : ({key}, {handler.Method.DeclaringType?.Name}.{handler.Method.Name}) already added");
            return;
        }
        list.Add(listener);
        nameToEvent[key] = list;
    }

    public void RemoveListener(TKey key, Handler handler)
    {
        if (!nameToEvent.TryGetValue(key, out var known)) return;
        var list = known.Copy();
        if (list.RemoveAll(listener => listener.Handler == handler) > 0) nameToEvent[key] = list;
    }

    public void RemoveAllListeners() => nameToEvent.Clear();

    /// <summary>Calls everyone who listens to the key now. An error of a listener ends the round and reaches the caller.</summary>
    public void Dispatch(TKey key, TData data)
    {
        if (Paused || !nameToEvent.TryGetValue(key, out var list)) return;
        for (var i = 0; i < list.Count; i++) list[i].Handler(key, data);
    }

    /// <summary>One registration; equal to another one when both call the same method of the same object.</summary>
    public sealed class Listener(Handler handler, int priority) : IComparable<Listener>
    {
        public int Priority { get; set; } = priority;

        public Handler Handler { get; } = handler;

        public int CompareTo(Listener? other) => Priority.CompareTo(other?.Priority ?? 0);

        public override bool Equals(object? obj) => obj is Listener other && other.Handler == Handler;

        public override int GetHashCode() => Handler.GetHashCode();

        public override string ToString() => $"[Listener: Priority={Priority}]";
    }
}
