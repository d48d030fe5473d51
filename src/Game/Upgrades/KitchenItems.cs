namespace Zestova.Game.Upgrades;

/// <summary>
/// Everything that can be upgraded in the eight kitchens; what it is stands in its <see cref="Restaurant"/>. Times, prices and what an upgrade
/// costs stand in the "Upgrade" tables.
/// </summary>
public static class KitchenItems
{
    public static IEnumerable<KitchenItem> All => Restaurant.All.SelectMany(static restaurant => restaurant.Items);

    /// <summary>The items of a restaurant by number; none for a restaurant that isn't there.</summary>
    public static IReadOnlyList<KitchenItem> Of(int restaurant) => Restaurant.Of(restaurant)?.Items ?? [];

    public static KitchenItem? Find(int restaurant, int id) => id >= 1 && id <= Of(restaurant).Count ? Of(restaurant)[id - 1] : null;

    /// <summary>Whether nothing is left to upgrade in a restaurant.</summary>
    public static bool AreComplete(int restaurant)
    {
        // The map asks on every frame: no garbage.
        var items = Of(restaurant);
        for (var i = 0; i < items.Count; i++)
        {
            if (!items[i].IsComplete) return false;
        }
        return true;
    }
}
