namespace Zestova.Game.Daily;

/// <summary>A card over the lower edge of the map, where it covers no counter: a tier was reached. It leaves by itself; a tap leads to all achievements.</summary>
[Template("Prefabs/achievement")]
public sealed class achievementNotice : PopupBase
{
    private const float Seconds = 5, InView = 166, OutOfView = -80;

    private static achievementNotice? instance;

    private readonly (string Name, int Gems) told = Achievements.Tell();
    private Button button = null!;

    /// <summary>A notice is on the screen.</summary>
    public static bool Showing => instance.Alive() is not null;

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Node.Order = 10;
        var gems = new Row { Gap = 4, Children = { new Picture("ui/icons/gem").Within(38, 38), new Label($"+{told.Gems}", Looks.Number with { Size = 27 }) { Hugs = true } } };
        var row = new Row
        {
            Gap = 14, Y = 3,
            Children = { new Picture("festive/achievement-3").Within(72, 72), new Label(told.Name, Looks.Body with { Size = 28 }, 400, 44) { Hugs = true }, gems, new TextButton(Texts.Of("Clam"), "green", 130, 58, ClickButton) },
        };
        row.Arrange();
        button = new Button("ui/row-on", ClickButton, row.Width + 52, 96) { Anchor = Spot.Bottom, Y = OutOfView, Children = { row } };
        Node.Children.Add(button);
    }

    protected override void Started()
    {
        // Who is being taught something, or looks at a screen, hears of it later, from the badge on the map's button.
        if (told.Name.Length == 0 || TutorialManage.Instance is { isTutorial: true } || IsScreenOpen)
        {
            Hide();
            return;
        }
        AudioManage.instance.PlayCongrat();
        button.MoveYTo(InView, 0.4f).Ease(Ease.OutBack).RealTime();
        After(Seconds, Leave);
        Every(0.2f, MakeWay);
    }

    private static bool IsScreenOpen => App.Stage.Root.FindAll<UIPopup>().Any(static screen => screen.Node.IsAwake && !screen.IsClosing);

    // A screen that opens has its buttons there.
    private void MakeWay()
    {
        if (!IsScreenOpen) return;
        Cancel(MakeWay);
        Leave();
    }

    private void Leave()
    {
        Cancel(Leave);
        button.MoveYTo(OutOfView, 0.25f).RealTime().Then(Hide);
    }

    private void ClickButton()
    {
        Hide();
        UIController.Instance.InitPopupUIAchievements();
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        ConnectDB.LoadDataAchievement();
        DataManager.GetDataAchievement().AddScoreAchiment(2, 131);
    }
}
