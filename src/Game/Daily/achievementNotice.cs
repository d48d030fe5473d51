namespace Zestova.Game.Daily;

/// <summary>A line across the map: a tier was reached. It leaves by itself; a tap leads to all achievements.</summary>
[Template("Prefabs/achievement")]
public sealed class achievementNotice : PopupBase
{
    private const float Seconds = 5, InView = -70, OutOfView = 80;

    private static achievementNotice? instance;

    private readonly string line = Achievements.Tell();
    private Button button = null!;

    public achievementNotice() => Priority = 2;

    /// <summary>A notice is on the screen.</summary>
    public static bool Showing => instance.Alive() is not null;

    public override NamePopups GetNamePopup() => NamePopups.AchievementNotice;

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Node.Order = 10;
        var text = new Label(line, Looks.Body with { Size = 28 }, 400, 44) { Hugs = true };
        var row = new Row { Gap = 14, Y = 3, Children = { new Picture("festive/achievement-3").Within(72, 72), text, new TextButton(Texts.Of("Clam"), "green", 130, 58, ClickButton) } };
        row.Arrange();
        button = new Button("ui/row-on", ClickButton, row.Width + 52, 96) { Anchor = Spot.Top, Y = OutOfView, Children = { row } };
        Node.Children.Add(button);
    }

    protected override void Started()
    {
        // Who is being taught something hears of it later, from the badge on the map's button.
        if (line.Length == 0 || TutorialManage.Instance is { isTutorial: true })
        {
            Hide();
            return;
        }
        AudioManage.instance.PlayCongrat();
        button.MoveYTo(InView, 0.4f).Ease(Ease.OutBack).RealTime();
        After(Seconds, Leave);
        Every(0.2f, MakeWay);
    }

    // A screen that opens has its own title there.
    private void MakeWay()
    {
        if (UIController.Instance.Newest == this) return;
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
