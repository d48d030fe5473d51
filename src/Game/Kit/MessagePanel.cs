namespace Zestova.Game.Kit;

/// <summary>A small board for news and questions: a picture beside a few words, buttons below.</summary>
public static class MessagePanel
{
    private const float Width = 700, TextWidth = 580;

    /// <param name="picture">A picture or anything else to show beside the text; null for none.</param>
    public static Panel Make(string title, string text, Node? picture, Action? close, params Node[] buttons)
    {
        var room = picture is null ? TextWidth : TextWidth - picture.Width - 24;
        var content = new Row { Y = 32, Gap = 24 };
        if (picture is not null) content.Children.Add(picture);
        content.Children.Add(new Label(text, Looks.Body with { Size = 30 }, room, 190));
        return new Panel(Width, 440, title, close) { Children = { content, new Row { Anchor = Spot.Bottom, Y = 102, Gap = 16, Children = { buttons } } } };
    }
}
