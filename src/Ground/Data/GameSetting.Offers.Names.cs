namespace Zestova.Game.Data;

/// <summary>What the store sells, pack by pack, for others: the game itself asks the lists.</summary>
public static partial class GameSetting
{
    public static int HP_TypeBoost, GemPiggy;
    public static bool isAdsStaterPack;

    /// <inheritdoc cref="_priceDictionary"/>
    public static Dictionary<string, float> priceDictionary => _priceDictionary;

    /// <summary>Shows a product's price, or another text while the store hasn't told it.</summary>
    public static void setIAPPriceText(Label label, string id, string other) => label.Text = localPriceDictionary.ContainsKey(id) ? getIAPPriceText(id) : other;

    public static ref int GemsPack1 => ref GemPacks[1].Gems;
    public static ref int GemsPack2 => ref GemPacks[2].Gems;
    public static ref int GemsPack3 => ref GemPacks[3].Gems;
    public static ref int GemsPack4 => ref GemPacks[4].Gems;
    public static ref int GemsPack5 => ref GemPacks[5].Gems;
    public static ref int GemsPack6 => ref GemPacks[6].Gems;
    public static ref int GemsPack7 => ref GemPacks[7].Gems;
    public static ref int GemsPack8 => ref GemPacks[8].Gems;

    public static ref int GemsPack1Sales => ref GemPacks[1].GemsSales;
    public static ref int GemsPack2Sales => ref GemPacks[2].GemsSales;
    public static ref int GemsPack3Sales => ref GemPacks[3].GemsSales;
    public static ref int GemsPack4Sales => ref GemPacks[4].GemsSales;
    public static ref int GemsPack5Sales => ref GemPacks[5].GemsSales;
    public static ref int GemsPack6Sales => ref GemPacks[6].GemsSales;
    public static ref int GemsPack7Sales => ref GemPacks[7].GemsSales;
    public static ref int GemsPack8Sales => ref GemPacks[8].GemsSales;

    public static ref int CoinsPack1 => ref GemPacks[1].Coins;
    public static ref int CoinsPack2 => ref GemPacks[2].Coins;
    public static ref int CoinsPack3 => ref GemPacks[3].Coins;
    public static ref int CoinsPack4 => ref GemPacks[4].Coins;
    public static ref int CoinsPack5 => ref GemPacks[5].Coins;
    public static ref int CoinsPack6 => ref GemPacks[6].Coins;
    public static ref int CoinsPack7 => ref GemPacks[7].Coins;
    public static ref int CoinsPack8 => ref GemPacks[8].Coins;

    public static ref int CoinsPack1Sales => ref GemPacks[1].CoinsSales;
    public static ref int CoinsPack2Sales => ref GemPacks[2].CoinsSales;
    public static ref int CoinsPack3Sales => ref GemPacks[3].CoinsSales;
    public static ref int CoinsPack4Sales => ref GemPacks[4].CoinsSales;
    public static ref int CoinsPack5Sales => ref GemPacks[5].CoinsSales;
    public static ref int CoinsPack6Sales => ref GemPacks[6].CoinsSales;
    public static ref int CoinsPack7Sales => ref GemPacks[7].CoinsSales;
    public static ref int CoinsPack8Sales => ref GemPacks[8].CoinsSales;

    public static ref int SavePack1 => ref GemPacks[1].Bonus;
    public static ref int SavePack2 => ref GemPacks[2].Bonus;
    public static ref int SavePack3 => ref GemPacks[3].Bonus;
    public static ref int SavePack4 => ref GemPacks[4].Bonus;
    public static ref int SavePack5 => ref GemPacks[5].Bonus;
    public static ref int SavePack6 => ref GemPacks[6].Bonus;
    public static ref int SavePack7 => ref GemPacks[7].Bonus;
    public static ref int SavePack8 => ref GemPacks[8].Bonus;

    public static ref int infinityHeartGemPack1 => ref GemPacks[1].InfinityHeart;
    public static ref int infinityHeartGemPack2 => ref GemPacks[2].InfinityHeart;
    public static ref int infinityHeartGemPack3 => ref GemPacks[3].InfinityHeart;
    public static ref int infinityHeartGemPack4 => ref GemPacks[4].InfinityHeart;
    public static ref int infinityHeartGemPack5 => ref GemPacks[5].InfinityHeart;
    public static ref int infinityHeartGemPack6 => ref GemPacks[6].InfinityHeart;
    public static ref int infinityHeartGemPack7 => ref GemPacks[7].InfinityHeart;
    public static ref int infinityHeartGemPack8 => ref GemPacks[8].InfinityHeart;

    public static ref int GemsPackNew => ref GemPacks[0].Gems;
    public static ref int GemsPackSalesNew => ref GemPacks[0].GemsSales;
    public static ref int CoinsPackNew => ref GemPacks[0].Coins;
    public static ref int CoinsPackSalesNew => ref GemPacks[0].CoinsSales;
    public static ref int SavePackNew => ref GemPacks[0].Bonus;
    public static ref int infinityHeartGemPackNew => ref GemPacks[0].InfinityHeart;

    public static ref int GemsCombo1 => ref ComboPacks[1].Gems;
    public static ref int GemsCombo2 => ref ComboPacks[2].Gems;
    public static ref int GemsCombo3 => ref ComboPacks[3].Gems;
    public static ref int GemsCombo4 => ref ComboPacks[4].Gems;
    public static ref int GemsCombo5 => ref ComboPacks[5].Gems;
    public static ref int GemsCombo6 => ref ComboPacks[6].Gems;

    public static ref int GemsCombo1Sales => ref ComboPacks[1].GemsSales;
    public static ref int GemsCombo2Sales => ref ComboPacks[2].GemsSales;
    public static ref int GemsCombo3Sales => ref ComboPacks[3].GemsSales;
    public static ref int GemsCombo4Sales => ref ComboPacks[4].GemsSales;
    public static ref int GemsCombo5Sales => ref ComboPacks[5].GemsSales;
    public static ref int GemsCombo6Sales => ref ComboPacks[6].GemsSales;

    public static ref int CoinsCombo1 => ref ComboPacks[1].Coins;
    public static ref int CoinsCombo2 => ref ComboPacks[2].Coins;
    public static ref int CoinsCombo3 => ref ComboPacks[3].Coins;
    public static ref int CoinsCombo4 => ref ComboPacks[4].Coins;
    public static ref int CoinsCombo5 => ref ComboPacks[5].Coins;
    public static ref int CoinsCombo6 => ref ComboPacks[6].Coins;

    public static ref int CoinsCombo1Sales => ref ComboPacks[1].CoinsSales;
    public static ref int CoinsCombo2Sales => ref ComboPacks[2].CoinsSales;
    public static ref int CoinsCombo3Sales => ref ComboPacks[3].CoinsSales;
    public static ref int CoinsCombo4Sales => ref ComboPacks[4].CoinsSales;
    public static ref int CoinsCombo5Sales => ref ComboPacks[5].CoinsSales;
    public static ref int CoinsCombo6Sales => ref ComboPacks[6].CoinsSales;

    public static ref int QuatityBoostCombo1 => ref ComboPacks[1].Boosts;
    public static ref int QuatityBoostCombo2 => ref ComboPacks[2].Boosts;
    public static ref int QuatityBoostCombo3 => ref ComboPacks[3].Boosts;
    public static ref int QuatityBoostCombo4 => ref ComboPacks[4].Boosts;
    public static ref int QuatityBoostCombo5 => ref ComboPacks[5].Boosts;
    public static ref int QuatityBoostCombo6 => ref ComboPacks[6].Boosts;

    public static ref int infinityHeartComboPack1 => ref ComboPacks[1].InfinityHeart;
    public static ref int infinityHeartComboPack2 => ref ComboPacks[2].InfinityHeart;
    public static ref int infinityHeartComboPack3 => ref ComboPacks[3].InfinityHeart;
    public static ref int infinityHeartComboPack4 => ref ComboPacks[4].InfinityHeart;
    public static ref int infinityHeartComboPack5 => ref ComboPacks[5].InfinityHeart;
    public static ref int infinityHeartComboPack6 => ref ComboPacks[6].InfinityHeart;

    public static ref List<int> lstBoostCombo1 => ref ComboBoosts[1];
    public static ref List<int> lstBoostCombo2 => ref ComboBoosts[2];
    public static ref List<int> lstBoostCombo3 => ref ComboBoosts[3];
    public static ref List<int> lstBoostCombo4 => ref ComboBoosts[4];
    public static ref List<int> lstBoostCombo5 => ref ComboBoosts[5];
    public static ref List<int> lstBoostCombo6 => ref ComboBoosts[6];
}
