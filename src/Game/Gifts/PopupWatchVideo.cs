namespace Zestova.Game.Gifts;

/// <summary>A small gift to take at once, or to double by one of the map's videos.</summary>
[Template("Prefabs/PopupRewardVideo")]
public sealed class PopupWatchVideo : UIPopup
{
    private const float TimeToSeeIt = 0.75f;

    private Prize gift;
    private ItemRewardPopup cell = null!;
    private bool Click_claim_auto;

    protected override Counters Above => Counters.Coins | Counters.Gems;

    /// <summary>Closing takes the gift as it is: nobody loses it. It flies to where it is counted.</summary>
    public override void Close()
    {
        if (Click_claim_auto) return;
        Click_claim_auto = true;
        FreeVideos.CountGift();
        MiniTopbar.Await(Rewards.Grant([gift], "Reward_Ads"));
        Node.AddChild(new Blocker { Stretch = Edges.None });
        cell.Fly();
        BG.FadeTo(0, 0.3f).RealTime();
        imgBlack.FadeTo(0, 0.3f).RealTime();
        this.InvokeSafe(HidePopup, TimeToSeeIt);
    }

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
        cell = new ItemRewardPopup(gift.Kind, gift.Amount, 170);
        return Panel.Around(
            Texts.Of("RewardBox/Title"), Close, cell,
            new TextButton(Texts.Of("Clam"), "green", 240, 96, Close),
            FreeVideos.MapVideosLeft > 0 ? new TextButton("x2", "yellow", 220, 96, Double, "ui/video") : null);
    }

    private void Double() => TopBarMap.WatchMapVideo((gift.Kind, 2 * gift.Amount), () =>
    {
        Click_claim_auto = true;
        FreeVideos.CountGift();
        HidePopup();
    }, "PopupWatchVideo", "Reward_PopupWatchVideo");

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
