namespace Zestova.Game.Daily;

/// <summary>
/// Each day draws one task from every group of the table "DailyTask", in the morning or whenever the player comes. Each is paid once, and so many of them
/// bring a gift. What the player does counts for all tasks of the table, today's or not (<see cref="Deeds"/>).
/// </summary>
public static class DailyTasks
{
    private const string Source = "Reward_DailyTask";

    // So many claimed tasks bring each of the three gifts.
    private static readonly int[] giftGoals = [2, 4, 8];

    /// <summary>The numbers of the day's gifts, 0 to 2.</summary>
    public static IEnumerable<int> Gifts => Enumerable.Range(0, giftGoals.Length);

    /// <summary>When the day's tasks end; local time.</summary>
    public static Deadline End => new(PlayerPrefKey.COUNT_TIME_DAILYTASK, TimeOf.Local, Length: TimeUtils.GetTomorrowTimeStamp() - App.Clock.Now);

    /// <summary>How many tasks were claimed today, also one whose place a newer table has given to another.</summary>
    public static int Claimed => Math.Min(Number, Groups.Values.SelectMany(static rows => rows).DistinctBy(static row => row.IdTask).Count(IsClaimed));

    /// <summary>How many tasks the day has.</summary>
    public static int Number => Drawn.Count() is > 0 and var count ? count : giftGoals[^1];

    private static Dictionary<int, List<TableDailyTask>> Groups => GameSetting.lstTaskAllGroup;

    private static IEnumerable<TableDailyTask> Drawn => Groups.Keys.Order().Select(RowOf).OfType<TableDailyTask>().DistinctBy(static row => row.IdTask);

    /// <summary>Today's tasks as they are now: ready and nearly done ones first, those whose reward was taken last.</summary>
    public static List<DailyTaskObj> List() => [.. Drawn.Select(Today).OrderByDescending(static task => task.perDone)];

    /// <summary>Reads the table, unless that has happened.</summary>
    internal static void Load()
    {
        if (Groups.Count == 0) ConnectDB.LoadDataDailyTask();
    }

    /// <summary>Starts a new day when the old one is over, and draws its tasks.</summary>
    /// <returns>Whether a new day has begun.</returns>
    public static bool CheckDay()
    {
        Load();
        var end = End;
        var isOver = end.IsOver;
        if (isOver) Reset();
        // Without an end, or with one from a clock that was ahead, the tasks stay until tonight.
        // One of tomorrow, from before a journey to the west, is forgotten.
        if (!end.IsAhead) (end with { Length = end.Length + TimeSpan.FromDays(1) }).Start(end.Length);
        Draw();
        return isOver;
    }

    /// <summary>The first task of group 1 asks for so many different boosters in one shift.</summary>
    public static void CheckBoosterVariety()
    {
        if (Groups.TryGetValue(1, out var rows) && rows is [{ } row, ..] && GameSetting.numUseBoost == row.Goal)
            Deeds.Count(Deed.UseDifferentBoosters, row.Goal);
    }

    /// <summary>Pays a finished task.</summary>
    /// <returns>What was paid; null for a task that isn't finished, or was paid before.</returns>
    public static IReadOnlyList<Prize>? Claim(DailyTaskObj task)
    {
        if (Deeds.GetScore(task.idTask) < task.Goal || DataUtils.HasKey(PlayerPrefKey.DONE_DAILY_TASK + task.idTask)) return null;
        DataUtils.SetString(PlayerPrefKey.DONE_DAILY_TASK + task.idTask, "ok");
        return Rewards.Grant([((REWARD_TYPE)task.rewardType, task.numReward)], Source);
    }

    public static int GoalOf(int gift) => Math.Min(giftGoals[gift], Number);

    public static bool IsGiftClaimed(int gift) => DataUtils.HasKey(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift);

    public static bool IsGiftReady(int gift) => Claimed >= GoalOf(gift) && !IsGiftClaimed(gift);

    /// <summary>What is in a gift today.</summary>
    public static Prize[] PrizesOf(int gift) =>
        Table.DailyTaskGif.Value.GetValueOrDefault(DataUtils.GetInt(PlayerPrefKey.DAILY_TASK_GIFT, 1))?.ElementAtOrDefault(gift)?.Prizes ?? [];

    /// <summary>Pays one of the three gifts.</summary>
    public static IReadOnlyList<Prize> ClaimGift(int gift)
    {
        if (!IsGiftReady(gift)) return [];
        DataUtils.SetString(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift, "Ok");
        return Rewards.Grant(PrizesOf(gift), Source);
    }

    /// <summary>The task that would take another one's place: the next of its group, or null where there is none.</summary>
    public static TableDailyTask? SubstituteOf(int task)
    {
        if (!Groups.TryGetValue(GroupOf(task), out var rows)) return null;
        var place = rows.FindIndex(row => row.IdTask == task);
        return Enumerable.Range(1, rows.Count - 1).Select(step => rows[(place + step) % rows.Count]).FirstOrDefault(IsFree);
    }

    /// <summary>Puts another task in the place of this one. It begins at 0.</summary>
    /// <returns>The task that is there now.</returns>
    public static int Swap(int task)
    {
        if (SubstituteOf(task) is not { } next) return task;
        var group = GroupOf(task);
        DataUtils.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, Groups[group].IndexOf(next) + 1);
        DataUtils.DeleteKey(PlayerPrefKey.SCORE_TASK + task);
        DataUtils.DeleteKey(PlayerPrefKey.SCORE_TASK + next.IdTask);
        return next.IdTask;
    }

    // The one that has it today; 0 for yesterday's task, whose video has ended after midnight.
    private static int GroupOf(int task) => Groups.Keys.FirstOrDefault(group => RowOf(group)?.IdTask == task);

    /// <summary>The row that was drawn for a group today; a number that the table no longer has counts as none.</summary>
    private static TableDailyTask? RowOf(int group) => Groups[group].ElementAtOrDefault(DataUtils.GetInt(PlayerPrefKey.SHOW_DAILY_TASK + group) - 1);

    // The player can do it, hasn't claimed it, and no group has it today.
    private static bool IsFree(TableDailyTask row) =>
        !IsClaimed(row)
        && Drawn.All(today => today.IdTask != row.IdTask)
        && DeedRule.Of(row.IdTask).IsPossible(row.Goal);

    private static bool IsClaimed(TableDailyTask row) => DataUtils.HasKey(PlayerPrefKey.DONE_DAILY_TASK + row.IdTask);

    private static DailyTaskObj Today(TableDailyTask row)
    {
        var score = Deeds.GetScore(row.IdTask);
        return new DailyTaskObj
        {
            idTask = row.IdTask,
            Goal = row.Goal,
            Metal = row.RewardMedal,
            rewardType = row.RewardType,
            numReward = row.RewardNum,
            scoreCurrent = score,
            perDone = IsClaimed(row) ? -1 : (float)score / row.Goal,
        };
    }

    private static void Reset()
    {
        DataUtils.DeleteKey(PlayerPrefKey.RANDOM_DAILY);
        DataUtils.DeleteKey(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5);
        DataUtils.DeleteKey(PlayerPrefKey.DAILY_TASK_GIFT);
        foreach (var gift in Gifts) DataUtils.DeleteKey(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift);
        foreach (var (group, rows) in Groups)
        {
            DataUtils.DeleteKey(PlayerPrefKey.SHOW_DAILY_TASK + group);
            foreach (var row in rows)
            {
                DataUtils.DeleteKey(PlayerPrefKey.SCORE_TASK + row.IdTask);
                DataUtils.DeleteKey(PlayerPrefKey.DONE_DAILY_TASK + row.IdTask);
            }
        }
    }

    // A task for every group that has none, and the day's gifts. What the player can't do yet, or no longer, is left out.
    private static void Draw()
    {
        foreach (var (group, rows) in Groups)
        {
            // A newer table may have brought a task here that another group has today.
            if (RowOf(group) is { } drawn && Drawn.Contains(drawn)) continue;
            var free = rows.FindAll(IsFree);
            // Each group has something for everybody, but other tables may not.
            if (free.Count == 0) continue;
            DataUtils.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, rows.IndexOf(free[App.Random.Next(free.Count)]) + 1);
        }
        // Newer tables may lack the gifts that were drawn this morning.
        var gifts = Table.DailyTaskGif.Value;
        if (!gifts.ContainsKey(DataUtils.GetInt(PlayerPrefKey.DAILY_TASK_GIFT)))
            DataUtils.SetInt(PlayerPrefKey.DAILY_TASK_GIFT, App.Random.Next(gifts.Count) + 1);
        DataUtils.SetString(PlayerPrefKey.RANDOM_DAILY, "Ok");
    }
}
