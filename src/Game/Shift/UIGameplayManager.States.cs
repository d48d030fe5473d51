namespace Zestova.Game.Shift;

/// <summary>Shifts for the workbench and the tests.</summary>
public sealed partial class UIGameplayManager
{
    [State]
    private static void AnyLevel() => ShiftRun.Load(1, 9, 1);

    [State("busy")]
    private static void Busy() => Busy(1, [4, 6], [4, 1], [3, 1], [5, 2]);

    [State("breakfast")]
    private static void Breakfast() => Busy(2, [5, 1, 7], [9, 4], [8], [10, 3, 1]);

    [State("seafood")]
    private static void Seafood() => Busy(3, [5, 1, 6], [7, 11], [3], [9, 4, 12]);

    [State("burgers")]
    private static void Burgers() => Busy(4, [5, 1, 8], [3, 10], [9], [4, 10, 7]);

    [State("bistro")]
    private static void Bistro() => Busy(5, [5, 1, 7], [9, 10], [2], [10, 4, 1]);

    [State("tapas")]
    private static void Tapas() => Busy(6, [5, 1, 8], [9, 11], [2], [12, 4, 6]);

    [State("tavern")]
    private static void Tavern() => Busy(7, [4, 1, 9], [8, 2], [3], [7, 6, 1]);

    [State("pizzeria")]
    private static void Pizzeria() => Busy(8, [7, 1, 12], [17, 21], [2], [19, 22, 13]);

    /// <summary>
    /// Everybody is here, everything cooks: as full as a shift gets. Guests also order what doesn't stand on the plates: so more dishes are seen.
    /// </summary>
    private static void Busy(int restaurant, params int[][] orders)
    {
        ShiftRun.Load(restaurant, GameSetting.LevelsOf(restaurant).Last, 3);
        KitchenStates.Busy(restaurant, alike: 3);
        // Nobody explains anything.
        App.Stage.Root.After(0, static () => TutorialManage.Instance?.Node.Destroy());
        GameSetting._infoCusLevel = orders.Index().ToDictionary(
            order => order.Index,
            order => new InfoCustomer { IDFood1 = order.Item[0], IDFood2 = order.Item.ElementAtOrDefault(1), IDFood3 = order.Item.ElementAtOrDefault(2) });
        (GameSetting.Max_Cus, GameSetting.TimeCreateCustomer, GameSetting.TIME_CUS) = (orders.Length, 1, 60);
        (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level) = (1, 84, Goals.Coins, 500, 0);
    }

    /// <summary>Guests come from the street, through doors that swing: the other of the two ways in that the content can choose.</summary>
    [State("street doors")]
    private static void StreetDoors()
    {
        Busy();
        GameSetting._modeMoveCus = ModeMove.MOVE_OUTDOOR;
    }

    /// <summary>A busy shift with a cook whose hands are quick: dishes fly, coins land, a combo grows.</summary>
    [State("serving")]
    private static void Serving()
    {
        Busy();
        App.Stage.Root.Every(0.7f, ServeSomebody, 12);
    }

    /// <summary>Somebody enjoys a cupcake.</summary>
    [State("cupcake")]
    private static void Cupcake()
    {
        Busy();
        DataManager.GetDataWorld(1).UnlockState = 16;
        DataManager.m_DataCurrency.Boost10 = 2;
        App.Stage.Root.After(12, static () => BoostGameplay.Instance?.UsingBoost10());
    }

    private static void ServeSomebody()
    {
        if (GameSetting.LstCustomerCreate.Find(static guest => guest.Phase == CustomerPhase.Waiting) is not { } guest) return;
        GameManage.Instance?.ServeCustomer(guest.ProductID[0], new Vector2(34, -182));
    }

    /// <summary>A combo that waits longer for its next dish.</summary>
    [State("easy combo")]
    private static void EasyCombo()
    {
        Serving();
        GameSetting.useBoost11 = true;
    }

    /// <summary>Boosters that a video has paid work for a while.</summary>
    [State("timed boosters")]
    private static void TimedBoosters()
    {
        Busy();
        GameSetting.isNofireTime = GameSetting.isUsingFaskcookTime = GameSetting.useBoost26Time = true;
    }

    [State("goal reached")]
    private static void GoalReached()
    {
        Serving();
        GameSetting.GOAL = 60;
    }

    /// <summary>Somebody asks how a dish is made.</summary>
    [State("recipe")]
    private static void Recipe()
    {
        Burgers();
        App.Stage.Root.After(14, static () => App.Stage.Input.Down(
            GameSetting.LstCustomerCreate.Find(static guest => guest.IndexLine == 1)!.StatusObj.LstImgProduct[0].StagePosition));
    }

    [State("last seconds")]
    private static void LastSeconds()
    {
        Busy();
        (GameSetting.CUS_NUM, GameSetting.Condition_Level) = (20, Goals.NoBin);
    }

    [State("broken rule")]
    private static void BrokenRule()
    {
        Busy();
        GameSetting.Condition_Level = Goals.NoBin;
        App.Stage.Root.After(12, static () => GameSetting.BrokenRules[Goals.NoBin] = true);
    }

    [State("likes")]
    private static void Likes()
    {
        Busy();
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.isHardLevel, GameSetting.TIME_CUS) = (Goals.Likes, 20, true, 16);
    }
}
