namespace Zestova.Game.Kitchen;

/// <summary>What the restaurants serve, by number, as each <see cref="Restaurant"/> says. A dish costs what its kitchen items cost together.</summary>
public static class Menu
{
    /// <summary>The number of dishes that can be ordered; they are numbered from 1.</summary>
    public static int Count(int restaurant) => Restaurant.Of(restaurant)?.Count ?? 0;

    /// <summary>The kitchen items in a dish; none when the restaurant doesn't sell it.</summary>
    public static ReadOnlySpan<int> Items(int restaurant, int dish) => Sold(restaurant, dish)?.Items ?? [];

    /// <summary>The tip for a dish.</summary>
    public static int Tip(int restaurant, int dish) => dish > 0 ? Restaurant.Of(restaurant)?.Dish(dish)?.Tip ?? 0 : 0;

    /// <summary>The kind of achievement that a served dish counts towards, 0 for none.</summary>
    public static int Achievement(int restaurant, int dish) => Sold(restaurant, dish)?.Of[0].Served ?? 0;

    /// <summary>The food of the "Food" table that has to be there before an item can be served.</summary>
    public static int Food(int restaurant, int item) => KitchenItems.Find(restaurant, item)?.Food ?? 0;

    private static Dish? Sold(int restaurant, int dish) => dish > 0 && dish <= Count(restaurant) ? Restaurant.Of(restaurant)!.Dishes[dish - 1] : null;
}
