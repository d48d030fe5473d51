namespace Zestova.Game.Decoration;

/// <summary>A gift for a video, a few times a day in both areas together: coins, gems, or a while of infinite lives.</summary>
public static class GardenGift
{
    private static AdsDecoMission Rules => Table.AdsDecoMission.Value[0];

    public static bool IsThere => DataManager.m_DataDecorate.NumAdsDecoMissionWatched < Rules.NumAds && Rules.Prizes.Length > 0;

    /// <summary>For the inbox.</summary>
    public static Node MakeRow(float width) => new InfoRow("festive/box-2", Texts.Of("Decorate/Gift"), width, 128, MakeButton(204, 80));

    /// <summary>For the to-do list.</summary>
    public static Node MakeCard() => new Node("Gift")
    {
        Size = new Vector2(332, 300),
        Children =
        {
            new Picture("ui/row-on", 332, 300),
            new Picture("festive/box-2") { Y = 64 },
            new Label(Texts.Of("Decorate/Gift"), Looks.Body with { Size = 25 }, 290, 56) { Y = -42 },
            MakeButton(230, 70).At(Spot.Center, 0, -106),
        },
    };

    private static TextButton MakeButton(float width, float height)
    {
        var button = new TextButton(Texts.Of("Free"), "yellow", width, height, Watch, "ui/video");
        button.Follow(static () => IsThere, isThere => button.IsEnabled = isThere);
        return button;
    }

    private static void Watch()
    {
        if (!CardFlight.IsFlying) AllAdsController.Watch("Decorate_Mission", "RewardAds_Decorate_mission", Pay);
    }

    private static void Pay()
    {
        if (!IsThere) return;
        DataManager.m_DataDecorate.NumAdsDecoMissionWatched++;
        Deeds.Count(Deed.WatchGiftVideo);
        MyFirebaseTracking.TrackAdsDecorate();
        var gifts = Rules.Prizes;
        BoxReward2020.Show(Rewards.Grant([gifts[App.Random.Next(gifts.Length)]], "Reward_Ads_Decomission"));
    }
}
