namespace Zestova.Game.Tables;

/// <summary>What a pack holds that is sold for money.</summary>
public abstract class PackRow : ICheckedRow
{
    public int ID;

    /// <summary>So many of each booster in <see cref="IDBoost"/> ("3,5,7").</summary>
    public int AllBoost;

    public string IDBoost = "";

    public List<int> Boosters => ConnectDB.Numbers(IDBoost);

    public abstract Prize[] Prizes { get; }

    /// <summary>Nobody pays for an empty pack.</summary>
    public virtual bool IsOfUse => ConnectDB.AreLists(IDBoost) && Prizes.Length > 0;

    /// <summary>These, and its boosters; but none that nobody can have.</summary>
    /// <param name="lives">Minutes of infinite lives.</param>
    protected Prize[] With(int coins, int gems, int lives = 0)
    {
        int[] boosters = [.. Booster.Numbers.Intersect(Boosters)];
        return Prize.List(
            [(int)REWARD_TYPE.Coins, (int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny, .. boosters],
            [coins, gems, lives, .. boosters.Select(_ => AllBoost)]);
    }
}

/// <summary>"Shop": what the packs hold; <c>Packs</c> says which row is whose.</summary>
public sealed class TableShop : PackRow
{
    public string Name = "";

    /// <summary>The second ones are what players get, the others what it would be without the store's bonus. The season pass (20) pays the first.</summary>
    public int Coins, Coins2, Gems, Gems2;

    /// <summary>What the pack's badge says, in percent; without one at 0.</summary>
    public int Bonus;

    /// <summary>Minutes of infinite lives.</summary>
    public int IH;

    public override Prize[] Prizes => With(Coins2, Gems2, IH);

    // The season pass (20) brings more than its gems.
    public override bool IsOfUse => ID == 20 || base.IsOfUse;
}

/// <summary>"BoostShop": a booster's price in gems, pack and unlock level; row 13 is a life.</summary>
public sealed class TableBoostShop : ICheckedRow
{
    public int ID;
    public string NameBoost = "";
    public int PriceBoost;

    /// <summary>What boosters 6, 11 and 12 do: seconds, a factor, percent.</summary>
    public float Infor;

    public int LevelUnlock;

    /// <summary>Gems that a pack of <see cref="Quantity"/> costs less in the store than its pieces.</summary>
    public int BonusX3;

    public int Quantity;

    /// <summary>What the pack costs.</summary>
    public int PackPrice => (PriceBoost * Quantity) - BonusX3;

    // A life is sold by itself.
    public bool IsOfUse => ID == (int)REWARD_TYPE.Heart ? PriceBoost > 0 : PackPrice > 0;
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
public sealed class TableStarterKit : PackRow
{
    public string Lable = "";
    public int Gem, Coin;

    /// <summary>A new number starts a new sale of <see cref="Times"/> hours.</summary>
    public int Offer;

    public int Times;

    public override Prize[] Prizes => With(Coin, Gem);
}

/// <summary>"Bundle".</summary>
public sealed class TableBundle : PackRow
{
    public string Lable = "";
    public int Gem, Extra, price;

    public override Prize[] Prizes => With(coins: 0, Gem);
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

    public Prize[] Prizes => [(REWARD_TYPE.Coins, Coin), (REWARD_TYPE.Gems, Gem), (REWARD_TYPE.HeartIntiny, IH), .. Prize.List(LstIDBoost, LstQuantityReward)];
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
public sealed class FirstPurchaseData : GoodsRow;

/// <summary>"ExchanceCoinShop": what the last world's coins buy.</summary>
public sealed class ItemExchanceCoinData : ICheckedRow
{
    public int index, ID = -1, Ads, MaxValue, CoinPrice;

    public bool IsOfUse => ID >= 0 && CoinPrice > 0;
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
