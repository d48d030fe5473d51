namespace Zestova.Game.WorldMap;

/// <summary>Which levels are hard on the tier that is played next: the map marks them.</summary>
public static class HardLevels
{
    /// <summary>0 for most, 1 for hard ones, 2 for the hardest.</summary>
    public static int GradeOf(int world, int level, int stars) =>
        Table.GamePlay(GameSetting.RestaurantOf(world, level), Math.Min(3, stars + 1)).Value.GetValueOrDefault(level) is { FlagHard: not 0 } row
            ? row.GemRewardHard == 2 ? 2 : 1
            : 0;
}
