using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The tapas bar: toast, tortilla, baked cream. Its cat strolls along the wall behind the guests.</summary>
public sealed class Tapas : Restaurant
{
    public Tapas() : base(6, world: 2, first: 31, last: 60)
    {
        Music = "bgm_res6";
        Volume = static () => GameSetting.VolumeRes6;
        Foods = [1, 3, 4, 5, 8, 6, 7, 9, 10];
        WinAchievement = 33;
        NewerNames = "_140";
        WayIn = new(Common.Donut_LstPositionStart_Res6, Common.Donut_LstTypeCus0TakeABar_Res6);
        Busy = [5, 3, 0, 7, 9, 0, 11, 10, 12];

        Machine(1, "maynuoc{0}", "Res6_TimeCookJuice");
        var breadPan = Pan(2, "Chaonuong{0}", "Res6_TimeCookBread", "Res6_TimeBurntBread");
        var tortillaPan = Pan(3, "Chao1{0}", "Res6_TimeCookEgg", "Res6_TimeBurntEgg");
        var creamOven = Machine(4, "Lo{0}", "Res6_TimeCookCake");
        var hamStand = Machine(5, "Dui{0}", "Res6_TimeCookFood");
        var breadPlate = Holder(6, "dia2{0}");
        var tortillaPlate = Holder(7, "dia1{0}");
        var juice = Goods(8, food: 2, "cocnuoc{0}", "Res6_JuicePrice");
        var tortilla = Goods(9, food: 3, "trung{0}", "Res6_EggPrice", served: 32);
        var olives = Goods(10, food: 5, "oliveup{0}", "Res6_OlivePrice");
        var tomato = Goods(11, food: 7, "cachuaup{0}", "Res6_TomatoPrice");
        var bread = Goods(12, food: 1, "Bread{0}", "Res6_BreadPrice", served: 31);
        var cheese = Goods(13, food: 4, "Phomai{0}", "Res6_CheesePrice");
        var ham = Goods(14, food: 6, "ThitUp{0}", "Res6_MeatPrice");
        var cream = Goods(15, food: 8, "icream2_{0}", "Res6_CakePrice");
        var berries = Goods(16, food: 9, "BlueBerry{0}", "Res6_KemdauPrice");
        var wafer = Goods(17, food: 10, "Ocque{0}", "Res6_SocolaPrice");

        Sell(1, tip: 1, $"cocnuoc{juice}", juice);
        Sell(2, tip: 1, $"banhmy{bread}", bread);
        Sell(3, tip: 2, $"banhmy{bread} cheese{cheese}", bread, cheese);
        Sell(4, tip: 2, $"banhmy{bread} Thit{ham}", bread, ham);
        Sell(5, tip: 3, $"banhmy{bread} Thit{ham} cheese{cheese}", bread, cheese, ham);
        Sell(6, tip: 1, $"banh{tortilla}", tortilla);
        Sell(7, tip: 2, $"banh{tortilla} egg-olives", tortilla, olives);
        Sell(8, tip: 2, $"banh{tortilla} egg-tomato", tortilla, tomato);
        Sell(9, tip: 3, $"banh{tortilla} egg-olives egg-tomato", tortilla, olives, tomato);
        Sell(10, tip: 1, $"icream2_{cream}", cream);
        Sell(11, tip: 2, $"catalan-cream{cream}_b{berries}", cream, berries);
        Sell(12, tip: 2, $"kem{cream}-OQ{wafer}", cream, wafer);

        var grills = new KitchenRow(breadPan, Food: 1);
        var eggPans = new KitchenRow(tortillaPan, Food: 3);
        var toasts = new KitchenRow(breadPlate, Food: 1) { IsLively = true };
        var tortillas = new KitchenRow(tortillaPlate, Food: 3);
        var creams = new KitchenRow(creamOven, Food: 8) { Picture = "cream-tile" };
        Plates = [toasts, tortillas, creams];

        var slicer = new Machine(POINT3, "machine-ham", hamStand, ham, "ham", Noise.Knife) { Pieces = "ham", Piece = $"Meat{ham}" };
        var creamMaker = new Machine(POINT9, "machine-cream", creamOven, cream, "oven", Noise.Machine) { Plates = creams };
        Stations =
        [
            new Ingredient(POINT1, "tray-bread", bread, grills),
            new Topping(POINT2, "tray-cheese", cheese, toasts) { Picture = $"cheeseGP{cheese}" },
            new Slices(POINT11, "tray-ham", ham, slicer, toasts) { Picture = $"Thot{hamStand}" },
            slicer,
            new Ingredient(POINT4, "tray-egg", tortilla, eggPans),
            new Topping(POINT5, "tray-olive", olives, tortillas) { Picture = $"olive{olives}" },
            new Topping(POINT6, "tray-tomato", tomato, tortillas) { Picture = $"cachua{tomato}" },
            new Drinks(POINT7, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine" },
            .. new Pan(PAN1, grills, toasts, bread, "toast", Noise.Pan).Row,
            .. new Pan(PAN4, eggPans, tortillas, tortilla, "tortilla", Noise.Pan).Row,
            creamMaker,
            new Topping(POINT12, "tray-berry", berries, creams) { Sound = "snd_GetGlass" },
            new Topping(POINT13, "tray-wafer", wafer, creams) { Sound = "snd_GetGlass" },
            new Switch(POINT20, "tray-cream", cream, creamMaker) { Picture = $"catalan-cream{cream}" },
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant6")]
public sealed class Res6Handle() : ManageRestarant(6)
{
    private const float Stroll = 6;

    protected override void Created()
    {
        base.Created();
        var cat = new Figure("kitchen6/figures/cat", "walk") { Position = Layout["cat-from"] };
        Node.Children.Insert(1, cat);
        Walk(cat, isBack: false);
    }

    private void Walk(Figure cat, bool isBack)
    {
        cat.Scale = new Vector2(isBack ? -1 : 1, 1);
        cat.MoveTo(Layout[isBack ? "cat-from" : "cat-to"], Stroll).Ease(Ease.Linear).Then(() => Walk(cat, !isBack));
    }

    [State]
    private static void Prepare() => KitchenStates.Prepare(6);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(6);
}
