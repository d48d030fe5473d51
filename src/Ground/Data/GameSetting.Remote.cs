namespace Zestova.Game.Data;

/// <summary>Settings that come from outside: the version file, remote configuration and the ads tables.</summary>
public static partial class GameSetting
{
    /// <summary>Where the game server listens; empty until it has started.</summary>
    public static string SERVER_API_BASE_URL = "";

    public static string DB_URL = "", AB_Test = "";
    public static int StateOnOffGDPR = 1;

    /// <summary>The player lives outside the countries where people buy: other ads tables hold.</summary>
    public static bool CountryAds;

    public static int ADS_COUNTRY;
    public static string COUNTRY_NAME = "";
    public static int FeaturePack;

    /// <summary>The player's festival; 0 for none.</summary>
    public static int OpenFoodFest { get => DataUtils.GetInt(PlayerPrefKey.OPEN_FOODFEST); set => DataUtils.SetInt(PlayerPrefKey.OPEN_FOODFEST, value); }

    public static bool isUserTest;
    public static int levelUlockTestbutton, StateTestButton;

    /// <summary>The newest version of the game, whether to say so and whether one must have it, and what to say.</summary>
    public static string strVersion = "", strState = "", strForce = "", strTitle = "", strContent = "";

    /// <summary>The map has yet to open, and to look for a newer version. Nothing in the game asks.</summary>
    public static bool isCheckUpdateAvailable = true;

    /// <summary>The newest version of each content pack.</summary>
    public static string versionBundleRes2 = "", versionBundleRes3 = "", versionBundleRes4 = "", versionBundleRes5 = "",
        versionBundleRes6 = "", versionBundleRes7 = "", versionBundleRes8 = "", versionBundleMap2 = "", versionBundleDeco2 = "";

    public static PredictionRemote TypeOfPredict;

    /// <summary>The social login is offered.</summary>
    public static int OpenLoginFb = 1;

    public static int OpenNoel;

    // When an ad, an offer at the end of a level (SP) or the rating prompt may show.
    public static int Ads_Num = 3, Ads_On = 1, SP_Num = 4, SP_On = 1, State_AdsWin, Rate_Num = 5, _showRate, _showSP;
    public static int AB_Test_Lv_Ads = 3, currentTypeAds;
    public static float TimeCallAds;

    /// <summary>A test with other ads between screens. The game leaves it at 0: there is none.</summary>
    public static int AB_Test_Ads;

    /// <summary>A screen that closes may bring an ad: one of them at most until the next scene.</summary>
    public static bool isWatchAds = true;

    /// <summary>An ad has come between screens: the player may be offered the game without them.</summary>
    public static bool showNoAds;

    /// <summary>Shifts since that offer has opened, up to ten; then 0, and it may open again.</summary>
    public static int NoAdsCount = 10;

    // Videos on the map.
    public static int RewardAdsMapMin, RewardAdsMapMax, GemADS, CoinADS, PercentGemAds, MaxWatchAds, BtnAdsMap;

    /// <summary>Shifts since the customer came to the map who brings a video.</summary>
    public static int ShowCustomer_ads;

    /// <summary>How many shifts lie between two of these visits, and what such a customer brings: the game asks for the first alone, and the table for the rest.</summary>
    public static int Customerads_Num, Customerads_coins, Customerads_gems, Customerads_HeartIntinifi, Customerads_Boost1, Customerads_Boost3,
        Customerads_Boost5, Customerads_Boost6, Customerads_Boost7, Customerads_Boost8, Customerads_Boost10, Customerads_Boost11, Customerads_Boost26;

    /// <summary>1 while such customers come, and the chances of what they bring, in the same way.</summary>
    public static int Per_customerAds_state, Per_customerAds_coins, Per_customerAds_gem, Per_customerAds_heartIntinifi, Per_customerAds_boost1,
        Per_customerAds_boost3, Per_customerAds_boost5, Per_customerAds_boost6, Per_customerAds_boost7, Per_customerAds_boost8,
        Per_customerAds_boost10, Per_customerAds_boost11, Per_customerAds_boost26;

    /// <summary>That feature's ad was shown since the program began.</summary>
    public static bool iapAds, iapGamePause, iapSetting, iapBackMap, iapSpinWel, iapAchivement, iapBackpack, iapCustomer, iapFPE, iapFreeCoin;

    /// <summary>Whether each restaurant shows offers. Nothing in the game asks.</summary>
    public static int SP_Res1, SP_Res2, SP_Res3, SP_Res4, SP_Res5, SP_Res6, SP_Res7, SP_Res8, SP_Res9;

    // The level of the first world from which a feature shows.
    public const int LEVEL_UNLOCK_CUPCAKE = 7;
    public const int LEVEL_UNLOCK_STARTER_KITS = 5;
    public const int LEVEL_UNLOCK_WATCH_ADS = 1;
    public const int LEVEL_UNLOCK_DECORATE = 5;
    public const int LEVEL_UNLOCK_SOCIAL = 22;
    public const int LEVEL_UNLOCK_PIGGY_BANK = 12;

    /// <summary>Offers at the end of a level.</summary>
    public const int LEVEL_UNLOCK_SP = 11;

    /// <summary>The season pass.</summary>
    public const int LEVEL_UNLOCK_SSP = 15;

    public const int LevelOpenEvent = 32;
}
