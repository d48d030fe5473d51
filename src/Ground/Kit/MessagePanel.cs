namespace Zestova.Game.Kit;

/// <summary>A small board for news and questions: a picture beside a few words, buttons below.</summary>
public static class MessagePanel
{
    private const float Room = 588, Gap = 24;

    /// <param name="picture">A picture or anything else to show beside the text.</param>
    public static Panel Make(string title, string text, Node picture, Action? close, params Node[] buttons) => Panel.Around(
        title, close,
        new Row { Gap = Gap, Children = { picture, new Label(text, Looks.Body with { Size = 30 }, Room - picture.Width - Gap, 190) } },
        buttons);
}
