namespace Zestova.Game.Data;

/// <summary>Switches and counters that outlast the program, and prices as the store tells them.</summary>
public static partial class GameSetting
{
    public static bool isNewUser { get => PlayerPrefsX.GetBool("newUser_2"); set => PlayerPrefsX.SetBool("newUser_2", value); }

    public static int OpenFoodTournament { get => DataUtils.GetInt("OpenFoodTournament", 1); set => DataUtils.SetInt("OpenFoodTournament", value); }

    /// <summary>The level from which ads may come between screens.</summary>
    public static int LEVEL_UNLOCK_ADS_INTERTISAL { get => DataUtils.GetInt("Lv_UnlockAdsInter", 6); set => DataUtils.SetInt("Lv_UnlockAdsInter", value); }

    /// <summary>The level from which a video doubles the coins of a win.</summary>
    public static int LEVEL_UNLOCK_X2COIN_GAMEWIN { get => DataUtils.GetInt("Lv_UnlockAdsGamewin", 15); set => DataUtils.SetInt("Lv_UnlockAdsGamewin", value); }

    public static int OpenPiggy { get => DataUtils.GetInt("OpenPiggy", 1); set => DataUtils.SetInt("OpenPiggy", value); }

    /// <summary>1 where the first start asks about privacy.</summary>
    public static int Polycy_remote { get => DataUtils.GetInt("Polycy_remote"); set => DataUtils.SetInt("Polycy_remote", value); }

    /// <summary>Videos watched on the map.</summary>
    public static int WatchAds { get => DataUtils.GetInt("CountWatchAdsMap"); set => DataUtils.SetInt("CountWatchAdsMap", value); }

    public static int WatchAds_BtnMap { get => DataUtils.GetInt("WatchAds_BtnMap"); set => DataUtils.SetInt("WatchAds_BtnMap", value); }

    public static int Count_Ads { get => DataUtils.GetInt("Count_ads"); set => DataUtils.SetInt("Count_ads", value); }

    /// <summary>When the last ad came between screens.</summary>
    public static string TimeShowAdsInter { get => DataUtils.GetString("TimeShowAdsInter"); set => DataUtils.SetString("TimeShowAdsInter", value); }

    /// <summary>A product's price as players read it; empty while the store hasn't told it.</summary>
    public static string getIAPPriceText(string id) => localPriceDictionary.GetValueOrDefault(id, "");

    public static float getIAPPriceInt(string id) => _priceDictionary.GetValueOrDefault(id);

    /// <summary>An event for the social network.</summary>
    public static void OnLogEvent(string eventName, int data) => LocalTrace.Write("social", eventName, (eventName, data));

    /// <summary>An event for whoever wants to know what brought the player here.</summary>
    public static void AttributionLogEvent(string eventName, params (string, object)[] more) =>
        LocalTrace.Write("attribution", eventName, [("LevelUnlock", DataManager.GetWorldmapLevels(IDWorldMap)), .. more]);

    /// <summary>The same with how the shift went.</summary>
    public static void AttributionShiftEvent(string eventName, params (string, object)[] more) => AttributionLogEvent(
        eventName, [("Level", Num_Levels), ("Coin", Current_Coins), ("Dishes", Current_Dishes), ("Likes", Current_Likes), ("TypeLeve", Type_Level), ("Goal", GOAL), .. more]);
}
