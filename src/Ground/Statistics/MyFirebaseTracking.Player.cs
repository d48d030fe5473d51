namespace Zestova.Game.Statistics;

/// <summary>What holds for the player from now on.</summary>
public static partial class MyFirebaseTracking
{
    public static void SetUserProperties(string key, string value) => MyFirebase.SetUserProperty(key, value);

    public static void SetUserID(int userId) => SetUserProperties("SERVER_USER_ID", Text(userId));

    /// <param name="type">0 for a player, anything else for a tester.</param>
    public static void SetUserType(int type) => SetUserProperties("IS_TESTER ", type != 0 ? "tester" : "user");

    /// <summary>Notes the version once after each update.</summary>
    public static void SetStartVersion()
    {
        if (DataUtils.GetString(PlayerPrefKey.START_VERSION) == GameConstan.AppVersion) return;
        DataUtils.SetString(PlayerPrefKey.START_VERSION, GameConstan.AppVersion);
        SetUserProperties("START_VERSION", GameConstan.AppVersion);
    }

    public static void SetCurrentMap(int idMap) => SetUserProperties("CURRENT_MAP", Text(idMap));

    public static void SetCurrentRes(int idRes) => SetUserProperties("CURRENT_RES", Text(idRes));

    /// <summary>One more video was watched to its reward; some places aren't counted.</summary>
    public static void CoundAds()
    {
        var count = DataUtils.GetInt(PlayerPrefKey.Count_Ads) + 1;
        DataUtils.SetInt(PlayerPrefKey.Count_ads, count);
        DataUtils.SetInt(PlayerPrefKey.Count_Ads, count);
        SetUserProperties("COUND_ADS", Text(count));
    }

    /// <summary>Notes the owned boosters after some came or were used.</summary>
    public static void UserBoost()
    {
        var boosters = Enumerable.Range(1, 12).Select(number =>
            $"\"boost_{number}\":{{\"Value\":{DataManager.m_DataCurrency.GetBooster(GameSetting.BoostOf(number))}}}");
        SetUserProperties("BOOST", $"{{{string.Join(',', boosters)}}}");
    }
}
