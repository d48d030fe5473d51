namespace Zestova.Game.Tests.Kit;

public sealed class MiniTopbarTest : GameTest
{
    private static string Shown => string.Concat(
        MiniTopbar.Instance?.imgCoin.Parent!.Y < 0 ? "coins " : "",
        MiniTopbar.Instance?.imgGem.Parent!.Y < 0 ? "gems " : "",
        TopBarMap.Instance!.Showing ? "map" : "").TrimEnd();

    [Fact]
    public void CountersBelongToTheirPopupWhicheverClosesFirst()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        App.Stage.Root.FindFirst<LevelScreen>()?.HidePopup();
        Step(1);
        Assert.Equal("map", Shown);

        UIController.Instance.InitPopupHeart();
        Step(0.2f);
        // The map's leave first.
        Assert.Equal(0, MiniTopbar.Instance!.imgGem.Parent!.Zoom);
        Step(1);
        Assert.Equal("gems", Shown);
        var alone = MiniTopbar.Instance.imgGem.StagePosition.X;
        UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        App.Stage.Root.FindFirst<PopupHeart>()!.HidePopup();
        Step(1);
        Assert.Equal("coins gems", Shown);
        Assert.Equal(alone, MiniTopbar.Instance.imgCoin.StagePosition.X);
        Assert.True(MiniTopbar.Instance.imgGem.StagePosition.X > alone + 190);

        // One popup leads to the next.
        App.Stage.Root.FindFirst<PopupUpgrade>()!.Hide();
        Step(0.2f);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        Assert.Equal("coins gems", Shown);
        App.Stage.Root.FindFirst<PopupUpgrade>()!.HidePopup();
        Step(1);
        Assert.Equal("map", Shown);

        // What the first one needs comes back with it.
        UIController.Instance.InitPopupHeart();
        Step(1);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        App.Stage.Root.FindFirst<PopupUpgrade>()!.HidePopup();
        Step(1);
        Assert.Equal(("gems", alone), (Shown, MiniTopbar.Instance.imgGem.StagePosition.X));
    }

    /// <summary>Also when it opens in the very frame in which the counters of the last one leave.</summary>
    [Fact]
    public void TheMapsBarsComeBackWheneverTheNextBoxOpens()
    {
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        for (var frames = 1; frames <= 30; frames++)
        {
            foreach (var pause in (float[])[frames / 60f, 0.6f])
            {
                BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
                Step(0.1f);
                BoxReward2020.Instance!.HidePopup();
                Step(pause);
            }
            Assert.Equal((frames, "map"), (frames, Shown));
        }
    }

    [Fact]
    public void TheMapsOwnCountersWaitForWhatABoxBrings()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(14);
        AddCoins(-GameConstan.GetCoin());
        DataManager.m_DataCurrency.TotalCard = 2;
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        App.Stage.Root.FindFirst<LevelScreen>()?.HidePopup();
        Step(1);
        var boosters = DataManager.m_DataCurrency.TotalBoost();
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Coins, 70), (REWARD_TYPE.Card, 1), (REWARD_TYPE.Cupcake, 3)], ""));
        Step(3);
        Assert.Equal(("map", $"0 2 {boosters}"), (Shown, Numbers()));
        BoxReward2020.Instance!.Close();
        Step();
        // Another button has changed meanwhile: all look again.
        EventDispatcher.Instance.Dispatch(EventName.UpdateTextGembtnPiggy);
        Step(0.3f);
        Assert.Equal($"0 2 {boosters}", Numbers());
        Step(2);
        Assert.Equal(("map", $"70 3 {boosters + 3}"), (Shown, Numbers()));

        static string Numbers() => string.Join(' ',
            ((Node[])[TopBarMap.Instance!.imgCoins.Parent!, TopBarMap.Instance.imgCard.Parent!, ButtonMap.Instance!.Find("backpack")!])
                .Select(static counter => counter.FindAll<Label>().First(static label => label.IsAwake).Text));
    }

    /// <summary>No button there takes boosters: a backpack comes for them, where the lucky wheel's button stands.</summary>
    [Theory]
    [InlineData(0, "map")]
    [InlineData(3, "gems")]
    public void TheGardenMakesWayWhereABackpackComes(int boosters, string shown)
    {
        WorldMapScene.PlayedUpTo(30);
        Scenes.Open(AreaDoor.Garden);
        Step(3);
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5), (REWARD_TYPE.Cupcake, boosters)]);
        Step(1);
        Assert.Equal(shown, Shown);
        BoxReward2020.Instance!.Hide();
        Step(1);
        Assert.Equal("map", Shown);
    }

    /// <summary>
    /// A letter brings coins of the first world to somebody who is in the second one.
    /// Or he won or bought them there, and sees them only here.
    /// </summary>
    [Theory]
    [InlineData("letter")]
    [InlineData("won")]
    [InlineData("bought")]
    public void CoinsOfAnotherWorldDoNotTouchTheCounter(string from)
    {
        const int Won = 70;
        WorldMapScene.PlayedUpTo(20, 2);
        MoreTutorialBase.SkipAll();
        GameSetting.isFirstTimeLoginGame = false;
        DataManager.GetDataWorld(2).Coins = 500;
        GameSetting.IDWorldMap = 1;
        var first = GameConstan.GetCoin();
        if (from == "won") Tournament.Won(Rewards.Grant([(REWARD_TYPE.Coins, Won)], "Event"));
        if (from == "bought") Payments.Keep("late", new Order("", 1, "", [(REWARD_TYPE.Coins, Won)], 0));
        Scenes.Open(GameConstan.id_map2);
        Step(3);
        if (from == "letter") Mails.Arrived(APIUserClaimGift.Grant([new GameRewardItem((int)REWARD_TYPE.Coins, Won)]));
        List<string> told = [], shown = [];
        for (var tenth = 0; tenth < 80; tenth++)
        {
            Step(0.1f);
            told.Add(((CurrencyBar)TopBarMap.Instance!.imgCoins.Parent!).Text);
            shown.AddRange(App.Stage.Root.FindAll<ItemRewardPopup>().Select(static cell => cell.Face.Source));
            Assert.Null(App.Stage.Root.FindFirst<CoinGemEffect>());
            if (tenth % 20 == 19) BoxReward2020.Instance?.Close();
        }
        Assert.Equal((first + Won, null), (GameConstan.GetCoin(1), BoxReward2020.Instance));
        Assert.Equal(["500", CoinPicture.In(1)], told.Distinct().Concat(shown.Distinct()));
        Assert.Equal("map/counter-coin-2", ((Picture)TopBarMap.Instance!.imgCoins).Source);
    }

    /// <summary>They are counted above, and on the button of the list.</summary>
    [Fact]
    public void BothCountersOfTheGardenWaitForCards()
    {
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.TotalCard = 2;
        Scenes.Open(AreaDoor.Garden);
        Step(3);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Card, 3)], "test"));
        Step(2);
        Assert.Equal(["2", "2"], Cards());
        CloseBoxes(1);
        Assert.Equal(["5", "5"], Cards());

        static string[] Cards() =>
        [
            ((CurrencyBar)TopBarMap.Instance!.imgCard.Parent!).Text,
            App.Stage.Root.FindAll<Button>().First(static button => button.Name == "List").FindFirst<Label>()!.Text,
        ];
    }

    /// <summary>On the map it waits for its box. In the garden none opens for it.</summary>
    [Theory]
    [InlineData(true, 15)]
    [InlineData(false, 10)]
    public void WhatComesLateIsCountedWhereNoBoxShowsIt(bool isInGarden, int shown)
    {
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.Gems = 10;
        Scenes.Open(isInGarden ? AreaDoor.Garden : GameConstan.id_map1);
        Step(3);
        Unseen.Add(Rewards.Grant([(REWARD_TYPE.Gems, 5)], "test"));
        Step(1);
        Assert.Equal($"{shown}", ((CurrencyBar)TopBarMap.Instance!.imgGems.Parent!).Text);
        // Nor does it count when the player comes back before he has seen it.
        Scenes.Open(isInGarden ? AreaDoor.Garden : GameConstan.id_map1);
        Step(0.1f);
        Assert.Equal($"{shown}", ((CurrencyBar)TopBarMap.Instance!.imgGems.Parent!).Text);
    }

    /// <summary>
    /// The counter rises once, when it flies out of its box.
    /// In the garden the box of a purchase opens at once, after the one that is open.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("Prefabs/Setting", true)]
    [InlineData("Prefabs/BoxReward", true)]
    [InlineData("Prefabs/BoxReward", false)]
    [InlineData("Prefabs/BoxReward", true, true)]
    public void WhatComesLateIsCountedOnce(string open, bool isNoted, bool isInGarden = false)
    {
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.Gems = 10;
        Scenes.Open(isInGarden ? AreaDoor.Garden : GameConstan.id_map1);
        Step(3);
        if (open.Length > 0) Templates.Create(open, UIController.Instance.Node);
        Step(1.5f);
        var seen = new List<string>();
        var paid = Rewards.Grant([(REWARD_TYPE.Gems, 5), (REWARD_TYPE.HeartIntiny, 30)], "test");
        var gift = isNoted ? Unseen.Add(paid) : null;
        if (isInGarden) gift!.Show();
        if (!isNoted) BoxReward2020.Show(paid);
        for (var frame = 1; frame < 720; frame++)
        {
            Step();
            if (frame % 60 == 0 && UIController.Instance.Newest is UIPopup { IsClosing: false } window) window.Close();
            var inView = MiniTopbar.Instance is { imgGem.Parent: { Y: < 0 } above }
                ? above
                : TopBarMap.Instance!.Showing ? TopBarMap.Instance.imgGems.Parent : null;
            if (inView is CurrencyBar gems && gems.Text != seen.LastOrDefault()) seen.Add(gems.Text);
        }
        Assert.Equal("10 11 12 13 14 15", string.Join(' ', seen));
    }

    /// <summary>It was paid before: whatever ends its way, nothing of it gets stuck there.</summary>
    [Theory]
    [InlineData("window", 0)]
    [InlineData("window", 0.1f)]
    [InlineData("scene", 0)]
    [InlineData("scene", 0.1f)]
    [InlineData("game", 0.1f)]
    public void WhatNeverLandsIsCountedAllTheSame(string end, float flown)
    {
        Restart(Folder);
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.Gems = 10;
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Gems, 5), (REWARD_TYPE.Cupcake, 3)], "test"));
        Step(3);
        if (flown > 0) BoxReward2020.Instance!.Close();
        Step(flown);
        if (end == "window") BoxReward2020.Instance!.Hide();
        if (end == "game") Restart(Folder);
        // Without them every booster would be new now, and a present.
        ConnectDB.LoadDataGame();
        if (end != "window") Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Equal(("15", 0), (((CurrencyBar)TopBarMap.Instance!.imgGems.Parent!).Text, OnItsWay.Boosters));
    }

    /// <summary>Two presents come one after the other.</summary>
    [Fact]
    public void ACounterDoesNotBlinkBeforeTheNextBox()
    {
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(2);
        BoxReward2020.Instance!.HidePopup();
        for (var frame = 0; frame < 60; frame++)
        {
            Step(1 / 60f);
            var gems = MiniTopbar.Instance!.imgGem.Parent!;
            Assert.Equal((frame, true, 1), (frame, gems.Y < 0, gems.Zoom));
        }
    }

    /// <summary>The coins of a video come over the upgrades, which count gems, too.</summary>
    [Fact]
    public void ACounterThatIsThereStaysBesideWhatABoxBrings()
    {
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        BoxReward2020.Show([(REWARD_TYPE.Coins, 5)]);
        Step(1);
        Assert.Equal("coins gems", Shown);
    }

    /// <summary>Over the store, where coins and gems are counted.</summary>
    [Fact]
    public void CountersThatAreThereStay()
    {
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        UIController.Instance.InitShopAI(20);
        Step(1);
        Assert.Equal((true, true), (MiniTopbar.Instance!.imgCoin.Parent!.Y < 0, MiniTopbar.Instance.imgGem.Parent!.Y < 0));
        App.Stage.Root.FindFirst<ShopAI>()!.Close();
        BoxReward2020.Show([(REWARD_TYPE.HeartIntiny, 30)]);
        Step(1);
        Assert.Equal(
            (true, true, true),
            (MiniTopbar.Instance.imgCoin.Parent!.Y < 0, MiniTopbar.Instance.imgGem.Parent!.Y < 0, MiniTopbar.Instance.imgHeart.Parent!.Y < 0));
    }

    /// <summary>The store takes the place of an offer, and comes to the front where it lay behind another window.</summary>
    [Theory]
    [InlineData(true, "offer", true, TAB_IAP.BUNDLES)]
    [InlineData(true, "offer", false, TAB_IAP.GEM)]
    [InlineData(false, "offer", false, TAB_IAP.GEM)]
    [InlineData(true, "lives", false, TAB_IAP.GEM)]
    [InlineData(false, "upgrades", true, TAB_IAP.BUNDLES)]
    public void ACounterLeadsToItsPartOfTheStore(bool isStoreOpen, string window, bool isCoins, TAB_IAP tab)
    {
        if (isStoreOpen) StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        if (window == "offer") UIController.Instance.InitShopAI(20);
        if (window == "lives") UIController.Instance.InitPopupHeart();
        if (window == "upgrades") UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        Tap(isCoins ? MiniTopbar.Instance!.imgCoin : MiniTopbar.Instance!.imgGem, 1);
        Assert.Equal((int)tab, ShopController.Instance!.Node.FindFirst<TabCard>()!.Shown);
        Assert.Same(ShopController.Instance, UIPopup.InFront);
        Assert.Null(App.Stage.Root.FindFirst<ShopAI>());
    }

    /// <summary>In the store nothing could be bought before the box has gone.</summary>
    [Fact]
    public void ATapOnACounterAboveABoxGoesOnWithTheBox()
    {
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(3);
        Tap(MiniTopbar.Instance!.imgGem, 2);
        Assert.Equal((null, null), (BoxReward2020.Instance, ShopController.Instance));
    }

    /// <summary>Columns: how many he has lost since it came, and what stands there before it lands and afterwards.</summary>
    [Theory]
    [InlineData(0, "3", "4")]
    [InlineData(4, "0", "0")]
    public void ALifeCountsWhenItHasLanded(int lost, string before, string after)
    {
        GameConstan.AddHeart(-2, "test");
        var paid = Rewards.Grant([(REWARD_TYPE.Heart, 1)], "test");
        GameConstan.AddHeart(-lost, "test");
        BoxReward2020.Show(paid);
        Step(1.5f);
        var bar = (CurrencyBar)MiniTopbar.Instance!.imgHeart.Parent!;
        Assert.Equal((true, before), (bar.Y < 0, bar.Text));
        CloseBoxes(1);
        Assert.Equal(after, bar.Text);
    }

    /// <summary>They came in the middle of a shift, and one of them was used there.</summary>
    [Fact]
    public void NothingIsMissingFromABackpackBeforeBoostersLand()
    {
        foreach (var type in Enum.GetValues<BOOST_TYPE>()) DataManager.m_DataCurrency.SetBooster(type, 0);
        var paid = Rewards.Grant([(REWARD_TYPE.DoubleCoins, 3)], "test");
        DataManager.m_DataCurrency.Boost3--;
        BoxReward2020.Show(paid);
        Step(3);
        BoxReward2020.Instance!.Close();
        Step();
        var number = BoxReward2020.Instance.Node.FindFirst<Backpack>()!.FindFirst<Label>()!;
        Assert.Equal("0", number.Text);
        Step(0.9f);
        Assert.Equal("2", number.Text);
    }

    /// <summary>Columns: minutes of unlimited lives that he has already, and what stands at the heart while the gift is closed.</summary>
    [Theory]
    [InlineData(0, "5")]
    [InlineData(30, "29:")]
    public void AnHourOfLivesBeginsWhenItHasLanded(int before, string shown)
    {
        if (before > 0) GameConstan.AddInfinityHeart(before);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.HeartIntiny, 60)], "test"));
        Step(1.5f);
        var bar = (CurrencyBar)MiniTopbar.Instance!.imgHeart.Parent!;
        Assert.StartsWith(shown, bar.Text, StringComparison.Ordinal);
        CloseBoxes(1);
        Assert.StartsWith(before > 0 ? "01:29:" : "59:", bar.Text, StringComparison.Ordinal);
    }

    /// <summary>It was paid when the restaurant opened.</summary>
    [Fact]
    public void WhatARestaurantBringsCountsWhenItHasLanded()
    {
        NewRestaurant.Show(3, Rewards.Grant([(REWARD_TYPE.Coins, 500)], "test"));
        Step(1);
        var bar = (CurrencyBar)MiniTopbar.Instance!.imgCoin.Parent!;
        Assert.Equal("0", bar.Text);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(0.6f);
        Assert.NotEqual("0", bar.Text);
    }
}
