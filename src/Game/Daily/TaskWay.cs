namespace Zestova.Game.Daily;

/// <summary>Leads from a task to the place where it can be done.</summary>
public static class TaskWay
{
    public static void Go(int task)
    {
        switch (DailyTasks.DeedOf(task))
        {
            case Deed.SpendCoinsOnUpgrades or Deed.BuyUpgrade:
                UIController.Instance.OnShowUpgradeRes(GameSetting.RestaurantOf(GameSetting.IDWorldMap, GameData.OnGetLevel(0)));
                break;
            case Deed.SpinWheel or Deed.WinFromSpinOrVideo:
                UIController.Instance.InitPopupSpinWheel();
                break;
            case Deed.BuildDecoration:
                AreaDoor.Open();
                break;
            case Deed.SpendGems:
                Call("shop");
                break;
            case Deed.WatchGiftVideo or Deed.GetGems:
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
