namespace Zestova.Game.Shift;

/// <summary>
/// A customer: comes in, sits down and orders, waits, is served or not, and leaves. There are nine of them, who come again and
/// again. Where one is in this tells <see cref="Phase"/>. What they order, how they walk, what they pay and how they feel stand in files of
/// their own.
/// </summary>
public sealed partial class CustomerObject(string figure) : Component, IUpdate
{
    // The last dish is enjoyed, then the guest gets up, then the place at the bar is free.
    private const float Enjoy = 1.1f, GetUp = 0.6f;

    // What is left of either.
    private float stay;

    /// <summary>Which customer of the shift this is, from 1 on.</summary>
    public int IndexCustomer { get; private set; }

    /// <summary>The row of the level's orders, from 1 on.</summary>
    public int ID_Cus { get; private set; }

    /// <summary>Only accompanies somebody: shows no order, and may leave hungry. The game has no such guests.</summary>
    public bool isfollow { get; private set; }

    /// <summary>The order and the patience, over the customer's shoulder. Shown while the customer sits.</summary>
    public StatusObject StatusObj { get; private set; } = null!;

    /// <summary>In front of all customers, so that no head hides an order.</summary>
    public required Node Orders { get; init; }

    private static IReadOnlyList<BarClick> LstBarClick => GameManage.Instance!.lstBar;

    /// <summary>Comes in.</summary>
    /// <param name="indexCus">Which customer of the shift.</param>
    /// <param name="idCus">The row of the level's orders.</param>
    public void InitDataCustomerObject(int indexCus, int idCus, bool isFollow)
    {
        Prepare(indexCus, idCus);
        isfollow = isFollow;
        StartPostionRes();
        if (_barClick is not null) MoveCustomer();
    }

    /// <summary>Sits at a place at once: a tutorial's customer.</summary>
    public void InitDataCusTus2(int _indexPos, int indexCus, int idCus, int _currentIndexTouch)
    {
        Prepare(indexCus, idCus);
        Reserve(_currentIndexTouch);
        Sit();
        // Nobody stands there from one moment to the next.
        Node.Opacity = 0;
        Node.FadeTo(1, 0.3f).RealTime();
    }

    /// <summary>The order is complete: joy, then the way out.</summary>
    public void CusHappyDone()
    {
        if (GameSetting.IDRestaurant <= 2) MyFirebaseTracking.TrackServerCus(GameSetting.Num_Levels, IndexCustomer, $"{ID_Food1}_{ID_Food2}_{ID_Food3}");
        Phase = CustomerPhase.Content;
        // Linger takes this frame's time off, too, though the dish has only just come.
        stay = Enjoy + App.Clock.Delta;
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.ServedGuests, 1);
        StatusObj.TimeLest.StopBlinking();
        AudioManage.instance.PlayOrderFinishSound();
        Play("happy", true);
        ExpressionsController.Show(Node.StagePosition + new Vector2(-64, 240));
    }

    /// <summary>Gets up and goes. The money was counted with the dishes (<see cref="CaculatorCoin"/>).</summary>
    public void PaymentEndTime()
    {
        Phase = CustomerPhase.Paying;
        stay = GetUp;
    }

    /// <summary>Goes at once: everything is paid, the patience at its end, or the shift.</summary>
    public void ExitTimeLest()
    {
        Phase = CustomerPhase.Leaving;
        if (GameManage.Instance is { } shift)
        {
            shift.SetCusnumTopbar();
            shift.CountCusInit--;
        }
        StatusObj.Close();
        WalkOut();
        LeaveBar();
    }

    /// <summary>Is simply gone.</summary>
    public void Disappear()
    {
        GameSetting.LstCustomerCreate.Remove(this);
        Node.IsActive = false;
    }

    public void OnPauseAnimation() => ObjSkeleton.Speed = 0;

    public void UnPauseAnimation() => ObjSkeleton.Speed = pace;

    protected override void Created()
    {
        ObjSkeleton = new Figure($"people/{figure}") { Pivot = Spot.Bottom };
        Node.Children.Add(ObjSkeleton);
        ObjSkeleton.Ended += AfterClip;
        StatusObj = Orders.AddChild(new Node("Order")).Add(new StatusObject(this));
        StatusObj.ResetBubble();
    }

    protected override void Enabled()
    {
        Phase = CustomerPhase.Coming;
        isSad = isAngry = false;
        PriceFood = coinTipDW = 0;
        Node.Opacity = 1;
        ObjSkeleton.Speed = pace;
        ObjSkeleton.IsActive = true;
    }

    protected override void Disabled()
    {
        Phase = CustomerPhase.Away;
        walkPos = null;
        Node.StopMotion();
        LeaveBar();
        if (!StatusObj.IsDestroyed) StatusObj.Node.IsActive = false;
    }

    private void Prepare(int indexCus, int idCus)
    {
        IndexCustomer = indexCus;
        ID_Cus = idCus;
        LoadInfoOrder(idCus);
        StatusObj.ResetBubble();
    }

    /// <summary>At the bar: takes the seat, looks up and orders.</summary>
    private void Sit()
    {
        Stand(_posBar[IndexLine]);
        Node.Order = Seated;
        ObjSkeleton.Scale = Vector2.One;
        _barClick!.ObjCustomerCurrent = this;
        Phase = CustomerPhase.Waiting;
        if (isSad || isAngry) Play("idle", true);
        else PlayOrder();
        StatusObj.Open(Node.Position);
        GameManage.Instance?.ShowClose();
    }

    /// <summary>Enjoys the last dish, gets up and goes. A timer would run on in a pause.</summary>
    private void Linger(float seconds)
    {
        if (Phase is not (CustomerPhase.Content or CustomerPhase.Paying)) return;
        stay -= seconds;
        // Rounding may leave a trace.
        if (stay > 1e-4f) return;
        if (Phase == CustomerPhase.Content) PaymentEndTime();
        // A tutorial may hold everybody in their places.
        else if (TutorialManage.Instance is not { DontMoveCus: true }) ExitTimeLest();
    }
}
