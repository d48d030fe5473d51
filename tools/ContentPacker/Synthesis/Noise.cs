namespace Zestova.ContentPacker.Synthesis;

/// <summary>Random numbers from -1 to 1 that are the same everywhere: one seed, one hiss.</summary>
internal struct Noise(uint seed)
{
    private uint state = ((seed + 1) * 2654435769u) | 1;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }
}
