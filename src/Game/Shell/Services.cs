namespace Zestova.Game.Shell;

/// <summary>Components that live on while scenes come and go. Each has a node of its own beside the scene.</summary>
public static class Services
{
    private static Node? home;

    /// <summary>Whoever changes the scene leaves this node alone.</summary>
    public static Node Home => home.Alive() ?? (home = App.Stage.Root.AddChild(new Node("Services")));

    public static T Add<T>(T service) where T : Component => Home.AddChild(new Node(typeof(T).Name)).Add(service);
}
