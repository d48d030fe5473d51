namespace Zestova.Engine.Nodes;

/// <summary>
/// Layout: once a frame, after everything has moved, every box whose content changed places its children.
/// A node stretches with its parent, or lies in a <see cref="Row"/>, <see cref="Column"/> or <see cref="Grid"/>, or stands where it is put.
/// </summary>
public partial class Node
{
    private Edges? stretch;
    private bool isLayoutDue = true;

    /// <summary>Keeps the node as large as its parent, less these edges.</summary>
    public Edges? Stretch
    {
        get => stretch;
        set
        {
            stretch = value;
            PlaceChanged();
        }
    }

    /// <summary>Whether a row, column or grid has a place for it: not for what is hidden, nor for what stretches with all of it.</summary>
    internal bool NeedsPlace => isActive && stretch is null;

    /// <summary>Places everything below this node now, for whoever must know a size in the middle of a frame.</summary>
    public void Arrange()
    {
        // A size that follows the children may move them once more; two that never agree hold up nobody.
        for (var round = 0; isLayoutDue && round < 4; round++)
        {
            isLayoutDue = false;
            for (var i = 0; i < Children.Count; i++) Children[i].Arrange();
            foreach (var child in Children)
            {
                if (child.stretch is { } edges) edges.Apply(child, this);
            }
            ArrangeChildren();
            for (var i = 0; i < Children.Count; i++) Children[i].Arrange();
        }
    }

    /// <summary>For boxes: gives the children their places, and this node its size if that follows them.</summary>
    protected virtual void ArrangeChildren() { }

    /// <summary>Something about the children's sizes or number changed.</summary>
    protected internal void LayoutChanged()
    {
        for (var node = this; node is { isLayoutDue: false }; node = node.Parent) node.isLayoutDue = true;
    }

    internal void PlaceChanged()
    {
        LayoutChanged();
        Parent?.LayoutChanged();
        Redraw();
    }

    /// <summary>Puts a child's bottom left corner at a point counted from this node's own.</summary>
    protected void Put(Node child, Vector2 corner) => child.position = corner + (child.Pivot * child.size) - (child.Anchor * size);
}
