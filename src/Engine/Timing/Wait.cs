namespace Zestova.Engine.Timing;

/// <summary>
/// What a routine can yield: null (the next frame at the latest), a float (seconds of game time), one of these,
/// another routine or IEnumerator, a <see cref="Motion.Tween"/>, a web request or a task.
/// </summary>
public abstract class Wait
{
    /// <summary>Seconds of real time: goes on while the game clock stands still.</summary>
    public static Wait Real(float seconds) => new RealTime(App.Clock.Real + seconds);

    /// <summary>Until the condition holds; asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new Condition(condition);

    /// <summary>Until everything has moved in this frame.</summary>
    public static Wait EndOfFrame { get; } = new FrameEnd();

    /// <summary>Whether the wait is over.</summary>
    public abstract bool IsOver { get; }

    private sealed class RealTime(double due) : Wait
    {
        public override bool IsOver => App.Clock.Real >= due - 1e-5;
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
    }

    private sealed class FrameEnd : Wait
    {
        public override bool IsOver => true;
    }
}
