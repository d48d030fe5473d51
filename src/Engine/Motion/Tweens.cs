namespace Zestova.Engine.Motion;

/// <summary>One motion under way. Used again for the next one when it is over.</summary>
internal sealed class Move
{
    public enum Repeat { Never, Again, ThereAndBack }

    public Node? Node;
    public Property? Property;
    public Func<float, Vector2, Vector2, Vector2>? Way;
    public Action<float>? Frame;
    public Func<float, float> Ease = Motion.Ease.OutQuad;
    public Action? Then;
    public Vector2 From;
    public Vector2 To;
    public float Delay;
    public float Seconds;
    public double Age;
    public Repeat Loop;
    public bool IsReal;
    public bool IsPlaying;
    public bool IsBegun;
    public int Turn;

    /// <param name="isSeen">Whether what goes to and fro for ever moves in this frame, too.</param>
    public void Step(float seconds, bool isSeen)
    {
        Age += seconds;
        if (Age < Delay - 1e-6 || (Loop == Repeat.ThereAndBack && !isSeen)) return;
        var turns = Seconds <= 0 ? 1 : (Age - Delay) / Seconds;
        // After days of turning a float would jump.
        var part = (float)(Loop == Repeat.Never ? turns : turns % 2);
        if (part >= 1 - 1e-6 && Loop == Repeat.Never)
        {
            Apply(1);
            End();
            return;
        }
        if (Loop == Repeat.Again) part -= MathF.Floor(part);
        if (Loop == Repeat.ThereAndBack) part = 1 - MathF.Abs(1 - part);
        Apply(part);
    }

    /// <summary>Ends it where it stands, as if it had come to its end.</summary>
    public void End()
    {
        var then = Then;
        Stop();
        if (then is not null) Safely.Call(then);
    }

    public void Stop() => IsPlaying = false;

    private void Apply(float part)
    {
        if (!IsBegun)
        {
            IsBegun = true;
            if (Property is not null) From = Property.Read(Node!);
        }
        var eased = Ease(part);
        if (Frame is not null) Frame(eased);
        else Property!.Write(Node!, Way is null ? From + ((To - From) * eased) : Way(eased, From, To));
    }
}

/// <summary>
/// Steps all motions, in the order they were started:
/// of two on one property the later one wins the frame, and the one that lasts longer has the last word.
/// </summary>
public sealed class Tweens(Clock clock)
{
    // What breathes or bobs does so for ever, and slowly: where the processor draws, half the frames are enough for it, the same ones for all.
    private const float Breath = 0.025f;

    private readonly List<Move> moves = [];
    private readonly Stack<Move> spare = new();
    private float sinceBreath;

    internal int Count => moves.Count(m => m.IsPlaying);

    internal Move Add(Node node, float seconds)
    {
        if (!spare.TryPop(out var move)) move = new Move();
        move.Node = node;
        move.Seconds = seconds;
        move.IsPlaying = !node.IsDestroyed;
        moves.Add(move);
        return move;
    }

    internal void Stop(Node node)
    {
        foreach (var move in moves)
        {
            if (move.Node == node) move.Stop();
        }
    }

    internal void Step()
    {
        sinceBreath += clock.RealDelta;
        var breathes = sinceBreath > Breath || App.Stage.View.HasCard;
        if (breathes) sinceBreath = 0;
        var count = moves.Count;
        for (var i = 0; i < count; i++)
        {
            var move = moves[i];
            if (!move.IsPlaying) continue;
            if (move.Node!.IsDestroyed)
            {
                move.Stop();
                continue;
            }
            try
            {
                move.Step(move.IsReal ? clock.RealDelta : clock.Delta, breathes);
            }
            catch (Exception error) when (!Safely.Strict)
            {
                Log.Error($"a motion of {move.Node.Path}", error);
                // What was to come after it comes: others wait for that.
                move.End();
            }
        }
        var kept = 0;
        for (var i = 0; i < moves.Count; i++)
        {
            var move = moves[i];
            if (move.IsPlaying) moves[kept++] = move;
            else Free(move);
        }
        moves.RemoveRange(kept, moves.Count - kept);
    }

    private void Free(Move move)
    {
        move.Turn++;
        move.Node = null;
        move.Property = null;
        move.Way = null;
        move.Frame = null;
        move.Then = null;
        move.Ease = Ease.OutQuad;
        move.Delay = 0;
        move.Age = 0;
        move.Loop = Move.Repeat.Never;
        move.IsReal = false;
        move.IsBegun = false;
        spare.Push(move);
    }
}
