namespace Zestova.Game.Data;

/// <summary>What only others know by these names.</summary>
public static partial class DataManager
{
    public static DataDailyBonus m_DataDailyBonus => GetDataModel().dailyBonus;

    /// <summary>The upgrade level that the kitchen has last shown off; 0 for none.</summary>
    public static int GetEffectUpgradeData(int restaurant, int item) => GetDataRes(restaurant).dataUpgrade.GetUpgradeData(item).effgp;
}
