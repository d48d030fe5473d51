using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The seafood house: crabs, lobsters, and ice cream that takes one topping.</summary>
[Template("Prefab/Restaurant/Restaurant3")]
public sealed class Res3Handle() : ManageRestarant(3, plan)
{
    private static readonly KitchenRow grills = new(First: 1, Item: 2);
    private static readonly KitchenRow pots = new(First: 4, Item: 3);
    private static readonly KitchenRow crabs = new(First: 0, Item: 15);
    private static readonly KitchenRow lobsters = new(First: 3, Item: 16);
    private static readonly KitchenRow cones = new(First: 6, Item: 4, Food: 8) { Picture = "de{11}" };

    private static readonly KitchenPlan plan = new()
    {
        Music = "ZV_Res3_50Volume",
        Foods = [1, 4, 5, 6, 7, 8, 9, 10],
        Lively = ["boat"],
        Plates = [crabs, lobsters, cones],
        Stations =
        [
            new Drinks(POINT7, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine", Glass = "nuoc_empty_lv{14}" },
            .. new Pan(PAN1, grills, crabs, Dish: 2, "grill", Noise.Oven).Row,
            .. new Pan(PAN4, pots, lobsters, Dish: 6, "pot", Noise.Pot).Row,
            new Ingredient(POINT1, "tray-crab", 5, grills),
            new Topping(POINT2, "tray-vegetables", 6, crabs, (2, 3), (4, 5)),
            new Topping(POINT3, "tray-crab-sauce", 7, crabs, (2, 4), (3, 5)),
            new Ingredient(POINT4, "tray-lobster", 8, pots),
            new Topping(POINT5, "tray-lemon", 9, lobsters, (6, 7), (8, 9)),
            new Topping(POINT6, "tray-lobster-sauce", 10, lobsters, (6, 8), (7, 9)),
            new Machine(POINT8, "machine-cream", Maker: 4, Dish: 10, "ice-machine", Noise.IceMachine) { Plates = cones, Food = 8 },
            new Topping(POINT9, "tray-chocolate", 12, cones, (10, 11)) { Sound = "snd_GetGlass" },
            new Topping(POINT10, "tray-cherry", 13, cones, (10, 12)) { Sound = "snd_GetGlass" },
        ],
    };

    // The first crabs are a lesson.
    protected override float UsualSeconds(int item) => base.UsualSeconds(item) / (item == 2 && TutorialManage.IsRunning ? 2 : 1);

    [State]
    private static void Prepare() => KitchenStates.Prepare(3);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(3);
}
