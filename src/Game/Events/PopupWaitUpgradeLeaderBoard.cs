namespace Zestova.Game.Events;

/// <summary>The tournament has just ended, and the places aren't known yet.</summary>
[Template("Prefab/PopupWaitUpdateLeaderBoard")]
public sealed class PopupWaitUpgradeLeaderBoard : UIPopup
{
    protected override Node Build() => MessagePanel.Make(
        Texts.Of("FoodTournament/Title"), Texts.Of("FoodTournament/Wait"), new Picture("festive/tournament-cup", 150, 157), Close, new TextButton(Texts.Of("OK"), "green", 220, 92, Close));
}
