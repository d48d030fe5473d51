using System.Collections;

namespace Zestova.Engine.Nodes;

/// <summary>The behaviour on a node, in the order it was added.</summary>
public sealed class ComponentList : IReadOnlyList<Component>
{
    private readonly Node owner;
    private readonly List<Component> components = [];

    internal ComponentList(Node owner) => this.owner = owner;

    public int Count => components.Count;

    public Component this[int index] => components[index];

    public void Add(Component component)
    {
        component.Attach(owner);
        components.Add(component);
        if (owner.IsAwake) component.Wake();
    }

    public List<Component>.Enumerator GetEnumerator() => components.GetEnumerator();

    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => components.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();
}
