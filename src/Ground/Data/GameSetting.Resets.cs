namespace Zestova.Game.Data;

/// <summary>What begins anew with a shift and with a day.</summary>
public static partial class GameSetting
{
    /// <summary>A shift begins: nothing is earned, used or broken yet. One that was left or begun again brings nothing to the next.</summary>
    public static void ResetDataGameplay() => Until.NextShift.Comes();

    public static void ResetAddScoreBoost() => used.Now = new();

    public static void ResetCountUsingBoost() => offered.Now = new();

    /// <summary>A new day: free spins, videos and offers are there again.</summary>
    public static void ResetVariableNewDay()
    {
        foreach (var key in (ReadOnlySpan<string>)
        [
            PlayerPrefKey.FREE_SPIN, PlayerPrefKey.FREE_SPIN_DAILY, PlayerPrefKey.FREE_SPIN_ADS, PlayerPrefKey.ADS_SPIN, PlayerPrefKey.TIME_SPIN_ADS,
            PlayerPrefKey.FREE_NMC_ADS_QUANTITY, PlayerPrefKey.FREE_NMT_ADS_QUANTITY, .. LevelRule.All.Select(static rule => rule.VideosKey),
            PlayerPrefKey.CONVERT_ADS_QUANTITY, PlayerPrefKey.FREE_CANDY_ADS_QUANTITY,
            PlayerPrefKey.Num_IAPAds, PlayerPrefKey.CountWatchAdsMap, PlayerPrefKey.FREE_GIFTS, PlayerPrefKey.FREE_GIFTS_REST,
            PlayerPrefKey.ADS_HEART, PlayerPrefKey.ADS_HEART_TIME, PlayerPrefKey.ADS_FREECOINS, PlayerPrefKey.ADS_CARD, PlayerPrefKey.TIME_CARD_WATCH_ADS,
            PlayerPrefKey.ADS_GAMEWIN, PlayerPrefKey.ADS_GAMEWIN_TIME, PlayerPrefKey.ADSINTER_UPGRADE, PlayerPrefKey.ADSINTER_GAMEWIN,
            PlayerPrefKey.ADSINTER_GAMELOSE_RETRY, PlayerPrefKey.ADSINTER_GAMELOSE_CLOSE,
        ])
        {
            DataUtils.DeleteKey(key);
        }
        DataManager.m_DataDecorate.NumAdsDecoMissionWatched = 0;
    }
}
