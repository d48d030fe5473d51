namespace Zestova.Game.Tests.Store;

/// <summary>How long the lower prices hold.</summary>
public sealed class SaleTest : GameTest
{
    public SaleTest() => Begin();

    // The lengths of sales below are these.
    private void Begin()
    {
        Restart(Folder);
        OfferStates.Prepare();
        (Table.StarterKit[1].Times, Table.StarterKit[2].Times) = (24, 48);
        foreach (var (number, pack) in Table.FeaturePack.Value) (pack.LevelUnlock, pack.TimeCountDown) = (14 + (5 * number), 24);
    }

    /// <summary>Columns: how long its sale takes, whether it is offered again at the lower price afterwards. Once it was bought, it never is.</summary>
    [Theory]
    [InlineData("IAP_WELCOMEPACK_SALE", 24, false)]
    [InlineData("IAP_SUPER_WELCOMEPACK_SALE", 48, false)]
    [InlineData("IAP_MEGA_PACK", 48, false)]
    [InlineData("IAP_Bundle1", 75, true)]
    [InlineData("IAP_StarterKit1", 24, true)]
    [InlineData("IAP_StarterKit2", 48, true)]
    public void ASaleOutlastsARestartAndThenEndsOrReturns(string name, int hours, bool returns)
    {
        var pack = Packs.All.First(pack => pack.Name == name);
        pack.Sale!.Begin();
        Assert.Equal(TimeSpan.FromHours(hours), pack.Sale.Left);
        Time.Advance(TimeSpan.FromSeconds(3601));
        App.Preferences.Flush();
        Begin();
        pack.Sale.Begin();
        Assert.Equal(TimeSpan.FromSeconds((hours * 3600) - 3601), pack.Sale.Left);
        Assert.True(pack.Sale.IsOpen);

        Time.Advance(TimeSpan.FromHours(hours));
        Assert.False(pack.Sale.IsOpen);
        pack.Sale.Begin();
        Assert.Equal(returns, pack.Sale.IsOn);

        pack.Bought!(pack.Note());
        pack.Sale.Begin();
        Assert.False(pack.Sale.IsOn);
    }

    [Fact]
    public void ASaleCostsLessThanUsual() => Assert.All(
        Packs.All.Where(static pack => pack.Low is not null),
        static pack => Assert.True(Table.StorePrices.Value[pack.Low!()] < Table.StorePrices.Value[pack.Full()], pack.Name));

    [Fact]
    public void WhenAPacksTimeIsOverTheNextOneFollows()
    {
        GameData.OnSetLevelUnlock(1, 19);
        foreach (var number in (int[])[1, 2, 3, 3])
        {
            Assert.Equal(Packs.Features[number - 1], Packs.FeatureOnOffer());
            Assert.True(Packs.Features[number - 1].Sale!.IsOn);
            Time.Advance(TimeSpan.FromHours(25));
        }
    }

    [Fact]
    public void WhoeverBuysAPackHasAllTheTimeForTheNextOne()
    {
        GameData.OnSetLevelUnlock(1, 19);
        Packs.FeatureOnOffer();
        Time.Advance(TimeSpan.FromHours(20));
        Packs.Features[0].Bought!("");
        Assert.Equal(TimeSpan.FromHours(24), Packs.FeatureOnOffer()!.Sale!.Left);
    }

    /// <summary>On another computer its turn had come already.</summary>
    [Fact]
    public void APackThatWasBoughtBeforeItsTurnIsPassedOver()
    {
        GameData.OnSetLevelUnlock(1, 19);
        Packs.FeatureOnOffer();
        Packs.Features[1].Bought!("");
        Time.Advance(TimeSpan.FromHours(25));
        Assert.Equal(Packs.Features[2], Packs.FeatureOnOffer());
    }

    [Fact]
    public void EachRestaurantHasItsOwnWelcome()
    {
        Packs.Welcome.Sale!.Begin();
        Packs.Welcome.Bought!(Packs.Welcome.Note());
        Assert.False(Packs.Welcome.Sale.IsOpen);
        GameSetting.IDRestaurant = 3;
        Assert.True(Packs.Welcome.Sale.IsOpen);
    }

    /// <summary>While the player looks on, the kit becomes dearer: what stands on the button is what it costs.</summary>
    [Fact]
    public void ThePriceOnTheButtonChangesWithTheSale()
    {
        UIController.Instance.InitPopupStarter_Kits();
        Step(2);
        var (first, second) = (Packs.Kits[0], Packs.Kits[1]);
        Assert.Equal([Price(first.Low), Price(second.Low)], Prices());
        Packs.Kits[0].Bought!("");
        Step(2);
        Assert.Equal([Price(first.Full), Price(second.Low)], Prices());
    }

    /// <summary>One pack is dearer then, another one makes room for the next.</summary>
    [Fact]
    public void TheStoreShowsWhatFollowsAPurchase()
    {
        Services.Add(new SkeletonIRVExample());
        GameData.OnSetLevelUnlock(1, 19);
        StoreDoor.Open(TAB_IAP.BUNDLES);
        Step(1);
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        var bundles = ShopController.Instance!.Node.FindAll<ItemShopBundle>().Take(2).ToArray();
        Assert.Equal([Price(Packs.Limited.Low), "store/pack-feature-1"], Told());
        foreach (var bundle in bundles)
        {
            Tap(bundle.FindFirst<TextButton>(), 1);
            Pay(4);
            CloseBoxes(2);
        }
        Assert.Equal([Price(Packs.Limited.Full), "store/pack-feature-2"], Told());

        string[] Told() =>
        [
            bundles[0].FindFirst<TextButton>()!.Label.Text,
            bundles[1].FindAll<Picture>().Single(static picture => picture.Source.StartsWith("store/pack-", StringComparison.Ordinal)).Source,
        ];
    }

    /// <summary>Of two kits the other one can still be bought.</summary>
    [Theory]
    [InlineData("Prefabs/Starter_Kits")]
    [InlineData("Prefab/PiggyBank/PiggyPopup")]
    [InlineData("Prefabs/ShopAI")]
    [InlineData(IAPSeasonPass.Path)]
    public void AnOfferMakesWayForWhatWasBoughtAndComesBack(string offer)
    {
        var window = Templates.Create(offer, UIController.Instance.Node)!;
        Step(1);
        var board = window.FindFirst<Panel>()!;
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(3);
        Assert.Equal(0, board.Opacity);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal((null, 1), (BoxReward2020.Instance, board.Opacity));
    }

    /// <summary>After a level it opens under a key that was meant for what leads on.</summary>
    [Theory]
    [InlineData(STATUSGAME.SceneMap, 0.4f, true)]
    [InlineData(STATUSGAME.SceneGamePlay, 0.3f, false)]
    [InlineData(STATUSGAME.SceneGamePlay, 2, true)]
    public void NobodyClosesAnOfferUnseen(STATUSGAME scene, float after, bool isClosed)
    {
        var screens = UIController.Instance;
        Step();
        GameSetting.STATUSGAME = scene;
        screens.InitWelcomePack();
        Step(after);
        App.Stage.Input.Press(Key.Escape);
        Step();
        Assert.True(App.Stage.Root.FindFirst<IAPManagerStarterPack>()!.IsClosing == isClosed, $"""
            {after:0.0} seconds after an offer has come, Escape {(isClosed ? "doesn't close it" : "closes it: nobody can have seen it")}.
            """);
    }

    [Fact]
    public void TheTimeOfAnOfferRunsBeforeThePlayersEyes()
    {
        UIController.Instance.InitSuperWelcomePack();
        Step(2.5f);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.Text == "47:59:59");
        Time.Advance(TimeSpan.FromHours(41));
        Step(1);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.Text == "06:59:58");
    }

    /// <summary>It runs out while the player makes up his mind.</summary>
    [Fact]
    public void APriceThatIsLookedAtStays()
    {
        UIController.Instance.InitFeaturePack();
        Step(2);
        var offer = App.Stage.Root.FindFirst<FeaturePackController>()!;
        var price = offer.Node.FindAll<TextButton>().Single().Label.Text;
        Time.Advance(TimeSpan.FromDays(9));
        Step(2);
        Assert.False(Packs.Features[0].Sale!.IsOn);
        Assert.Equal(price, offer.Node.FindAll<TextButton>().Single().Label.Text);
    }

    /// <summary>A store may answer late.</summary>
    [Theory]
    [InlineData("Prefabs/Shop")]
    [InlineData("Prefabs/LimitedOffer")]
    public void PricesThatComeLaterAreAllThere(string screen)
    {
        GameSetting.isLoadIAPDone = PracticeStore.Instance.IsOpen = false;
        GameSetting.localPriceDictionary.Clear();
        Templates.Create(screen, UIController.Instance.Node);
        Step(2);
        Assert.DoesNotContain(App.Stage.Root.FindAll<Label>(), static label => label.Text.Contains('$'));
        Assert.NotNull(ButtonOf("Buy"));
        // 38 % less, told in steps of five.
        var prices = Table.StorePrices.Value;
        (prices[Packs.Limited.Low!()], prices[Packs.Limited.Full()]) = (3.10f, 5);
        PracticeStore.Instance.IsOpen = true;
        IAPControler.Instance.DoReInit();
        Step(2);
        Assert.Superset(new HashSet<string> { "$3.10", "$5", "-40%" }, App.Stage.Root.FindAll<Label>().Select(static label => label.Text).ToHashSet());
    }

    /// <summary>Coins and gems need no words.</summary>
    [Fact]
    public void ATapExplainsWhatIsInAPack()
    {
        UIController.Instance.InitFeaturePack();
        Step(2);
        var cells = App.Stage.Root.FindAll<PrizeIcon>().Select(static icon => icon.Parent!.FindFirst<Button>()).OfType<Button>().ToArray();
        (string Name, string Words)[] told = [("Help/NameBoost0", "Help/HelpBoost0"), ("Boost_1", "Shop6"), ("Boost_6", "Tus28")];
        foreach (var (cell, (name, words)) in cells.Zip(told))
        {
            Tap(cell, 1);
            Assert.Contains(App.Stage.Root.FindAll<Label>(), label => label.IsAwake && label.Text == $"{Texts.Of(name)}\n{Texts.Of(words)}");
        }
        Assert.Equal(told.Length, cells.Length);
    }

    /// <summary>Nobody pays unawares for what he can't use yet.</summary>
    [Theory]
    [InlineData("Prefab/IAPPopup/FeaturePack")]
    [InlineData("Prefabs/Shop")]
    public void ALockMarksBoostersThatCanBeUsedLater(string screen)
    {
        GameData.OnSetLevelUnlock(1, 5);
        Templates.Create(screen, UIController.Instance.Node);
        Step(2);
        Assert.Contains(App.Stage.Root.FindAll<Picture>(), static picture => picture.Source == "ui/lock");
    }

    /// <summary>Whoever is offered endless lives sees his own above them, and nobody sees coins above an offer that brings none.</summary>
    [Theory]
    [InlineData("Prefab/IAPPopup/FeaturePack", true, true)]
    [InlineData("Prefab/IAPPopup/NoAdsPopup", true, true)]
    [InlineData("Prefabs/WelcomePack", true, false)]
    [InlineData("Prefabs/HelperPack", false, false)]
    public void OnlyWhatIsInAPackIsCountedAboveIt(string offer, bool hasCoins, bool hasLives)
    {
        Templates.Create(offer, UIController.Instance.Node);
        Step(2);
        var bar = MiniTopbar.Instance!;
        Assert.Equal([hasCoins, true, hasLives], new[] { bar.imgCoin, bar.imgGem, bar.imgHeart }.Select(static counter => counter.StagePosition.Y < 360));
    }

    /// <summary>Its usual price would stand there otherwise.</summary>
    [Fact]
    public void AnOfferThatWasBoughtCloses()
    {
        Services.Add(new SkeletonIRVExample());
        UIController.Instance.InitFeaturePack();
        Step(2);
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        var offer = App.Stage.Root.FindFirst<FeaturePackController>()!;
        Tap(offer.Node.FindAll<TextButton>().Single(), 1);
        Pay(4);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.True(offer.IsDestroyed);
    }

    /// <summary>He had closed the offer while the store took its time, and looks at it again. Some would have been paid for twice.</summary>
    [Theory]
    [InlineData("Prefab/PiggyBank/PiggyPopup", "IAP_GEM_PIGY")]
    [InlineData(IAPSeasonPass.Path, "IAP_SeasonPass")]
    [InlineData("Prefab/IAPPopup/FeaturePack", "IAP_FeaturePack1")]
    public void AnOfferClosesWhenAnEarlierPurchaseOfItIsPaid(string path, string name)
    {
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 81);
        var offer = Templates.Create(path, UIController.Instance.Node)!;
        Step(2);
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("late", Packs.Named(name)!.Product, 1, "USD"));
        Step(4);
        Assert.False(offer.IsDestroyed);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.True(offer.IsDestroyed);
    }

    [Fact]
    public void TheWelcomeOfOneRestaurantDoesNotCloseThatOfAnother()
    {
        var order = Order.Of(Packs.Welcome, Packs.Welcome.Product);
        order.Keep(Packs.Welcome.Product);
        GameSetting.IDRestaurant = 3;
        UIController.Instance.InitWelcomePack();
        Step(1);
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("late", Packs.Welcome.Product, 1, "USD"));
        Step(4);
        Assert.NotNull(App.Stage.Root.FindFirst<IAPManagerStarterPack>());
    }

    [Fact]
    public void APackForTheSecondWorldShowsNoCoinsOfTheFirst()
    {
        GameSetting.IDWorldMap = 2;
        UIController.Instance.InitWelcomePack();
        Step(1);
        var pictures = App.Stage.Root.FindFirst<IAPManagerStarterPack>()!.Node.FindAll<Picture>().Select(static picture => picture.Source);
        Assert.DoesNotContain(pictures, static source => source.StartsWith("store/coins", StringComparison.Ordinal));
    }

    /// <summary>The counters stand above the offer.</summary>
    [Fact]
    public void TheCountersStayDarkFromThePaymentToTheGoods()
    {
        Services.Add(new SkeletonIRVExample());
        UIController.Instance.InitFeaturePack();
        Step(2);
        Tap(App.Stage.Root.FindFirst<FeaturePackController>()!.Node.FindAll<TextButton>().Single(), 1);
        App.Stage.Root.FindFirst<PracticePurchase>()!.Node.FindAll<TextButton>()[0].Tap();
        for (var frame = 0; frame < 20; frame++)
        {
            Step();
            var above = UIController.Instance.Node.Children.Where(static child => child.Order > MiniTopbar.Instance!.Node.Order);
            Assert.InRange(above.SelectMany(static child => child.FindAll<Block>()).Max(static ground => ground.Opacity), 0.86f, 0.88f);
        }
    }

    [Theory]
    [InlineData(4.99, "USD", "$4.99")]
    [InlineData(5, "USD", "$5")]
    [InlineData(1234.5, "EUR", "€1,234.50")]
    [InlineData(25000, "VND", "₫25,000")]
    [InlineData(4.99, "XYZ", "XYZ4.99")]
    public void PricesAreWrittenInThePlayersMoney(double price, string currency, string expected) =>
        Assert.Equal(expected, Currencies.Label((decimal)price, currency));

    private static string Price(Func<string>? product) => GameSetting.getIAPPriceText(product!());

    private static IEnumerable<string> Prices() =>
        App.Stage.Root.FindFirst<IAPStarterKit>()!.Node.FindAll<TextButton>().Select(static button => button.Label.Text);
}
