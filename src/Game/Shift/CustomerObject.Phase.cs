namespace Zestova.Game.Shift;

/// <summary>Where a customer is, in the order in which one visit goes by.</summary>
public enum CustomerPhase
{
    /// <summary>Not here: free for another visit.</summary>
    Away,

    /// <summary>Comes along the street, up to the door. Where nobody walks over the grid, a visit begins inside.</summary>
    Outside,

    /// <summary>In the room, on the way to the place at the bar.</summary>
    Coming,

    /// <summary>Sits there and waits for dishes: only now the patience runs out.</summary>
    Waiting,

    /// <summary>Has everything, and enjoys it.</summary>
    Content,

    /// <summary>About to get up: each dish was paid when it was given. A lesson may hold everybody here.</summary>
    Paying,

    /// <summary>On the way out, happy or hungry; the place at the bar is free.</summary>
    Leaving,
}

public sealed partial class CustomerObject
{
    public CustomerPhase Phase { get; private set; }

    /// <summary>Dishes are still due, now or once the bar is reached.</summary>
    internal bool IsHungry => Phase is CustomerPhase.Outside or CustomerPhase.Coming or CustomerPhase.Waiting;

    /// <summary>At the bar, from the order to the payment.</summary>
    internal bool IsSeated => Phase is >= CustomerPhase.Waiting and <= CustomerPhase.Paying;
}
