using SDL;

namespace Zestova.Game.Tests.Store;

/// <summary>Whoever lacks something is led to the store, and back to where he was.</summary>
public sealed class StoreDoorTest : GameTest
{
    public StoreDoorTest()
    {
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        // The tables' own numbers may change.
        foreach (var (heap, gems) in Packs.Gems.Zip((int[])[20, 55, 120, 190, 265, 345, 750, 1600])) Packs.RowOf(heap).Gems2 = gems;
        (GameSetting.priceBuyHeart, Table.FirstPurchaseEvent.Value[0].Quantity) = (10, 50);
    }

    [Fact]
    public void TheLevelsScreenComesBackWhenTheStoreCloses()
    {
        UIMapHandle.Instance!.ReshowLevelSceen();
        Step(2);
        Tap(LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins), 2);
        Assert.Null(LevelScreen.instance);
        ShopController.Instance!.Close();
        Step(3);
        Assert.NotNull(LevelScreen.instance);
        Assert.Null(App.Stage.Root.FindFirst<IAPAds>());
    }

    /// <summary>In the moment between the two a restaurant is tapped.</summary>
    [Fact]
    public void NothingOpensBelowTheLevelsScreenThatComesBack()
    {
        StoreDoor.Open(TAB_IAP.BOOST, static () => UIMapHandle.Instance!.ReshowLevelSceen());
        Step(1);
        var store = ShopController.Instance!;
        store.Close();
        Until(() => store.IsDestroyed);
        Tap(ObjectMap.Instance!.Restaurants[1], 1);
        Assert.IsType<LevelScreen>(App.Stage.Root.FindAll<UIPopup>().Single());
    }

    /// <summary>He presses Escape twice, as many do: the offer was gone before he saw it.</summary>
    [Fact]
    public void WhoLeavesTheStoreIsOfferedGemsForAVideoUntilThereAreNoneLeft()
    {
        for (var videos = VideosLeft(); videos >= 0; videos--)
        {
            StoreDoor.Open(TAB_IAP.GEM);
            Step(1);
            foreach (var pause in (float[])[0.25f, 2])
            {
                App.Stage.Input.Press(Key.Escape);
                Step(pause);
            }
            Assert.Equal(videos > 0, App.Stage.Root.FindFirst<IAPAds>() is not null);
            App.Stage.Root.FindFirst<IAPAds>()?.HidePopup();
            Step(1);
            DataUtils.SetInt(PlayerPrefKey.Num_IAPAds, DataUtils.GetInt(PlayerPrefKey.Num_IAPAds) + 1);
        }
    }

    /// <summary>The chef leads through the other pages and back to them. Later the player looks around by himself.</summary>
    [Fact]
    public void TheLessonMovesNoOffer()
    {
        WorldMapScene.PlayedUpTo(10);
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialShop);
        StoreDoor.Open(TAB_IAP.BUNDLES);
        Step(0.1f);
        var first = Bundles();
        Step(3);
        Assert.True(TutorialManage.IsRunning);
        LookAround();
        TutorialManage.Instance!.EndAll();
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialShop);
        LookAround();

        void LookAround()
        {
            foreach (var page in (TAB_IAP[])[TAB_IAP.BOOST, TAB_IAP.BUNDLES])
            {
                ShopController.Instance!.OnShowShop(page);
                Step(1);
            }
            Assert.Equal(first, Bundles());
        }

        static string[] Bundles() => [.. ShopController.Instance!.Node.FindAll<ItemShopBundle>().Select(static bundle => bundle.FindAll<Label>().First().Text)];
    }

    [Theory]
    [InlineData("Shop/Gems", typeof(ItemShopGem))]
    [InlineData("Shop/Boosters", typeof(ItemShopBoost))]
    [InlineData("Shop/More", typeof(ItemShopGem))]
    public void TheStoreLeadsToWhatItNames(string name, Type goods)
    {
        StoreDoor.Open(TAB_IAP.BUNDLES);
        Step(1);
        var store = ShopController.Instance!.Node;
        store.FindAll<Button>().First(button => button.FindAll<Label>().Any(label => label.Text == Texts.Of(name))).Tap();
        Step(1);
        Assert.Contains(store.FindAll<Node>(), node => node.GetType() == goods && node.IsAwake);
    }

    [Fact]
    public void EveryBundleShowsAllItsGoodsBesideItsPrice()
    {
        StoreDoor.Open(TAB_IAP.BUNDLES);
        Step(1);
        Assert.All(ShopController.Instance!.Node.FindAll<ItemShopBundle>(), static bundle =>
        {
            var (last, price) = (bundle.FindAll<PrizeIcon>().Last(), bundle.FindFirst<TextButton>()!);
            Assert.True(Middle(last).X + (last.Width / 2) < Middle(price).X - (price.Width / 2));
        });
    }

    [Fact]
    public void EveryBoosterBringsAsManyForAsManyGemsAsItsRowSays()
    {
        AddGems(1000);
        foreach (var number in Booster.Numbers)
        {
            var (gems, owned) = (GameConstan.GetGem(), BoosterRow.Owned(number));
            var row = UIController.Instance.Node.AddChild(new ItemShopBoost(number, 500));
            Step(1);
            var said = (row.FindAll<Label>().First().Text, row.FindFirst<TextButton>()!.Label.Text);
            Tap(row.FindFirst<TextButton>());
            Assert.Equal(said, ($"x{BoosterRow.Owned(number) - owned}", $"{gems - GameConstan.GetGem()}"));
            // In the store the next row follows closely.
            Assert.All(row.FindAll<Picture>(), picture => Assert.True(picture.Height <= row.Height));
        }
    }

    /// <summary>Large ones also bring lives. The question for the money names the gems once more.</summary>
    [Fact]
    public void AHeapOfGemsTellsAllThatItBrings()
    {
        var row = Packs.RowOf(Packs.Gems[^1]);
        (row.Bonus, row.IH) = (37, 360);
        StoreDoor.Open(TAB_IAP.GEM);
        Step(1);
        var heap = ShopController.Instance!.Node.FindAll<ItemShopGem>().Last();
        Assert.Equal(["1600", Texts.Of("Save", "37%"), Texts.Of("Hour", 6)], heap.FindAll<Label>().Take(3).Select(static label => label.Text));
        Tap(heap.FindFirst<TextButton>(), 1);
        var question = App.Stage.Root.FindFirst<PracticePurchase>()!.Node.FindAll<Label>();
        Assert.Contains(question, static label => label.Text.Contains(Texts.Of("Product/Gems", ("count", 1600))));
    }

    [Fact]
    public void GemsFromTheStoreMayBeWorthAnAchievement()
    {
        MapOffers.AreOff = false;
        DataUtils.SetInt(PlayerPrefKey.Num_IAPAds, VideosLeft());
        Achievements.Tell();
        StoreDoor.Open(TAB_IAP.GEM);
        Step(1);
        AddGems(1600);
        ShopController.Instance!.Close();
        Step(1);
        Assert.True(achievementNotice.Showing);
    }

    /// <summary>Columns: the gems that are missing, a heap that a newer table has left without any, and the gems of those that are offered.</summary>
    [Theory]
    [InlineData(0, 0, "20 55")]
    [InlineData(0, 2, "20 120")]
    [InlineData(120, 0, "120 190")]
    [InlineData(346, 0, "750 1600")]
    [InlineData(5000, 0, "1600")]
    [InlineData(5000, 18, "750")]
    public void OffersTheSmallestHeapThatIsEnough(int missing, int empty, string expected)
    {
        Table.Shop.Value[empty] = new() { IH = 60 };
        UIController.Instance.InitShopAI(missing);
        Step(1);
        Assert.Equal(expected, string.Join(' ', App.Stage.Root.FindFirst<ShopAI>()!.Node.FindAll<Label>()
            .Select(static label => label.Text)
            .Where(static text => int.TryParse(text, out _))));
    }

    /// <summary>It stayed behind the store, and asked once more whoever had just bought some there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCounterAboveTheGemsOnOfferLeadsToTheStoreInItsPlace(bool isOverTheStore)
    {
        if (isOverTheStore) StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        UIController.Instance.InitShopAI(20);
        Step(1);
        Tap(MiniTopbar.Instance!.imgGem.Parent, 1);
        Assert.Null(App.Stage.Root.FindFirst<ShopAI>());
        Assert.NotEmpty(ShopController.Instance!.Node.FindAll<ItemShopGem>());
    }

    /// <summary>Gems were shown behind the question whether to try again, and nothing seemed to happen.</summary>
    [Fact]
    public void TheCounterAboveAQuestionOverTheStoreLeadsBackToTheStore()
    {
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        UIController.Instance.InitUiPurchaseFail();
        Step(1);
        Tap(MiniTopbar.Instance!.imgGem.Parent, 1);
        Assert.Null(App.Stage.Root.FindFirst<UiPurchaseFail>());
        Assert.NotEmpty(ShopController.Instance!.Node.FindAll<ItemShopGem>());
    }

    /// <summary>It lay over another booster then. Tapped: the booster itself, its price, another tab, or nothing while the list is scrolled.</summary>
    [Theory]
    [InlineData("booster")]
    [InlineData("price")]
    [InlineData("tab")]
    [InlineData("wheel")]
    public void WhatIsSaidOfABoosterGoesWithTheNextTap(string next)
    {
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        var booster = ShopController.Instance!.Node.FindAll<ItemShopBoost>().First(static row => row.FindFirst<TextButton>() is not null);
        Tap(booster, 1);
        Assert.Single(Said());
        Node goal = next switch
        {
            "price" => booster.FindFirst<TextButton>()!,
            "tab" => ShopController.Instance.Node.FindFirst<TabCard>()!.Tabs[0],
            _ => booster,
        };
        if (next == "wheel") App.Stage.Input.Wheel(goal.StagePosition, -1);
        else App.Stage.Input.Tap(goal.StagePosition);
        Step(0.5f);
        Assert.Empty(Said());

        static IEnumerable<UIWarningHandle> Said() => App.Stage.Root.FindAll<UIWarningHandle>().Where(static bubble => bubble.Node.IsAwake);
    }

    [Fact]
    public void TheGiftOfAFirstPurchaseFliesToItsCountersOnce()
    {
        (DataManager.m_DataCurrency.TotalPurchases, DataManager.m_DataCurrency.FPE_CONFIRM) = (2, "1");
        UIController.Instance.InitFirstPurchaseEvent();
        Step(1);
        var claim = App.Stage.Root.FindFirst<FirstPurchaseController>()!.Node.FindAll<TextButton>().Last();
        claim.Tap();
        claim.Tap();
        Step(0.6f);
        Assert.NotEqual("0", ((CurrencyBar)MiniTopbar.Instance!.imgGem.Parent!).Text);
        Step(2);
        Assert.Equal((50, null, null), (GameConstan.GetGem(), App.Stage.Root.FindFirst<FirstPurchaseController>(), BoxReward2020.Instance));
    }

    /// <summary>From the invitation to the store and back, by a letter to the gift. Some payments come when he is back. Then the map goes on.</summary>
    [Theory]
    [InlineData(0.4f)]
    [InlineData(10)]
    public void AFirstPurchaseLeadsToItsGift(float delay)
    {
        (PracticeStore.Instance.Delay, GameConstan.MailSupport) = (delay, "chef@zestova.example");
        var isOver = false;
        UIController.Instance.InitFirstPurchaseEvent();
        App.Stage.Root.FindFirst<FirstPurchaseController>()!.Closed += () => isOver = true;
        Step(1);
        Tap(Button(), 2);
        Tap(ShopController.Instance!.Node.FindFirst<ItemShopBundle>()!.FindFirst<TextButton>(), 1);
        Pay(3);
        CloseBoxes(1);
        Step(5);
        Tap(ShopController.Instance.Node.FindFirst<Panel>()!.Close, 5);
        CloseBoxes(2);
        var gems = GameConstan.GetGem();
        foreach (var word in (string[])["2_Btn_Claim", "3_Btn_Claim"])
        {
            Assert.Equal((Texts.Of($"First Purchase Event/FPE{word}"), false), (Button().Label.Text, isOver));
            Tap(Button(), 4);
        }
        Assert.Equal((gems + 50, true), (GameConstan.GetGem(), isOver));

        static TextButton Button() => App.Stage.Root.FindFirst<FirstPurchaseController>()!.Node.FindAll<TextButton>().Last();
    }

    [Fact]
    public void GemsThatWereBoughtBuyNothingByThemselves()
    {
        GameConstan.AddHeart(-2, "");
        UIController.Instance.InitPopupHeart();
        Step(1);
        BuyLife();
        Tap<ShopAI>();
        Tap<PracticePurchase>();
        Step(2);
        App.Stage.Root.FindFirst<RewardIAP2020>()!.Close();
        Step(3);
        Assert.Null(App.Stage.Root.FindFirst<ShopAI>());
        Assert.Equal((3, 20), (GameConstan.GetHeart(), GameConstan.GetGem()));
        BuyLife();
        Assert.Equal((4, 10), (GameConstan.GetHeart(), GameConstan.GetGem()));
    }

    /// <summary>Many packs of gems bring unlimited lives, too.</summary>
    [Fact]
    public void WhoeverComesBackWithUnlimitedLivesIsSoldNoMore()
    {
        GameConstan.AddHeart(-2, "");
        AddGems(100);
        UIController.Instance.InitPopupHeart();
        Step(1);
        GameConstan.AddInfinityHeart(60);
        Step(2);
        Assert.Contains(App.Stage.Root.FindFirst<PopupHeart>()!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Goods/EndlessLives"));
        Tap<PopupHeart>();
        Assert.Equal((3, 100), (GameConstan.GetHeart(), GameConstan.GetGem()));
    }

    [Fact]
    public void ALifeForAVideoIsNotLostToOneThatGrowsBackMeanwhile()
    {
        GameConstan.AddHeart(-1, "");
        UIController.Instance.InitPopupHeart();
        Step(1);
        Tap(App.Stage.Root.FindFirst<PopupHeart>()!.Node.FindAll<TileButton>().First(), 1);
        Time.Advance(TimeSpan.FromMinutes(30));
        Step(3);
        Assert.Equal((5 + VideoOffer.Life.Reward, true), (GameConstan.GetHeart(), BoxReward2020.Instance is not null));
    }

    [Theory]
    [InlineData(0, "Res1_0_14")]
    [InlineData(7, "Res2_3_7")]
    public void BoostersAreBoughtAfterTheLevelPlayedLastOrBeforeTheOneToPlayNext(int played, string name)
    {
        (GameSetting.IDRestaurant, GameSetting.Num_LevelsTmp) = (2, played);
        AddGems(100);
        UIController.Instance.Node.AddChild(new ItemShopBoost(Booster.DoubleCoins, 500)).FindFirst<TextButton>()!.Tap();
        Assert.Contains($" Last_Level_Played={name} ", LocalTrace.Recent.Last(static line => line.Name == "Buy_Boost").ToString(), StringComparison.Ordinal);
    }

    /// <summary>He may own some, and must be able to use them.</summary>
    [Fact]
    public void ABoosterThatWasExplainedStaysOpenWhenNewerTablesBringItLater()
    {
        Table.BoostShop[Booster.DoubleCoins].LevelUnlock = 30;
        Assert.NotNull(UIController.Instance.Node.AddChild(new ItemShopBoost(Booster.DoubleCoins, 500)).FindFirst<TextButton>());
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialBoot3);
        Assert.Null(UIController.Instance.Node.AddChild(new ItemShopBoost(Booster.DoubleCoins, 500)).FindFirst<TextButton>());
    }

    /// <summary>Columns: seconds until the second tap, and how far beside the first it lands.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.2, 17)]
    [InlineData(0.45, 0)]
    public void ADoubleClickOnTheGiftTakesItOnceAndBuysNothing(float pause, float beside)
    {
        DataManager.SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 0);
        var before = BoosterRow.Owned(Booster.Cupcake);
        GameData.OnSetLevelUnlock(1, 40);
        AddGems(100);
        var gift = UIController.Instance.Node.AddChild(new ItemShopBoost(Booster.Cupcake, 500)).FindFirst<TextButton>()!;
        Step();
        var place = Middle(gift);
        App.Stage.Input.Tap(place);
        if (pause > 0) Step(pause);
        App.Stage.Input.Tap(place + new Vector2(beside, 0));
        Step();
        Assert.Equal((before + 3, 100), (BoosterRow.Owned(Booster.Cupcake), GameConstan.GetGem()));
    }

    /// <summary>Two quick taps on one booster buy it once. One on the next buys that, too.</summary>
    [Fact]
    public void WhoeverHasBoughtSomethingBuysTheNextAtOnce()
    {
        AddGems(100);
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        var prices = ShopController.Instance!.Node.FindAll<ItemShopBoost>()
            .Select(static row => row.FindFirst<TextButton>())
            .OfType<TextButton>()
            .Select(Middle)
            .ToArray();
        Assert.Equal([true, false, true], ((int[])[0, 0, 1]).Select(IsBought).ToArray());

        bool IsBought(int price)
        {
            var gems = GameConstan.GetGem();
            App.Stage.Input.Tap(prices[price]);
            Step(0.2f);
            return GameConstan.GetGem() < gems;
        }
    }

    /// <summary>
    /// Whoever comes back from another window by a click on a price wanted the game, not the goods. The next click buys.
    /// Nor did he want the day's present, which can be doubled.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public unsafe void TheClickThatBringsTheWindowBackTakesNothing(bool isPresent)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        AddGems(100);
        if (isPresent) Templates.Create("Prefabs/DailyBonus", UIController.Instance.Node);
        else StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        var button = Middle(isPresent ? ButtonOf("Clam")! : ShopController.Instance!.Node.FindAll<ItemShopBoost>()[0].FindFirst<TextButton>()!);
        var taken = new List<bool>();
        var player = UIController.Instance.Node;
        player.After(0.5f, () =>
        {
            var back = new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } };
            SDL3.SDL_PushEvent(&back);
            App.Stage.Input.Tap(button);
        });
        player.After(1.5f, () =>
        {
            Look();
            App.Stage.Input.Tap(button);
        });
        player.After(2, () =>
        {
            Look();
            window.IsClosing = true;
        });
        Assert.True(window.Run());
        Assert.Equal([false, true], taken);

        void Look() => taken.Add(isPresent ? !LoginBonus.IsDue : GameConstan.GetGem() < 100);
    }

    /// <summary>He comes back to a shift that is nearly lost, by a click that only brings the window back. Then he gives up with a key.</summary>
    [Fact]
    public unsafe void WhoeverIsBackCanCloseTheOfferToGoOnWithAKey()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Templates.Prepare("UI/Gameplay/UIChance", "");
        Templates.Create("UI/Gameplay/UIChance", UIController.Instance.Node);
        Step(2);
        var player = UIController.Instance.Node;
        player.After(0.5f, () =>
        {
            App.Stage.Input.Tap(new Vector2(0, 300));
            var back = new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } };
            SDL3.SDL_PushEvent(&back);
        });
        player.After(1.5f, static () =>
        {
            var escape = new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } };
            SDL3.SDL_PushEvent(&escape);
        });
        var isOpen = true;
        player.After(2, () => (isOpen, window.IsClosing) = (ContinueOffer.Open is not null, true));
        Assert.True(window.Run());
        Assert.False(isOpen);
    }

    private static int VideosLeft() => ConnectDB.FreeVideo(VideoOffer.FreeGems.Row).Quantity;

    private void BuyLife() => Tap(App.Stage.Root.FindFirst<PopupHeart>()!.Node.FindAll<TileButton>().Last(), 1.5f);

    /// <summary>The first button of a screen, which sells.</summary>
    private void Tap<T>() where T : UIPopup
    {
        Tap(App.Stage.Root.FindFirst<T>()!.Node.FindAll<Button>().First(static button => button is TextButton or TileButton), 1.5f);
    }
}
