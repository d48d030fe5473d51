namespace Zestova.Engine.Drawing;

/// <summary>Where pixels are made that nobody has to wait for: one after the other, on one thread, so that the frames don't suffer.</summary>
internal static class Workshop
{
    private static readonly Lock gate = new();
    private static Task last = Task.CompletedTask;
    private static int open;

    public static bool IsBusy => open > 0;

    public static void Order(Action work)
    {
        Interlocked.Increment(ref open);
        lock (gate)
        {
            last = last.ContinueWith(
                _ =>
                {
                    try
                    {
                        Safely.Call(work);
                    }
                    finally
                    {
                        Interlocked.Decrement(ref open);
                    }
                },
                TaskScheduler.Default);
        }
    }
}
