namespace Zestova.Game.Kit;

/// <summary>A small blue word to tap, for what few players look for.</summary>
public sealed class WordButton : Button
{
    /// <param name="room">The most it may take.</param>
    public WordButton(string text, Action tapped, float room = 150) : base(tapped)
    {
        var word = new Label(text, Looks.Small with { Color = 0xFF2279B8 }, room, 26) { Hugs = true };
        Size = new Vector2(word.Width, 40);
        Children.Add(word);
    }
}
