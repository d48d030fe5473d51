namespace Zestova.Game.Kit;

/// <summary>Shows beside a list how far it is scrolled; the thumb can be dragged. Without anything to scroll it is not there.</summary>
public sealed class ScrollBar : Node, IUpdate, ITouch, IWheel
{
    private const float Inset = 5, LeastThumb = 50;

    private readonly ScrollView view;
    private readonly Picture thumb;

    public ScrollBar(ScrollView view, float height) : base("ScrollBar")
    {
        this.view = view;
        Size = new Vector2(20, height);
        thumb = new Picture("store/scroll-thumb", 14, height) { Corner = Spot.Top };
        Children.Add([new Picture("store/scroll", 18, height), thumb]);
    }

    private float Way => Height - (2 * Inset) - thumb.Height;

    public void Update(float seconds)
    {
        Opacity = view.Range > 0 ? 1 : 0;
        thumb.Height = MathF.Max(LeastThumb, (Height - (2 * Inset)) * view.Height / MathF.Max(view.Height, view.Content.Height));
        thumb.Y = -Inset - (view.Part * Way);
    }

    public void Down(Vector2 at) => Moved(at);

    public void Moved(Vector2 at) => view.ScrollTo(Math.Clamp(((Height / 2) - Inset - (thumb.Height / 2) - FromStage(at).Y) / MathF.Max(1, Way), 0, 1) * view.Range);

    public void Up(Vector2 at) { }

    public void Wheel(float amount) => view.Wheel(amount);
}
