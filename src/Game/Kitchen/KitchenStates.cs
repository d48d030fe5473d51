using System.Collections;

namespace Zestova.Game.Kitchen;

/// <summary>Kitchens without a shift around them, for the workbench and the tests.</summary>
public static class KitchenStates
{
    // What stands on the plates of a busy kitchen; 0 is an empty one.
    private static readonly int[][] dishes =
        [[], [5, 4, 2], [5, 3, 0, 9, 7, 6], [5, 2, 0, 9, 8, 0, 11, 10], [9, 7, 6, 5, 2, 4], [5, 3, 0, 9, 8, 6], [5, 3, 0, 7, 9, 0, 11, 10, 12], [10, 5, 0, 12, 13, 11], [7, 2, 0, 21, 19, 18]];

    /// <summary>Prepares a kitchen in which everything is unlocked, all items at one level.</summary>
    public static void Prepare(int restaurant, int upgrades = 1)
    {
        GameSetting.IDRestaurant = restaurant;
        GameSetting.IDWorldMap = GameSetting.CheckWoldMap(restaurant);
        GameSetting.Num_Levels = GameData.TotalLevels(GameSetting.IDWorldMap);
        ConnectDB.LoadUnlockFood(restaurant);
        foreach (var item in KitchenItems.Of(restaurant))
        {
            while (item.Level < Math.Min(upgrades, item.TopLevel)) item.Raise();
        }
    }

    /// <summary>The same in full swing: dishes on the plates, and something into the pans every few seconds.</summary>
    public static void Busy(int restaurant, int upgrades = 3)
    {
        Prepare(restaurant, upgrades);
        App.Stage.Root.After(0, () => ManageRestarant.Instance?.Run(Work()));
    }

    private static IEnumerator Work()
    {
        var kitchen = ManageRestarant.Instance!;
        // In a shift it opens by itself.
        if (GameManage.Instance is null) kitchen.OpenFood();
        yield return Wait.Until(static () => GameSetting.isStartGame);
        for (var i = 0; i < dishes[kitchen.Restaurant].Length; i++)
        {
            if (dishes[kitchen.Restaurant][i] != 0) kitchen.lstStorage[i].Put(dishes[kitchen.Restaurant][i]);
        }
        while (true)
        {
            Cook(kitchen);
            yield return 2.2f;
        }
    }

    private static void Cook(ManageRestarant kitchen)
    {
        foreach (var station in kitchen.LstItemClick)
        {
            if (station.Station is Ingredient or Machine) station.RestaurantAction();
        }
        // Every few seconds another oven.
        foreach (var station in kitchen.LstItemClick)
        {
            if (station._clock is not OvenClock { isNull: false } oven) continue;
            oven.Bake(17);
            return;
        }
    }
}
