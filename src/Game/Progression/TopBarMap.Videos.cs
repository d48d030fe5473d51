namespace Zestova.Game.Progression;

/// <summary>Videos that the map pays for: free coins under the coin counter, and the bubbles and gifts that float about.</summary>
public sealed partial class TopBarMap
{
    private readonly Button objWatchAds = new("map/button-clock", static () => UIController.Instance.InitFreeCoins()) { Y = -38, Sound = AudioManage.Opening };

    /// <summary>
    /// Shows the map's next video and pays what was promised for it. One count a day holds for all that the map offers this way.
    /// </summary>
    /// <param name="seen">Called when it was watched to its end.</param>
    /// <param name="place">The place for the ads service, and <paramref name="logged"/> in the publisher's log.</param>
    /// <param name="show">Shows what was paid, where the usual box doesn't.</param>
    public static void WatchMapVideo(
        Prize prize, Action? seen = null, string place = "TopBarMap", string logged = "Reward_ButtonAds_onMap",
        Action<IReadOnlyList<Prize>>? show = null)
    {
        if (FreeVideos.MapVideosLeft == 0) return;
        AllAdsController.Watch(place, logged, () =>
        {
            var paid = Rewards.Grant([prize], "Reward_Ads");
            GameSetting.WatchAds++;
            // A part of the save's form: the game itself doesn't ask.
            if (FreeVideos.MapVideosLeft == 0) new Deadline(PlayerPrefKey.FREE_GIFTS_REST, TimeOf.Local).Start();
            GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
            MyFirebaseTracking.TrackAdsMap();
            Deeds.Count(Deed.WatchGiftVideo);
            // What offered it leaves first: another bubble takes its place.
            seen?.Invoke();
            EventDispatcher.Instance.Dispatch(EventName.ClickAdsButton);
            if (show is null) BoxReward2020.Show(paid);
            else show(paid);
        });
    }

    private void PlaceFreeCoins()
    {
        var words = new Label($"+{VideoOffer.FreeCoins.Reward}", Looks.Plate, 50, 24) { Hugs = true };
        objWatchAds.Children.Add(new Row { Gap = 4, Children = { new Picture("ui/video", 24, 24), words } });
        coin.Children.Add(objWatchAds);
        coin.Follow(static () => VideoOffer.FreeCoins.IsOpen, isOpen => objWatchAds.IsActive = isOpen);
    }
}
