namespace Zestova.Game.WorldMap;

/// <summary>Ads that the map itself asks for.</summary>
public sealed partial class UIMapHandle
{
    /// <summary>An ad for testers.</summary>
    public void OnShowAds() => InterstitialGates.AskOnClosing("MapHandle_OnShowAds", "Ads Loading");

    // An ad on arrival, until the player has bought a welcome pack. A service may switch it on for him and his country; none does so yet.
    private static void LoadAndShowAds()
    {
        if (!DataUtils.HasKey(PlayerPrefKey.SHOW_ADS) || GameSetting.ADS_COUNTRY != 1 || !GameConstan.HasInternet()) return;
        if (!App.Preferences.Keys.Any(static key => key.StartsWith(PlayerPrefKey.BUY_STARTER_PACK, StringComparison.Ordinal)))
            AllAdsController.ShowInterstitial("MapHandle");
    }
}
