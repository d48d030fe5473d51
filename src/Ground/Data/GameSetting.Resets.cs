namespace Zestova.Game.Data;

/// <summary>What begins anew with a shift, with a day and with another player.</summary>
public static partial class GameSetting
{
    /// <summary>
    /// A shift begins: nothing is earned, used or broken yet. Whatever a shift collects begins anew here, so that one that was
    /// left or begun again brings nothing to the next.
    /// </summary>
    public static void ResetDataGameplay()
    {
        ResetAddScoreBoost();
        ResetCountUsingBoost();
        Array.Clear(BrokenRules);
        Current_Coins = Current_Dishes = Current_Likes = ScorePlus = 0;
        ducation = 0;
        Coins_Recycle = Coins_Combo = Coins_DecoBonus = Coins_Tip = Coin_New_DW = 0;
    }

    public static void ResetAddScoreBoost()
    {
        numUseBoost = 0;
        Array.Clear(UsedBoosts);
        BurnDaily = false;
    }

    public static void ResetCountUsingBoost()
    {
        Count_FastService = Count_NMC = Count_NMT = Count_2nd = Count_Pacitence = 0;
        Array.Clear(OfferVideos);
    }

    /// <summary>The game starts, perhaps for another player in the same program: what it still knows of the former one is forgotten.</summary>
    public static void ForgetLastPlayer()
    {
        ForgetLevel();
        isShowKey = isShowCard = CollectPiggy = isEffect3star = false;
        PosGripSceneMap1 = PosGripSceneMap2 = default;
        CountWin = CountLose = CountPause = _showRate = _showSP = Play_NumAds = ShowCustomer_ads = FeaturePack = GemCollectPiggy = 0;
        (showNoAds, NoAdsCount) = (false, 10);
    }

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
