namespace Zestova.GameServer.Records;

/// <summary>Chance that can be looked up again: the same world and numbers always give the same throw.</summary>
internal sealed class Dice(long seed)
{
    /// <summary>From 0 to below 1.</summary>
    public double Roll(params ReadOnlySpan<long> numbers) => (Bits(numbers) >> 11) * (1.0 / (1ul << 53));

    /// <summary>From the least to below the end.</summary>
    public int Between(int least, int end, params ReadOnlySpan<long> numbers) => least + (int)(Roll(numbers) * (end - least));

    // SplitMix64, once for each number.
    private ulong Bits(ReadOnlySpan<long> numbers)
    {
        var state = (ulong)seed;
        foreach (var number in numbers)
        {
            state = (state ^ (ulong)number) + 0x9E3779B97F4A7C15;
            state = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
            state = (state ^ (state >> 27)) * 0x94D049BB133111EB;
            state ^= state >> 31;
        }
        return state;
    }
}
