namespace Zestova.Game.Store;

/// <summary>Rows of the store that are scrolled, with the bar that says so.</summary>
public sealed class ShopPage : Node
{
    public ShopPage(IEnumerable<Node> rows, int columns, float width = 1032, float height = 424) : base("ShopPage")
    {
        Size = new Vector2(width, height);
        // What stands on an edge of the first row needs some room above it.
        var list = new Grid("Rows") { Columns = columns, Gap = new Vector2(6, 8), Padding = new Edges(0, 6, 0, 2), Children = { rows } };
        var view = new ScrollView(list, width - ScrollBar.Side, height) { X = -ScrollBar.Side / 2 };
        Children.Add([view, new ScrollBar(view)]);
    }
}
