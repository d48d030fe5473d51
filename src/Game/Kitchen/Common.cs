namespace Zestova.Game.Kitchen;

/// <summary>
/// A kitchen's numbers at the upgrade levels it has: seconds to cook and to burn, and prices.
/// They are read from the tables when a level starts; Turbo Stove changes the seconds to cook meanwhile.
/// </summary>
public static partial class Common
{
    // A few items that no kitchen has are known by name: they are worth nothing.
    private const int LastNamed = 18;

    private static Dictionary<int, Numbers> kitchens = [];

    /// <summary>Cups of the first restaurant's juice machine.</summary>
    public static int Res1_JuiceMachineSlot;

    /// <summary>Reads a restaurant's numbers anew and saves them.</summary>
    public static void LoadFoodPrice(int idRes)
    {
        var items = KitchenItems.Of(idRes);
        if (!kitchens.TryGetValue(idRes, out var numbers)) kitchens[idRes] = numbers = new Numbers(Math.Max(items.Count, LastNamed));
        foreach (var item in items)
        {
            if (item.Kind == ItemKind.Holder || ConnectDB.UpgradeRow(idRes, item.Id, item.Level) is not { } row) continue;
            if (item.Kind == ItemKind.Goods)
            {
                numbers.Price[item.Id] = row.Index;
                DataUtils.SetInt(item.Key, row.Index);
                continue;
            }
            numbers.Cook[item.Id] = row.Index;
            numbers.Burn[item.Id] = row.TimeBurn;
            DataUtils.SetFloat(item.Key, row.Index);
            if (item.BurnKey.Length > 0) DataUtils.SetFloat(item.BurnKey, row.TimeBurn);
            if (idRes != 1 || item.Id != 1) continue;
            Res1_JuiceMachineSlot = row.Slot;
            DataUtils.SetInt(nameof(Res1_JuiceMachineSlot), row.Slot);
        }
    }

    /// <summary>Seconds that a machine or pan takes, by restaurant and kitchen item.</summary>
    public static ref float Cook(int restaurant, int item) => ref Of(restaurant).Cook[item];

    /// <summary>Seconds until finished food burns.</summary>
    public static ref float Burn(int restaurant, int item) => ref Of(restaurant).Burn[item];

    /// <summary>Coins that an item adds to a dish.</summary>
    public static ref int Price(int restaurant, int item) => ref Of(restaurant).Price[item];

    /// <summary>The price of a dish: all that is in it, twice while coins are doubled.</summary>
    public static int GetPrice(int restaurant, int idFood)
    {
        var sum = 0;
        foreach (var item in Menu.Items(restaurant, idFood)) sum += Price(restaurant, item);
        return GameSetting.isDoubleCoin ? sum * 2 : sum;
    }

    /// <summary>The tip for a dish of the current restaurant.</summary>
    public static int GetCoinTips(int idFood) => Menu.Tip(GameSetting.IDRestaurant, idFood);

    /// <summary>Counts a dish served in the current restaurant towards its achievement.</summary>
    public static void CheckAddScoreAchivement(int idFood)
    {
        if (Menu.Achievement(GameSetting.IDRestaurant, idFood) is > 0 and var type) DataManager.GetDataAchievement().AddScoreAchiment(type, 1);
    }

    // A kitchen that opens before its level was loaded must not cook in no time.
    private static Numbers Of(int restaurant)
    {
        if (!kitchens.ContainsKey(restaurant)) LoadFoodPrice(restaurant);
        return kitchens[restaurant];
    }

    /// <summary>By kitchen item, from 1 on.</summary>
    private sealed class Numbers(int items)
    {
        public float[] Cook { get; } = new float[items + 1];

        public float[] Burn { get; } = new float[items + 1];

        public int[] Price { get; } = new int[items + 1];
    }
}
