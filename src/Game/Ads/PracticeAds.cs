using System.Collections;

namespace Zestova.Game.Ads;

/// <summary>
/// Stands in for an ads service: there are no advertisements in this game, only a card that says so, and nothing leaves the computer.
/// It can also play the days on which such a service has no video, or fails.
/// </summary>
public sealed class PracticeAds : Singleton<PracticeAds>, IAdsService
{
    /// <summary>Seconds of real time that an ad between screens takes: the game may stand still meanwhile.</summary>
    private const float Length = 1;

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
        // Another scene may open before it has ended.
        Run(Await(Wait.Until(() => !card.Node.IsAwake), () => ended(card.End)));
        seen?.Invoke(new AdImpression("practice", placement, "video", 0));
    }

    /// <summary>Between two screens there is nothing to see.</summary>
    public void ShowInterstitial(string placement, Action ended)
    {
        Log.Write($"Practice ad \"{placement}\": no advertisement is shown.");
        Run(Await(Wait.Real(Length), ended));
    }

    // The answer comes in the frame in which it ends: no tap and no key come in between.
    private static IEnumerator Await(Wait end, Action ended)
    {
        while (!end.IsOver) yield return Wait.EndOfFrame;
        ended();
    }
}
