namespace Zestova.Game.Shell;

/// <summary>On the map, once after each update: thanks, the news and a small gift.</summary>
[Template("Prefabs/ThankUpdate")]
public sealed class ThankUpdateVersion : UIPopup
{
    private static ThankUpdateVersion? instance;

    public static ThankUpdateVersion? Instance => instance.Alive();

    public override void Close()
    {
        if (IsClosing) return;
        UpdateNotices.MarkSeen();
        UpdateNotices.Pay(GameSetting.coinThanks, GameSetting.gemThanks);
        HidePopup();
    }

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
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
    }

    protected override void Disabled()
    {
        base.Disabled();
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
    }
}
