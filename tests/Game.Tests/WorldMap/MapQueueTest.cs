namespace Zestova.Game.Tests.WorldMap;

/// <summary>News and offers open on the map one after the other.</summary>
public sealed class MapQueueTest : GameTest
{
    /// <summary>
    /// All that there is may be due at once. Each window that closes gives the next one its turn, and none opens twice. At last comes the next level; whoever
    /// has just started the game looks around first, if he wasn't invited to a tournament. On the next visit only the day's present comes again,
    /// because he hasn't taken it.
    /// </summary>
    [Theory]
    [InlineData(12, true, "DailyBonusController, FirstPurchaseController, PiggyBankManage, PiggyContent, PiggyBankManage")]
    [InlineData(30, true, "DailyBonusController, FeaturePackController, FirstPurchaseController, FoodFestController, "
        + "PiggyBankManage, PiggyContent, PiggyBankManage")]
    [InlineData(40, true, "DailyBonusController, FeaturePackController, FoodTournament, FoodFestController, "
        + "PiggyBankManage, PiggyContent, PiggyBankManage, LevelScreen")]
    [InlineData(40, false, "NoAdsController, DailyBonusController, CustomerAds, FeaturePackController, SeasonPassControl, "
        + "FoodTournament, FoodFestController, PiggyBankManage, PiggyContent, PiggyBankManage, LevelScreen")]
    public void WhatIsDueOpensOneAfterTheOther(int level, bool isStart, string expected)
    {
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.LivelyDay(level);
        MapOffers.AreOff = false;
        GameSetting.OpenFoodFest = 61;
        DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "Ok");
        DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, isStart ? 2 : 1);
        (GameSetting.isShowEvent, GameSetting.OpenGame) = (true, isStart);
        // By then he has bought something, and taken the gift for it.
        if (level == 40) DataManager.m_DataCurrency.FPE_CLAIM = "1";
        if (!isStart)
        {
            IronSourceController.Instance.Service = new VisibleAds();
            (GameSetting.showNoAds, GameSetting.NoAdsCount, GameSetting.ShowCustomer_ads, PointSeasonPass.isUnlockNextLevel) =
                (true, 0, Table.CustomerAds[1].State, true);
            (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (level - 1, level - 1, false);
        }
        Scenes.Open(GameConstan.id_map1);
        var (opened, again) = (new List<string>(), 0);
        for (var second = 0; second < 80; second++)
        {
            if (second == 60)
            {
                Scenes.Open(GameConstan.id_map1);
                again = opened.Count;
            }
            Step(1);
            if (App.Stage.Root.FindAll<UIPopup>().SingleOrDefault(static popup => !popup.IsClosing) is not { } popup) continue;
            opened.Add(popup.GetType().Name);
            // He reads how the piggy bank works, and is back there afterwards.
            if (popup is PiggyBankManage && !opened.Contains(nameof(PiggyContent))) popup.Node.FindFirst<InfoButton>()!.Tap();
            else popup.Close();
        }
        Assert.Equal(expected, string.Join(", ", opened.Take(again)));
        Assert.Equal([nameof(DailyBonusController)], opened.Skip(again).Except([nameof(LevelScreen)]));
    }

    /// <summary>Whoever has watched his video is left alone.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheNextThingOpensOnlyWhenTheGuestWasSentAway(bool isWatched)
    {
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.LivelyDay(40);
        MapOffers.AreOff = false;
        GameSetting.ShowCustomer_ads = Table.CustomerAds[1].State;
        Scenes.Open(GameConstan.id_map1);
        for (var second = 0; second < 20 && App.Stage.Root.FindFirst<CustomerAds>() is null; second++)
        {
            Step(1);
            if (UIController.Instance.Newest is UIPopup { IsClosing: false } and not CustomerAds) ((UIPopup)UIController.Instance.Newest).Close();
        }
        var guest = App.Stage.Root.FindFirst<CustomerAds>()!;
        Step(1);
        if (isWatched) guest.Node.FindFirst<TextButton>()!.Tap();
        else guest.Close();
        Step(6);
        CloseBoxes(1);
        Step(5);
        Assert.Equal(
            isWatched ? "" : "FeaturePackController",
            string.Join(" ", App.Stage.Root.FindAll<UIPopup>().Select(static popup => popup.GetType().Name)));
    }

    /// <summary>
    /// Whoever walks through the news with Escape hit what came next as it opened: a delivery and the stars of a restaurant
    /// were gone before he saw them, the next level stayed closed, and of four parcels the first one was taken for him.
    /// </summary>
    [Theory]
    [InlineData(typeof(ItemUpgradeDone))]
    [InlineData(typeof(FullStar))]
    [InlineData(typeof(NewRestaurant))]
    [InlineData(typeof(MysteryGift))]
    [InlineData(typeof(LevelScreen))]
    public void EscapeLeavesWhatHasJustOpened(Type window)
    {
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        var level = window == typeof(NewRestaurant) ? 16 : 20;
        WorldMapScene.PlayedUpTo(level);
        if (window == typeof(ItemUpgradeDone)) TimedUpgrades.Start(KitchenItems.Find(2, 1)!, new TableUpgrade { TimeWait = 60 });
        if (window == typeof(FullStar)) Enumerable.Range(1, 15).ToList().ForEach(static level => DataManager.SetLevelStage(1, level, 3));
        if (window == typeof(MysteryGift)) Gates.GiftsWaiting = 1;
        if (window == typeof(LevelScreen) || window == typeof(NewRestaurant))
        {
            (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (level - 1, level - 1, false);
        }
        Time.Advance(TimeSpan.FromMinutes(2));
        Scenes.Open(GameConstan.id_map1);
        Step();
        Until(() => UIController.Instance.Newest?.GetType() == window);
        foreach (var isClosed in (bool[])[false, true])
        {
            App.Stage.Input.Press(Key.Escape);
            Step(2.5f);
            Assert.Equal(isClosed, UIController.Instance.Newest?.GetType() != window);
        }
    }

    /// <summary>He starts with a lesson, wins two levels, and is no beginner any more: it waits for the next start all the same.</summary>
    [Fact]
    public void NoBeginnerHearsOfTheFirstPurchasesGift()
    {
        MapOffers.AreOff = false;
        Services.Add(new SkeletonIRVExample());
        DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 2);
        foreach (var level in (int[])[9, 11])
        {
            WorldMapScene.PlayedUpTo(level);
            if (LoginBonus.IsDue) LoginBonus.Claim(1, 1);
            Scenes.Open(GameConstan.id_map1);
            Step(4);
            Assert.Equal((level == 9, null), (TutorialManage.IsRunning, UIController.Instance.Newest));
        }
    }

    /// <summary>The day's present is due, too: it waits until the news is read.</summary>
    [Fact]
    public void WhoLeftAShiftHearsOfHisLifeBeforeAnythingIsOffered()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        GameConstan.AddHeart(-1, "GamePlay");
        DataUtils.SetInt(PlayerPrefKey.IsShiftLeft, 1);
        GameSetting.isFirstTimeLoginGame = true;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.IsType<Notice>(UIController.Instance.Newest).Close();
        Step(3);
        Assert.IsType<DailyBonusController>(UIController.Instance.Newest);
    }

    /// <summary>Quick taps send on what was won: none of them hits a button of the window that comes next.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingOpensBelowAHandThatTapsOn(bool isFinger)
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isShowKey, GameSetting.isFirstTimeLoginGame) = (11, 11, true, false);
        Scenes.Open(GameConstan.id_map1);
        if (!isFinger) App.Stage.Input.Move(new Vector2(0, -200));
        for (var taps = 0; taps < 20; taps++)
        {
            App.Stage.Input.Tap(new Vector2(0, -200), isFinger ? 1 : 0);
            Step(0.2f);
            Assert.Null(UIController.Instance.Newest);
        }
        Step(1);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>
    /// On a table that shines it does so all the time. A hand that slows down over a button moves as little, but not for so long,
    /// also when it has trembled over another one before it tapped that.
    /// </summary>
    [Fact]
    public void AMouseThatTremblesWhereItLiesKeepsNothingAway()
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (11, 11, false);
        Scenes.Open(GameConstan.id_map1);
        var quiet = 0;
        for (var frame = 0; frame < 300; frame++)
        {
            App.Stage.Input.Move(new Vector2(frame * 0.7f % 2, -200));
            if (quiet == 40) App.Stage.Input.Tap(App.Stage.Input.Pointer);
            Step();
            if (UIMapHandle.IsQuiet) quiet++;
        }
        Assert.NotNull(LevelScreen.instance);
        Assert.True(quiet > 85, $"It opened after {quiet} frames");
    }

    /// <summary>The server tells of a prize and of a newer version when it likes; the chef isn't interrupted.</summary>
    [Fact]
    public void WhatTheServerTellsWaitsForTheEndOfTheLesson()
    {
        FakeServer.Answer("user_get_update_version", """{"status":"yes","version":"99.0"}""");
        Services.Add(new SkeletonIRVExample());
        InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.NetVerified, HasNetwork: true));
        Step(1);
        WorldMapScene.PlayedUpTo(GameWorld.At(Table.BoostShop[Booster.EasyCombo].LevelUnlock).Level, 2);
        Scenes.Open(GameConstan.id_map2);
        Step(3);
        Tournament.Won([(REWARD_TYPE.Gems, 5)]);
        Step(2);
        Assert.Equal((true, null), (TutorialManage.IsRunning, UIController.Instance.Newest));
        for (var taps = 0; taps < 2; taps++)
        {
            App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
            Step(2);
        }
        LevelScreen.instance!.Close();
        Until(static () => UIController.Instance.Newest is FoodTournamentReward);
        CloseBoxes();
        Until(static () => UIController.Instance.Newest is UpdateAvailable);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.IsType<UpdateAvailable>(UIController.Instance.Newest);
    }

    /// <summary>A service whose ads between two screens can be seen.</summary>
    private sealed class VisibleAds : IAdsService
    {
        public string Name => "test";

        public bool IsRewardedVideoAvailable => false;

        public bool IsInterstitialReady => false;

        public bool HasInterstitials => true;

        public void Start(bool hasConsent, Action<AdImpression> seen) { }

        public void ShowRewardedVideo(string placement, Action<AdEnd> ended) { }

        public void ShowInterstitial(string placement, Action ended) { }
    }
}
