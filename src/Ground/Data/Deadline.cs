namespace Zestova.Game.Data;

/// <summary>Which clock a saved time was read from. Every key keeps its own.</summary>
public enum TimeOf
{
    Utc, Local, Server,
}

/// <summary>
/// A time kept among the preferences, and what is left until then: <c>new Deadline(key, Length: TimeSpan.FromHours(48)).Start()</c>.
/// Where a key keeps the beginning of a rest instead of its end, say how long that rest is.
/// When more is left than the whole length, the computer's clock was set back since: the saved time counts as missing. But perhaps the clock is wrong only now,
/// so <see cref="Start"/> keeps the old time beside the new one, and it counts again when the clock is right.
/// To show it counting down, put a <see cref="Countdown"/> on a label.
/// </summary>
/// <param name="Length">How long it takes, where the key keeps its end.</param>
public readonly record struct Deadline(string Key, TimeOf Clock = TimeOf.Utc, TimeSpan Rest = default, TimeSpan Length = default)
{
    /// <summary>Stands between a saved time and those of other clocks. Screens ask for them on every frame: read them without a copy.</summary>
    internal const char Beside = '|';

    // The game is no older: some computers forget the date whenever they are switched off, and whatever began on such a day would be over at once.
    private static readonly DateTime earliest = new(2025, 1, 1);

    /// <summary>The player's store that keeps it, where it isn't among the preferences.</summary>
    public DataManagerBase? Store { get; init; }

    /// <summary>Nothing for a time that is over or missing.</summary>
    public TimeSpan Left => LeftOf(Saved, Clock, Rest, Length);

    public bool IsAhead => Left > TimeSpan.Zero;

    /// <summary>Whether it was started: it runs, or is over.</summary>
    public bool IsSet => Read(Saved, Clock, Rest, Length) is not null;

    /// <summary>It was started, and its time has come.</summary>
    public bool IsOver => IsSet && !IsAhead;

    private string Saved => Store is null ? DataUtils.GetString(Key) : Store.GetString(Key);

    /// <summary>Starts anew, for its own length or another.</summary>
    public void Start(TimeSpan? length = null)
    {
        var (clock, rest, whole) = (Clock, Rest, Length);
        var others = Saved.Split(Beside).Where(time => GameSetting.TryParseExactFormat(time, out _) && Read(time, clock, rest, whole) is null);
        var saved = string.Join(Beside, [GameSetting.ConvertTimeToString(Now(Clock) + (length ?? Length)), .. others]);
        if (Store is null) DataUtils.SetString(Key, saved);
        else Store.SetString(Key, saved);
    }

    /// <summary>The same for a time that is kept elsewhere.</summary>
    public static TimeSpan LeftOf(string? saved, TimeOf clock = TimeOf.Utc, TimeSpan rest = default, TimeSpan length = default) =>
        Read(saved, clock, rest, length) is { } left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public static DateTime Now(TimeOf clock) => clock switch
    {
        TimeOf.Local => App.Clock.Now,
        TimeOf.Server => TimeUtils.GetStableServerTime(),
        _ => App.Clock.UtcNow,
    };

    // Null for a missing one, less than nothing for one that is over. Of several the last counts that this clock can have written.
    private static TimeSpan? Read(string? saved, TimeOf clock, TimeSpan rest, TimeSpan length)
    {
        TimeSpan? last = null;
        var now = Now(clock);
        foreach (var part in saved.AsSpan().Split(Beside))
        {
            if (!GameSetting.TryParseExactFormat(saved.AsSpan(part), out var time) || (time < earliest && now >= earliest)) continue;
            var (left, whole) = (time + rest - now, rest + length);
            if ((whole <= TimeSpan.Zero || left <= whole) && !(last >= left)) last = left;
        }
        return clock == TimeOf.Local && last is { } shown ? App.Clock.Until(App.Clock.Now + shown) : last;
    }
}
