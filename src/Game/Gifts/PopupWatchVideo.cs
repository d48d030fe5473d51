namespace Zestova.Game.Gifts;

/// <summary>A small gift to take at once, or to double by one of the map's videos: then it opens once more, with twice as much.</summary>
[Template("Prefabs/PopupRewardVideo")]
public sealed class PopupWatchVideo : UIPopup
{
    private const float DoubledStays = 10;

    private static Prize? example;

    // What the video has paid.
    private Prize? doubled = example;
    private Prize gift;
    private ItemRewardPopup cell = null!;
    private bool Click_claim_auto;

    protected override Counters Above => Counters.Coins | Counters.Gems;

    /// <summary>Closing takes the gift as it is: nobody loses it. It flies to where it is counted.</summary>
    protected override void OnClose()
    {
        if (Click_claim_auto) return;
        Click_claim_auto = true;
        if (doubled is null)
        {
            FreeVideos.CountGift();
            OnItsWay.Add(Node, Rewards.Grant([gift], "Reward_Ads"));
        }
        // Single gems, and not the heap.
        var face = cell.AddChild(new Picture(RewardCell.Icon(gift.Kind), 92, 92) { Position = cell.Face.Position, Opacity = 0 });
        cell.FadeTo(0, 0.2f).RealTime();
        var counter = ItemRewardPopup.GetPosEnd(gift.Kind);
        ItemRewardPopup.FlyCopy(face, gift.Kind, () =>
        {
            if (counter.Alive() is { } place) EffectController.Instance.RunEffect(place, EffectName.EffectCollectCoin);
        }, echoes: 2);
        FadeAndHide();
    }

    protected override void Enabled()
    {
        if (doubled is { } paid) OnItsWay.Add(Node, paid);
        base.Enabled();
        AudioManage.instance.PlayCongrat();
        if (doubled is not null) this.InvokeSafe(Close, DoubledStays);
    }

    protected override Node Build()
    {
        gift = doubled ?? RandomGift();
        cell = new ItemRewardPopup(gift.Kind, gift.Amount, 170);
        // The better the gift, the more gems lie there.
        if (gift is { Kind: REWARD_TYPE.Gems, Amount: > 1 })
        {
            cell.Face.Source = gift.Amount == 2 ? "ui/gems-two" : "ui/gems-1";
            cell.Face.Within(180, 130);
        }
        return Panel.Around(
            Texts.Of("RewardBox/Title"), Close, cell,
            doubled is null && FreeVideos.MapVideosLeft > 0 ? new TextButton("x2", "yellow", 220, 96, Double, "ui/video") : null,
            new TextButton(Texts.Of("Clam"), "green", 240, 96, Close));
    }

    private static Prize RandomGift()
    {
        var drawn = Lots.Draw(Table.SmallGift.Value.Values, static row => row.Percent, App.Random.Next(100)) ?? new();
        var isGems = App.Random.Next(100) < ConnectDB.MapVideo.percent1;
        return isGems ? (REWARD_TYPE.Gems, Math.Max(1, drawn.Gems)) : (REWARD_TYPE.Coins, Math.Max(1, drawn.Coins));
    }

    private void Double() => TopBarMap.WatchMapVideo((gift.Kind, 2 * gift.Amount), () =>
    {
        Click_claim_auto = true;
        FreeVideos.CountGift();
        HidePopup();
    }, "PopupWatchVideo", "Reward_PopupWatchVideo", static paid =>
        Templates.Create<PopupWatchVideo>("Prefabs/PopupRewardVideo", UIController.Instance.Node, popup => popup.doubled = paid[0]));

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;

    [State("two gems")]
    private static void TwoGems() => example = (REWARD_TYPE.Gems, 2);

    [State("many gems")]
    private static void ManyGems() => example = (REWARD_TYPE.Gems, 6);

    [State("doubled")]
    private static void Doubled() => example = (REWARD_TYPE.Coins, 100);
}
