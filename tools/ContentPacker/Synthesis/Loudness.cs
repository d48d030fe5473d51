using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>How loud a sound is to the ear, in dB below full scale.</summary>
internal static class Loudness
{
    /// <summary>The loudest eighth of a second, and the average of everything; the right side may be missing.</summary>
    public static (double Loudest, double Average) Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right = default)
    {
        double loudest = 0, sum = 0, now = 0;
        Ear first = default, second = default;
        for (var i = 0; i < left.Length; i++)
        {
            var power = first.Hear(left[i]) + (right.IsEmpty ? 0 : second.Hear(right[i]));
            now += (power - now) / (0.125 * Rate);
            loudest = Math.Max(loudest, now);
            sum += power;
        }
        return (10 * Math.Log10(loudest + 1e-12), 10 * Math.Log10((sum / left.Length) + 1e-12));
    }

    /// <summary>Brings a sound to the loudness all single notes and layers have, so that gains compare what the ear hears.</summary>
    public static float[] Even(float[] sound)
    {
        var gain = (float)Math.Pow(10, (-20 - Of(sound.AsSpan(0, Math.Min(sound.Length, Rate / 2))).Loudest) / 20);
        foreach (ref var x in sound.AsSpan()) x *= gain;
        return sound;
    }

    /// <summary>An ear takes treble 4 dB louder than the rest and hardly hears what lies below 60 Hz.</summary>
    private struct Ear
    {
        private float dull, deep;

        public float Hear(float x)
        {
            dull += (x - dull) * 0.2f;
            deep += (x - deep) * 0.0085f;
            x += (0.6f * (x - dull)) - deep;
            return x * x;
        }
    }
}
