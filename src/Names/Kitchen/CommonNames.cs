using static Zestova.Game.Kitchen.Common;

namespace Zestova.Game.Kitchen;

/// <summary>The kitchens' numbers. The game asks <see cref="Cook"/>, <see cref="Burn"/> and <see cref="Price"/>.</summary>
public static class CommonNames
{
    private static readonly int[][] exits =
    [
        [117, 116], [121, 120, 119, 118, 117, 116], [127, 128, 129, 130, 131, 132, 133, 134, 135, 136], [131, 132, 133, 134, 135, 136],
        [207, 206, 205, 204, 203, 202, 201],
    ];

    extension(Common)
    {
        // Restaurant 1, donuts
        public static ref float TimeCookDonut_Juice => ref Cook(1, 1);
        public static ref float TimeCookDonut => ref Cook(1, 2);
        public static ref float TimeBurntDonut => ref Burn(1, 2);
        public static ref int DonutJuice_Price => ref Price(1, 3);
        public static ref int Donut_Price => ref Price(1, 4);
        public static ref int Socola_Price => ref Price(1, 5);
        public static ref int Hat1_Price => ref Price(1, 6);
        public static ref int Kemdau_Price => ref Price(1, 7);
        public static ref int Hat2_Price => ref Price(1, 8);

        // Restaurant 2, breakfast
        public static ref float Res2_TimeCookJuice => ref Cook(2, 1);
        public static ref float Res2_TimeCookEgg => ref Cook(2, 2);
        public static ref float Res2_TimeBurntEgg => ref Burn(2, 2);
        public static ref float Res2_TimeCookFlour => ref Cook(2, 3);
        public static ref float Res2_TimeBurntFlour => ref Burn(2, 3);
        public static ref float Res2_TimeCookBread => ref Cook(2, 4);
        public static ref int Res2_PriceJuice => ref Price(2, 5);
        public static ref int Res2_PriceEgg => ref Price(2, 6);
        public static ref int Res2_PriceBread => ref Price(2, 7);
        public static ref int Res2_PriceMeat => ref Price(2, 8);
        public static ref int Res2_PriceFlour => ref Price(2, 9);
        public static ref int Res2_PriceSauce => ref Price(2, 10);
        public static ref int Res2_PriceFruit => ref Price(2, 11);
        public static ref int Res2_PriceYogurt => ref Price(2, 12);

        // Restaurant 3, seafood
        public static ref float Res3_TimeCookJuice => ref Cook(3, 1);
        public static ref float Res3_TimeCookCrab => ref Cook(3, 2);
        public static ref float Res3_TimeBurntCrab => ref Burn(3, 2);
        public static ref float Res3_TimeCookLobster => ref Cook(3, 3);
        public static ref float Res3_TimeBurntLobster => ref Burn(3, 3);
        public static ref float Res3_TimeCookCream => ref Cook(3, 4);
        public static ref int Res3_CrabPrice => ref Price(3, 5);
        public static ref int Res3_CrabVegePrice => ref Price(3, 6);
        public static ref int Res3_CrabSaucePrice => ref Price(3, 7);
        public static ref int Res3_LobsterPrice => ref Price(3, 8);
        public static ref int Res3_LemonPrice => ref Price(3, 9);
        public static ref int Res3_LobsterSaucePrice => ref Price(3, 10);
        public static ref int Res3_CreamPrice => ref Price(3, 11);
        public static ref int Res3_SocolaPrice => ref Price(3, 12);
        public static ref int Res3_CherryPrice => ref Price(3, 13);
        public static ref int Res3_JuicePrice => ref Price(3, 14);

        // Restaurant 4, burgers
        public static ref float Res4_TimeCookCoffee => ref Cook(4, 1);
        public static ref float Res4_TimeCookBurger => ref Cook(4, 2);
        public static ref float Res4_TimeBurntBurger => ref Burn(4, 2);
        public static ref float Res4_TimeCookHotdog => ref Cook(4, 3);
        public static ref float Res4_TimeBurntHotdog => ref Burn(4, 3);
        public static ref float Res4_TimeCookPotato => ref Cook(4, 4);
        public static ref int Res4_CoffeePrice => ref Price(4, 5);
        public static ref int Res4_BunBurgerPrice => ref Price(4, 6);
        public static ref int Res4_MeatPrice => ref Price(4, 7);
        public static ref int Res4_TomatoPrice => ref Price(4, 8);
        public static ref int Res4_VegeB_Price => ref Price(4, 9);
        public static ref int Res4_BunHotdogPrice => ref Price(4, 10);
        public static ref int Res4_HotdogPrice => ref Price(4, 11);
        public static ref int Res4_VegeH_Price => ref Price(4, 12);
        public static ref int Res4_TuongPrice => ref Price(4, 13);
        public static ref int Res4_PotatoPrice => ref Price(4, 14);

        // Restaurant 5, bistro
        public static ref float Res5_TimeCookJuice => ref Cook(5, 1);
        public static ref float Res5_TimeCookFish => ref Cook(5, 2);
        public static ref float Res5_TimeBurntFish => ref Burn(5, 2);
        public static ref float Res5_TimeCookDuck => ref Cook(5, 3);
        public static ref float Res5_TimeBurntDuck => ref Burn(5, 3);
        public static ref float Res5_TimeCookMacaron => ref Cook(5, 4);
        public static ref int Res5_JuicePrice => ref Price(5, 7);
        public static ref int Res5_DuckPrice => ref Price(5, 8);
        public static ref int Res5_PotatoesPrice => ref Price(5, 9);
        public static ref int Res5_BeanPrice => ref Price(5, 10);
        public static ref int Res5_FishPrice => ref Price(5, 11);
        public static ref int Res5_AvocadoPrice => ref Price(5, 12);
        public static ref int Res5_Caviar_Price => ref Price(5, 13);
        public static ref int Res5_MacaronPrice => ref Price(5, 14);

        // Restaurant 6, tapas
        public static ref float Res6_TimeCookJuice => ref Cook(6, 1);
        public static ref float Res6_TimeCookBread => ref Cook(6, 2);
        public static ref float Res6_TimeBurntBread => ref Burn(6, 2);
        public static ref float Res6_TimeCookEgg => ref Cook(6, 3);
        public static ref float Res6_TimeBurntEgg => ref Burn(6, 3);
        public static ref float Res6_TimeCookCake => ref Cook(6, 4);
        public static ref float Res6_TimeCookFood => ref Cook(6, 5);
        public static ref int Res6_JuicePrice => ref Price(6, 8);
        public static ref int Res6_EggPrice => ref Price(6, 9);
        public static ref int Res6_OlivePrice => ref Price(6, 10);
        public static ref int Res6_TomatoPrice => ref Price(6, 11);
        public static ref int Res6_BreadPrice => ref Price(6, 12);
        public static ref int Res6_CheesePrice => ref Price(6, 13);
        public static ref int Res6_MeatPrice => ref Price(6, 14);
        public static ref int Res6_CakePrice => ref Price(6, 15);
        public static ref int Res6_KemdauPrice => ref Price(6, 16);
        public static ref int Res6_SocolaPrice => ref Price(6, 17);

        // Restaurant 7, tavern
        public static ref float Res7_TimeCookJuice => ref Cook(7, 1);
        public static ref float Res7_TimeCookMeat => ref Cook(7, 2);
        public static ref float Res7_TimeBurntMeat => ref Burn(7, 2);
        public static ref float Res7_TimeCookRedCabbage => ref Cook(7, 3);
        public static ref float Res7_TimeBurntRedCabbage => ref Burn(7, 3);
        public static ref float Res7_TimeCookFruit => ref Cook(7, 4);
        public static ref float Res7_TimeCookBread => ref Cook(7, 5);
        public static ref int Res7_JuicePrice => ref Price(7, 8);
        public static ref int Res7_MeatPrice => ref Price(7, 9);
        public static ref int Res7_RedCabbagePrice => ref Price(7, 10);
        public static ref int Res7_BroccoliPrice => ref Price(7, 11);
        public static ref int Res7_DumplingsPrice => ref Price(7, 12);
        public static ref int Res7_FruitPrice => ref Price(7, 13);
        public static ref int Res7_BreadPrice => ref Price(7, 14);
        public static ref int Res7_SausagePrice => ref Price(7, 15);
        public static ref int Res7_CheesePrice => ref Price(7, 16);

        // Restaurant 8, pizza
        public static ref float Res_TimeCookPan1 => ref Cook(8, 1);
        public static ref float Res_TimeBurntPan1 => ref Burn(8, 1);
        public static ref float Res_TimeCookPan2 => ref Cook(8, 2);
        public static ref float Res_TimeBurntPan2 => ref Burn(8, 2);
        public static ref float Res_TimeCookPan3 => ref Cook(8, 3);
        public static ref float Res_TimeBurntPan3 => ref Burn(8, 3);
        public static ref float Res_TimeCookPan4 => ref Cook(8, 4);
        public static ref float Res_TimeBurntPan4 => ref Burn(8, 4);
        public static ref float Res_TimeCookPan5 => ref Cook(8, 5);
        public static ref float Res_TimeBurntPan5 => ref Burn(8, 5);
        public static ref int Res_Price_Item1 => ref Price(8, 1);
        public static ref int Res_Price_Item2 => ref Price(8, 2);
        public static ref int Res_Price_Item3 => ref Price(8, 3);
        public static ref int Res_Price_Item4 => ref Price(8, 4);
        public static ref int Res_Price_Item5 => ref Price(8, 5);
        public static ref int Res_Price_Item6 => ref Price(8, 6);
        public static ref int Res_Price_Item7 => ref Price(8, 7);
        public static ref int Res_Price_Item8 => ref Price(8, 8);
        public static ref int Res_Price_Item9 => ref Price(8, 9);
        public static ref int Res_Price_Item10 => ref Price(8, 10);
        public static ref int Res_Price_Item11 => ref Price(8, 11);
        public static ref int Res_Price_Item12 => ref Price(8, 12);
        public static ref int Res_Price_Item13 => ref Price(8, 13);
        public static ref int Res_Price_Item14 => ref Price(8, 14);
        public static ref int Res_Price_Item15 => ref Price(8, 15);
        public static ref int Res_Price_Item16 => ref Price(8, 16);
        public static ref int Res_Price_Item17 => ref Price(8, 17);
        public static ref int Res_Price_Item18 => ref Price(8, 18);

        public static int MaxUpgrade => GameConstan.MaxUpgrade;
        public static string GamePlay => "GamePlay";

        public static int GetPriceDonut(int idFood) => GetPrice(1, idFood);

        public static int GetPriceRes2(int idFood) => GetPrice(2, idFood);

        public static int GetPriceRes3(int idFood) => GetPrice(3, idFood);

        public static int GetPriceRes4(int idFood) => GetPrice(4, idFood);

        public static int GetPriceRes5(int idFood) => GetPrice(5, idFood);

        public static int GetPriceRes6(int idFood) => GetPrice(6, idFood);

        public static int GetPriceRes7(int idFood) => GetPrice(7, idFood);

        public static int GetPriceRes8(int idFood) => GetPrice(8, idFood);

        /// <summary>Rows of the walking grid.</summary>
        public static int sizeMapY => 12;

        /// <summary>Out of the room without having been served.</summary>
        public static int[][] Donut_LstTypeCusTakeExit => exits;
    }
}
