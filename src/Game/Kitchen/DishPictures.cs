namespace Zestova.Game.Kitchen;

/// <summary>
/// The pictures that a dish is made of, from the plate upwards (see <see cref="KitchenArt"/>): better goods look better.
/// Dishes are numbered as in <see cref="Menu"/>; half-made ones follow. Behind a bar stands how it looks in an order,
/// where that is different.
/// </summary>
public static class DishPictures
{
    // Arugula lies on top, whatever comes later.
    private static readonly string[] toppings = [" T2lv{11}", " T3lv{12}", " T4lv{13}", " T1lv{10}"];

    // Which of them each of the sixteen pizzas has: 1 olives, 2 mozzarella, 4 salami, 8 arugula.
    private static readonly string[] pizzas = Array.ConvertAll([0, 8, 1, 9, 2, 10, 3, 11, 4, 12, 5, 6, 13, 14, 7, 15], Pizza);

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
        [
            "nuoc_lv{14}", "Cua_lv{5}", "Cua_lv{5} Tp_Hungtay_Lv3", "Cua_lv{5} Tp_sotbochay_lv{7}", "Cua_lv{5} Tp_Hungtay_Lv3 Tp_sotbochay_lv{7}",
            "Tom_lv{8}", "Tom_lv{8} TP_chanh_lv3", "Tom_lv{8} Tp_sotxanh_lv{10}", "Tom_lv{8} TP_chanh_lv3 Tp_sotxanh_lv{10}",
            "kemlv{11}|Kem{11}", "kemlv{11}_top2|Kem{11}1", "kemlv{11}_top1|Kem{11}2",
        ],
        [
            "cocnuoc{5}", "burger_{6}1|burgers_{6}1", "burger_{6}2|burgers_{6}2", "burger_{6}3|burgers_{6}3", "burger_{6}4|burgers_{6}4",
            "bm_{10} xx_lv{11}", "bm_{10} xx_lv{11} rau2", "bm_{10} xx_lv{11} hotdog-sauce", "bm_{10} xx_lv{11} rau1 hotdog-sauce", "potato{14}",
        ],
        [
            "coc{7}", "duck_lv{8}", "duck_lv{8} potato{9}", "duck_lv{8} beanfood{10}", "duck_lv{8} beanfood{10} potato{9}",
            "tuna", "tuna avocado_{12}", "tuna cava_{13}", "tuna avocado_{12} cava_{13}", "banh-macaron{14}",
        ],
        [
            "cocnuoc{8}", "banhmy{12}", "banhmy{12} cheese{13}", "banhmy{12} Thit{14}", "banhmy{12} cheese{13} Thit{14}",
            "banh{9}", "banh{9} egg-olives", "banh{9} egg-tomato", "banh{9} egg-olives egg-tomato",
            "icream2_{15}", "catalan-cream{15}_b{16}", "kem{15}-OQ{17}",
        ],
        [
            "coclv{8}", "Sdlv{13}", "B1_lv{9}", "B1_lv{9} B2_lv{10}", "B1_lv{9} T2_lv{11}", "B1_lv{9} B2_lv{10} T2_lv{11}",
            "B1_lv{9} T1_lv{12}", "B1_lv{9} B2_lv{10} T1_lv{12}", "B1_lv{9} T2_lv{11} T1_lv{12}", "B1_lv{9} B2_lv{10} T2_lv{11} T1_lv{12}",
            "B_lv{14}", "B_lv{14} Top1_lv{15}", "B_lv{14} Top2_lv{16}",
        ],
        [
            "Cup_lv{7}", .. pizzas, "Baselv{14}", "Baselv{14} Lv{15}_t1", "Baselv{14} t1_lv{16}", "Baselv{14} t1_lv{16} Lv{15}_t1", "Cannoli{17}",
        ],
    ];

    /// <summary>The layers of a dish; none for one that the restaurant doesn't make.</summary>
    /// <param name="isOrdered">As it looks in an order, not on the counter.</param>
    public static string[] Layers(int restaurant, int dish, bool isOrdered = false)
    {
        var looks = Names(restaurant, dish).Split('|');
        if (looks[0].Length == 0) return [];
        return Array.ConvertAll(looks[isOrdered ? ^1 : 0].Split(' '), name => KitchenArt.Path(restaurant, isOrdered && IsTooMuch(restaurant, name) ? "sot2" : name));
    }

    // As small as in an order, a plain pancake would vanish under the richest syrup.
    private static bool IsTooMuch(int restaurant, string name) =>
        restaurant == 2 && name == "sot{10}" && (DataManager.GetItemUpgradeData(2, 9), DataManager.GetItemUpgradeData(2, 10)) == (1, 3);

    private static string Names(int restaurant, int dish) => (restaurant, dish) switch
    {
        // Bare buns and dough, which more will be put on.
        (4, 0) => "burger_{6}",
        (4, -1) => "bm_{10}",
        (8, 0) => "B1_Song",
        _ => restaurant > 0 && restaurant < dishes.Length && dish > 0 && dish <= dishes[restaurant].Length ? dishes[restaurant][dish - 1] : "",
    };

    private static string Pizza(int mix)
    {
        var top = " pizza-sauce" + string.Concat(toppings.Where((_, i) => (mix & (1 << i)) != 0));
        return $"B1_Song{top}|B1_Chin{top}";
    }
}
