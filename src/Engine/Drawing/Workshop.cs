using System.Collections.Concurrent;

namespace Zestova.Engine.Drawing;

/// <summary>Where pixels are made that nobody has to wait for: one at a time and on other threads, so that the frames don't suffer.</summary>
internal static class Workshop
{
    private static readonly Lock gate = new();
    private static Task last = Task.CompletedTask;
    private static int open;

    public static bool IsBusy => open > 0;

    /// <param name="work">Left out if the window has another size by then: nobody would look at what it makes.</param>
    /// <param name="done">Comes in any case.</param>
    public static void Order(Action work, Action done)
    {
        var size = App.Stage.View.Scale;
        Interlocked.Increment(ref open);
        lock (gate)
        {
            last = last.ContinueWith(
                _ =>
                {
                    try
                    {
                        if (App.Stage.View.Scale == size) Safely.Call(work);
                    }
                    finally
                    {
                        done();
                        Interlocked.Decrement(ref open);
                    }
                },
                TaskScheduler.Default);
        }
    }
}

/// <summary>What the workshop makes of one kind: each thing once, however often it is asked for meanwhile.</summary>
internal sealed class Orders<T>(Action<T> make) where T : notnull
{
    private readonly ConcurrentDictionary<T, bool> open = new();

    public void Add(T what)
    {
        if (open.TryAdd(what, true)) Begin(what);
    }

    // Not within Add: there the lambdas would leave garbage on every call, also when nothing is to be made.
    private void Begin(T what) => Workshop.Order(() => make(what), () => open.TryRemove(what, out _));
}
