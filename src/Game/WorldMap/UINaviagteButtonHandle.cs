namespace Zestova.Game.WorldMap;

/// <summary>A board that slides in from below: a tap on a restaurant goes to its levels. Those that are still closed carry a lock.</summary>
public sealed class UINaviagteButtonHandle : Component
{
    private const float InView = 104, OutOfView = -110;

    private static UINaviagteButtonHandle? instance;

    private readonly Row places = new() { Gap = 18 };
    private readonly Blocker ground = new() { Stretch = Edges.None, IsActive = false };
    private Node navPanel = null!;

    public static UINaviagteButtonHandle? Instance => instance.Alive();

    public bool isShown { get; private set; }

    /// <summary>Slides it in or out.</summary>
    public void ToggleButton()
    {
        isShown = !isShown;
        ground.IsActive = isShown;
        if (isShown) Fill();
        navPanel.MoveYTo(isShown ? InView : OutOfView, 0.3f).Ease(isShown ? Ease.OutBack : Ease.InBack);
    }

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        ground.Tapped = ToggleButton;
        navPanel = new Picture("ui/panel", 960, 210) { Anchor = Spot.Bottom, Y = OutOfView, Children = { places } };
        Node.Children.Add([ground, navPanel]);
    }

    private void Fill()
    {
        places.Children.Clear();
        var first = GameSetting.IDWorldMap == 2 ? 5 : 1;
        for (var restaurant = first; restaurant < first + 4; restaurant++)
        {
            var id = restaurant;
            var button = new Button("ui/row", () => Go(id), 200, 140) { Children = { new Picture(MapPlan.House(id), 130, 120) { Y = 4, IsGrey = !Gates.IsOpen(id) } } };
            if (!Gates.IsOpen(id)) button.Children.Add(new Picture("ui/lock") { Position = new Vector2(70, -34), Zoom = 0.6f });
            places.Children.Add(button);
        }
    }

    private void Go(int restaurant)
    {
        ToggleButton();
        ManageLevel.Instance?.ScrollMap(GameSetting.LevelsOf(restaurant).First);
    }
}
