namespace Zestova.Game.Ads;

/// <summary>When an ad may come between two screens. Most screens ask through <see cref="AdsBetweenScreens"/>.</summary>
internal static class InterstitialGates
{
    public const int Win = 1, Lose = 2, Pause = 3;

    /// <summary>Players of higher segments have bought so much that <see cref="Ask"/> spares them.</summary>
    private const int LastSegment = 7;

    private static readonly string[] places = ["", "GameWin", "Gamelose", "GamePause"];

    /// <summary>The player's segment: by keys for whoever has never paid, by what was spent for all others; 1 where none fits.</summary>
    public static int Segment()
    {
        var currency = DataManager.m_DataCurrency;
        var hasPaid = currency.CountPurchase > 0;
        var keys = DataManager.GetWorldMapKeys(1);
        return Table.TypeUser.Value.Values.FirstOrDefault(Fits)?.ID ?? 1;

        bool Fits(ItemTypeUser row) => hasPaid switch
        {
            false => row.ID < 4 ? keys <= row.Keys : row.ID == 4 && keys > row.Keys,
            true => row.ID <= 10 ? currency.TotalPurchases <= row.Price : row.ID == 11 && currency.TotalPurchases >= row.Price,
        };
    }

    /// <summary>Asks for an ad when enough has been counted; then the count begins anew.</summary>
    public static void AskIfDue(int kind, ref int count)
    {
        if (Rules() is not { } rules || count < kind switch { Win => rules.CountWin, Lose => rules.CountLose, _ => rules.CountPause }) return;
        Ask(kind);
        count = 0;
    }

    /// <summary>Asks for an ad after a win, a loss or a pause, if the last one is long enough ago.</summary>
    public static void Ask(int kind)
    {
        if (Rules() is not { } rules || DataManager.m_DataCurrency.IsFreeOfAds) return;
        if (Rest(rules, GameSetting.currentTypeAds, kind) is > 0 and var rest
            && Deadline.LeftOf(GameSetting.TimeShowAdsInter, rest: TimeSpan.FromSeconds(rest)) > TimeSpan.Zero)
        {
            return;
        }
        if (!GameData.HasReached(rules.LevelUnlock)) return;
        var shown = DataUtils.GetInt(PlayerPrefKey.NumAdsShowInter);
        if (shown > rules.NumAds) return;

        Show(places[kind], places[kind]);
        DataUtils.SetInt(PlayerPrefKey.NumAdsShowInter, shown + 1);
        GameSetting.TimeShowAdsInter = GameSetting.ConvertTimeToString(App.Clock.UtcNow);
        GameSetting.currentTypeAds = kind;
        GameSetting.showNoAds = true;
    }

    /// <summary>Asks for an ad after so many ends of levels.</summary>
    /// <param name="level">The one that was just played.</param>
    public static void AskAfterLevel(string place, int level)
    {
        if (GameSetting.IDWorldMap == 1 && level < GameSetting.LEVEL_UNLOCK_ADS_INTERTISAL) return;
        if (DataManager.m_DataCurrency.IsFreeOfAds || GameSetting.Ads_On == 0 || GameSetting.State_AdsWin == 0 || !GameConstan.HasInternet()) return;
        if (DataUtils.GetInt(PlayerPrefKey.MaxAdsEndgameTemp) < GameSetting.Ads_Num) return;
        Show(place, "Ads GameWin");
        DataUtils.SetInt(PlayerPrefKey.MaxAdsEndgameTemp, 0);
        GameSetting.showNoAds = true;
    }

    /// <summary>Asks for an ad as a screen closes.</summary>
    public static void AskOnClosing(string place, string logged)
    {
        if (!DataManager.m_DataCurrency.IsFreeOfAds && GameConstan.HasInternet()) Show(place, logged);
    }

    private static ItemAdsInter? Rules() => Segment() is <= LastSegment and var segment ? Table.RemoteAdsInter.Value.GetValueOrDefault(segment) : null;

    /// <summary>Seconds between two ads; none before the first one since the program began.</summary>
    private static int Rest(ItemAdsInter rules, int before, int now) => (before, now) switch
    {
        (0, _) => 0,
        (Pause, Pause) => rules.DelayshowPause,
        (Pause, _) or (_, Pause) => rules.Delayshow,
        _ => rules.DelayshowWinLose,
    };

    private static void Show(string place, string logged)
    {
        AllAdsController.ShowInterstitial(place);
        GameSetting.OnLogEvent(logged, 1);
    }
}
