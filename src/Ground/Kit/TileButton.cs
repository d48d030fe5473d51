namespace Zestova.Game.Kit;

/// <summary>A large button with a picture above its word, or (as a price) the word above picture and number.</summary>
public sealed class TileButton : Button
{
    public TileButton(string icon, string text, string color, float width, float height, Action? tapped = null)
        : base($"ui/button-{color}", tapped, width, height)
    {
        var word = new Label(text, Looks.Button with { Size = 26 }, width - 30, height * 0.32f);
        Children.Add(new Column { Y = 4, Children = { new Picture(icon).Within(width, height * 0.46f), word } });
    }

    private TileButton(string color, float width, float height, Action? tapped, Node content)
        : base($"ui/button-{color}", tapped, width, height) => Children.Add(content);

    /// <summary>"Fill up" above a gem and "12".</summary>
    public static TileButton Price(string text, string icon, string amount, string color, float width, float height, Action? tapped = null) =>
        new(color, width, height, tapped, new Column
        {
            Y = 5,
            Gap = 2,
            Children =
            {
                new Label(text, Looks.Button with { Size = height * 0.23f }, width - 36, height * 0.32f),
                new Row
                {
                    Gap = 10,
                    Children = { new Picture(icon).Within(width, height * 0.3f), new Label(amount, Looks.Number with { Size = height * 0.27f }) },
                },
            },
        });
}
