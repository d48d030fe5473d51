namespace Zestova.Game.Daily;

/// <summary>
/// Each day draws one task from every group of the table "DailyTask". All tasks are counted, today's or not;
/// features report through <see cref="GameSetting.AddScoreDailyTask"/>.
/// </summary>
public static partial class DailyTasks
{
    private static Dictionary<int, List<TableDailyTask>> Groups => GameSetting.lstTaskAllGroup;

    public static int GetScore(int task) => App.Preferences.GetInt("ScoreTask" + task);

    public static void AddScore(int task, int number)
    {
        App.Preferences.SetInt("ScoreTask" + task, GetScore(task) + number);
        List();
    }

    /// <summary>The first task of group 1 asks for so many different boosters in one shift.</summary>
    public static void CheckBoosterVariety()
    {
        if (Groups.TryGetValue(1, out var rows) && rows is [{ } row, ..] && GameSetting.numUseBoost == row.Goal) AddScore(1, row.Goal);
    }

    /// <summary>Today's tasks: ready and nearly done ones first, those whose reward was taken last.</summary>
    public static void List() => GameSetting.LstDailyObj = [.. Groups.Keys.Order().Select(Today).OfType<DailyTaskObj>().OrderByDescending(task => task.perDone)];

    private static DailyTaskObj? Today(int group)
    {
        var number = App.Preferences.GetInt("SHOW_DAILY_TASK" + group);
        if (number < 1 || number > Groups[group].Count) return null;
        var row = Groups[group][number - 1];
        var score = GetScore(row.IdTask);
        return new DailyTaskObj
        {
            idTask = row.IdTask,
            Goal = row.Goal,
            Metal = row.RewardMedal,
            rewardType = row.RewardType,
            numReward = row.RewardNum,
            scoreCurrent = score,
            perDone = App.Preferences.Has("DONE_DAILY_TASK" + row.IdTask) ? -1 : (float)score / row.Goal,
        };
    }
}
