namespace Zestova.Game.Kitchen;

public enum TypeBar { NONE, BAR1, BAR2, BAR3, BAR4 }

/// <summary>One of the four places at the bar.</summary>
public sealed class BarClick : Component
{
    /// <summary>Who sits here; null while a customer is still on the way.</summary>
    public CustomerObject? ObjCustomerCurrent;

    /// <summary>Taken, or promised to somebody who is walking here.</summary>
    public bool IsLock;

    public TypeBar typeBar { get; init; }
}
