namespace Zestova.Game.Kitchen;

/// <summary>
/// A kitchen's numbers at the upgrade levels it has: seconds to cook and to burn, prices, tips.
/// They are read from the tables when a level starts; boosters change single ones meanwhile.
/// </summary>
public static partial class Common
{
    public const int MaxUpgrade = GameConstan.MaxUpgrade;
    public const string GamePlay = "GamePlay";

    // What the numbers are saved as, item by item: cook time and burn time, or price. Those of the last restaurant get its number added.
    private static readonly string[] keys =
    [
        "",
        "TimeCookDonut_Juice TimeCookDonut/TimeBurntDonut DonutJuice_Price Donut_Price Socola_Price Hat1_Price Kemdau_Price Hat2_Price",
        "Res2_TimeCookJuice Res2_TimeCookEgg/Res2_TimeBurntEgg Res2_TimeCookFlour/Res2_TimeBurntFlour Res2_TimeCookBread Res2_PriceJuice Res2_PriceEgg "
        + "Res2_PriceBread Res2_PriceMeat Res2_PriceFlour Res2_PriceSauce Res2_PriceFruit Res2_PriceYogurt",
        "Res3_TimeCookJuice Res3_TimeCookCrab/Res3_TimeBurntCrab Res3_TimeCookLobster/Res3_TimeBurntLobster Res3_TimeCookCream Res3_CrabPrice "
        + "Res3_CrabVegePrice Res3_CrabSaucePrice Res3_LobsterPrice Res3_LemonPrice Res3_LobsterSaucePrice Res3_CreamPrice Res3_SocolaPrice Res3_CherryPrice "
        + "Res3_PriceJuice",
        "Res4_TimeCookCoffee Res4_TimeCookBurger/Res4_TimeBurntBurger Res4_TimeCookHotdog/Res4_TimeBurntHotdog Res4_TimeCookPotato Res4_CoffeePrice "
        + "Res4_BunBurgerPrice Res4_MeatPrice Res4_TomatoPrice Res4_VegeB_Price Res4_BunHotdogPrice Res4_HotdogPrice Res4_VegeH_Price Res4_TuongPrice "
        + "Res4_PotatoPrice",
        "Res5_TimeCookJuice Res5_TimeCookFish/Res5_TimeBurntFish Res5_TimeCookDuck/Res5_TimeBurntDuck Res5_TimeCookMacaron - - Res5_JuicePrice Res5_DuckPrice "
        + "Res5_PotatoesPrice BeanPrice Res5_FishPrice Res5_AvocadoPrice Res5_Caviar_Price Res5_MacaronPrice",
        "Res6_TimeCookJuice Res6_TimeCookBread/Res6_TimeBurntBread Res6_TimeCookEgg/Res6_TimeBurntEgg Res6_TimeCookCake Res6_TimeCookFood - - Res6_JuicePrice "
        + "Res6_EggPrice Res6_OlivePrice Res6_TomatoPrice Res6_BreadPrice Res6_CheesePrice Res6_MeatPrice Res6_CakePrice Res6_KemdauPrice Res6_SocolaPrice",
        "Res7_TimeCookJuice Res7_TimeCookMeat/Res7_TimeBurntMeat Res7_TimeCookRedCabbage/Res7_TimeBurntRedCabbage Res7_TimeCookFruit Res7_TimeCookBread - - "
        + "Res7_JuicePrice Res7_MeatPrice Res7_RedCabbagePrice Res7_BroccoliPrice Res7_DumplingsPrice Res7_FruitPrice Res7_BreadPrice Res7_SausagePrice "
        + "Res7_CheesePrice",
        "Res_TimeCookPan1/Res_TimeBurntPan1 Res_TimeCookPan2/Res_TimeBurntPan2 Res_TimeCookPan3/Res_TimeBurntPan3 Res_TimeCookPan4/Res_TimeBurntPan4 - - "
        + "Res_Price_Item7 Res_Price_Item8 Res_Price_Item9 Res_Price_Item10 Res_Price_Item11 Res_Price_Item12 Res_Price_Item13 Res_Price_Item14 Res_Price_Item15 "
        + "Res_Price_Item16 Res_Price_Item17",
    ];

    private static float[,] cook = new float[9, 18], burn = new float[9, 18];
    private static int[,] price = new int[9, 18];
    private static bool[] isLoaded = new bool[9];

    /// <summary>Cups of the first restaurant's juice machine.</summary>
    public static int Res1_JuiceMachineSlot;

    /// <summary>Reads a restaurant's numbers anew and saves them.</summary>
    public static void LoadFoodPrice(int idRes)
    {
        if (idRes is < 1 or > 8) return;
        isLoaded[idRes] = true;
        var names = keys[idRes].Split(' ');
        foreach (var item in KitchenItems.Of(idRes))
        {
            if (item.Kind == ItemKind.Holder || ConnectDB.UpgradeRow(idRes, item.Id, item.Level) is not { } row) continue;
            var name = names[item.Id - 1].Split('/');
            var suffix = idRes == 8 ? "8" : "";
            if (item.Kind == ItemKind.Goods)
            {
                DataUtils.SetInt(name[0] + suffix, price[idRes, item.Id] = row.Index);
                continue;
            }
            DataUtils.SetFloat(name[0] + suffix, cook[idRes, item.Id] = row.Index);
            burn[idRes, item.Id] = row.TimeBurn;
            if (name.Length > 1) DataUtils.SetFloat(name[1] + suffix, row.TimeBurn);
            if (idRes == 1 && item.Id == 1) DataUtils.SetInt(nameof(Res1_JuiceMachineSlot), Res1_JuiceMachineSlot = row.Slot);
        }
    }

    /// <summary>Seconds that a machine or pan takes, by restaurant and kitchen item.</summary>
    public static ref float Cook(int restaurant, int item) => ref Loaded(cook, restaurant)[restaurant, item];

    /// <summary>Seconds until finished food burns.</summary>
    public static ref float Burn(int restaurant, int item) => ref Loaded(burn, restaurant)[restaurant, item];

    /// <summary>Coins that an item adds to a dish.</summary>
    public static ref int Price(int restaurant, int item) => ref Loaded(price, restaurant)[restaurant, item];

    /// <summary>The price of a dish: all that is in it, twice while coins are doubled.</summary>
    public static int GetPrice(int restaurant, int idFood)
    {
        var sum = 0;
        foreach (var item in Menu.Items(restaurant, idFood)) sum += Price(restaurant, item);
        return GameSetting.isDoubleCoin ? sum * 2 : sum;
    }

    public static int GetPriceDonut(int idFood) => GetPrice(1, idFood);

    public static int GetPriceRes2(int idFood) => GetPrice(2, idFood);

    public static int GetPriceRes3(int idFood) => GetPrice(3, idFood);

    public static int GetPriceRes4(int idFood) => GetPrice(4, idFood);

    public static int GetPriceRes5(int idFood) => GetPrice(5, idFood);

    public static int GetPriceRes6(int idFood) => GetPrice(6, idFood);

    public static int GetPriceRes7(int idFood) => GetPrice(7, idFood);

    public static int GetPriceRes8(int idFood) => GetPrice(8, idFood);

    /// <summary>What a content customer of the current restaurant adds for a dish.</summary>
    public static int GetCoinTips(int idFood) => Menu.Tip(GameSetting.IDRestaurant, idFood);

    /// <summary>Counts a dish served in the current restaurant towards its achievement.</summary>
    public static void CheckAddScoreAchivement(int idFood)
    {
        if (Menu.Achievement(GameSetting.IDRestaurant, idFood) is > 0 and var type) DataManager.GetDataAchievement().AddScoreAchiment(type, 1);
    }

    // A kitchen that opens before its level was loaded must not cook in no time.
    private static T[,] Loaded<T>(T[,] numbers, int restaurant)
    {
        if (!isLoaded[restaurant]) LoadFoodPrice(restaurant);
        return numbers;
    }
}
