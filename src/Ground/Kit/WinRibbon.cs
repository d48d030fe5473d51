namespace Zestova.Game.Kit;

/// <summary>A golden ribbon with a word of praise between its two stars.</summary>
public sealed class WinRibbon : Node
{
    private const float Room = 336;

    public WinRibbon(string text) : base("WinRibbon") =>
        Children.Add(new Picture("ui/ribbon-win") { Children = { new Label(text, Looks.OnRibbon(Room), Room, 70) { Y = 15 } } });
}
