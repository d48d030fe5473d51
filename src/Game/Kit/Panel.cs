namespace Zestova.Game.Kit;

/// <summary>The wooden board that most popups are: a ribbon with the title above, a round red button in the corner. Put the content into its children.</summary>
public sealed class Panel : Node
{
    // The ribbon, and the close button beside it, where a board is narrow.
    private const float RibbonWidth = 545, BesideRibbon = 132;

    public Panel(float width, float height, string? title = null, Action? close = null, string board = "ui/panel") : base("Panel")
    {
        Size = new Vector2(width, height);
        Children.Add(new Picture(board, width, height));
        if (title is not null)
        {
            Title = new Label(title, Looks.Title, 380, 70) { Y = 15 };
            Children.Add(new Picture("ui/ribbon") { Anchor = Spot.Top, Zoom = close is null ? 1 : MathF.Min(1, (width - BesideRibbon) / RibbonWidth), Children = { Title } });
        }
        if (close is not null)
        {
            Close = new Button("ui/close", close) { Anchor = Spot.TopRight, Position = new Vector2(-24, -24), Sound = "snd_BtnClose" };
            Children.Add(Close);
        }
    }

    public Label? Title { get; }

    public Button? Close { get; }
}
