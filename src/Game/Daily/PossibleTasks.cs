using static Zestova.Game.Data.DailyTasks;

namespace Zestova.Game.Daily;

/// <summary>Which tasks a player can do on the day that asks for them.</summary>
public static class PossibleTasks
{
    // So many levels are won by who plays for it.
    private const int LevelsADay = 7;

    // Likes are counted in levels that ask for them; before this one there are too few.
    private const int FirstLikes = 10;

    private static readonly int[] boosters = [.. BoosterRow.Numbers, 5, 10];

    internal static bool IsPossible(TableDailyTask row)
    {
        // Before the first map there is no world yet.
        var world = Math.Max(1, GameSetting.IDWorldMap);
        return DeedOf(row.IdTask) switch
        {
            Deed.UseDifferentBoosters => boosters.Count(BoosterRow.IsUnlocked) >= row.Goal,
            Deed.UseDeepBreath => BoosterRow.IsUnlocked(5),
            Deed.UseDoubleCoins => BoosterRow.IsUnlocked(3),
            Deed.GiveCupcake => BoosterRow.IsUnlocked(10),
            Deed.SpendCoinsOnUpgrades or Deed.BuyUpgrade =>
                KitchenItems.Of(GameSetting.RestaurantOf(world, GameData.OnGetLevel(world))).Any(static item => item is { IsUnlocked: true, IsComplete: false }),
            Deed.WinCard => IsLeft(GameSetting.CheckCardDone),
            Deed.WinKey => IsLeft(GameSetting.CheckKeyDone),
            Deed.EarnTips => GameData.OnGetLevel(1) >= CustomerObject.FirstTips,
            Deed.CollectLikes => GameData.OnGetLevel(1) >= FirstLikes && TaskWay.LevelFor(Deed.CollectLikes) > 0,
            Deed.BuildDecoration =>
                GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_DECORATE && AreaState.OfWorld(world).Sum(static area => area.Things - area.Built) >= row.Goal,
            Deed.OpenRestaurant or Deed.OpenPlace => Gates.Next(world) is { } next && next.Keys - DataManager.GetWorldMapKeys(world) <= LevelsADay,
            _ => true,
        };

        bool IsLeft(Func<int, int, bool> isWon) => Enumerable.Range(1, GameData.TotalLevels(world)).Count(level => !isWon(world, level)) >= row.Goal;
    }
}
