namespace Zestova.Game.WorldMap;

/// <summary>Which levels are hard on the tier that is played next: the map marks them.</summary>
public static class HardLevels
{
    private static Dictionary<(int Restaurant, int Tier), Dictionary<int, int>> known = [];

    /// <summary>0 for most, 1 for hard ones, 2 for the hardest.</summary>
    public static int GradeOf(int world, int level, int stars)
    {
        var key = (GameSetting.RestaurantOf(world, level), Math.Min(3, stars + 1));
        if (!known.TryGetValue(key, out var levels)) known[key] = levels = ConnectDB.HardLevels(key.Item1, key.Item2);
        return levels.GetValueOrDefault(level);
    }
}
