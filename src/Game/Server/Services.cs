namespace Zestova.Game.Server;

/// <summary>The services that live as long as the program: components of one node that no change of scene touches.</summary>
public static class Services
{
    private static Node? node;

    /// <summary>A service, or null while nobody has asked for it.</summary>
    public static T? Find<T>() where T : Component => node.Alive()?.Get<T>();

    /// <summary>A service; it is made when it is first asked for.</summary>
    public static T Get<T>() where T : Component, new()
    {
        if (Find<T>() is { } service) return service;
        node = node.Alive() ?? App.Stage.Root.AddChild(new Node("Services") { IsPersistent = true });
        return node.Add(new T());
    }
}
