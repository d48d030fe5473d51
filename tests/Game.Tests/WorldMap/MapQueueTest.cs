namespace Zestova.Game.Tests.WorldMap;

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

    /// <summary>No button leads to the day's present, and a day without it begins the row of seven anew. A special offer is due, too.</summary>
    [Fact]
    public void APresentThatWasClosedComesAgainOnTheNextVisit()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(6);
            Assert.IsType<DailyBonusController>(UIController.Instance.Newest).Close();
        }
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
        for (var i = 0; i < 300 && UIController.Instance.Newest?.GetType() != window; i++) Step();
        foreach (var isClosed in (bool[])[false, true])
        {
            App.Stage.Input.Press(Key.Escape);
            Step(2.5f);
            Assert.Equal(isClosed, UIController.Instance.Newest?.GetType() != window);
        }
    }

    /// <summary>The levels that came with it stand there already.</summary>
    [Fact]
    public void AGiftThatWaitedMovesNoMap()
    {
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(76);
        Gates.Open(Gates.Due(1)!);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        var offset = ManageLevel.Instance!.Offset;
        MysteryGift.Instance!.Close();
        Step(8);
        Assert.Equal((null, offset), (UIPopup.InFront, ManageLevel.Instance.Offset));
    }

    /// <summary>An empty window would come again and again.</summary>
    [Fact]
    public void ParcelsDontComeWhileTheirTableIsSwitchedOff()
    {
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        Gates.GiftsWaiting = 1;
        foreach (var row in Table.GiftboxLandmark.Value) row.Quantity = 0;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Null(MysteryGift.Instance);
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

    /// <summary>It opens by itself, and "Claim" comes below an impatient finger, perhaps one that taps on and on where another button was.</summary>
    [Fact]
    public void NobodyTakesTheDaysPresentBeforeHeHasSeenThatItCanBeDoubled()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        Visit();
        Step(1.5f);
        var claim = ButtonOf("Clam")!.StagePosition;
        Visit();
        var other = App.Stage.Root.AddChild(new Button { Size = new Vector2(100), Position = claim, Order = 99 });
        other.Tapped = other.Destroy;
        Hammer(2.4f);
        Assert.Equal((true, true), (other.IsDestroyed, LoginBonus.IsDue));
        // Nor does he think that the game hangs.
        Hammer(2);
        Assert.False(LoginBonus.IsDue);

        void Hammer(float seconds)
        {
            for (; seconds > 0; seconds -= 0.4f)
            {
                App.Stage.Input.Tap(claim);
                Step(0.4f);
            }
        }

        void Visit()
        {
            Scenes.Open(GameConstan.id_map1);
            while (DailyBonusController.Instance is null) Step();
        }
    }

    /// <summary>All of this comes from a shift, and none of it is the end of the way.</summary>
    [Theory]
    [InlineData(typeof(FullStar))]
    [InlineData(typeof(BoxReward2020))]
    [InlineData(typeof(ItemUpgradeDone))]
    [InlineData(typeof(achievementNotice))]
    public void AfterTheNewsTheNextLevelOpens(Type news)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        LoginBonus.Claim(1, 1);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame, GameSetting.FeaturePack) = (19, 19, false, 1);
        (GameSetting.isShowKey, GameSetting.isEffect3star) = (true, true);
        if (news == typeof(FullStar)) Enumerable.Range(1, 15).ToList().ForEach(static level => DataManager.SetLevelStage(1, level, 3));
        // The chef hasn't given him the booster of a level that lies behind him.
        if (news == typeof(BoxReward2020)) MoreTutorialBase.Forget(BoosterLesson.All.First(static lesson => lesson is { World: 1, Level: < 20 }).Type);
        if (news == typeof(ItemUpgradeDone)) TimedUpgrades.Start(KitchenItems.Find(2, 1)!, new TableUpgrade { TimeWait = 60 });
        if (news == typeof(achievementNotice)) DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        Time.Advance(TimeSpan.FromMinutes(2));
        Scenes.Open(GameConstan.id_map1);
        var seen = new List<Type>();
        for (var second = 0; second < 30 && LevelScreen.instance is null; second++)
        {
            Step(1);
            if (UIController.Instance.Newest is not { } open) continue;
            seen.Add(open.GetType());
            if (open is UIPopup popup and not LevelScreen) popup.Close();
        }
        Assert.Contains(news, seen);
        Assert.Equal(typeof(LevelScreen), seen[^1]);
    }

    /// <summary>The chef leads whoever has just started the game to his level: he hasn't looked around, but he has played.</summary>
    [Fact]
    public void AfterTheFirstShiftTheNextLevelOpens()
    {
        WorldMapScene.PlayedUpTo(2);
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
        Step(3);
        Assert.NotNull(LevelScreen.instance);

        DataManager.SetNewLevelStage(1, 2, 1);
        DataManager.GetDataWorld(1).UnlockState = 3;
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 2;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.NotNull(LevelScreen.instance);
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

    /// <summary>He has all stars of the first ten levels, and was only in the garden: no old level opens for that.</summary>
    [Fact]
    public void WithoutAShiftNoLevelOpens()
    {
        WorldMapScene.PlayedUpTo(50);
        for (var level = 1; level <= 10; level++) DataManager.SetLevelStage(1, level, 3);
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.Null(UIController.Instance.Newest);
    }

    /// <summary>The server tells of a prize and of a newer version when it likes; the chef isn't interrupted.</summary>
    [Fact]
    public void WhatTheServerTellsWaitsForTheEndOfTheLesson()
    {
        FakeServer.Answer("user_get_update_version", """{"status":"yes","version":"99.0"}""");
        Services.Add(new SkeletonIRVExample());
        InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.NetVerified, HasNetwork: true));
        Step(1);
        WorldMapScene.PlayedUpTo(9, 2);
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
        Step(2);
        var prize = Assert.IsType<FoodTournamentReward>(UIController.Instance.Newest);
        for (var i = 0; i < 9 && !prize.IsDestroyed; i++)
        {
            prize.Close();
            Step(1);
        }
        for (var i = 0; i < 200 && UIController.Instance.Newest is not UpdateAvailable; i++) Step();
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.IsType<UpdateAvailable>(UIController.Instance.Newest);
    }

    /// <summary>
    /// A letter's gift, prizes and the goods of a slow purchase come while he cooks, or watches a video on the map. Each has a box that says what it is for.
    /// Only from a shift he is on his way to the next level.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasWonMeanwhileIsShownOneAfterTheOther(bool isOnMap)
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = isOnMap ? (0, 0, false) : (11, 11, false);
        if (isOnMap)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(3);
            AllAdsController.ShowRewardedVideo(static _ => { }, "Test");
        }
        Mails.Arrived([(REWARD_TYPE.Coins, 70)]);
        Tournament.Won([(REWARD_TYPE.Gems, 5)]);
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", Packs.Mega.Product, 1, "USD"));
        Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
        Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
        Unseen.Add([(REWARD_TYPE.Gems, 5)], from: Festival.Title);
        if (!isOnMap) Scenes.Open(GameConstan.id_map1);
        var seen = new List<BoxReward2020>();
        for (var second = 0; second < 40; second++)
        {
            Step(1);
            Assert.InRange(App.Stage.Root.FindAll<UIPopup>().Count(), 0, 1);
            if (BoxReward2020.Instance is not { } box) continue;
            if (!seen.Contains(box)) seen.Add(box);
            box.Close();
        }
        Assert.Equal(
            [typeof(BoxReward2020), typeof(FoodTournamentReward), typeof(RewardIAP2020), typeof(BoxReward2020), typeof(BoxReward2020)],
            seen.Select(static box => box.GetType()));
        Assert.Equal(isOnMap, LevelScreen.instance is null);
    }

    /// <summary>He looks at the first one. What was shown once isn't shown again.</summary>
    [Fact]
    public void AGiftThatComesWhileABoxIsOpenHasItsOwn()
    {
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        List<int> seen = [];
        for (var life = 0; life < 2; life++)
        {
            Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
            Step(2);
        }
        for (; BoxReward2020.Instance is { } box; Step(3))
        {
            seen.Add(box.Node.FindAll<ItemRewardPopup>().Single().Value);
            box.Close();
        }
        Assert.Equal([1, 1], seen);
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

    /// <summary>It comes from another version of the game, or is damaged.</summary>
    [Theory]
    [InlineData("[{")]
    [InlineData("[{}]")]
    [InlineData("""[{"Paid":[{"Kind":15,"Amount":5}],"Screen":"InitTomorrow"}]""")]
    public void AListThatCantBeReadHoldsNothingUp(string kept)
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (11, 11, false);
        DataUtils.SetString(PlayerPrefKey.Unseen, kept);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>After a start, after each shift that was won, but not from the garden. At the end a prize waits, also when the player cooks past it.</summary>
    [Fact]
    public void TheTournamentsBoardOpensWhenItHasNews()
    {
        MapOffers.AreOff = false;
        // It says that there is a connection.
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(40);
        DataManager.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(App.Clock.Now);
        GameSetting.FeaturePack = 1;
        DataLoginUtils.SyncUserId = 7;
        var now = App.Clock.UtcNow;
        GameSetting.EventInfo = new EventTournamentInfo
        {
            id = 61,
            status = 1,
            time_from = GameSetting.ConvertTimeToString(now.AddDays(-1)),
            time_to = GameSetting.ConvertTimeToString(now.AddDays(1)),
            time_show_to = GameSetting.ConvertTimeToString(now.AddDays(2)),
        };
        DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + 61, "ok");
        GameSetting.isShowEvent = true;
        GameSetting.ItemsLeaderB = [new DataItemLeaderBoard(7, 10, 1)];
        foreach (var (isWon, opens) in new[] { (false, true), (false, false), (true, true) })
        {
            if (isWon) Tournament.WinShift();
            Scenes.Open(GameConstan.id_map1);
            Step(6);
            Assert.Equal(opens, UIController.Instance.Newest is EventLeaderboard);
        }
        GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(now.AddHours(-1));
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.IsType<EventLeaderboard>(UIController.Instance.Newest);
    }

    /// <summary>
    /// He has started the game and looked at the invitation by himself: both of its buttons lead on.
    /// But whoever comes from a shift and has closed the next level doesn't want to play.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNextLevelOpensWhenTheInvitationToATournamentIsClosed(bool hasPlayed)
    {
        FoodTournament.Example();
        MoreTutorialBase.SkipAll();
        if (hasPlayed) (GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (GameData.OnGetLevel() - 1, false);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        LevelScreen.instance?.Close();
        Step(1);
        UIController.Instance.InitPopupTournament();
        Step(1);
        FoodTournament.Instance!.Close();
        Step(3);
        Assert.Equal(hasPlayed, LevelScreen.instance is null);
    }

    /// <summary>The building site is tapped, and a moment later the map button below it, or the notice of an achievement that has just come.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingLeadsAwayWhileARestaurantOpens(bool hasNotice)
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        var notice = hasNotice ? Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!.Node.FindFirst<TextButton>()! : null;
        Step(0.5f);
        ObjectMap.Instance!.AnimNewRes(2);
        Step(0.1f);
        Tap((notice ?? ButtonMap.Instance!.Find("map")!), 0.5f);
        Assert.Null(UIController.Instance.Newest);
        Step(4);
        Assert.IsType<NewRestaurant>(UIController.Instance.Newest);
    }

    /// <summary>The notice can be read, so the map goes on, and in that very moment a finger taps it.</summary>
    [Fact]
    public void ALevelDoesNotOpenOverTheAchievements()
    {
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        ManageLevel.Instance!.ReShowLevel(12);
        Tap(notice.Node.FindFirst<TextButton>(), 1);
        Assert.IsType<LevelScreen>(Assert.Single(App.Stage.Root.FindAll<UIPopup>()));
    }

    /// <summary>The window that has asked closes, and the counters come back: they told of the gift before it was there.</summary>
    [Fact]
    public void WhatARestaurantBringsIsNotCountedWhileItIsBuilt()
    {
        WorldMapScene.PlayedUpTo(36);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var gems = GameConstan.GetGem();
        UIController.Instance.InitPopupInfoRes(3);
        Step(1);
        Tap(App.Stage.Root.FindFirst<UIRestaurantInfo>()!.Node.FindAll<TextButton>().Last(), 2);
        Assert.True(GameConstan.GetGem() > gems);
        Assert.Equal($"{gems}", ((CurrencyBar)TopBarMap.Instance!.imgGems.Parent!).Text);
    }

    /// <summary>The fireworks are heard alone; the guests bring the music back.</summary>
    [Fact]
    public void TheMusicWaitsUntilARestaurantHasOpened()
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.True(AudioManage.instance.Music.IsPlaying);
        ObjectMap.Instance!.AnimNewRes(2);
        Step(5);
        Assert.False(AudioManage.instance.Music.IsPlaying);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(1);
        Assert.True(AudioManage.instance.Music.IsPlaying);
    }

    /// <summary>A pause is silent, and he leaves his shift from there.</summary>
    [Fact]
    public async Task TheMapIsHeardAfterAShiftThatWasLeft()
    {
        WorldMapScene.PlayedUpTo(12);
        MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.True(LevelStart.Choose(11));
        LevelStart.Play();
        await WaitUntil(static () => GameManage.Phase == ShiftPhase.Open);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Tap(ButtonWith("ui/button-red"), 1);
        Tap(ButtonOf("Pause/Leave"), 5);
        Assert.Equal((GameConstan.id_map1, 0), (Scenes.CurrentIndex, Audio.GetVolume(Audio.Music)));
    }

    /// <summary>Its rewards still fly.</summary>
    [Fact]
    public void ANewRestaurantStandsThereAsSoonAsTheMapIsSeenAgain()
    {
        WorldMapScene.PlayedUpTo(36);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        UIMapHandle.Instance!.OpenGate(Gates.Due(1)!);
        Step(5);
        var house = ObjectMap.Instance!.Restaurants[2].FindAll<Picture>().Single(static part => part.Source == MapPlan.House(3));
        Assert.False(house.IsAwake);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(0.1f);
        Assert.True(house.IsAwake);
    }

    /// <summary>Whoever leaves the map open finds new tasks and the day's present in the morning. This day's has opened by itself, too.</summary>
    [Fact]
    public void ANewDayComesAlsoToAMapThatStaysOpen()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        LoginBonus.Claim(1, 1);
        DailyBonusController.Instance!.HidePopup();
        Step(2);
        Deeds.AddScore(DailyTasks.List()[0].idTask, 100);
        DataUtils.SetInt(PlayerPrefKey.FREE_SPIN, 1);
        Assert.Equal(1, Claims.Tasks);
        Assert.Null(DailyBonusController.Instance);
        Time.Advance(TimeSpan.FromHours(13));
        Step(3);
        Assert.Equal((0, false), (Claims.Tasks, DataUtils.HasKey(PlayerPrefKey.FREE_SPIN)));
        // Two days, and twelve levels.
        Assert.Equal([2, 12], new[] { 1, Achievements.LevelsOfWorld1 }.Select(DataManager.GetDataAchievement().GetScoreAchiment));
        Assert.NotNull(DailyBonusController.Instance);
    }

    /// <summary>
    /// Nobody looked at the computer for five days, or somebody did each day.
    /// The present for a long absence comes when it ends, not after the next shift.
    /// </summary>
    [Theory]
    [InlineData(5, 1, true)]
    [InlineData(1, 5, false)]
    public void AMapThatStaysOpenKnowsHowLongThePlayerWasAway(int days, int times, bool wasAway)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        for (var time = 0; time < times; time++)
        {
            Time.Advance(TimeSpan.FromDays(days));
            Step(3);
        }
        Assert.Equal(wasAway, BoxReward2020.Instance is WelcomeBack);
        BoxReward2020.Instance?.Hide();
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Null(BoxReward2020.Instance);
    }

    /// <summary>The computer slept over a lesson: its taps aren't for the suitcase.</summary>
    [Fact]
    public void TheWelcomeAfterALongAbsenceWaitsForTheEndOfTheLesson()
    {
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Time.Advance(TimeSpan.FromDays(5));
        Step(3);
        Assert.Equal((true, null), (TutorialManage.IsRunning, UIController.Instance.Newest));
    }

    /// <summary>The box that was won is what the festival opens for after a start; it needn't come a second time.</summary>
    [Fact]
    public void TheFestivalOpensOnceAfterAStart()
    {
        WinFestivalBoxes(2);
        GameSetting.OpenGame = true;
        var opened = 0;
        for (var second = 0; second < 40; second++)
        {
            // From the map to the map again.
            if (second % 20 == 0) Scenes.Open(GameConstan.id_map1);
            Step(1);
            if (UIController.Instance.Newest is not UIPopup { IsClosing: false } popup) continue;
            if (popup is FoodFestController) opened++;
            popup.HidePopup();
        }
        Assert.Equal(1, opened);
    }

    /// <summary>The gift waited behind a season's level and a guest for other visits, and was lost with the festival.</summary>
    [Fact]
    public void AWonBoxComesOnTheSameVisitAsAllElse()
    {
        WinFestivalBoxes(1);
        (GameSetting.OpenGame, PointSeasonPass.isUnlockNextLevel, GameSetting.isFirstTimeLoginGame) = (false, true, false);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.IsType<SeasonPassControl>(UIController.Instance.Newest).Close();
        Step(3);
        Assert.IsType<FoodFestController>(UIController.Instance.Newest);
    }

    /// <summary>
    /// A level that opened meanwhile would cover what the chef points at.
    /// It also opens for whoever has just played an extra shift in the first world.
    /// </summary>
    [Fact]
    public void InTheSecondWorldTheChefSpeaksBeforeTheFirstLevelOpens()
    {
        WorldMapScene.PlayedUpTo(1, 2);
        (GameSetting.IDWorldMap, GameSetting.isPlayLevelExtra, GameSetting.isFirstTimeLoginGame) = (1, true, false);
        Scenes.Open(GameConstan.id_map2);
        Step(5);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(2);
        MysteryGift.Instance!.Close();
        Step(8);
        Assert.Null(LevelScreen.instance);
        for (var taps = 0; taps < 2; taps++)
        {
            App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
            Step(2);
        }
        var exchange = App.Stage.Root.FindFirst<ExchanceCoinShop>();
        Assert.NotNull(exchange);
        exchange.Close();
        Step(4);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>Once when it is worth its price, and once when it is full; but to nobody who has bought it.</summary>
    [Theory]
    [InlineData(-1, false, 0)]
    [InlineData(0, false, 1)]
    [InlineData(1000, false, 2)]
    [InlineData(1000, true, 0)]
    public void ThePiggyBankIsOfferedWhenThereIsSomethingInIt(int more, bool isBought, int times)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(30);
        LoginBonus.Claim(1, 1);
        GameSetting.FeaturePack = 1;
        OfferTimes.Piggy.Start(TimeSpan.FromHours(60));
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, Table.PiggyData.Value.GemPiggyMin + more);
        if (isBought) DataUtils.SetString(PlayerPrefKey.BUY_PIGGY, "Ok");
        var offered = 0;
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(4);
            if (UIController.Instance.Newest is PiggyBankManage) offered++;
        }
        Assert.Equal(times, offered);
    }

    /// <summary>Of all that may open, only the festival is due: the player knows it, and hasn't seen these boxes.</summary>
    private static void WinFestivalBoxes(int count)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(30);
        LoginBonus.Claim(1, 1);
        DataUtils.SetString(PlayerPrefKey.ShowFoodFest, "Ok");
        (GameSetting.OpenFoodFest, GameSetting.FeaturePack) = (61, 1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[count - 1].Points);
        Festival.End.Start(TimeSpan.FromHours(60));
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
