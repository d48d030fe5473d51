namespace Zestova.Game.Tables;

/// <summary>The season pass and the food festival.</summary>
public static partial class ConnectDB
{
    /// <summary>The levels of the season pass, from 0 on.</summary>
    public static Dictionary<int, SeasonPassItemData> SeasonPassData = [];

    /// <summary>What each level of the pass pays by kind of reward: first the paid row, then the free one.</summary>
    public static Dictionary<int, List<Dictionary<int, int>>> SeasonPassRewardData = [];

    /// <summary>The gift beyond the last level; only the first one counts.</summary>
    public static List<LastGiftSSPData> LasGiftSSPData = [];

    public static Dictionary<int, int> LastGiftSSPReward = [];
    public static FoodFestData? FoodFestData_;

    /// <summary>Kinds and amounts in the festival's three boxes.</summary>
    public static List<int> IDReward1 = [], IDReward2 = [], IDReward3 = [], CountReward1 = [], CountReward2 = [], CountReward3 = [];

    public static void LoadFoodFestData()
    {
        var row = FoodFestData_ = Table.FoodFest.Load();
        (IDReward1, CountReward1) = (Numbers(row.TypeReward1), Numbers(row.CountReward1));
        (IDReward2, CountReward2) = (Numbers(row.TypeReward2), Numbers(row.CountReward2));
        (IDReward3, CountReward3) = (Numbers(row.TypeReward3), Numbers(row.CountReward3));
    }
}
