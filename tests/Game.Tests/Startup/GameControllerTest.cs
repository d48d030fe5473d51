namespace Zestova.Game.Tests.Startup;

public sealed class GameControllerTest : GameTest
{
    [Theory]
    [InlineData("2026/05/19 23:50:00", true)]
    [InlineData("2026/05/20 08:00:00", false)]
    [InlineData("2026/05/21 08:00:00", false)]
    [InlineData("2025/12/31 23:59:00", true)]
    [InlineData("yesterday", false)]
    public void ANewDayStartsTheDailyCountersAnew(string last, bool isNewDay)
    {
        DataUtils.SetString("LAST_TIME_LOGIN_1", last);
        DataUtils.SetInt(PlayerPrefKey.ADS_HEART, 3);
        GameController.CheckLastTimeLogin();
        Assert.Equal(isNewDay ? 0 : 3, DataUtils.GetInt(PlayerPrefKey.ADS_HEART));
    }

    /// <summary>The day began here this morning, but not in that save.</summary>
    [Fact]
    public void ASaveOfYesterdayBeginsItsDayWhenItComes()
    {
        Step();
        DataSyncUtils.SaveData($$"""{"{{PlayerPrefKey.LAST_TIME_LOGIN}}":"2026/05/19 20:00:00","{{PlayerPrefKey.ADS_HEART}}":3}""");
        Assert.Equal(3, DataUtils.GetInt(PlayerPrefKey.ADS_HEART));
        Step();
        Assert.Equal(0, DataUtils.GetInt(PlayerPrefKey.ADS_HEART));
    }

    [Theory]
    [InlineData(Goals.Coins, EventName.InitCoinPrice, 12, 1.9f)]
    [InlineData(Goals.Dishes, EventName.InitDishDW, 1, 1.9f)]
    [InlineData(Goals.Likes, EventName.FlyLikeGameplay, 1, 1.5f)]
    [InlineData(Goals.Coins, EventName.InitCoinTips, 5, 3.1f)]
    [InlineData(Goals.Dishes, EventName.InitCoinTips, 0, 3.1f)]
    public void WhatWasEarnedCountsWhenItLandsInTheBar(int goal, EventName earned, int counted, float seconds)
    {
        ShiftRun.Load(1, 9, 1);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_TIPS, 1);
        Scenes.Open(GameConstan.id_MainScene);
        GameSetting.Type_Level = goal;
        Step(0.1f);
        var total = 0;
        EventDispatcher.Instance.AddListener(EventName.CompCoinFoodGamePlay, (_, coins) => total += (int)coins!);

        EventDispatcher.Instance.Dispatch(earned, earned switch
        {
            EventName.InitCoinPrice => (12, new Vector2(100, 0)),
            EventName.InitCoinTips => (5, new Vector2(100, 0), false),
            EventName.FlyLikeGameplay => UIController.Instance.Node.AddChild(new Picture("ui/icons/heart") { X = 100 }),
            _ => new Vector2(100, 0),
        });
        // It appears where it was earned.
        Assert.Equal(100, Scenes.Current!.Find("Canvas")!.Children[0].StagePosition.X, 1f);
        Step(seconds - 0.2f);
        Assert.Equal(0, total);
        Step(0.2f);
        Assert.Equal(counted, total);
    }

    /// <summary>However long he listens to the chef.</summary>
    [Theory]
    [InlineData(3.2f)]
    [InlineData(5)]
    public void TheFirstTipIsStillThereAfterTheLessonAboutIt(float seconds)
    {
        ShiftRun.Load(1, 9, 1);
        Scenes.Open(GameConstan.id_MainScene);
        Step(0.1f);
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, new Vector2(100, 0), false));
        Step(seconds);
        Assert.True(TutorialManage.IsRunning);
        App.Stage.Input.Tap(Vector2.Zero);
        Step(1);
        Assert.True(App.Stage.Root.FindFirst<ItemCoinTipDW>() is { bupbble.IsActive: true });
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
}
