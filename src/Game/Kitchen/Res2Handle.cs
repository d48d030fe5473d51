using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The breakfast bar: fried eggs, pancakes, frozen yogurt.</summary>
[Template("Prefab/Restaurant/Restaurant2")]
public sealed class Res2Handle() : ManageRestarant(2, plan)
{
    private static readonly KitchenRow eggPans = new(First: 1, Item: 2);
    private static readonly KitchenRow griddles = new(First: 4, Item: 3);
    private static readonly KitchenRow eggs = new(First: 0, Item: 13) { Kind = "egg" };
    private static readonly KitchenRow pancakes = new(First: 3, Item: 14);

    private static readonly KitchenPlan plan = new()
    {
        Music = "ZV_Res2_50Volume",
        Foods = [1, 4, 6, 5, 7, 8],
        Plates = [eggs, pancakes],
        Stations =
        [
            new Drinks(POINT7, "machine-juice", "cup", Noise.Lemonade) { Figure = "juice-machine" },
            .. new Pan(PAN1, eggPans, eggs, Dish: 2, "egg-pan", Noise.Egg) { HasFire = true }.Row,
            .. new Pan(PAN4, griddles, pancakes, Dish: 6, "griddle", Noise.Waffle).Row,
            new Ingredient(POINT1, "tray-egg", 6, eggPans),
            new Topping(POINT2, "tray-bread", 7, eggs, (2, 3), (4, 5)),
            new Topping(POINT3, "tray-meat", 8, eggs, (2, 4), (3, 5)),
            new Ingredient(POINT4, "tray-batter", 9, griddles) { Figure = "batter" },
            new Topping(POINT5, "tray-sauce", 10, pancakes, (6, 7), (8, 9)),
            new Topping(POINT6, "tray-fruit", 11, pancakes, (6, 8), (7, 9)),
            new Machine(POINT8, "machine-yogurt", Maker: 4, Dish: 10, "yogurt-machine", Noise.Machine)
                { Picture = "cream-machine{4}", Pieces = "yogurt", Filling = "nozzle", Food = 8, Sound = "snd_kitchen_FoodClick" },
            new Bin(),
            new Pieces(POINT9, "yogurt", Machine: "machine-yogurt", Dish: 10) { Food = 8 },
        ],
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(2);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(2);
}
