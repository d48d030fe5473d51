namespace Zestova.Game.Tests.Daily;

public sealed class AchievementsTest : GameTest
{
    private static DataAchievement Store => DataManager.GetDataAchievement();

    [Fact]
    public void WhatCanBeClaimedStandsFirstAndWhatIsCompleteLast()
    {
        Table.Achievement.Value.Clear();
        for (var type = 1; type <= 5; type++)
        {
            Table.Achievement.Value[type] = new() { Level1 = 10, Level2 = 20, Reward1 = 5, Reward2 = 7, NumAchivement = 2 };
        }
        foreach (var (type, score, done) in new[] { (1, 25, 2), (2, 5, 0), (3, 10, 0), (4, 30, 1), (5, 10, 1) })
        {
            Store.AddScoreAchiment(type, score);
            Store.SetLevelDoneAchiment(type, done);
        }
        Assert.Equal([(4, 1.5f, 7), (3, 1f, 5), (2, 0.5f, 5), (5, 0.5f, 7), (1, -1f, 0)],
            Achievements.List().Select(row => (row.archivnetType, row.percentDone, row.Reward)));
        // Half of the way pays nothing.
        Assert.Empty(Achievements.Claim(2));
    }

    /// <summary>Each restaurant and each length of a combo has a kind of its own.</summary>
    [Fact]
    public void WinsAndCombosCountForTheKindThatNamesThem()
    {
        for (GameSetting.IDRestaurant = 1; GameSetting.IDRestaurant <= 8; GameSetting.IDRestaurant++)
            Assert.EndsWith(Texts.Of($"Restaurant/Name{GameSetting.IDRestaurant}"), Counted(Achievements.CountWin));
        for (var length = 3; length <= 8; length++) Assert.EndsWith($" {length}", Counted(() => Achievements.CountCombo(length)));

        static string Counted(Action count)
        {
            var kinds = Table.Achievement.Value.Keys;
            var before = kinds.ToDictionary(static kind => kind, Store.GetScoreAchiment);
            count();
            return Texts.Of($"Achievement/AchieContent{kinds.Single(kind => Store.GetScoreAchiment(kind) > before[kind])}", 1);
        }
    }

    /// <summary>Hours between openings of the map, beginning at noon, and the days counted in all.</summary>
    [Theory]
    [InlineData(new[] { 0, 1, 10 }, 1)]
    [InlineData(new[] { 0, 23, 22, 23 }, 4)]
    [InlineData(new[] { 0, 100, 24 }, 3)]
    public void EachCalendarDayCountsOnce(int[] hours, int days)
    {
        foreach (var pause in hours)
        {
            Time.Advance(TimeSpan.FromHours(pause));
            Achievements.CountDay();
        }
        Assert.Equal(days, Store.GetScoreAchiment(1));
    }

    [Fact]
    public void AClockThatWasAheadStopsNoDay()
    {
        DataUtils.SetString("TIME_PLAY_1", "2031/01/01 00:00:00");
        Achievements.CountDay();
        Time.Advance(TimeSpan.FromDays(1));
        Achievements.CountDay();
        Assert.Equal(1, Store.GetScoreAchiment(1));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(12, 11)]
    [InlineData(WorldMapScene.BeyondTheLast, WorldMapScene.BeyondTheLast)]
    public void ProgressIsTheLevelsDone(int unlocked, int done)
    {
        var last = GameData.TotalLevels(1);
        GameData.OnSetLevelUnlock(1, Math.Min(unlocked, last));
        Achievements.CountProgress();
        Assert.Equal(Math.Min(done, last), Store.GetScoreAchiment(Achievements.LevelsOfWorld1));
    }
}
