namespace Zestova.Game.Gifts;

/// <summary>"Watch a video for so much?": one question, one picture, one button.</summary>
public abstract class PaidVideo(VideoOffer video, REWARD_TYPE kind, string question, RewardSource source) : UIPopup
{
    protected override Counters Above => Counters.Coins | Counters.Gems;

    protected override Node Build() => Panel.Around(
        Texts.Of("ButtonWatchAds/Title"), Close,
        new Column
        {
            Gap = 14,
            Children =
            {
                new Picture(RewardCell.Icon(kind)).Within(140, 140),
                new Label(Texts.Of(question, video.Reward), Looks.Body with { Size = 28 }, 520, 76),
            },
        },
        new TextButton($"+{video.Reward}", "yellow", 280, 100, Watch, "ui/video"));

    protected virtual void Paid() { }

    private void Watch() => video.Watch(amount =>
    {
        Deeds.Count(Deed.WatchGiftVideo);
        Paid();
        HidePopup();
        BoxReward2020.Show(Rewards.Grant([(kind, amount)], source));
    });
}

/// <summary>Gems for a video: after a visit to the store, a few times a day.</summary>
[Template("Prefabs/IAPAds")]
public sealed class IAPAds() : PaidVideo(VideoOffer.FreeGems, REWARD_TYPE.Gems, "Shop17", new("IAPAds") { Item = "Reward_IAPAds" })
{
    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAds, "Ads inter iapAds");
    }

    protected override void Paid() => GameSetting.AttributionLogEvent("reward_ads_diamonds");
}

/// <summary>Coins for a video, from the button under the map's coins.</summary>
[Template("Prefabs/FreeCoins")]
public sealed class FreeCoins() : PaidVideo(
    VideoOffer.FreeCoins, REWARD_TYPE.Coins, "WatchAds1",
    new("Free_Coins_Ads") { Item = $"Map_{GameSetting.IDWorldMap}", Detail = "" })
{
    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapFreeCoin, "Ads inter FreeCoin");
    }

    protected override void Paid()
    {
        GameSetting.AttributionLogEvent("reward_ads_coins");
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsTopbarCoin();
    }
}
