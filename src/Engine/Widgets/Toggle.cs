namespace Zestova.Engine.Widgets;

/// <summary>A switch: on or off.</summary>
public sealed class Toggle : Button
{
    private const string On = "ui/toggle-on", Off = "ui/toggle-off";

    private bool isOn;

    public Toggle(bool isOn, Action<bool>? changed = null) : base(isOn ? On : Off)
    {
        this.isOn = isOn;
        IsSwitch = true;
        Tapped = () =>
        {
            IsOn = !IsOn;
            changed?.Invoke(IsOn);
        };
    }

    /// <summary>The picture of what it switches: grey while that is off.</summary>
    public Node? Sign
    {
        get;
        set
        {
            field = value;
            value?.IsGrey = !isOn;
        }
    }

    /// <summary>Setting it shows the new state and tells nobody.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Face!.Source = value ? On : Off;
            Sign?.IsGrey = !value;
        }
    }
}
