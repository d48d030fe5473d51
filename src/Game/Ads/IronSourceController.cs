namespace Zestova.Game.Ads;

/// <summary>
/// Between the game and the ads service: asks again for a moment when there is no video yet, and answers once when one has
/// ended. Features ask <see cref="AllAdsController"/>.
/// </summary>
public sealed class IronSourceController : Singleton<IronSourceController>, IUpdate
{
    // Checks for a video after 0.5 s and then every second, five in all.
    private const double FirstRetry = 0.5;
    private const double NextRetry = 1;
    private const int Retries = 5;

    private IAdsService? service;
    private Action<bool>? m_OnVideoFinish;
    private Action? m_OnInterstitialFinish;
    private string RewardVideAdPlace = "Default";
    private int _countLoadAds;
    private double? nextCheck;
    private bool isPlaying;

    public IAdsService Service
    {
        get => service ??= PracticeAds.Instance;
        set => service = value;
    }

    /// <summary>A video is on the screen, or on its way there.</summary>
    public bool IsShowing => isPlaying || nextCheck is not null;

    public void initSDK() => Service.Start(DataUtils.GetInt(PlayerPrefKey.GDPR) == 1, Seen);

    /// <param name="action">Hears whether the video was watched to its reward; nothing when there was none.</param>
    public void showRewardVideo(Action<bool>? action, string AdPlace)
    {
        m_OnVideoFinish = action ?? m_OnVideoFinish;
        RewardVideAdPlace = AdPlace;
        _countLoadAds = 0;
        if (Service.IsRewardedVideoAvailable) Show();
        else WaitForVideo();
        Track("Load");
    }

    /// <param name="action">Called when the ad was closed; not at all when there was none.</param>
    /// <returns>Whether there is one.</returns>
    public bool ShowInterstitial(Action? action, string AdPlace)
    {
        if (DataManager.m_DataCurrency.IsFreeOfAds || GameSetting.Ads_On == 0) return false;
        AllAdsController.AdsLog(1, AdPlace);
        if (!Service.IsInterstitialReady) return false;
        m_OnInterstitialFinish = action ?? m_OnInterstitialFinish;
        Service.ShowInterstitial(AdPlace, InterstitialClosed);
        return true;
    }

    void IUpdate.Update(float seconds)
    {
        if (nextCheck is { } due && App.Clock.Real >= due) RetryLoadAds(due);
    }

    private void RetryLoadAds(double now)
    {
        _countLoadAds++;
        nextCheck = null;
        if (Service.IsRewardedVideoAvailable)
        {
            Show();
        }
        else if (_countLoadAds < Retries)
        {
            nextCheck = now + NextRetry;
        }
        else
        {
            // The player reads that there is none; whoever asked hears nothing.
            m_OnVideoFinish = null;
            GameSetting.RemoveLoadAds();
            Templates.Create("Prefabs/UI/UINoAds", UIController.Instance.Node);
        }
    }

    private void WaitForVideo()
    {
        GameSetting.InitLoadAds((float)(Retries * NextRetry));
        nextCheck ??= App.Clock.Real + FirstRetry;
    }

    private void Show()
    {
        nextCheck = null;
        GameSetting.RemoveLoadAds();
        // A video has a sound of its own.
        Audio.IsPaused = isPlaying = true;
        Service.ShowRewardedVideo(RewardVideAdPlace, VideoEnded);
    }

    private void VideoEnded(AdEnd end)
    {
        Audio.IsPaused = isPlaying = false;
        if (end == AdEnd.Rewarded) Track("Reward");
        // The answer may ask for the next video at once.
        var finish = m_OnVideoFinish;
        m_OnVideoFinish = null;
        if (end != AdEnd.Failed) Track("Close");
        finish?.Invoke(end == AdEnd.Rewarded);
    }

    private void InterstitialClosed()
    {
        var finish = m_OnInterstitialFinish;
        m_OnInterstitialFinish = null;
        finish?.Invoke();
    }

    private void Seen(AdImpression ad) => MyFirebase.getInstance().Analytics.LogEvent(
        "ad_impression",
        [
            ("ad_platform", Service.Name), ("ad_source", ad.Network), ("ad_unit_name", ad.Unit), ("ad_format", ad.Instance),
            ("currency", "USD"), ("value", ad.Revenue),
        ]);

    private void Track(string what) => MyFirebaseTracking.ClickViewRewardAds($"{what}_{RewardVideAdPlace}");
}
