namespace Zestova.Game.Progression;

/// <summary>The round buttons in the map's corners. <see cref="MapButtons"/> says what they are; here they find places and make room for popups.</summary>
public sealed class ButtonMap(IReadOnlyList<MapButton> lines) : Component
{
    private const float Edge = 52, Step = 96;

    private static ButtonMap? instance;

    private readonly Dictionary<MapCorner, Node> corners = [];
    private readonly List<RoundButton> buttons = [];
    private bool isMenuOpen = true;

    public static ButtonMap? Instance => instance.Alive();

    /// <summary>Whether the buttons are on the screen, or on their way there.</summary>
    public bool Showing { get; private set; } = true;

    /// <summary>The button of this name, if it is there: a place to fly to and to point at.</summary>
    public Node? Find(string name) => buttons.Find(button => button.Line.Name == name && button.IsActive);

    /// <summary>The buttons of a corner. Whatever is added there makes room for popups with them.</summary>
    public Node GroupAt(MapCorner corner) => corners[corner];

    /// <summary>Folds away what is in the menu, or unfolds it again.</summary>
    public void ToggleMenu()
    {
        isMenuOpen = !isMenuOpen;
        foreach (var button in buttons.Where(static button => button.Line.IsInMenu)) button.Fold(!isMenuOpen, Find("menu")!.Position);
        Arrange();
    }

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        foreach (var corner in Enum.GetValues<MapCorner>()) corners[corner] = Node.AddChild(new Node($"{corner}") { Anchor = PlaceOf(corner) });
        foreach (var line in lines) buttons.Add(corners[line.Corner].AddChild(new RoundButton(line)));
        Arrange();
        this.Listen(EventName.HideNavi, Hide);
        this.Listen(EventName.ShowNavi, Show);
        this.Listen(EventName.clickbtnMenu, CloseMenu);
        this.Listen(EventName.DestroyPopup, Refresh);
        this.Listen(EventName.UpdateTextGembtnPiggy, Refresh);
        this.Listen(EventName.UpdateQuatinyBoost, Refresh);
    }

    protected override void Enabled() => Every(1, Refresh);

    protected override void Disabled() => Cancel(Refresh);

    private void CloseMenu()
    {
        if (isMenuOpen) ToggleMenu();
    }

    private void Refresh()
    {
        // A longer row would reach back onto the screen.
        if (Showing) Refresh(isSeen: true);
    }

    private void Refresh(bool isSeen)
    {
        var hasChanged = false;
        foreach (var button in buttons) hasChanged |= button.Refresh(isSeen);
        if (hasChanged) Arrange();
    }

    private void Arrange()
    {
        foreach (var corner in corners.Keys)
        {
            var place = 0;
            foreach (var button in buttons.Where(button => button.Line.Corner == corner && button is { IsActive: true, IsFolded: false }))
                button.GoTo(PlaceOf(corner, place++, button.Line.Plate is not null));
        }
    }

    private static Vector2 PlaceOf(MapCorner corner) => corner switch
    {
        MapCorner.Today => Spot.TopLeft,
        MapCorner.Offers => Spot.TopRight,
        MapCorner.Journey => Spot.BottomLeft,
        _ => Spot.BottomRight,
    };

    // Above, the counters leave room for one button in the corner; the others stand in a row below it.
    private static Vector2 PlaceOf(MapCorner corner, int number, bool hasPlate)
    {
        var isAbove = corner is MapCorner.Today or MapCorner.Offers;
        var x = Edge + (Step * (isAbove ? Math.Max(0, number - 1) : number));
        var y = !isAbove ? (hasPlate ? 66 : 54) : number == 0 ? -52 : -142;
        return new Vector2(PlaceOf(corner).X == 0 ? x : -x, y);
    }

    // Each group leaves over its own edge, as far as its buttons reach.
    private void Hide()
    {
        Showing = false;
        foreach (var (corner, group) in corners)
        {
            var reach = MathF.Max(307, group.Children.Select(static button => MathF.Abs(button.X) + Edge).DefaultIfEmpty().Max());
            var away = corner switch { MapCorner.Today => new Vector2(-reach, 0), MapCorner.Offers => new Vector2(reach, 0), _ => new Vector2(0, -150) };
            Slide(group, away, 0.5f).Ease(Ease.OutBack);
        }
    }

    private void Show()
    {
        Showing = true;
        // What has come meanwhile was counted in the window that brought it.
        Refresh(isSeen: false);
        foreach (var group in corners.Values) Slide(group, default, 0.35f);
    }

    private static Tween Slide(Node group, Vector2 place, float seconds)
    {
        group.StopMotion();
        return group.MoveTo(place, seconds);
    }
}
