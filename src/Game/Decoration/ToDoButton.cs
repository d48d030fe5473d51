namespace Zestova.Game.Decoration;

/// <summary>The to-do list in the corner of a decoration area, with the player's cards on it. It calls as long as a big mission's chest waits in it.</summary>
public sealed class ToDoButton : Component
{
    private static readonly Vector2 place = new(70, 74), badgePlace = new(42, 40);

    private readonly Label cards = new("", Looks.Counter, 54, 32) { Position = new Vector2(16, -35) };
    private readonly Picture badge = new("map/badge") { Position = badgePlace, IsActive = false, Children = { new Label("!", Looks.Badge, 28, 24) } };
    private readonly Button button = new("garden/button-list", static () => UIController.Instance.InitMissionNew()) { Name = "List", Anchor = Spot.BottomLeft, Position = place };

    /// <summary>The round buttons beside it: back to the map, the settings, the lucky wheel.</summary>
    public static IReadOnlyList<MapButton> Others { get; } =
    [
        new("map", MapCorner.Today) { Tapped = AreaDoor.Leave },
        MapButtons.All.First(static line => line.Name == "settings"),
        MapButtons.All.First(static line => line.Name == "wheel") with { Corner = MapCorner.MyThings },
    ];

    protected override void Created()
    {
        button.Children.Add([cards, badge]);
        button.Add(new TutorialTarget(PosTarget.btnMissionDecorate));
        Node.Children.Add(button);
        this.Listen(EventName.HideNavi, (_, _) => Slide(-150));
        this.Listen(EventName.ShowNavi, (_, _) => Slide(0));
        Every(0.25f, Refresh, first: 0);
        Every(3, () =>
        {
            if (badge.IsActive) badge.Hop(badgePlace);
        });
    }

    private void Refresh()
    {
        cards.Text = $"{DataManager.m_DataCurrency.TotalCard}";
        badge.IsActive = DecorateController.Instance?.State.Big is { IsDone: true };
    }

    private void Slide(float away)
    {
        button.StopMotion();
        button.MoveYTo(place.Y + away, 0.35f);
    }
}
