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
            case 7:
                Call("shop");
                break;
            case 9 or 10 or 20:
                Call("video");
                break;
            default:
                if (ManageLevel.Instance is not { } path) break;
                path.isAutoShowLevel = true;
                path.AutoShowLevelKey();
                break;
        }
    }

    /// <summary>The map's button behind which it can be done hops as soon as it is back on the screen. Where there are no videos, the store has some.</summary>
    private static void Call(string name)
    {
        if ((ButtonMap.Instance?.Find(name) ?? ButtonMap.Instance?.Find("shop")) is not RoundButton button) return;
        foreach (var hop in (ReadOnlySpan<float>)[0.7f, 1.5f, 2.3f]) button.After(hop, button.Call);
    }
}
