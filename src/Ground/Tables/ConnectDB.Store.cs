namespace Zestova.Game.Tables;

/// <summary>The store's product ids, and the countries where people buy.</summary>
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

    public static void LoadKeyIAP()
    {
        var row = Table.KeysIAPGem[1];
        (GameConstan.IAP_COMBO1, GameConstan.IAP_COMBO2, GameConstan.IAP_COMBO3) = (row.Combo01, row.Combo02, row.Combo03);
        (GameConstan.IAP_COMBO4, GameConstan.IAP_COMBO5, GameConstan.IAP_COMBO6) = (row.Combo04, row.Combo05, row.Combo06);
        (GameConstan.IAP_GEM_PACK1, GameConstan.IAP_GEM_PACK2, GameConstan.IAP_GEM_PACK3, GameConstan.IAP_GEM_PACK4) =
            (row.Gem01, row.Gem02, row.Gem03, row.Gem04);
        (GameConstan.IAP_GEM_PACK5, GameConstan.IAP_GEM_PACK6, GameConstan.IAP_GEM_PACK7, GameConstan.IAP_GEM_PACK8) =
            (row.Gem05, row.Gem06, row.Gem07, row.Gem08);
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
}
