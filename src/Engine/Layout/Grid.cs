namespace Zestova.Engine.Layout;

/// <summary>Places its children in equal cells, row by row from the top left; its size follows.</summary>
public class Grid(string? name = null) : Node(name)
{
    public int Columns { get; set; } = 1;

    /// <summary>The size of a cell; where it is 0, that of the largest child.</summary>
    public Vector2 Cell { get; set; }

    public Vector2 Gap { get; set; }

    public Edges Padding { get; set; }

    protected override void ArrangeChildren()
    {
        var cell = Cell;
        var count = 0;
        foreach (var child in Children)
        {
            if (!child.NeedsPlace) continue;
            count++;
            if (Cell.X == 0) cell.X = MathF.Max(cell.X, child.Width);
            if (Cell.Y == 0) cell.Y = MathF.Max(cell.Y, child.Height);
        }
        var across = Math.Max(1, Math.Min(count, Columns));
        var down = (count + across - 1) / across;
        var cells = new Vector2(across, down);
        Size = (cells * cell) + (Vector2.Max(Vector2.Zero, cells - Vector2.One) * Gap) + Padding.Sum;

        var index = 0;
        foreach (var child in Children)
        {
            if (!child.NeedsPlace) continue;
            var spot = new Vector2(index % across, down - 1 - (index / across));
            Put(child, (spot * (cell + Gap)) + ((cell - child.Size) / 2) + new Vector2(Padding.Left, Padding.Bottom));
            index++;
        }
    }
}
