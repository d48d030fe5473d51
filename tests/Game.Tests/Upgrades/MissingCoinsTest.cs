namespace Zestova.Game.Tests.Upgrades;

/// <summary>Gems, ads and videos for an upgrade that is too dear.</summary>
public sealed class MissingCoinsTest : UpgradeScreenTest
{
    [Theory]
    [InlineData(890, 0, 890, 0)]
    [InlineData(-50, 0, null, 0)]
    [InlineData(-50, 9, 0, 8)]
    [InlineData(-50, 9, 20, 9, 70)]
    [InlineData(-50, 9, 0, 5, 0, 3)]
    public void GemsStandInForMissingCoins(int more, int gems, int? coinsLeft, int gemsLeft, int meanwhile = 0, int priceInGems = 0)
    {
        StartAgain(9);
        ConnectDB.UpgradeRow(1, 2, 2)!.Price2 = priceInGems;
        var coins = PriceOf(2) + more;
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (coins, gems);
        ShowUpgrades(1);
        Buy();
        // The store's door stands open above the offer.
        AddCoins(meanwhile);
        if (App.Stage.Root.FindFirst<ConvertCoinToGem>() is { } offer) Tap(ButtonOf("Upgrade/Button", offer.Node), 1);
        Assert.Equal((coinsLeft ?? coins, gemsLeft), (GameConstan.GetCoin(), GameConstan.GetGem()));
    }

    [Fact]
    public void WhoLacksGemsToStandInIsToldHowMany()
    {
        StartAgain(9);
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (0, 3);
        ShowUpgrades(1);
        UIController.Instance.InitPopupConvertCoinToGem(10 * ConnectDB.GetGemRestConvert(1), 1);
        Step(1);
        Tap(ButtonOf("Upgrade/Button"), 1);
        Assert.Contains(App.Stage.Root.FindFirst<ShopAI>()!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("ShopAI/Content", 7));
    }

    /// <summary>Also in a lesson, which must not lose the button that it points at; nor may a finger.</summary>
    [Fact]
    public void CoinsThatComeMeanwhileChangeWhatIsMissing()
    {
        StartAgain(9);
        DataManager.GetDataWorld(1).Coins = PriceOf(2) - 50;
        ShowUpgrades(1);
        Choose();
        Assert.Single(Missing(50));
        var button = PositionTarget.Find(PosTarget.ClickUpgrade);
        Tutorial.isTutorial = true;
        AddCoins(20);
        Step();
        Assert.Equal((0, 1), (Missing(50).Count(), Missing(30).Count()));
        AddCoins(30);
        Step();
        Assert.Empty(Missing(30));
        Assert.Same(button, PositionTarget.Find(PosTarget.ClickUpgrade));

        static IEnumerable<Label> Missing(int coins) =>
            InfoUpgrade.Instance!.FindAll<Label>().Where(label => label.Text == Texts.Of("Upgrade/MoreCoins", coins));
    }

    [Theory]
    [InlineData(1, 50)]
    [InlineData(3, 1)]
    public void AnAdThatPaysGoesOnToTheUpgradeThatWasTooDear(int id, int pays)
    {
        StartAgain(9);
        var coins = PriceOf(2) - 50;
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (coins, 0);
        ShowUpgrades(1);
        Buy();
        if (id == 1) ConvertCoinToGem.Instance!.Close();
        Templates.Create<RewardedInterstitialAds>("Prefabs/RewardedInterstitialAds", UIController.Instance.Node, ad => (ad.ID, ad.ValueReward) = (id, pays));
        Step(5.5f);
        Assert.Equal(coins, GameConstan.GetCoin());
        Step(3);
        Assert.Equal((0, 0), (GameConstan.GetCoin(), GameConstan.GetGem()));
        Assert.Equal((null, null), (BoxReward2020.Instance, ConvertCoinToGem.Instance));
    }

    /// <summary>One beside the price, and one where coins are missing: a task of the day asks for those, too.</summary>
    [Fact]
    public void VideosPayCoinsForTheUpgradeThatWasTooDear()
    {
        StartAgain(9);
        Services.Add(new SkeletonIRVExample());
        // The map's own video for coins is another one.
        DataUtils.SetInt(PlayerPrefKey.ADS_FREECOINS, 99);
        var coins = PriceOf(2) - 50;
        DataManager.GetDataWorld(1).Coins = coins;
        ShowUpgrades(1);
        Choose();
        Tap(ButtonWith("ui/video"), 8);
        CloseBoxes(1);
        Assert.Equal(coins + Table.AdsIntertitialReward.Value.UpgradeCoin, GameConstan.GetCoin());
        DataManager.GetDataWorld(1).Coins = coins;
        Tap(ButtonOf("Upgrade/Button"), 1);
        Tap(ConvertCoinToGem.Instance!.Node.FindAll<TextButton>().Last(), 8);
        CloseBoxes(1);
        Assert.Equal((coins + VideoOffer.Coins.Reward, 1), (GameConstan.GetCoin(), Deeds.GetScore((int)Deed.WatchGiftVideo)));
        Assert.Null(ConvertCoinToGem.Instance);
    }
}
