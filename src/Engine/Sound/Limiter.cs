namespace Zestova.Engine.Sound;

/// <summary>
/// Turns down what would be too loud: the gain falls within the 2 ms before a peak and comes back by two thirds in 60 ms.
/// To know the peaks beforehand it hands on everything 2 ms late.
/// </summary>
internal sealed class Limiter
{
    /// <summary>No sample comes out louder.</summary>
    public const float Ceiling = 0.84f;

    private const int Ahead = 96;

    private readonly float[] waiting = new float[(Ahead + Mixer.Block) * 2];
    private readonly float[] gains = new float[Ahead + Mixer.Block + 1];
    private float gain = 1;

    public void Apply(Span<float> stereo)
    {
        int frames = stereo.Length / 2, known = frames + Ahead;
        stereo.CopyTo(waiting.AsSpan(Ahead * 2));
        gains[known] = 1;
        for (var i = known - 1; i >= 0; i--)
        {
            var peak = Math.Max(Math.Abs(waiting[i * 2]), Math.Abs(waiting[(i * 2) + 1]));
            gains[i] = Math.Min(peak > Ceiling ? Ceiling / peak : 1, gains[i + 1] + (1f / Ahead));
        }
        for (var i = 0; i < frames; i++)
        {
            gain = Math.Min(gains[i], 1 - ((1 - gain) * 0.99963f));
            stereo[i * 2] = waiting[i * 2] * gain;
            stereo[(i * 2) + 1] = waiting[(i * 2) + 1] * gain;
        }
        waiting.AsSpan(frames * 2, Ahead * 2).CopyTo(waiting);
    }
}
