using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Events;

/// <summary>The table of the season pass.</summary>
public static class SeasonTable
{
    extension(ConnectDB)
    {
        public static void LoadSeasonPass()
        {
            SeasonPassData = Table.SeasonPass.Load();
            // The last season may have been longer.
            SeasonPassRewardData.Clear();
            foreach (var (level, row) in SeasonPassData)
            {
                SeasonPassRewardData[level] = [Pairs(row.TypeRewardBuy, row.CountRewardBuy), Pairs(row.TypeRewardFree, row.CountRewardFree)];
            }
            LastGiftSSPReward.Clear();
            LasGiftSSPData = Table.SeasonPass_LastGift.Load();
            foreach (var (kind, amount) in LasGiftSSPData.SelectMany(row => Pairs(row.TypeReward, row.CountReward))) LastGiftSSPReward.TryAdd(kind, amount);
            ConnectDB.SetLevelSSPFirstPlay();
        }

        /// <summary>Only levels that are reached from now on are announced, and so is the finale.</summary>
        public static void SetLevelSSPFirstPlay() => DataUtils.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, PointSeasonPass.GetCurrentLevel() + (PointSeasonPass.IsFinaleReached ? 2 : 0));
    }
}
