using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The pizzeria: dough, sauce and up to four toppings go into the oven; ham with olives and cannoli go without.</summary>
[Template("Prefab/Restaurant/Restaurant8")]
public sealed class Res8Handle() : ManageRestarant(8, plan)
{
    private static readonly KitchenRow ovens = new(First: 1, Item: 2, Food: 2);
    private static readonly KitchenRow pizzas = new(First: 0, Item: 5, Food: 5) { Ovens = ovens, Kind = "pizza" };
    private static readonly KitchenRow hams = new(First: 3, Item: 6, Food: 6) { Kind = "ham" };

    private static readonly KitchenPlan plan = new()
    {
        Music = "GP_Res_8",
        Foods = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17],
        Ground = ["cloth", "board"],
        Lively = ["hearth"],
        Plates = [pizzas, hams],
        Stations =
        [
            new ArmDrinks(POINT7, "machine-juice", "cup", Noise.Drinks) { Picture = "JuiceLv{1}", Figure = "juice-machine", Arm = "juice-arm{1}", Food = 7 },
            .. new Oven(PAN1, ovens, Noise.PizzaOven).Row,
            new Machine(POINT8, "machine-ham", Maker: 3, Dish: 18, "ham-machine", Noise.Slicer) { Plates = hams, Food = 3 },
            new Machine(POINT10, "machine-cannoli", Maker: 4, Dish: 22, "cannoli-machine", Noise.Fryer) { Pieces = "cannoli", Bowl = "khayCake{17}", Food = 4 },
            new Bun(POINT1, "tray-dough", 8, pizzas, Dish: 0),
            new Topping(POINT2, "tray-sauce", 9, pizzas, (0, 2)),
            new Topping(POINT3, "tray-arugula", 10, pizzas, (2, 3), (4, 5), (6, 7), (8, 9), (10, 11), (12, 14), (13, 15), (16, 17)),
            new Topping(POINT4, "tray-black-olives", 11, pizzas, (2, 4), (3, 5), (6, 8), (7, 9), (10, 12), (11, 14), (13, 16), (15, 17)),
            new Topping(POINT5, "tray-mozzarella", 12, pizzas, (2, 6), (3, 7), (4, 8), (5, 9), (10, 13), (11, 15), (12, 16), (14, 17)),
            new Topping(POINT6, "tray-salami", 13, pizzas, (2, 10), (3, 11), (4, 12), (5, 14), (6, 13), (7, 15), (8, 16), (9, 17)),
            new Topping(POINT11, "tray-green-olives", 15, hams, (18, 19), (20, 21)),
            new Topping(POINT12, "tray-brown-olives", 16, hams, (18, 20), (19, 21)),
            new Pieces(POINT9, "cannoli", Machine: "machine-cannoli", Dish: 22) { Food = 4 },
        ],
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(8);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(8);
}
