namespace Zestova.Game.Kit;

/// <summary>A golden ribbon with a word of praise between its two stars.</summary>
public sealed class WinRibbon : Node
{
    public WinRibbon(string text) : base("WinRibbon") => Children.Add(new Picture("ui/ribbon-win") { Children = { new Label(text, Looks.Title, 336, 70) { Y = 15 } } });
}
