namespace Zestova.Game.Social;

/// <summary>A list that comes from the server, with a word for when it is empty.</summary>
public sealed class TeamList : Node
{
    private readonly Column rows = new() { Gap = 5, Padding = new Edges(0, 5) };
    private readonly ScrollView view;
    private readonly Node none;

    public TeamList(float width, float height, string whenEmpty = "") : base("TeamList")
    {
        Size = new Vector2(width, height);
        none = new EmptyPlace("social/teammates", Texts.Of(whenEmpty)) { IsActive = false };
        view = new ScrollView(rows, width - ScrollBar.Side, height) { X = -ScrollBar.Side / 2 };
        Children.Add([view, new ScrollBar(view), none]);
    }

    /// <summary>The bar stands beside the rows.</summary>
    public float RowWidth => view.Width;

    public void Show(IEnumerable<Node> all)
    {
        Clear();
        rows.Children.Add(all);
        none.IsActive = rows.Children.Count == 0;
    }

    public void Clear()
    {
        rows.Children.Clear();
        view.Offset = 0;
        none.IsActive = false;
    }
}
