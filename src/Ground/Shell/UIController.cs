using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zestova.Game.Shell;

/// <summary>
/// Opens screens: <c>UIController.Instance.InitSetting()</c>. Each scene has its own, on the node that popups go into.
/// Every call makes a new copy, unless its comment says otherwise.
/// </summary>
public sealed partial class UIController : Component
{
    private static UIController? instance;
    private static Dictionary<string, string>? paths;

    /// <summary>The one of the running scene. Where no scene is open, as in tests and pictures of screens, it makes itself.</summary>
    public static UIController Instance => instance.Alive() ??
        (instance = App.Stage.Root.AddChild(new Node("Canvas") { Stretch = Edges.None, Size = App.Stage.Root.Size }).Add(new UIController()));

    /// <summary>All screens that can be asked for, by the operation that opens them.</summary>
    public static IReadOnlyDictionary<string, string> Screens => paths ??= typeof(UIController).GetMethods()
        .Where(method => method.IsDefined(typeof(OpensAttribute)))
        .ToDictionary(method => method.Name, method => method.GetCustomAttribute<OpensAttribute>()!.Path);

    /// <summary>The kind of scene this one belongs to.</summary>
    public STATUSGAME _statusGame { get; init; }

    /// <summary>Where popups go; its own node, if the scene names no other.</summary>
    public Node? _parent { get; init; }

    public ILoadingMap? _loadingMap { get; set; }

    /// <summary>Nothing in the game asks.</summary>
    public bool isLoadMapDone { get; set; }

    /// <summary>
    /// Whatever was opened last, or null: also a bubble, and what is on its way out.
    /// The window that the player can answer is <see cref="UIPopup.InFront"/>.
    /// </summary>
    public PopupBase? Newest => Parent.Children
        .Select(static child => child.Get<PopupBase>())
        .LastOrDefault(static popup => popup is not null and not MiniTopbar);

    private Node Parent => _parent ?? Node;

    protected override void Enabled()
    {
        isLoadMapDone = false;
        instance = this;
        GameSetting.STATUSGAME = _statusGame;
        App.Stage.Input.IsMultiTouch = _statusGame is STATUSGAME.SceneGamePlay or STATUSGAME.SceneDecorate;
    }

    protected override void Disabled() => instance = null;

    /// <summary>Opens a screen by the name of its operation, which has no parameters: <c>Show(nameof(InitSetting))</c>.</summary>
    public void Show(string operation) => typeof(UIController).GetMethod(operation)!.CreateDelegate<Action>(this)();

    /// <summary>The copy of a template that is open already, or null. One that is on its way out doesn't come back.</summary>
    public Node? Find(string path)
    {
        var name = Path.GetFileName(path) + "(Clone)";
        return Parent.Children.LastOrDefault(child => child.Name == name && !child.IsLeaving);
    }

    private Node? Open([CallerMemberName] string operation = "") => Templates.Create(Screens[operation], Parent);

    /// <summary>Opens it and tells it what it is about, before it builds itself.</summary>
    private void Open<T>(Action<T> prepare, [CallerMemberName] string operation = "") where T : class => Templates.Create(Screens[operation], Parent, prepare);
}

/// <summary>The template that an operation opens.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class OpensAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
