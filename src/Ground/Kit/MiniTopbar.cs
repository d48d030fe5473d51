namespace Zestova.Game.Kit;

/// <summary>What stands above a popup. Anything but <see cref="Map"/> sends the map's own bars and buttons away for as long as it is open.</summary>
[Flags]
public enum Counters
{
    /// <summary>The map's bars stay as they are.</summary>
    Map = 0,
    Coins = 1,
    Gems = 2,
    Lives = 4,

    /// <summary>Nothing at all.</summary>
    None = 8,
}

/// <summary>
/// Coins, gems and lives over popups. A popup says what it needs (<see cref="UIPopup.Above"/>); that ends with it, in whatever order
/// popups close, and what the one below needs comes back. With the last one the map's own bars return.
/// </summary>
[Template("Prefabs/MiniTopbar")]
public sealed class MiniTopbar : PopupBase
{
    /// <summary>These bars and the map's take turns: so long after one kind has set out, the other follows.</summary>
    public const float SlideTime = 0.24f;

    private const float InView = -38, OutOfView = 60;

    private static MiniTopbar? instance;

    private readonly List<(Component Popup, Counters Wanted)> requests = [];
    private readonly CurrencyBar coin = new("coin"), gem = new("gem"), heart = new("heart");

    // Where they are going: one that still leaves turns round.
    private Counters inView;

    // The time stands beside the bar: below it are the popups' close buttons.
    public MiniTopbar() => _ = new HeartClock(heart, new Vector2(-172, 0));

    public static MiniTopbar? Instance => instance.Alive();

    public Node imgCoin => coin.Icon;

    public Node imgGem => gem.Icon;

    public Node imgHeart => heart.Icon;

    /// <summary>Whether a popup is open that has said which counters it needs, even if none: the map's bars stay away.</summary>
    public bool show => requests.Count > 0;

    /// <summary>Seconds until those that leave have made room for the map's.</summary>
    public float Leaving => Array.Exists([coin, gem, heart], static counter => counter.Y < OutOfView) ? SlideTime : 0;

    /// <summary>Shows counters for as long as a popup is there. It may ask again for others.</summary>
    public static void Ask(Component popup, Counters wanted)
    {
        var wait = IMapBar.Current is { Showing: true } ? SlideTime : 0;
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        if (Instance is null) UIController.Instance.InitMiniTopbar();
        var bar = Instance!;
        bar.Cancel(bar.Leave);
        if (bar.requests.RemoveAll(request => request.Popup == popup) == 0) popup.Afterwards(() => Release(popup));
        bar.requests.Add((popup, wanted));
        bar.Arrange(wait);
    }

    /// <summary>Ends a popup's request before the popup itself ends.</summary>
    /// <param name="showsMap">False where the next screen keeps the map's bars away, too.</param>
    public static void Release(Component popup, bool showsMap = true)
    {
        if (Instance is not { } bar || bar.requests.RemoveAll(request => request.Popup == popup) == 0) return;
        bar.Arrange();
        if (bar.requests.Count > 0) return;
        bar.After(SlideTime, bar.Leave);
        if (showsMap) EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
    }

    /// <summary>Where such prizes are counted.</summary>
    public static Counters For(IEnumerable<Prize> prizes) => prizes.Aggregate(Counters.None, static (all, prize) => all | prize.Kind switch
    {
        REWARD_TYPE.Coins => Counters.Coins,
        REWARD_TYPE.Gems => Counters.Gems,
        REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => Counters.Lives,
        _ => Counters.None,
    });

    /// <summary>These, and those of the popup below: they would be back in a moment.</summary>
    public static Counters Beside(Counters needed) =>
        needed | (Instance?.requests.FindLast(static request => request.Popup is not UIPopup { IsClosing: true }).Wanted ?? Counters.Map);

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Node.Order = 20;
        // The middle belongs to the popups' ribbons.
        Node.Children.Add([coin.At(Spot.TopLeft, 108, OutOfView), gem.At(Spot.TopLeft, 312, OutOfView), heart.At(Spot.TopRight, -108, OutOfView)]);
        // Above a reward box a tap anywhere goes on: until it has gone, nothing can be bought.
        Follow(static () => BoxReward2020.Instance is null, isFree =>
        {
            coin.Tapped = isFree ? static () => ToStore(TAB_IAP.BUNDLES) : null;
            gem.Tapped = isFree ? static () => ToStore(TAB_IAP.GEM) : null;
        });
        this.Listen(EventName.AnimCoinTopbar, coin.Bounce);
        this.Listen(EventName.AnimGemTopbar, gem.Bounce);
        this.Listen(EventName.PlusHeart, heart.Bounce);
    }

    // At once: a popup that opens in this very frame needs new ones.
    private void Leave() => Node.DestroyNow();

    // Coins come in bundles.
    private static void ToStore(TAB_IAP tab)
    {
        // The last popup is closing: in a shift the tap was meant for the boosters below, and guests would lose patience behind the store.
        if (Instance?.requests.Exists(static request => request.Popup is not UIPopup { IsClosing: true }) != true) return;
        // The store takes the place of an offer.
        if (UIPopup.InFront is IShopAI offer)
        {
            offer.ShowMore(tab);
            return;
        }
        if (UIPopup.Newest<IShopController>() is not { } open)
        {
            UIController.Instance.InitPopupShop(tab);
            return;
        }
        open.OnShowShop(tab);
        // Nobody would see it behind another window.
        if (UIPopup.InFront is { } above and not IShopController) above.Close();
    }

    private void Arrange(float wait = 0)
    {
        var wanted = requests.Count > 0 ? requests[^1].Wanted : Counters.None;
        foreach (var (counter, flag) in (ReadOnlySpan<(CurrencyBar, Counters)>)[(heart, Counters.Lives), (coin, Counters.Coins), (gem, Counters.Gems)])
        {
            var isThere = inView.HasFlag(flag);
            if (wanted.HasFlag(flag) == isThere) continue;
            counter.StopMotion();
            if (isThere)
            {
                counter.MoveYTo(OutOfView, SlideTime).Ease(Ease.InQuad).RealTime();
                continue;
            }
            // They pop up in their places, one after the other. One that still leaves turns round.
            if (counter.Y < OutOfView)
            {
                counter.MoveYTo(InView, SlideTime).Delay(wait).Ease(Ease.OutBack).RealTime();
                counter.ScaleTo(1, 0.12f).Delay(wait).RealTime();
                continue;
            }
            (counter.Y, counter.Zoom) = (InView, 0);
            counter.ScaleThrough((1.08f, 0.12f), (1, 0.12f)).Delay(wait).RealTime();
            wait += 0.1f;
        }
        if (wanted.HasFlag(Counters.Gems))
        {
            var hasCoins = wanted.HasFlag(Counters.Coins);
            var x = hasCoins ? 312 : 108;
            // Gems that are seen make room for coins that come, and take the place of those that leave.
            if (gem.Zoom > 0) gem.MoveXTo(x, SlideTime).Ease(hasCoins ? Ease.OutQuad : Ease.InQuad).RealTime();
            else gem.X = x;
        }
        inView = wanted;
    }
}
