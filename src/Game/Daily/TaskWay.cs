namespace Zestova.Game.Daily;

/// <summary>Leads from a task to the place where it can be done.</summary>
public static class TaskWay
{
    public static void Go(int task)
    {
        switch (DailyTasks.DeedOf(task))
        {
            case Deed.SpendCoinsOnUpgrades or Deed.BuyUpgrade:
                if (Gates.NewestRestaurant(GameSetting.IDWorldMap) is > 0 and var newest) UIController.Instance.OnShowUpgradeRes(newest);
                else UIController.Instance.InitPopupInfoRes(GameSetting.RestaurantOf(GameSetting.IDWorldMap, 1));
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
            case var deed when LevelFor(deed) is > 0 and var level:
                ManageLevel.Instance?.ReShowLevel(level);
                break;
            case var deed:
                PlayOn(deed);
                break;
        }
    }

    private static void PlayOn(Deed deed)
    {
        if (ManageLevel.Instance is not { } path) return;
        path.isAutoShowLevel = true;
        var world = GameSetting.IDWorldMap;
        // A complete world has stars at most: keys, cards and new places are in the next one.
        var isDoneHere = deed is not (Deed.WinKey or Deed.WinCard or Deed.OpenRestaurant or Deed.OpenPlace) && NextJob.Find() > 0;
        if (!Gates.IsComplete(world)) path.AutoShowLevelKey();
        else if (!isDoneHere && (Gates.IsWorldDone(world) || ItemSeparateWorld.IsOpen(world + 1))) EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        else NextJob.Go();
    }

    /// <summary>The newest open level whose next star does what not every level does; 0 when there is none, or any will do.</summary>
    internal static int LevelFor(Deed deed)
    {
        var world = GameSetting.IDWorldMap;
        for (var level = GameData.OnGetLevel(world); level > 0; level--)
        {
            var star = DataManager.GetLevelStage(world, level) + 1;
            if (star <= 3 && level != Gates.Next(world)?.Level && IsDoneBy(deed, world, level, star)) return level;
        }
        return 0;
    }

    private static bool IsDoneBy(Deed deed, int world, int level, int star) => deed switch
    {
        Deed.CollectLikes => ConnectDB.GoalOf(GameSetting.RestaurantOf(world, level), level, star) == LEVEL_TYPE.LIKE,
        Deed.WinCard => star == ConnectDB.GetCardLevel(level, world),
        Deed.WinKey => star == ConnectDB.GetKeyLevel(level, world),
        Deed.WinThirdStar => star == 3,
        _ => false,
    };

    /// <summary>The map's button behind which it can be done hops as soon as it is back on the screen. Where there are no videos, the store has some.</summary>
    private static void Call(string name)
    {
        if ((ButtonMap.Instance?.Find(name) ?? ButtonMap.Instance?.Find("shop")) is not RoundButton button) return;
        foreach (var hop in (ReadOnlySpan<float>)[0.7f, 1.5f, 2.3f]) button.After(hop, button.Call);
    }
}
