namespace Zestova.Game.Shell;

/// <summary>Hides itself after a while, each time it is shown.</summary>
public sealed class DisableObject : Component
{
    /// <summary>Seconds of game time.</summary>
    public float Time { get; init; }

    protected override void Enabled() => After(Time, DisableObj);

    protected override void Disabled() => Cancel(DisableObj);

    private void DisableObj() => Node.IsActive = false;
}
