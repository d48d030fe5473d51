using static Zestova.Game.Data.DailyTasks;

namespace Zestova.Game.Daily;

/// <summary>Which tasks a player can do on the day that asks for them.</summary>
public static class PossibleTasks
{
    // So many levels are won by whoever plays for it.
    private const int LevelsADay = 7;

    // Likes are counted in levels that ask for them; before this one there are too few.
    private const int FirstLikes = 10;

    internal static bool IsPossible(TableDailyTask row)
    {
        var world = GameSetting.IDWorldMap;
        return DeedOf(row.IdTask) switch
        {
            // Those of a level's end count, too, but nobody knows whether they will be offered.
            Deed.UseDifferentBoosters => BoosterLesson.All.Count(static lesson => BoosterRow.IsUnlocked(lesson.Number)) >= row.Goal,
            Deed.UseDeepBreath => BoosterRow.IsUnlocked(Booster.DeepBreath),
            Deed.UseDoubleCoins => BoosterRow.IsUnlocked(Booster.DoubleCoins),
            Deed.GiveCupcake => BoosterRow.IsUnlocked(Booster.Cupcake),
            Deed.SpendCoinsOnUpgrades => UpgradesLeft(world).Sum(static upgrade => upgrade?.Price ?? 0) >= row.Goal,
            Deed.BuyUpgrade => UpgradesLeft(world).Count() >= row.Goal,
            Deed.WinCard => IsLeft(GameSetting.CheckCardDone),
            Deed.WinKey => IsLeft(GameSetting.CheckKeyDone),
            Deed.EarnTips => GameData.OnGetLevel(1) >= CustomerObject.FirstTips,
            Deed.CollectLikes => GameData.OnGetLevel(1) >= FirstLikes && TaskWay.LevelFor(Deed.CollectLikes) > 0,
            Deed.BuildDecoration =>
                GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_DECORATE && AreaState.OfWorld(world).Sum(static area => area.Things - area.Built) >= row.Goal,
            Deed.OpenRestaurant or Deed.OpenPlace => Gates.Next(world) is { } next && next.Keys - DataManager.GetWorldMapKeys(world) <= LevelsADay,
            _ => true,
        };

        // The way from a complete world leads on to the next.
        bool IsLeft(Func<int, int, bool> isWon) =>
            GameWorld.All.Where(at => at.Number >= world).Sum(at => Enumerable.Range(1, at.Levels).Count(level => !isWon(at.Number, level))) >= row.Goal;
    }

    // What can be bought in the newest restaurant.
    private static IEnumerable<TableUpgrade?> UpgradesLeft(int world) =>
        KitchenItems.Of(Gates.NewestRestaurant(world)).Where(static item => item is { IsUnlocked: true, IsComplete: false })
            .SelectMany(static item => Enumerable.Range(item.Level + 1, item.TopLevel - item.Level).Select(level => ConnectDB.UpgradeRow(item.Restaurant, item.Id, level)));
}
