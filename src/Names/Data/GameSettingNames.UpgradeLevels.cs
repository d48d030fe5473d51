using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Data;

/// <summary>The upgrade level of each kitchen item, 1 to 3. The game asks <see cref="KitchenItems"/>.</summary>
public static partial class GameSettingNames
{
    private static int Level(int restaurant, int item) => DataManager.GetItemUpgradeData(restaurant, item);

    extension(GameSetting)
    {
        // Restaurant 1.
        public static int DonutMachine_Juice_Up => Level(1, 1);
        public static int Pan_Donut_Up => Level(1, 2);
        public static int DonutJuice_Up => Level(1, 3);
        public static int Donut_Up => Level(1, 4);
        public static int Socola_Up => Level(1, 5);
        public static int Hat1_Up => Level(1, 6);
        public static int Kemdau_Up => Level(1, 7);
        public static int Hat2_Up => Level(1, 8);
        public static int Res1_Storage_Up => Level(1, 9);

        // Restaurant 2.
        public static int Res2_Machine_Juice_Up => Level(2, 1);
        public static int Pan_Egg_Up => Level(2, 2);
        public static int Pan_Flour_Up => Level(2, 3);
        public static int Res2_MachineYogurt_Up => Level(2, 4);
        public static int Res2_Juice_Up => Level(2, 5);
        public static int Res2_Egg_Up => Level(2, 6);
        public static int Res2_Bread_Up => Level(2, 7);
        public static int Res2_Meat_Up => Level(2, 8);
        public static int Res2_Flour_Up => Level(2, 9);
        public static int Res2_Sauce_Up => Level(2, 10);
        public static int Res2_Fruit_Up => Level(2, 11);
        public static int Res2_Yogurt_Up => Level(2, 12);
        public static int Res2_Storage1_Up => Level(2, 13);
        public static int Res2_Storage2_Up => Level(2, 14);

        // Restaurant 3.
        public static int Res3_MachineJuice_Up => Level(3, 1);
        public static int Pan_Crab_Up => Level(3, 2);
        public static int Pan_Lobster_Up => Level(3, 3);
        public static int Pan_Cream_Up => Level(3, 4);
        public static int Crab_Up => Level(3, 5);
        public static int Crab_Vege_Up => Level(3, 6);
        public static int Crab_Sauce_Up => Level(3, 7);
        public static int Lobster_Up => Level(3, 8);
        public static int Lobster_Lemon_Up => Level(3, 9);
        public static int Lobster_Sauce_Up => Level(3, 10);
        public static int Cream_Up => Level(3, 11);
        public static int Cream_Socola_Up => Level(3, 12);
        public static int Cream_Cherry_Up => Level(3, 13);
        public static int Res3_Juice_Up => Level(3, 14);
        public static int Res3_Storage1_Up => Level(3, 15);
        public static int Res3_Storage2_Up => Level(3, 16);

        // Restaurant 4.
        public static int Res4_JuiceMachine_Up => Level(4, 1);
        public static int Res4_BurgerPan_Up => Level(4, 2);
        public static int Res4_HotdogPan_Up => Level(4, 3);
        public static int Res4_PotoFryer_Up => Level(4, 4);
        public static int Res4_Juice_Up => Level(4, 5);
        public static int Res4_BunBurrger_Up => Level(4, 6);
        public static int Res4_Meat_Up => Level(4, 7);
        public static int Res4_Tomato_Up => Level(4, 8);
        public static int Res4_VegetableB_Up => Level(4, 9);
        public static int Res4_BunHot_Up => Level(4, 10);
        public static int Res4_HotDog_Up => Level(4, 11);
        public static int Res4_VegetableH_Up => Level(4, 12);
        public static int Res4_Ketchup_Up => Level(4, 13);
        public static int Res4_Potato_Up => Level(4, 14);
        public static int Res4_PlateBurger_Up => Level(4, 15);
        public static int Res4_PlateHotdog_Up => Level(4, 16);

        // Restaurant 5.
        public static int Res5_JuiceMachine_Up => Level(5, 1);
        public static int Res5_FishPan_Up => Level(5, 2);
        public static int Res5_DuckPan_Up => Level(5, 3);
        public static int Res5_MacaronMachine_Up => Level(5, 4);
        public static int Res5_PlateDuck_Up => Level(5, 5);
        public static int Res5_PlateFish_Up => Level(5, 6);
        public static int Res5_Juice_Up => Level(5, 7);
        public static int Res5_Duck_Up => Level(5, 8);
        public static int Res5_Potatoes_Up => Level(5, 9);
        public static int Res5_Bean_Up => Level(5, 10);
        public static int Res5_Fish_Up => Level(5, 11);
        public static int Res5_Avocado_Up => Level(5, 12);
        public static int Res5_Caviar_Up => Level(5, 13);
        public static int Res5_Macaron_Up => Level(5, 14);

        // Restaurant 6.
        public static int Res6_JuiceMachine_Up => Level(6, 1);
        public static int Res6_BreadPan_Up => Level(6, 2);
        public static int Res6_EggPan_Up => Level(6, 3);
        public static int Res6_CakeMachine_Up => Level(6, 4);
        public static int Res6_FoodCook_Up => Level(6, 5);
        public static int Res6_PlateBread_Up => Level(6, 6);
        public static int Res6_PlateEgg_Up => Level(6, 7);
        public static int Res6_Juice_Up => Level(6, 8);
        public static int Res6_Egg_Up => Level(6, 9);
        public static int Res6_Olive_Up => Level(6, 10);
        public static int Res6_Tomato_Up => Level(6, 11);
        public static int Res6_Bread_Up => Level(6, 12);
        public static int Res6_Cheese_Up => Level(6, 13);
        public static int Res6_Meat_Up => Level(6, 14);
        public static int Res6_Cake_Up => Level(6, 15);
        public static int Res6_kemdau_Up => Level(6, 16);
        public static int Res6_Socola_Up => Level(6, 17);

        // Restaurant 7.
        public static int Res7_JuiceMachine_Up => Level(7, 1);
        public static int Res7_MeatPan_Up => Level(7, 2);
        public static int Res7_RedCabbagePan_Up => Level(7, 3);
        public static int Res7_FruitMachine_Up => Level(7, 4);
        public static int Res7_Owen_Up => Level(7, 5);
        public static int Res7_PlateMeat_Up => Level(7, 6);
        public static int Res7_PlateToas_Up => Level(7, 7);
        public static int Res7_Juice_Up => Level(7, 8);
        public static int Res7_Meat_Up => Level(7, 9);
        public static int Res7_RedCabbage_Up => Level(7, 10);
        public static int Res7_Broccoli_Up => Level(7, 11);
        public static int Res7_Dumplings_Up => Level(7, 12);
        public static int Res7_Fruits_Up => Level(7, 13);
        public static int Res7_Bread_Up => Level(7, 14);
        public static int Res7_Sausage_Up => Level(7, 15);
        public static int Res7_Cheese_Up => Level(7, 16);

        // The current restaurant.
        public static int Res_Item1_Up => Level(IDRestaurant, 1);
        public static int Res_Item2_Up => Level(IDRestaurant, 2);
        public static int Res_Item3_Up => Level(IDRestaurant, 3);
        public static int Res_Item4_Up => Level(IDRestaurant, 4);
        public static int Res_Item5_Up => Level(IDRestaurant, 5);
        public static int Res_Item6_Up => Level(IDRestaurant, 6);
        public static int Res_Item7_Up => Level(IDRestaurant, 7);
        public static int Res_Item8_Up => Level(IDRestaurant, 8);
        public static int Res_Item9_Up => Level(IDRestaurant, 9);
        public static int Res_Item10_Up => Level(IDRestaurant, 10);
        public static int Res_Item11_Up => Level(IDRestaurant, 11);
        public static int Res_Item12_Up => Level(IDRestaurant, 12);
        public static int Res_Item13_Up => Level(IDRestaurant, 13);
        public static int Res_Item14_Up => Level(IDRestaurant, 14);
        public static int Res_Item15_Up => Level(IDRestaurant, 15);
        public static int Res_Item16_Up => Level(IDRestaurant, 16);
        public static int Res_Item17_Up => Level(IDRestaurant, 17);
        public static int Res_Item18_Up => Level(IDRestaurant, 18);
    }
}
