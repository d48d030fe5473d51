namespace Zestova.Game.Kitchen;

/// <summary>
/// The pictures that a dish is made of, from the plate upwards (see <see cref="KitchenArt"/>): better goods look better.
/// Dishes are numbered as in <see cref="Menu"/>; half-made ones follow.
/// </summary>
public static class DishPictures
{
    private static readonly string[][] dishes =
    [
        [],
        [
            "Up{3}/Juice", "MainFood/base", "MainFood/base MainFood/Top3", "MainFood/base MainFood/top1",
            "MainFood/base MainFood/Top3 MainFood/kem{6}", "MainFood/base MainFood/top1 MainFood/Top2_lv{8}",
            "MainFood/base MainFood/kem{6}", "MainFood/base MainFood/Top2_lv{8}",
        ],
        [
            "Juice_{5}", "egg", "egg banhmi{7}", "egg thit{8}", "egg banhmi{7} thit{8}",
            "pancake{9}", "pancake{9} sot{10}", "pancake{9} qua{11}", "pancake{9} sot{10} qua{11}", "kem_lv{12}",
        ],
    ];

    /// <summary>The layers of a dish; none for one that the restaurant doesn't make.</summary>
    /// <param name="isOrdered">As it looks in an order, not on the counter.</param>
    public static string[] Layers(int restaurant, int dish, bool isOrdered = false) =>
        restaurant > 0 && restaurant < dishes.Length && dish > 0 && dish <= dishes[restaurant].Length
            ? Array.ConvertAll(dishes[restaurant][dish - 1].Split(' '), name => KitchenArt.Path(restaurant, name))
            : [];
}
