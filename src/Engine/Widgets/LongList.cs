namespace Zestova.Engine.Widgets;

/// <summary>A list of any length that keeps only the rows in sight, and uses them again for others.</summary>
public sealed class LongList : Node, IUpdate
{
    private readonly Func<Node> make;
    private readonly Action<Node, int> fill;
    private readonly float rowHeight;
    private readonly Dictionary<int, Node> rows = [];
    private readonly Stack<Node> spare = new();
    private int count;

    /// <param name="rowHeight">Height of a row with the gap below it.</param>
    /// <param name="make">Makes an empty row.</param>
    /// <param name="fill">Shows an entry in a row that may have shown another one.</param>
    public LongList(float width, float height, float rowHeight, Func<Node> make, Action<Node, int> fill) : base("LongList")
    {
        Size = new Vector2(width, height);
        this.make = make;
        this.fill = fill;
        this.rowHeight = rowHeight;
        View = AddChild(new ScrollView(new Node("Rows") { Width = width }, width, height));
    }

    public ScrollView View { get; }

    /// <summary>How many entries there are. Setting it shows all rows in sight anew.</summary>
    public int Count
    {
        get => count;
        set
        {
            count = value;
            View.Content.Height = count * rowHeight;
            foreach (var (index, row) in rows)
            {
                if (index < count) fill(row, index);
            }
            Update(0);
        }
    }

    public void Update(float seconds)
    {
        var first = Math.Max(0, (int)(View.Offset / rowHeight));
        var last = Math.Min(count - 1, (int)((View.Offset + View.Height) / rowHeight));
        foreach (var index in rows.Keys)
        {
            if (index < first || index > last) Put(index);
        }
        for (var index = first; index <= last; index++)
        {
            if (rows.ContainsKey(index)) continue;
            if (!spare.TryPop(out var row))
            {
                row = View.Content.AddChild(make());
                row.Corner = Spot.Top;
            }
            row.IsActive = true;
            row.Y = -index * rowHeight;
            rows[index] = row;
            fill(row, index);
        }
    }

    private void Put(int index)
    {
        if (!rows.Remove(index, out var row)) return;
        row.IsActive = false;
        spare.Push(row);
    }
}
