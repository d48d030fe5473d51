namespace Zestova.Game.Daily;

/// <summary>What another task costs: a few times a day a video, then gems.</summary>
internal static class TaskSwap
{
    public static bool IsVideo => DataUtils.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5) < Prices.NumAds;

    public static int Gems => Prices.Numprice;

    private static DailyTaskRefresh Prices => Table.DailyTaskRefresh[ConnectDB.CountryRow];

    public static void Pay(Action paid)
    {
        if (IsVideo)
        {
            AllAdsController.Watch("ReFresh_DaityTask", "Reward_ReFresh_DailyTask", () =>
            {
                DataUtils.SetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5, DataUtils.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5) + 1);
                paid();
            });
            return;
        }
        if (!StoreDoor.Pay(Gems, "RefreshDailyTask", "RefreshDailyTask", "RefreshDailyTask")) return;
        MyFirebaseTracking.ClickBuyItem("RefreshDailyTask", "RefreshDailyTask", isPremium: false);
        paid();
    }
}
