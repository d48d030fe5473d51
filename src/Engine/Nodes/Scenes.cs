namespace Zestova.Engine.Nodes;

/// <summary>Registers a component as a scene: <c>[Scene(6, "Gameplay")]</c>. It builds the scene when it is created.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SceneAttribute(int index, string name) : Attribute
{
    public int Index { get; } = index;

    public string Name { get; } = name;
}

/// <summary>
/// One scene at a time. The old one is disabled and destroyed completely before the new one is made;
/// root nodes marked <see cref="Node.IsPersistent"/> stay.
/// </summary>
public static class Scenes
{
    private static readonly SortedDictionary<int, (string Name, Type Type)> scenes = [];

    public static IEnumerable<(int Index, string Name)> All => scenes.Select(s => (s.Key, s.Value.Name));

    /// <summary>The scene on the stage, or null.</summary>
    public static Node? Current { get; private set; }

    /// <summary>Its index, or -1.</summary>
    public static int CurrentIndex { get; private set; } = -1;

    /// <summary>The scene could not be made, and nothing is there to go on with.</summary>
    internal static bool IsLost { get; private set; }

    /// <summary>Switches at once.</summary>
    public static Node? Open(int index)
    {
        if (!scenes.TryGetValue(index, out var scene))
        {
            Log.Write($"no scene {index}");
            return null;
        }
        var root = App.Stage.Root;
        for (var i = root.Children.Count - 1; i >= 0; i--)
        {
            if (i < root.Children.Count && !root.Children[i].IsPersistent) Safely.Call(root.Children[i], static node => node.DestroyNow());
        }
        Safely.Call(Pictures.NextScene);
        CurrentIndex = index;
        Current = new Node(scene.Name) { Stretch = Edges.None, Size = root.Size };
        root.Children.Insert(0, Current);
        var made = Safely.Call(scene.Type, static type => Current.Add((Component)Activator.CreateInstance(type)!));
        IsLost = Current.Children.Count == 0 && (!made || Current.Components[0].IsBroken);
        return Current;
    }

    /// <summary>Prepares the pictures of a scene behind a loading screen, then waits until it may switch.</summary>
    /// <param name="zoom">How large the scene shows them.</param>
    public static SceneLoad Load(int index, IEnumerable<string> pictures, float zoom = 1) => new(index, pictures, zoom * App.Stage.View.Scale);

    internal static Type? TypeOf(string name) => scenes.Values.FirstOrDefault(scene => scene.Name == name).Type;

    internal static void Register(SceneAttribute scene, Type type) => scenes[scene.Index] = (scene.Name, type);

    internal static void Reset()
    {
        Current = null;
        CurrentIndex = -1;
        IsLost = false;
    }
}

/// <summary>A scene on its way: yield it in a routine of a persistent node. It stands at 0.9 until <see cref="MayOpen"/>.</summary>
public sealed class SceneLoad : Wait
{
    private readonly int index;
    private readonly Task[] parts;
    private bool isOpen;

    internal SceneLoad(int index, IEnumerable<string> pictures, float scale)
    {
        this.index = index;
        Task.Run(Platform.Device.TidyMemory);
        parts = [.. pictures.Chunk(16).Select(names => Pictures.Prepare(names, scale))];
    }

    public bool MayOpen { get; set; } = true;

    public float Progress => isOpen ? 1 : 0.9f * (parts.Length == 0 ? 1 : parts.Count(p => p.IsCompleted) / (float)parts.Length);

    public override bool IsOver
    {
        get
        {
            if (isOpen) return true;
            if (!MayOpen || !Array.TrueForAll(parts, static p => p.IsCompleted)) return false;
            isOpen = true;
            Scenes.Open(index);
            return true;
        }
    }
}
