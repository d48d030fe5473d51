namespace Zestova.Game.Ads;

/// <summary>
/// The door through which features ask for an advertisement:
/// <c>AllAdsController.ShowRewardedVideo(isPaid => …, "Popup Heart")</c>.
/// </summary>
public sealed class AllAdsController : SingletonPersistent<AllAdsController>
{
    // Their videos add to the player's count in the statistics.
    private static readonly HashSet<string> counted =
    [
        "Decorate_Mission", "Daily Bonus", "X2 DailyBonus", "PlayWithAds_GameLost", "PlayWithAds_SelectLevel",
        "CustomerAds", "IAPAds", "Popup Heart", "PopupWatchVideo", "TopBarMap",
    ];

    /// <summary>A video is on the screen, or on its way there.</summary>
    public static bool IsShowing => IronSourceController.Instance.IsShowing;

    /// <summary>Whether the player sees anything when an ad comes between two screens: only then somebody wants to be rid of them.</summary>
    public static bool HasInterstitials => IronSourceController.Instance.Service.HasInterstitials;

    /// <summary>Starts the services behind it; it may be called again whenever the connection is back.</summary>
    public void DoStart()
    {
        IronSourceController.Instance.initSDK();
        OrvaneMain.Init();
    }

    /// <summary>Lets the player watch a video that pays. Whoever is offline reads so; whoever closes it early gets nothing.</summary>
    /// <param name="adWhere">The place in the publisher's log.</param>
    /// <param name="paid">Called when it was watched to its end.</param>
    /// <param name="missed">Called when it was closed early, or failed.</param>
    public static void Watch(string AdPlace, string adWhere, Action paid, Action? missed = null)
    {
        if (StoreDoor.IgnoresTap(isVideo: true) || UINoInternetHandle.Stops()) return;
        ShowRewardedVideo(isPaid =>
        {
            if (!isPaid)
            {
                missed?.Invoke();
                return;
            }
            AdsLog(2, adWhere);
            if (counted.Contains(AdPlace)) MyFirebaseTracking.CoundAds();
            paid();
        }, AdPlace);
    }

    /// <summary>Shows a video that pays. Never wait for the answer: when there is no video, none comes.</summary>
    /// <param name="onFinish">True: pay, then call <see cref="AdsLog"/>(2, …). False: the video was closed early, or failed.</param>
    public static void ShowRewardedVideo(Action<bool> onFinish, string AdPlace) => IronSourceController.Instance.showRewardVideo(onFinish, AdPlace);

    /// <summary>Shows an ad between two screens, if the player has come far enough.</summary>
    public static void ShowInterstitial(string AdPlace, Action? onFinish = null)
    {
        if (GameSetting.IDWorldMap == 1)
        {
            var level = GameData.OnGetLevel(1);
            if (level < GameSetting.LEVEL_UNLOCK_ADS_INTERTISAL || level <= GameSetting.AB_Test_Lv_Ads) return;
        }
        IronSourceController.Instance.ShowInterstitial(onFinish, AdPlace);
    }

    /// <summary>Notes an ad for the publisher, with the screens it was asked from.</summary>
    /// <param name="indextype">1 for an ad between screens, 2 for a video that paid.</param>
    public static void AdsLog(int indextype, string adWhere)
    {
        var level = GameData.OnGetLevel(GameSetting.IDWorldMap) + GameWorld.Now.LevelsBefore;
        var type = indextype == 1 ? AdType.Interstitial : AdType.Reward;
        var place = AdsPlace.WithScreens(adWhere);
        DWHLog.Log.AdsLog(level, type, place);
        Log.Write($"Orvane :{{ level: {level} type: {type} adWhere: {place} }}");
    }

    // Before the player has answered the privacy question, nothing starts by itself.
    protected override void Created()
    {
        base.Created();
        if (DataUtils.HasKey(PlayerPrefKey.FirstInteraction)) DoStart();
    }
}
