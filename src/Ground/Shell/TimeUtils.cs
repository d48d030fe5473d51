namespace Zestova.Game.Shell;

/// <summary>
/// The server's clock, for events and whatever players share. Until a server has told the time it is this computer's;
/// afterwards changes of this computer's clock do it no harm.
/// </summary>
public static class TimeUtils
{
    private static DateTime serverTime;
    private static TimeSpan toldAt;
    private static bool useServerTime;

    /// <summary>Takes over the time (UTC) that a server has told.</summary>
    public static void SyncServerTime(DateTime time)
    {
        serverTime = time;
        toldAt = App.Clock.Running;
        useServerTime = true;
    }

    /// <summary>The server's time now, in UTC.</summary>
    public static DateTime GetStableServerTime() => useServerTime ? serverTime + (App.Clock.Running - toldAt) : App.Clock.UtcNow;

    /// <summary>The end of today, local time.</summary>
    public static DateTime GetTomorrowTimeStamp() => App.Clock.Now.Date.AddDays(1).AddSeconds(-1);
}
