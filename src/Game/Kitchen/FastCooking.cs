using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Kitchen;

/// <summary>The booster that makes a whole kitchen faster.</summary>
public static class FastCooking
{
    extension(GameSetting)
    {
        /// <summary>This kitchen now cooks as fast as Turbo Stove makes it. Up to restaurant 5 the times in <see cref="Common"/> say so, too.</summary>
        public static void UsingBoostCook()
        {
            foreach (var item in KitchenItems.Of(IDRestaurant))
            {
                if (IDRestaurant <= 5 && item.Kind is (ItemKind.Machine or ItemKind.Pan)) Common.Cook(IDRestaurant, item.Id) = valueBoost_6;
            }
            foreach (var clock in ManageRestarant.Instance?.Clocks ?? []) clock.OnUsingBoostCookfast();
        }

        /// <summary>The current kitchen cooks as fast as its upgrades let it.</summary>
        public static void NoUsingBoostCook() => Common.LoadFoodPrice(IDRestaurant);
    }
}
