namespace Zestova.Engine.Timing;

/// <summary>
/// The only source of time. Game time runs with <see cref="Scale"/> and stands still when that is 0;
/// real time goes on. Both advance by steps alone, so that a test can play an hour in a moment.
/// </summary>
public sealed class Clock(TimeProvider wall)
{
    private readonly long start = wall.GetTimestamp();

    /// <summary>Seconds of game time since the start.</summary>
    public double Game { get; private set; }

    /// <summary>Seconds of real time since the start, as far as it was stepped.</summary>
    public double Real { get; private set; }

    /// <summary>How fast game time runs: 1, or 0 while the program is in the background.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Steps since the start.</summary>
    public long Frame { get; private set; }

    /// <summary>Game seconds of the present step.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds of the present step.</summary>
    public float RealDelta { get; private set; }

    /// <summary>How long the program has been running, whether or not it was stepped and whatever was done to the wall's clock. Not every system counts its sleep.</summary>
    public TimeSpan Running => wall.GetElapsedTime(start);

    public DateTime UtcNow => wall.GetUtcNow().UtcDateTime;

    /// <summary>The time on the player's wall.</summary>
    public DateTime Now => wall.GetLocalNow().DateTime;

    /// <summary>How long it takes until a time on the player's wall, also when summer time begins or ends on the way.</summary>
    public TimeSpan Until(DateTime time)
    {
        var (now, zone) = (wall.GetLocalNow(), wall.LocalTimeZone);
        var offset = zone.GetUtcOffset(time);
        // It comes twice in that night: the clock as it goes now shows it first.
        if (offset != now.Offset && zone.IsAmbiguousTime(time)) offset = now.Offset;
        return time - offset - now.UtcDateTime;
    }

    internal void Advance(float seconds)
    {
        RealDelta = seconds;
        Delta = seconds * Scale;
        Real += seconds;
        Game += Delta;
        Frame++;
    }
}
