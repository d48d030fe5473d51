namespace Zestova.Game.Tests.Progression;

/// <summary>What the badges of the map's buttons count.</summary>
public sealed class ClaimsTest : GameTest
{
    // Of eight tasks: finished, of those taken; the gifts that were taken.
    [Theory]
    [InlineData(0, 0, "", 0)]
    [InlineData(1, 0, "", 1)]
    [InlineData(2, 2, "", 1)]
    [InlineData(4, 4, "0", 1)]
    [InlineData(5, 4, "01", 1)]
    [InlineData(8, 8, "01", 1)]
    [InlineData(8, 8, "012", 0)]
    public void CountsTasksAndTheirGifts(int finished, int taken, string gifts, int waiting)
    {
        DailyTasks.CheckDay();
        var tasks = DailyTasks.List().ToArray();
        for (var i = 0; i < finished; i++) DataUtils.SetInt(PlayerPrefKey.SCORE_TASK + tasks[i].idTask, tasks[i].Goal);
        for (var i = 0; i < taken; i++) DataUtils.SetString(PlayerPrefKey.DONE_DAILY_TASK + tasks[i].idTask, "ok");
        foreach (var gift in gifts) DataUtils.SetString(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift, "ok");
        Assert.Equal(waiting, Claims.Tasks);
    }

    [Fact]
    public void YesterdaysTasksDoNotCount()
    {
        DailyTasks.CheckDay();
        var task = DailyTasks.List()[0];
        Deeds.AddScore(task.idTask, task.Goal);
        Time.Advance(TimeSpan.FromDays(1));
        Assert.Equal(0, Claims.Tasks);
    }

    [Fact]
    public void CountsFestivalBoxesAndAchievementsUntilTheyAreTaken()
    {
        ConnectDB.LoadDataGame();
        var row = Table.FoodFest.Value;
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, row.Point2);
        Assert.Equal(2, Claims.FestivalBoxes);
        DataUtils.SetString(PlayerPrefKey.CLAIM_BOX_FOODFEST1, "ok");
        Assert.Equal((1, true), (Claims.FestivalBoxes, Festival.HasBoxesLeft));

        var before = Claims.Achievements;
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.ServedGuests, 1000000);
        Assert.Equal(before + 1, Claims.Achievements);
    }

    /// <summary>Each begins as soon as the player has come far enough. The content server may switch off the piggy bank.</summary>
    [Theory]
    [InlineData(0, 1, false, false)]
    [InlineData(30, 1, true, true)]
    [InlineData(30, 0, true, false)]
    public void TheMapBeginsTheSeasonAndThePiggyBank(int level, int piggy, bool hasSeason, bool hasPiggy)
    {
        WorldMapScene.PlayedUpTo(level);
        GameSetting.OpenPiggy = piggy;
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Equal((hasSeason, hasPiggy), (ButtonMap.Instance!.Find("season") is not null, ButtonMap.Instance.Find("piggy") is not null));
    }

    [Fact]
    public void AFreeGiftIsThereAgainAfterItsRest()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataWorld(1).UnlockState = GiftBox.Level;
        foreach (var gift in (GiftBox[])[GiftBox.Daily, GiftBox.Weekly]) new Deadline(gift.Taken).Start();
        Time.Advance(GiftBox.Daily.Left - TimeSpan.FromMinutes(1));
        Assert.False(OfferTimes.HasGift);
        Time.Advance(TimeSpan.FromMinutes(1));
        Assert.True(OfferTimes.HasGift);
    }
}
