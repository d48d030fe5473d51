namespace Zestova.Game.Progression;

/// <summary>
/// Coins, gems and lives over popups. A popup asks for what it needs with <see cref="onShow"/> and lets go with <see cref="onHide"/> when it
/// closes; what the popup below had asked for comes back. With the last one the map's own bar returns.
/// </summary>
[Template("Prefabs/MiniTopbar")]
public sealed class MiniTopbar : PopupBase, IMiniTopbar
{
    private const float InView = -38, OutOfView = 60, SlideTime = 0.3f;

    private static MiniTopbar? instance;

    private readonly List<(bool Coin, bool Gem, bool Heart)> requests = [];
    private readonly CurrencyBar coin = new("coin", ToStore), gem = new("gem", ToStore), heart = new("heart");
    private readonly HeartClock clock;

    public MiniTopbar() => clock = new HeartClock(heart);

    public static MiniTopbar? Instance => instance.Alive();

    public Node imgCoin => coin.Icon;

    public Node imgGem => gem.Icon;

    public Node imgHeart => heart.Icon;

    /// <summary>Whether it is in view.</summary>
    public bool show => requests.Count > 0;

    public override NamePopups GetNamePopup() => NamePopups.MiniTopbar;

    /// <summary>Asks for counters, of the bar that is there or of a new one.</summary>
    public static void Ask(bool coins, bool gems, bool lives)
    {
        if (Instance is { } bar) bar.onShow(coins, gems, false, lives);
        else UIController.Instance.InitMiniTopbar(coins, gems, false, lives);
    }

    public void onShow(bool showCoin, bool showGem, bool showBoost, bool showHeart)
    {
        Cancel(Leave);
        requests.Add((showCoin, showGem, showHeart));
        coin.Show(GameConstan.GetCoin());
        gem.Show(GameConstan.GetGem());
        clock.Refresh();
        Arrange();
    }

    /// <summary>Lets go of the newest request.</summary>
    /// <param name="ShowTopbarMap">False where the next screen keeps the map's bar away, too.</param>
    public void onHide(bool ShowTopbarMap = true)
    {
        if (requests.Count > 0) requests.RemoveAt(requests.Count - 1);
        Arrange();
        if (requests.Count > 0) return;
        After(SlideTime, Leave);
        if (ShowTopbarMap) EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
    }

    public override void Hide() => onHide();

    /// <summary>Counts from what is shown to what there is, here and on the map below.</summary>
    public void UpdateTopbar()
    {
        coin.Count(GameConstan.GetCoin());
        gem.Count(GameConstan.GetGem());
        clock.Refresh();
        TopBarMap.Instance?.UpdateCoinsGemEffect();
    }

    /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart)
    {
        coin.Show(numCoin);
        gem.Show(numGem);
        heart.Text = $"{numHeart}";
    }

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Node.Order = 20;
        // The middle belongs to the popups' ribbons.
        Node.Children.Add([coin.At(Spot.TopLeft, 108, OutOfView), gem.At(Spot.TopLeft, 312, OutOfView), heart.At(Spot.TopRight, -108, OutOfView)]);
        foreach (var (name, call) in Listeners) this.Listen(name, call);
        Every(1, clock.Refresh);
    }

    private (EventName, EventDispatcher.Handler)[] Listeners =>
    [
        (EventName.UpdateUI, OnBalance), (EventName.PlusCoin, BounceCoin), (EventName.AnimCoinTopbar, BounceCoin),
        (EventName.PlusGem, BounceGem), (EventName.AnimGemTopbar, BounceGem), (EventName.PlusHeart, BounceHeart),
    ];

    private void Leave() => Node.Destroy();

    private static void ToStore() => StoreDoor.Open(TAB_IAP.GEM);

    private void Arrange()
    {
        var wanted = requests.Count > 0 ? requests[^1] : default;
        if (wanted.Gem) gem.X = wanted.Coin ? 312 : 108;
        foreach (var (counter, isWanted) in (ReadOnlySpan<(CurrencyBar, bool)>)[(coin, wanted.Coin), (gem, wanted.Gem), (heart, wanted.Heart)])
        {
            var isThere = counter.Y < 0;
            if (isWanted == isThere) continue;
            counter.StopMotion();
            counter.MoveYTo(isWanted ? InView : OutOfView, SlideTime).Ease(isWanted ? Ease.OutBack : Ease.InBack).RealTime();
        }
    }

    private void OnBalance(EventName name, object? isShownAtOnce)
    {
        if (isShownAtOnce is true) UpdateTopbar();
    }

    private void BounceCoin(EventName name, object? data) => coin.Bounce();

    private void BounceGem(EventName name, object? data) => gem.Bounce();

    private void BounceHeart(EventName name, object? data) => heart.Bounce();
}
