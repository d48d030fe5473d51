namespace Zestova.Engine.Nodes;

/// <summary>
/// Something with a place on the screen, and children. Units are those of the canvas (1280 x 720 in the normal view),
/// y points up. A node's <see cref="Position"/> is where its <see cref="Pivot"/> lies, counted from the
/// <see cref="Anchor"/> point of its parent; it turns and scales about the pivot. See Node.Place.cs for the rest of that.
/// </summary>
public partial class Node : Actor
{
    private bool isActive = true, isLeaving, hasUncovered;

    public Node(string? name = null)
    {
        Name = name ?? GetType().Name;
        Children = new NodeList(this);
        Components = new ComponentList(this);
    }

    internal override Node Home => this;

    public string Name { get; set; }

    public Node? Parent { get; internal set; }

    /// <summary>In drawing order, unless <see cref="Order"/> says otherwise. Write <c>Children = { a, b }</c> in an initialiser.</summary>
    public NodeList Children { get; }

    /// <summary>The behaviour on this node. Write <c>Components = { new Blink() }</c> in an initialiser.</summary>
    public ComponentList Components { get; }

    /// <summary>Shows or hides the node with all below it.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            Parent?.LayoutChanged();
            if (IsDestroyed || Parent is not { IsAwake: true }) return;
            if (value) Wake();
            else Sleep();
        }
    }

    /// <summary>Active, and everything above it too: it is on the stage.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>On its way out, alone or with what it stands on: no tap reaches it any more, but the keys that it hears do.</summary>
    public bool IsLeaving => isLeaving || Parent is { IsLeaving: true };

    /// <summary>A root node that stays when the scene changes.</summary>
    public bool IsPersistent { get; set; }

    /// <summary>Names from the root to here, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public T Add<T>(T component) where T : Component
    {
        Components.Add(component);
        return component;
    }

    /// <summary>Adds a child and hands it back.</summary>
    public T AddChild<T>(T child) where T : Node
    {
        Children.Add(child);
        return child;
    }

    /// <summary>The first component of this kind on this node, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T found) return found;
        }
        return null;
    }

    /// <summary>The first component or node of this kind here or below, hidden ones too; or null.</summary>
    public T? FindFirst<T>() where T : class
    {
        if (this is T self) return self;
        if (Get<T>() is { } component) return component;
        foreach (var child in Children)
        {
            if (child.FindFirst<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>All components and nodes of this kind here and below, hidden ones too, as they stand in the tree.</summary>
    public IReadOnlyList<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The first child of this name, or null.</summary>
    public Node? Find(string name)
    {
        foreach (var child in Children)
        {
            if (child.Name == name) return child;
        }
        return null;
    }

    /// <summary>Sends it on its way out: all here and below stays as it is shown now, and hears no tap any more. Nor does what lies behind it.</summary>
    public void Dismiss()
    {
        isLeaving = true;
        foreach (var follower in FindAll<Follower>()) follower.IsOn = false;
        Children.Add(new Blocker { Stretch = Edges.None });
    }

    /// <summary>What lies behind it comes into sight: when it has left, or earlier where it hides nothing any more.</summary>
    public void Uncover()
    {
        if (!hasUncovered) App.Stage.Root.appeared = App.Clock.Real;
        hasUncovered = true;
    }

    /// <summary>Destroys the node and all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed) App.Stage.DestroyLater(this);
    }

    /// <summary>Destroys the node and all below it at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;
        if (IsAwake) Sleep();
        End();
        Parent?.Children.Remove(this);
    }

    internal void Wake()
    {
        if (IsAwake || !isActive || IsDestroyed) return;
        IsAwake = true;
        appeared = App.Clock.Real;
        App.Stage.Joined(this);
        OnShown();
        for (var i = 0; i < Components.Count && IsAwake; i++) Components[i].Wake();
        for (var i = 0; i < Children.Count && IsAwake; i++) Children[i].Wake();
    }

    internal void Sleep()
    {
        if (!IsAwake) return;
        for (var i = Children.Count - 1; i >= 0; i--)
        {
            if (i < Children.Count) Children[i].Sleep();
        }
        IsAwake = false;
        if (isLeaving) Uncover();
        StopRoutines();
        App.Stage.Left(this);
        for (var i = Components.Count - 1; i >= 0; i--) Components[i].Sleep();
        OnHidden();
    }

    /// <summary>For kinds of nodes that need to know when they come on the stage.</summary>
    protected virtual void OnShown() { }

    /// <summary>For kinds of nodes that need to know when they leave the stage.</summary>
    protected virtual void OnHidden() { }

    /// <summary>For kinds of nodes that hold something that must be given back.</summary>
    protected virtual void OnEnded() { }

    private void Collect<T>(List<T> found) where T : class
    {
        if (this is T self) found.Add(self);
        foreach (var component in Components)
        {
            if (component is T one) found.Add(one);
        }
        foreach (var child in Children) child.Collect(found);
    }

    private void End()
    {
        IsDestroyed = true;
        foreach (var component in Components) component.End();
        for (var i = Children.Count - 1; i >= 0; i--) Children[i].End();
        Glow = null;
        OnEnded();
    }
}
