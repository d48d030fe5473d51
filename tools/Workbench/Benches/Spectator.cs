using System.Diagnostics;

namespace Zestova.Workbench.Benches;

/// <summary>Draws every frame as a window without a graphics card does, and notes what it took.</summary>
internal sealed class Spectator : Component, ILateUpdate
{
    /// <summary>Milliseconds that a frame may take: sixty a second.</summary>
    public const double Frame = 1000 / 60.0;

    private Paper? paper;
    private long begun, most;

    public static Spectator Join()
    {
        var spectator = new Spectator();
        App.Stage.Root.AddChild(new Node("Spectator") { IsPersistent = true, Components = { spectator } });
        return spectator;
    }

    public View View { get; set; } = new(1280, 720);

    /// <summary>Milliseconds of each frame, with all that has happened since the last one.</summary>
    public List<double> Frames { get; } = [];

    public void LateUpdate(float seconds)
    {
        if (paper is null || View != App.Stage.View)
        {
            paper?.Dispose();
            paper = new Paper(View);
        }
        paper.Draw();
        if (begun > 0) Frames.Add(Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
        if (Frames.Count % 30 == 0) most = Math.Max(most, Idle.Memory);
        // Other threads make what comes next, as fast as when somebody plays.
        SpinWait.SpinUntil(() => Stopwatch.GetElapsedTime(begun).TotalMilliseconds > Frame);
        begun = Stopwatch.GetTimestamp();
    }

    /// <summary>The most memory since the last time.</summary>
    public long Most()
    {
        var found = most;
        most = 0;
        return found;
    }
}
