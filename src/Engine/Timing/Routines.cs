using System.Collections;

namespace Zestova.Engine.Timing;

/// <summary>A running routine; yield it to wait for its end.</summary>
public sealed class Routine
{
    internal readonly Stack<IEnumerator> Steps = new(1);
    internal readonly Actor Owner;
    internal object? Waiting;
    internal double Due;

    internal Routine(Actor owner, IEnumerator steps)
    {
        Owner = owner;
        Steps.Push(steps);
    }

    public bool IsOver { get; private set; }

    /// <summary>Ends the routine where it stands; its finally blocks run.</summary>
    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        while (Steps.TryPop(out var steps))
        {
            if (steps is IDisposable last) Safely.Call(last, static last => last.Dispose());
        }
    }
}

/// <summary>Steps all routines, once a frame.</summary>
public sealed class Routines(Clock clock)
{
    private readonly List<Routine> routines = [];

    internal int Count => routines.Count(r => !r.IsOver);

    internal Routine Start(Actor owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Home.IsAwake)
        {
            routine.Stop();
            return routine;
        }
        try
        {
            Advance(routine);
        }
        catch (Exception error) when (!Safely.Strict)
        {
            End(routine, error);
        }
        if (!routine.IsOver) routines.Add(routine);
        return routine;
    }

    internal void Stop(Actor owner)
    {
        for (var i = routines.Count - 1; i >= 0; i--)
        {
            if (i < routines.Count && routines[i].Owner == owner) routines[i].Stop();
        }
    }

    internal void Step(bool endOfFrame)
    {
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (routine.IsOver || ReferenceEquals(routine.Waiting, Wait.EndOfFrame) != endOfFrame) continue;
            try
            {
                if (IsDue(routine)) Advance(routine);
            }
            catch (Exception error) when (!Safely.Strict)
            {
                End(routine, error);
            }
        }
        if (endOfFrame) routines.RemoveAll(static r => r.IsOver);
    }

    private bool IsDue(Routine routine) => routine.Waiting switch
    {
        null => true,
        Routine other => other.IsOver,
        Wait wait => wait.IsOver,
        Tween tween => !tween.IsPlaying,
        Task task => IsOver(task),
        _ => routine.Due <= clock.Game + 1e-5,
    };

    // The routine goes on when its task has failed, too, so the log has to tell why.
    private static bool IsOver(Task task)
    {
        if (task.Exception is { } error) Log.Error("a task that a routine waits for", error.GetBaseException());
        return task.IsCompleted;
    }

    private static void End(Routine routine, Exception error)
    {
        Log.Error($"a routine of {routine.Owner.GetType().Name}", error);
        routine.Stop();
    }

    private void Advance(Routine routine)
    {
        while (!routine.IsOver && routine.Steps.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                if (routine.IsOver) return;
                routine.Steps.Pop();
                continue;
            }
            if (routine.IsOver) return;
            if (steps.Current is IEnumerator inner)
            {
                routine.Steps.Push(inner);
                continue;
            }
            routine.Waiting = steps.Current;
            routine.Due = clock.Game + (steps.Current switch { float s => s, double s => s, int s => s, _ => 0 });
            return;
        }
        routine.Stop();
    }
}
