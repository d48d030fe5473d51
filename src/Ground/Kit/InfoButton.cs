namespace Zestova.Game.Kit;

/// <summary>The small round "i" that explains a screen.</summary>
public sealed class InfoButton : Button
{
    public InfoButton(Action? tapped = null) : base("ui/step", tapped, 48, 50)
    {
        Children.Add(MakeSign());
        Components.Add(new UIButtonClickHandle());
    }

    /// <summary>The sign alone.</summary>
    public static Picture Sign() => new("ui/step", 48, 50) { Children = { MakeSign() } };

    // Dark, without a rim: a rim would close the gap below the dot.
    private static Label MakeSign() => new("i", Looks.Small with { Size = 36, Color = TextLook.Default.Outline }) { Y = -2.5f };
}
