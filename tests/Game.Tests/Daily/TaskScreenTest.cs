using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

public sealed class TaskScreenTest : ResultTest
{
    private static DailyTaskController Screen => DailyTaskController.Instance!;

    private static IReadOnlyList<DailyTaskObj> Today => DailyTasks.List();

    /// <summary>Columns: the tasks, and what their button opens, or which button of the map hops.</summary>
    [Theory]
    [InlineData("5 6", "PopupUpgrade")]
    [InlineData("11 12", "SpinWheel")]
    [InlineData("29 30", "Garden")]
    [InlineData("7", "shop")]
    [InlineData("9 10 20", "video")]
    [InlineData("1 2 3 4 8 13 14 15 16 17 18 19 21 22 23 24 25 26 27 28 31 32", "LevelScreen")]
    public void TheButtonLeadsToWhereTheTaskIsDone(string tasks, string screen)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(6);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        foreach (var task in tasks.Split(' ').Select(int.Parse))
        {
            Scenes.Open(GameConstan.id_map1);
            Step(1);
            UIController.Instance.InitDailyTask();
            Step(1);
            // The day's list, with this task alone.
            GameSetting.lstTaskAllGroup = new() { [1] = [new TableDailyTask { IdTask = task, Goal = 5, RewardType = 14, RewardNum = 100 }] };
            DataUtils.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + "1", 1);
            Screen.Refresh();
            Buttons($"{Texts.Of("Goto")} >>").Single().Tap();
            Step(1.5f);
            Assert.Null(DailyTaskController.Instance);
            var opened = Scenes.CurrentIndex == 3 || LoadingNew.Instance.isStartLoading
                ? "Garden"
                : UIController.Instance.Newest?.GetType().Name
                    ?? App.Stage.Root.FindAll<RoundButton>().First(static button => button.IsWaiting(button.Call)).Line.Name;
            Assert.Equal($"{task} {screen}", $"{task} {opened}");
        }
    }

    /// <summary>In a kitchen behind a closed gate nothing can be bought. The second world begins without an open one.</summary>
    [Theory]
    [InlineData(1, 16, "PopupUpgrade", 1)]
    [InlineData(1, 17, "PopupUpgrade", 2)]
    [InlineData(2, 1, "UIRestaurantInfo", 1)]
    public void UpgradesAreBoughtInTheNewestKitchenThatIsOpen(int world, int level, string screen, int restaurant)
    {
        WorldMapScene.PlayedUpTo(level, world);
        DeedRule.Of((int)Deed.BuyUpgrade).Go();
        Step();
        Assert.Equal((screen, restaurant), (UIController.Instance.Newest!.GetType().Name, GameSetting.IDRestaurant));
    }

    /// <summary>Not every level counts for every task: the button opens one that does.</summary>
    [Theory]
    [InlineData(Deed.CollectLikes)]
    [InlineData(Deed.WinCard)]
    [InlineData(Deed.WinKey)]
    [InlineData(Deed.WinThirdStar)]
    public void TheButtonOpensALevelThatCounts(Deed deed)
    {
        MoreTutorialBase.SkipAll();
        // The newest level brings its key with the second star.
        WorldMapScene.PlayedUpTo(17, 2);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        for (var level = 1; level < 17; level++) DataManager.SetNewLevelStage(2, level, level == 7 ? 2 : 1);
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        DeedRule.Of((int)deed).Go();
        Step(1.5f);
        Assert.NotNull(LevelScreen.instance);
        var (opened, star) = (GameSetting.Num_Levels, GameSetting.Tier_Level + 1);
        Assert.True(deed switch
        {
            Deed.CollectLikes => GameSetting.GoalType == LEVEL_TYPE.LIKE,
            Deed.WinCard => ConnectDB.GetCardLevel(opened, 2) == star,
            Deed.WinKey => ConnectDB.GetKeyLevel(opened, 2) == star,
            _ => star == 3,
        });
    }

    /// <summary>Back in a complete world there are only stars to win.</summary>
    [Theory]
    [InlineData(Deed.WinLevel, 1)]
    [InlineData(Deed.WinKey, 2)]
    [InlineData(Deed.CollectLikes, 2)]
    public void InACompleteWorldTheButtonLeadsToAStarOrOnToTheNext(Deed deed, int world)
    {
        ReturnToTheFirstWorld();
        // The last star is one for coins.
        for (var level = 2; level <= GameData.TotalLevels(1); level++) DataManager.SetLevelStage(1, level, 3);
        DeedRule.Of((int)deed).Go();
        Step(6);
        Assert.Equal((world, world == 1), (GameSetting.IDWorldMap, LevelScreen.instance is not null));
    }

    /// <summary>Its keys are all won, or even its stars; there are new ones behind the reward that still waits at its end.</summary>
    [Theory]
    [InlineData(Deed.WinKey, 1)]
    [InlineData(Deed.WinLevel, 3)]
    public void InACompleteWorldThatHasNotPaidYetTheButtonLeadsToItsReward(Deed deed, int stars)
    {
        ReturnToTheFirstWorld();
        DataManager.GetDataWorld(1).RewardWorld = 0;
        for (var level = 1; level <= GameData.TotalLevels(1); level++) DataManager.SetLevelStage(1, level, stars);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        DeedRule.Of((int)deed).Go();
        Step(2);
        Assert.IsType<UnlockNewWorld>(UIController.Instance.Newest);
    }

    [Fact]
    public void AGiftCallsWhenTheRoadHasReachedIt()
    {
        DailyTasks.CheckDay();
        foreach (var task in Today.Take(2).ToArray()) Deeds.AddScore(task.idTask, task.Goal);
        DailyTasks.Claim(Today[0]);
        UIController.Instance.InitDailyTask();
        Step(1);
        Buttons(Texts.Of("Clam")).Single().Tap();
        Step(1);
        var gift = Screen.Node.FindAll<Button>().Single(static button => button.Name == "Gift1");
        var call = gift.FindAll<EffectGift>().Single();
        Assert.Equal((true, false), (DailyTasks.IsGiftReady(0), call.IsOn));
        CloseBoxes();
        Step(0.2f);
        Assert.False(call.IsOn);
        Step(0.5f);
        Assert.True(call.IsOn);
        gift.Tap();
        Assert.Equal((true, true), (DailyTasks.IsGiftClaimed(0), BoxReward2020.Instance is not null));
    }

    [Fact]
    public void TheListCanBeClosedWhileTheLastGiftTellsWhatItHolds()
    {
        Open("Prefabs/DailyTask");
        Step(1);
        Screen.Node.FindAll<Button>().Single(static button => button.Name == "Gift3").Tap();
        Step(0.5f);
        Assert.NotNull(ReviewRewardMSB.Instance);
        Tap(Screen.Node.FindFirst<Panel>()!.Close, 1);
        Assert.Null(DailyTaskController.Instance);
    }

    /// <summary>Nobody comes into a world by this way that he hasn't opened.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void ToOpenARestaurantOfTheOtherWorldThePlayerGoesThere(bool isOpen, int world)
    {
        ReturnToTheFirstWorld();
        if (!isOpen) DataManager.GetDataWorld(1).RewardWorld = 0;
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        App.Stage.Root.FindAll<ItemSeparateWorld>().Single(static world => world.IDMap == 2).Tap();
        App.Stage.Root.FindAll<ItemWorldMap>().Single(static restaurant => restaurant.IDRes == 7).Tap();
        Step(1);
        Buttons(Texts.Of("Play")).Last().Tap();
        Step(6);
        Assert.Equal(world, GameSetting.IDWorldMap);
    }

    [Fact]
    public void EachTaskAndEachGiftIsPaidOnce()
    {
        Open("Prefabs/DailyTask");
        Assert.Equal(8, Today.Count);
        List<string> ready = [];
        for (var done = 1; done <= 8; done++)
        {
            var task = Today.First(static task => task.perDone >= 0);
            Assert.Null(DailyTasks.Claim(task));
            Deeds.AddScore(task.idTask, task.Goal + 3);
            Assert.Equal([((REWARD_TYPE)task.rewardType, task.numReward)], DailyTasks.Claim(task)!.Select(static prize => (prize.Kind, prize.Amount)));
            Assert.Null(DailyTasks.Claim(task));
            foreach (var gift in DailyTasks.Gifts.Where(DailyTasks.IsGiftReady).ToArray())
            {
                ready.Add($"{gift} after {done}");
                Assert.Equal(DailyTasks.PrizesOf(gift), DailyTasks.ClaimGift(gift));
                Assert.Empty(DailyTasks.ClaimGift(gift));
            }
        }
        Assert.Equal(["0 after 2", "1 after 4", "2 after 8"], ready);
    }

    /// <summary>Gems that lie in one of the day's gifts count for the task to get some.</summary>
    [Fact]
    public void ATaskThatIsCompletedWhileTheListIsOpenCanBeClaimedAtOnce()
    {
        Open("Prefabs/DailyTask");
        Step(1);
        Deeds.AddScore(Today[0].idTask, Today[0].Goal);
        Step(0.1f);
        Assert.Single(Buttons(Texts.Of("Clam")));
    }

    [Fact]
    public void AClaimedTaskBringsItsMedalToTheRoad()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(5);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitDailyTask();
        Step(1);
        var task = Today[0];
        Deeds.AddScore(task.idTask, task.Goal);
        Screen.Refresh();
        Buttons(Texts.Of("Clam")).First().Tap();
        Step(2);
        Assert.Equal(
            [REWARD_TYPE.Medal, (REWARD_TYPE)task.rewardType],
            BoxReward2020.Instance!.Node.FindAll<ItemRewardPopup>().Select(static cell => cell.Type_));
        Assert.Equal(Screen.Medal, IMapBar.Current!.PlaceOf(REWARD_TYPE.Medal));
        // Until it lands the one on the road stands still.
        Assert.Equal(1, Screen.Medal.Zoom);
    }

    /// <summary>It stays in its place until the medal has landed.</summary>
    [Fact]
    public void AClaimedTaskCantBeClaimedAnyMore()
    {
        ClaimTheFirst(1);
        Assert.Empty(Buttons(Texts.Of("Clam")));
    }

    /// <summary>Also behind those that were claimed earlier.</summary>
    [Fact]
    public void AClaimedTaskGoesToTheEndOfTheList()
    {
        DailyTasks.CheckDay();
        foreach (var task in Today.Take(2).ToArray()) Deeds.AddScore(task.idTask, task.Goal);
        Open("Prefabs/DailyTask");
        Step(1);
        for (var claims = 0; claims < 2; claims++)
        {
            var button = Buttons(Texts.Of("Clam")).First();
            var task = TaskIn(button.Parent!);
            button.Tap();
            CloseBoxes();
            Step(2);
            Assert.Equal(task, TaskIn(Screen.Node.FindAll<DailyTaskItem>().Last()));
        }

        static string TaskIn(Node row) => row.FindAll<Label>().ElementAt(2).Text;
    }

    /// <summary>A newer table may pay a task with a life, and the player may hold no more of them.</summary>
    [Fact]
    public void WhereATaskPaysNothingElseItsMedalComesAllTheSame()
    {
        GameConstan.SetMaxHeart(8);
        GameConstan.AddHeart(8, "test");
        GameSetting.lstTaskAllGroup = new()
        {
            [1] = [new TableDailyTask { IdTask = 19, Goal = 1, RewardMedal = 1, RewardType = (int)REWARD_TYPE.Heart, RewardNum = 1 }],
        };
        ClaimTheFirst(0);
        Step(2);
        Assert.Equal(1, Screen.Node.FindFirst<LoadingBar>()!.Progress);
    }

    [Fact]
    public void AnotherTaskCostsAVideoThenGemsAndIsAlwaysAnotherOne()
    {
        Table.DailyTaskRefresh.Load();
        AddGems(10 - GameConstan.GetGem());
        Open("Prefabs/DailyTask");
        Step(1);
        var videos = Table.DailyTaskRefresh[ConnectDB.CountryRow].NumAds;
        for (var swap = 1; swap <= videos + 1; swap++)
        {
            var before = Today.Select(static task => task.idTask).ToArray();
            Deeds.AddScore(before[0], 1);
            Screen.Node.FindAll<Button>().First(static button => button.Face?.Source == "festive/button-refresh").Tap();
            Step(4);
            Assert.Equal(8, Today.Select(static task => task.idTask).Distinct().Count());
            Assert.Single(before.Except(Today.Select(static task => task.idTask)));
            Assert.Equal(swap <= videos ? 10 : 10 - Table.DailyTaskRefresh[ConnectDB.CountryRow].Numprice, GameConstan.GetGem());
        }
    }

    /// <summary>If another one moved up into its place, the next tap would swap that, though it is half done.</summary>
    [Fact]
    public void AnotherTaskStandsWhereTheOldOneStood()
    {
        DailyTasks.CheckDay();
        foreach (var task in Today.Where(static task => task.Goal > 1).ToArray()) Deeds.AddScore(task.idTask, 1);
        Open("Prefabs/DailyTask");
        Step(1);
        var before = Rows();
        var swap = Screen.Node.FindAll<Button>().First(static button => button.Face?.Source == "festive/button-refresh");
        var place = Screen.Node.FindAll<DailyTaskItem>().ToList().IndexOf((DailyTaskItem)swap.Parent!);
        swap.Tap();
        Step(4);
        Assert.Equal([place], Enumerable.Range(0, 8).Where(row => before[row] != Rows()[row]));

        static string[] Rows() =>
        [
            .. Screen.Node.FindAll<DailyTaskItem>()
                .Select(static row => string.Join(' ', row.FindAll<Label>().Select(static label => label.Text))),
        ];
    }

    /// <summary>The rows below a claimed one close up: what comes under the hand then was not meant.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoOtherTaskIsSwappedOrBegunThatHasJustComeThere(bool isSwap)
    {
        var place = ClaimTheFirst(2, isSwap);
        var button = App.Stage.Input.At(place);
        Until(() => App.Stage.Input.At(place) is Button other && other != button);
        var before = Standing();
        foreach (var isMeant in (bool[])[false, true])
        {
            App.Stage.Input.Tap(place);
            Step(0.1f);
            Assert.Equal(isMeant, before != Standing());
            Step(1);
        }

        static string Standing() =>
            $"{DailyTaskController.Instance is { IsClosing: false }} {GameConstan.GetGem()} {string.Join(' ', Today.Select(static task => task.idTask))}";
    }

    /// <summary>Then the claimed task leaves at once, and all others move up.</summary>
    [Fact]
    public void WhoSwapsATaskRightAfterAClaimBeginsNoneThatHasJustComeThere()
    {
        var place = ClaimTheFirst(1);
        Screen.Node.FindAll<Button>().Last(static button => button.Face?.Source == "festive/button-refresh").Tap();
        Step(0.1f);
        App.Stage.Input.Tap(place);
        Step(0.1f);
        Assert.NotNull(DailyTaskController.Instance);
    }

    /// <summary>Somebody looks at the list while the day ends: everything on it begins anew.</summary>
    [Fact]
    public void MidnightComesWhileItIsOpen()
    {
        Time.AdjustTime(new DateTimeOffset(2026, 12, 31, 23, 59, 50, TimeSpan.Zero));
        Open("Prefabs/DailyTask");
        foreach (var task in Today.Take(2).ToArray())
        {
            Deeds.AddScore(task.idTask, task.Goal);
            DailyTasks.Claim(task);
        }
        Screen.Refresh();
        Assert.True(DailyTasks.IsGiftReady(0));
        Step(12);
        Assert.Equal(0, DailyTasks.Claimed);
        Screen.ClaimGift(0);
        Assert.Null(BoxReward2020.Instance);
        Assert.Contains("23:59:58", Screen.Node.FindAll<Label>().Select(static label => label.Text));
    }

    /// <summary>The task that it was for is gone.</summary>
    [Fact]
    public void AVideoThatEndsAfterMidnightIsNoneOfTheNewDay()
    {
        Time.AdjustTime(new DateTimeOffset(2026, 12, 31, 23, 59, 58, TimeSpan.Zero));
        Open("Prefabs/DailyTask");
        Step(1);
        Screen.Node.FindAll<Button>().First(static button => button.Face?.Source == "festive/button-refresh").Tap();
        Step(4);
        Assert.Equal((false, 0), (AllAdsController.IsShowing, DataUtils.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5)));
    }

    [Fact]
    public void AComputerThatSleepsOverMidnightWakesToTheNewTasks()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(60);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitDailyTask();
        foreach (var task in Today.ToArray()) Deeds.AddScore(task.idTask, task.Goal);
        Screen.Refresh();
        Step(1);
        Assert.Equal(8, Buttons(Texts.Of("Clam")).Count());
        Time.Advance(TimeSpan.FromHours(20));
        Step(2);
        Assert.Empty(Buttons(Texts.Of("Clam")));
    }

    /// <summary>There is no key, card or new place left to ask for; the other tasks lead to an extra level.</summary>
    [Theory]
    [InlineData(1, GameConstan.id_map1)]
    [InlineData(2, GameConstan.id_map2)]
    public void WhoHasWonEverythingCanDoAllThatTheDayAsksFor(int here, int map)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(GameData.TotalLevels(2) + 1, 2);
        foreach (var world in GameWorld.All)
        {
            DataManager.GetDataWorld(world.Number).RewardWorld = 1;
            for (var level = 1; level <= world.Levels; level++) DataManager.SetLevelStage(world.Number, level, 3);
        }
        UIMapHandle.EnterWorld(here);
        Scenes.Open(map);
        Step(1);
        Assert.Equal(8, Today.Count);
        Assert.DoesNotContain(
            Today,
            static task => Deeds.Of(task.idTask) is Deed.WinKey or Deed.WinCard or Deed.CollectLikes or Deed.OpenPlace or Deed.OpenRestaurant);
        foreach (var task in Today.ToArray())
        {
            Deeds.AddScore(task.idTask, task.Goal);
            DailyTasks.Claim(task);
        }
        Assert.All(DailyTasks.Gifts, static gift => Assert.NotEmpty(DailyTasks.ClaimGift(gift)));

        DeedRule.Of((int)Deed.WinThirdStar).Go();
        Step(1.5f);
        Assert.Equal((4, true), (GameSetting.Tier_Level, LevelScreen.instance is not null));
    }

    /// <summary>Claims the first task, where another one costs gems.</summary>
    /// <returns>Where the row's button was before: the one that swaps its task, or the one beside it.</returns>
    private Vector2 ClaimTheFirst(int row, bool isSwap = false)
    {
        DailyTasks.CheckDay();
        DataUtils.SetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5, 100);
        AddGems(100);
        Deeds.AddScore(Today[0].idTask, Today[0].Goal);
        UIController.Instance.InitDailyTask();
        Step(1);
        var place = Middle(Screen.Node.FindAll<DailyTaskItem>()[row].FindAll<Button>().First(button => button is TextButton != isSwap));
        Buttons(Texts.Of("Clam")).Single().Tap();
        CloseBoxes();
        return place;
    }

    private void ReturnToTheFirstWorld()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(5, 2);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        UIMapHandle.EnterWorld(1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
    }
}
