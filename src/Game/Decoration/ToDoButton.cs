namespace Zestova.Game.Decoration;

/// <summary>The to-do list in the corner of a decoration area, with the player's cards on it.</summary>
public sealed class ToDoButton : Component
{
    private static readonly Vector2 place = new(70, 74);

    private readonly Label cards = new("", Looks.Counter, 54, 32) { Position = new Vector2(16, -35) };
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
        button.Children.Add(cards);
        button.Add(new TutorialTarget(PosTarget.btnMissionDecorate));
        Node.Children.Add(button);
        this.Listen(EventName.HideNavi, (_, _) => Slide(-150));
        this.Listen(EventName.ShowNavi, (_, _) => Slide(0));
        Every(0.25f, () => cards.Text = $"{DataManager.m_DataCurrency.TotalCard}", first: 0);
    }

    private void Slide(float away)
    {
        button.StopMotion();
        button.MoveYTo(place.Y + away, 0.35f);
    }
}
