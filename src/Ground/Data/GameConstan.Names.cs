namespace Zestova.Game.Data;

/// <summary>What only others know by these names: the game itself uses none of them.</summary>
public static partial class GameConstan
{
    // The last level of restaurants 1 to 4 in world 1, and of 6 and 7 in world 2.
    public const int level_Rest1 = 15, level_Rest2 = 35, level_Rest3 = 65, level_Rest4 = 95;
    public const int level_Rest5 = 60, level_Rest6 = 90;

    public const int IDRes1 = 1, IDRes2 = 2, IDRes3 = 3, IDRes4 = 4, IDRes5 = 5, IDRes6 = 6, IDRes7 = 7, IDRes8 = 8, IDRes9 = 9;

    public const string isLikeFB = "isLikeFB";
    public const string NameGame = "Zestova";

    public static int[] lstIdRestaurant = [1, 2, 3, 4, 5, 6, 7, 8];

    public static int[] lstIdWorldMap => [.. GameWorld.All.Select(static world => world.Number)];

    /// <summary>The scene of one more map that was never made.</summary>
    public const int id_map4 = 10;

    /// <summary>The store's offer on the loss screen was shown.</summary>
    public static bool _gameLostShow;

    public static string IAP_GEM_NEW { get => Id("gem01"); set => Keep(value); }

    /// <summary>For testers: as if nearly all levels had been won.</summary>
    public static void SetFullLevel()
    {
        foreach (var (world, levels) in GameSetting.nearlyAll)
        {
            for (var level = 1; level <= levels; level++) DataManager.SetNewLevelStage(world, level, 3);
            GameData.OnSetLevelUnlock(world, levels);
        }
    }
}
