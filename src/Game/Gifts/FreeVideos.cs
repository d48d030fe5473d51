namespace Zestova.Game.Gifts;

/// <summary>What all free gifts for a video share, and the map's button for them.</summary>
public static class FreeVideos
{
    /// <summary>Videos that the map still pays for today: bubbles and the doubled gift share them.</summary>
    public static int MapVideosLeft => Math.Max(0, Table.Ads.Value.VideoAds - GameSetting.WatchAds);

    /// <summary>Small gifts that are left today: as many as there are videos, but they cost none.</summary>
    public static int GiftsLeft => Math.Max(0, Table.Ads.Value.VideoAds - DataUtils.GetInt(PlayerPrefKey.FREE_GIFTS));

    /// <summary>
    /// What the map's button brings now: the ladder's next gift, a small one, or the time until there is one again.
    /// Small ones come with the player's day.
    /// </summary>
    public static (string? Icon, string Text) Next => VideoLadder.IsOpen ? Of(VideoLadder.Steps[VideoLadder.Paid])
        : GiftsLeft > 0 ? (null, Texts.Of("Free")) : (null, TimeText.Left(new[] { VideoLadder.NextIn, TimeUtils.TodayLeft }.Min()));

    /// <summary>The button leads to the day's ladder; while that rests, to a small gift that a video doubles.</summary>
    public static void Open()
    {
        if (VideoLadder.IsOpen || GiftsLeft == 0) UIController.Instance.InitPopupWatchAds();
        else UIController.Instance.InitWatchVideo();
    }

    /// <summary>A small gift was taken.</summary>
    internal static void CountGift() => DataUtils.SetInt(PlayerPrefKey.FREE_GIFTS, DataUtils.GetInt(PlayerPrefKey.FREE_GIFTS) + 1);

    private static (string?, string) Of(Prize prize) => (RewardCell.Icon(prize.Kind), RewardCell.Amount(prize.Kind, prize.Amount));
}
