using static Zestova.Game.Data.DataManager;

namespace Zestova.Game.Data;

public static class DataManagerNames
{
    extension(DataManager)
    {
        public static DataDailyBonus m_DataDailyBonus => GetDataModel().dailyBonus;

        /// <summary>The newest world that the player has come to.</summary>
        public static int GetNewestMapId()
        {
            var newest = 1;
            for (var world = 1; world <= 3; world++)
            {
                if (GetWorldmapLevels(world) >= 1) newest = world;
            }
            return newest;
        }

        /// <summary>The upgrade level that the kitchen has last shown off; 0 for none.</summary>
        public static int GetEffectUpgradeData(int restaurant, int item) => GetDataRes(restaurant).dataUpgrade.GetUpgradeData(item).effgp;
    }
}
