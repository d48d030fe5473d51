namespace Zestova.Game.Data;

/// <summary>What the store sells: its prices as the store told them.</summary>
public static partial class GameSetting
{
    /// <summary>All price labels in the store's order. Nothing in the game asks.</summary>
    public static List<string> localPriceArray = [];

    /// <summary>Price labels and plain prices by product.</summary>
    public static Dictionary<string, string> localPriceDictionary = [];

    public static Dictionary<string, float> _priceDictionary = [];

    /// <summary>The store has told its prices.</summary>
    public static bool isLoadIAPDone;

    public static string IAP_Currency = "";

    // The piggy bank.
    public static int GemPiggyMin, GemPiggyMax, GemCollectPiggy, GemColPiggy1, GemColPiggy2, TimePiggy;

    /// <summary>Gems were won for it, and have yet to fly there on the map.</summary>
    public static bool CollectPiggy;

    /// <summary>Gems for one life.</summary>
    public static int priceBuyHeart;

    /// <summary>The rows of the coin exchange shop, in its order.</summary>
    public static List<ItemExchanceCoinData> itemExchanceCoinDatas = [];

    /// <summary>A product's price as players read it; empty while the store hasn't told it.</summary>
    public static string getIAPPriceText(string id) => NumberText.Price(localPriceDictionary.GetValueOrDefault(id, ""));

    public static float getIAPPriceInt(string id) => _priceDictionary.GetValueOrDefault(id);
}
