namespace Zestova.Game.Shell;

/// <summary>Notifications by name for anybody, one handler an observer: what was loaded from the server (<see cref="NotificationCenterEvent"/>).</summary>
public sealed class NotificationCenter2
{
    private static NotificationCenter2? instance;

    private readonly Dictionary<string, Dictionary<object, Delegate>> notifications = [];

    public delegate void NotificationHandler0();

    public delegate void NotificatonHandlerN(object[] args);

    public static NotificationCenter2 DefaultInstance => instance ??= new NotificationCenter2();

    /// <summary>An observer's first handler for a name stays.</summary>
    public void AddObserver(object observer, string name, NotificationHandler0 handler) => AddObserverFunc(observer, name, handler);

    /// <inheritdoc cref="AddObserver(object, string, NotificationHandler0)"/>
    public void AddObserver(object observer, string name, NotificatonHandlerN handler) => AddObserverFunc(observer, name, handler);

    public void RemoveObserver(object observer, string name)
    {
        if (!notifications.TryGetValue(name, out var map)) Log.Write("No need to remove notification not exist");
        else if (map.Remove(observer) && map.Count == 0) notifications.Remove(name);
    }

    /// <summary>Calls everyone who observes the name now.</summary>
    public void PostNotification(string name, params object[] args)
    {
        if (!notifications.TryGetValue(name, out var map)) return;
        foreach (var handler in map.Values.ToArray())
        {
            if (handler is NotificatonHandlerN withArguments) withArguments(args);
            else ((NotificationHandler0)handler)();
        }
    }

    private void AddObserverFunc(object observer, string name, Delegate handler)
    {
        if (string.IsNullOrEmpty(name))
        {
            Log.Write("Null notification specified for notification in AddObserver.");
            return;
        }
        if (!notifications.TryGetValue(name, out var map)) notifications[name] = map = [];
        map.TryAdd(observer, handler);
    }
}

public static class NotificationCenterEvent
{
    public const string MEMBER_DATA_LOAD = nameof(MEMBER_DATA_LOAD);
    public const string TEAM_DATA_LOAD = nameof(TEAM_DATA_LOAD);
}
