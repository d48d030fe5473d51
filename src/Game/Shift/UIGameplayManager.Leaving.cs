namespace Zestova.Game.Shift;

/// <summary>The way back to the map: past an offer, past an ad.</summary>
public sealed partial class UIGameplayManager
{
    /// <summary>After some levels, and after the first in a new restaurant, an offer comes first, each until it was bought or has run out.</summary>
    public void CheckShowWelcomePack()
    {
        var first = PlayerPrefKey.FIRST_SHOW_WELCOME_PACK + $"_{GameSetting.IDRestaurant}";
        var isDue = GameSetting._showSP >= GameSetting.SP_Num || !DataUtils.HasKey(first);
        if (!isDue || GameSetting.SP_On != 1 || GameSetting.IDRestaurant == 1 || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SP)
        {
            CheckBackMap();
            return;
        }
        DataUtils.SetString(first, "Ok");
        GameSetting._showSP = 0;
        if (Packs.Welcome.Sale!.IsOpen) Offer("Prefabs/WelcomePack");
        else if (Packs.SuperWelcome.Sale!.IsOpen) Offer("Prefabs/SuperWelcomePack");
        else if (Packs.Mega.Sale!.IsOpen) Offer("UI/Gameplay/MegaPack");
        else CheckBackMap();
    }

    /// <summary>Straight to the map; an ad may come in between.</summary>
    public void CheckBackMap()
    {
        if (GameConstan.HasInternet()) AskForAd();
        GoBack();
    }

    /// <summary>Opens the map of the world that the restaurant belongs to.</summary>
    public void Loading()
    {
        LevelRecord.CountForNoAds();
        LoadingNew.Instance.LoadingData(GameWorld.Now.Map);
    }

    private static void AskForAd()
    {
        if (GameSetting.AB_Test_Ads == 0 || GameSetting.ShowAdsLose != 0)
        {
            InterstitialGates.AskIfDue(InterstitialGates.Win, ref GameSetting.CountWin);
            InterstitialGates.AskIfDue(InterstitialGates.Lose, ref GameSetting.CountLose);
        }
        else
        {
            GameSetting.showAdsInterOnFeature("AdsInterGameWin");
        }
    }

    // Bought or not, the way leads on; an ad on top of it would be too much.
    private void Offer(string path) => Templates.Create<OfferPopup>(path, canvas, offer => offer.Closed = GoBack);

    private void GoBack()
    {
        Loading();
        if (GameManage.Phase == ShiftPhase.Won) GameSetting.ShowCustomer_ads++;
    }
}
