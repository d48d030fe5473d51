namespace Zestova.Game.Shift;

/// <summary>Screens that others open by these names; in the game the one before opens each.</summary>
public sealed partial class UIGameplayManager
{
    public void onShowWarningPause() => Show("UI/Gameplay/WarningPause");

    public void onShowWarningLose() => Show("UI/Gameplay/WarningReply");

    public void onShowRate() => Show("UI/Gameplay/Rate");

    public void OnInitNoInternet() => UIController.Instance.InitUINoInternetEvent();
}
