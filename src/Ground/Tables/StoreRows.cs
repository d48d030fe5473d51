namespace Zestova.Game.Tables;

/// <summary>"Shop": what a pack holds, at its regular and its sale size.</summary>
public sealed class TableShop : ICheckedRow
{
    public int ID;
    public string Name = "";
    public int Coins, Coins2, Gems, Gems2;

    /// <summary>What the pack's badge says, in percent; without one at 0.</summary>
    public int Bonus;

    /// <summary>So many of each booster in <see cref="IDBoost"/> ("3,5,7").</summary>
    public int AllBoost;

    public string IDBoost = "";

    /// <summary>Minutes of infinite lives.</summary>
    public int IH;

    // The season pass (20) brings more than its gems.
    public bool IsOfUse => ID == 20 || ConnectDB.IsPack(Coins2 + Gems2 + IH, AllBoost, IDBoost);
}

/// <summary>"BoostShop": a booster's price in gems, pack and unlock level; row 13 is a life.</summary>
public sealed class TableBoostShop
{
    public int ID;
    public string NameBoost = "";
    public int PriceBoost;

    /// <summary>What boosters 6, 11, 12 and 26 do: seconds, a factor, percent.</summary>
    public float Infor;

    public int LevelUnlock;

    /// <summary>Gems that a pack of <see cref="Quantity"/> costs less than its pieces.</summary>
    public int BonusX3;

    public int Quantity;
}

/// <summary>"KeysIAPGem": product ids.</summary>
public sealed class TableKeyIAP
{
    public int ID;
    public string Combo01 = "", Combo02 = "", Combo03 = "", Combo04 = "", Combo05 = "", Combo06 = "";
    public string Gem01 = "", Gem02 = "", Gem03 = "", Gem04 = "", Gem05 = "", Gem06 = "", Gem07 = "", Gem08 = "";
    public string WelcomePack = "", WelcomepackSale = "", Superwelcomepack = "", SuperwelcomepackSale = "", Megawelcompack = "", MegawelcompackSale = "";
    public string Pigy = "", SeasonPass = "";
}

/// <summary>"KeysIAPBundle": product ids.</summary>
public sealed class TableKeyBundleIAP
{
    public int ID;
    public string Bundle01 = "", Bundle01Sale = "", Bundle01Predict = "", Bundle02 = "", Kit01 = "", Kit01Sale = "", Kit02 = "", Kit02Sale = "";
    public string HelperPack = "", SeasonPassSale = "", SeasonPass = "";
}

/// <summary>"StarterKit".</summary>
public sealed class TableStarterKit : ICheckedRow
{
    public int ID;
    public string Lable = "";
    public int Gem, Coin, AllBoost;
    public string IDBoost = "";

    /// <summary>A new number starts a new sale of <see cref="Times"/> hours.</summary>
    public int Offer;

    public int Times;

    public bool IsOfUse => ConnectDB.IsPack(Gem + Coin, AllBoost, IDBoost);
}

/// <summary>"Bundle".</summary>
public sealed class TableBundle : ICheckedRow
{
    public int ID;
    public string Lable = "";
    public int Gem, AllBoost;
    public string IDBoost = "";
    public int Extra, price;

    public bool IsOfUse => ConnectDB.IsPack(Gem, AllBoost, IDBoost);
}

/// <summary>"PiggyData": the gems a win adds below and from <see cref="GemPiggyMin"/>.</summary>
public sealed class PiggyData
{
    public string Lable = "";
    public int Time, GemPiggyMin, GemPiggyMax, GemColPiggy1, GemColPiggy2;
}

/// <summary>"FeaturePack".</summary>
public sealed class FeatureData
{
    public int ID;
    public string Lable = "";
    public int Gem, IH, Coin;
    public int[] LstIDBoost = [], LstQuantityReward = [];
    public int LevelUnlock, TimeCountDown, Bonus, Price;
}

/// <summary>"NoAdsIAP".</summary>
public sealed class IAPObject
{
    public int ID;
    public string Lable = "";
    public int[] LstIDBoost = [], LstQuantityReward = [];
    public int LevelUnlock, TimeCountDown, Bonus, Price;
}

/// <summary>"FirstPurchaseEvent".</summary>
public sealed class FirstPurchaseData
{
    public int Type, Quantity;
}

/// <summary>"ExchanceCoinShop": what the last world's coins buy.</summary>
public sealed class ItemExchanceCoinData
{
    public int index, ID, Ads, MaxValue, CoinPrice;
}

/// <summary>"RemoveAdsControll".</summary>
public sealed class RemoveAdsControl
{
    public int ID, Price, Day;
}

/// <summary>"IAPCountry".</summary>
public sealed class AdsCountryItem
{
    public int ID;
    public string CountryCode = "";
}
