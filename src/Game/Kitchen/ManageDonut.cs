using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The donut shop: two kinds of icing, each with nuts of its own.</summary>
[Template("Prefab/Restaurant/Restaurant1")]
public sealed class ManageDonut() : ManageRestarant(1, plan)
{
    private static readonly KitchenRow pans = new(First: 1, Item: 2) { Counts = [2, 4] };
    private static readonly KitchenRow plates = new(First: 0, Item: 9) { Counts = [2, 4] };

    private static readonly KitchenPlan plan = new()
    {
        Music = "ZV_Res1_50Volume",
        Foods = [1, 3, 4, 5],
        Plates = [plates],
        Stations =
        [
            new Drinks(POINT10, "machine-juice", "cup", Noise.Drinks),
            .. new Pan(PAN1, pans, plates, Dish: 2, "pan", Noise.Oven) { HasFire = true }.Row,
            new Ingredient(POINT1, "tray-donut", 4, pans),
            new Topping(POINT6, "tray-strawberry", 7, plates, (2, 4), (8, 6)) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT7, "tray-almonds", 8, plates, (2, 8), (4, 6)) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT8, "tray-chocolate", 5, plates, (2, 3), (7, 5)) { Sound = "snd_kitchen_FoodClick" },
            new Topping(POINT9, "tray-nuts", 6, plates, (2, 7), (3, 5)) { Sound = "snd_kitchen_FoodClick" },
            new Bin(),
        ],
    };

    protected override string KeyOf(int food) => $"Res1_Food{(food == 4 ? 2 : food)}";

    // Somebody who learns need not wait long: the second kind of icing, and the first juice, have tutorials.
    protected override float UsualSeconds(int item) => item switch
    {
        1 when TutorialManage.IsRunning || (GameData.OnGetLevel(1) == 8 && !GameSetting.HasTutorial("Tutorial18")) => 0.1f,
        2 when GameData.OnGetLevel(0) == 4 && !GameSetting.HasTutorial($"Tutorial{GameSetting.IDWorldMap}{GameSetting.Num_Levels}") => base.UsualSeconds(item) / 2,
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
