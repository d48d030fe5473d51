using System.Reflection;

namespace Zestova.Engine.Nodes;

/// <summary>
/// Registers a component under a resource path: <c>[Template("UI/Gameplay/GamePause")]</c>.
/// Opening that path makes a node with this component on it, which builds its children when it is created.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Everything that can be made from a path: popups, notices, kitchens.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Type> types = [];

    public static IEnumerable<string> Paths => types.Keys.Order(StringComparer.Ordinal);

    /// <summary>All of them in all their looks.</summary>
    public static IEnumerable<(string Path, string State)> Looks => Paths.SelectMany(static path => States(path).Select(state => (path, state)));

    /// <summary>Forgets all, those that a test has brought along, too.</summary>
    public static void Clear() => types.Clear();

    /// <summary>Takes in all templates and scenes of an assembly; the program does this once.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component))) continue;
            foreach (var template in type.GetCustomAttributes<TemplateAttribute>(false)) types[template.Path] = type;
            if (type.GetCustomAttribute<SceneAttribute>(false) is { } scene) Scenes.Register(scene, type);
        }
    }

    public static bool Exists(string path) => types.ContainsKey(path);

    /// <summary>The looks that a template or a scene declares with <see cref="StateAttribute"/>; the one without a name if it declares none.</summary>
    public static IEnumerable<string> States(string name) => Preparations(name).Select(static state => state.Name).DefaultIfEmpty("").Distinct();

    /// <summary>Makes the game ready for one of them: first what the screen needs in any case.</summary>
    public static void Prepare(string name, string state = "")
    {
        foreach (var (wanted, method) in Preparations(name))
        {
            if (wanted == "" || wanted == state) method.Invoke(null, null);
        }
    }

    /// <summary>Makes the template's node under a parent, named after the path's end with "(Clone)" behind; null and a log line when there is none.</summary>
    public static Node? Create(string path, Node parent) => Create<Component>(path, parent)?.Node;

    /// <summary>The same, handing out the component; null also when the template is of another kind, though its node is there.</summary>
    /// <param name="prepare">Tells it what it has to know before it builds itself.</param>
    public static T? Create<T>(string path, Node parent, Action<T>? prepare = null) where T : class
    {
        if (!types.TryGetValue(path, out var type))
        {
            Log.Once($"no template {path}");
            return null;
        }
        var component = (Component)Activator.CreateInstance(type)!;
        if (component is T known) prepare?.Invoke(known);
        return parent.AddChild(new Node(path[(path.LastIndexOf('/') + 1)..] + "(Clone)") { Components = { component } }).Get<T>();
    }

    private static IEnumerable<(string Name, MethodInfo Method)> Preparations(string name) =>
        from method in (types.GetValueOrDefault(name) ?? Scenes.TypeOf(name))
            ?.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy) ?? []
        let state = method.GetCustomAttribute<StateAttribute>()
        where state is not null
        orderby state.Name, method.DeclaringType == method.ReflectedType // what a base prepares comes first
        select (state.Name, method);
}
