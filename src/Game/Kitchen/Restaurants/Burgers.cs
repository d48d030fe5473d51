using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>The burger bar: first the bun, then what belongs into it.</summary>
public sealed class Burgers : Restaurant
{
    public Burgers() : base(4, world: 1, first: 66, last: 95)
    {
        Music = "Res4Music";
        Volume = static () => GameSetting.VolumeRes4;
        Foods = [1, 3, 4, 5, 6, 7, 8];
        IsQuiet = true;
        Ground = ["stove", "board"];
        WinAchievement = 27;
        WayIn = WayIn.FromTheStreet with { Far = 0.45f };
        Busy = [9, 7, 6, 5, 2, 4];

        Machine(1, "maynuoc{0}", "Res4_TimeCookCoffee");
        var burgerPan = Pan(2, "panx{0}", "Res4_TimeCookBurger", "Res4_TimeBurntBurger");
        var hotDogPan = Pan(3, "ss-bepx{0}", "Res4_TimeCookHotdog", "Res4_TimeBurntHotdog");
        var fryer = Machine(4, "potato-machine{0}", "Res4_TimeCookPotato");
        var coffee = Goods(5, food: 2, "cocnuoc{0}", "Res4_CoffeePrice");
        var burgerBun = Goods(6, food: 1, "Base_banh_lv{0}", "Res4_BunBurgerPrice", served: 25);
        var patty = Goods(7, food: 1, "meat{0}", "Res4_MeatPrice");
        var tomato = Goods(8, food: 4, "tomato-{0}", "Res4_TomatoPrice");
        var lettuce = Goods(9, food: 6, "cheese{0}", "Res4_VegeB_Price");
        var hotDogBun = Goods(10, food: 3, "Base_hotdoglv{0}", "Res4_BunHotdogPrice", served: 26);
        var sausage = Goods(11, food: 3, "sausage{0}", "Res4_HotdogPrice");
        var vegetables = Goods(12, food: 5, "veges-{0}", "Res4_VegeH_Price");
        var ketchup = Goods(13, food: 7, "sauce-{0}", "Res4_TuongPrice");
        var fries = Goods(14, food: 8, "potato{0}", "Res4_PotatoPrice");
        var burgerPlate = Holder(15, "burger-dish-x{0}");
        var hotDogPlate = Holder(16, "hotdog-dish-x{0}");

        Sell(1, tip: 1, $"cocnuoc{coffee}", coffee);
        Sell(2, tip: 2, $"burger_{burgerBun}1|burgers_{burgerBun}1", burgerBun, patty);
        Sell(3, tip: 3, $"burger_{burgerBun}2|burgers_{burgerBun}2", burgerBun, patty, lettuce);
        Sell(4, tip: 3, $"burger_{burgerBun}3|burgers_{burgerBun}3", burgerBun, patty, tomato);
        Sell(5, tip: 4, $"burger_{burgerBun}4|burgers_{burgerBun}4", burgerBun, patty, lettuce, tomato);
        Sell(6, tip: 2, $"bm_{hotDogBun} xx_lv{sausage}", hotDogBun, sausage);
        Sell(7, tip: 3, $"bm_{hotDogBun} xx_lv{sausage} rau2", hotDogBun, sausage, vegetables);
        Sell(8, tip: 3, $"bm_{hotDogBun} xx_lv{sausage} hotdog-sauce", hotDogBun, sausage, ketchup);
        Sell(9, tip: 4, $"bm_{hotDogBun} xx_lv{sausage} rau1 hotdog-sauce", hotDogBun, sausage, vegetables, ketchup);
        Sell(10, tip: 1, $"potato{fries}", fries);
        HalfMade(0, tip: 0, $"burger_{burgerBun}", burgerBun);
        HalfMade(-1, tip: 0, $"bm_{hotDogBun}", hotDogBun);

        var grills = new KitchenRow(burgerPan, Food: 1);
        var hotDogPans = new KitchenRow(hotDogPan, Food: 3);
        var hotDogs = new KitchenRow(hotDogPlate, Food: 3) { Kind = "hotdog" };
        var burgers = new KitchenRow(burgerPlate, Food: 1) { Kind = "burger" };
        Plates = [hotDogs, burgers];

        var basket = new Machine(POINT10, "fryer", fryer, fries, "fryer", Noise.Machine) { Pieces = "fries" };
        var burgerBuns = new Bun(POINT2, "tray-burger-bun", burgerBun, burgers);
        var hotDogBuns = new Bun(POINT6, "tray-hotdog-bun", hotDogBun, hotDogs);
        Stations =
        [
            .. new BunPan(PAN1, grills, burgers, patty, burgerBuns, "grill", Noise.Pan).Row,
            .. new BunPan(PAN4, hotDogPans, hotDogs, sausage, hotDogBuns, "hotdog-pan", Noise.Pan).Row,
            new Ingredient(POINT1, "tray-meat", patty, grills),
            new Topping(POINT3, "tray-cheese", lettuce, burgers) { Picture = $"cheese-{lettuce}" },
            new Topping(POINT4, "tray-tomato", tomato, burgers) { Picture = $"tomato{tomato}" },
            new Ingredient(POINT5, "tray-sausage", sausage, hotDogPans),
            new Topping(POINT7, "tray-vegetables", vegetables, hotDogs) { Picture = $"veges{vegetables}" },
            new Drinks(POINT9, "machine-coffee", $"cup{coffee}", Noise.Drinks),
            basket,
            burgerBuns,
            hotDogBuns,
            new Topping(POINT8, "tray-ketchup", ketchup, hotDogs) { Picture = $"ketchup_{ketchup}" },
            new Pieces(POINT11, "fries", basket),
        ];
    }
}

/// <summary>Its kitchen in the running shift, made from all that stands above.</summary>
[Template("Prefab/Restaurant/Restaurant4")]
public sealed class Res4Handle() : ManageRestarant(4)
{
    [State]
    private static void Prepare() => KitchenStates.Prepare(4);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(4);
}
