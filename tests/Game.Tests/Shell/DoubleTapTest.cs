namespace Zestova.Game.Tests.Shell;

/// <summary>
/// Many people tap twice where once is enough:
/// no button of any screen pays, costs, ticks or says anything else for it, or opens a window twice. Nor does a window that is closed twice.
/// </summary>
public sealed class DoubleTapTest : GameTest
{
    private const int FramesBetween = 7;

    [Fact]
    public void BringsWhatOneTapBrings()
    {
        var different = new List<string>();
        foreach (var (path, state) in Templates.Looks.ToArray())
        {
            var buttons = Open(path, state).Count;
            for (var button = 0; button < buttons; button++)
            {
                var (once, twice) = (Tap(path, state, button, isDouble: false), Tap(path, state, button, isDouble: true));
                if (once != twice) different.Add($"{path} \"{state}\", button {button}: {once}, but {twice}");
            }
        }
        Assert.Equal("", string.Join('\n', different));
    }

    /// <summary>Until it has gone, it is closed once more in every way: by whoever wants it gone, by Escape, and by each of its buttons.</summary>
    [Fact]
    public void AWindowClosesOnce()
    {
        var different = new List<string>();
        foreach (var (path, state) in Templates.Looks.ToArray())
        {
            var (once, twice) = (Close(path, state, isAgain: false), Close(path, state, isAgain: true));
            if (once != twice) different.Add($"{path} \"{state}\": {once}, but {twice}");
        }
        Assert.Equal("", string.Join('\n', different));
    }

    private string Close(string path, string state, bool isAgain)
    {
        Open(path, state);
        if (UIPopup.InFront is not { } window) return "";
        window.Close();
        if (isAgain && window.IsClosing)
        {
            window.Close();
            App.Stage.Input.Press(Key.Escape);
            foreach (var button in window.Node.FindAll<Button>()) button.Tap();
        }
        return Outcome();
    }

    private List<Node> Open(string path, string state)
    {
        Restart();
        App.Random = new Random(1);
        ConnectDB.LoadDataGame();
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare(path, state);
        Templates.Create(path, UIController.Instance.Node);
        Step(1.5f);
        return Reachable();
    }

    private string Tap(string path, string state, int number, bool isDouble)
    {
        var place = Middle(Open(path, state)[number]);
        App.Stage.Input.Tap(place);
        Step(FramesBetween / 60f);
        if (isDouble) App.Stage.Input.Tap(place);
        return Outcome();
    }

    // What the player has, sees twice or ticked, and is told.
    private string Outcome()
    {
        Step(0.7f);
        var screens = App.Stage.Root.FindAll<UIPopup>()
            .Where(static popup => popup is { IsClosing: false, Node.IsAwake: true })
            .CountBy(static popup => popup.GetType().Name)
            .Where(static screen => screen.Value > 1);
        var words = string.Join(' ', App.Stage.Root.FindAll<UIWarningHandle>()
            .Where(static bubble => bubble.Node.IsAwake)
            .SelectMany(static bubble => bubble.Node.FindAll<Label>())
            .Select(static label => label.Text));
        var ticks = App.Stage.Root.FindAll<Picture>().Count(static picture => picture is { IsAwake: true, Source: "ui/toggle-on" or "ui/check" });
        Step(3.5f);
        var player = DataManager.m_DataCurrency;
        return $"{player.Gems} gems, {GameConstan.GetCoin()} coins, {player.TotalCard} cards, "
            + $"boosters {string.Join(' ', Enum.GetValues<BOOST_TYPE>().Select(player.GetBooster))} "
            + $"{string.Join(' ', screens)} {words} {ticks} ticks";
    }
}
