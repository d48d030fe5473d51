namespace Zestova.Game.Kitchen;

/// <summary>The pictures that a dish is made of, from the plate upwards (see <see cref="KitchenArt"/>): better goods look better.</summary>
public static class DishPictures
{
    /// <summary>The layers of a dish; none for one that the restaurant doesn't make.</summary>
    /// <param name="isOrdered">As it looks in an order, not on the counter.</param>
    public static string[] Layers(int restaurant, int dish, bool isOrdered = false)
    {
        if (Restaurant.Of(restaurant) is not { } at || at.Dish(dish) is not { } found) return [];
        var looks = found.Look.Split('|');
        return Array.ConvertAll(looks[isOrdered ? ^1 : 0].Split(' '), name => KitchenArt.Path(restaurant, isOrdered ? at.InOrder(name) : name));
    }
}
