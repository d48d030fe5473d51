namespace Zestova.Game.Settings;

/// <summary>In the first scene, after an update: coins, and gems for the levels won so far. The game's start goes on when it is closed.</summary>
[Template("Prefabs/PopupThanks")]
public sealed class ThanksUpdate : UIPopup
{
    private int _gemReward;

    public override void Close()
    {
        if (IsClosing) return;
        UpdateNotices.Pay(GameSetting.coinThanks, _gemReward);
        UpdateNotices.MarkSeen();
        Closed += UpdateNotices.GoOn;
        HidePopup();
    }

    protected override Node Build()
    {
        // Fixed here, so that what is paid is what was shown.
        ConnectDB.LoadThanksUpdate();
        _gemReward = UpdateNotices.GemReward;
        return UpdateNotices.MakeBoard(Texts.Of("ThankUpdate/Title"), Texts.Of("ThankUpdate/Content"),
            [(REWARD_TYPE.Coins, GameSetting.coinThanks), (REWARD_TYPE.Gems, _gemReward)], Close);
    }
}
