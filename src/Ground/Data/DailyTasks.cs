namespace Zestova.Game.Data;

/// <summary>
/// Each day draws one task from every group of the table "DailyTask". All tasks are counted, today's or not;
/// features report what the player did with <see cref="Count"/>.
/// </summary>
public static partial class DailyTasks
{
    // Tasks that ask for the same deed as another one.
    private static readonly Dictionary<int, Deed> twins = new()
    {
        [10] = Deed.WatchGiftVideo, [15] = Deed.ServeDish, [17] = Deed.WinCard, [25] = Deed.KeepGuestWaiting, [28] = Deed.WinLevel, [30] = Deed.BuildDecoration,
    };

    internal static Dictionary<int, List<TableDailyTask>> Groups => GameSetting.lstTaskAllGroup;

    /// <summary>The player has done something.</summary>
    public static void Count(Deed deed, int number = 1)
    {
        AddScore((int)deed, number);
        foreach (var (task, asked) in twins)
        {
            if (asked == deed) AddScore(task, number);
        }
    }

    /// <summary>What a task asks for.</summary>
    internal static Deed DeedOf(int task) => twins.GetValueOrDefault(task, (Deed)task);

    public static int GetScore(int task) => DataUtils.GetInt(PlayerPrefKey.SCORE_TASK + task);

    public static void AddScore(int task, int number)
    {
        DataUtils.SetInt(PlayerPrefKey.SCORE_TASK + task, GetScore(task) + number);
        // Every dish scores several tasks; most of them are not in today's list.
        if (GameSetting.LstDailyObj.Count == 0 || GameSetting.LstDailyObj.Exists(today => today.idTask == task)) List();
    }

    /// <summary>The first task of group 1 asks for so many different boosters in one shift.</summary>
    public static void CheckBoosterVariety()
    {
        if (Groups.TryGetValue(1, out var rows) && rows is [{ } row, ..] && GameSetting.numUseBoost == row.Goal) Count(Deed.UseDifferentBoosters, row.Goal);
    }

    /// <summary>Today's tasks: ready and nearly done ones first, those whose reward was taken last.</summary>
    public static void List() => GameSetting.LstDailyObj =
    [
        .. Groups.Keys.Order().Select(RowOf).OfType<TableDailyTask>().Select(Today).OrderByDescending(static task => task.perDone),
    ];

    /// <summary>The row that was drawn for a group today; a number that the table no longer has counts as none.</summary>
    internal static TableDailyTask? RowOf(int group) => Groups[group].ElementAtOrDefault(DataUtils.GetInt(PlayerPrefKey.SHOW_DAILY_TASK + group) - 1);

    private static DailyTaskObj Today(TableDailyTask row)
    {
        var score = GetScore(row.IdTask);
        return new DailyTaskObj
        {
            idTask = row.IdTask,
            Goal = row.Goal,
            Metal = row.RewardMedal,
            rewardType = row.RewardType,
            numReward = row.RewardNum,
            scoreCurrent = score,
            perDone = DataUtils.HasKey(PlayerPrefKey.DONE_DAILY_TASK + row.IdTask) ? -1 : (float)score / row.Goal,
        };
    }
}
