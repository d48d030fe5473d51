using System.Diagnostics;

namespace Zestova.Workbench.Benches;

/// <summary>Drags and zooms through the harbour with everything built, against a map's ground copied by bare library calls.</summary>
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
        Scenes.Open(AreaDoor.Harbour);
        var opened = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        using var frames = new FrameMaker();
        var count = 0;
        start = Stopwatch.GetTimestamp();
        frames.Next();
        var first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Measure.Print(
            "garden dragged", 900, Drag, frames.CopyGround,
            new() { ["prepare_ms"] = prepared, ["open_ms"] = opened, ["first_ms"] = first }, isPaced: true);
        Measure.Print("garden zoomed", 900, Zoom, frames.CopyGround, isPaced: true);
        Measure.Print("garden at rest", 600, frames.Next, frames.CopyGround, isPaced: true);

        // From one end to the other and back, as fast as a hand moves.
        void Drag()
        {
            var view = PichZoom.instance!;
            var way = count++ * 12 % 5200;
            view.Camera.Look(new Vector2((way < 2600 ? way : 5200 - way) - 1300, 100 * MathF.Sin(count / 50f)), view.Camera.View);
            frames.Next();
        }

        // Nearer and farther again: it hardly ever rests.
        void Zoom()
        {
            if (count++ % Turn == 0) App.Stage.Input.Wheel(new Vector2(200, 100), count / Turn % 2 == 0 ? 3 : -3);
            frames.Next();
        }
    }
}
