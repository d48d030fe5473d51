namespace Zestova.Game.Settings;

/// <summary>On the map, once after each update: thanks, the news and a small gift.</summary>
[Template("Prefabs/ThankUpdate")]
public sealed class ThankUpdateVersion : UIPopup
{
    private static ThankUpdateVersion? instance;
    private bool isClaimed;

    public static ThankUpdateVersion? Instance => instance.Alive();

    public override void Close()
    {
        if (isClaimed) return;
        isClaimed = true;
        UpdateNotices.MarkSeen();
        UpdateNotices.Pay(GameSetting.coinThanks, GameSetting.gemThanks);
        BG.FindFirst<TextButton>()!.FadeTo(0, 0.2f).RealTime();
        OnItsWay.Add(Node, (REWARD_TYPE.Coins, GameSetting.coinThanks), (REWARD_TYPE.Gems, GameSetting.gemThanks));
        foreach (var cell in BG.FindAll<ItemRewardPopup>()) cell.Fly();
        this.InvokeSafe(HidePopup, 1);
    }

    protected override Counters Above => (GameSetting.coinThanks > 0 ? Counters.Coins : 0) | (GameSetting.gemThanks > 0 ? Counters.Gems : 0) | Counters.Lives;

    protected override Node Build()
    {
        ConnectDB.LoadThanksUpdate();
        return UpdateNotices.MakeBoard(Texts.Of("ThankUpdate/Title"), UpdateNotices.News,
            [(REWARD_TYPE.Coins, GameSetting.coinThanks), (REWARD_TYPE.Gems, GameSetting.gemThanks)], Close);
    }

    protected override void Enabled()
    {
        instance = this;
        base.Enabled();
    }
}
