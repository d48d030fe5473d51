using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The breakfast bar: fried eggs, pancakes, frozen yogurt.</summary>
public sealed class Breakfast : Restaurant
{
    private readonly KitchenItem pancake, syrup;

    public Breakfast() : base(2, world: 1, first: 16, last: 35)
    {
        Music = "ZV_Res2_50Volume";
        Volume = static () => GameSetting.VolumeRes2;
        Foods = [1, 4, 6, 5, 7, 8];
        WinAchievement = 16;
        NewerNames = "_126";
        Busy = [5, 3, 0, 9, 7, 6];

        Machine(1, "juice-machine{0}", "Res2_TimeCookJuice");
        var eggPan = Pan(2, "pan-egg-{0}", "Res2_TimeCookEgg", "Res2_TimeBurntEgg");
        var pancakePan = Pan(3, "pancake-{0}", "Res2_TimeCookFlour", "Res2_TimeBurntFlour");
        var yogurtMachine = Machine(4, "cream-machine-{0}", "Res2_TimeCookBread");
        var juice = Goods(5, food: 2, "Juice_{0}", "Res2_PriceJuice");
        var egg = Goods(6, food: 1, "base-b{0}", "Res2_PriceEgg", served: 15);
        var bread = Goods(7, food: 4, "bread_{0}", "Res2_PriceBread");
        var meat = Goods(8, food: 5, "meat_{0}", "Res2_PriceMeat");
        pancake = Goods(9, food: 1, "base-a{0}", "Res2_PriceFlour", served: 14);
        syrup = Goods(10, food: 6, "jam_{0}", "Res2_PriceSauce");
        var fruit = Goods(11, food: 7, "fruit_{0}", "Res2_PriceFruit");
        var yogurt = Goods(12, food: 8, "kem_lv{0}", "Res2_PriceYogurt");
        var eggPlate = Holder(13, "dish2-{0}");
        var pancakePlate = Holder(14, "dish1-{0}");

        Sell(1, tip: 1, $"Juice_{juice}", juice);
        Sell(2, tip: 1, "egg", egg);
        Sell(3, tip: 2, $"egg banhmi{bread}", egg, bread);
        Sell(4, tip: 2, $"egg thit{meat}", egg, meat);
        Sell(5, tip: 3, $"egg banhmi{bread} thit{meat}", egg, bread, meat);
        Sell(6, tip: 1, $"pancake{pancake}", pancake);
        Sell(7, tip: 2, $"pancake{pancake} sot{syrup}", pancake, syrup);
        Sell(8, tip: 1, $"pancake{pancake} qua{fruit}", pancake, fruit);
        Sell(9, tip: 3, $"pancake{pancake} sot{syrup} qua{fruit}", pancake, syrup, fruit);
        Sell(10, tip: 1, $"kem_lv{yogurt}", yogurt);

        var eggPans = new KitchenRow(eggPan);
        var griddles = new KitchenRow(pancakePan);
        var eggs = new KitchenRow(eggPlate) { Kind = "egg" };
        var pancakes = new KitchenRow(pancakePlate);
        Plates = [eggs, pancakes];

        var yogurtMaker = new Machine(POINT8, "machine-yogurt", yogurtMachine, yogurt, "yogurt-machine", Noise.Machine)
        {
            Picture = $"cream-machine{yogurtMachine}",
            Pieces = "yogurt",
            Filling = "nozzle",
            Sound = "snd_kitchen_FoodClick",
        };
        Stations =
        [
            new Drinks(POINT7, "machine-juice", "cup", Noise.Lemonade) { Figure = "juice-machine" },
            .. new Pan(PAN1, eggPans, eggs, egg, "egg-pan", Noise.Egg) { HasFire = true }.Row,
            .. new Pan(PAN4, griddles, pancakes, pancake, "griddle", Noise.Waffle).Row,
            new Ingredient(POINT1, "tray-egg", egg, eggPans),
            new Topping(POINT2, "tray-bread", bread, eggs),
            new Topping(POINT3, "tray-meat", meat, eggs),
            new Ingredient(POINT4, "tray-batter", pancake, griddles) { Figure = "batter" },
            new Topping(POINT5, "tray-sauce", syrup, pancakes),
            new Topping(POINT6, "tray-fruit", fruit, pancakes),
            yogurtMaker,
            new Bin(),
            new Pieces(POINT9, "yogurt", yogurtMaker),
        ];
    }

    // As small as in an order, a plain pancake would vanish under the richest syrup.
    internal override string InOrder(string layer) =>
        layer == $"sot{syrup}" && (pancake.Level, syrup.Level) == (1, 3) ? "sot2" : layer;
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant2")]
public sealed class Res2Handle() : ManageRestarant(2)
{
    [State]
    private static void Prepare() => KitchenStates.Prepare(2);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(2);
}
