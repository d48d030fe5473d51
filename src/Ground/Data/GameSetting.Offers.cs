namespace Zestova.Game.Data;

/// <summary>What the store sells: prices as the store told them, and the contents of each pack from the content tables.</summary>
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

    /// <summary>The gem packs, 1 to 8; 0 is the newest one.</summary>
    public static ShopPack[] GemPacks = new ShopPack[9];

    /// <summary>The combo packs, 1 to 6.</summary>
    public static ShopPack[] ComboPacks = new ShopPack[7];

    /// <summary>The boosters in each combo pack.</summary>
    public static List<int>[] ComboBoosts = [[], [], [], [], [], [], []];

    public static int GemStarterPack, CoinsStarterPack, QuatityBoostStarterPack, MoreStarterPack;
    public static int GemSpecialOffer, CoinSpecialOffer, QuatityBoostSpecial, MoreSpecialPack;
    public static int GemMegaPack, CoinMegaPack, QuatityBoostMegaPack, MoreMegaPack;
    public static int GemHelperPack, QuatityBoostHelperPack, GemsSeasonPass;

    /// <summary>The pack for Christmas. Nothing in the game asks.</summary>
    public static int MerryGems, MerryCoin, MerryQuatityBoost, MerryInfinity, MerryBonus;

    public static List<int> lstBoostSpecial = [], lstBoostStarterPack = [], lstBoostHelperPack = [], lstBoostMegaPack = [], lstBoostMerry = [], lstBoostBundle = [];

    /// <summary>The limited bundle.</summary>
    public static int B1_Gem, QuatityBoostBundle;

    public static string Title1 = "";

    // The two starter kits.
    public static string P1_Name = "", P2_Name = "";
    public static List<int> lstBoostStarterKit1 = [], lstBoostStarterKit2 = [];
    public static int P1_Coin, P1_Gem, QuantityBoostKit1, P1_TimeSale, P1_SaleOffer;
    public static int P2_Coin, P2_Gem, QuantityBoostKit2, P2_TimeSale, P2_SaleOffer;

    /// <summary>Price and days of the offer without ads. Nothing in the game asks.</summary>
    public static int priceRemoveAds, DayRemoveAds;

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

    /// <summary>What one pack of the store holds. The sales values are those the store really pays while a sale runs.</summary>
    public struct ShopPack
    {
        public int Gems, GemsSales, Coins, CoinsSales, Bonus, Boosts;

        /// <summary>Minutes of infinite lives.</summary>
        public int InfinityHeart;
    }
}
