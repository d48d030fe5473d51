namespace Zestova.Game.Daily;

/// <summary>What another task costs: a few times a day a video, then gems.</summary>
internal static class TaskSwap
{
    public static bool IsVideo => DataUtils.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5) < Prices.NumAds;

    public static int Gems => Prices.Numprice;

    private static DailyTaskRefresh Prices => Table.DailyTaskRefresh[ConnectDB.CountryRow];

    /// <summary>Pays, then puts another task in the place of this one.</summary>
    /// <param name="swapped">Called with the task that is there now.</param>
    public static void Pay(int task, Action<int> swapped)
    {
        if (IsVideo)
        {
            AllAdsController.Watch("ReFresh_DaityTask", "Reward_ReFresh_DailyTask", () =>
            {
                var next = DailyTasks.Swap(task);
                // Where nothing was swapped, because the video has ended after midnight, it is none of the new day's.
                if (next != task) DataUtils.SetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5, DataUtils.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5) + 1);
                swapped(next);
            });
            return;
        }
        if (!StoreDoor.Pay(Gems, "RefreshDailyTask", "RefreshDailyTask", "RefreshDailyTask")) return;
        MyFirebaseTracking.ClickBuyItem("RefreshDailyTask", "RefreshDailyTask", isPremium: false);
        swapped(DailyTasks.Swap(task));
    }
}
