namespace Zestova.Game.Gifts;

/// <summary>Announces an ad that pays, with a few seconds to say no. Only testers can open it.</summary>
[Template("Prefabs/RewardedInterstitialAds")]
public sealed class RewardedInterstitialAds : UIPopup
{
    private const int Seconds = 6, Usual = 2;

    private readonly Label count = new("", Looks.Body, 500, 36);
    private int time = Seconds;

    /// <summary>Which of the seven offers it is, and what it pays.</summary>
    public int ID { get; set; } = Usual;

    public int ValueReward { get; set; } = ConnectDB.TableRewardIntertitialAds_?.UpgradeCoin ?? 0;

    private REWARD_TYPE Kind => ID switch { 3 or 4 => REWARD_TYPE.Gems, 6 => REWARD_TYPE.Heart, _ => REWARD_TYPE.Coins };

    public override NamePopups GetNamePopup() => NamePopups.RewardedInterstitialAds;

    protected override Node Build() => Panel.Around(
        Texts.Of($"AdsInterstitialReward/AdsInter{ID}_Title"), null,
        new Column { Gap = 12, Children = { new RewardCell(Kind, ValueReward, 140), new Label(Texts.Of($"AdsInterstitialReward/AdsInter{ID}_Content", ValueReward), Looks.Body, 520, 72), count } },
        new TextButton(Texts.Of("Button/No"), "blue", 240, 92, Close));

    protected override void Enabled()
    {
        base.Enabled();
        Every(1, CountDown, first: 0);
    }

    private void CountDown()
    {
        if (IsClosing) return;
        count.Text = $"{Texts.Of("AdsInterstitialReward/Video_Starting_In")}{time}s...";
        if (time-- > 0) return;
        // Paid when it has been seen: the ad closes by itself.
        HidePopup();
        IronSourceController.Instance.ShowInterstitial(() => BoxReward2020.Show(Rewards.Grant([(Kind, ValueReward)], "RewaredIntertitialAds")), "RewardedInterstitial");
    }
}

/// <summary>An ad that was announced didn't come.</summary>
[Template("Prefabs/RewardedInterError")]
public sealed class RewaredInterAdsError : UIPopup
{
    public override NamePopups GetNamePopup() => NamePopups.RewaredInterAdsError;

    protected override Node Build() =>
        MessagePanel.Make(Texts.Of("Error/Title"), Texts.Of("Ads/None"), new Picture("ui/offline"), Close, new TextButton(Texts.Of("OK"), "green", 220, 92, Close));
}
