using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The bistro: duck, fish, macarons.</summary>
[Template("Prefab/Restaurant/Restaurant5")]
public sealed class Res5Handle() : ManageRestarant(5, plan)
{
    private static readonly KitchenRow duckPans = new(First: 8, Item: 3, Food: 1);
    private static readonly KitchenRow fishPans = new(First: 11, Item: 2, Food: 3);
    private static readonly KitchenRow ducks = new(First: 0, Item: 5, Food: 1);
    private static readonly KitchenRow fish = new(First: 3, Item: 6, Food: 3);

    private static readonly KitchenPlan plan = new()
    {
        Music = "Res5Music",
        Foods = [1, 3, 4, 5, 8, 6, 7],
        Lively = ["candle1", "candle2", "candle3", "candle4"],
        Plates = [ducks, fish],
        Stations =
        [
            new Ingredient(POINT1, "tray-duck", 8, duckPans),
            new Topping(POINT2, "tray-potatoes", 9, ducks, (2, 3), (4, 5)),
            new Topping(POINT3, "tray-beans", 10, ducks, (2, 4), (3, 5)),
            new Ingredient(POINT4, "tray-fish", 11, fishPans),
            new Topping(POINT5, "tray-avocado", 12, fish, (6, 7), (8, 9)),
            new Topping(POINT6, "tray-caviar", 13, fish, (6, 8), (7, 9)),
            new Machine(POINT9, "machine-macaron", Maker: 4, Dish: 10, "macaron", Noise.Machine) { Pieces = "macaron", Food = 8 },
            new Drinks(POINT7, "machine-juice", "cup{7}", Noise.Drinks) { Picture = "chai_lv{1}", Figure = "shaker" },
            .. new Pan(PAN1, duckPans, ducks, Dish: 2, "duck", Noise.Pan) { HasFire = true }.Row,
            .. new Pan(PAN4, fishPans, fish, Dish: 6, "fish", Noise.FishPan) { HasFire = true }.Row,
            new Pieces(POINT10, "macaron", Machine: "machine-macaron", Dish: 10) { Food = 8 },
            new Bin(),
        ],
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(5);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(5);
}
