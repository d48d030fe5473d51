namespace Zestova.Game.Shell;

/// <summary>
/// The game's own bus: features tell each other what happened without knowing each other.
/// A component listens with <c>this.Listen(…)</c>.
/// </summary>
public sealed class EventDispatcher : PriorityEventDispatcher<EventName, object?, EventTypeComparer>
{
    private static EventDispatcher? instance;

    public static EventDispatcher Instance => instance ??= new EventDispatcher();

    public void Dispatch(EventName key) => Dispatch(key, null);
}

public static class Listening
{
    /// <summary>Hears an event: from <c>Created</c> on until it is destroyed, from <c>Enabled</c> on until it is hidden.</summary>
    public static void Listen(this Component component, EventName name, EventDispatcher.Handler handler)
    {
        EventDispatcher.Instance.AddListener(name, handler);
        component.Afterwards(() => EventDispatcher.Instance.RemoveListener(name, handler));
    }

    /// <summary>The same for whoever needs to know no more than that it has happened.</summary>
    public static void Listen(this Component component, EventName name, Action call) => component.Listen(name, (_, _) => call());
}

/// <summary>Compares event names as plain numbers.</summary>
public sealed class EventTypeComparer : IEqualityComparer<EventName>
{
    public bool Equals(EventName x, EventName y) => x == y;

    public int GetHashCode(EventName obj) => (int)obj;
}
