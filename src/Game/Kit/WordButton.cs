namespace Zestova.Game.Kit;

/// <summary>A small blue word to tap, for what few players look for.</summary>
public sealed class WordButton : Button
{
    public WordButton(string text, Action tapped) : base(tapped)
    {
        var word = new Label(text, Looks.Small with { Color = 0xFF2279B8 }, 150, 26) { Hugs = true };
        Size = new Vector2(word.Width, 40);
        Children.Add(word);
    }
}
