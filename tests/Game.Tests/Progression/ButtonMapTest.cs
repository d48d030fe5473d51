namespace Zestova.Game.Tests.Progression;

/// <summary>The round buttons of the map.</summary>
public sealed class ButtonMapTest : GameTest
{
    private static readonly Vector2 corner = new(-52, 54);

    [Fact]
    public void AButtonComesAndGoesAndTheOthersCloseUp()
    {
        var (level, waiting, left) = (0, 2, TimeSpan.FromDays(2));
        Templates.Register(typeof(ButtonMap).Assembly);
        var map = Show(
            new("shop", MapCorner.MyThings) { When = () => level >= 5 },
            new("backpack", MapCorner.MyThings, nameof(UIController.InitSetting)) { Waiting = () => waiting },
            new("mail", MapCorner.MyThings) { Left = () => left });
        Assert.Null(map.Find("shop"));
        Assert.Equal(corner, map.Find("backpack")!.Position);
        Assert.Contains("2", Words(map.Find("backpack")!));
        Assert.Contains("2 days", Words(map.Find("mail")!));

        (level, waiting, left) = (5, 0, TimeSpan.Zero);
        Step(2);
        Assert.Equal(corner, map.Find("shop")!.Position);
        Assert.Equal(corner - new Vector2(96, 0), map.Find("backpack")!.Position);
        Assert.Empty(Words(map.Find("backpack")!));
        Assert.Null(map.Find("mail"));

        ((Button)map.Find("backpack")!).Tap();
        Assert.IsType<SettingControler>(UIController.Instance.Newest);
    }

    [Fact]
    public void NothingOfThemIsLeftOverAPopup()
    {
        string[] four = ["settings", "piggy", "video", "kit"];
        var map = Show([.. four.Select(static name => new MapButton(name, MapCorner.Offers))]);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        Step(1);
        Assert.All(four, name => Assert.True(map.Find(name)!.StagePosition.X > (App.Stage.Root.Width / 2) + 30));
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
        Step(1);
        Assert.Equal((App.Stage.Root.Width / 2) - 52, map.Find("settings")!.StagePosition.X);
    }

    private ButtonMap Show(params MapButton[] lines)
    {
        var map = App.Stage.Root.AddChild(new Node { Size = App.Stage.Root.Size }).Add(new ButtonMap(lines));
        Step(1);
        return map;
    }

    private static IEnumerable<string> Words(Node button) => button.FindAll<Label>().Where(static label => label.IsAwake).Select(static label => label.Text);
}
