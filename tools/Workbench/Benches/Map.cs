using System.Diagnostics;

namespace Zestova.Workbench.Benches;

/// <summary>On a lively day: scrolls over each world's whole map and back, then rests on it, against the same ground copied by bare library calls.</summary>
internal static class Map
{
    public static void Run()
    {
        Scroll("Map1", "map");
        Scroll("Map2", "map2");
    }

    private static void Scroll(string scene, string name)
    {
        var start = Stopwatch.GetTimestamp();
        Easel.Open(scene, "level 60");
        var opened = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        using var frames = new FrameMaker(name);
        App.Step(1 / 60f);
        start = Stopwatch.GetTimestamp();
        Frame(0);
        var first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // The ground further on is drawn meanwhile.
        for (start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 2;) Frame(0);
        var place = 0f;
        Measure.Print(name, 1200, () => Frame(place += 24), frames.CopyGround, new() { ["open_ms"] = opened, ["first_ms"] = first });
        Measure.Print($"{name} at rest", 600, () => Frame(place), frames.CopyGround);

        void Frame(float at)
        {
            var path = ManageLevel.Instance!;
            var range = Math.Max(1, path.Range);
            path.Offset = range - Math.Abs(range - (at % (2 * range)));
            frames.Next();
        }
    }
}
