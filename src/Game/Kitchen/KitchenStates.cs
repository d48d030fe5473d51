using System.Collections;

namespace Zestova.Game.Kitchen;

/// <summary>Prepares kitchens for the workbench and the tests.</summary>
public static class KitchenStates
{
    /// <summary>Prepares a kitchen in which everything is unlocked, all items at one level, or their highest.</summary>
    public static void Prepare(int restaurant, int upgrades = 1) => Prepare(restaurant, _ => upgrades);

    /// <summary>
    /// The same in full swing: dishes on the plates, and something into the pans every few seconds. Nothing is missing,
    /// but goods have different levels: a picture that follows the level of another item is noticed.
    /// </summary>
    /// <param name="alike">How many goods in a row have the same level: those that are alike in one look of a kitchen aren't in another.</param>
    public static void Busy(int restaurant, int alike = 1)
    {
        const int Top = GameConstan.MaxUpgrade;
        Prepare(restaurant, item => item.Kind == ItemKind.Goods ? Top - (item.Id / alike % Top) : Top);
        App.Stage.Root.After(0, () => ManageRestarant.Instance?.Run(Work()));
    }

    private static void Prepare(int restaurant, Func<KitchenItem, int> level)
    {
        GameSetting.IDRestaurant = restaurant;
        GameSetting.IDWorldMap = GameSetting.CheckWoldMap(restaurant);
        GameSetting.Num_Levels = GameWorld.Now.Levels;
        ConnectDB.LoadUnlockFood(restaurant);
        foreach (var item in KitchenItems.Of(restaurant))
        {
            while (item.Level < Math.Min(level(item), item.TopLevel)) item.Raise();
        }
    }

    private static IEnumerator Work()
    {
        var kitchen = ManageRestarant.Instance!;
        // In a shift it opens by itself.
        if (GameManage.Instance is null) kitchen.OpenFood();
        yield return Wait.Until(static () => GameManage.Phase == ShiftPhase.Open);
        foreach (var (place, dish) in Restaurant.Of(kitchen.Restaurant)!.Busy.Index())
        {
            if (dish != 0) kitchen.lstStorage[place].Put(dish);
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
            if (station._clock is not OvenClock { Phase: ClockPhase.Empty } oven) continue;
            oven.Bake(17);
            return;
        }
    }
}
