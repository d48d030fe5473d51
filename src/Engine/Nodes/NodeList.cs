using System.Collections;

namespace Zestova.Engine.Nodes;

/// <summary>The children of a node. Adding one takes it from its old parent.</summary>
public sealed class NodeList : IReadOnlyList<Node>
{
    private readonly Node owner;
    private readonly List<Node> nodes = [];

    internal NodeList(Node owner) => this.owner = owner;

    public int Count => nodes.Count;

    public Node this[int index] => nodes[index];

    public void Add(Node node) => Insert(nodes.Count, node);

    /// <summary>Adds several, so that a loop can stand inside an initialiser.</summary>
    public void Add(IEnumerable<Node> many)
    {
        foreach (var node in many) Add(node);
    }

    public void Insert(int index, Node node)
    {
        if (node.IsDestroyed) throw new InvalidOperationException($"{node.Name} was destroyed");
        if (node.Parent is { } old)
        {
            var at = old.Children.nodes.IndexOf(node);
            old.Children.nodes.RemoveAt(at);
            old.LayoutChanged();
            if (old == owner && at < index) index--;
        }
        nodes.Insert(Math.Min(index, nodes.Count), node);
        node.Parent = owner;
        owner.HasOrder |= node.Order != 0;
        owner.LayoutChanged();
        node.PlaceChanged();
        if (owner.IsAwake) node.Wake();
        else node.Sleep();
    }

    public int IndexOf(Node node) => nodes.IndexOf(node);

    /// <summary>Destroys all children at once.</summary>
    public void Clear()
    {
        for (var i = nodes.Count - 1; i >= 0; i--) nodes[i].DestroyNow();
    }

    public List<Node>.Enumerator GetEnumerator() => nodes.GetEnumerator();

    IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => nodes.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => nodes.GetEnumerator();

    internal void Remove(Node node)
    {
        if (!nodes.Remove(node)) return;
        node.Parent = null;
        owner.LayoutChanged();
    }
}
