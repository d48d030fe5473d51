namespace Zestova.Game.Kit;

/// <summary>
/// Shows how far a list is scrolled; the thumb can be dragged. Without anything to scroll it is not there.
/// It takes its place at the right of the list, which leaves <see cref="Side"/> for it: <c>Children = { list, new ScrollBar(list) }</c>.
/// </summary>
public sealed class ScrollBar : Node, IUpdate, ITouch, IWheel
{
    /// <summary>What it takes of the width.</summary>
    public const float Side = 26;

    private const float Inset = 5, LeastThumb = 50;

    private readonly ScrollView view;
    private readonly Node list;
    private readonly float beside;
    private readonly Picture thumb;

    // How far above its middle the thumb was taken.
    private float grip;

    public ScrollBar(ScrollView list) : this(list, list) { }

    public ScrollBar(LongList list) : this(list.View, list) { }

    private ScrollBar(ScrollView view, Node list) : base("ScrollBar")
    {
        (this.view, this.list, beside) = (view, list, list.X);
        Size = new Vector2(20, list.Height);
        Position = list.Position + new Vector2((list.Width + Side) / 2, 0);
        thumb = new Picture("store/scroll-thumb", 14, Height) { Corner = Spot.Top };
        Children.Add([new Picture("store/scroll", 18, Height), thumb]);
    }

    private float Way => Height - (2 * Inset) - thumb.Height;

    public void Update(float seconds)
    {
        Opacity = view.Range > 0 ? 1 : 0;
        // Alone, the list stands in the middle.
        list.X = beside + (view.Range > 0 ? 0 : Side / 2);
        thumb.Height = MathF.Max(LeastThumb, (Height - (2 * Inset)) * view.Height / MathF.Max(view.Height, view.Content.Height));
        thumb.Y = -Inset - (view.Part * Way);
    }

    public void Down(Vector2 at)
    {
        grip = thumb.FromStage(at).Y + (thumb.Height / 2);
        // Beside the thumb, its middle comes there.
        if (MathF.Abs(grip) > thumb.Height / 2) grip = 0;
        Moved(at);
    }

    public void Moved(Vector2 at) =>
        view.ScrollTo(Math.Clamp(((Height / 2) - Inset - (thumb.Height / 2) - FromStage(at).Y + grip) / MathF.Max(1, Way), 0, 1) * view.Range);

    public void Up(Vector2 at) { }

    public void Wheel(float amount) => view.Wheel(amount);
}
