using System.Diagnostics;

namespace Zestova.Workbench.Benches;

/// <summary>The photo of a finished area, from its first frame on while it passes by, against a ground copied by bare library calls.</summary>
internal static class Souvenir
{
    public static void Run()
    {
        Show("Garden", "complete");
        Show("Harbour", "west complete");
    }

    private static void Show(string area, string state)
    {
        Easel.Open(area, state);
        using var frames = new FrameMaker();
        // The player has come nearer: the area is on the screen in another size than its own.
        App.Stage.Input.Wheel(new Vector2(200, 100), 2);
        for (var i = 0; i < 60; i++) frames.Next();
        var decorations = DecorateController.Instance!;
        CongratDecorate.Prepare(decorations.State, AreaPlan.Of(decorations.IDDecorate));
        // As long as the last thing is admired.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 1.6;) frames.Next();
        UIController.Instance.InitCongratDecorate();
        var opening = new double[60];
        for (var i = 0; i < opening.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frames.Next();
            opening[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Measure.Print(
            $"photo of the {area.ToLowerInvariant()}", 600, frames.Next, frames.CopyGround,
            new() { ["first_ms"] = opening[0], ["opening_worst_ms"] = opening.Max() }, isPaced: true);
    }
}
