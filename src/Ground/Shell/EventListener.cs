using System.Reflection;

namespace Zestova.Game.Shell;

/// <summary>Runs callbacks when an event is raised, while its node is shown. The event is given by name: a wrong name does nothing.</summary>
public class EventListener : Component
{
    public string eventName { get; init; } = "";

    public List<Action> handler { get; init; } = [];

    protected override void Enabled()
    {
        if (Event is { } name) this.Listen(name, OnEvent);
    }

    protected virtual void OnEvent(EventName name, object? data)
    {
        foreach (var call in handler) call();
    }

    private EventName? Event => Enum.IsDefined(typeof(EventName), eventName) && Enum.Parse<EventName>(eventName) is var name and not EventName.NONE ? name : null;
}

/// <summary>Writes what comes with an event into a property of a component, as it is or as a text.</summary>
public sealed class EventDataBinder : EventListener
{
    public Component? component { get; init; }

    /// <summary>The property's name.</summary>
    public string field { get; init; } = "";

    /// <summary>Makes a text of the value ("x{0}"); null leaves it as it is.</summary>
    public string? format { get; init; }

    protected override void OnEvent(EventName name, object? data)
    {
        if (component.Alive()?.GetType().GetProperty(field, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is not { CanWrite: true } property) return;
        property.SetValue(component, format is null ? data : string.Format(format, data));
    }
}
