namespace Zestova.Game.Decoration;

/// <summary>
/// The buttons of a decoration area: back to the map, the lucky wheel, and the to-do list with the player's cards on it, which calls as long as a
/// big mission's chest waits in it. They only tell that they were tapped; the area (<see cref="AreaScene"/>) knows what follows.
/// </summary>
public sealed class LstBtnLeftMap4 : Component
{
    private static readonly Vector2 badgePlace = new(42, 40);

    private readonly Label cards = new("", Looks.Counter, 54, 32) { Position = new Vector2(16, -35) };
    private readonly Picture badge = new("map/badge") { Position = badgePlace, IsActive = false, Children = { new Label("!", Looks.Badge, 28, 24) } };
    private readonly Button btnMission = new("garden/button-list", ClickBtnMission)
    {
        Name = "List",
        Position = new Vector2(70, 74),
        Sound = AudioManage.Opening,
    };

    /// <summary>The round ones; the settings are the map's.</summary>
    public static IReadOnlyList<MapButton> Round { get; } =
    [
        new("map", MapCorner.Today) { Tapped = ClickBtnBackMap },
        MapButtons.All.First(static line => line.Name == "settings"),
        MapButtons.All.First(static line => line.Name == "wheel") with
        {
            Corner = MapCorner.MyThings,
            Plate = static () => Texts.Of("Spin"),
            Tapped = ClickBtnSpinWheel,
        },
    ];

    private static void ClickBtnBackMap() => EventDispatcher.Instance.Dispatch(EventName.ClickBtnResort);

    private static void ClickBtnMission() => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMission);

    private static void ClickBtnSpinWheel() => EventDispatcher.Instance.Dispatch(EventName.ClickBtnSpin);

    protected override void Created()
    {
        btnMission.Children.Add([cards, badge]);
        btnMission.Add(new TutorialTarget(PosTarget.btnMissionDecorate));
        ButtonMap.Instance!.GroupAt(MapCorner.Journey).Children.Add(btnMission);
        Follow(static () => DataManager.m_DataCurrency.TotalCard - OnItsWay.Of(REWARD_TYPE.Card), count => cards.Text = $"{count}");
        Follow(static () => DecorateController.Instance?.State.Big is { IsDone: true }, isDone => badge.IsActive = isDone);
        Every(3, () =>
        {
            if (badge.IsActive) badge.Hop(badgePlace);
        });
    }
}
