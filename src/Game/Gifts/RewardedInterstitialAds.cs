namespace Zestova.Game.Gifts;

/// <summary>
/// Announces an ad that pays, with a few seconds to say no, and goes on with what the player lacked it for.
/// Nothing in the game offers one; testers can open it.
/// </summary>
[Template("Prefabs/RewardedInterstitialAds")]
public sealed class RewardedInterstitialAds : UIPopup
{
    private const int Seconds = 6;
    private const string Source = "RewaredIntertitialAds";

    private static (int ID, int Value) example = (2, 0);

    private readonly Label count = new("", Looks.Body, 500, 36);
    private int time = Seconds;

    /// <summary>Which of the seven offers it is: 1 to 4 beside upgrades, 5 after a win, 6 and 7 after a loss.</summary>
    public int ID { get; set; } = example.ID;

    /// <summary>What it pays.</summary>
    public int ValueReward { get; set; } = example.Value > 0 ? example.Value : Table.AdsIntertitialReward.Value.UpgradeCoin;

    private REWARD_TYPE Kind => ID switch { 3 or 4 => REWARD_TYPE.Gems, 6 => REWARD_TYPE.Heart, _ => REWARD_TYPE.Coins };

    /// <summary>The preference that counts today's.</summary>
    private string Counter => ID switch
    {
        5 => PlayerPrefKey.ADSINTER_GAMEWIN,
        6 => PlayerPrefKey.ADSINTER_GAMELOSE_RETRY,
        7 => PlayerPrefKey.ADSINTER_GAMELOSE_CLOSE,
        _ => PlayerPrefKey.ADSINTER_UPGRADE,
    };

    /// <summary>What the player couldn't do without it, if the screen for that is still open.</summary>
    private Action? Next => ID switch
    {
        1 => InfoUpgrade.Instance is { } upgrade ? upgrade.OnClickUpgradeButton : null,
        3 => ConvertCoinToGem.Instance is { } convert ? convert.OnUpgrade : null,
        6 => GameLost.Instance is { } lost ? lost.Replay : null,
        _ => null,
    };

    /// <summary>"No, thanks".</summary>
    public void ClickSkip()
    {
        MyFirebaseTracking.TrackClickSkipInterRew(ID);
        HidePopup();
    }

    protected override void OnClose() => ClickSkip();

    protected override Node Build() => Panel.Around(
        Texts.Of($"AdsInterstitialReward/AdsInter{ID}_Title"), null,
        new Column
        {
            Gap = 12,
            Children =
            {
                new RewardCell(Kind, ValueReward, 140),
                new Label(Texts.Of($"AdsInterstitialReward/AdsInter{ID}_Content", ValueReward), Looks.Body, 520, 72),
                count,
            },
        },
        new TextButton(Texts.Of("Button/No"), "blue", 240, 92, ClickSkip) { Sound = AudioManage.Closing });

    protected override void Enabled()
    {
        base.Enabled();
        MyFirebaseTracking.TrackShowPopupInterRew(ID);
        Every(1, CountDown, first: 0);
    }

    private void CountDown()
    {
        // Whoever has said no sees no ad.
        if (IsClosing) return;
        if (time-- > 0)
        {
            count.Text = $"{Texts.Of("AdsInterstitialReward/Video_Starting_In")}{Texts.Of("Sec", time)}";
            return;
        }
        HidePopup();
        if (!IronSourceController.Instance.ShowInterstitial(Reward, Source)) UIController.Instance.InitRewardedInterError();
    }

    /// <summary>It was seen: pays it.</summary>
    private void Reward()
    {
        MyFirebaseTracking.TrackCountAdsInterRewDismiss(ID);
        var paid = Rewards.Grant([(Kind, ValueReward)], Source);
        var next = Next;
        // A life counts where the level is played again at once.
        if (Kind != REWARD_TYPE.Heart || next is not null) DataUtils.SetInt(Counter, DataUtils.GetInt(Counter) + 1);
        MyFirebaseTracking.TrackAdsInterSuccess(ID);
        if (next is null) BoxReward2020.Show(paid);
        else next();
    }

    [State]
    private static void Example() => ConnectDB.LoadDataGame();

    [State("coins for an upgrade")]
    private static void Upgrade() => example = (1, 70);

    [State("gems for an upgrade")]
    private static void Converter() => example = (3, 2);

    [State("gems")]
    private static void Gems() => example = (4, 3);

    [State("life")]
    private static void Life() => example = (6, 1);
}

/// <summary>An ad that was announced didn't come.</summary>
[Template("Prefabs/RewardedInterError")]
public sealed class RewaredInterAdsError : UIPopup
{
    protected override Node Build() =>
        MessagePanel.Make(Texts.Of("Error/Title"), Texts.Of("Ads/None"), new Picture("ui/offline"), Close, MakeOk());
}
