namespace Zestova.Game.Shell;

/// <summary>Components that live on while scenes come and go, each on a node of its own.</summary>
public static class Services
{
    public static T Add<T>(T service) where T : Component => App.Stage.Root.AddChild(new Node(typeof(T).Name) { IsPersistent = true }).Add(service);
}
