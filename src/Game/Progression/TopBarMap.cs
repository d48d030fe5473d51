namespace Zestova.Game.Progression;

/// <summary>
/// The bar at the top of the map: lives, coins of this world, gems, keys and cards. It shows balances by itself when they change;
/// where a reward flies first, whoever lets it fly calls <see cref="UpdateCoinsGemEffect"/> as it lands.
/// </summary>
public sealed partial class TopBarMap : Component, IMapBar
{
    private const float RestingHeight = -38, Away = 120;

    private static TopBarMap? instance;

    private readonly CurrencyBar heart, coin, gem, key, card;
    private readonly HeartClock clock;
    private IReadOnlyCollection<Prize> awaited = [];

    public TopBarMap()
    {
        heart = new CurrencyBar("heart");
        // Endless lives need no more.
        heart.Follow(static () => ManagerHeart.isActiveinfinityHeart, isEndless => heart.Tapped = isEndless ? null : BuyHeart);
        coin = new CurrencyBar("coin", BuyGems);
        gem = new CurrencyBar("gem", BuyGems);
        key = new CurrencyBar("key", static () => UIController.Instance.InitPopupTutKey()) { Sound = "snd_LevelBtnClick" };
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

    /// <summary>So many boosters were paid, but are still on their way to the backpack.</summary>
    public int FlyingBoosters { get; private set; }

    /// <summary>Only what counts in a decoration area: gems and cards.</summary>
    public bool IsInArea { get; init; }

    private int Coins => GameConstan.GetCoin() - Prize.Total(awaited, REWARD_TYPE.Coins);

    private int Gems => GameConstan.GetGem() - Prize.Total(awaited, REWARD_TYPE.Gems);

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

    /// <summary>Shows coins and gems at once.</summary>
    public void updateCoinGem()
    {
        UpdateFlying();
        coin.Show(Coins);
        gem.Show(Gems);
    }

    /// <inheritdoc/>
    public void Await(IReadOnlyCollection<Prize> paid)
    {
        awaited = paid;
        if (paid.Count == 0) return;
        updateCoinGem();
        UpdateCard();
    }

    /// <summary>Counts coins and gems from what is shown to what there is.</summary>
    public void UpdateCoinsGemEffect()
    {
        UpdateFlying();
        coin.Count(Coins);
        gem.Count(Gems);
        UpdateCard();
    }

    public void UpdateKey()
    {
        GameSetting.maxLevelWorld = GameData.TotalLevels(GameSetting.IDWorldMap);
        key.Text = $"{Infokey.Landed}/{GameSetting.maxLevelWorld}";
    }

    /// <summary>A card that still flies doesn't count yet.</summary>
    public void UpdateCard() => card.Show(DataManager.m_DataCurrency.TotalCard - Prize.Total(awaited, REWARD_TYPE.Card) - (GameSetting.isShowCard && !IsInArea ? 1 : 0));

    /// <summary>A key has landed.</summary>
    public void PlayAnimationKey()
    {
        UpdateKey();
        key.Bounce();
    }

    /// <summary>A card has landed.</summary>
    public void PlayAnimationCard()
    {
        UpdateCard();
        card.Bounce();
    }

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
        this.Listen(EventName.UpdateUI, OnBalance);
        this.Listen(EventName.ChangeLanguage, updateCoinGem);
        this.Listen(EventName.HideNavi, HideTopBar);
        this.Listen(EventName.ShowNavi, ShowTopBar);
        this.Listen(EventName.FinishFlyHeart, RunAnimHeart);
        this.Listen(EventName.PlusHeart, RunAnimHeart);
        this.Listen(EventName.AnimCoinTopbar, RunAnimCoin);
        this.Listen(EventName.AnimGemTopbar, RunAnimGem);
    }

    protected override void Enabled()
    {
        IMapBar.Current = instance = this;
        updateCoinGem();
        UpdateKey();
        UpdateCard();
    }

    protected override void Disabled() => IMapBar.Current = instance = null;

    // Those that have set out count as they land.
    private void UpdateFlying()
    {
        clock.Flying = (Prize.Total(awaited, REWARD_TYPE.Heart), TimeSpan.FromMinutes(Prize.Total(awaited, REWARD_TYPE.HeartIntiny)));
        FlyingBoosters = awaited.Where(static prize => Booster.Is((int)prize.Kind)).Sum(static prize => prize.Amount);
    }

    private void OnBalance(EventName name, object? isShownAtOnce)
    {
        if (Node.IsAwake && isShownAtOnce is true) updateCoinGem();
    }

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
        UpdateCoinsGemEffect();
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
