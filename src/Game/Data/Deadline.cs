namespace Zestova.Game.Data;

/// <summary>Which clock a saved time was read from. Every key keeps its own.</summary>
public enum TimeOf
{
    Utc, Local, Server,
}

/// <summary>
/// A time kept among the preferences, and what is left until then: <c>new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER).Start(TimeSpan.FromHours(48))</c>.
/// Where a key keeps the beginning of a rest instead of its end, say how long that rest is.
/// To show it counting down, put a <see cref="Countdown"/> on a label.
/// </summary>
public readonly record struct Deadline(string Key, TimeOf Clock = TimeOf.Utc, TimeSpan Rest = default)
{
    /// <summary>Nothing for a time that is over, missing, or can't be read.</summary>
    public TimeSpan Left => LeftOf(DataUtils.GetString(Key), Clock, Rest);

    public bool IsAhead => Left > TimeSpan.Zero;

    /// <summary>Whether it was ever started.</summary>
    public bool IsSet => DataUtils.HasKey(Key);

    /// <summary>Starts anew: it is over after this time, or after its rest.</summary>
    public void Start(TimeSpan length = default) => DataUtils.SetString(Key, GameSetting.ConvertTimeToString(Now(Clock) + length));

    /// <summary>The same for a time that is kept elsewhere.</summary>
    public static TimeSpan LeftOf(string? saved, TimeOf clock = TimeOf.Utc, TimeSpan rest = default)
    {
        if (!GameSetting.TryParseExactFormat(saved, out var time)) return TimeSpan.Zero;
        var now = Now(clock);
        // A rest that begins in the future comes from a clock that was set back: it holds nobody up.
        if (rest > TimeSpan.Zero && time > now) return TimeSpan.Zero;
        return time + rest > now ? time + rest - now : TimeSpan.Zero;
    }

    public static DateTime Now(TimeOf clock) => clock switch
    {
        TimeOf.Local => App.Clock.Now,
        TimeOf.Server => TimeUtils.GetStableServerTime(),
        _ => App.Clock.UtcNow,
    };
}
