namespace Zestova.Game.Tutorials;

/// <summary>
/// Helps whoever stands idle in the first two restaurants: after five seconds without a tap a hand points at what the least patient guest
/// needs next (see <see cref="NextTap"/>). Another hand shows where to tap first when a kitchen can't do what was asked.
/// </summary>
public sealed class AutoTutorial : Component, ILateUpdate
{
    private const float Patience = 5, LookAgain = 0.2f;

    private readonly Pointer hand = new() { IsActive = false }, handError = new() { IsActive = false };

    private float timeShowAT = Patience;
    private double lastTouch;
    private CustomerObject? minCus;

    /// <summary>There is nothing to say until the player taps, or another guest is the least patient.</summary>
    private bool isSilent;

    // The pans have moved on by then: what one of them finishes in this frame is what counts.
    public void LateUpdate(float seconds)
    {
        // Behind a pause or a lesson it only hides: as long as the kitchen is open, the player has to tap there.
        handError.Opacity = GameManage.IsRunning ? 1 : 0;
        handError.IsActive &= GameManage.Phase == ShiftPhase.Open;
        if (!GameManage.IsRunning)
        {
            destroyHand();
            return;
        }
        if (lastTouch != App.Stage.Input.LastTouch)
        {
            lastTouch = App.Stage.Input.LastTouch;
            timeShowAT = Patience;
            destroyHand();
            return;
        }
        if (GameSetting.IDRestaurant > 2 || handError.IsActive || ManageRestarant.Instance is not { } kitchen) return;
        if (GameManage.Instance?.MostImpatient() is not { } guest)
        {
            destroyHand();
            return;
        }
        // Whom the hint was for is gone.
        if (guest != minCus) destroyHand();
        minCus = guest;
        timeShowAT -= seconds;
        if (timeShowAT > 0 || isSilent) return;
        timeShowAT = LookAgain;
        var orders = GameSetting.LstCustomerCreate.Where(static guest => guest.Phase == CustomerPhase.Waiting)
            .SelectMany(static guest => guest.LstIDFoodTemp).Where(static dish => dish > 0);
        if (NextTap.InTheWay(kitchen, orders) is { } plate)
        {
            Point(plate, taps: 2);
            return;
        }
        var next = NextTap.Find(kitchen, guest.LstIDFoodTemp.Find(static dish => dish > 0));
        isSilent = next is { Target: null, IsLast: true };
        Point(next.Target, next.Target?.Get<ItemClickBase>()?._clock is { Phase: ClockPhase.Burnt } ? 2 : 1);
    }

    /// <summary>Takes the hint away.</summary>
    public void destroyHand()
    {
        isSilent = false;
        Point(null, taps: 0);
    }

    protected override void Created()
    {
        Node.Children.Add([hand, handError]);
        this.Listen(EventName.SetHandError, SetHandError);
        this.Listen(EventName.DestroyHandError, Destroy);
    }

    private void Point(Node? target, int taps)
    {
        hand.IsActive = target is not null;
        if (target is null) return;
        hand.PointAt(target.StagePosition);
        hand.Taps = taps;
    }

    /// <summary>Another station has to be tapped first.</summary>
    private void SetHandError(EventName name, object? data)
    {
        if (data is not (int station, bool, int) || ManageRestarant.Instance?.LstItemClick.ElementAtOrDefault(station) is not { } item) return;
        handError.IsActive = true;
        handError.PointAt(item.Node.StagePosition);
    }

    private void Destroy() => handError.IsActive = false;
}
