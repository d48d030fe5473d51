namespace Zestova.Game.Data;

/// <summary>The way to everything the player has saved: the stores, and what most features ask of them.</summary>
public static class DataManager
{
    private static DataModel? dataModel;

    public static DataCurrency m_DataCurrency => GetDataModel().currency;

    public static DataDecorateSync m_DataDecorate => GetDataModel().decorate;

    public static DataSocial m_DataSocial => GetDataModel().social;

    public static DataModel GetDataModel() => dataModel ??= new DataModel();

    public static DataAchievement GetDataAchievement() => GetDataModel().achievement;

    /// <summary>Ask for it each time: another save may have taken its place.</summary>
    public static DataWorldmap GetDataWorld(int world) => GetDataModel().World(world);

    /// <inheritdoc cref="GetDataWorld"/>
    public static DataRestaurant GetDataRes(int restaurant) => GetDataModel().Restaurant(restaurant);

    public static int GetWorldMapKeys(int world) => GetDataWorld(world).TotalKeys;

    public static void AddWorldmapKeys(int world, int number) => GetDataWorld(world).TotalKeys += number;

    public static void SetWorldMapKeys(int world, int number) => GetDataWorld(world).TotalKeys = number;

    /// <summary>The newest level that may be played in a world.</summary>
    public static int GetWorldmapLevels(int world) => GetDataWorld(world).UnlockState;

    public static int GetWorldmapCoins(int world) => GetDataWorld(world).Coins;

    /// <summary>The stars of a level, 0 to 3.</summary>
    public static int GetLevelStage(int world, int level) => GetDataWorld(world).dataLevelStage.GetInt(LevelKey(level), 0);

    /// <summary>Notes new stars; a level never loses any.</summary>
    public static void SetLevelStage(int world, int level, int stars)
    {
        if (stars >= GetLevelStage(world, level)) SetNewLevelStage(world, level, stars);
    }

    /// <summary>Sets the stars whatever they were: to put a save right, and for tests.</summary>
    public static void SetNewLevelStage(int world, int level, int stars) => GetDataWorld(world).dataLevelStage.SetInt(LevelKey(level), stars);

    /// <summary>The upgrade level of a kitchen item, 1 when it was never upgraded.</summary>
    public static int GetItemUpgradeData(int restaurant, int item) => GetDataRes(restaurant).dataUpgrade.LevelOf(item);

    /// <summary>1 once that tutorial was seen.</summary>
    public static int GetTutorial(string key) => GetDataModel().tutorial.GetInt(key, 0);

    public static void SetTutorial(string key, int state) => GetDataModel().tutorial.SetInt(key, state);

    private static string LevelKey(int level) => level.ToString();
}
