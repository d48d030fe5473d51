namespace Zestova.Game.Data;

/// <summary>Which clock a saved time was read from. Every key keeps its own.</summary>
public enum TimeOf
{
    Utc, Local, Server,
}

/// <summary>
/// A time kept among the preferences, and what is left until then: <c>new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER, Length: TimeSpan.FromHours(48)).Start()</c>.
/// Where a key keeps the beginning of a rest instead of its end, say how long that rest is.
/// No more can be left than the whole: a time further ahead was written while the clock was wrong, and counts as missing.
/// To show it counting down, put a <see cref="Countdown"/> on a label.
/// </summary>
/// <param name="Length">How long it takes, where the key keeps its end.</param>
public readonly record struct Deadline(string Key, TimeOf Clock = TimeOf.Utc, TimeSpan Rest = default, TimeSpan Length = default)
{
    /// <summary>Nothing for a time that is over or missing.</summary>
    public TimeSpan Left => LeftOf(DataUtils.GetString(Key), Clock, Rest, Length);

    public bool IsAhead => Left > TimeSpan.Zero;

    /// <summary>Whether it was started: it runs, or is over.</summary>
    public bool IsSet => Read(DataUtils.GetString(Key), Clock, Rest, Length) is not null;

    /// <summary>Starts anew: it is over after its length, after its rest, or after the time told.</summary>
    public void Start(TimeSpan? length = null) => DataUtils.SetString(Key, GameSetting.ConvertTimeToString(Now(Clock) + (length ?? Length)));

    /// <summary>The same for a time that is kept elsewhere.</summary>
    public static TimeSpan LeftOf(string? saved, TimeOf clock = TimeOf.Utc, TimeSpan rest = default, TimeSpan length = default) =>
        Read(saved, clock, rest, length) is { } left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public static DateTime Now(TimeOf clock) => clock switch
    {
        TimeOf.Local => App.Clock.Now,
        TimeOf.Server => TimeUtils.GetStableServerTime(),
        _ => App.Clock.UtcNow,
    };

    // Null for a missing one, less than nothing for one that is over.
    private static TimeSpan? Read(string? saved, TimeOf clock, TimeSpan rest, TimeSpan length)
    {
        if (!GameSetting.TryParseExactFormat(saved, out var time)) return null;
        var (left, whole) = (time + rest - Now(clock), rest + length);
        return whole > TimeSpan.Zero && left > whole ? null : left;
    }
}
