namespace Zestova.Game.Shell;

/// <summary>
/// The game's own bus: features tell each other what happened without knowing each other.
/// A component adds its listeners when it is created or enabled and removes them when it is destroyed or disabled.
/// </summary>
public sealed class EventDispatcher : PriorityEventDispatcher<EventName, object?, EventTypeComparer>
{
    private static EventDispatcher? instance;

    public static EventDispatcher Instance => instance ??= new EventDispatcher();

    public void Dispatch(EventName key) => Dispatch(key, null);
}

/// <summary>Compares event names as plain numbers.</summary>
public sealed class EventTypeComparer : IEqualityComparer<EventName>
{
    public bool Equals(EventName x, EventName y) => x == y;

    public int GetHashCode(EventName obj) => (int)obj;
}
