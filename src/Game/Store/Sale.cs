namespace Zestova.Game.Store;

/// <summary>The time in which a pack costs less. It begins when the player first sees the pack, and goes on while the game is closed.</summary>
/// <param name="Key">The preference that keeps its end.</param>
/// <param name="Hours">How long it takes.</param>
/// <param name="IsBought">What was bought has no sale any more.</param>
public sealed record Sale(Func<string> Key, Func<int> Hours, Func<bool> IsBought)
{
    /// <summary>Whether a new one begins when it is over.</summary>
    public Func<bool> Returns { get; init; } = static () => false;

    public TimeOf Clock { get; init; } = TimeOf.Local;

    /// <summary>Nothing when it is over or was never begun.</summary>
    public TimeSpan Left => End.Left;

    /// <summary>The lower price holds now.</summary>
    public bool IsOn => !IsBought() && End.IsAhead;

    /// <summary>Still to come, or running: neither bought nor over.</summary>
    public bool IsOpen => !IsBought() && (!End.IsSet || End.IsAhead);

    private Deadline End => new(Key(), Clock, Length: TimeSpan.FromHours(Hours()));

    /// <summary>The player sees it: begins it where it is due.</summary>
    public void Begin()
    {
        if (!IsBought() && (!End.IsSet || (!End.IsAhead && Returns()))) End.Start();
    }
}
