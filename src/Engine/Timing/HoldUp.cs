namespace Zestova.Engine.Timing;

/// <summary>Waits while nothing else goes on: only where the program starts, ends or stands still anyway, never in a frame.</summary>
public static class HoldUp
{
    /// <returns>Whether the work is over; how it has ended isn't asked.</returns>
    public static bool Until(Task work, TimeSpan? most = null) => ((IAsyncResult)work).AsyncWaitHandle.WaitOne(most ?? Timeout.InfiniteTimeSpan);

    public static void For(TimeSpan time) => Until(Task.Delay(time));
}
