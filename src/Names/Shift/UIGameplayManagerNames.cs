namespace Zestova.Game.Shift;

/// <summary>Screens of a shift: in the game the one before opens each.</summary>
public static class UIGameplayManagerNames
{
    extension(UIGameplayManager manager)
    {
        public void onShowWarningPause() => manager.Show("UI/Gameplay/WarningPause");

        public void onShowWarningLose() => manager.Show("UI/Gameplay/WarningReply");

        public void onShowRate() => manager.Show("UI/Gameplay/Rate");

        public void OnInitNoInternet() => UIController.Instance.InitUINoInternetEvent();
    }
}
