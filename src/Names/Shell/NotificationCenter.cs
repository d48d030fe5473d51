using System.Collections;
using System.Reflection;

namespace Zestova.Game.Shell;

/// <summary>
/// Notifications by name for components: each is told by its own method of that name, which takes a <see cref="Notification"/>.
/// Features tell each other things through <see cref="EventDispatcher"/>.
/// </summary>
public sealed class NotificationCenter : Singleton<NotificationCenter>
{
    private readonly Dictionary<string, List<Component>> notifications = [];

    /// <param name="sender">Accepted, but everybody is heard.</param>
    public void AddObserver(Component observer, string name, Component? sender = null)
    {
        if (string.IsNullOrEmpty(name))
        {
            Log.Write("Null name specified for notification in AddObserver.");
            return;
        }
        if (!notifications.TryGetValue(name, out var list)) notifications[name] = list = [];
        if (!list.Contains(observer)) list.Add(observer);
    }

    public void RemoveObserver(Component observer, string name)
    {
        if (notifications.TryGetValue(name, out var list) && list.Remove(observer) && list.Count == 0) notifications.Remove(name);
    }

    public void PostNotification(Component? sender, string name, IDictionary? data = null) => PostNotification(new Notification(sender, name, data));

    /// <summary>Calls everyone who observes the name now; whoever was destroyed is forgotten, whoever has no such method hears nothing.</summary>
    public void PostNotification(Notification notification)
    {
        if (string.IsNullOrEmpty(notification.name))
        {
            Log.Write("Null name sent to PostNotification.");
            return;
        }
        if (!notifications.TryGetValue(notification.name, out var list))
        {
            Log.Write($"Notify list not found in PostNotification: {notification.name}");
            return;
        }
        list.RemoveAll(static observer => observer.IsDestroyed);
        foreach (var observer in list.ToArray())
        {
            observer.GetType()
                .GetMethod(notification.name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(Notification)])
                ?.Invoke(observer, [notification]);
        }
    }

    public sealed record Notification(Component? sender, string name, IDictionary? data = null);
}
