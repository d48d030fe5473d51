namespace Zestova.Game.Startup;

/// <summary>A bar that fills with a round end, and words on it.</summary>
public sealed class LoadingBar : Node
{
    private const float Edge = 8;

    private readonly Node fill;
    private readonly Label text;
    private float progress;

    public LoadingBar(float width) : base("Bar")
    {
        Size = new Vector2(width, 44);
        fill = new Node("Fill")
        {
            Corner = Spot.Left,
            X = Edge,
            Size = new Vector2(0, 44 - (2 * Edge)),
            IsClipped = true,
            CornerRadius = 13,
            Children = { new Picture("ui/bar-fill", width - (2 * Edge), 44 - (2 * Edge)) { Corner = Spot.Left } },
        };
        text = new Label("", Looks.Number with { Size = 26 }, width - 40, 36) { Y = 1 };
        Children.Add([new Picture("ui/bar-back", width, 44), fill, text]);
    }

    /// <summary>0 to 1.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            fill.Width = MathF.Round((Width - (2 * Edge)) * progress);
        }
    }

    public string Text { get => text.Text; set => text.Text = value; }
}
