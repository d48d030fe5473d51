namespace Zestova.Game.Kitchen;

/// <summary>Kitchens without a shift around them, for the workbench and the tests.</summary>
public static class KitchenStates
{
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

    /// <summary>The same in full swing: dishes on the plates, and raw food into the pans every few seconds.</summary>
    public static void Busy(int restaurant, int upgrades, params int[] dishes)
    {
        Prepare(restaurant, upgrades);
        App.Stage.Root.After(0, () =>
        {
            if (ManageRestarant.Instance is not { } kitchen) return;
            kitchen.OpenFood();
            for (var i = 0; i < dishes.Length; i++)
            {
                if (dishes[i] != 0) kitchen.lstStorage[i].Put(dishes[i]);
            }
            kitchen.Every(2.2f, () => Cook(kitchen), 0);
        });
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
