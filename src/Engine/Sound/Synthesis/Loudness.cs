using static Zestova.Engine.Sound.Synthesis.Blocks;

namespace Zestova.Engine.Sound.Synthesis;

/// <summary>How loud a sound is to the ear, in dB below full scale.</summary>
internal static class Loudness
{
    /// <summary>The loudest eighth of a second, and the average of everything.</summary>
    public static (double Loudest, double Average) Of(params float[][] channels)
    {
        double loudest = 0, sum = 0, now = 0;
        var power = new float[channels[0].Length];
        foreach (var channel in channels)
        {
            float dull = 0, deep = 0;
            for (var i = 0; i < power.Length; i++)
            {
                // The ear takes treble 4 dB louder than the rest and hardly hears what lies below 60 Hz.
                var x = channel[i];
                dull += (x - dull) * 0.2f;
                deep += (x - deep) * 0.0085f;
                x += 0.6f * (x - dull) - deep;
                power[i] += x * x;
            }
        }
        foreach (var p in power)
        {
            now += (p - now) / (0.125 * Rate);
            loudest = Math.Max(loudest, now);
            sum += p;
        }
        return (10 * Math.Log10(loudest + 1e-12), 10 * Math.Log10(sum / power.Length + 1e-12));
    }

    /// <summary>Brings a sound to the loudness all single notes and layers have, so that gains compare what the ear hears.</summary>
    public static float[] Even(float[] sound)
    {
        var gain = (float)Math.Pow(10, (-20 - Of(sound[..Math.Min(sound.Length, Rate / 2)]).Loudest) / 20);
        foreach (ref var x in sound.AsSpan()) x *= gain;
        return sound;
    }
}
