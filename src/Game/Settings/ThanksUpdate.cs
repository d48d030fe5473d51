namespace Zestova.Game.Settings;

/// <summary>Coins, and gems for the levels reached so far. Testers open it; after an update players see <see cref="ThankUpdateVersion"/>.</summary>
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
