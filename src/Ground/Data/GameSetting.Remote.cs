namespace Zestova.Game.Data;

/// <summary>Settings that come from outside: the version file, remote configuration and the ads tables.</summary>
public static partial class GameSetting
{
    /// <summary>Where the game server listens; empty until that is known.</summary>
    public static string SERVER_API_BASE_URL = "";

    public static string DB_URL = "", AB_Test = "";
    public static int StateOnOffGDPR = 1;

    /// <summary>The player lives outside the countries where people buy: other ads tables hold.</summary>
    public static bool CountryAds;

    public static int ADS_COUNTRY;
    public static string COUNTRY_NAME = "";
    public static ref int FeaturePack => ref visit.Now.FeaturePack;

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
    public static int Ads_Num = 3, Ads_On = 1, SP_Num = 4, SP_On = 1, State_AdsWin, Rate_Num = 5;
    public static ref int _showRate => ref visit.Now.SinceRating;
    public static ref int _showSP => ref visit.Now.SinceOffer;
    public static int AB_Test_Lv_Ads = 3, currentTypeAds;
    public static float TimeCallAds;

    /// <summary>A test with other ads between screens. The game leaves it at 0: there is none.</summary>
    public static int AB_Test_Ads;

    /// <summary>A screen that closes may bring an ad: one of them at most until the next scene.</summary>
    public static bool isWatchAds = true;

    /// <summary>An ad has come between screens: the player may be offered the game without them.</summary>
    public static ref bool showNoAds => ref visit.Now.HadAd;

    /// <summary>Shifts since that offer has opened, counted from 1; at 0 it may open again.</summary>
    public static ref int NoAdsCount => ref visit.Now.SinceNoAds;

    /// <summary>Shifts since the customer came to the map who brings a video.</summary>
    public static ref int ShowCustomer_ads => ref visit.Now.SinceVideoGuest;

    /// <summary>That feature's ad was asked for since the program began.</summary>
    public static bool iapAds, iapGamePause, iapSetting, iapBackMap, iapSpinWel, iapAchivement, iapBackpack, iapCustomer, iapFPE, iapFreeCoin;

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
