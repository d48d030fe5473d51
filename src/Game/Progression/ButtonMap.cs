namespace Zestova.Game.Progression;

/// <summary>The round buttons at the edges of the map. Each belongs to a feature and is there as soon as its screen is.</summary>
public sealed class ButtonMap : Component
{
    // Its picture, the screen it needs (none for what the map does itself), what it raises, and its place counted from the corner.
    private static readonly (string Picture, string? Screen, EventName Event, Vector2 Corner, Vector2 Place)[] all =
    [
        ("settings", nameof(UIController.InitSetting), EventName.ClickBtnSetting, Spot.TopRight, new(-52, -52)),
        ("mail", nameof(UIController.InitUIMailbox), EventName.ClickBtnMail, Spot.TopRight, new(-52, -148)),
        ("tasks", nameof(UIController.InitDailyTask), EventName.ClickBtnMission, Spot.TopLeft, new(52, -52)),
        ("wheel", nameof(UIController.InitPopupSpinWheel), EventName.ClickBtnSpin, Spot.TopLeft, new(52, -244)),
        ("map", null, EventName.ClickBtnMap, Spot.BottomLeft, new(52, 54)),
        ("achievements", nameof(UIController.InitPopupUIAchievements), EventName.ClickBtnAchievement, Spot.Right, new(-52, -52)),
        ("team", nameof(UIController.InitPopupUISocial), EventName.clickBtnSocial, Spot.Right, new(-52, -148)),
        ("backpack", nameof(UIController.InitBackpack), EventName.ClickBtnBackpack, Spot.BottomRight, new(-340, 54)),
        ("decorate", null, EventName.ClickBtnResort, Spot.BottomRight, new(-148, 54)),
        ("shop", nameof(UIController.InitPopupShop), EventName.ClickBtnShop, Spot.BottomRight, new(-52, 54)),
    ];

    private static ButtonMap? instance;

    private readonly Dictionary<EventName, Button> buttons = [];

    public static ButtonMap? Instance => instance.Alive();

    /// <summary>The button that raises an event, or null: a place to fly to and to point at.</summary>
    public Node? Find(EventName raised) => buttons.GetValueOrDefault(raised);

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        foreach (var (picture, screen, raised, corner, place) in all)
        {
            if (screen is not null && !UIController.Has(screen)) continue;
            buttons[raised] = Node.AddChild(new Button($"map/button-{picture}", () => EventDispatcher.Instance.Dispatch(raised)).At(corner, place.X, place.Y));
        }
        this.Listen(EventName.HideNavi, Hide);
        this.Listen(EventName.ShowNavi, Show);
    }

    private void Hide(EventName name, object? data) => Fade(0);

    private void Show(EventName name, object? data) => Fade(1);

    private void Fade(float opacity)
    {
        Node.StopMotion();
        Node.FadeTo(opacity, 0.25f);
    }
}
