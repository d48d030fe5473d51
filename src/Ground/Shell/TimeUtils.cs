namespace Zestova.Game.Shell;

/// <summary>
/// The server's clock, for events and whatever players share. Until a server has told the time it is this computer's;
/// afterwards changes of this computer's clock do it no harm.
/// </summary>
public static class TimeUtils
{
    private static DateTime serverTime, ownTime;
    private static TimeSpan toldAt;
    private static bool useServerTime;

    /// <summary>This computer has slept since a server told the time, or its clock was set. Only the server knows which: it is to be asked again.</summary>
    public static bool IsInDoubt => useServerTime && (App.Clock.UtcNow - ownTime - (App.Clock.Running - toldAt)).Duration() > TimeSpan.FromMinutes(1);

    /// <summary>Takes over the time (UTC) that a server has told.</summary>
    public static void SyncServerTime(DateTime time)
    {
        (serverTime, ownTime) = (time, App.Clock.UtcNow);
        toldAt = App.Clock.Running;
        useServerTime = true;
    }

    /// <summary>The server's time now, in UTC.</summary>
    public static DateTime GetStableServerTime() => useServerTime ? serverTime + (App.Clock.Running - toldAt) : App.Clock.UtcNow;

    /// <summary>Until the player's next day begins. The server's may begin at another time.</summary>
    public static TimeSpan TodayLeft => App.Clock.Until(App.Clock.Now.Date.AddDays(1));

    /// <summary>The end of today, local time.</summary>
    public static DateTime GetTomorrowTimeStamp() => App.Clock.Now.Date.AddDays(1).AddSeconds(-1);
}
