namespace Zestova.Game.Decoration;

/// <summary>Turns fingers into steps: one drags what lies here, two bring it nearer or push it away. When one leaves, the other goes on dragging.</summary>
public abstract class Toucher(string name) : Node(name), ITouchThief
{
    private const float Slack = 12;

    private readonly List<Vector2> fingers = [];

    /// <summary>It can't be moved now.</summary>
    public bool blockMove { get; set; }

    protected abstract void MoveByTouch(Vector2 way);

    /// <param name="apart">How much farther apart the fingers are than before.</param>
    /// <param name="middle">The place between them.</param>
    protected abstract void ZoomByTouch(float apart, Vector2 middle);

    public bool Wants(Vector2 start, Vector2 at) => !blockMove && Vector2.Distance(start, at) > Slack;

    public virtual void Down(Vector2 at)
    {
        if (fingers.Count < 2) fingers.Add(at);
    }

    public void Moved(Vector2 at)
    {
        if (fingers.Count == 0 || blockMove) return;
        var moved = Near(at);
        var way = at - fingers[moved];
        var before = Distance;
        fingers[moved] = at;
        if (fingers.Count == 2) ZoomByTouch(Distance - before, (fingers[0] + fingers[1]) / 2);
        else MoveByTouch(way);
    }

    public void Up(Vector2 at)
    {
        if (fingers.Count > 0) fingers.RemoveAt(Near(at));
    }

    public void Cancelled() => fingers.Clear();

    protected override void OnHidden() => fingers.Clear();

    private float Distance => fingers.Count == 2 ? Vector2.Distance(fingers[0], fingers[1]) : 0;

    // Nobody says which finger has moved: it is the one that was nearest.
    private int Near(Vector2 at) => fingers.Count == 2 && Vector2.Distance(fingers[1], at) < Vector2.Distance(fingers[0], at) ? 1 : 0;
}
