namespace Zestova.Game.Settings;

/// <summary>In the first scene, after an update: coins, and gems for the levels won so far. The game's start goes on when it is closed.</summary>
[Template("Prefabs/PopupThanks")]
public sealed class ThanksUpdate : UIPopup
{
    private int _gemReward;

    protected override void OnClose()
    {
        UpdateNotices.Pay(Table.ThanksUpdate.Value.CoinReward, _gemReward);
        UpdateNotices.MarkSeen();
        Closed += UpdateNotices.GoOn;
        HidePopup();
    }

    protected override Node Build()
    {
        // Fixed here, so that what is paid is what was shown.
        _gemReward = UpdateNotices.GemReward;
        return UpdateNotices.MakeBoard(Texts.Of("ThankUpdate/Title"), Texts.Of("ThankUpdate/Content"),
            [(REWARD_TYPE.Coins, Table.ThanksUpdate.Value.CoinReward), (REWARD_TYPE.Gems, _gemReward)], Close);
    }
}
