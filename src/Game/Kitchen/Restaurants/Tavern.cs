using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The tavern: roasts with up to three sides, pretzels, fruit.</summary>
public sealed class Tavern : Restaurant
{
    public Tavern() : base(7, world: 2, first: 61, last: 90)
    {
        Music = "GP_Res_7";
        Volume = static () => GameSetting.VolumeRes7;
        Foods = [1, 4, 5, 6, 7, 8, 9, 3];
        Ground = ["stove", "cloth"];
        WinAchievement = 36;
        NewerNames = "_138";
        Busy = [10, 5, 0, 12, 13, 11];

        Machine(1, "may{0}", "Res7_TimeCookJuice");
        var meatPan = Pan(2, "noithit{0}", "Res7_TimeCookMeat", "Res7_TimeBurntMeat");
        var redCabbagePan = Pan(3, "noicai{0}", "Res7_TimeCookRedCabbage", "Res7_TimeBurntRedCabbage");
        var fruitMachine = Machine(4, "Lobanh{0}", "Res7_TimeCookFruit");
        var oven = Machine(5, "lonuong{0}", "Res7_TimeCookBread");
        var roastPlate = Holder(6, "Dia_lv{0}");
        var pretzelPlate = Holder(7, "Dia_lv2{0}");
        var juice = Goods(8, food: 2, "coclv{0}", "Res7_JuicePrice");
        var meat = Goods(9, food: 1, "Mf_base1lv{0}", "Res7_MeatPrice", served: 34);
        var redCabbage = Goods(10, food: 5, "lv{0}", "Res7_RedCabbagePrice");
        var broccoli = Goods(11, food: 7, "Mf_toping2lv{0}", "Res7_BroccoliPrice");
        var dumplings = Goods(12, food: 9, "Mf_top1lv{0}", "Res7_DumplingsPrice");
        var fruit = Goods(13, food: 3, "Sdlv{0}", "Res7_FruitPrice", served: 34);
        var pretzel = Goods(14, food: 4, "Brezel_up{0}", "Res7_BreadPrice", served: 35);
        var sausage = Goods(15, food: 6, "Sd2_top2lv{0}", "Res7_SausagePrice");
        var cheese = Goods(16, food: 8, "Sd2_top1lv{0}", "Res7_CheesePrice");

        Sell(1, tip: 1, $"coclv{juice}", juice);
        Sell(2, tip: 1, $"Sdlv{fruit}", fruit);
        Sell(3, tip: 1, $"B1_lv{meat}", meat);
        Sell(4, tip: 2, $"B1_lv{meat} B2_lv{redCabbage}", meat, redCabbage);
        Sell(5, tip: 2, $"B1_lv{meat} T2_lv{broccoli}", meat, broccoli);
        Sell(6, tip: 3, $"B1_lv{meat} B2_lv{redCabbage} T2_lv{broccoli}", meat, redCabbage, broccoli);
        Sell(7, tip: 2, $"B1_lv{meat} T1_lv{dumplings}", meat, dumplings);
        Sell(8, tip: 3, $"B1_lv{meat} B2_lv{redCabbage} T1_lv{dumplings}", meat, dumplings, redCabbage);
        Sell(9, tip: 3, $"B1_lv{meat} T2_lv{broccoli} T1_lv{dumplings}", meat, broccoli, dumplings);
        Sell(10, tip: 4, $"B1_lv{meat} B2_lv{redCabbage} T2_lv{broccoli} T1_lv{dumplings}", meat, redCabbage, broccoli, dumplings);
        Sell(11, tip: 1, $"B_lv{pretzel}", pretzel);
        Sell(12, tip: 2, $"B_lv{pretzel} Top1_lv{sausage}", pretzel, sausage);
        Sell(13, tip: 2, $"B_lv{pretzel} Top2_lv{cheese}", pretzel, cheese);

        var roastingPans = new KitchenRow(meatPan, Food: 1);
        var cabbagePots = new KitchenRow(redCabbagePan, Food: 5);
        var roasts = new KitchenRow(roastPlate, Food: 1) { IsLively = true };
        var pretzels = new KitchenRow(pretzelPlate, Food: 4) { IsLively = true };
        Plates = [roasts, pretzels];

        var bakery = new Machine(POINT3, "oven", oven, pretzel, "oven", Noise.Machine) { Plates = pretzels };
        var fruitMaker = new Machine(POINT8, "machine-fruit", fruitMachine, fruit, "fruit-machine", Noise.Machine)
        {
            Pieces = "fruit",
            Bowl = $"Sd_empty_lv{fruit}",
            Filling = "fruit-drop",
        };
        Stations =
        [
            new Ingredient(POINT1, "tray-meat", meat, roastingPans),
            bakery,
            new Ingredient(POINT2, "tray-cabbage", redCabbage, cabbagePots),
            new Topping(POINT10, "tray-sausage", sausage, pretzels),
            new Topping(POINT4, "tray-broccoli", broccoli, roasts),
            new Topping(POINT11, "tray-cheese", cheese, pretzels),
            new Topping(POINT5, "tray-dumplings", dumplings, roasts),
            fruitMaker,
            new Drinks(POINT6, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine" },
            .. new Pan(PAN1, roastingPans, roasts, meat, "meat", Noise.Pan).Row,
            .. new ToppingPan(PAN4, cabbagePots, roasts, redCabbage, "cabbage", Noise.Pan).Row,
            new Pieces(POINT9, "fruit", fruitMaker),
            new Switch(POINT20, "tray-pretzel", pretzel, bakery),
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant7")]
public sealed class Res7Handle() : ManageRestarant(7)
{
    [State]
    private static void Prepare() => KitchenStates.Prepare(7);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(7);
}
