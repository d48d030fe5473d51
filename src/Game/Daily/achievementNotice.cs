namespace Zestova.Game.Daily;

/// <summary>
/// A card at the lower edge of the map, between its buttons, where it covers neither counters nor levels: a tier was reached.
/// It leaves by itself; a tap leads to all achievements.
/// </summary>
[Template("Prefabs/achievement")]
public sealed class achievementNotice : PopupBase
{
    private const float Arriving = 0.4f, Seconds = 5, InView = 52, OutOfView = -80;

    /// <summary>The middle between the two buttons at the left and the six at the right, and the room there.</summary>
    private const float Middle = -192, Width = 500;

    private static achievementNotice? instance;

    private readonly double arrived = App.Clock.Real + Arriving;
    private readonly (int Type, string Name, int Tier) told = Achievements.Tell();
    private Button button = null!;

    /// <summary>A notice is on the screen.</summary>
    public static bool Showing => instance.Alive() is not null;

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Node.Order = 10;
        // Its number doesn't stand alone in a line.
        var name = told.Name.LastIndexOf(' ') is > 0 and var gap ? $"{told.Name[..gap]}\u00A0{told.Name[(gap + 1)..]}" : told.Name;
        var row = new Row
        {
            Gap = 8, Y = 3,
            Children =
            {
                new Picture($"festive/achievement-{Math.Max(1, told.Tier)}").Within(58, 62), new Label(name, Looks.Body with { Size = 23 }, 286, 62),
                new TextButton(Texts.Of("Goto"), "blue", 118, 56, ClickButton),
            },
        };
        button = new Button("ui/row-on", ClickButton, Width, 86) { Anchor = Spot.Bottom, Position = new Vector2(Middle, OutOfView), Children = { row } };
        Node.Children.Add(button);
    }

    protected override void Started()
    {
        // Whoever is being taught something, or looks at something else, hears of it later, from the badge on the map's button.
        if (told.Name.Length == 0 || TutorialManage.Instance is { isTutorial: true } || IsCovered)
        {
            Hide();
            return;
        }
        // It ends with the notice.
        Node.Add(new SoundSource()).PlayOnce("POP_Win_congratulations");
        button.MoveYTo(InView, Arriving).Ease(Ease.OutBack).RealTime();
        After(Seconds, LeaveByItself);
        Every(0.2f, MakeWay);
    }

    /// <summary>The player could read it, and doesn't reach for it: what opens now may take its place.</summary>
    public bool IsRead => App.Clock.Real >= arrived + Texts.SecondsToRead(told.Name) && !(App.Stage.Input.HasMouse && IsUnderHand);

    private bool IsUnderHand => Vector2.Abs(button.FromStage(App.Stage.Input.Pointer)) is var hand && hand.X < button.Width / 2 && hand.Y < button.Height / 2;

    // A screen is open, or follows in a moment: a level's, or that of what opens on the map.
    private static bool IsCovered => ManageLevel.Instance is { IsOpening: true } or { imgOvelay.IsActive: true } || UIPopup.InFront is not null;

    // A screen that opens has its buttons there. And whoever taps beside the notice has read it: the next level waits for it to go.
    private void MakeWay()
    {
        if (!IsCovered && (App.Stage.Input.LastTouch < arrived || IsUnderHand)) return;
        Cancel(MakeWay);
        Leave();
    }

    // Not under the hand that reaches for it.
    private void LeaveByItself()
    {
        if (App.Stage.Input.HasMouse && IsUnderHand) After(0.5f, LeaveByItself);
        else Leave();
    }

    private void Leave()
    {
        Cancel(LeaveByItself);
        button.MoveYTo(OutOfView, 0.25f).RealTime().Then(Hide);
    }

    private void ClickButton()
    {
        Hide();
        // Its own button on the map may have opened the list a moment ago.
        if (IsCovered) return;
        UIController.Instance.InitPopupUIAchievements();
        AchievementControl.Instance?.Look(told.Type);
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
    }
}
