using System.Text.RegularExpressions;

namespace Zestova.Game.Tests.Shell;

/// <summary>Every screen of the game, in every look that it declares.</summary>
public sealed partial class ScreensTest : GameTest
{
    public static TheoryData<string, string> Looks
    {
        get
        {
            Fresh.Register();
            return new(Templates.Looks);
        }
    }

    [Theory]
    [MemberData(nameof(Looks))]
    public void OpensAndClosesAndLeavesNothingBehind(string path, string state)
    {
        var lines = new List<string>();
        Log.Output = lines.Add;
        Log.Forget();
        Pictures.Forget();
        Templates.Prepare(path, state);
        var canvas = UIController.Instance.Node;
        AudioManage.instance._sound.Stop();
        // The first round also wakes the services that it needs.
        OpenAndClose(path, canvas, closeByButton: false);
        var before = (App.Stage.Pending, App.Stage.Root.FindAll<Node>().Count(IsOfScreens), App.Stage.Input.KeyHandlers.Count);
        OpenAndClose(path, canvas, closeByButton: true);
        OpenAndClose(path, canvas, closeByButton: false);
        Assert.Equal(before, (App.Stage.Pending, App.Stage.Root.FindAll<Node>().Count(IsOfScreens), App.Stage.Input.KeyHandlers.Count));
        Assert.DoesNotContain(lines, static line => Missing().IsMatch(line));
    }

    [Theory]
    [MemberData(nameof(Looks))]
    public void NoTextLeavesItsPlaceInAnyLanguage(string path, string state)
    {
        foreach (var language in new[] { "German", "Russian", "Vietnamese", "French", "Indonesian", "Thai", "Japanese" })
        {
            Fresh.Start(time: Time);
            Texts.Language = language;
            Templates.Prepare(path, state);
            var screen = Templates.Create(path, UIController.Instance.Node)!;
            Step(1.5f);
            Assert.Empty(screen.FindAll<Label>().Where(LeavesItsPlace).Select(label => $"{language}: {label.Text} in {label.Path}"));
        }
    }

    [Fact]
    public void TheFactoryOpensEachScreenByOneName()
    {
        Assert.All(UIController.Screens.Values, static path => Assert.True(Templates.Exists(path), $"no screen is called {path}"));
        Assert.Distinct(UIController.Screens.Values);
        UIController.Instance.InitSetting();
        Assert.IsType<SettingControler>(UIController.Instance.Newest);
        UIController.Instance.InitMiniTopbar();
    }

    // What it says when it goes on without something that it has asked for.
    [GeneratedRegex("^no (figure|picture|sound|effect|template) | has no (clip|place|row|kitchen item) ")]
    private static partial Regex Missing();

    // Services stay, whenever they were woken, and effects wait for the next time.
    private static bool IsOfScreens(Node node) => !node.IsPersistent && !node.Path.Contains("EffectPool", StringComparison.Ordinal);

    private void OpenAndClose(string path, Node canvas, bool closeByButton)
    {
        var screen = Templates.Create(path, canvas)!;
        Step(1.5f);
        Assert.Empty(screen.FindAll<ScrollView>().Where(HidesItsRest).Select(static list => list.Path));
        if (closeByButton && canvas.FindAll<Panel>().LastOrDefault()?.Close is { } cross)
        {
            Tap(cross, 1.5f);
            Assert.False(cross.IsAwake);
        }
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
        // Coins that landed in their counter glitter on for a while.
        Step(3);
    }

    /// <summary>A list ends at its window as if there were no more.</summary>
    private static bool HidesItsRest(ScrollView view) =>
        view.Range > 0
        && !view.IsSideways
        && (view.Parent as LongList ?? (Node)view).Parent!.Children.OfType<ScrollBar>().FirstOrDefault() is not { Opacity: 1 };

    /// <summary>A text is wider than the button, picture or board it stands on. (Some stand on an upper or lower edge on purpose.)</summary>
    private static bool LeavesItsPlace(Label label)
    {
        const float slack = 3;
        if (!label.IsAwake || label.Text.Length == 0) return false;
        var place = label.Parent;
        while (place is not null and not (Picture or Button or Panel)) place = place.IsClipped ? null : place.Parent;
        if (place is null) return false;
        var half = label.TextSize / 2;
        var middle = (Spot.Center - label.Pivot) * label.Size;
        Vector2[] corners = [middle - half, middle + half];
        return corners.Select(corner => place.FromStage(label.ToStage(corner)) - ((Spot.Center - place.Pivot) * place.Size))
            .Any(corner => MathF.Abs(corner.X) > (place.Width / 2) + slack);
    }
}
