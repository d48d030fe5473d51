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

    /// <summary>Gems were won for the piggy bank, and have yet to fly there on the map; and how many.</summary>
    public static ref bool CollectPiggy => ref visit.Now.HasPiggyGems;

    public static ref int GemCollectPiggy => ref visit.Now.PiggyGems;

    /// <summary>Gems for one life.</summary>
    public static ref int priceBuyHeart => ref Table.BoostShop[(int)REWARD_TYPE.Heart].PriceBoost;

    /// <summary>A product's price as players read it; empty while the store hasn't told it.</summary>
    public static string getIAPPriceText(string id) => NumberText.Price(localPriceDictionary.GetValueOrDefault(id, ""));

    public static float getIAPPriceInt(string id) => _priceDictionary.GetValueOrDefault(id);
}
