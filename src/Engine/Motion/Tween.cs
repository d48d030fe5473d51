namespace Zestova.Engine.Motion;

/// <summary>
/// A handle on one motion. It costs nothing to keep or to drop, and is dead once the motion is over.
/// Every call hands it back: <c>node.MoveTo(spot, 0.3f).Ease(Ease.OutBack).Then(Land);</c>
/// </summary>
public readonly struct Tween
{
    private readonly Move? move;
    private readonly int turn;

    internal Tween(Move move)
    {
        this.move = move;
        turn = move.Turn;
    }

    public bool IsPlaying => Live is not null;

    private Move? Live => move is { } m && m.Turn == turn && m.IsPlaying ? m : null;

    /// <summary>Waits before it begins; the start value is read when the wait is over.</summary>
    public Tween Delay(float seconds)
    {
        if (Live is { } m) m.Delay = seconds;
        return this;
    }

    public Tween Ease(Func<float, float> ease)
    {
        if (Live is { } m) m.Ease = ease;
        return this;
    }

    /// <summary>Goes on while the game clock stands still.</summary>
    public Tween RealTime()
    {
        if (Live is { } m) m.IsReal = true;
        return this;
    }

    /// <summary>Called at the end, but not when the node is destroyed or the motion cancelled.</summary>
    public Tween Then(Action call)
    {
        if (Live is { } m) m.Then += call;
        return this;
    }

    /// <summary>There and back again, for ever; or from the start each time.</summary>
    public Tween Loop(bool back = true)
    {
        if (Live is { } m) m.Loop = back ? Move.Repeat.ThereAndBack : Move.Repeat.Again;
        return this;
    }

    /// <summary>Ends it where it stands.</summary>
    public void Cancel() => Live?.Stop();
}
