namespace Zestova.Game.Settings;

/// <summary>For players of an older game: gems for the levels they have reached. Nothing opens it by itself.</summary>
[Template("Prefabs/RewardNewGame")]
public sealed class RewardNewGame : UIPopup
{
    private int _gemReward;

    protected override void OnClose()
    {
        UpdateNotices.Pay(0, _gemReward);
        UpdateNotices.MarkSeen();
        Closed += UpdateNotices.GoOn;
        HidePopup();
    }

    protected override Node Build()
    {
        _gemReward = UpdateNotices.GemReward;
        return UpdateNotices.MakeBoard(Texts.Of("NewGame/Title"), Texts.Of("NewGame/Content"), [(REWARD_TYPE.Gems, _gemReward)], Close);
    }
}
