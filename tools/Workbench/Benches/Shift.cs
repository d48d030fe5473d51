using Zestova.Game.Kitchen;

namespace Zestova.Workbench.Benches;

/// <summary>A shift in full swing, four guests at the bar and all pans hot, against the same pictures and texts drawn by bare library calls.</summary>
internal static class Shift
{
    public static void Run()
    {
        // With other guests a frame costs up to a fifth more or less.
        App.Random = new Random(1);
        Easel.Open("Gameplay", "busy");
        using var frames = new FrameMaker();
        // Until all four sit at the bar.
        for (var i = 0; i < 120; i++) App.Step(0.1f);
        using var bare = new BareScene();
        var frame = 0;
        Measure.Print("shift", 900, Cook, bare.Draw, new() { ["times_real_time_undrawn"] = Undrawn() });
        // What lies under the mouse lights up, and a hot pan never rests.
        App.Stage.Input.Move(ManageRestarant.Instance!.Clocks.First(static clock => clock.IsPan).Node.StagePosition);
        Measure.Print("shift with the mouse on a pan", 900, Cook, bare.Draw);

        void Cook()
        {
            // What is done makes room for what cooks.
            if (++frame % 20 == 0) ManageRestarant.Instance!.Clocks.FirstOrDefault(static clock => clock is { IsPan: true, Phase: ClockPhase.Done })?.GetFood();
            frames.Next();
        }
    }

    /// <summary>How much faster than real time the same shift runs when nobody looks, in steps of a sixtieth.</summary>
    private static double Undrawn()
    {
        const int Frames = 600;
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++) App.Step(1 / 60f);
        return Frames / 60.0 / System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
