namespace Zestova.Game.Kit;

/// <summary>The wooden board that most popups are: a ribbon with the title above, a round red button in the corner. Content goes into its children.</summary>
public sealed class Panel : Node
{
    // The ribbon, and the close button beside it, where a board is narrow.
    private const float RibbonWidth = 545, TitleWidth = 380, BesideRibbon = 132;

    // Around the content of a board that fits it.
    private const float Top = 74, Bottom = 54, Sides = 56, LeastWidth = 640, HighestTop = 262;

    public Panel(float width, float height, string? title = null, Action? close = null, string board = "ui/panel") : base("Panel")
    {
        Size = new Vector2(width, height);
        Children.Add(new Picture(board, width, height));
        if (title is not null)
        {
            // As high as one line: two don't stand on a ribbon.
            Title = new Label(title, Looks.OnRibbon(TitleWidth), TitleWidth, 54) { Y = 15 };
            Children.Add(new Picture($"ui/ribbon{LookOf(board)}")
            {
                Anchor = Spot.Top,
                Zoom = close is null ? 1 : MathF.Min(1, (width - BesideRibbon) / RibbonWidth),
                Children = { Title },
            });
        }
        if (close is not null)
        {
            Close = new Button($"ui/close{LookOf(board)}", close) { Anchor = Spot.TopRight, Position = new Vector2(-24, -24), Sound = AudioManage.Closing };
            Children.Add(Close);
        }
    }

    /// <summary>The large board, which leaves room for the counters above it.</summary>
    public Panel(string? title, Action? close = null) : this(1130, 630, title, close) => Y = -32;

    /// <summary>
    /// A board as large as what stands on it: the content (a <see cref="Column"/> if it is more than one thing), and the buttons in a row below.
    /// A button that is null is left out.
    /// </summary>
    public static Panel Around(string title, Action? close, Node content, params Node?[] buttons)
    {
        var row = new Row { Gap = 16, Children = { buttons.OfType<Node>() } };
        var page = new Column { Gap = row.Children.Count > 0 ? 24 : 0, Children = { content, row } };
        page.Arrange();
        var size = Vector2.Max(new Vector2(LeastWidth, 0), page.Size + new Vector2(2 * Sides, Top + Bottom));
        // Its ribbon stays below the counters at the upper edge.
        var panel = new Panel(size.X, size.Y, title, close) { Y = MathF.Min(0, HighestTop - (size.Y / 2)), Children = { page } };
        page.Y = (Bottom - Top) / 2;
        return panel;
    }

    /// <summary>How the names of the pieces end that go with a board: "-hard", "-superhard", or nothing.</summary>
    public static string LookOf(string board) => board["ui/panel".Length..];

    /// <summary>The host stands beside the board.</summary>
    public Node WithHost()
    {
        X = 150;
        return new Node("Board") { Children = { new Figure("people/host", "idle") { Position = new Vector2(-420, -40), Zoom = 1.86f }, this } };
    }

    public Label? Title { get; }

    public Button? Close { get; }
}
