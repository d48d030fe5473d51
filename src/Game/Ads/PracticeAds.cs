namespace Zestova.Game.Ads;

/// <summary>
/// Stands in for an ads service: there are no advertisements in this game, only a card that says so, and nothing leaves the computer.
/// It can also play the days on which such a service has no video, or fails.
/// </summary>
public sealed class PracticeAds : Singleton<PracticeAds>, IAdsService, IUpdate
{
    /// <summary>Seconds of real time that an ad between screens takes: the game may stand still meanwhile.</summary>
    private const double Length = 1;

    private readonly List<(double End, Action Ended)> playing = [];
    private Action<AdImpression>? seen;

    /// <summary>How the next videos end, unless the player closes them early.</summary>
    public AdEnd Answer { get; set; } = AdEnd.Rewarded;

    /// <summary>Whether there are any ads.</summary>
    public bool HasAds { get; set; } = true;

    public string Name => "practice";

    public bool IsRewardedVideoAvailable => HasAds;

    public bool IsInterstitialReady => HasAds;

    public bool HasInterstitials => false;

    public void Start(bool hasConsent, Action<AdImpression> seen)
    {
        this.seen = seen;
        Log.Once("Ads are practice ads: no ads service is connected.");
    }

    public void ShowRewardedVideo(string placement, Action<AdEnd> ended)
    {
        Log.Write($"Practice video \"{placement}\": no advertisement is shown.");
        var card = Templates.Create<PracticeVideo>("Ads/PracticeVideo", UIController.Instance.Node)!;
        card.Answer = Answer;
        card.Ended = ended;
        seen?.Invoke(new AdImpression("practice", placement, "video", 0));
    }

    /// <summary>Between two screens there is nothing to see.</summary>
    public void ShowInterstitial(string placement, Action ended)
    {
        Log.Write($"Practice ad \"{placement}\": no advertisement is shown.");
        playing.Add((App.Clock.Real + Length, ended));
    }

    void IUpdate.Update(float seconds)
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var (end, ended) = playing[i];
            if (App.Clock.Real < end) continue;
            playing.RemoveAt(i);
            ended();
        }
    }
}
