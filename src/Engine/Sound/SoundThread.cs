using System.Collections.Concurrent;

namespace Zestova.Engine.Sound;

/// <summary>Where sounds are decoded: on a thread of its own, for all others may be busy for seconds when a scene opens.</summary>
internal static class SoundThread
{
    // The last one comes first: it is about to be heard, while others only get ready.
    private static readonly BlockingCollection<Action> waiting = new(new ConcurrentStack<Action>());

    static SoundThread() => new Thread(Work) { IsBackground = true, Name = "Sounds" }.Start();

    public static void Do(Action work) => waiting.Add(work);

    private static void Work()
    {
        foreach (var work in waiting.GetConsumingEnumerable()) Safely.Call(work);
    }
}
