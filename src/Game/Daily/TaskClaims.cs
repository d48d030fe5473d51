using static Zestova.Game.Data.DailyTasks;

namespace Zestova.Game.Daily;

/// <summary>What the day's tasks pay, each once, and another task instead of one that nobody feels like.</summary>
public static class TaskClaims
{
    private const string Source = "Reward_DailyTask";

    // So many claimed tasks bring each of the three gifts.
    private static readonly int[] giftGoals = [2, 4, 8];

    private static int GroupOf(int task) => Groups.First(group => group.Value.Exists(row => row.IdTask == task)).Key;

    extension(DailyTasks)
    {
        /// <summary>The numbers of the day's gifts, 0 to 2.</summary>
        public static IEnumerable<int> Gifts => Enumerable.Range(0, giftGoals.Length);

        /// <summary>When the day's tasks end; local time.</summary>
        public static Deadline End => new(PlayerPrefKey.COUNT_TIME_DAILYTASK, TimeOf.Local, Length: TimeUtils.GetTomorrowTimeStamp() - App.Clock.Now);

        /// <summary>How many of today's tasks were claimed.</summary>
        public static int Claimed => GameSetting.LstDailyObj.Count(static task => task.perDone < 0);

        /// <summary>How many tasks the day has.</summary>
        public static int Number => GameSetting.LstDailyObj.Count is > 0 and var count ? count : giftGoals[^1];

        public static int GoalOf(int gift) => Math.Min(giftGoals[gift], DailyTasks.Number);

        public static bool IsGiftClaimed(int gift) => DataUtils.HasKey(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift);

        public static bool IsGiftReady(int gift) => DailyTasks.Claimed >= DailyTasks.GoalOf(gift) && !DailyTasks.IsGiftClaimed(gift);

        /// <summary>What is in a gift today.</summary>
        public static Prize[] PrizesOf(int gift) =>
            Table.DailyTaskGif.Value.GetValueOrDefault(DataUtils.GetInt(PlayerPrefKey.DAILY_TASK_GIFT, 1))?.ElementAtOrDefault(gift)?.Prizes ?? [];

        /// <summary>Pays a finished task.</summary>
        /// <returns>What was paid: nothing for a task that isn't finished, or was paid before.</returns>
        public static IReadOnlyList<Prize> Claim(DailyTaskObj task)
        {
            if (GetScore(task.idTask) < task.Goal || DataUtils.HasKey(PlayerPrefKey.DONE_DAILY_TASK + task.idTask)) return [];
            DataUtils.SetString(PlayerPrefKey.DONE_DAILY_TASK + task.idTask, "ok");
            List();
            return Rewards.Grant([((REWARD_TYPE)task.rewardType, task.numReward)], Source);
        }

        /// <summary>Pays one of the three gifts.</summary>
        public static IReadOnlyList<Prize> ClaimGift(int gift)
        {
            if (!DailyTasks.IsGiftReady(gift)) return [];
            DataUtils.SetString(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift, "Ok");
            return Rewards.Grant(DailyTasks.PrizesOf(gift), Source);
        }

        /// <summary>The task that would take another one's place: the next of its group, or null where there is none.</summary>
        public static TableDailyTask? SubstituteOf(int task)
        {
            var rows = Groups[GroupOf(task)];
            var place = rows.FindIndex(row => row.IdTask == task);
            return Enumerable.Range(1, rows.Count - 1).Select(step => rows[(place + step) % rows.Count])
                .FirstOrDefault(static row => PossibleTasks.IsPossible(row) && !GameSetting.LstDailyObj.Exists(today => today.idTask == row.IdTask));
        }

        /// <summary>Puts another task in the place of this one. It begins at 0.</summary>
        /// <returns>The task that is there now.</returns>
        public static int Swap(int task)
        {
            if (DailyTasks.SubstituteOf(task) is not { } next) return task;
            var group = GroupOf(task);
            DataUtils.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, Groups[group].IndexOf(next) + 1);
            DataUtils.DeleteKey(PlayerPrefKey.SCORE_TASK + task);
            DataUtils.DeleteKey(PlayerPrefKey.SCORE_TASK + next.IdTask);
            List();
            return next.IdTask;
        }
    }
}
