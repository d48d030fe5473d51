namespace Zestova.Game.Shell;

/// <summary>A component of a scene with a set-up that runs once for all copies; one is made when none is there.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    private static T? instance;
    private static bool isInitialized;

    /// <summary>The instance was made because no scene had one.</summary>
    public static bool isTemporaryInstance { get; private set; }

    public static T Instance
    {
        get
        {
            instance = instance.Alive() ?? App.Stage.Root.FindFirst<T>();
            if (instance is null)
            {
                Log.Write($"No instance of {typeof(T)}, a temporary one is created.");
                isTemporaryInstance = true;
                instance = App.Stage.Root.AddChild(new Node($"Temp Instance of {typeof(T)}")).Add(new T());
            }
            instance.InitOnce();
            return instance;
        }
    }

    protected virtual void Init() { }

    protected override void Created()
    {
        instance = instance.Alive() ?? (T)this;
        if (instance == this) InitOnce();
        else IsOn = false;
    }

    private void InitOnce()
    {
        if (isInitialized) return;
        isInitialized = true;
        Init();
    }
}
