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

        /// <summary>Only what is reached from now on is announced.</summary>
        public static void SetLevelSSPFirstPlay() => DataUtils.SetInt(PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME, PointSeasonPass.Reached);
    }
}
