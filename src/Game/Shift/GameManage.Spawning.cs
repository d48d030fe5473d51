namespace Zestova.Game.Shift;

/// <summary>Who comes: one customer after the other, as the level's table has them, and never more than there are places at the bar.</summary>
public sealed partial class GameManage
{
    /// <summary>In the last seconds of a level on the clock nobody comes any more.</summary>
    private const int LastSeconds = 5;

    private int Cus_Index;

    // Ticks: gathered for the next customer, and needed.
    private int time, _timeCreateCus;

    /// <summary>How many have come.</summary>
    public int IndexCustomerWait { get; private set; }

    /// <summary>The row of the level's table that the last customer's order came from, from 1 on.</summary>
    public int CountCusTus { get; private set; }

    /// <summary>How many are here.</summary>
    public int CountCusInit { get; set; }

    /// <summary>In a level of so many customers: those still to come.</summary>
    public int CusNum_Level { get; set; }

    /// <summary>In a level of so many customers: those who haven't left yet, as the top bar shows them.</summary>
    public int totalCusLevel { get; set; }

    private static List<CustomerObject> Customers => UIGameplayManager.Instance?.lstCustomer ?? [];

    /// <summary>What is left of the level: customers, or seconds.</summary>
    public int CheckTypeLevel() => GameSetting.IsTimed ? GameSetting.CUS_NUM : CusNum_Level;

    /// <summary>The player paid for more: the next one comes at once.</summary>
    public void CreateCusUsingBoost()
    {
        _timeCreateCus = GameSetting.TimeCreateCustomer * TicksPerSecond;
        time = 0;
        CreateCustomer();
    }

    /// <summary>A customer of a tutorial, who sits down at once.</summary>
    /// <param name="_index">Changes nothing.</param>
    /// <param name="_indexTouch">The place at the bar.</param>
    public void CreateCustomerTus2(int _index, int _indexTouch)
    {
        if (NextCustomer() is not { } customer) return;
        Admit(customer);
        // Whoever sits there already makes no gesture of ordering.
        customer.isAngry = true;
        customer.InitDataCusTus2(_index, IndexCustomerWait, CountCusTus, _indexTouch);
    }

    /// <summary>One has left: the top bar counts down.</summary>
    public void SetCusnumTopbar()
    {
        lastLeft = App.Clock.Game;
        if (GameSetting.IsTimed) return;
        totalCusLevel--;
        TopBar.instance?.ShowBudget(totalCusLevel);
    }

    /// <summary>Nobody comes any more: the sign on the door says so.</summary>
    public void ShowClose()
    {
        if (CheckTypeLevel() == 0) TopBar.instance?.ShowCloseCus(true);
    }

    private void CheckInitCus()
    {
        if (!IsRunning) return;
        time++;
        // Nobody looks at an empty bar: the next one comes as soon as all have their dishes.
        if (!GameSetting.LstCustomerCreate.Exists(static customer => customer.IsHungry)) time = Math.Max(time, _timeCreateCus);
        if (CountCusInit >= lstBar.Count || CheckTypeLevel() <= 0 || time < _timeCreateCus) return;
        CreateCustomer();
        time -= _timeCreateCus;
        _timeCreateCus = GameSetting.TimeCreateCustomer * TicksPerSecond;
    }

    private void CreateCustomer()
    {
        if (GameSetting.IsTimed && GameSetting.CUS_NUM <= LastSeconds) return;
        if (NextCustomer() is not { } customer) return;
        Admit(customer);
        customer.InitDataCustomerObject(IndexCustomerWait, CountCusTus, false);
    }

    /// <summary>The next one who isn't here already, not even on the way out or in the street.</summary>
    private CustomerObject? NextCustomer()
    {
        var customers = Customers;
        for (var i = 0; i < customers.Count; i++)
        {
            var customer = customers[(Cus_Index + i) % customers.Count];
            if (customer.Phase != CustomerPhase.Away || ManageAI.IsPassing(customer.Node.Name)) continue;
            Cus_Index = (Cus_Index + i + 1) % customers.Count;
            return customer;
        }
        return null;
    }

    private void Admit(CustomerObject customer)
    {
        CountCusInit++;
        IndexCustomerWait++;
        CusNum_Level--;
        // The orders come round again from the second on; a table of one row has no other.
        if (++CountCusTus > GameSetting.Max_Cus) CountCusTus = Math.Min(2, GameSetting.Max_Cus);
        LstCustomer.Children.Insert(0, customer.Node);
        customer.Node.IsActive = true;
        GameSetting.LstCustomerCreate.Add(customer);
    }
}
