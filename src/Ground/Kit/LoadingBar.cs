namespace Zestova.Game.Kit;

/// <summary>A bar that fills with a round end, and words on it.</summary>
public sealed class LoadingBar : Node
{
    private readonly Node fill;
    private readonly Label text;
    private readonly float edge;
    private float progress;

    public LoadingBar(float width, float height = 44) : base("Bar")
    {
        Size = new Vector2(width, height);
        edge = MathF.Round(height * 0.18f);
        var inside = height - (2 * edge);
        fill = new Node("Fill")
        {
            Corner = Spot.Left,
            X = edge,
            Size = new Vector2(0, inside),
            IsClipped = true,
            CornerRadius = inside * 0.46f,
            Children = { new Picture("ui/bar-fill", width - (2 * edge), inside) { Corner = Spot.Left } },
        };
        text = new Label("", Looks.Number with { Size = height * 0.6f }, width - 40, height * 0.82f) { Y = 1 };
        Children.Add([new Picture("ui/bar-back", width, height), fill, text]);
    }

    /// <summary>0 to 1.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            fill.Width = MathF.Round((Width - (2 * edge)) * progress);
        }
    }

    public string Text { get => text.Text; set => text.Text = value; }

    /// <summary>The words on it, for whoever changes their look.</summary>
    public TextStyle Style => TextStyle.Of(text);
}
