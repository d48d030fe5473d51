namespace Zestova.Game.Daily;

/// <summary>Leads from a task to the place where it can be done.</summary>
public static class TaskWay
{
    public static void Go(int task)
    {
        switch (task)
        {
            case 5 or 6:
                UIController.Instance.OnShowUpgradeRes(GameSetting.RestaurantOf(GameSetting.IDWorldMap, GameData.OnGetLevel(0)));
                break;
            case 11 or 12:
                UIController.Instance.InitPopupSpinWheel();
                break;
            case 29 or 30:
                AreaDoor.Open();
                break;
            // These are done on the map itself, behind one of its buttons.
            case 7 or 9 or 10 or 20 or 31 or 32:
                break;
            default:
                if (ManageLevel.Instance is not { } path) break;
                path.isAutoShowLevel = true;
                path.AutoShowLevelKey();
                break;
        }
    }
}
