using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Startup;

/// <summary>What the game takes from its tables when it begins; the others are read when they are first needed.</summary>
public static class GameTables
{
    extension(ConnectDB)
    {
        /// <summary>Loads all of it.</summary>
        public static void LoadDataGame()
        {
            // Newer ones may have been downloaded.
            ContentTable.known.Clear();
            tableUpgrade = null;
            // The country decides which rows the others take.
            Action[] steps =
            [
                LoadControMoveCus, CheckIAPCountry, LoadRateAds, LoadKeyIAP, LoadKeysBundle, LoadDataDailyTask, LoadVolumeMusic,
                ConnectDB.LoadSeasonPass, Season.PayForgotten, LoadHandController, LoadABTest, GameSetting.LoadJsonTutorials,
            ];
            foreach (var step in steps) step();
        }
    }
}
