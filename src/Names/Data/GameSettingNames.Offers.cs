using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Data;

/// <summary>What the store sells, pack by pack.</summary>
public static partial class GameSettingNames
{
    extension(GameSetting)
    {
        public static ref int HP_TypeBoost => ref Values.HP_TypeBoost;
        public static ref int GemPiggy => ref Values.GemPiggy;
        public static ref bool isAdsStaterPack => ref Values.isAdsStaterPack;

        /// <inheritdoc cref="_priceDictionary"/>
        public static Dictionary<string, float> priceDictionary => _priceDictionary;

        /// <summary>Shows a product's price, or another text while the store hasn't told it.</summary>
        public static void setIAPPriceText(Label label, string id, string other) =>
            label.Text = localPriceDictionary.ContainsKey(id) ? getIAPPriceText(id) : other;

        public static ref int GemsPack1 => ref Table.Shop[1].Gems;
        public static ref int GemsPack2 => ref Table.Shop[2].Gems;
        public static ref int GemsPack3 => ref Table.Shop[3].Gems;
        public static ref int GemsPack4 => ref Table.Shop[4].Gems;
        public static ref int GemsPack5 => ref Table.Shop[5].Gems;
        public static ref int GemsPack6 => ref Table.Shop[6].Gems;
        public static ref int GemsPack7 => ref Table.Shop[17].Gems;
        public static ref int GemsPack8 => ref Table.Shop[18].Gems;

        public static ref int GemsPack1Sales => ref Table.Shop[1].Gems2;
        public static ref int GemsPack2Sales => ref Table.Shop[2].Gems2;
        public static ref int GemsPack3Sales => ref Table.Shop[3].Gems2;
        public static ref int GemsPack4Sales => ref Table.Shop[4].Gems2;
        public static ref int GemsPack5Sales => ref Table.Shop[5].Gems2;
        public static ref int GemsPack6Sales => ref Table.Shop[6].Gems2;
        public static ref int GemsPack7Sales => ref Table.Shop[17].Gems2;
        public static ref int GemsPack8Sales => ref Table.Shop[18].Gems2;

        public static ref int CoinsPack1 => ref Table.Shop[1].Coins;
        public static ref int CoinsPack2 => ref Table.Shop[2].Coins;
        public static ref int CoinsPack3 => ref Table.Shop[3].Coins;
        public static ref int CoinsPack4 => ref Table.Shop[4].Coins;
        public static ref int CoinsPack5 => ref Table.Shop[5].Coins;
        public static ref int CoinsPack6 => ref Table.Shop[6].Coins;
        public static ref int CoinsPack7 => ref Table.Shop[17].Coins;
        public static ref int CoinsPack8 => ref Table.Shop[18].Coins;

        public static ref int CoinsPack1Sales => ref Table.Shop[1].Coins2;
        public static ref int CoinsPack2Sales => ref Table.Shop[2].Coins2;
        public static ref int CoinsPack3Sales => ref Table.Shop[3].Coins2;
        public static ref int CoinsPack4Sales => ref Table.Shop[4].Coins2;
        public static ref int CoinsPack5Sales => ref Table.Shop[5].Coins2;
        public static ref int CoinsPack6Sales => ref Table.Shop[6].Coins2;
        public static ref int CoinsPack7Sales => ref Table.Shop[17].Coins2;
        public static ref int CoinsPack8Sales => ref Table.Shop[18].Coins2;

        public static ref int SavePack1 => ref Table.Shop[1].Bonus;
        public static ref int SavePack2 => ref Table.Shop[2].Bonus;
        public static ref int SavePack3 => ref Table.Shop[3].Bonus;
        public static ref int SavePack4 => ref Table.Shop[4].Bonus;
        public static ref int SavePack5 => ref Table.Shop[5].Bonus;
        public static ref int SavePack6 => ref Table.Shop[6].Bonus;
        public static ref int SavePack7 => ref Table.Shop[17].Bonus;
        public static ref int SavePack8 => ref Table.Shop[18].Bonus;

        public static ref int infinityHeartGemPack1 => ref Table.Shop[1].IH;
        public static ref int infinityHeartGemPack2 => ref Table.Shop[2].IH;
        public static ref int infinityHeartGemPack3 => ref Table.Shop[3].IH;
        public static ref int infinityHeartGemPack4 => ref Table.Shop[4].IH;
        public static ref int infinityHeartGemPack5 => ref Table.Shop[5].IH;
        public static ref int infinityHeartGemPack6 => ref Table.Shop[6].IH;
        public static ref int infinityHeartGemPack7 => ref Table.Shop[17].IH;
        public static ref int infinityHeartGemPack8 => ref Table.Shop[18].IH;

        public static ref int GemsPackNew => ref Table.Shop[19].Gems;
        public static ref int GemsPackSalesNew => ref Table.Shop[19].Gems2;
        public static ref int CoinsPackNew => ref Table.Shop[19].Coins;
        public static ref int CoinsPackSalesNew => ref Table.Shop[19].Coins2;
        public static ref int SavePackNew => ref Table.Shop[19].Bonus;
        public static ref int infinityHeartGemPackNew => ref Table.Shop[19].IH;

        public static ref int GemsCombo1 => ref Table.Shop[7].Gems;
        public static ref int GemsCombo2 => ref Table.Shop[8].Gems;
        public static ref int GemsCombo3 => ref Table.Shop[9].Gems;
        public static ref int GemsCombo4 => ref Table.Shop[10].Gems;
        public static ref int GemsCombo5 => ref Table.Shop[11].Gems;
        public static ref int GemsCombo6 => ref Table.Shop[12].Gems;

        public static ref int GemsCombo1Sales => ref Table.Shop[7].Gems2;
        public static ref int GemsCombo2Sales => ref Table.Shop[8].Gems2;
        public static ref int GemsCombo3Sales => ref Table.Shop[9].Gems2;
        public static ref int GemsCombo4Sales => ref Table.Shop[10].Gems2;
        public static ref int GemsCombo5Sales => ref Table.Shop[11].Gems2;
        public static ref int GemsCombo6Sales => ref Table.Shop[12].Gems2;

        public static ref int CoinsCombo1 => ref Table.Shop[7].Coins;
        public static ref int CoinsCombo2 => ref Table.Shop[8].Coins;
        public static ref int CoinsCombo3 => ref Table.Shop[9].Coins;
        public static ref int CoinsCombo4 => ref Table.Shop[10].Coins;
        public static ref int CoinsCombo5 => ref Table.Shop[11].Coins;
        public static ref int CoinsCombo6 => ref Table.Shop[12].Coins;

        public static ref int CoinsCombo1Sales => ref Table.Shop[7].Coins2;
        public static ref int CoinsCombo2Sales => ref Table.Shop[8].Coins2;
        public static ref int CoinsCombo3Sales => ref Table.Shop[9].Coins2;
        public static ref int CoinsCombo4Sales => ref Table.Shop[10].Coins2;
        public static ref int CoinsCombo5Sales => ref Table.Shop[11].Coins2;
        public static ref int CoinsCombo6Sales => ref Table.Shop[12].Coins2;

        public static ref int QuatityBoostCombo1 => ref Table.Shop[7].AllBoost;
        public static ref int QuatityBoostCombo2 => ref Table.Shop[8].AllBoost;
        public static ref int QuatityBoostCombo3 => ref Table.Shop[9].AllBoost;
        public static ref int QuatityBoostCombo4 => ref Table.Shop[10].AllBoost;
        public static ref int QuatityBoostCombo5 => ref Table.Shop[11].AllBoost;
        public static ref int QuatityBoostCombo6 => ref Table.Shop[12].AllBoost;

        public static ref int infinityHeartComboPack1 => ref Table.Shop[7].IH;
        public static ref int infinityHeartComboPack2 => ref Table.Shop[8].IH;
        public static ref int infinityHeartComboPack3 => ref Table.Shop[9].IH;
        public static ref int infinityHeartComboPack4 => ref Table.Shop[10].IH;
        public static ref int infinityHeartComboPack5 => ref Table.Shop[11].IH;
        public static ref int infinityHeartComboPack6 => ref Table.Shop[12].IH;

        public static List<int> lstBoostCombo1 => Table.Shop[7].Boosters;
        public static List<int> lstBoostCombo2 => Table.Shop[8].Boosters;
        public static List<int> lstBoostCombo3 => Table.Shop[9].Boosters;
        public static List<int> lstBoostCombo4 => Table.Shop[10].Boosters;
        public static List<int> lstBoostCombo5 => Table.Shop[11].Boosters;
        public static List<int> lstBoostCombo6 => Table.Shop[12].Boosters;

        // The offers of a restaurant, the helper pack, the season pass, and a pack for Christmas.
        public static ref int GemStarterPack => ref Table.Shop[13].Gems2;
        public static ref int CoinsStarterPack => ref Table.Shop[13].Coins2;
        public static ref int MoreStarterPack => ref Table.Shop[13].Bonus;
        public static ref int QuatityBoostStarterPack => ref Table.Shop[13].AllBoost;
        public static List<int> lstBoostStarterPack => Table.Shop[13].Boosters;

        public static ref int GemSpecialOffer => ref Table.Shop[14].Gems2;
        public static ref int CoinSpecialOffer => ref Table.Shop[14].Coins2;
        public static ref int MoreSpecialPack => ref Table.Shop[14].Bonus;
        public static ref int QuatityBoostSpecial => ref Table.Shop[14].AllBoost;
        public static List<int> lstBoostSpecial => Table.Shop[14].Boosters;

        public static ref int GemHelperPack => ref Table.Shop[15].Gems2;
        public static ref int QuatityBoostHelperPack => ref Table.Shop[15].AllBoost;
        public static List<int> lstBoostHelperPack => Table.Shop[15].Boosters;

        public static ref int GemMegaPack => ref Table.Shop[16].Gems2;
        public static ref int CoinMegaPack => ref Table.Shop[16].Coins2;
        public static ref int MoreMegaPack => ref Table.Shop[16].Bonus;
        public static ref int QuatityBoostMegaPack => ref Table.Shop[16].AllBoost;
        public static List<int> lstBoostMegaPack => Table.Shop[16].Boosters;

        public static ref int GemsSeasonPass => ref Table.Shop[20].Gems;

        public static ref int MerryGems => ref Table.Shop[21].Gems;
        public static ref int MerryCoin => ref Table.Shop[21].Coins;
        public static ref int MerryInfinity => ref Table.Shop[21].IH;
        public static ref int MerryBonus => ref Table.Shop[21].Bonus;
        public static ref int MerryQuatityBoost => ref Table.Shop[21].AllBoost;
        public static List<int> lstBoostMerry => Table.Shop[21].Boosters;

        // The limited bundle, and the two starter kits.
        public static ref string Title1 => ref Table.Bundle[1].Lable;
        public static ref int B1_Gem => ref Table.Bundle[1].Gem;
        public static ref int QuatityBoostBundle => ref Table.Bundle[1].AllBoost;
        public static List<int> lstBoostBundle => Table.Bundle[1].Boosters;

        public static ref string P1_Name => ref Table.StarterKit[1].Lable;
        public static ref int P1_Gem => ref Table.StarterKit[1].Gem;
        public static ref int P1_Coin => ref Table.StarterKit[1].Coin;
        public static ref int P1_SaleOffer => ref Table.StarterKit[1].Offer;
        public static ref int P1_TimeSale => ref Table.StarterKit[1].Times;
        public static ref int QuantityBoostKit1 => ref Table.StarterKit[1].AllBoost;
        public static List<int> lstBoostStarterKit1 => Table.StarterKit[1].Boosters;

        public static ref string P2_Name => ref Table.StarterKit[2].Lable;
        public static ref int P2_Gem => ref Table.StarterKit[2].Gem;
        public static ref int P2_Coin => ref Table.StarterKit[2].Coin;
        public static ref int P2_SaleOffer => ref Table.StarterKit[2].Offer;
        public static ref int P2_TimeSale => ref Table.StarterKit[2].Times;
        public static ref int QuantityBoostKit2 => ref Table.StarterKit[2].AllBoost;
        public static List<int> lstBoostStarterKit2 => Table.StarterKit[2].Boosters;

        // The piggy bank.
        public static ref int TimePiggy => ref Table.PiggyData.Value.Time;
        public static ref int GemPiggyMin => ref Table.PiggyData.Value.GemPiggyMin;
        public static ref int GemPiggyMax => ref Table.PiggyData.Value.GemPiggyMax;
        public static ref int GemColPiggy1 => ref Table.PiggyData.Value.GemColPiggy1;
        public static ref int GemColPiggy2 => ref Table.PiggyData.Value.GemColPiggy2;

        /// <summary>The rows of the coin exchange shop, in its order.</summary>
        public static List<ItemExchanceCoinData> itemExchanceCoinDatas => [.. Table.ExchanceCoinShop.Value.OrderBy(static row => row.index)];

        // The offer without ads.
        public static ref int priceRemoveAds => ref Table.RemoveAdsControll.Value.Price;
        public static ref int DayRemoveAds => ref Table.RemoveAdsControll.Value.Day;
    }
}
