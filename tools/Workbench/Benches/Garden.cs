using System.Diagnostics;
using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>Drags and zooms through the harbour with everything built, against the same ground copied by bare library calls.</summary>
internal static class Garden
{
    private const int Turn = 40;

    public static void Run()
    {
        Easel.Open("Harbour", "close");
        // As behind the loading picture.
        var start = Stopwatch.GetTimestamp();
        var pictures = Pictures.Prepare(AreaPlan.Harbour.Pictures(new AreaState(2)), Camera2D.FirstZoom);
        SpinWait.SpinUntil(() => pictures.IsCompleted);
        var prepared = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        start = Stopwatch.GetTimestamp();
        Scenes.Open(5);
        var opened = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var info = new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        using var other = SKSurface.Create(info);
        using var ground = Pictures.Render("map/panel-01", info.Size, 1);
        var renderer = new Renderer();
        App.Stage.View = new View(1280, 720);
        var frames = 0;
        start = Stopwatch.GetTimestamp();
        Frame();
        var first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Measure.Print("garden dragged", 900, Drag, Barely, new() { ["prepare_ms"] = prepared, ["open_ms"] = opened, ["first_ms"] = first }, isPaced: true);
        Measure.Print("garden zoomed", 900, Zoom, Barely, isPaced: true);
        Measure.Print("garden at rest", 600, Frame, Barely, isPaced: true);

        void Barely() => other.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, null);

        // From one end to the other and back, as fast as a hand moves.
        void Drag()
        {
            var view = PichZoom.instance!;
            var way = frames++ * 12 % 5200;
            view.Camera.Look(new Vector2((way < 2600 ? way : 5200 - way) - 1300, 100 * MathF.Sin(frames / 50f)), view.Camera.View);
            Frame();
        }

        // Nearer and farther again: it hardly ever rests.
        void Zoom()
        {
            if (frames++ % Turn == 0) App.Stage.Input.Wheel(new Vector2(200, 100), frames / Turn % 2 == 0 ? 3 : -3);
            Frame();
        }

        void Frame()
        {
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        }
    }
}
