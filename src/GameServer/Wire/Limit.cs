namespace Zestova.GameServer.Wire;

/// <summary>How often somebody may do something in a while. All counts begin anew together.</summary>
internal sealed class Limit(int most, TimeSpan span, TimeProvider time)
{
    private readonly Dictionary<string, int> counts = [];
    private long began = time.GetTimestamp();

    public bool Allows(string who)
    {
        lock (counts)
        {
            if (time.GetElapsedTime(began) >= span)
            {
                counts.Clear();
                began = time.GetTimestamp();
            }
            return (counts[who] = counts.GetValueOrDefault(who) + 1) <= most;
        }
    }

    /// <summary>It hasn't happened after all.</summary>
    public void TakeBack(string who)
    {
        lock (counts) counts[who] = counts.GetValueOrDefault(who) - 1;
    }
}

internal sealed class TooManyRequests : Exception;
