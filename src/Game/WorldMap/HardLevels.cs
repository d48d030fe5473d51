namespace Zestova.Game.WorldMap;

/// <summary>Which levels are hard on the tier that is played next: the map marks them.</summary>
public static class HardLevels
{
    private static Dictionary<(int Restaurant, int Tier), HashSet<int>> known = [];

    public static bool Contains(int world, int level, int stars)
    {
        var key = (GameSetting.RestaurantOf(world, level), Math.Min(3, stars + 1));
        if (!known.TryGetValue(key, out var levels)) known[key] = levels = ConnectDB.HardLevels(key.Item1, key.Item2);
        return levels.Contains(level);
    }
}
