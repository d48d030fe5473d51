namespace Zestova.Game.Data;

/// <summary>How far the player has come, and the numbers of the game that never change.</summary>
public static class GameData
{
    public const int DEFAULT_BOOST_QUANTITY = 3;

    /// <summary>What a restaurant is called in the player's language.</summary>
    public static string RestaurantName(int restaurant) => Texts.Of($"Restaurant/Name{restaurant}");

    /// <summary>Once a subscriber, always one.</summary>
    public static bool isSubscriber
    {
        get => DataUtils.HasKey(PlayerPrefKey.isSubscriber);
        set => DataUtils.SetInt(PlayerPrefKey.isSubscriber, 1);
    }

    /// <summary>How many levels a world has; an unknown one has no limit.</summary>
    public static int TotalLevels(int world) => GameWorld.Of(world)?.Levels ?? int.MaxValue;

    /// <summary>The newest level that may be played in a world; 0 is the current one.</summary>
    public static int OnGetLevel(int mapId = 0)
    {
        var world = mapId == 0 ? GameSetting.IDWorldMap : mapId;
        return Math.Min(DataManager.GetWorldmapLevels(world), TotalLevels(world));
    }

    public static void OnSetLevelUnlock(int mapId, int levelUnlock) => DataManager.GetDataWorld(mapId).UnlockState = levelUnlock;

    /// <summary>Whether a level is open; here the levels are counted on from world to world.</summary>
    public static bool CheckUnlockLevel(int lvUnlock)
    {
        var (world, level) = GameWorld.At(lvUnlock);
        return OnGetLevel(world) >= level;
    }

    /// <summary>Whether the player has come as far as a level of the first world; in a later world that is taken as given.</summary>
    public static bool HasReached(int level) => GameSetting.IDWorldMap != 1 || OnGetLevel(1) >= level;

    /// <summary>For testers who jump to a level: gives the boosters whose tutorials they jumped over.</summary>
    public static void SetTutorialBoostUsingTestbtn(int level)
    {
        foreach (var number in (ReadOnlySpan<int>)[1, 3, 4, 5, 6, 10, 11])
        {
            var tutorial = PlayerPrefKey.TUTORIAL_BOOST + number;
            if (Table.BoostShop[number].LevelUnlock >= level || DataManager.GetTutorial(tutorial) != 0) continue;
            DataManager.m_DataCurrency.AddBooster(GameSetting.BoostOf(number), DEFAULT_BOOST_QUANTITY);
            DataManager.SetTutorial(tutorial, 1);
        }
        if (level > 11) DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_COLLECT_KEY, 1);
    }
}
