namespace Zestova.Game.Kitchen;

/// <summary>How far the food has come, by the names that others know: the game itself asks <see cref="Phase"/>.</summary>
public abstract partial class ClockBase
{
    /// <summary>It can be taken.</summary>
    public bool isComplete => Phase == ClockPhase.Done || (Phase == ClockPhase.Empty && Ready is not null);

    public bool Burn => Phase == ClockPhase.Burnt;

    /// <summary>Busy: from the start until the food is gone.</summary>
    public bool isNull => Phase != ClockPhase.Empty;
}
