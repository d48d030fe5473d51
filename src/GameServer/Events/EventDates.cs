namespace Zestova.GameServer.Events;

/// <summary>When there is a festival or a tournament. All follows from the clock: nothing is stored or planned.</summary>
internal sealed record EventDates(int Id, long From, long To)
{
    // Monday, 2025/01/06: week 1 begins.
    private const long Beginning = 1736121600;

    /// <summary>A shift won at the last second may still be counted.</summary>
    public long PointsUntil => To + Times.Minute;

    /// <summary>From here on the places never change.</summary>
    public long Final => To + (5 * Times.Minute);

    public long ClaimedUntil => To + (4 * Times.Week);

    /// <summary>The next one begins.</summary>
    public long ShownUntil => From + Times.Week;

    /// <summary>From Wednesday to Sunday; null on the other days.</summary>
    public static EventDates? Festival(long now)
    {
        var week = Week(now);
        var from = Beginning + ((week - 1) * Times.Week) + (2 * Times.Day);
        return week >= 1 && now >= from ? new EventDates((int)week, from, from + (5 * Times.Day)) : null;
    }

    /// <summary>The one that began last Friday. It lasts five days and is shown until the next.</summary>
    public static EventDates? Tournament(long now) => Tournament((int)Week(now - (4 * Times.Day)));

    public static EventDates? Tournament(int id)
    {
        var from = Beginning + ((id - 1L) * Times.Week) + (4 * Times.Day);
        return id >= 1 ? new EventDates(id, from, from + (5 * Times.Day)) : null;
    }

    private static long Week(long now) => now < Beginning ? 0 : ((now - Beginning) / Times.Week) + 1;
}
