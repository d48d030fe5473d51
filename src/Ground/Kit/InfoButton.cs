namespace Zestova.Game.Kit;

/// <summary>The small round "i" that explains a screen.</summary>
public sealed class InfoButton : Button
{
    public InfoButton(Action tapped) : base("extras/step", tapped, 48, 50) => Children.Add(new Label("i", Looks.Number with { Size = 32 }) { Y = 1 });
}
