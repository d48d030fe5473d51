namespace Zestova.Game.Tests.Store;

/// <summary>What the coins of the last world buy in the new one.</summary>
public sealed class ExchanceCoinShopTest : GameTest
{
    private readonly DataCurrency store;

    public ExchanceCoinShopTest()
    {
        ConnectDB.LoadDataGame();
        UIMapHandle.EnterWorld(2);
        store = DataManager.m_DataCurrency;
    }

    [Theory]
    [InlineData(REWARD_TYPE.FastCooking, 1000, 1, 2, 200)]
    [InlineData(REWARD_TYPE.FastCooking, 1000, 9, 2, 200)]
    [InlineData(REWARD_TYPE.FastCooking, 5000, 9, 5, 3000)]
    [InlineData(REWARD_TYPE.FastCooking, 399, 0, 0, 399)]
    [InlineData(REWARD_TYPE.Card, 1000, 1, 2, 200)]
    [InlineData(REWARD_TYPE.HeartIntiny, 1000, 1, 60, 200)]
    [InlineData(REWARD_TYPE.Coins, 1000, 1, 2, 200)]
    [InlineData(REWARD_TYPE.CookDouble, 1000, 0, 0, 1000)]
    public void SellsAsManyAsCoinsAndLimitAllow(REWARD_TYPE kind, int coins, int pluses, int expected, int rest)
    {
        DataManager.GetDataWorld(1).Coins = coins;
        var row = Open(kind, limit: 5, price: 400);
        var before = Owned(kind);
        for (var i = 0; i < pluses; i++) row.ClickCong();
        row.ClickBuy();
        Assert.Equal((expected, rest, 1), (Owned(kind) - before, DataManager.GetDataWorld(1).Coins, row.ValueAmount));
    }

    [Fact]
    public void TheLimitHoldsForAWorldAndAVideoOpensARowForGood()
    {
        Services.Add(new SkeletonIRVExample());
        DataManager.GetDataWorld(1).Coins = 1000;
        var row = Open(REWARD_TYPE.Card, limit: 2, price: 10, ads: 1);
        var before = store.TotalCard;
        row.ClickBuy();
        Step(6);
        Assert.Equal(before, store.TotalCard);
        row.ClickCong();
        for (var i = 0; i < 3; i++)
        {
            // The second tap of a double click buys nothing.
            row.ClickBuy();
            row.ClickBuy();
            Step(0.6f);
        }
        Assert.Equal((before + 2, 980), (store.TotalCard, DataManager.GetDataWorld(1).Coins));
        Assert.Equal((2, 1), (store.GetInt("ExChanged__2_Card"), store.GetInt("ExChangeAds_Card")));
    }

    [Fact]
    public void HoldingPlusCountsOnAndAsksForCoinsOnce()
    {
        DataManager.GetDataWorld(1).Coins = 30;
        var row = Open(REWARD_TYPE.Coins, limit: 500, price: 1);
        var plus = row.FindAll<Button>().First(static button => button.Face!.Source == "ui/plus");
        App.Stage.Input.Down(plus.StagePosition);
        Step(0.4f);
        Assert.Equal(1, row.ValueAmount);
        Step(2);
        App.Stage.Input.Up(plus.StagePosition);
        Step(0.1f);
        // So many, for so many coins.
        Assert.Equal(2, row.FindAll<Label>().Count(static label => label.Text == "30"));
        Assert.Single(App.Stage.Root.FindAll<ErrorChance>());
    }

    [Fact]
    public void WhoHasChosenTooManyTakesOneBack()
    {
        DataManager.GetDataWorld(1).Coins = 1000;
        var row = Open(REWARD_TYPE.Card, limit: 5, price: 300);
        foreach (var button in (string[])["ui/plus", "ui/plus", "social/minus"]) Tap(row.FindAll<Button>().Single(other => other.Face!.Source == button), 0.6f);
        row.ClickBuy();
        Assert.Equal(400, DataManager.GetDataWorld(1).Coins);
    }

    [Fact]
    public void NoTwoRowsAreNamedAlike()
    {
        UIController.Instance.InitExchangeCoinShop();
        Step(1);
        Assert.Distinct(App.Stage.Root.FindAll<ItemExchanceCoin>().Select(static row => row.FindAll<Label>().First().Text));
    }

    [Fact]
    public void IsOpenForAnHour()
    {
        Assert.Equal(TimeSpan.FromHours(1), ExchanceCoinShop.Left);
        Time.Advance(TimeSpan.FromMinutes(59));
        Assert.Equal(TimeSpan.FromMinutes(1), ExchanceCoinShop.Left);
        Time.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(TimeSpan.Zero, ExchanceCoinShop.Left);
    }

    /// <summary>Its counters lead to the store.</summary>
    [Fact]
    public void KnowsWhatTheStoreHasSoldMeanwhile()
    {
        var row = Open(REWARD_TYPE.FastCooking, limit: 5, price: 400);
        UIController.Instance.InitPopupShop(TAB_IAP.BOOST);
        Step(1);
        store.AddBooster(GameSetting.BoostOf((int)REWARD_TYPE.FastCooking), 3);
        ShopController.Instance!.Close();
        Step(1);
        Assert.Contains(row.FindAll<Label>(), label => label.IsAwake && label.Text.EndsWith($" {Owned(REWARD_TYPE.FastCooking)}", StringComparison.Ordinal));
    }

    private ItemExchanceCoin Open(REWARD_TYPE kind, int limit, int price, int ads = 0)
    {
        Table.ExchanceCoinShop.Value.Clear();
        Table.ExchanceCoinShop.Value.Add(new() { ID = (int)kind, MaxValue = limit, CoinPrice = price, Ads = ads });
        UIController.Instance.InitExchangeCoinShop();
        Step(1);
        return App.Stage.Root.FindAll<ItemExchanceCoin>().First();
    }

    private int Owned(REWARD_TYPE kind) => kind switch
    {
        REWARD_TYPE.Card => store.TotalCard,
        REWARD_TYPE.Coins => GameConstan.GetCoin(),
        REWARD_TYPE.HeartIntiny => DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART),
        _ => BoosterRow.Owned((int)kind),
    };
}
