namespace Zestova.Game.Shift;

/// <summary>Where a customer is heading.</summary>
public enum Target { GOTOBAR, PAYMENT, DONTSERVE, COMPLETE, START }

/// <summary>Where a customer is, by the names that others know: the game itself asks <see cref="Phase"/>.</summary>
public sealed partial class CustomerObject
{
    public Target MoveTarget => Phase switch
    {
        CustomerPhase.Outside => Target.START,
        CustomerPhase.Leaving => Target.DONTSERVE,
        _ => Target.GOTOBAR,
    };

    public bool isActive => Phase != CustomerPhase.Away;

    public bool isOrder => Phase is CustomerPhase.Waiting or CustomerPhase.Served or CustomerPhase.Content;

    public bool DoneSever => Phase >= CustomerPhase.Served && ProductID.Count == 0;

    public bool isServe => Phase >= CustomerPhase.Content && ProductID.Count == 0;

    public bool isPayment => Phase >= CustomerPhase.Paying && ProductID.Count == 0;

    public bool isLeave => Phase == CustomerPhase.Leaving;
}
