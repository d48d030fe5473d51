namespace Zestova.Engine.Layout;

/// <summary>Distances to the four sides of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static readonly Edges None;

    public Edges(float sides, float ends) : this(sides, ends, sides, ends) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);

    internal void Apply(Node child, Node parent)
    {
        child.Size = parent.Size - Sum;
        child.Position = new Vector2(Left, Bottom) + (child.Pivot * child.Size) - (child.Anchor * parent.Size);
    }
}
