namespace Zestova.Engine.Widgets;

/// <summary>
/// A window onto something larger. A finger that moves along takes over from the button below it, lets go with a swing,
/// and the edges give a little. What goes out of sight fades away there.
/// </summary>
public sealed class ScrollView : Node, IUpdate, ITouchThief, IWheel
{
    private const float Slack = 12;
    private const float WheelStep = 90;
    private const float Soft = 20;

    // Units a second: what moves more slowly seems to stand still.
    private const float Creep = 60;

    private readonly Vector2 along;
    private Vector2 last;
    private float speed;
    private float goal = float.NaN;
    private float end;
    private bool isHeld;

    // How far since the last frame.
    private float dragged;

    /// <param name="content">What is scrolled: usually a column or a row.</param>
    public ScrollView(Node content, float width, float height, bool isHorizontal = false) : base("ScrollView")
    {
        Size = new Vector2(width, height);
        IsClipped = true;
        along = isHorizontal ? Vector2.UnitX : Vector2.UnitY;
        Content = content;
        content.Corner = isHorizontal ? Spot.Left : Spot.Top;
        Children.Add(content);
    }

    public Node Content { get; }

    /// <summary>For a chat: shows the end, and stays there while the content grows, unless the player has scrolled back.</summary>
    public bool FollowsEnd { get; init; }

    /// <summary>Cuts sharply and can't be moved beyond its ends, for one whose ends lie behind something else or at those of the window.</summary>
    public bool IsHard { get; init; }

    /// <summary>How far it can be scrolled.</summary>
    public float Range => MathF.Max(0, Vector2.Dot(Content.Size - Size, along));

    /// <summary>How far it is scrolled, in units: 0 shows the beginning.</summary>
    public float Offset
    {
        get => along.Y > 0 ? Content.Y : -Content.X;
        set
        {
            if (along.Y > 0) Content.Y = value;
            else Content.X = -value;
        }
    }

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Part => Range <= 0 ? 0 : Math.Clamp(Offset / Range, 0, 1);

    /// <summary>Glides there.</summary>
    public void ScrollTo(float offset)
    {
        speed = 0;
        goal = Math.Clamp(offset, 0, Range);
    }

    public bool IsSideways => along.X > 0;

    // Beyond an end it is on its way back.
    public bool IsSwinging => !isHeld && float.IsNaN(goal) && (MathF.Abs(speed) > Creep || MathF.Abs(Offset - Math.Clamp(Offset, 0, Range)) > 4);

    public bool Wants(Vector2 start, Vector2 at)
    {
        var way = at - start;
        return Range > 0 && MathF.Abs(Vector2.Dot(way, along)) > Slack && MathF.Abs(Vector2.Dot(way, along)) > MathF.Abs(Vector2.Dot(way, Vector2.One - along));
    }

    public void Down(Vector2 at)
    {
        isHeld = true;
        last = at;
        (speed, dragged) = (0, 0);
        goal = float.NaN;
    }

    public void Moved(Vector2 at)
    {
        if (!isHeld) return;
        var way = along.Y > 0 ? at.Y - last.Y : last.X - at.X;
        last = at;
        var isOver = Offset < 0 || Offset > Range;
        Push(isOver ? way * 0.4f : way);
        dragged += way;
    }

    public void Up(Vector2 at) => isHeld = false;

    public void Cancelled() => isHeld = false;

    public void Wheel(float amount) => ScrollTo((float.IsNaN(goal) ? Offset : goal) - (amount * WheelStep));

    public void Update(float seconds)
    {
        Move(App.Clock.RealDelta);
        if (!IsHard)
        {
            SoftEdges = along.Y > 0
                ? new Edges(0, SoftAt(Offset), 0, SoftAt(Offset + Height))
                : new Edges(SoftAt(Offset), 0, SoftAt(Offset + Width), 0);
        }
    }

    protected override void OnHidden() => speed = dragged = 0;

    protected override void ArrangeChildren()
    {
        if (FollowsEnd && (float.IsNaN(goal) ? Offset : goal) >= end - 1)
        {
            goal = float.NaN;
            Offset = Range;
        }
        // It has become larger, as the window has: nothing opens behind its content.
        if (IsHard && Range < end) Offset = MathF.Min(Offset, Range);
        end = Range;
    }

    private void Move(float seconds)
    {
        if (isHeld || dragged != 0)
        {
            // As fast as it was dragged in the last moment, with any number of frames a second. Whoever holds it still before he lets go leaves it where it is.
            speed += ((dragged / MathF.Max(seconds, 0.001f)) - speed) * (1 - MathF.Exp(-seconds * 25));
            dragged = 0;
            return;
        }
        if (!float.IsNaN(goal))
        {
            Offset += (goal - Offset) * (1 - MathF.Exp(-seconds * 14));
            if (MathF.Abs(goal - Offset) > 0.5f) return;
            Offset = goal;
            goal = float.NaN;
            return;
        }
        var edge = Math.Clamp(Offset, 0, Range);
        if (Offset != edge)
        {
            speed = 0;
            Offset += (edge - Offset) * (1 - MathF.Exp(-seconds * 16));
            if (MathF.Abs(edge - Offset) < 0.5f) Offset = edge;
        }
        else if (MathF.Abs(speed) > 8)
        {
            Push(speed * seconds);
            speed *= MathF.Exp(-seconds * 3.6f);
        }
    }

    private void Push(float way)
    {
        Offset += way;
        var edge = Math.Clamp(Offset, 0, Range);
        if (IsHard && Offset != edge) (Offset, speed) = (edge, 0);
    }

    // Fades what an edge cuts, as far as it is cut: a row that just fits stays sharp, and so does the one before it.
    private float SoftAt(float edge)
    {
        var most = 0f;
        foreach (var child in Content.Children)
        {
            if (!child.IsActive) continue;
            var low = child.ToParent().Translation - (child.Pivot * child.Size);
            var start = along.Y > 0 ? -low.Y - child.Height : low.X;
            most = MathF.Max(most, MathF.Min(edge - start, start + Vector2.Dot(child.Size, along) - edge));
        }
        return MathF.Min(most, Soft);
    }
}
