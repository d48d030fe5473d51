using System.Diagnostics;
using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>On a day on which everything moves: scrolls over the whole map of each world and back, then rests on it, against the same ground copied by bare library calls.</summary>
internal static class Map
{
    public static void Run()
    {
        Measure("Map1", "map");
        Measure("Map2", "map2");
    }

    private static void Measure(string scene, string name)
    {
        var start = Stopwatch.GetTimestamp();
        Easel.Open(scene, "level 60");
        var opened = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var other = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var ground = Pictures.Render($"{name}/panel-01", new SKSizeI(1280, 720), 1);
        var renderer = new Renderer();
        App.Stage.View = new View(1280, 720);
        App.Step(1 / 60f);
        start = Stopwatch.GetTimestamp();
        Frame(0);
        var first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // The ground further on is drawn meanwhile.
        for (start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 2;) Frame(0);
        var place = 0f;
        Benches.Measure.Print(name, 1200, () => Frame(place += 24), Barely, new() { ["open_ms"] = opened, ["first_ms"] = first });
        Benches.Measure.Print($"{name} at rest", 600, () => Frame(place), Barely);

        void Barely() => other.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, null);

        void Frame(float at)
        {
            var path = ManageLevel.Instance!;
            var range = Math.Max(1, path.Range);
            path.Offset = range - Math.Abs(range - (at % (2 * range)));
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        }
    }
}
