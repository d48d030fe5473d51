namespace Zestova.Game.Data;

/// <summary>Switches and counters that outlast the program.</summary>
public static partial class GameSetting
{
    public static int OpenFoodTournament
    {
        get => DataUtils.GetInt(PlayerPrefKey.OpenFoodTournament, 1);
        set => DataUtils.SetInt(PlayerPrefKey.OpenFoodTournament, value);
    }

    /// <summary>The level from which ads may come between screens.</summary>
    public static int LEVEL_UNLOCK_ADS_INTERTISAL
    {
        get => DataUtils.GetInt(PlayerPrefKey.Lv_UnlockAdsInter, 6);
        set => DataUtils.SetInt(PlayerPrefKey.Lv_UnlockAdsInter, value);
    }

    /// <summary>The level from which a video doubles a win's coins for dishes.</summary>
    public static int LEVEL_UNLOCK_X2COIN_GAMEWIN
    {
        get => DataUtils.GetInt(PlayerPrefKey.Lv_UnlockAdsGamewin, 15);
        set => DataUtils.SetInt(PlayerPrefKey.Lv_UnlockAdsGamewin, value);
    }

    public static int OpenPiggy
    {
        get => DataUtils.GetInt(PlayerPrefKey.OpenPiggy, 1);
        set => DataUtils.SetInt(PlayerPrefKey.OpenPiggy, value);
    }

    /// <summary>1 where statistics tell the first start from later ones.</summary>
    public static int Polycy_remote
    {
        get => DataUtils.GetInt(PlayerPrefKey.Polycy_remote);
        set => DataUtils.SetInt(PlayerPrefKey.Polycy_remote, value);
    }

    /// <summary>Videos watched on the map today.</summary>
    public static int WatchAds
    {
        get => DataUtils.GetInt(PlayerPrefKey.CountWatchAdsMap);
        set => DataUtils.SetInt(PlayerPrefKey.CountWatchAdsMap, value);
    }

    /// <summary>When a win, a loss or a pause last asked for an ad.</summary>
    public static string TimeShowAdsInter
    {
        get => DataUtils.GetString(PlayerPrefKey.TimeShowAdsInter);
        set => DataUtils.SetString(PlayerPrefKey.TimeShowAdsInter, value);
    }
}
