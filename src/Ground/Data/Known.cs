namespace Zestova.Game.Data;

/// <summary>
/// What the running game knows until a certain moment:
/// <code>private static readonly Known&lt;bool&gt; isOnStreak = new(Until.NextPlayer);</code>
/// Then <see cref="Now"/> begins anew by itself: nobody has to clear it.
/// </summary>
public sealed class Known<T>(Until until) where T : new()
{
    private T now = new();
    private int since;

    public ref T Now
    {
        get
        {
            if (since != until.Times) (now, since) = (new T(), until.Times);
            return ref now;
        }
    }
}

/// <summary>A moment that ends something <see cref="Known{T}"/>.</summary>
public sealed class Until
{
    /// <summary>A shift begins, or the game starts again. Until then the last one's results are known, also on the map.</summary>
    public static readonly Until NextShift = new();

    /// <summary>The game starts again, perhaps with another player's save.</summary>
    public static readonly Until NextPlayer = new();

    /// <summary>
    /// The server takes whoever plays here for somebody else. What it tells ends here and not with <see cref="NextPlayer"/>: by the time the game has
    /// started again, it has told of the new one.
    /// </summary>
    public static readonly Until NextAccount = new();

    internal static readonly Until[] All = [NextShift, NextPlayer, NextAccount];

    internal int Times { get; private set; }

    /// <summary>The moment has come.</summary>
    public void Comes() => Times++;
}
