using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The bistro: duck, fish, macarons.</summary>
public sealed class Bistro : Restaurant
{
    public Bistro() : base(5, world: 2, first: 1, last: 30)
    {
        Music = "Res5Music";
        Volume = static () => GameSetting.VolumeRes5;
        Foods = [1, 3, 4, 5, 8, 6, 7];
        Lively = ["candle1", "candle2", "candle3", "candle4"];
        WinAchievement = 30;
        NewerNames = "_133";
        Busy = [5, 3, 0, 9, 8, 6];

        var juiceMachine = Machine(1, "nuoc{0}", "Res5_TimeCookJuice");
        var fishPan = Pan(2, "bep{0}", "Res5_TimeCookFish", "Res5_TimeBurntFish");
        var duckPan = Pan(3, "chao{0}", "Res5_TimeCookDuck", "Res5_TimeBurntDuck");
        var macaronMachine = Machine(4, "macaron-machine{0}", "Res5_TimeCookMacaron");
        var duckPlate = Holder(5, "dish1-{0}");
        var fishPlate = Holder(6, "dish2-{0}");
        var juice = Goods(7, food: 2, "coc{0}", "Res5_JuicePrice");
        var duck = Goods(8, food: 1, "duck{0}", "Res5_DuckPrice", served: 28);
        var potatoes = Goods(9, food: 4, "potatoes{0}", "Res5_PotatoesPrice");
        var beans = Goods(10, food: 6, "bean{0}", "BeanPrice");
        var fish = Goods(11, food: 3, "tuna{0}", "Res5_FishPrice", served: 29);
        var avocado = Goods(12, food: 5, "avocado{0}", "Res5_AvocadoPrice");
        var caviar = Goods(13, food: 7, "caviar{0}", "Res5_Caviar_Price");
        var macaron = Goods(14, food: 8, "banh-macaron{0}", "Res5_MacaronPrice");

        Sell(1, tip: 1, $"coc{juice}", juice);
        Sell(2, tip: 1, $"duck_lv{duck}", duck);
        Sell(3, tip: 2, $"duck_lv{duck} potato{potatoes}", duck, potatoes);
        Sell(4, tip: 2, $"duck_lv{duck} beanfood{beans}", duck, beans);
        Sell(5, tip: 3, $"duck_lv{duck} beanfood{beans} potato{potatoes}", duck, potatoes, beans);
        Sell(6, tip: 1, "tuna", fish);
        Sell(7, tip: 2, $"tuna avocado_{avocado}", fish, avocado);
        Sell(8, tip: 2, $"tuna cava_{caviar}", fish, caviar);
        Sell(9, tip: 3, $"tuna avocado_{avocado} cava_{caviar}", fish, avocado, caviar);
        Sell(10, tip: 1, $"banh-macaron{macaron}", macaron);

        var duckPans = new KitchenRow(duckPan, Food: 1);
        var fishPans = new KitchenRow(fishPan, Food: 3);
        var ducks = new KitchenRow(duckPlate, Food: 1);
        var fishes = new KitchenRow(fishPlate, Food: 3);
        Plates = [ducks, fishes];

        var macaronMaker = new Machine(POINT9, "machine-macaron", macaronMachine, macaron, "macaron", Noise.Machine) { Pieces = "macaron" };
        Stations =
        [
            new Ingredient(POINT1, "tray-duck", duck, duckPans),
            new Topping(POINT2, "tray-potatoes", potatoes, ducks),
            new Topping(POINT3, "tray-beans", beans, ducks),
            new Ingredient(POINT4, "tray-fish", fish, fishPans),
            new Topping(POINT5, "tray-avocado", avocado, fishes),
            new Topping(POINT6, "tray-caviar", caviar, fishes),
            macaronMaker,
            new Drinks(POINT7, "machine-juice", $"cup{juice}", Noise.Drinks) { Picture = $"chai_lv{juiceMachine}", Figure = "shaker" },
            .. new Pan(PAN1, duckPans, ducks, duck, "duck", Noise.Pan) { HasFire = true }.Row,
            .. new Pan(PAN4, fishPans, fishes, fish, "fish", Noise.FishPan) { HasFire = true }.Row,
            new Pieces(POINT10, "macaron", macaronMaker),
            new Bin(),
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant5")]
public sealed class Res5Handle() : ManageRestarant(5)
{
    [State]
    private static void Prepare() => KitchenStates.Prepare(5);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(5);
}
