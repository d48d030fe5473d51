namespace Zestova.Engine.Layout;

/// <summary>Places its children side by side, from the left.</summary>
public class Row(string? name = null) : Line(name)
{
    protected override Vector2 Along => Vector2.UnitX;
}

/// <summary>Places its children one below the other, from the top.</summary>
public class Column(string? name = null) : Line(name)
{
    protected override Vector2 Along => Vector2.UnitY;
}

/// <summary>What rows and columns share. Hidden and stretched children take no place.</summary>
public abstract class Line(string? name) : Node(name)
{
    /// <summary>Space between two children.</summary>
    public float Gap { get; set; }

    public Edges Padding { get; set; }

    /// <summary>As large as its content (the usual case); otherwise it keeps the size it was given.</summary>
    public bool Fits { get; set; } = true;

    /// <summary>Where the children lie across the line, and along it when there is room: 0 left or bottom, 1 right or top.</summary>
    public Vector2 Align { get; set; } = Spot.Center;

    protected abstract Vector2 Along { get; }

    protected override void ArrangeChildren()
    {
        var along = Along;
        var across = Vector2.One - along;
        float length = 0, thickness = 0;
        var count = 0;
        foreach (var child in Children)
        {
            if (!child.NeedsPlace) continue;
            length += Vector2.Dot(child.Size, along);
            thickness = MathF.Max(thickness, Vector2.Dot(child.Size, across));
            count++;
        }
        length += Gap * Math.Max(0, count - 1);
        if (Fits) Size = (length * along) + (thickness * across) + Padding.Sum;

        var inner = Size - Padding.Sum;
        var isColumn = along.Y > 0;
        var spare = Vector2.Dot(inner, along) - length;
        var at = spare * (isColumn ? 1 - Align.Y : Align.X);
        foreach (var child in Children)
        {
            if (!child.NeedsPlace) continue;
            var corner = isColumn
                ? new Vector2((inner.X - child.Width) * Align.X, inner.Y - at - child.Height)
                : new Vector2(at, (inner.Y - child.Height) * Align.Y);
            Put(child, corner + new Vector2(Padding.Left, Padding.Bottom));
            at += Vector2.Dot(child.Size, along) + Gap;
        }
    }
}
