using SkiaSharp;

namespace Zestova.Engine.Nodes;

/// <summary>How a node looks. Most show nothing of their own and only hold others.</summary>
public partial class Node
{
    private bool isClipped;
    private float cornerRadius;
    private bool isGrey;
    private List<Node>? ordered;

    /// <summary>Outside this node's rectangle its children are neither seen nor tapped.</summary>
    public bool IsClipped
    {
        get => isClipped;
        set
        {
            isClipped = value;
            Redraw();
        }
    }

    /// <summary>Rounds the corners of a clipped node; half the width makes a circle.</summary>
    public float CornerRadius
    {
        get => cornerRadius;
        set
        {
            cornerRadius = value;
            Redraw();
        }
    }

    /// <summary>Greys out the pictures, figures and texts here and below.</summary>
    public bool IsGrey
    {
        get => isGrey;
        set
        {
            isGrey = value;
            Redraw();
        }
    }

    /// <summary>How far everything below it reaches at most: on a long road, what is out of sight is passed over at once. 0 where nobody knows.</summary>
    public float WholeReach { get; init; }

    /// <summary>Keeps its top left corner on whole pixels: while it moves, what lies on it doesn't tremble, and no line opens between its parts.</summary>
    public bool IsOnPixels { get; init; }

    /// <summary>How far from the edges of a clipped node its children fade away.</summary>
    internal Edges SoftEdges { get; set; }

    /// <summary>While it is lit up.</summary>
    internal Glow? Glow { get; set; }

    /// <summary>Counts the changes of the look; the screen is only drawn anew when something has changed.</summary>
    internal int Version { get; private set; }

    internal LastSeen? LastSeen { get; set; }

    /// <summary>Says that this node's own look has changed (place, size, scale and opacity are noticed anyway).</summary>
    public void Redraw() => Version++;

    /// <summary>Whether it doesn't light up with what it stands on.</summary>
    protected internal virtual bool StaysUnlit => false;

    /// <summary>Whether the node shows something itself.</summary>
    protected internal virtual bool HasLook => false;

    /// <summary>How far the look reaches over the rectangle, in the node's own units.</summary>
    protected internal virtual float Bleed => 0;

    /// <summary>The rectangle that holds the whole look, counted from the pivot.</summary>
    internal virtual (Vector2 Low, Vector2 High) Extent => ((-Pivot * size) - new Vector2(Bleed), ((Vector2.One - Pivot) * size) + new Vector2(Bleed));

    protected internal virtual void Draw(Painter painter) { }

    /// <summary>Whether it lies on the very same pixels with both matrices: what drifts slowly changes nothing in most frames.</summary>
    internal virtual bool StaysPut(in Matrix3x2 before, in Matrix3x2 now) => before == now;

    /// <summary>The pixels that this node is sure to cover in full: nothing behind them has to be drawn.</summary>
    internal virtual SKRectI Covered(in Matrix3x2 matrix, bool isGrey) => SKRectI.Empty;

    /// <summary>The children from back to front.</summary>
    internal IReadOnlyList<Node> InOrder()
    {
        if (!HasOrder) return Children;
        ordered ??= [];
        ordered.Clear();
        foreach (var child in Children)
        {
            var at = ordered.Count;
            while (at > 0 && ordered[at - 1].Order > child.Order) at--;
            ordered.Insert(at, child);
        }
        return ordered;
    }
}
