namespace Zestova.ContentPacker.Synthesis;

/// <summary>
/// What every sound is made of. Each function makes a mono buffer of 44 100 samples a second from its arguments alone,
/// so a sound is the same on every computer, every time. A pitch that may move is asked for by the second.
/// </summary>
internal static class Blocks
{
    public const int Rate = 44100;
    private const int Step = 32; // samples between two looks at a moving pitch: under a millisecond

    public static int Samples(double seconds) => Math.Max(1, (int)(seconds * Rate));

    /// <summary>One round of a wave with these strengths of its 1st, 2nd, 3rd ... harmonic.</summary>
    public static float[] Wave(params double[] harmonics)
    {
        var wave = new float[2048];
        for (var i = 0; i < wave.Length; i++)
        {
            wave[i] = (float)harmonics.Select((gain, h) => gain * Math.Sin(Math.Tau * (h + 1) * i / wave.Length)).Sum();
        }
        return wave;
    }

    public static float[] Tone(double seconds, float[] wave, Func<double, double> hertz)
    {
        var sound = new float[Samples(seconds)];
        double phase = 0, speed = hertz(0) * wave.Length / Rate;
        for (var i = 0; i < sound.Length; i += Step)
        {
            var bend = ((hertz((i + Step) / (double)Rate) * wave.Length / Rate) - speed) / Step;
            foreach (ref var x in sound.AsSpan(i, Math.Min(Step, sound.Length - i)))
            {
                var left = (int)phase;
                x = wave[left] + ((wave[(left + 1) & (wave.Length - 1)] - wave[left]) * (float)(phase - left));
                phase += speed += bend;
                if (phase >= wave.Length) phase -= wave.Length;
            }
        }
        return sound;
    }

    /// <summary>Noise around a pitch, or everything below it. A small width makes it whistle.</summary>
    public static float[] Hiss(double seconds, uint seed, bool around, Func<double, double> hertz, double width = 1)
    {
        var sound = new float[Samples(seconds)];
        var noise = new Noise(seed);
        foreach (ref var x in sound.AsSpan()) x = noise.Next();
        return Filter(sound, around, hertz, width);
    }

    /// <summary>A struck bar, bell, glass or string: each partial starts at zero and rings out by itself.</summary>
    public static float[] Ring(double seconds, double hertz, params Partial[] partials)
    {
        var sound = new float[Samples(Math.Min(seconds, partials.Max(partial => partial.Ring)))];
        foreach (var (ratio, gain, ring) in partials)
        {
            var turn = Math.Tau * hertz * ratio / Rate;
            if (turn > 2.3) continue; // above 16 kHz nobody hears it
            // y[n] = 2 r cos(turn) y[n-1] - r² y[n-2] is a sine that fades by the factor r each sample.
            double r = Math.Pow(0.001, 1 / (ring * Rate)), a = 2 * r * Math.Cos(turn), b = r * r, before = 0, now = gain * r * Math.Sin(turn);
            foreach (ref var x in sound.AsSpan(1, Math.Min(sound.Length, Samples(ring)) - 1))
            {
                x += (float)now;
                (before, now) = (now, (a * now) - (b * before));
            }
        }
        return sound;
    }

    /// <summary>Lets a sound come up softly, stay, and fade to nothing at the latest where it ends.</summary>
    public static float[] Fade(float[] sound, double attack, double hold, double decay)
    {
        Array.Resize(ref sound, (int)Math.Min(sound.Length, (attack + hold + decay) * Rate));
        Fade(sound, attack, decay);
        return sound;
    }

    /// <summary>Lets a sound come up softly and fade to nothing where it ends.</summary>
    public static void Fade(Span<float> sound, double attack, double decay)
    {
        int up = Samples(attack), end = sound.Length, fall = Math.Min(Samples(decay), end);
        for (var i = 0; i < Math.Min(up, end); i++) sound[i] *= 0.5f - (0.5f * MathF.Cos(MathF.PI * i / up));
        for (var i = 1; i <= fall; i++) sound[end - i] *= (float)i / fall * i / fall * i / fall;
    }

    public static float[] Filter(float[] sound, bool around, Func<double, double> hertz, double width = 1)
    {
        // A state-variable filter in trapezoidal form: it stays smooth while its pitch moves.
        float s1 = 0, s2 = 0, k = (float)width;
        for (var i = 0; i < sound.Length; i += Step)
        {
            var g = (float)Math.Tan(Math.PI * Math.Clamp(hertz(i / (double)Rate), 15, 18000) / Rate);
            float a1 = 1 / (1 + (g * (g + k))), a2 = g * a1, a3 = g * a2;
            foreach (ref var x in sound.AsSpan(i, Math.Min(Step, sound.Length - i)))
            {
                float rest = x - s2, band = (a1 * s1) + (a2 * rest), low = s2 + (a2 * s1) + (a3 * rest);
                (s1, s2) = ((2 * band) - s1, (2 * low) - s2);
                x = around ? band * k : low;
            }
        }
        return sound;
    }
}
