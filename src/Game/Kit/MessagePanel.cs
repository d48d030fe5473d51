namespace Zestova.Game.Kit;

/// <summary>A small board for news and questions: a picture beside a few words, buttons below.</summary>
public static class MessagePanel
{
    private const float Width = 700, Room = 580, Gap = 24;

    /// <param name="picture">A picture or anything else to show beside the text.</param>
    public static Panel Make(string title, string text, Node picture, Action? close, params Node[] buttons)
    {
        var words = new Label(text, Looks.Body with { Size = 30 }, Room - picture.Width - Gap, 190);
        return new Panel(Width, 440, title, close) { Children = { new Row { Y = 32, Gap = Gap, Children = { picture, words } }, new Row { Anchor = Spot.Bottom, Y = 102, Gap = 16, Children = { buttons } } } };
    }
}
