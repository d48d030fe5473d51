namespace Zestova.Game.Upgrades;

/// <summary>
/// Everything that can be upgraded in the eight kitchens; what it is stands in its <see cref="Restaurant"/>. Times, prices and what an upgrade
/// costs stand in the "Upgrade" tables.
/// </summary>
public static class KitchenItems
{
    public static IReadOnlyList<KitchenItem> ItemDonut => Of(1);
    public static IReadOnlyList<KitchenItem> ItemRes2 => Of(2);
    public static IReadOnlyList<KitchenItem> ItemRes3 => Of(3);
    public static IReadOnlyList<KitchenItem> ItemRes4 => Of(4);
    public static IReadOnlyList<KitchenItem> ItemRes5 => Of(5);
    public static IReadOnlyList<KitchenItem> ItemRes6 => Of(6);
    public static IReadOnlyList<KitchenItem> ItemRes7 => Of(7);
    public static IReadOnlyList<KitchenItem> ItemRes8 => Of(8);

    public static IEnumerable<KitchenItem> All => Restaurant.All.SelectMany(static restaurant => restaurant.Items);

    /// <summary>The items of a restaurant by number; none for a restaurant that isn't there.</summary>
    public static IReadOnlyList<KitchenItem> Of(int restaurant) => Restaurant.Of(restaurant)?.Items ?? [];

    public static KitchenItem? Find(int restaurant, int id) => id >= 1 && id <= Of(restaurant).Count ? Of(restaurant)[id - 1] : null;

    /// <summary>Whether nothing is left to upgrade in a restaurant.</summary>
    public static bool AreComplete(int restaurant) => Of(restaurant).All(static item => item.IsComplete);
}
