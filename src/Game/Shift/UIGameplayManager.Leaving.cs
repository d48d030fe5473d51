namespace Zestova.Game.Shift;

/// <summary>The way back to the map: past an offer, past an ad.</summary>
public sealed partial class UIGameplayManager
{
    private const string Keys = "COUNT_DOWN_TIMER_";

    /// <summary>After some levels an offer comes first, each until it was bought or has run out.</summary>
    public void CheckShowWelcomePack()
    {
        var restaurant = GameSetting.IDRestaurant;
        var isFirst = !DataUtils.HasKey($"FIRST_SHOW_WELCOME_PACK_{restaurant}");
        // What can't be shown yet must not count as shown.
        if (!UIController.Has(nameof(UIController.InitWelcomePack)) || GameSetting.SP_On != 1 || restaurant == 1 || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SP || (GameSetting._showSP < GameSetting.SP_Num && !isFirst))
        {
            CheckBackMap();
            return;
        }
        if (isFirst) DataUtils.SetString($"FIRST_SHOW_WELCOME_PACK_{restaurant}", "Ok");
        GameSetting._showSP = 0;
        if (IsOffered("BUY_STARTER_PACK_", "STARTERPACK_1_")) Open(nameof(UIController.InitWelcomePack), UIController.Instance.InitWelcomePack);
        else if (IsOffered("BUY_SPECIAL_OFFER_", "SPECIAL_OFFER_1_")) Open(nameof(UIController.InitSuperWelcomePack), UIController.Instance.InitSuperWelcomePack);
        else if (IsOffered("BUY_MEGA_PACK_", "MEGA_PACK_1_")) onShowMegaPack();
        else CheckBackMap();
    }

    /// <summary>Straight to the map; an ad may come in between.</summary>
    public void CheckBackMap()
    {
        if (GameConstan.HasInternet()) AskForAd();
        Loading();
        if (GameSetting.isGamewin) GameSetting.ShowCustomer_ads++;
    }

    /// <summary>Opens the map of the world that the restaurant belongs to, or the first one: nobody is kept in a shift that is over.</summary>
    public void Loading()
    {
        var map = GameSetting.IDWorldMap == 2 && Scenes.Exists(GameConstan.id_map2) ? GameConstan.id_map2 : GameConstan.id_map1;
        // The no-ads offer comes back every ten levels.
        if (GameSetting.showNoAds && GameSetting.NoAdsCount >= 1) GameSetting.NoAdsCount = GameSetting.NoAdsCount == 10 ? 0 : GameSetting.NoAdsCount + 1;
        if (Scenes.Exists(map)) LoadingNew.Instance.LoadingData(map);
    }

    private static void AskForAd()
    {
        if (GameSetting.AB_Test_Ads == 0 || GameSetting.ShowAdsLose != 0)
        {
            InterstitialGates.Count(InterstitialGates.Win, ref GameSetting.CountWin);
            InterstitialGates.Count(InterstitialGates.Lose, ref GameSetting.CountLose);
        }
        else
        {
            GameSetting.showAdsInterOnFeature("AdsInterGameWin");
        }
    }

    private static bool IsOffered(string bought, string end)
    {
        if (DataUtils.HasKey($"{bought}{GameSetting.IDRestaurant}")) return false;
        return !GameSetting.TryParseExactFormat(DataUtils.GetString($"{Keys}{end}{GameSetting.IDRestaurant}"), out var until) || until > App.Clock.Now;
    }

    // What can't be shown must not keep the player here.
    private void Open(string operation, Action open)
    {
        if (UIController.Has(operation)) open();
        else CheckBackMap();
    }
}
