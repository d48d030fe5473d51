namespace Zestova.Game.Tests.Daily;

public sealed class DailyTasksTest : GameTest
{
    public DailyTasksTest()
    {
        GameSetting.lstTaskAllGroup = new()
        {
            [1] = [new() { IdTask = 1, Goal = 3 }, new() { IdTask = 19, Goal = 5 }],
            [2] = [new() { IdTask = 14, Goal = 10 }],
            [3] = [new() { IdTask = 7, Goal = 4 }],
        };
    }

    [Fact]
    public void TheMostAdvancedTaskStandsFirstAndAClaimedOneLast()
    {
        for (var group = 1; group <= 3; group++) App.Preferences.SetInt("SHOW_DAILY_TASK" + group, 1);
        GameSetting.AddScoreDailyTask(14, 10);
        GameSetting.AddScoreDailyTask(7, 2);
        GameSetting.AddScoreDailyTask(7, 4);
        Assert.Equal([7, 14, 1], GameSetting.LstDailyObj.Select(task => task.idTask));

        App.Preferences.SetString("DONE_DAILY_TASK7", "ok");
        GameSetting.OnSetdataDailyTask();
        Assert.Equal([14, 1, 7], GameSetting.LstDailyObj.Select(task => task.idTask));
    }

    [Fact]
    public void DifferentBoostersInOneShiftCountOnceWhenThereAreEnough()
    {
        for (GameSetting.numUseBoost = 1; GameSetting.numUseBoost <= 4; GameSetting.numUseBoost++) GameSetting.CheckNumUseBoost();
        Assert.Equal(3, GameSetting.GetScoreDailyTask(1));
    }
}
