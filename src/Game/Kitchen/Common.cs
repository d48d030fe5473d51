namespace Zestova.Game.Kitchen;

/// <summary>
/// A kitchen's numbers at the upgrade levels it has: seconds to cook and to burn, prices, tips.
/// They are read from the tables when a level starts; boosters change single ones meanwhile.
/// </summary>
public static partial class Common
{
    private static float[,] cook = new float[9, 19], burn = new float[9, 19];
    private static int[,] price = new int[9, 19];
    private static bool[] isLoaded = new bool[9];

    /// <summary>Cups of the first restaurant's juice machine.</summary>
    public static int Res1_JuiceMachineSlot;

    /// <summary>Reads a restaurant's numbers anew and saves them.</summary>
    public static void LoadFoodPrice(int idRes)
    {
        if (idRes is < 1 or > 8) return;
        isLoaded[idRes] = true;
        foreach (var item in KitchenItems.Of(idRes))
        {
            if (item.Kind == ItemKind.Holder || ConnectDB.UpgradeRow(idRes, item.Id, item.Level) is not { } row) continue;
            if (item.Kind == ItemKind.Goods)
            {
                price[idRes, item.Id] = row.Index;
                DataUtils.SetInt(item.Key, row.Index);
                continue;
            }
            cook[idRes, item.Id] = row.Index;
            burn[idRes, item.Id] = row.TimeBurn;
            DataUtils.SetFloat(item.Key, row.Index);
            if (item.BurnKey.Length > 0) DataUtils.SetFloat(item.BurnKey, row.TimeBurn);
            if (idRes != 1 || item.Id != 1) continue;
            Res1_JuiceMachineSlot = row.Slot;
            DataUtils.SetInt(nameof(Res1_JuiceMachineSlot), row.Slot);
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
