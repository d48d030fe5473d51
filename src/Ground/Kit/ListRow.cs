namespace Zestova.Game.Kit;

/// <summary>A line of a list: a place in a ranking, a picture, a name, and counts at its end.</summary>
/// <param name="isOwn">Marks the player's own line.</param>
public class ListRow(float width, float height, Action? tapped, bool isOwn = false) : Button(isOwn ? "ui/row-on" : "ui/row", tapped, width, height)
{
    private const float Edge = 40;

    private float start = 22, end = Edge;

    /// <summary>Only what can be opened gives way under a finger.</summary>
    public override bool Accepts(Vector2 point) => Tapped is not null && base.Accepts(point);

    /// <summary>A round mark with a place; the first three are special.</summary>
    protected void AddRank(int rank)
    {
        var isBest = rank <= 3;
        var look = isBest ? Looks.Number with { Size = 24 } : Looks.Body with { Size = 24 };
        Add(new Picture(isBest ? $"social/rank-{rank}" : "social/rank") { Children = { new Label($"{rank}", look, 44, 34) } }.Within(58, 58), 58);
    }

    /// <summary>Adds something at the left, in a column of this width.</summary>
    protected void Add(Node node, float width)
    {
        Children.Add(node.At(Spot.Left, start + (width / 2), 3));
        start += width + 12;
    }

    /// <summary>Adds a picture and a number at the right; the first call is the one at the very end.</summary>
    protected void AddCount(string icon, string text, float width, float size = 24) => AddEnd(new Row
    {
        Fits = false, Align = Spot.Left, Gap = 8, Size = new Vector2(width, 40),
        Children = { new Picture(icon).Within(36, 36), new Label(text, Looks.Body with { Size = size }, width - 44, 36) { Hugs = true } },
    });

    /// <summary>Adds something at the right, before what is there already.</summary>
    protected void AddEnd(Node node)
    {
        node.Corner = Spot.Right;
        node.Position = new Vector2(-end, 3);
        Children.Add(node);
        end += node.Width + 10;
    }

    /// <summary>An arrow at the end: there is more behind it.</summary>
    protected void AddArrow()
    {
        Children.Add(new Picture("ui/arrow") { Corner = Spot.Right, Position = new Vector2(-20, 3) }.Within(52, 52));
        end = 92;
    }

    /// <summary>The name takes what is left between both ends.</summary>
    protected void AddName(string name, float size = 26) =>
        Children.Add(new Label(name, Looks.Body with { Size = size }, Width - start - end - 8, Height - 30)
        {
            Align = 0,
            Corner = Spot.Left,
            Position = new Vector2(start, 3),
        });
}
