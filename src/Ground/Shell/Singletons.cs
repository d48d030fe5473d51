namespace Zestova.Game.Shell;

/// <summary>A service that is put into place once: the first copy stays the instance and outlives its scene, later ones disappear.</summary>
public abstract class SingletonPersistent<T> : Component where T : SingletonPersistent<T>
{
    private static T? instance;

    /// <summary>The service, or null before it exists and after it was destroyed.</summary>
    public static T? Instance
    {
        get => instance.Alive();
        protected set => instance = value;
    }

    public static bool IsInstanced => Instance is not null;

    protected override void Created()
    {
        if (Instance is null) Instance = (T)this;
        else if (Instance != this) Node.Destroy();
        if (Node.Parent == App.Stage.Root) Node.IsPersistent = true;
    }
}

/// <summary>A service that is there as soon as somebody asks for it.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? instance;

    /// <summary>The one in the scene, or else a new one that outlives scenes.</summary>
    public static T Instance => instance.Alive() ?? (instance = App.Stage.Root.FindFirst<T>() ?? Services.Add(new T()));
}
