using System.Diagnostics;
using System.Text.Json;

namespace Zestova.Workbench.Benches;

/// <summary>Times frames, alternating with the same work done barely, so that a busy machine slows both alike.</summary>
internal static class Measure
{
    /// <param name="isPaced">Sixty frames a second, as players have them: for what other threads prepare meanwhile.</param>
    public static void Print(string name, int frames, Action frame, Action? bare = null, Dictionary<string, double>? more = null, bool isPaced = false)
    {
        for (var i = 0; i < 120; i++) frame();
        bare?.Invoke();
        GC.Collect();
        var whole = new double[frames];
        var plain = new double[frames];
        long allocated = 0;
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            whole[i] = Time(frame);
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
            if (bare is not null) plain[i] = Time(bare);
            if (isPaced) SpinWait.SpinUntil(() => Stopwatch.GetElapsedTime(start).TotalSeconds > 1 / 60.0);
        }
        var mean = whole.Average();
        Array.Sort(whole);
        Array.Sort(plain);
        var line = new Dictionary<string, object>
        {
            ["bench"] = name,
            ["frame_ms"] = Math.Round(whole[frames / 2], 3),
            ["mean_ms"] = Math.Round(mean, 3),
            ["bare_ms"] = Math.Round(plain[frames / 2], 3),
            ["ratio"] = bare is null ? 0 : Math.Round(whole[frames / 2] / plain[frames / 2], 3),
            ["allocated_per_frame"] = allocated / frames,
            ["worst_ms"] = Math.Round(whole[^1], 3),
        };
        foreach (var (key, value) in more ?? []) line[key] = Math.Round(value, 3);
        Console.WriteLine(JsonSerializer.Serialize(line));
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
