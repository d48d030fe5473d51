namespace Zestova.Game.Gifts;

/// <summary>What all free gifts for a video share, and the map's button for them.</summary>
public static class FreeVideos
{
    /// <summary>Videos that the map still pays for today: bubbles and the doubled gift share them.</summary>
    public static int MapVideosLeft => Math.Max(0, GameSetting.MaxWatchAds - GameSetting.WatchAds);

    /// <summary>Gifts that can be had at once.</summary>
    public static int Waiting => VideoLadder.IsOpen ? 1 : MapVideosLeft;

    /// <summary>The button leads to the day's ladder; while that rests, to a small gift that a video doubles.</summary>
    public static void Open()
    {
        if (VideoLadder.IsOpen || MapVideosLeft == 0) UIController.Instance.InitPopupWatchAds();
        else UIController.Instance.InitWatchVideo();
    }

    /// <summary>An ad between two screens when an offer was closed without a video; once for each offer and run.</summary>
    public static void AskForAd(string place, ref bool wasShown)
    {
        if (wasShown || !GameSetting.isWatchAds) return;
        GameSetting.isWatchAds = false;
        wasShown = true;
        GameSetting.showAdsInterOnFeature(place);
    }
}
