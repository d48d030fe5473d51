namespace Zestova.Engine.Widgets;

/// <summary>A switch with two pictures.</summary>
public sealed class Toggle : Button
{
    private readonly string on;
    private readonly string off;
    private bool isOn;

    public Toggle(string on, string off, bool isOn, Action<bool>? changed = null) : base(isOn ? on : off)
    {
        this.on = on;
        this.off = off;
        this.isOn = isOn;
        Tapped = () =>
        {
            IsOn = !IsOn;
            changed?.Invoke(IsOn);
        };
    }

    /// <summary>Setting it shows the new state and tells nobody.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Face!.Source = value ? on : off;
        }
    }
}
