using Zestova.Game.Tests.Tutorials;

namespace Zestova.Game.Tests.Upgrades;

/// <summary>The upgrade screen, by taps.</summary>
public sealed class PopupUpgradeTest : TutorialTest
{
    [Fact]
    public void TheChefLeadsThroughTwoUpgradesBeforeTheThirdLevel()
    {
        StartAgain(3, static () => (GameSetting.isFirstTimeLoginGame, GameSetting.Num_LevelsTmp, DataManager.GetDataWorld(1).Coins) = (false, 2, 300));
        Assert.NotNull(LevelScreen.instance);
        Follow();
        Step(1);
        var paid = PriceOf(2) + PriceOf(9);
        Assert.Equal((3, 3, 300 - paid), (DataManager.GetItemUpgradeData(1, 2), DataManager.GetItemUpgradeData(1, 9), GameConstan.GetCoin()));
        Assert.Equal((null, null), (PopupUpgrade.Instance, LevelScreen.instance));
        Assert.True(TopBarMap.Instance!.Showing);
        Assert.Empty(Complaints);
    }

    /// <summary>Whoever has found the upgrades before the chef could point at their button isn't sent there again.</summary>
    [Fact]
    public void TheChefBeginsWhereThePlayerIs()
    {
        StartAgain(3, static () => DataManager.GetDataWorld(1).Coins = 300);
        ManageLevel.Instance!.Drag_Level[2].Tap();
        while (LevelScreen.instance is null) Step();
        Step(0.35f);
        App.Stage.Input.Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS)!.StagePosition);
        while (Tutorial.AskedFor is null) Step();
        Assert.Equal((true, PosTarget.ItemUpgrade), (PopupUpgrade.Instance is not null, Tutorial.Target));
        Follow();
        Assert.Empty(Complaints);
    }

    /// <summary>He needs coins for both upgrades of his lesson.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void TheChefTeachesWhoStillHasTheCoinsWhenHeComes(int missing, bool teaches)
    {
        StartAgain(9);
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialUpgrade);
        DataManager.GetDataWorld(1).Coins = 3000;
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        DataManager.GetDataWorld(1).Coins = PriceOf(2) + PriceOf(9) - missing;
        // What he begins with is on the other tab, behind something that the player looks at.
        App.Stage.Root.FindFirst<TabCard>()!.Show(1);
        Tap(App.Stage.Root.FindAll<ItemUpgradeBase>().First(), 1);
        Assert.Equal(teaches, Tutorial.isTutorial);
        Follow();
        Assert.Equal((teaches, teaches), (KitchenItems.Find(1, 2)!.IsComplete, KitchenItems.Find(1, 9)!.IsComplete));
    }

    /// <summary>Whoever has bought something before the chef could speak isn't made to spend his coins on that lesson some levels later.</summary>
    [Fact]
    public void TheChefDoesNotTeachWhoeverHasUpgradedSomethingByHimself()
    {
        StartAgain(3, static () => DataManager.GetDataWorld(1).Coins = 0);
        DataManager.GetDataWorld(1).Coins = PriceOf(2) + PriceOf(9);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        Tap(PositionTarget.Find(PosTarget.ItemUpgrade), 0.2f);
        ((Button)PositionTarget.Find(PosTarget.ClickUpgrade)!).Tap();
        Assert.Equal((PriceOf(9), false), (GameConstan.GetCoin(), Tutorial.isTutorial));
        PopupUpgrade.Instance!.Close();
        Step(1);

        DataManager.GetDataWorld(1).UnlockState = 9;
        DataManager.GetDataWorld(1).Coins = 3000;
        ShowUpgrades(1);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>Just before the chef begins, quick hands close what he would talk about: he doesn't hold up the game for it.</summary>
    [Theory]
    [InlineData(TypeMoreTutorial.TutorialUpgrade)]
    [InlineData(TypeMoreTutorial.TutorialUpgradeDone)]
    public void TheChefDoesNotTalkAboutWhatHasClosed(TypeMoreTutorial lesson)
    {
        StartAgain(9);
        MoreTutorialBase.Forget(lesson);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        if (lesson == TypeMoreTutorial.TutorialUpgradeDone) ManageUpgrade.Buy(machine, 0, 0);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.85f);
        if (lesson == TypeMoreTutorial.TutorialUpgradeDone) App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        App.Stage.Input.Press(Key.Escape);
        Step(0.5f);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>He waits until the next time; and the question has lost nothing of what it asks about.</summary>
    [Fact]
    public void TheChefLeavesAQuestionAlone()
    {
        StartAgain(9);
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialUpgrade);
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (130, 50);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        InfoUpgrade.Instance!.OnClickUpgradeButton();
        Step(1);
        ConvertCoinToGem.Instance!.OnUpgrade();
        Assert.Equal((2, 0), (KitchenItems.Find(1, 1)!.Level, GameConstan.GetCoin()));
    }

    /// <summary>With the player's own gems: whoever has too few isn't asked.</summary>
    [Theory]
    [InlineData(5, 3, 3)]
    [InlineData(1, 2, 1)]
    public void TheChefShowsHowGemsBringAnUpgradeNow(int gems, int level, int gemsLeft)
    {
        StartAgain(9);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADEDONE, 0);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (machine.Next!.Price, gems);
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        Tap(ButtonOf("Upgrade/Button"), 1);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Step(1);
        Assert.Equal((level, 0, gemsLeft), (machine.Level, GameConstan.GetCoin(), GameConstan.GetGem()));
        Assert.Equal(level == 2 ? typeof(PopupUpgrade) : null, UIController.Instance.Newest?.GetType());
        Assert.Empty(Complaints);
    }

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

    /// <summary>Half of the time that is left is gone; the last half hour goes at once. Whoever lacks the gems for that is told.</summary>
    [Fact]
    public void VideosBringWhatIsOnItsWaySooner()
    {
        StartAgain(9);
        Services.Add(new SkeletonIRVExample());
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        TimedUpgrades.Start(machine, new TableUpgrade { TimeWait = 3600 });
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        DataManager.m_DataCurrency.Gems = 0;
        Tap(PositionTarget.Find(PosTarget.BtnGetNow), 1);
        Assert.IsType<ShopAI>(UIController.Instance.Newest).Close();
        Step(1);
        TapVideo("Upgrade/btn_watchvideo");
        Assert.Equal((2, true), (machine.Level, TimedUpgrades.Of(machine) is { Left: > 1700 and < 1800 }));
        TapVideo("Upgrade/btn_GetNow");
        Assert.Equal((3, null), (machine.Level, InfoUpgrade.Instance));
        Assert.IsType<ItemUpgradeDone>(UIController.Instance.Newest);

        void TapVideo(string word)
        {
            var video = ButtonWith("ui/video")!;
            Assert.Equal(Texts.Of(word), video.FindFirst<Label>()!.Text);
            Tap(video, 7);
        }
    }

    /// <summary>The level counts on one thing, the chef would buy another first.</summary>
    [Fact]
    public void TheTipLiesOnWhatTheLevelHasAdvised()
    {
        StartAgain(63);
        DataManager.SetLevelStage(1, 63, 2);
        LevelStart.Choose(63);
        UIController.Instance.InitLevelScreen();
        Step(1);
        while (NeededUpgrades.OfChosenLevel is { } same && same == LikedBeside(same)) same.Raise();
        var needed = NeededUpgrades.OfChosenLevel!;

        UIController.Instance.OnShowUpgrade();
        Step(1);
        Assert.Equal(needed, Tip());

        // Then the level needs no more, and the chef says what he likes best.
        while (NeededUpgrades.OfChosenLevel is { } more) more.Raise();
        PopupUpgrade.Instance!.UpdateItem(needed);
        Assert.Null(Tip());
        Step(1);
        Assert.Equal(LikedBeside(needed), Tip());

        static KitchenItem? LikedBeside(KitchenItem item) => PopupUpgrade.Recommended(KitchenItems.Of(item.Restaurant)
            .Where(other => (other.Kind == ItemKind.Goods) == (item.Kind == ItemKind.Goods)));
    }

    /// <summary>The list is open behind the chef while he explains the van.</summary>
    [Fact]
    public void TheLessonAboutDeliveriesLeavesTheTipWhereTheLevelWantsIt()
    {
        StartAgain(63);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADEDONE, 0);
        LevelStart.Choose(63);
        UIController.Instance.InitLevelScreen();
        Step(1);
        var machine = KitchenItems.Of(GameSetting.IDRestaurant).First(static item => item.Kind != ItemKind.Goods);
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (machine.Next!.Price, machine.Next.Price2);
        UIController.Instance.OnShowUpgrade();
        Step(1);
        PopupUpgrade.Instance!.ClickTabCook();
        App.Stage.Root.FindAll<ItemUpgradeBase>().Single(cell => cell.Item == machine).Tap();
        Step(1);
        Tap(ButtonOf("Upgrade/Button"), 1);
        Assert.True(Tutorial.isTutorial);
        Follow();
        InfoUpgrade.Instance!.Close();
        Step(1);
        // It lies on the other tab.
        Assert.Equal(ItemKind.Goods, NeededUpgrades.OfChosenLevel?.Kind);
        Assert.Null(Tip());
    }

    [Fact]
    public void WhatIsOnItsWayStillTellsWhatItWillBring()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        Assert.True(ManageUpgrade.Buy(machine, 0, 0));
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        Assert.Contains(InfoUpgrade.Instance!.FindAll<Label>(), static label => label.Text == Texts.Of("Up10"));
    }

    [Fact]
    public void WhatIsOnItsWayComesThoughTheGameIsClosedAndIsToldOnce()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        Assert.True(ManageUpgrade.Buy(machine, machine.Next!.Price, 0));
        // It is the last one.
        foreach (var other in KitchenItems.Of(1).Where(other => other != machine))
        {
            while (!other.IsComplete) other.Raise();
        }
        App.Preferences.Flush();

        Time.Advance(TimeSpan.FromMinutes(9));
        StartAgain(9);
        Assert.Equal((2, null, false), (machine.Level, App.Stage.Root.FindFirst<ItemUpgradeDone>(), SaysMax()));
        Time.Advance(TimeSpan.FromMinutes(1));
        StartAgain(9);
        Assert.Equal((3, true), (machine.Level, SaysMax()));
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());
        StartAgain(9);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());

        static bool SaysMax() => App.Stage.Root.FindFirst<BtnUpgradeManage>()!.FindFirst<Label>()!.IsActive;
    }

    /// <summary>The map was open all the while and hadn't told of them. Then the game ends in the middle of the shift, and begins with a wrong date.</summary>
    [Fact]
    public void WhatHasComeIsInTheNextShiftAndIsToldAfterwards()
    {
        StartAgain(9);
        KitchenItem[] items = [KitchenItems.Find(1, 1)!, KitchenItems.Find(1, 3)!];
        foreach (var item in items) TimedUpgrades.Start(item, new TableUpgrade { TimeWait = 60 });
        Time.Advance(TimeSpan.FromMinutes(1));
        Assert.True(LevelStart.Choose(9));
        LevelStart.Play();
        Assert.Equal([2, 2], items.Select(static item => item.Level));
        App.Preferences.Flush();
        Time.AdjustTime(Time.GetUtcNow().AddSeconds(-30));
        StartAgain(9, static () => Texts.Language = "German");
        foreach (var item in items)
        {
            var told = App.Stage.Root.FindFirst<ItemUpgradeDone>()!;
            Assert.Contains(told.Node.FindAll<Label>(), label => label.Text == Texts.Of(item.Term));
            told.Close();
            Step(1);
        }
        Assert.Equal((0, null), (TimedUpgrades.All().Count, App.Stage.Root.FindFirst<ItemUpgradeDone>()));
        Assert.Equal([2, 2], items.Select(static item => item.Level));
    }

    /// <summary>The player is just asked for something else.</summary>
    [Fact]
    public void TwoThatComeTogetherAreToldOneAfterTheOtherWhenThereIsTime()
    {
        StartAgain(9);
        KitchenItem[] items = [KitchenItems.Find(1, 1)!, KitchenItems.Find(1, 2)!];
        for (var i = 0; i < 2; i++) TimedUpgrades.Start(items[i], new TableUpgrade { TimeWait = 4 + i });
        ShowUpgrades(1);
        UIController.Instance.InitPopupConvertCoinToGem(100, 1);
        Step(5);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());
        ConvertCoinToGem.Instance!.Close();
        Step(2);
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Equal((0, null), (TimedUpgrades.All().Count, PopupUpgrade.Instance));
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Equal((null, null), (App.Stage.Root.FindFirst<ItemUpgradeDone>(), PopupUpgrade.Instance));
    }

    /// <summary>
    /// The player has opened the upgrades himself: no level follows, however many have come.
    /// And an Escape that was meant for the list doesn't close what he hasn't seen.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void AfterDeliveriesTheMapIsThere(int restaurant, int count)
    {
        StartAgain(12);
        GameSetting.isFirstTimeLoginGame = false;
        GameSetting.Num_LevelsTmp = 12;
        ShowUpgrades(1);
        for (var id = 3; id < 3 + count; id++) TimedUpgrades.Start(KitchenItems.Find(restaurant, id)!, new TableUpgrade { TimeWait = 1 });
        // The list tells of its own ones; of the others the map does, when it closes.
        Step(1);
        if (restaurant == 2) PopupUpgrade.Instance!.Close();
        while (App.Stage.Root.FindFirst<ItemUpgradeDone>() is null) Step();
        App.Stage.Input.Press(Key.Escape);
        for (; count > 0; count--)
        {
            Step(1);
            App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        }
        Step(2);
        Assert.Null(UIController.Instance.Newest);
    }

    /// <summary>Whatever was in the file at any moment after the tap: price and upgrade have changed hands together.</summary>
    [Theory]
    [InlineData(1, PosTarget.ClickUpgrade)]
    [InlineData(2, PosTarget.ClickUpgrade)]
    [InlineData(2, PosTarget.BtnGetNow)]
    public void AStopOfTheGameLosesNeitherThePriceNorTheUpgrade(int level, PosTarget button)
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        if (level == 2) machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (5000, 50);
        if (button == PosTarget.BtnGetNow) ManageUpgrade.Buy(machine, 0, 0);
        ShowUpgrades(1);
        App.Preferences.Flush();
        var file = Path.Combine(Folder, "preferences.json");
        var saves = new List<string> { File.ReadAllText(file) };
        App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        ((Button)PositionTarget.Find(button)!).Tap();
        for (var frame = 0; frame < 120; frame++)
        {
            Step();
            App.Preferences.Flush();
            if (File.ReadAllText(file) is var save && save != saves[^1]) saves.Add(save);
        }

        var states = new HashSet<(bool IsPaid, bool IsThere)>();
        foreach (var save in saves)
        {
            Fresh.Start();
            File.WriteAllText(file, save);
            Restart(Folder);
            var isThere = machine.Level > level || (button == PosTarget.ClickUpgrade && TimedUpgrades.Of(machine) is not null);
            states.Add((GameConstan.GetCoin(1) < 5000 || GameConstan.GetGem() < 50, isThere));
        }
        Assert.Equal([(false, false), (true, true)], states);
    }

    /// <summary>The button that brings an upgrade at once for gems comes where the one was that bought it: quick hands don't pay for both.</summary>
    [Theory]
    [InlineData(0.5f, 2)]
    [InlineData(1, 3)]
    public void GemsAreNotPaidWithTheHandThatPaidCoins(float pause, int level)
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (5000, 50);
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        var place = PositionTarget.Find(PosTarget.ClickUpgrade)!.StagePosition - new Vector2(80, 0);
        App.Stage.Input.Tap(place);
        Step(pause);
        App.Stage.Input.Tap(place);
        Step(1);
        Assert.Equal((level, level == 2), (machine.Level, GameConstan.GetGem() == 50));
    }

    /// <summary>After a purchase the list is there again: whoever taps on opens what lies below his hand, but buys neither that nor the next level.</summary>
    [Fact]
    public void QuickHandsBuyOneThing()
    {
        StartAgain(9);
        DataManager.GetDataWorld(1).Coins = 5000;
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        var (price, place) = (InfoUpgrade.Instance!.Item.Next!.Price, PositionTarget.Find(PosTarget.ClickUpgrade)!.StagePosition);
        for (var tap = 0; tap < 12; tap++)
        {
            App.Stage.Input.Tap(place);
            Step(tap < 3 ? 0.07f : 0.2f);
        }
        Assert.Equal(5000 - price, GameConstan.GetCoin());
    }

    /// <summary>Escape, and in the same moment a tap on the price.</summary>
    [Fact]
    public void ABoardThatClosesSellsNothing()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        App.Stage.Input.Press(Key.Escape);
        Tap(PositionTarget.Find(PosTarget.ClickUpgrade), 1);
        Assert.Equal((5000, null), (GameConstan.GetCoin(), App.Stage.Root.FindFirst<InfoUpgrade>()));
    }

    /// <summary>First what stands in front of it. The map's own music is heard there again.</summary>
    [Fact]
    public void EscapeLeadsBackToTheListAndThenToTheMap()
    {
        StartAgain(9);
        ShowUpgrades(1);
        Choose();
        List<(bool, bool, bool)> open = [];
        for (var press = 0; press < 3; press++)
        {
            open.Add((InfoUpgrade.Instance is not null, PopupUpgrade.Instance is not null, AudioManage.instance.Music.IsPlaying));
            App.Stage.Input.Press(Key.Escape);
            Step(0.5f);
        }
        Assert.Equal([(true, true, false), (false, true, false), (false, false, true)], open);
    }

    /// <summary>Columns: the item, its level, its stars and whether its box is still closed.</summary>
    [Theory]
    [InlineData(2, 1, 0, false)]
    [InlineData(2, 2, 2, false)]
    [InlineData(3, 2, 1, false)]
    [InlineData(8, 1, 0, true)]
    public void ACardShowsHowFarAnItemHasCome(int id, int level, int stars, bool isClosed)
    {
        StartAgain(9);
        var item = KitchenItems.Find(1, id)!;
        if (level > 1) item.Raise();
        ShowUpgrades(1);
        if (item.Kind == ItemKind.Goods) PopupUpgrade.Instance!.ClickTabCarrot();
        Step(2);
        var pictures = App.Stage.Root.FindAll<ItemUpgradeBase>().Last(cell => cell.Item == item).FindAll<Picture>()
            .Where(static picture => picture.Zoom > 0)
            .Select(static picture => picture.Source)
            .ToArray();
        Assert.Equal((stars, isClosed), (pictures.Count(static source => source == "ui/star-on"), !pictures.Contains(item.Look)));
    }

    /// <summary>Coins, gems and a time to wait are a long row.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("Vietnamese")]
    public void EveryPriceStaysOnItsCard(string language)
    {
        StartAgain(60, () => Texts.Language = language);
        ShowUpgrades(2);
        foreach (var item in KitchenItems.Of(2).Where(static item => item.IsUnlocked))
        {
            if (item.Kind == ItemKind.Goods) PopupUpgrade.Instance!.ClickTabCarrot();
            else PopupUpgrade.Instance!.ClickTabCook();
            for (; !item.IsComplete; item.Raise())
            {
                App.Stage.Root.FindAll<ItemUpgradeBase>().Single(cell => cell.Item == item).Tap();
                Step(0.4f);
                var board = InfoUpgrade.Instance!.FindFirst<Panel>()!;
                Assert.InRange(board.Width, 1, 1160);
                var price = new[] { item.Next!.Price, item.Next.Price2 }.Where(static part => part > 0).Select(static part => NumberText.Of(part)).ToArray();
                Assert.Contains(board.FindAll<Row>(), row => row.Children.OfType<Label>().Select(static label => label.Text).SequenceEqual(price));
                Assert.All(board.FindAll<Row>(), row => Assert.InRange(row.Width * row.Zoom, 1, board.Width - 80));
                InfoUpgrade.Instance.Close();
                Step(0.2f);
            }
        }
    }

    /// <summary>Windows bring a dark ground of their own, and a reward box loses it while what was in it still flies.</summary>
    [Fact]
    public void TheListBehindABoardStaysAsDarkWhateverOpensAndCloses()
    {
        StartAgain(9);
        ShowUpgrades(1);
        var below = PopupUpgrade.Instance!.Node.FindFirst<Block>();
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        // Nor does a tap beside the board open another one over it.
        Assert.DoesNotContain(Reachable(), static thing => thing is ItemUpgradeBase);
        var (usual, brightest) = (Light(), 0f);
        UIController.Instance.InitPopupConvertCoinToGem(1000, 1);
        Watch(1);
        ((UIPopup)UIController.Instance.Newest!).Close();
        Watch(1);
        BoxReward2020.Show([(REWARD_TYPE.Coins, 100)]);
        Watch(3);
        BoxReward2020.Instance!.Close();
        Watch(2);
        Assert.Null(BoxReward2020.Instance);
        Assert.InRange(usual, 0.1f, 0.5f);
        Assert.Equal(usual, Light(), 0.01f);
        Assert.Equal(usual, brightest, 0.01f);

        float Light() => App.Stage.Root.FindAll<Block>()
            .Where(block => block.IsAwake && block != below)
            .Aggregate(1f, static (light, block) => light * (1 - block.Opacity));

        void Watch(float seconds)
        {
            for (; seconds > 0; seconds -= 0.05f)
            {
                Step(0.05f);
                brightest = MathF.Max(brightest, Light());
            }
        }
    }

    /// <summary>What the chef's tip lies on, in the tab that is open.</summary>
    private static KitchenItem? Tip() => App.Stage.Root.FindAll<ItemUpgradeBase>()
        .SingleOrDefault(static cell => cell.FindAll<Label>()
            .Any(static label => label.Text == Texts.Of("Upgrade/Recommended") && label.Parent!.IsActive))?.Item;

    /// <summary>The first upgrade of an item of the donut shop.</summary>
    private static int PriceOf(int item) => ConnectDB.UpgradeRow(1, item, 2)!.Price;

    /// <summary>The first box opens just as the player leaves.</summary>
    [Fact]
    public void NothingBurstsOverWhatComesAfterTheUpgrades()
    {
        StartAgain(30);
        var frames = 0;
        for (UIController.Instance.OnShowUpgradeRes(1); Bursts() == 0 && frames < 300; frames++) Step();
        PopupUpgrade.Instance!.Close();
        Step(7);
        UIController.Instance.OnShowUpgradeRes(2);
        Step((frames - 1) / 60f);
        PopupUpgrade.Instance!.Close();
        Step(1);
        Assert.Equal(0, Bursts());

        static int Bursts() => EffectController.Instance.ParentEffect.Children.Count(static effect => effect.Name == EffectName.EffectDefaul);
    }

    /// <summary>Starts the game with what was saved, as a player who has come so far.</summary>
    private void StartAgain(int level, Action? prepare = null)
    {
        Restart(Folder);
        ConnectDB.LoadDataGame();
        if (GameData.OnGetLevel(1) < level) WorldMapScene.PlayedUpTo(level);
        GameSetting.isFirstTimeLoginGame = true;
        prepare?.Invoke();
        if (level > 3) MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(4);
    }

    private void ShowUpgrades(int restaurant)
    {
        UIController.Instance.OnShowUpgradeRes(restaurant);
        Step(2);
    }

    /// <summary>Looks at what the chef recommends.</summary>
    private void Choose()
    {
        Tap(PositionTarget.Find(PosTarget.ItemUpgrade), 1);
    }

    private void Buy()
    {
        Choose();
        Tap(ButtonOf("Upgrade/Button"), 1);
    }
}
