namespace Zestova.Game.Data;

/// <summary>Keys, cards, stars and gates.</summary>
public static partial class GameSetting
{
    internal static readonly (int World, int Levels)[] nearlyAll = [(1, 70), (2, 90)];

    /// <summary>Whether a win of the chosen level brings its key.</summary>
    public static bool isAddKey => !CheckKeyDone(IDWorldMap, Num_Levels) && StarPlayedFor >= ConnectDB.GetKeyLevel(Num_Levels, IDWorldMap);

    /// <summary>Whether a win of the chosen level brings its card.</summary>
    public static bool isAddCard => !CheckCardDone(IDWorldMap, Num_Levels) && StarPlayedFor >= ConnectDB.GetCardLevel(Num_Levels, IDWorldMap);

    /// <summary>The level at which the current world's next gate stands.</summary>
    public static int GetKeyUnlock() => DataManager.GetDataWorld(IDWorldMap).KeyUnlock;

    public static void SetKeyUnlock(int key) => DataManager.GetDataWorld(IDWorldMap).KeyUnlock = Math.Min(key, GameData.TotalLevels(IDWorldMap));

    /// <summary>Whether a level's key was won.</summary>
    public static bool CheckKeyDone(int mapId, int levelId) => DataManager.GetLevelStage(mapId, levelId) >= ConnectDB.GetKeyLevel(levelId, mapId);

    public static bool CheckCardDone(int mapId, int levelId) => DataManager.GetLevelStage(mapId, levelId) >= ConnectDB.GetCardLevel(levelId, mapId);

    /// <summary>Keys that the next gate asks for: those of all levels before it. The end of a world asks for the key of its last level, too.</summary>
    public static int GateKeys => IsLastGate ? GetKeyUnlock() : GetKeyUnlock() - 1;

    /// <summary>The player stands before a gate, and lacks keys for it. The last level of a world is played before anybody is sent back for keys.</summary>
    public static bool IsKeyMissing =>
        GameData.OnGetLevel(IDWorldMap) == GetKeyUnlock() && DataManager.GetWorldMapKeys(IDWorldMap) < GateKeys
        && !(IsLastGate && DataManager.GetLevelStage(IDWorldMap, GetKeyUnlock()) == 0);

    private static bool IsLastGate => GetKeyUnlock() == GameWorld.Now.Levels;

    /// <summary>Finds the level to play next: the newest one, or before a closed gate the first whose key is missing.</summary>
    public static void SetlevelKey()
    {
        LevelFindKey = GameData.OnGetLevel(IDWorldMap);
        if (!IsKeyMissing) return;
        var missing = Enumerable.Range(1, GateKeys).FirstOrDefault(static level => !CheckKeyDone(IDWorldMap, level));
        if (missing > 0) LevelFindKey = missing;
        // Newer tables give a key for a star that was won before them: no level brings it any more.
        else DataManager.SetWorldMapKeys(IDWorldMap, GateKeys);
    }

    /// <summary>Whether there are as many keys as levels up to the end of a level's group.</summary>
    public static bool CheckFullKeyGroup(int level)
    {
        LevelStartGroupKey = level % 10 == 0 ? level - 9 : GroupStart(level);
        LevelEndGroupKey = LevelStartGroupKey + 9;
        return DataManager.GetWorldMapKeys(IDWorldMap) >= LevelEndGroupKey;
    }

    /// <summary>Whether a level's group of ten in the current world has all its stars.</summary>
    public static bool CheckFullStarGroup(int level) => HasAllStars(IDWorldMap, GroupStart(level), Math.Min(GroupStart(level) + 9, GameWorld.Now.Levels));

    /// <summary>Whether all worlds have all their stars.</summary>
    public static bool CheckFullStarGame() => Array.TrueForAll(GameWorld.All, static world => HasAllStars(world.Number, 1, world.Levels));

    /// <summary>Whether each world has all stars up to its level in <see cref="nearlyAll"/>.</summary>
    public static bool CheckFullLevel() => Array.TrueForAll(nearlyAll, static world => HasAllStars(world.World, 1, world.Levels));

    /// <summary>The first of the ten levels around a level; a tenth counts to those that follow it.</summary>
    public static int GroupStart(int level) => (level / 10 * 10) + 1;

    internal static bool HasAllStars(int world, int first, int last)
    {
        for (var level = first; level <= last; level++)
        {
            if (DataManager.GetLevelStage(world, level) < 3) return false;
        }
        return true;
    }
}
