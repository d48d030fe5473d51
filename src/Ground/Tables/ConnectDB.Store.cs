namespace Zestova.Game.Tables;

/// <summary>The store: packs, boosters, product ids and offers.</summary>
public static partial class ConnectDB
{
    /// <summary>Players whose country isn't in the table are offered more videos.</summary>
    public static void CheckIAPCountry()
    {
        GameSetting.CountryAds = false;
        if (!DataUtils.HasKey(PlayerPrefKey.PLAYER_COUNTRY)) return;
        var country = DataUtils.GetString(PlayerPrefKey.PLAYER_COUNTRY);
        GameSetting.CountryAds = Table.IAPCountry.Load().Values.All(row => row.CountryCode != country);
    }

    public static void LoadDataShop()
    {
        foreach (var (number, row) in Table.Shop.Value)
        {
            switch (number)
            {
                case 19:
                    GameSetting.GemPacks[0] = Pack(row);
                    break;
                case >= 1 and <= 6:
                    GameSetting.GemPacks[number] = Pack(row);
                    break;
                case 17 or 18:
                    GameSetting.GemPacks[number - 10] = Pack(row);
                    break;
                case >= 7 and <= 12:
                    GameSetting.ComboPacks[number - 6] = Pack(row);
                    GameSetting.ComboBoosts[number - 6] = Numbers(row.IDBoost);
                    break;
                case 13:
                    (GameSetting.GemStarterPack, GameSetting.CoinsStarterPack, GameSetting.MoreStarterPack) = (row.Gems2, row.Coins2, row.Bonus);
                    (GameSetting.QuatityBoostStarterPack, GameSetting.lstBoostStarterPack) = (row.AllBoost, Numbers(row.IDBoost));
                    break;
                case 14:
                    (GameSetting.GemSpecialOffer, GameSetting.CoinSpecialOffer, GameSetting.MoreSpecialPack) = (row.Gems2, row.Coins2, row.Bonus);
                    (GameSetting.QuatityBoostSpecial, GameSetting.lstBoostSpecial) = (row.AllBoost, Numbers(row.IDBoost));
                    break;
                case 15:
                    GameSetting.GemHelperPack = row.Gems2;
                    (GameSetting.QuatityBoostHelperPack, GameSetting.lstBoostHelperPack) = (row.AllBoost, Numbers(row.IDBoost));
                    break;
                case 16:
                    (GameSetting.GemMegaPack, GameSetting.CoinMegaPack, GameSetting.MoreMegaPack) = (row.Gems2, row.Coins2, row.Bonus);
                    (GameSetting.QuatityBoostMegaPack, GameSetting.lstBoostMegaPack) = (row.AllBoost, Numbers(row.IDBoost));
                    break;
                case 20:
                    GameSetting.GemsSeasonPass = row.Gems;
                    break;
                case 21:
                    (GameSetting.MerryGems, GameSetting.MerryCoin, GameSetting.MerryInfinity, GameSetting.MerryBonus) = (row.Gems, row.Coins, row.IH, row.Bonus);
                    (GameSetting.MerryQuatityBoost, GameSetting.lstBoostMerry) = (row.AllBoost, Numbers(row.IDBoost));
                    break;
            }
        }
        LoadBundle();
        LoadStaterKit(1);
        LoadStaterKit(2);
    }

    public static void LoadInfoBosster()
    {
        foreach (var (number, row) in Table.BoostShop.Value)
        {
            if (number == 13) GameSetting.priceBuyHeart = row.PriceBoost;
            if (!Booster.Is(number)) continue;
            GameSetting.PriceBoost[number] = row.PriceBoost;
            GameSetting.LevelUnlockBoost[number] = row.LevelUnlock;
            GameSetting.BonusX3Boost[number] = row.BonusX3;
            GameSetting.QuantityBoost[number] = row.Quantity;
            GameSetting.ValueBoost[number] = number is Booster.TurboStove or >= Booster.EasyCombo ? row.Infor : row.BonusX3;
        }
    }

    public static void LoadKeyIAP()
    {
        var row = Table.KeysIAPGem[1];
        (GameConstan.IAP_COMBO1, GameConstan.IAP_COMBO2, GameConstan.IAP_COMBO3) = (row.Combo01, row.Combo02, row.Combo03);
        (GameConstan.IAP_COMBO4, GameConstan.IAP_COMBO5, GameConstan.IAP_COMBO6) = (row.Combo04, row.Combo05, row.Combo06);
        (GameConstan.IAP_GEM_PACK1, GameConstan.IAP_GEM_PACK2, GameConstan.IAP_GEM_PACK3, GameConstan.IAP_GEM_PACK4) = (row.Gem01, row.Gem02, row.Gem03, row.Gem04);
        (GameConstan.IAP_GEM_PACK5, GameConstan.IAP_GEM_PACK6, GameConstan.IAP_GEM_PACK7, GameConstan.IAP_GEM_PACK8) = (row.Gem05, row.Gem06, row.Gem07, row.Gem08);
        (GameConstan.IAP_WELCOMEPACK, GameConstan.IAP_WELCOMEPACK_SALE) = (row.WelcomePack, row.WelcomepackSale);
        (GameConstan.IAP_SUPER_WELCOMEPACK, GameConstan.IAP_SUPER_WELCOMEPACK_SALE) = (row.Superwelcomepack, row.SuperwelcomepackSale);
        (GameConstan.IAP_MEGA_WELCOMEPACK, GameConstan.IAP_MEGA_WELCOMEPACK_SALE) = (row.Megawelcompack, row.MegawelcompackSale);
        GameConstan.IAP_PiggyBank = row.Pigy;
    }

    public static void LoadKeysBundle()
    {
        var row = Table.KeysIAPBundle[1];
        (GameConstan.IAP_Bundle1, GameConstan.IAP_Bundle1_Sale, GameConstan.IAP_LimatedSale) = (row.Bundle01, row.Bundle01Sale, row.Bundle01Predict);
        (GameConstan.IAP_StarterKit1, GameConstan.IAP_StarterKit1_Sale) = (row.Kit01, row.Kit01Sale);
        (GameConstan.IAP_StarterKit2, GameConstan.IAP_StarterKit2_Sale) = (row.Kit02, row.Kit02Sale);
        (GameConstan.IAP_HELPER_PACK, GameConstan.IAP_SeasonPass, GameConstan.IAP_SeasonPassSale) = (row.HelperPack, row.SeasonPass, row.SeasonPassSale);
    }

    public static void LoadPiggy()
    {
        var row = Table.PiggyData.Load();
        (GameSetting.TimePiggy, GameSetting.GemPiggyMin, GameSetting.GemPiggyMax) = (row.Time, row.GemPiggyMin, row.GemPiggyMax);
        (GameSetting.GemColPiggy1, GameSetting.GemColPiggy2) = (row.GemColPiggy1, row.GemColPiggy2);
    }

    public static void LoadExchanceCoin() => GameSetting.itemExchanceCoinDatas = [.. Table.ExchanceCoinShop.Load().OrderBy(static row => row.index)];

    /// <summary>Loads starter kit 1 or 2.</summary>
    public static void LoadStaterKit(int idPack)
    {
        if (idPack is not (1 or 2)) return;
        var row = Table.StarterKit[idPack];
        if (idPack == 1)
        {
            (GameSetting.P1_Name, GameSetting.P1_Gem, GameSetting.P1_Coin, GameSetting.P1_SaleOffer, GameSetting.P1_TimeSale) = (row.Lable, row.Gem, row.Coin, row.Offer, row.Times);
            (GameSetting.QuantityBoostKit1, GameSetting.lstBoostStarterKit1) = (row.AllBoost, Numbers(row.IDBoost));
        }
        else
        {
            (GameSetting.P2_Name, GameSetting.P2_Gem, GameSetting.P2_Coin, GameSetting.P2_SaleOffer, GameSetting.P2_TimeSale) = (row.Lable, row.Gem, row.Coin, row.Offer, row.Times);
            (GameSetting.QuantityBoostKit2, GameSetting.lstBoostStarterKit2) = (row.AllBoost, Numbers(row.IDBoost));
        }
    }

    public static void LoadBundle()
    {
        var row = Table.Bundle[1];
        (GameSetting.Title1, GameSetting.B1_Gem) = (row.Lable, row.Gem);
        (GameSetting.QuatityBoostBundle, GameSetting.lstBoostBundle) = (row.AllBoost, Numbers(row.IDBoost));
    }

    public static void LoadControlRemoveAds()
    {
        var row = Table.RemoveAdsControll.Load();
        (GameSetting.priceRemoveAds, GameSetting.DayRemoveAds) = (row.Price, row.Day);
    }

    /// <summary>Nobody pays for an empty pack.</summary>
    /// <param name="each">How many of each booster in the list.</param>
    internal static bool IsPack(int goods, int each, string boosters) => AreLists(boosters) && (goods > 0 || (each > 0 && boosters.Length > 0));

    private static GameSetting.ShopPack Pack(TableShop row) => new()
    {
        Gems = row.Gems, GemsSales = row.Gems2, Coins = row.Coins, CoinsSales = row.Coins2, Bonus = row.Bonus, Boosts = row.AllBoost, InfinityHeart = row.IH,
    };
}
