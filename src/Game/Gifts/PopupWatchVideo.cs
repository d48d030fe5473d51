namespace Zestova.Game.Gifts;

/// <summary>A small gift to take at once, or to double by one of the map's videos.</summary>
[Template("Prefabs/PopupRewardVideo")]
public sealed class PopupWatchVideo : UIPopup
{
    private Prize gift;
    private bool Click_claim_auto;

    protected override Counters Above => Counters.Coins | Counters.Gems;

    /// <summary>Closing takes the gift as it is: nobody loses it.</summary>
    public override void Close() => Claim(gift.Amount);

    protected override void Enabled()
    {
        base.Enabled();
        AudioManage.instance.PlayCongrat();
    }

    protected override Node Build()
    {
        ConnectDB.LoadRewardWatchAdsRate();
        var drawn = Lots.Draw(ConnectDB.Rows<TableSmallGift>("SmallGift").Values, static row => row.Percent, App.Random.Next(100)) ?? new();
        var isGems = App.Random.Next(100) < GameSetting.PercentGemAds;
        gift = isGems ? (REWARD_TYPE.Gems, Math.Max(1, drawn.Gems)) : (REWARD_TYPE.Coins, Math.Max(1, drawn.Coins));
        return Panel.Around(
            Texts.Of("RewardBox/Title"), Close, new RewardCell(gift.Kind, gift.Amount, 170),
            new TextButton(Texts.Of("Clam"), "green", 240, 96, Close),
            FreeVideos.MapVideosLeft > 0 ? new TextButton("x2", "yellow", 220, 96, Double, "ui/video") : null);
    }

    private void Double() => TopBarMap.WatchMapVideo((gift.Kind, 2 * gift.Amount), () =>
    {
        Click_claim_auto = true;
        FreeVideos.CountGift();
        HidePopup();
    }, "PopupWatchVideo", "Reward_PopupWatchVideo");

    private void Claim(int amount)
    {
        if (Click_claim_auto || IsClosing) return;
        Click_claim_auto = true;
        FreeVideos.CountGift();
        HidePopup();
        BoxReward2020.Show(Rewards.Grant([(gift.Kind, amount)], "Reward_Ads"));
    }

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
