using static Zestova.Game.Tests.Store.PurchaseTest.Course;

namespace Zestova.Game.Tests.Store;

/// <summary>Every pack that is sold, bought by the player's own taps, and everything that can happen between the payment and its goods.</summary>
public sealed class PurchaseTest : GameTest
{
    public PurchaseTest()
    {
        Begin();
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 81);
    }

    public enum Course { Smooth, Killed, Late, Doubled, Failed, Cancelled, TappedTwice, Uncounted }

    public static TheoryData<string, Course> Cases
    {
        get
        {
            Fresh.Start();
            return new(Packs.All.SelectMany(static pack => Enum.GetValues<Course>().Select(course => (pack.Name, course))));
        }
    }

    /// <summary>A payment for a pack that isn't among all of them would bring nothing.</summary>
    [Fact]
    public void NoPackIsLeftOut()
    {
        var packs = typeof(Packs).GetProperties()
            .Select(static property => property.GetValue(null))
            .SelectMany(static value => value is Pack pack ? [pack] : value as IEnumerable<Pack> ?? []);
        Assert.Empty(packs.Select(static pack => pack.Name).Except(Packs.All.Select(static pack => pack.Name)));
    }

    /// <summary>It could never be bought again then, and newer saves of other computers waited for ever.</summary>
    [Fact]
    public void APurchaseEndsWithItsSceneToo()
    {
        IAPControler.Instance.BuyProductID(Packs.Helper, Packs.Helper.Product);
        Step(1);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.False(IAPControler.IsBuying);
    }

    /// <summary>Somebody's own tables may name a product that the store doesn't know. It would cost nothing.</summary>
    [Fact]
    public void WhatHasNoPriceIsNotSold()
    {
        GameSetting.localPriceDictionary.Remove(Packs.Helper.Product);
        IAPControler.Instance.BuyProductID(Packs.Helper, Packs.Helper.Product);
        Assert.False(IAPControler.IsBuying);
    }

    /// <summary>A guest has bought something and signed out before its payment arrived. This computer's own player goes on buying.</summary>
    [Fact]
    public void APaymentWaitsForItsBuyerHoweverMuchOthersBuy()
    {
        var order = Order.Of(Packs.Mega, Packs.Mega.Product);
        Payments.Keep("his", order with { Buyer = "guest" });
        for (var number = 1; number <= 30; number++) Payments.Keep($"hers {number}", order);
        DataLoginUtils.SaveOwner = "guest";
        Assert.Single(Payments.TakeMissing());
    }

    [Fact]
    public async Task WhoTriesAgainWithoutInternetIsToldOnce()
    {
        var price = UIController.Instance.Node.AddChild(IAPItem.Make(Packs.Mega, 200, 80));
        Step(1);
        Tap(price, 1);
        InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.Offline, HasNetwork: false));
        // The first look is a real one, and takes its time.
        await WaitUntil(static () => !GameConstan.HasInternet());
        App.Stage.Root.FindFirst<PracticePurchase>()!.Close();
        Step(1);
        Tap(App.Stage.Root.FindFirst<UiPurchaseFail>()!.Node.FindAll<TextButton>()[0], 1);
        Assert.Single(App.Stage.Root.FindAll<UINoInternetHandle>());
    }

    /// <summary>The counters above its window lead to the store. Whoever has bought the same there isn't asked any more.</summary>
    [Theory]
    [InlineData("IAP_GEMPACK1", true)]
    [InlineData("IAP_HELPER_PACK", false)]
    public void WhatCameToNothingIsTriedAgainAndNotWhatWasBoughtSince(string since, bool isOpen)
    {
        IAPControler.Instance.BuyProductID(Packs.Helper, Packs.Helper.Product);
        Step(1);
        App.Stage.Root.FindFirst<PracticePurchase>()!.Close();
        Step(1);
        IAPControler.Instance.BuyProductID(Packs.Named(since)!, Packs.Named(since)!.Product);
        Step(1);
        Pay(3);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal(isOpen, App.Stage.Root.FindFirst<UiPurchaseFail>() is not null);
        if (!isOpen) return;
        Tap(App.Stage.Root.FindFirst<UiPurchaseFail>()!.Node.FindAll<TextButton>()[0], 1);
        Assert.Equal(Packs.Helper.Product, App.Stage.Root.FindFirst<PracticePurchase>()!.Product);
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void WhatWasShownIsPaidOnce(string name, Course course)
    {
        var pack = Packs.All.First(pack => pack.Name == name);
        var shown = pack.Prizes;
        Assert.NotEmpty(shown);
        var before = Balances();
        var price = GameSetting.getIAPPriceInt(pack.Product);
        Assert.True(price > 0);

        var button = UIController.Instance.Node.AddChild(IAPItem.Make(pack, 200, 80));
        Assert.Equal($"${price:0.00}", button.Label.Text);
        if (course == Uncounted) MyFirebase.getInstance().Analytics = new BrokenAnalytics();
        PracticeStore.Instance.Stutters = course == Doubled;
        PracticeStore.Instance.Delay = course switch { Late => 20, Killed => 1, _ => 0.4f };
        button.Tap();
        if (course == TappedTwice) button.Tap();
        Step(1);
        var dialog = Assert.Single(App.Stage.Root.FindAll<PracticePurchase>());
        Assert.Equal(button.Label.Text, dialog.Node.FindFirst<TextButton>()!.Label.Text);
        switch (course)
        {
            case Cancelled:
                dialog.Close();
                break;
            case Course.Failed:
                PracticeStore.Instance.Refuse(pack.Product, PurchaseFailure.Failed);
                dialog.HidePopup();
                break;
            default:
                dialog.Node.FindAll<TextButton>()[0].Tap();
                if (course is Late or Killed) GoOn();
                break;
        }
        if (course == Killed)
        {
            Step(0.2f);
            App.Preferences.Flush();
            Assert.Equal(before, Balances());
            Begin();
        }
        // Another try is offered for as long as the player thinks about it.
        Step(course is Late or Cancelled ? 25 : 3);
        if (course is Cancelled or Course.Failed)
        {
            Assert.Equal(before, Balances());
            Assert.NotNull(App.Stage.Root.FindFirst<UiPurchaseFail>());
            // Whoever has changed his mind isn't told of a failure.
            Assert.Equal(course == Course.Failed, App.Stage.Root.FindAll<Label>().Any(static label => label.Text == Texts.Of("Purchase/FailTitle")));
            // One more try, and now it works.
            Tap(App.Stage.Root.FindFirst<UiPurchaseFail>()!.Node.FindAll<TextButton>()[0], 1);
            Pay(3);
        }

        foreach (var (kind, amount) in shown) before[kind] += amount;
        // Good customers see no ads any more.
        if (price > 5) before[REWARD_TYPE.NoAds] = 1;
        Assert.Equal(before, Balances());
        Assert.Equal((price, 1), (DataManager.m_DataCurrency.TotalPurchases, DataManager.m_DataCurrency.CountPurchase));
        Assert.NotNull(App.Stage.Root.FindFirst<RewardIAP2020>());
        // The publisher's record takes no longer names.
        Assert.All(LocalTrace.Recent.Where(static line => line.Name == "resource"), static line => Assert.InRange($"{line["itemType"]}".Length, 2, 20));
        Assert.Equal(
            shown.Where(static prize => prize.Kind == REWARD_TYPE.Gems).Select(prize => $"BUY_IAP {prize.Amount}"),
            LocalTrace.Recent
                .Where(static line => line is { Name: "resource" } && line["currency"] is "Gem")
                .Select(static line => $"{line["itemType"]} {line["amount"]}"));

        // Nothing is left over that a later start could pay again.
        App.Preferences.Flush();
        Begin();
        Step(3);
        Assert.Equal(before, Balances());
        Assert.DoesNotContain(App.Preferences.Keys, static key => key.StartsWith(PracticeStore.Receipt, StringComparison.Ordinal));
        // The box was never opened: the map shows it.
        Assert.NotNull(Unseen.Newest(nameof(UIController.InitRewardIAP2020Popup)));
    }

    /// <summary>The store brings it once more when somebody else has begun to play here.</summary>
    [Fact]
    public void APaymentThatComesTwiceIsPaidToItsBuyerAlone()
    {
        var (store, payment) = ((IStoreListener)IAPControler.Instance, new Purchase("one", Packs.Mega.Product, 1, "USD"));
        store.ProcessPurchase(payment);
        Assert.True(DataSyncUtils.ChangeOwner("guest"));
        var before = Balances();
        store.ProcessPurchase(payment);
        Assert.Equal(before, Balances());
    }

    /// <summary>Somebody has played with a newer version, and then with this one again.</summary>
    [Fact]
    public void WhatOnlyANewerGameSellsIsPaidByThatOne()
    {
        var store = (IStoreListener)IAPControler.Instance;
        store.ProcessPurchase(new Purchase("one", "its newest pack", 1, "USD"));
        store.ProcessPurchase(new Purchase("one", Packs.Mega.Product, 1, "USD"));
        Assert.Equal(1, DataManager.m_DataCurrency.CountPurchase);
    }

    [Fact]
    public void GoodsArriveThoughTheNotesAboutThemAreDamaged()
    {
        DataUtils.SetString(PlayerPrefKey.PaymentsHere, "[{");
        DataUtils.SetString(PlayerPrefKey.Order + Packs.Mega.Product, "[{");
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", Packs.Mega.Product, 1, "USD"));
        Assert.Equal(1, DataManager.m_DataCurrency.CountPurchase);
    }

    /// <summary>Another computer's save knows nothing of them: all are paid into it at once.</summary>
    [Fact]
    public void SeveralPurchasesFitIntoOneBox()
    {
        var pack = Packs.Named("IAP_COMBO6")!;
        foreach (var payment in (string[])["one", "two", "three"])
        {
            ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase(payment, pack.Product, 1, "USD"));
        }
        DataUtils.DeleteKey(PlayerPrefKey.PAID_PURCHASES);
        DataUtils.DeleteKey(PlayerPrefKey.Unseen);
        IAPControler.Instance.PayMissing();
        Assert.Equal(
            pack.Prizes.Select(static prize => (prize.Kind, prize.Amount * 3)),
            Unseen.Newest(nameof(UIController.InitRewardIAP2020Popup))!.Paid.Select(static prize => (prize.Kind, prize.Amount)));
    }

    [Fact]
    public void TwoQuickTapsDoNotSendAwayWhatWasBoughtUnread()
    {
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", Packs.Mega.Product, 1, "USD"));
        Step(0.1f);
        BoxReward2020.Instance!.Close();
        BoxReward2020.Instance.Close();
        Step(3);
        Assert.NotNull(BoxReward2020.Instance);
    }

    /// <summary>Whoever taps on while a payment is under way would hide what it brings behind the next question.</summary>
    [Fact]
    public void NothingElseIsSoldBeforeTheGoodsAreThere()
    {
        IAPControler.Instance.BuyProductID(Packs.Mega, Packs.Mega.Product);
        Step(10);
        Pay(0.3f);
        Assert.NotNull(App.Stage.Root.FindFirst<LoadingIAP>());
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<LoadingIAP>());
        // Nor behind them.
        IAPControler.Instance.BuyProductID(Packs.Helper, Packs.Helper.Product);
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<PracticePurchase>());
    }

    [Fact]
    public void NobodyClosesTheOfferBehindAPayment()
    {
        UIController.Instance.InitPopupError();
        Step(1);
        var offer = (UIPopup)UIController.Instance.Newest!;
        LoadingIAP.Show();
        Step(1);
        App.Stage.Input.Press(Key.Escape);
        Step();
        Assert.False(offer.IsClosing);
        LoadingIAP.Hide();
        Step();
        App.Stage.Input.Press(Key.Escape);
        Step();
        Assert.True(offer.IsClosing);
    }

    [Fact]
    public void TwoSmallPurchasesBringAsMuchPeaceAsALargeOne()
    {
        IAPControler.SyncPriceIAP(2.99f);
        Assert.False(DataManager.m_DataCurrency.IsFreeOfAds);
        IAPControler.SyncPriceIAP(2.99f);
        Assert.True(DataManager.m_DataCurrency.IsFreeOfAds);
    }

    [Fact]
    public void OfManyPaymentsTheNewestAreKeptHere()
    {
        for (var payment = 1; payment <= 25; payment++) Payments.Keep($"{payment}", Order.Of(Packs.Gems[0], Packs.Gems[0].Product));
        Assert.Equal([false, true, true], new[] { "5", "6", "25" }.Select(Payments.IsAnswered));
    }

    /// <summary>Marks belong to the moment of the tap, too.</summary>
    [Fact]
    public void ALatePaymentIsForWhatItWasMadeFor()
    {
        PracticeStore.Instance.Delay = 20;
        foreach (var pack in (Pack[])[Packs.Welcome, Packs.Features[0], Packs.PiggyBank])
        {
            IAPControler.Instance.BuyProductID(pack, pack.Product);
            Step(1);
            Pay(0.5f);
        }
        GoOn();
        DataUtils.SetString(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, "another round");
        DataUtils.SetInt("IDPack", 3);
        Step(25);
        Assert.Equal([true, false], new[] { "BUY_STARTER_PACK_3", "BUY_STARTER_PACK_7" }.Select(DataUtils.HasKey));
        Assert.False(DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY));
        Assert.Equal(3, DataUtils.GetInt("IDPack"));
    }

    /// <summary>It would lie over the first guests, or below the result.</summary>
    [Fact]
    public void GoodsThatComeWhileAKitchenOpensOrClosesWaitForTheMap()
    {
        ShiftRun.Load(2, 12, 1);
        Scenes.Open(GameConstan.id_MainScene);
        Step(1);
        Deliver("before it opens");
        for (var i = 0; i < 100 && GameManage.Phase == ShiftPhase.Closed; i++) Step(0.1f);
        // Nor is he told of a purchase that has failed.
        ((IStoreListener)IAPControler.Instance).OnPurchaseFailed(Packs.Helper.Product, PurchaseFailure.Failed);
        Assert.Null(App.Stage.Root.FindFirst<UiPurchaseFail>());
        GameManage.Instance!.TestButton(1);
        Step(0.1f);
        Assert.Equal(ShiftPhase.Won, GameManage.Phase);
        Deliver("after it has closed");
        Assert.Equal(2, DataManager.m_DataCurrency.CountPurchase);
        Assert.NotNull(Unseen.Newest(nameof(UIController.InitRewardIAP2020Popup)));

        static void Deliver(string payment)
        {
            ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase(payment, Packs.Mega.Product, 1, "USD"));
            Assert.Null(BoxReward2020.Instance);
        }
    }

    /// <summary>A restaurant opens meanwhile, and its window came in front of them.</summary>
    [Fact]
    public void GoodsThatComeLateWaitUntilTheMapIsQuiet()
    {
        WorldMapScene.PlayedUpTo(30);
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("late", Packs.Mega.Product, 1, "USD"));
        Step(4);
        Assert.IsType<NewRestaurant>(App.Stage.Root.FindAll<UIPopup>().Single());
        UIController.Instance.Newest!.Hide();
        for (var i = 0; i < 20 && BoxReward2020.Instance is null; i++) Step(0.5f);
        Assert.IsType<RewardIAP2020>(App.Stage.Root.FindAll<UIPopup>().Single());
    }

    [Theory]
    [InlineData(false, "Map_popup_limited")]
    [InlineData(true, "Map_shop_bundle")]
    public void TheRecordTellsWhereTheLimitedPackWasBought(bool isInStore, string place)
    {
        if (isInStore) StoreDoor.Open(TAB_IAP.BUNDLES);
        var price = (double)(decimal)Table.StorePrices.Value[Packs.Limited.Product];
        IAPControler.Instance.BuyProductID(Packs.Limited, Packs.Limited.Product);
        Step(1);
        Pay(2);
        Assert.Equal(["Shop", place], LocalTrace.Recent.Where(static line => line.Name == "iap").Select(static line => line["where"]));
        // The social network hears what was paid, too.
        Assert.Equal([price], LocalTrace.Recent.Where(static line => line is { Kind: "social", Name: "Purchase" }).Select(static line => line["amount"]));
    }

    /// <summary>
    /// Columns: the pack, whether it costs less at that time, and its names for the goods,
    /// for the sale (with the gems told there: 1 without the store's bonus, 2 with it) and in the restaurant's report.
    /// </summary>
    [Theory]
    [InlineData("IAP_GEMPACK2", false, "IAP_GEMPACK2", "IAP_GEMPACK2 1", "IAP_GEM_PACK2")]
    [InlineData("IAP_GEMPACK3", false, "IAP_GEMPACK3", "IAP_GEMPACK3 1", "IAP_GEMPACK3")]
    [InlineData("IAP_COMBO2", false, "IAP_COMBO2", "Combo2 2", "IAP_COMBO2")]
    [InlineData("IAP_WELCOMEPACK_SALE", true, "IAP_STARTERPARK", "IAP_WELCOMEPACK_SALE 2", "IAP_STARTERPARK_SALESOFF")]
    [InlineData("IAP_SUPER_WELCOMEPACK_SALE", true, "IAP_SUPER_WELCOMEPACK_SALE", "IAP_SUPER_WELCOMEPACK_SALE 2", "IAP_SPECIAL_OFFER_SALEOFF")]
    [InlineData("IAP_Bundle1", true, "IAP_LimatedSale", "IAP_Bundle1_Sale 2", "IAP_LimatedSale")]
    [InlineData("IAP_Bundle1", false, "IAP_Bundle1", "IAP_Bundle1 2", "IAP_Bundle1")]
    [InlineData("IAP_StarterKit2", true, "IAP_StarterKit2_Sale", "IAP_StarterKit2_Sale 2", "IAP_StarterKit2")]
    [InlineData("IAP_StarterKit2", false, "IAP_StarterKit2", "IAP_StarterKit2 2", "IAP_StarterKit2")]
    [InlineData("IAP_HELPER_PACK", false, "IAP_HELPER_PACK", "IAP_HELPER_PACK 2, BuyHelperPack 2", "IAP_HELPER_PACK")]
    public void TheRecordsCallAPackAsTheyAlwaysHave(string name, bool isLow, string goods, string sold, string report)
    {
        foreach (var row in Table.Shop.Value.Values) (row.Gems, row.Gems2) = (1, 2);
        Table.Bundle[1].Gem = Table.StarterKit[2].Gem = 2;
        var pack = Packs.Named(name)!;
        if (isLow) pack.Sale!.Begin();
        IAPControler.Instance.BuyProductID(pack, pack.Product);
        Step(1);
        Pay(2);
        var lines = LocalTrace.Recent;
        Assert.Equal(goods, lines.Last(static line => line.Name == "resource" && line["currency"] is "Gem")["itemId"]);
        Assert.Equal(sold, string.Join(", ", lines
            .Where(static line => line.Name == "BuyItemSucessfully")
            .Select(static line => $"{line["item_id"]} {line["gem"]}")));
        Assert.Equal(report, lines.Last(static line => line.Name.StartsWith("Buy_IAP_Rest", StringComparison.Ordinal))["IAP_PackageName"]);
    }

    /// <summary>Not all of them as on the first try. Columns: the pack, whether it costs less at that time, and the name of the second try.</summary>
    [Theory]
    [InlineData("IAP_GEMPACK2", false, "IAP_GEMPACK2")]
    [InlineData("IAP_StarterKit2", true, "IAP_StarterKit2_Sale")]
    [InlineData("IAP_StarterKit2", false, "IAP_StarterKit2")]
    [InlineData("IAP_FeaturePack1", true, "IAP_FeaturePack")]
    [InlineData("IAP_GEM_PIGY", false, "IAP_GEM_PIGGY")]
    public void TheRecordsKnowWhatIsTriedAgain(string name, bool isLow, string retried)
    {
        var pack = Packs.Named(name)!;
        if (isLow) pack.Sale!.Begin();
        IAPControler.Instance.Retry(new(pack, pack.Product));
        Assert.Equal(retried, LocalTrace.Recent.Last(static line => line.Name == "Retry_IAP_Click")["item_name"]);
    }

    /// <summary>The map's invitation to a first purchase waits for the next start, also where nothing was bought.</summary>
    [Theory]
    [InlineData("IAP_Bundle1", 1)]
    [InlineData("IAP_GEMPACK1", 2)]
    public void WhoHasAskedForTheLimitedPackIsLeftAloneByTheMap(string name, int invitation)
    {
        DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 2);
        IAPControler.Instance.BuyProductID(Packs.Named(name)!, Packs.Named(name)!.Product);
        Step(1);
        App.Stage.Root.FindFirst<PracticePurchase>()!.Close();
        Assert.Equal(invitation, DataUtils.GetInt(PlayerPrefKey.OPEN_OFFER));
    }

    /// <summary>The game has ended in between.</summary>
    [Fact]
    public void WhatWasPaidForAndNotHandedOutComesWithTheMap()
    {
        WorldMapScene.PlayedUpTo(12);
        Payments.Keep("one", Order.Of(Packs.Mega, Packs.Mega.Product));
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.Equal(1, DataManager.m_DataCurrency.CountPurchase);
        Assert.IsType<RewardIAP2020>(UIController.Instance.Newest);
    }

    /// <summary>The player travels on before the payment comes.</summary>
    private static void GoOn()
    {
        (GameSetting.IDWorldMap, GameSetting.IDRestaurant) = (2, 7);
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 99);
    }

    private void Begin()
    {
        Restart(Folder);
        Services.Add(new SkeletonIRVExample());
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameSetting.IDRestaurant = 3;
        App.Stage.Root.AddChild(new Node("Canvas") { Stretch = Edges.None }).Add(new UIController { _statusGame = STATUSGAME.SceneMap });
        _ = IAPControler.Instance;
        Step(0.5f);
    }

    private static Dictionary<REWARD_TYPE, int> Balances()
    {
        var player = DataManager.m_DataCurrency;
        var balances = Enumerable.Range(1, 12).Append(Booster.HelpingHand).ToDictionary(
            static number => (REWARD_TYPE)number,
            static number => DataManager.m_DataCurrency.GetBooster(GameSetting.BoostOf(number)));
        balances[REWARD_TYPE.HeartIntiny] = DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART);
        balances[REWARD_TYPE.Coins] = GameConstan.GetCoin(1);
        balances[REWARD_TYPE.Gems] = GameConstan.GetGem();
        balances[REWARD_TYPE.NoAds] = player.NoAds == "ok" ? 1 : 0;
        return balances;
    }

    private sealed class BrokenAnalytics : IAnalytics
    {
        public Task<bool> Start() => Task.FromResult(true);

        public void LogEvent(string name, (string Key, object Value)[] parameters) => throw new IOException("out of order");

        public void SetUserProperty(string name, string value) => throw new IOException("out of order");
    }
}
