namespace Zestova.Game.Ads;

/// <summary>How a rewarded video ended.</summary>
public enum AdEnd { Rewarded, ClosedEarly, Failed }

/// <summary>An ad that was seen, and the dollars it earned.</summary>
public sealed record AdImpression(string Network, string Unit, string Instance, double Revenue);

/// <summary>A service that shows advertisements over the game. Each show ends with one call.</summary>
public interface IAdsService
{
    /// <summary>What reports call it.</summary>
    string Name { get; }

    bool IsRewardedVideoAvailable { get; }

    bool IsInterstitialReady { get; }

    /// <summary>Whether the player sees anything when an ad comes between two screens.</summary>
    bool HasInterstitials { get; }

    /// <param name="hasConsent">The player agreed to ads that know them.</param>
    /// <param name="seen">Hears of every ad that was seen.</param>
    void Start(bool hasConsent, Action<AdImpression> seen);

    void ShowRewardedVideo(string placement, Action<AdEnd> ended);

    void ShowInterstitial(string placement, Action ended);
}
