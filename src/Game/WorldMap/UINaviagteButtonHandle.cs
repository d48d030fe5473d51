namespace Zestova.Game.WorldMap;

/// <summary>
/// A board that slides in from below: a tap on a restaurant goes to its levels, or opens it if all its keys are there.
/// A hand says where the next level to play is. A handle at the lower edge pulls the board up as soon as there is a second restaurant to go to.
/// </summary>
public sealed class UINaviagteButtonHandle : Component
{
    private const float Dark = 0.6f, InView = 104, OutOfView = -140, HandleInView = 12, HandleOutOfView = -40, WarningHeight = 240;

    private static UINaviagteButtonHandle? instance;

    private readonly Row places = new() { Gap = 18 };
    private readonly Blocker ground = new() { Stretch = Edges.None, IsActive = false };
    private readonly Block imgBlack = new(0xFF1B1A3D) { Stretch = Edges.None, Opacity = 0 };
    private readonly Label warning = new("", Looks.Number, 900, 44)
    {
        Anchor = Spot.Bottom, IsActive = false, Components = { new I18nText("RestaurantLocked2") },
    };

    private readonly List<Pointer> lstTabHand = [];
    private readonly int[] restaurants = [.. Restaurant.In(GameSetting.IDWorldMap).Select(static at => at.Number)];
    private Panel navPanel = null!;

    public static UINaviagteButtonHandle? Instance => instance.Alive();

    public bool isShown { get; private set; }

    /// <summary>Slides it in or out.</summary>
    public void ToggleButton()
    {
        isShown = !isShown;
        ground.IsActive = isShown;
        imgBlack.FadeTo(isShown ? Dark : 0, 0.3f);
        if (isShown)
        {
            Fill();
        }
        else
        {
            AudioManage.instance.PlayButtonNormalClick();
            if (warning.IsActive) UIDisable();
        }
        navPanel.MoveYTo(isShown ? InView : OutOfView, 0.3f).Ease(isShown ? Ease.OutBack : Ease.InBack);
    }

    /// <summary>Nothing is pointed at any more.</summary>
    public void DisableHand() => lstTabHand.ForEach(static hand => hand.IsActive = false);

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        ground.Tapped = ToggleButton;
        navPanel = new Panel(1120, 210, null, ToggleButton) { Anchor = Spot.Bottom, Y = OutOfView, Children = { places } };
        navPanel.Close!.Sound = "";
        // Whoever misses a house doesn't mean the ground behind the board.
        navPanel.Children.Insert(0, new Blocker { Stretch = Edges.None });
        var handle = new Button("ui/chip", ToggleButton, 92, 66)
        {
            Name = "Restaurants", Anchor = Spot.Bottom, Position = new Vector2(-210, HandleInView), Sound = AudioManage.Opening,
            Children = { new Picture("ui/arrow-up", 34, 40) { Y = 9 } },
        };
        Node.Children.Add([handle, imgBlack, ground, navPanel, warning]);
        Node.Follow(() => Gates.IsOpen(restaurants[1]), hasChoice => handle.IsActive = hasChoice);
        // The handle leaves with the map's buttons, and for the notice of an achievement, which comes to the same place.
        Node.Follow(
            static () => achievementNotice.Showing || ButtonMap.Instance is { Showing: false },
            isTaken => handle.MoveYTo(isTaken ? HandleOutOfView : HandleInView, 0.2f).RealTime());
    }

    protected override void Enabled() => HearKeys(key =>
    {
        if (key != Key.Escape || !isShown) return false;
        ToggleButton();
        return true;
    });

    /// <summary>The restaurant of the level to play next. At a gate that can be opened it is still the one before it.</summary>
    private static int Here => GameSetting.RestaurantOf(GameSetting.IDWorldMap, GameSetting.LevelFindKey) is var next && Gates.IsOpen(next) ? next : next - 1;

    private void Fill()
    {
        places.Children.Clear();
        lstTabHand.Clear();
        var here = Here;
        foreach (var id in restaurants)
        {
            var hand = new Pointer { Position = new Vector2(30, -20), IsActive = id == here };
            var button = new Button("ui/row", () => Go(id), 200, 140)
            {
                Children = { new Picture(MapPlan.House(id), 130, 120) { Y = 4, IsGrey = !Gates.IsOpen(id) } },
            };
            if (!Gates.IsOpen(id)) button.Children.Add(new Picture("ui/lock") { Position = new Vector2(70, -34), Zoom = 0.6f });
            button.Children.Add(hand);
            lstTabHand.Add(hand);
            places.Children.Add(button);
        }
        Node next = GameWorld.Now.HasNext ? new Picture("map/sign-next").Within(120, 120) : new Figure("life/sign-soon", "sway") { Zoom = 0.42f };
        places.Children.Add(new Button("ui/row", scrollToComingSoon, 150, 140) { Children = { next } });
    }

    private void Go(int restaurant)
    {
        // The second tap of a double click hits the board that leaves.
        if (!isShown) return;
        DisableHand();
        if (Gates.IsOpen(restaurant))
        {
            ManageLevel.Instance?.ScrollToRestaurant(restaurant);
        }
        else if (Gates.Due(GameSetting.IDWorldMap)?.Restaurant == restaurant)
        {
            // All its keys are there: the map opens it.
            ManageLevel.Instance?.AutoShowLevelKey();
        }
        else
        {
            Warn();
            return;
        }
        ToggleButton();
    }

    // To the end of the road, where the sign is.
    private void scrollToComingSoon()
    {
        if (!isShown) return;
        ManageLevel.Instance?.isAutoShowLevel = false;
        ManageLevel.Instance?.ScrollTo(float.MaxValue);
        ToggleButton();
        if (GameWorld.Now.HasNext) EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        else UIController.Instance.InitComingSoon();
    }

    // The warning pops up, can be read, and rises away, with the board at the latest. More taps meanwhile bring no second one.
    private void Warn()
    {
        if (warning.IsActive) return;
        warning.IsActive = true;
        (warning.Y, warning.Opacity, warning.Zoom) = (WarningHeight, 0, 0);
        warning.FadeTo(1, 0.5f).RealTime();
        warning.ScaleTo(1.02f, 0.5f).Ease(Ease.OutBack).RealTime()
            .Then(() => warning.ScaleTo(1, 0.2f).RealTime().Then(() => After(Texts.SecondsToRead(warning.Text), UIDisable)));
    }

    private void UIDisable()
    {
        Cancel(UIDisable);
        warning.StopMotion();
        warning.MoveYTo(WarningHeight + 65, 0.3f).RealTime();
        warning.FadeTo(0, 0.3f).RealTime().Then(() => warning.IsActive = false);
    }
}
