namespace Zestova.Game.Events;

/// <summary>The table of the season pass.</summary>
public static class SeasonTable
{
    extension(ConnectDB)
    {
        public static void LoadSeasonPass()
        {
            Table.SeasonPass.Load();
            Table.SeasonPass_LastGift.Load();
            ConnectDB.SetLevelSSPFirstPlay();
            Season.KeepFinale();
        }

        /// <summary>Only levels that are reached from now on are announced, and so is the finale.</summary>
        public static void SetLevelSSPFirstPlay() => DataUtils.SetInt(
            PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME,
            PointSeasonPass.GetCurrentLevel() + (PointSeasonPass.IsFinaleReached ? 2 : 0));
    }
}
