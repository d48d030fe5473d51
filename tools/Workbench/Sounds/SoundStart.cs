using System.Diagnostics;
using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Measures how soon after its start the game has its sounds, and what its frames notice of the work.</summary>
internal static class SoundStart
{
    private static readonly Stopwatch clock = Stopwatch.StartNew();

    public static void Measure(string folder)
    {
        App.Start(folder);
        Report("without sound", Frames(() => clock.Elapsed.TotalSeconds > 3));
        clock.Restart();
        Audio.Open();
        Report("buttons", Frames(() => IsThere("Pop-open") && IsThere("snd_BtnNormal") && IsThere("snd_BtnClose")));
        Report("map music", Frames(() => IsThere("ZV_Map_50Volume")));
        Report("all effects", Frames(() => Written.Names(isMusic: false).All(IsThere)));
        Report("all music", Frames(() => SoundLibrary.IsIdle));
        var calm = clock.Elapsed.TotalSeconds + 3;
        Report("a moment later", Frames(() => clock.Elapsed.TotalSeconds > calm));
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"processor {process.TotalProcessorTime.TotalSeconds:0.0} s, most memory {process.PeakWorkingSet64 >> 20} MB, now {process.WorkingSet64 >> 20} MB");
    }

    private static void Report(string what, (double Longest, double Garbage) frames) => Console.WriteLine(
        $"{what,-14}{clock.Elapsed.TotalSeconds,7:0.00} s   longest frame until then {frames.Longest,5:0.0} ms, {frames.Garbage:0.0} ms of one for garbage");

    private static (double Longest, double Garbage) Frames(Func<bool> isOver)
    {
        double longest = 0, garbage = 0;
        using var pause = new ManualResetEventSlim();
        while (!isOver())
        {
            pause.Wait(5);
            var (start, collected) = (clock.Elapsed, GC.GetTotalPauseDuration());
            // A hundred empty steps stand in for a frame's work.
            for (var i = 0; i < 100; i++) App.Step(0.00005f);
            longest = Math.Max(longest, (clock.Elapsed - start).TotalMilliseconds);
            garbage = Math.Max(garbage, (GC.GetTotalPauseDuration() - collected).TotalMilliseconds);
        }
        return (longest, garbage);
    }

    private static bool IsThere(string name) => SoundLibrary.Find(name)?.Length > 0;
}
