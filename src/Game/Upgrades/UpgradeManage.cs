namespace Zestova.Game.Upgrades;

/// <summary>The upgrades, for testers. After a win they lead on to the map: there is nothing else to go back to.</summary>
public static class UpgradeManage
{
    public static void ShowUpgrade() => UIController.Instance.OnShowUpgrade();

    public static void HideUpgrade()
    {
        if (GameManage.Phase == ShiftPhase.Won) UIGameplayManager.Instance?.Loading();
        else PopupUpgrade.Instance?.Close();
    }
}
