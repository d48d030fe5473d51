using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The tavern: roasts with up to three sides, pretzels, fruit.</summary>
[Template("Prefab/Restaurant/Restaurant7")]
public sealed class Res7Handle() : ManageRestarant(7, plan)
{
    private static readonly KitchenRow roastingPans = new(First: 9, Item: 2, Food: 1);
    private static readonly KitchenRow cabbagePots = new(First: 12, Item: 3, Food: 5);
    private static readonly KitchenRow roasts = new(First: 0, Item: 6, Food: 1);
    private static readonly KitchenRow pretzels = new(First: 3, Item: 7, Food: 4);

    private static readonly KitchenPlan plan = new()
    {
        Music = "GP_Res_7",
        Foods = [1, 4, 5, 6, 7, 8, 9, 3],
        Ground = ["stove", "cloth"],
        Plates = [roasts, pretzels],
        Stations =
        [
            new Ingredient(POINT1, "tray-meat", 9, roastingPans),
            new Machine(POINT3, "oven", Maker: 5, Dish: 11, "oven", Noise.Machine) { Plates = pretzels, Food = 4 },
            new Ingredient(POINT2, "tray-cabbage", 10, cabbagePots),
            new Topping(POINT10, "tray-sausage", 15, pretzels, (11, 12)),
            new Topping(POINT4, "tray-broccoli", 11, roasts, (3, 5), (4, 6), (7, 9), (8, 10)),
            new Topping(POINT11, "tray-cheese", 16, pretzels, (11, 13)),
            new Topping(POINT5, "tray-dumplings", 12, roasts, (3, 7), (4, 8), (5, 9), (6, 10)),
            new Machine(POINT8, "machine-fruit", Maker: 4, Dish: 2, "fruit-machine", Noise.Machine) { Pieces = "fruit", Bowl = "Sd_empty_lv{13}", Food = 3 },
            new Drinks(POINT6, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine" },
            .. new Pan(PAN1, roastingPans, roasts, Dish: 3, "meat", Noise.Pan).Row,
            .. new ToppingPan(PAN4, cabbagePots, roasts, "cabbage", Noise.Pan, (3, 4), (5, 6), (7, 8), (9, 10)).Row,
            new Pieces(POINT9, "fruit", Machine: "machine-fruit", Dish: 2) { Food = 3 },
            new Switch(POINT20, "tray-pretzel", 14, Machine: "oven"),
        ],
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(7);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(7);
}
