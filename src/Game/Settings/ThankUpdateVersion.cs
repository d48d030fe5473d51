namespace Zestova.Game.Settings;

/// <summary>On the map, once after each update: thanks, the news and a small gift.</summary>
[Template("Prefabs/ThankUpdate")]
public sealed class ThankUpdateVersion : UIPopup
{
    private bool isClaimed;

    public static ThankUpdateVersion? Instance => Newest<ThankUpdateVersion>();

    private static TableThanksUpdate Gift => Table.ThanksUpdate.Value;

    protected override void OnClose()
    {
        if (isClaimed) return;
        isClaimed = true;
        UpdateNotices.MarkSeen();
        UpdateNotices.Pay(Gift.CoinReward, Gift.GemReward);
        BG.FindFirst<TextButton>()!.FadeTo(0, 0.2f).RealTime();
        OnItsWay.Add(Node, (REWARD_TYPE.Coins, Gift.CoinReward), (REWARD_TYPE.Gems, Gift.GemReward));
        foreach (var cell in BG.FindAll<ItemRewardPopup>()) cell.Fly();
        this.InvokeSafe(HidePopup, 1);
    }

    protected override Counters Above => (Gift.CoinReward > 0 ? Counters.Coins : 0) | (Gift.GemReward > 0 ? Counters.Gems : 0) | Counters.Lives;

    protected override Node Build() => UpdateNotices.MakeBoard(Texts.Of("ThankUpdate/Title"), UpdateNotices.News,
        [(REWARD_TYPE.Coins, Gift.CoinReward), (REWARD_TYPE.Gems, Gift.GemReward)], Close);
}
