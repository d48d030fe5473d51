using static Zestova.Game.Data.DailyTasks;

namespace Zestova.Game.Daily;

/// <summary>A day's tasks: they are drawn in the morning, or whenever the player comes.</summary>
public static class TaskDay
{
    private static void Reset()
    {
        DataUtils.DeleteKey(PlayerPrefKey.RANDOM_DAILY);
        DataUtils.DeleteKey(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5);
        DataUtils.DeleteKey(PlayerPrefKey.DAILY_TASK_GIFT);
        foreach (var gift in DailyTasks.Gifts) DataUtils.DeleteKey(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift);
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

    /// <summary>Draws a task for every group that has none, and the day's gifts. What the player can't do yet, or no longer, is left out.</summary>
    private static void Draw()
    {
        foreach (var (group, rows) in Groups)
        {
            if (RowOf(group) is not null) continue;
            var possible = rows.FindAll(PossibleTasks.IsPossible);
            // Each group has something for everybody, but other tables may not.
            if (possible.Count == 0) continue;
            DataUtils.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, rows.IndexOf(possible[App.Random.Next(possible.Count)]) + 1);
        }
        // Newer tables may lack the gifts that were drawn this morning.
        var gifts = Table.DailyTaskGif.Value;
        if (!gifts.ContainsKey(DataUtils.GetInt(PlayerPrefKey.DAILY_TASK_GIFT))) DataUtils.SetInt(PlayerPrefKey.DAILY_TASK_GIFT, App.Random.Next(gifts.Count) + 1);
        DataUtils.SetString(PlayerPrefKey.RANDOM_DAILY, "Ok");
    }

    extension(DailyTasks)
    {
        /// <summary>Starts a new day when the old one is over, and draws its tasks. The map asks when it opens, the screen every second.</summary>
        /// <returns>Whether a new day has begun.</returns>
        public static bool CheckDay()
        {
            if (Groups.Count == 0) ConnectDB.LoadDataDailyTask();
            var end = DailyTasks.End;
            var isOver = end.IsOver;
            if (isOver) Reset();
            // Without an end, or with one from a clock that was ahead, the tasks stay until tonight. One of tomorrow, from before a journey to the west, is forgotten.
            if (!end.IsAhead) (end with { Length = end.Length + TimeSpan.FromDays(1) }).Start(end.Length);
            Draw();
            List();
            return isOver;
        }
    }
}
