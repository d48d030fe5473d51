using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The pizzeria: dough, sauce and up to four toppings go into the oven; ham with olives and cannoli go without.</summary>
public sealed class Pizzeria : Restaurant
{
    public Pizzeria() : base(8, world: 2, first: 91, last: 130)
    {
        Music = "GP_Res_8";
        Volume = static () => GameSetting.VolumeRes8;
        Foods = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17];
        Ground = ["cloth", "board"];
        Lively = ["hearth"];
        WinAchievement = 39;
        Busy = [7, 2, 0, 21, 19, 18];

        var juicer = Machine(1, "Juicer{0}", "Res_TimeCookPan18", "Res_TimeBurntPan18");
        var pizzaOven = Pan(2, "lv{0}", "Res_TimeCookPan28", "Res_TimeBurntPan28");
        var hamMachine = Machine(3, "Sd2_Baselv{0}", "Res_TimeCookPan38", "Res_TimeBurntPan38");
        var cannoliMachine = Machine(4, "Microwave{0}", "Res_TimeCookPan48", "Res_TimeBurntPan48");
        var pizzaPlate = Holder(5, "PlatePizza{0}");
        var hamPlate = Holder(6, "ProsciuttoPlate2{0}");
        var drink = Goods(7, food: 7, "Cup_lv{0}", "Res_Price_Item78");
        var dough = Goods(8, food: 8, "Pizza{0}", "Res_Price_Item88", served: 37);
        var sauce = Goods(9, food: 9, "Sot{0}", "Res_Price_Item98");
        var arugula = Goods(10, food: 10, "Arugula{0}", "Res_Price_Item108");
        var blackOlives = Goods(11, food: 11, "BlackOlivering{0}", "Res_Price_Item118");
        var mozzarella = Goods(12, food: 12, "Mozarella{0}", "Res_Price_Item128");
        var salami = Goods(13, food: 13, "Salami{0}", "Res_Price_Item138");
        var ham = Goods(14, food: 14, "ProsciuttodiParma{0}", "Res_Price_Item148", served: 38);
        var greenOlives = Goods(15, food: 15, "GreenOlives{0}", "Res_Price_Item158");
        var brownOlives = Goods(16, food: 16, "BrownOlives{0}", "Res_Price_Item168");
        var cannoli = Goods(17, food: 17, "Cannoli{0}", "Res_Price_Item178");

        // Arugula lies on top, whatever else is on a pizza.
        void Pizza(int number, int tip, params KitchenItem[] toppings)
        {
            (KitchenItem Item, string Look)[] layers =
            [
                (blackOlives, $"T2lv{blackOlives}"),
                (mozzarella, $"T3lv{mozzarella}"),
                (salami, $"T4lv{salami}"),
                (arugula, $"T1lv{arugula}"),
            ];
            var top = string.Join(' ', layers.Where(layer => toppings.Contains(layer.Item)).Select(static layer => layer.Look).Prepend("pizza-sauce"));
            Sell(number, tip, $"B1_Song {top}|B1_Chin {top}", [dough, sauce, .. toppings]);
        }

        Sell(1, tip: 1, $"Cup_lv{drink}", drink);
        Pizza(2, tip: 2);
        Pizza(3, tip: 3, arugula);
        Pizza(4, tip: 3, blackOlives);
        Pizza(5, tip: 4, arugula, blackOlives);
        Pizza(6, tip: 3, mozzarella);
        Pizza(7, tip: 4, arugula, mozzarella);
        Pizza(8, tip: 4, blackOlives, mozzarella);
        Pizza(9, tip: 5, arugula, blackOlives, mozzarella);
        Pizza(10, tip: 3, salami);
        Pizza(11, tip: 4, arugula, salami);
        Pizza(12, tip: 4, blackOlives, salami);
        Pizza(13, tip: 4, mozzarella, salami);
        Pizza(14, tip: 5, arugula, blackOlives, salami);
        Pizza(15, tip: 5, arugula, mozzarella, salami);
        Pizza(16, tip: 5, blackOlives, mozzarella, salami);
        Pizza(17, tip: 6, arugula, blackOlives, mozzarella, salami);
        Sell(18, tip: 1, $"Baselv{ham}", ham);
        Sell(19, tip: 2, $"Baselv{ham} Lv{greenOlives}_t1", ham, greenOlives);
        Sell(20, tip: 2, $"Baselv{ham} t1_lv{brownOlives}", ham, brownOlives);
        Sell(21, tip: 3, $"Baselv{ham} t1_lv{brownOlives} Lv{greenOlives}_t1", ham, greenOlives, brownOlives);
        Sell(22, tip: 1, $"Cannoli{cannoli}", cannoli);
        HalfMade(0, tip: 0, "B1_Song", dough);

        var ovens = new KitchenRow(pizzaOven, Food: 2);
        var pizzas = new KitchenRow(pizzaPlate, Food: 5) { Ovens = ovens, Kind = "pizza", IsLively = true };
        var hams = new KitchenRow(hamPlate, Food: 6) { Kind = "ham", IsLively = true };
        Plates = [pizzas, hams];

        var cannoliBaker = new Machine(POINT10, "machine-cannoli", cannoliMachine, cannoli, "cannoli-machine", Noise.CannoliMachine)
        {
            Pieces = "cannoli",
            Bowl = $"khayCake{cannoli}",
            Food = 4,
        };
        Stations =
        [
            new ArmDrinks(POINT7, "machine-juice", "cup", Noise.Drinks)
            {
                Picture = $"JuiceLv{juicer}",
                Figure = "juice-machine",
                Arm = $"juice-arm{juicer}",
                Food = 7,
            },
            .. new Oven(PAN1, ovens, Noise.PizzaOven).Row,
            new Machine(POINT8, "machine-ham", hamMachine, ham, "ham-machine", Noise.Slicer) { Plates = hams, Food = 3 },
            cannoliBaker,
            new Bun(POINT1, "tray-dough", dough, pizzas) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT2, "tray-sauce", sauce, pizzas),
            new Topping(POINT3, "tray-arugula", arugula, pizzas),
            new Topping(POINT4, "tray-black-olives", blackOlives, pizzas),
            new Topping(POINT5, "tray-mozzarella", mozzarella, pizzas),
            new Topping(POINT6, "tray-salami", salami, pizzas),
            new Topping(POINT11, "tray-green-olives", greenOlives, hams),
            new Topping(POINT12, "tray-brown-olives", brownOlives, hams),
            new Pieces(POINT9, "cannoli", cannoliBaker),
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant8")]
public sealed class Res8Handle() : ManageRestarant(8)
{
    // In this restaurant's row of the "Food" table 0 is a food that never comes; elsewhere it is there from the start.
    protected override bool HasCome(int food) => GameSetting.UnlockFood[food] > 0 && base.HasCome(food);

    [State]
    private static void Prepare() => KitchenStates.Prepare(8);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(8);
}
