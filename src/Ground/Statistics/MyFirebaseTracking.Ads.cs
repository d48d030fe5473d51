namespace Zestova.Game.Statistics;

/// <summary>Videos, and what they paid for.</summary>
public static partial class MyFirebaseTracking
{
    /// <param name="ad_name">"Load_", "Reward_" or "Close_" and the placement.</param>
    public static void ClickViewRewardAds(string ad_name)
    {
        var name = WithoutBlanks(ad_name);
        SendFromLevel($"RewardAds_{name}", ("ad_name", name));
    }

    /// <summary>The coins of a win were doubled.</summary>
    public static void TrackAdsDoubleCoin() => SendWatched("x2coin");

    /// <summary>The video of the map's top bar.</summary>
    public static void TrackAdsMap() => SendWatched("btnAds");

    /// <summary>The video for free coins.</summary>
    public static void TrackAdsTopbarCoin() => SendWatched("CoinTopbar");

    /// <summary>The video for a landmark's mystery gift.</summary>
    public static void TrackAdsLandMark() => Send($"Watch_ads_Mysteryboxes_Map{GameSetting.IDResTracking}_Lv{GameSetting.LevelStartGroup}",
        ("Map_id", GameSetting.IDResTracking), ("LevelFirs", GameSetting.LevelStartGroup));

    public static void TrackAdsDecorate() => Send("Watch_ads_inbox_decorate");

    public static void TrackAdsEmail() => Send("Watch_ads_inbox_email");

    public static void TrackAdsSpinWheel() => Send("Watch_ads_spinwheel");

    /// <summary>The offer to be paid for an ad between screens was shown.</summary>
    public static void TrackShowPopupInterRew(int ID) => Send($"IRw_CallAds{ID}", ("IRw_CallAds", ID));

    public static void TrackClickSkipInterRew(int ID) => Send($"IRw_NoThank{ID}", ("IRw_NoThank", ID));

    public static void TrackAdsInterSuccess(int ID) => Send($"IRw_Success{ID}", ("IRw_Success", ID));

    public static void TrackCountAdsInterRewDismiss(int ID) => Send($"IRw_CloseAds{ID}", ("IRw_CloseAds", ID));

    /// <summary>The lucky wheel has paid.</summary>
    /// <param name="IDMap">The world from which the player has last gone to a decoration area, or 0.</param>
    public static void TrackRewardSpinWhell(string Key, int IDMap) => Send($"SpinWheel_{Key}",
        ("SpinWheel_", Key), ("LevelStart", GameSetting.LevelStartGroup), ("LevelEnd", GameSetting.LevelEndGroup),
        ("Map", IDMap), ("is_tester", GameSetting.isUserTest));

    /// <summary>Another look of a decoration was taken.</summary>
    /// <param name="details">"Gem" or "Ads".</param>
    public static void TrackChangeMission(string details) => Send($"Change_Mission_{details}", ("is_tester", GameSetting.isUserTest));

    private static void SendWatched(string what)
    {
        Send($"Watch_ads_{what}_Rest{GameSetting.IDResTracking}_Lv{GameSetting.LevelStartGroup}_to_Lv{GameSetting.LevelEndGroup}",
            ("res_id", GameSetting.IDResTracking), ("LevelFirst", GameSetting.LevelStartGroup), ("LevelEnd", GameSetting.LevelEndGroup),
            ("is_tester", GameSetting.isUserTest));
        if (GameSetting.IDResTracking == 4) Send("Watch_ADS_Rest4", ("is_tester", GameSetting.isUserTest));
    }
}
