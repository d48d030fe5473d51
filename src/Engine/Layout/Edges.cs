namespace Zestova.Engine.Layout;

/// <summary>Distances to the four sides of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static readonly Edges None;

    public Edges(float all) : this(all, all, all, all) { }

    public Edges(float sides, float ends) : this(sides, ends, sides, ends) { }

    /// <summary>Stretches the width alone.</summary>
    public static Edges Wide(float sides = 0) => new(sides, float.NaN, sides, float.NaN);

    public Vector2 Sum => new(Left + Right, Top + Bottom);

    internal void Apply(Node child, Node parent)
    {
        var size = parent.Size - Sum;
        var at = child.Position;
        if (!float.IsNaN(size.X)) at.X = Left + (child.Pivot.X * size.X) - (child.Anchor.X * parent.Width);
        else size.X = child.Width;
        if (!float.IsNaN(size.Y)) at.Y = Bottom + (child.Pivot.Y * size.Y) - (child.Anchor.Y * parent.Height);
        else size.Y = child.Height;
        child.Size = size;
        child.Position = at;
    }
}
