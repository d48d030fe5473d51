using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The burger bar: first the bun, then what belongs into it.</summary>
[Template("Prefab/Restaurant/Restaurant4")]
public sealed class Res4Handle() : ManageRestarant(4, plan)
{
    private const int Burger = 0, HotDog = -1;

    private static readonly KitchenRow grills = new(First: 0, Item: 2, Food: 1);
    private static readonly KitchenRow hotDogPans = new(First: 3, Item: 3, Food: 3);
    private static readonly KitchenRow hotDogs = new(First: 0, Item: 16, Food: 3) { Kind = "hotdog" };
    private static readonly KitchenRow burgers = new(First: 3, Item: 15, Food: 1) { Kind = "burger" };

    private static readonly KitchenPlan plan = new()
    {
        Music = "Res4Music",
        Foods = [1, 3, 4, 5, 6, 7, 8],
        IsQuiet = true,
        Ground = ["stove", "board"],
        Plates = [hotDogs, burgers],
        Stations =
        [
            .. new BunPan(PAN1, grills, burgers, Burger, Dish: 2, Buns: "tray-burger-bun", "grill", Noise.Pan).Row,
            .. new BunPan(PAN4, hotDogPans, hotDogs, HotDog, Dish: 6, Buns: "tray-hotdog-bun", "hotdog-pan", Noise.Pan).Row,
            new Ingredient(POINT1, "tray-meat", 7, grills),
            new Topping(POINT3, "tray-cheese", 9, burgers, (2, 3), (4, 5)) { Picture = "cheese-{9}" },
            new Topping(POINT4, "tray-tomato", 8, burgers, (2, 4), (3, 5)) { Picture = "tomato{8}" },
            new Ingredient(POINT5, "tray-sausage", 11, hotDogPans),
            new Topping(POINT7, "tray-vegetables", 12, hotDogs, (6, 7), (8, 9)) { Picture = "veges{12}" },
            new Drinks(POINT9, "machine-coffee", "cup{5}", Noise.Drinks),
            new Machine(POINT10, "fryer", Maker: 4, Dish: 10, "fryer", Noise.Machine) { Pieces = "fries", Food = 8 },
            new Bun(POINT2, "tray-burger-bun", 6, burgers, Burger),
            new Bun(POINT6, "tray-hotdog-bun", 10, hotDogs, HotDog),
            new Topping(POINT8, "tray-ketchup", 13, hotDogs, (6, 8), (7, 9)) { Picture = "ketchup_{13}" },
            new Pieces(POINT11, "fries", Machine: "fryer", Dish: 10) { Food = 8 },
        ],
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(4);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(4);
}
