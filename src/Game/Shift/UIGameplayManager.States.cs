namespace Zestova.Game.Shift;

/// <summary>Shifts for the workbench and the tests.</summary>
public sealed partial class UIGameplayManager
{
    [State]
    private static void AnyLevel() => ShiftRun.Load(1, 9, 1);

    /// <summary>Everybody is here, everything cooks: as full as a shift gets.</summary>
    [State("busy")]
    private static void Busy()
    {
        ShiftRun.Load(1, 15, 3);
        KitchenStates.Busy(1, 3, 5, 4, 2);
        int[][] orders = [[4, 6], [4, 1], [3, 1], [5, 2]];
        GameSetting._infoCusLevel = orders.Index().ToDictionary(order => order.Index, order => new InfoCustomer { IDFood1 = order.Item[0], IDFood2 = order.Item[1] });
        (GameSetting.Max_Cus, GameSetting.TimeCreateCustomer, GameSetting.TIME_CUS) = (orders.Length, 1, 60);
        (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level) = (1, 84, 1, 500, 1);
    }

    /// <summary>The same, with a cook whose hands are quick: dishes fly, coins land, a combo grows.</summary>
    [State("serving")]
    private static void Serving()
    {
        Busy();
        App.Stage.Root.Every(0.7f, ServeSomebody, 12);
    }

    private static void ServeSomebody()
    {
        if (GameSetting.LstCustomerCreate.Find(static guest => guest is { isOrder: true, ProductID.Count: > 0 }) is not { } guest) return;
        GameManage.Instance?.ServeCustomer(guest.ProductID[0], new Vector2(34, -182), null, null, true, true, true, null);
    }

    [State("broken rule")]
    private static void BrokenRule()
    {
        Busy();
        App.Stage.Root.After(12, static () => GameSetting.isItemRecebin = true);
    }

    [State("likes")]
    private static void Likes()
    {
        Busy();
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level, GameSetting.isHardLevel) = (3, 20, 0, true);
    }
}
