using static Zestova.Game.Data.DailyTasks;

namespace Zestova.Game.Daily;

/// <summary>Which tasks a player can do on the day that asks for them.</summary>
public static class PossibleTasks
{
    // So many levels are won by who plays for it.
    private const int LevelsADay = 7;

    // Likes are counted in levels that ask for them.
    private const int FirstLikes = 10;

    private static readonly int[] boosters = [.. BoosterRow.Numbers, 5, 10];

    internal static bool IsPossible(TableDailyTask row)
    {
        // Before the first map there is no world yet.
        var world = Math.Max(1, GameSetting.IDWorldMap);
        return row.IdTask switch
        {
            1 => boosters.Count(BoosterRow.IsUnlocked) >= row.Goal,
            2 => BoosterRow.IsUnlocked(5),
            3 => BoosterRow.IsUnlocked(3),
            4 => BoosterRow.IsUnlocked(10),
            5 or 6 => KitchenItems.Of(GameSetting.RestaurantOf(world, GameData.OnGetLevel(world))).Any(static item => item is { IsUnlocked: true, IsComplete: false }),
            16 or 17 => IsLeft(GameSetting.CheckCardDone),
            18 => IsLeft(GameSetting.CheckKeyDone),
            21 => GameData.OnGetLevel(1) >= CustomerObject.FirstTips,
            22 => GameData.OnGetLevel(1) >= FirstLikes,
            29 or 30 => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_DECORATE && AreaState.OfWorld(world).Sum(static area => area.Things - area.Built) >= row.Goal,
            31 or 32 => Gates.Next(world) is { } next && next.Keys - DataManager.GetWorldMapKeys(world) <= LevelsADay,
            _ => true,
        };

        bool IsLeft(Func<int, int, bool> isWon) => Enumerable.Range(1, GameData.TotalLevels(world)).Count(level => !isWon(world, level)) >= row.Goal;
    }
}
