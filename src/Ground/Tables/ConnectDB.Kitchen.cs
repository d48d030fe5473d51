namespace Zestova.Game.Tables;

/// <summary>Kitchen items: what they do, what they cost and how long an upgrade takes.</summary>
public static partial class ConnectDB
{
    private static int upgradeRestaurant;

    /// <summary>The kitchen items of the restaurant that was asked for last, each with a row for every upgrade level.</summary>
    public static Dictionary<int, List<TableUpgrade>>? tableUpgrade;

    /// <summary>Makes a restaurant's kitchen items the current <see cref="tableUpgrade"/>.</summary>
    public static Dictionary<int, List<TableUpgrade>> SetUpgradeRest(int idRest)
    {
        if (idRest == upgradeRestaurant && tableUpgrade is not null) return tableUpgrade;
        upgradeRestaurant = idRest;
        return tableUpgrade = Table.Upgrade(idRest).Value;
    }

    /// <summary>Coins that a gem stands in for.</summary>
    public static int GetGemRestConvert(int idRest) => Table.GemRestConvert[idRest].Value;

    /// <summary>An item's row; a level beyond the last one is the last one.</summary>
    internal static TableUpgrade? UpgradeRow(int restaurant, int id, int rank)
    {
        if (SetUpgradeRest(restaurant).GetValueOrDefault(id) is { Count: > 0 } rows) return rows[Math.Clamp(rank, 1, rows.Count) - 1];
        Log.Once($"Restaurant {restaurant} has no kitchen item {id}");
        return null;
    }
}
