namespace Zestova.Game.Progression;

/// <summary>The bar at the top of the map: lives, coins of this world, gems, keys and cards.</summary>
public sealed partial class TopBarMap : Component, IMapBar
{
    private const float RestingHeight = -38, Away = 120;

    private static TopBarMap? instance;

    private readonly CurrencyBar heart, coin, gem, key, card;
    private readonly HeartClock clock;

    public TopBarMap()
    {
        heart = new CurrencyBar("heart");
        // Endless lives need no more.
        heart.Follow(static () => ManagerHeart.isActiveinfinityHeart, isEndless => heart.Tapped = isEndless ? null : BuyHeart);
        coin = new CurrencyBar("coin", BuyGems);
        gem = new CurrencyBar("gem", BuyGems);
        key = new CurrencyBar("key", static () => UIController.Instance.InitPopupTutKey()) { Sound = "snd_LevelBtnClick" };
        key.Follow(static () => Infokey.Landed, _ => UpdateKey());
        card = new CurrencyBar("card", static () => UIController.Instance.InitPopupTutCard()) { Sound = "snd_LevelBtnClick" };
        clock = new HeartClock(heart, new Vector2(0, -38));
    }

    /// <summary>The one on the screen, or null.</summary>
    public static TopBarMap? Instance => instance.Alive();

    public Node imgHeart => heart.Icon;

    public Node imgCoins => coin.Icon;

    public Node imgGems => gem.Icon;

    public Node imgKey => key.Icon;

    public Node imgCard => card.Icon;

    /// <summary>Whether it is on the screen, or on its way there.</summary>
    public bool Showing { get; private set; } = true;

    /// <summary>Only what counts in a decoration area: gems and cards.</summary>
    public bool IsInArea { get; init; }

    private CurrencyBar[] Groups => IsInArea ? [gem, card] : [heart, coin, gem, key, card];

    public Node? PlaceOf(REWARD_TYPE type) => type == REWARD_TYPE.Medal ? DailyTaskController.Instance?.Medal : !Showing ? null : type switch
    {
        REWARD_TYPE.HeartIntiny or REWARD_TYPE.Heart => imgHeart,
        REWARD_TYPE.Coins => imgCoins,
        REWARD_TYPE.Gems => imgGems,
        REWARD_TYPE.Card => imgCard,
        REWARD_TYPE.keys => imgKey,
        _ => ButtonMap.Instance is { Showing: true } buttons ? buttons.Find("backpack") ?? buttons.Find("menu") : null,
    };

    public void UpdateKey() => key.Text = $"{Infokey.Landed}/{GameWorld.Now.Levels}";

    /// <summary>A key has landed.</summary>
    public void PlayAnimationKey() => key.Bounce();

    /// <summary>A card has landed.</summary>
    public void PlayAnimationCard() => card.Bounce();

    /// <summary>Offers a life to somebody who has room for one.</summary>
    public void BuyHeart()
    {
        if (ManagerHeart.isActiveBtnAddHeart) UIController.Instance.InitPopupHeart();
        else Bubble.Toggle(clock.Plate, Texts.Of("F14"), isBelow: true);
    }

    public void BuyGems()
    {
        GameSetting.OnLogEvent("Click_ShowShop", 1);
        StoreDoor.Open(TAB_IAP.BUNDLES);
    }

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        for (var i = 0; i < Groups.Length; i++) Node.Children.Add(Groups[i].At(Spot.Top, (i - 2) * 206, RestingHeight));
        PlaceFreeCoins();
        this.Listen(EventName.ChangeLanguage, coin.Refresh);
        this.Listen(EventName.ChangeLanguage, gem.Refresh);
        this.Listen(EventName.HideNavi, HideTopBar);
        this.Listen(EventName.ShowNavi, ShowTopBar);
        this.Listen(EventName.FinishFlyHeart, RunAnimHeart);
        this.Listen(EventName.PlusHeart, RunAnimHeart);
        this.Listen(EventName.AnimCoinTopbar, RunAnimCoin);
        this.Listen(EventName.AnimGemTopbar, RunAnimGem);
    }

    protected override void Enabled() => IMapBar.Current = instance = this;

    protected override void Disabled() => IMapBar.Current = instance = null;

    private void HideTopBar()
    {
        Showing = false;
        foreach (var group in Groups)
        {
            group.StopMotion();
            group.MoveYTo(Away, MiniTopbar.SlideTime).Ease(Ease.InQuad).RealTime();
        }
    }

    // One after the other drops in, and settles, when a popup's own counters are out of the way.
    private void ShowTopBar()
    {
        // A popup's own counters come first; when they go, this is asked again.
        if (Showing || MiniTopbar.Instance is { show: true } || GameSetting.STATUSGAME is not (STATUSGAME.SceneMap or STATUSGAME.SceneDecorate)) return;
        Showing = true;
        var wait = MiniTopbar.Instance?.Leaving ?? 0;
        for (var i = 0; i < Groups.Length; i++)
        {
            Groups[i].StopMotion();
            Groups[i].MoveYTo(RestingHeight, 0.35f).Delay(wait + (i * 0.04f)).Ease(Ease.OutBack);
        }
    }

    // A life that was bought in a window hops when the window has made room for the counter.
    private void RunAnimHeart() => After(Showing ? 0 : MiniTopbar.SlideTime + 0.4f, heart.Bounce);

    private void RunAnimCoin() => coin.Bounce();

    private void RunAnimGem() => gem.Bounce();
}
