using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Startup;

/// <summary>The tables that hold for the whole game; levels and kitchens load theirs when they are chosen.</summary>
public static class GameTables
{
    extension(ConnectDB)
    {
        /// <summary>Loads all of them.</summary>
        public static void LoadDataGame()
        {
            // Newer ones may have been downloaded.
            ContentTable.known.Clear();
            tableUpgrade = null;
            // The country and the purchases decide which rows the others take; the season's rows come before what is paid from them.
            Action[] steps =
            [
                LoadControMoveCus, CheckIAPCountry, LoadDataShop, LoadInfoBosster, LoadRevertUpgrade, LoadMaxAds, LoadRewardWatchAdsRate, LoadRateAds,
                LoadShowSPRest, LoadKeyIAP, LoadKeysBundle, LoadPiggy, LoadCoinCombo, LoadRewardFullStarRes, LoadDataAchievement, LoadDataDailyTask,
                LoadGiftDailyTask, LoadAdsDecoMission, LoadVolumeMusic, LoadDataGiftLanmark, LoadDataFreshDailyTask, LoadDataAdsIntertitialAds, LoadDataFPE,
                LoadExchanceCoin, ConnectDB.LoadSeasonPass, LoadGemMapConvert, static () => LoadFreeBoostAdsData(1), ConnectDB.LoadSpinWheelReward,
                Season.PayForgotten, LoadFoodFestData, LoadHandController, LoadFeaturePack, LoadNoAds, LoadDataCustomverAds, LoadDataPlayWithAds,
                LoadAdsInter, LoadTypeUser, LoadRemoteAdsReward, LoadUnlockButton, LoadRemotPlayWithAds, LoadABTest, GameSetting.LoadJsonTutorials,
            ];
            foreach (var step in steps) step();
        }
    }
}
