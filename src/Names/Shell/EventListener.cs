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

    private EventName? Event =>
        Enum.IsDefined(typeof(EventName), eventName) && Enum.Parse<EventName>(eventName) is var name and not EventName.NONE ? name : null;
}

/// <summary>Writes what comes with an event into a field or property of a component, as it is or as a text.</summary>
public sealed class EventDataBinder : EventListener
{
    private Member? member;

    public Component? component { get; init; }

    /// <summary>The name of the field or property. A wrong one does nothing.</summary>
    public string field { get; init; } = "";

    /// <summary>Whether <see cref="formatter"/> makes a text of the value first.</summary>
    public bool format { get; init; }

    public StringFilter formatter { get; init; } = new();

    protected override void Enabled()
    {
        if (component is null || field.Length == 0) return;
        try
        {
            member = new Member(component.GetType(), field, writable: true);
            base.Enabled();
        }
        catch (MissingMemberException)
        {
            // It stays silent.
        }
    }

    protected override void OnEvent(EventName name, object? data)
    {
        if (component.Alive() is { } shown) member!.SetValue(shown, format ? formatter.Filter(data) : data);
    }

    /// <summary>Changes what an event brings before it is written.</summary>
    public abstract class AbstractFilter
    {
        public abstract object? Filter(object? data);
    }

    /// <summary>Makes a text of it: <c>new StringFilter { format = "x{0}" }</c>.</summary>
    public sealed class StringFilter : AbstractFilter
    {
        public string format { get; init; } = "{0}";

        public override object Filter(object? data) => string.Format(format, data);
    }
}
