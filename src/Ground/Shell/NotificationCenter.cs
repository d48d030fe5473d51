namespace Zestova.Game.Shell;

/// <summary>
/// Notifications by name for whoever has registered, one handler for each observer. Used for what was loaded from the
/// server (<see cref="NotificationCenterEvent"/>); features tell each other things through <see cref="EventDispatcher"/>.
/// </summary>
public sealed class NotificationCenter
{
    private static NotificationCenter? instance;

    private readonly Dictionary<string, List<(object Observer, Action<object?> Handler)>> notifications = [];

    public static NotificationCenter DefaultInstance => instance ??= new NotificationCenter();

    /// <summary>An observer's first handler for a name stays.</summary>
    public void AddObserver(object observer, string name, Action<object?> handler)
    {
        if (!notifications.TryGetValue(name, out var list)) notifications[name] = list = [];
        if (!list.Exists(entry => entry.Observer == observer)) list.Add((observer, handler));
    }

    public void RemoveObserver(object observer, string name)
    {
        if (notifications.TryGetValue(name, out var list)) list.RemoveAll(entry => entry.Observer == observer);
    }

    /// <summary>Calls everyone who observes the name now; observers that were destroyed are forgotten.</summary>
    public void PostNotification(string name, object? data = null)
    {
        if (!notifications.TryGetValue(name, out var list)) return;
        list.RemoveAll(static entry => entry.Observer is Actor { IsDestroyed: true });
        foreach (var (_, handler) in list.ToArray()) handler(data);
    }
}

public static class NotificationCenterEvent
{
    public const string MEMBER_DATA_LOAD = nameof(MEMBER_DATA_LOAD);
    public const string TEAM_DATA_LOAD = nameof(TEAM_DATA_LOAD);
}
