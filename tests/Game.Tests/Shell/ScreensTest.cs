using System.Reflection;

namespace Zestova.Game.Tests.Shell;

/// <summary>Every screen of the game, in every look that it declares.</summary>
public sealed class ScreensTest : GameTest
{
    public static TheoryData<string, string> Looks
    {
        get
        {
            Templates.Register(typeof(PopupBase).Assembly);
            return new(Templates.Paths.SelectMany(path => States(path).Select(s => s.Name).DefaultIfEmpty("").Distinct().Select(name => (path, name))));
        }
    }

    [Theory]
    [MemberData(nameof(Looks))]
    public void OpensAndClosesAndLeavesNothingBehind(string path, string state)
    {
        foreach (var (name, prepare) in States(path))
        {
            if (name == "" || name == state) prepare.Invoke(null, null);
        }
        var canvas = UIController.Instance.Node;
        AudioManage.instance.StopSound();
        // The first round also wakes the services that it needs.
        OpenAndClose(path, canvas, closeByButton: false);
        var before = (App.Stage.Pending, App.Stage.Root.FindAll<Node>().Count(IsOfScreens), App.Stage.Input.KeyHandlers.Count);
        OpenAndClose(path, canvas, closeByButton: true);
        OpenAndClose(path, canvas, closeByButton: false);
        Assert.Equal(before, (App.Stage.Pending, App.Stage.Root.FindAll<Node>().Count(IsOfScreens), App.Stage.Input.KeyHandlers.Count));
    }

    [Fact]
    public void TheFactoryKnowsAllScreensAndMissesNoneThatExists()
    {
        Assert.Equal(98, UIController.Screens.Count);
        Assert.Equal(98, UIController.Screens.Values.Distinct().Count());
        UIController.Instance.InitSetting();
        UIController.Instance.InitMiniTopbar(true, true, true, true);
    }

    // Services stay, whenever they were woken.
    private static bool IsOfScreens(Node node) => !node.IsPersistent;

    private void OpenAndClose(string path, Node canvas, bool closeByButton)
    {
        var screen = Templates.Create(path, canvas)!;
        Step(1.5f);
        if (closeByButton && !screen.IsDestroyed) screen.FindFirst<Panel>()?.Close?.Tap();
        // Closing one may open another: the settings come back after the languages.
        for (var round = 0; round < 4 && canvas.Children.Count > 0; round++)
        {
            Step(1.5f);
            App.Stage.Input.Press(Key.Escape);
        }
        Step(1);
        if (screen.Get<PopupBase>() is { IsDestroyed: false } popup) popup.Hide();
        else if (!screen.IsDestroyed) screen.Destroy();
        Step(1);
        Assert.Empty(canvas.Children.Select(child => child.Path));
    }

    private static IEnumerable<(string Name, MethodInfo Method)> States(string path) =>
        from type in typeof(PopupBase).Assembly.GetTypes()
        where type.GetCustomAttributes<TemplateAttribute>(false).Any(template => template.Path == path)
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        let state = method.GetCustomAttribute<StateAttribute>()
        where state is not null
        orderby state.Name
        select (state.Name, method);
}
