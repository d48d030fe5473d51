using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The donut shop: two kinds of icing, each with nuts of its own.</summary>
public sealed class Donuts : Restaurant
{
    public Donuts() : base(1, world: 1, first: 1, last: 15)
    {
        Music = "ZV_Res1_50Volume";
        Volume = static () => GameSetting.VolumeRes1;
        Foods = [1, 3, 4, 5];
        WinAchievement = 10;
        NewerNames = "_141";
        WayIn = new(Common.Donut_LstPositionStart_Res1, Common.Donut_LstTypeCus0TakeABar_Res1) { Growth = 6, HasDoors = true };
        Busy = [5, 4, 2];

        Machine(1, "Up{0}/JuiceMachine", "TimeCookDonut_Juice");
        var donutPan = Pan(2, "Up{0}/DonutPan", "TimeCookDonut", "TimeBurntDonut", top: 2);
        var juice = Goods(3, food: 2, "Up{0}/Juice", "DonutJuice_Price", served: 9);
        var donut = Goods(4, food: 1, "Up{0}/base_sdlv", "Donut_Price", served: 9);
        var chocolate = Goods(5, food: 1, "Up{0}/top_solv", "Socola_Price");
        var nuts = Goods(6, food: 4, "Up{0}/top_chelv", "Hat1_Price");
        var strawberry = Goods(7, food: 3, "Up{0}/Top_kemlv", "Kemdau_Price");
        var almonds = Goods(8, food: 5, "Up{0}/Top_daulv", "Hat2_Price");
        var stand = Holder(9, "Up{0}/storage", top: 2);

        Sell(1, tip: 1, $"Up{juice}/Juice", juice);
        Sell(2, tip: 1, "MainFood/base", donut);
        Sell(3, tip: 2, "MainFood/base MainFood/Top3", donut, chocolate);
        Sell(4, tip: 2, "MainFood/base MainFood/top1", donut, strawberry);
        Sell(5, tip: 3, $"MainFood/base MainFood/Top3 MainFood/kem{nuts}", donut, chocolate, nuts);
        Sell(6, tip: 3, $"MainFood/base MainFood/top1 MainFood/Top2_lv{almonds}", donut, strawberry, almonds);
        HalfMade(7, tip: 2, $"MainFood/base MainFood/kem{nuts}", donut, nuts);
        HalfMade(8, tip: 2, $"MainFood/base MainFood/Top2_lv{almonds}", donut, almonds);

        var pans = new KitchenRow(donutPan) { Counts = [2, 4] };
        var plates = new KitchenRow(stand) { Counts = [2, 4] };
        Plates = [plates];

        Stations =
        [
            new Drinks(POINT10, "machine-juice", "cup", Noise.Drinks),
            .. new Pan(PAN1, pans, plates, donut, "pan", Noise.Oven) { HasFire = true }.Row,
            new Ingredient(POINT1, "tray-donut", donut, pans) { Figure = "dough" },
            new Topping(POINT6, "tray-strawberry", strawberry, plates) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT7, "tray-almonds", almonds, plates) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT8, "tray-chocolate", chocolate, plates) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT9, "tray-nuts", nuts, plates) { Sound = "snd_kitchen_FoodClick" },
            new Bin(),
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant1")]
public sealed class ManageDonut() : ManageRestarant(1)
{
    protected override string KeyOf(int food) => $"{PlayerPrefKey.KITCHEN}1_Food{(food == 4 ? 2 : food)}";

    // Somebody who learns need not wait long: the second kind of icing, and the first juice, have tutorials.
    protected override float UsualSeconds(int item) => item switch
    {
        1 when TutorialManage.IsRunning => 0.1f,
        2 when GameData.OnGetLevel() == 4 && !BaseTutorial.IsKnown(GameSetting.Num_Levels) => base.UsualSeconds(item) / 2,
        _ => base.UsualSeconds(item),
    };

    [State]
    private static void Prepare() => KitchenStates.Prepare(1);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(1);

    [State("fast cooking")]
    private static void Fast()
    {
        (GameSetting.isUsingFaskcook, GameSetting.valueBoost_6) = (true, 3);
        Busy();
    }
}
