using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The seafood house: crabs, lobsters, and ice cream that takes one topping.</summary>
public sealed class Seafood : Restaurant
{
    public Seafood() : base(3, world: 1, first: 36, last: 65)
    {
        Music = "ZV_Res3_50Volume";
        Volume = static () => GameSetting.VolumeRes3;
        Foods = [1, 4, 5, 6, 7, 8, 9, 10];
        Lively = ["boat"];
        WinAchievement = 13;
        NewerNames = "_126";
        Busy = [5, 2, 0, 9, 8, 0, 11, 10];

        Machine(1, "base_nuoclv{0}", "Res3_TimeCookJuice");
        var crabPan = Pan(2, "lo_lv{0}", "Res3_TimeCookCrab", "Res3_TimeBurntCrab");
        var lobsterPot = Pan(3, "noilv{0}", "Res3_TimeCookLobster", "Res3_TimeBurntLobster");
        var iceCreamMachine = Machine(4, "maykemlv{0}", "Res3_TimeCookCream");
        var crab = Goods(5, food: 1, "base_cua_lv{0}", "Res3_CrabPrice", served: 12);
        var vegetables = Goods(6, food: 4, "raulv{0}", "Res3_CrabVegePrice");
        var crabSauce = Goods(7, food: 6, "sotlv{0}", "Res3_CrabSaucePrice");
        var lobster = Goods(8, food: 1, "base_tomlv{0}", "Res3_LobsterPrice", served: 11);
        var lemon = Goods(9, food: 5, "chanhlv{0}", "Res3_LemonPrice");
        var lobsterSauce = Goods(10, food: 7, "xanhlv{0}", "Res3_LobsterSaucePrice");
        var iceCream = Goods(11, food: 8, "kemlv{0}", "Res3_CreamPrice");
        var chocolate = Goods(12, food: 9, "so_lv{0}", "Res3_SocolaPrice");
        var cherry = Goods(13, food: 10, "che_lv{0}", "Res3_CherryPrice");
        var juice = Goods(14, food: 2, "nuoc_lv{0}", "Res3_PriceJuice");
        var crabPlate = Holder(15, "Dia_cua_lv{0}");
        var lobsterPlate = Holder(16, "Dia_tom_lv{0}");

        Sell(1, tip: 1, $"nuoc_lv{juice}", juice);
        Sell(2, tip: 1, $"Cua_lv{crab}", crab);
        Sell(3, tip: 2, $"Cua_lv{crab} Tp_Hungtay_Lv3", crab, vegetables);
        Sell(4, tip: 2, $"Cua_lv{crab} Tp_sotbochay_lv{crabSauce}", crab, crabSauce);
        Sell(5, tip: 3, $"Cua_lv{crab} Tp_Hungtay_Lv3 Tp_sotbochay_lv{crabSauce}", crab, vegetables, crabSauce);
        Sell(6, tip: 1, $"Tom_lv{lobster}", lobster);
        Sell(7, tip: 2, $"Tom_lv{lobster} TP_chanh_lv3", lobster, lemon);
        Sell(8, tip: 2, $"Tom_lv{lobster} Tp_sotxanh_lv{lobsterSauce}", lobster, lobsterSauce);
        Sell(9, tip: 3, $"Tom_lv{lobster} TP_chanh_lv3 Tp_sotxanh_lv{lobsterSauce}", lobster, lobsterSauce, lemon);
        Sell(10, tip: 1, $"kemlv{iceCream}|Kem{iceCream}", iceCream);
        Sell(11, tip: 2, $"kemlv{iceCream}_top2|Kem{iceCream}1", iceCream, chocolate);
        Sell(12, tip: 2, $"kemlv{iceCream}_top1|Kem{iceCream}2", iceCream, cherry);

        var grills = new KitchenRow(crabPan);
        var pots = new KitchenRow(lobsterPot);
        var crabs = new KitchenRow(crabPlate);
        var lobsters = new KitchenRow(lobsterPlate);
        var cones = new KitchenRow(iceCreamMachine, Food: 8) { Picture = $"de{iceCream}" };
        Plates = [crabs, lobsters, cones];

        Stations =
        [
            new Drinks(POINT7, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine", Glass = $"nuoc_empty_lv{juice}" },
            .. new Pan(PAN1, grills, crabs, crab, "grill", Noise.Oven).Row,
            .. new Pan(PAN4, pots, lobsters, lobster, "pot", Noise.Pot).Row,
            new Ingredient(POINT1, "tray-crab", crab, grills),
            new Topping(POINT2, "tray-vegetables", vegetables, crabs),
            new Topping(POINT3, "tray-crab-sauce", crabSauce, crabs),
            new Ingredient(POINT4, "tray-lobster", lobster, pots),
            new Topping(POINT5, "tray-lemon", lemon, lobsters),
            new Topping(POINT6, "tray-lobster-sauce", lobsterSauce, lobsters),
            new Machine(POINT8, "machine-cream", iceCreamMachine, iceCream, "ice-machine", Noise.IceMachine) { Plates = cones },
            new Topping(POINT9, "tray-chocolate", chocolate, cones) { Sound = "snd_GetGlass" },
            new Topping(POINT10, "tray-cherry", cherry, cones) { Sound = "snd_GetGlass" },
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant3")]
public sealed class Res3Handle() : ManageRestarant(3)
{
    // The first crabs are a lesson.
    protected override float UsualSeconds(int item) => base.UsualSeconds(item) / (item == 2 && TutorialManage.IsRunning ? 2 : 1);

    [State]
    private static void Prepare() => KitchenStates.Prepare(3);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(3);
}
