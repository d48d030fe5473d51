namespace Zestova.Game.Tests.Shift;

/// <summary>Base of tests that play a shift in the donut shop, with every dish unlocked and whoever they want to come.</summary>
public abstract class ShiftTest : GameTest
{
    protected static GameManage Manage => GameManage.Instance!;

    protected ShiftRun Shift { get; private set; } = null!;

    /// <summary>Opens a shift. A customer comes each second and waits for 40; nobody tips, unless <paramref name="prepare"/> says otherwise.</summary>
    /// <param name="orders">What they want: "1 2, 3" is juice and a donut for the first, a chocolate donut for the second.</param>
    /// <param name="hasTutorials">Whether the chef explains what is new.</param>
    protected void Open(string orders, Action? prepare = null, bool hasTutorials = false)
    {
        ConnectDB.LoadDataGame();
        KitchenStates.Prepare(1);
        foreach (var order in orders.Split(','))
        {
            var dishes = order.Trim().Split(' ').Select(int.Parse).Append(0).Append(0).ToArray();
            GameSetting._infoCusLevel[GameSetting._infoCusLevel.Count] = new InfoCustomer { IDFood1 = dishes[0], IDFood2 = dishes[1], IDFood3 = dishes[2] };
        }
        GameSetting.Max_Cus = GameSetting.CUS_NUM = GameSetting._infoCusLevel.Count;
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer, GameSetting.Time_Combo) =
            (Goals.Coins, 9999, 40, 1, 5);
        prepare?.Invoke();
        Shift = ShiftRun.Start(hasTutorials);
    }

    /// <summary>Waits until so many sit at the bar, and returns them from the first who came on.</summary>
    protected CustomerObject[] Seat(int count)
    {
        Until(() => Shift.Customers.Count(customer => customer.IsSeated) >= count);
        return [.. Shift.Customers.Where(customer => customer.IsSeated)];
    }

    protected void Wait(float seconds)
    {
        for (var tenths = MathF.Round(seconds * 10); tenths > 0; tenths--) Shift.Step(0.1f);
    }

    /// <summary>Offers a dish to everybody. False when nobody wants it.</summary>
    protected bool Serve(int dish)
    {
        Manage.ServeCustomer(dish, default);
        Shift.Step(0.02f);
        return Manage.isServer;
    }
}
