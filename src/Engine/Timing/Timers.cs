namespace Zestova.Engine.Timing;

/// <summary>Delayed and repeated calls in game time. Ticks are counted, never summed up: ten of 0.1 s are one second.</summary>
public sealed class Timers(Clock clock)
{
    private const double Tolerance = 1e-5;

    private readonly List<Timer> timers = [];

    private sealed class Timer
    {
        public required Actor Owner;
        public required Action Call;
        public double Start;
        public double Every;
        public long Ticks;
        public bool Over;

        public double Due => Start + (Ticks * Every);
    }

    internal int Count => timers.Count(t => !t.Over);

    internal void Add(Actor owner, Action call, float first, float every)
    {
        if (owner.IsDestroyed) return;
        timers.Add(new Timer { Owner = owner, Call = call, Start = clock.Game + Math.Max(0, first), Every = every });
    }

    internal void Cancel(Actor owner, Action? call)
    {
        foreach (var timer in timers)
        {
            if (timer.Owner == owner && (call is null || timer.Call == call)) timer.Over = true;
        }
    }

    internal bool Contains(Actor owner, Action call)
    {
        foreach (var timer in timers)
        {
            if (!timer.Over && timer.Owner == owner && timer.Call == call) return true;
        }
        return false;
    }

    internal void Step()
    {
        // What a call adds comes in the next step at the earliest.
        var count = timers.Count;
        for (var i = 0; i < count; i++)
        {
            var timer = timers[i];
            while (!timer.Over && !timer.Owner.IsDestroyed && timer.Due <= clock.Game + Tolerance)
            {
                timer.Ticks++;
                if (timer.Every <= 0) timer.Over = true;
                Safely.Call(timer.Call);
            }
        }
        timers.RemoveAll(static t => t.Over || t.Owner.IsDestroyed);
    }
}
