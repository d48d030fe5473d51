using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>
/// A stereo sound in the making. In a loop everything that runs over the end goes on at the start (notes, room and
/// limiter alike), so that the join is no different from any other place.
/// </summary>
internal sealed class Recording(int length, bool loops)
{
    public float[] Left = new float[length], Right = new float[length];

    // What the room hears.
    private readonly float[] wet = new float[length];

    public bool Loops => loops;
    public int Length => length;
    public double Seconds => Length / (double)Rate;

    /// <summary>Adds a sound; <paramref name="room"/> is how much of it the room answers.</summary>
    public void Add(Take take, double room)
    {
        var side = (take.Pan + 1) * Math.PI / 4;
        float l = (float)(take.Gain * Math.Cos(side)), r = (float)(take.Gain * Math.Sin(side)), s = (float)(take.Gain * room);
        var sound = take.Sound.Span;
        for (var at = take.At % Length; sound.Length > 0; at = 0)
        {
            var part = sound[..Math.Min(sound.Length, Length - at)];
            Span<float> left = Left.AsSpan(at, part.Length), right = Right.AsSpan(at, part.Length), echo = wet.AsSpan(at, part.Length);
            for (var i = 0; i < part.Length; i++)
            {
                left[i] += part[i] * l;
                right[i] += part[i] * r;
                echo[i] += part[i] * s;
            }
            sound = loops ? sound[part.Length..] : [];
        }
    }

    /// <summary>Adds the room, brings the loudest moment (or the average) to a loudness and keeps peaks below the ceiling.</summary>
    public Recording Finish(double loudness, bool byAverage)
    {
        Room();
        var (loudest, average) = Loudness.Of(Left, Right);
        var gain = (float)Math.Pow(10, (loudness - (byAverage ? average : loudest)) / 20);
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (Left[i] * gain, Right[i] * gain);
        Limit(0.84f);
        return this;
    }

    /// <summary>Left, right, left, right ... as 16-bit numbers.</summary>
    public short[] Samples()
    {
        var samples = new short[2 * Length];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)MathF.Round(Math.Clamp((i % 2 == 0 ? Left : Right)[i / 2], -1, 1) * short.MaxValue);
        return samples;
    }

    /// <summary>Seconds until nothing is heard any more.</summary>
    public double Heard()
    {
        var end = Length;
        while (end > 500 && Math.Abs(Left[end - 1]) + Math.Abs(Right[end - 1]) < 0.002f) end--;
        return end / (double)Rate;
    }

    /// <summary>Makes the sound last exactly so long, without a click at either end.</summary>
    public void Cut(double seconds)
    {
        length = Blocks.Samples(seconds);
        Array.Resize(ref Left, length);
        Array.Resize(ref Right, length);
        (Left, Right) = (Fade(Left, 0.0005, 99, 0.01), Fade(Right, 0.0005, 99, 0.01));
    }

    /// <summary>A small room with wood and curtains: eight echoes that feed each other and lose their edges.</summary>
    private void Room()
    {
        const int size = 4096, scatterSize = 512;
        ReadOnlySpan<int> delays = [1031, 1187, 1373, 1523, 1693, 1879, 2053, 2237], scatterDelays = [142, 277, 379];
        float[] echoes = new float[8 * size], scatter = new float[3 * scatterSize];
        Span<float> heard = stackalloc float[8], dull = stackalloc float[8], keep = stackalloc float[8];
        for (var k = 0; k < 8; k++) keep[k] = (float)Math.Pow(0.001, delays[k] / (0.95 * Rate)); // gone after a second
        var rumble = 0f;
        for (int i = loops ? -Math.Min(Length, Rate) : 0, now = 0; i < Length; i++, now++) // a loop's room still holds its end
        {
            var x = wet[i < 0 ? i + Length : i] + 1e-12f;
            x -= rumble += (x - rumble) * 0.025f; // nothing below 180 Hz
            for (var k = 0; k < 3; k++)
            {
                var old = scatter[(k * scatterSize) + ((now - scatterDelays[k]) & (scatterSize - 1))];
                var fresh = scatter[(k * scatterSize) + (now & (scatterSize - 1))] = x + (old * 0.6f);
                x = old - (fresh * 0.6f);
            }
            var sum = 0f;
            for (var k = 0; k < 8; k++)
            {
                heard[k] = echoes[(k * size) + ((now - delays[k]) & (size - 1))];
                sum += dull[k] += ((heard[k] * keep[k]) - dull[k]) * 0.45f;
            }
            for (var k = 0; k < 8; k++) echoes[(k * size) + (now & (size - 1))] = x + dull[k] - (sum * 0.25f);
            if (i < 0) continue;
            Left[i] += 0.3f * (heard[0] - heard[2] + heard[4] - heard[6]);
            Right[i] += 0.3f * (heard[1] - heard[3] + heard[5] - heard[7]);
        }
    }

    /// <summary>Turns down what would be too loud: the gain falls 2 ms before a peak and comes back within 60 ms.</summary>
    private void Limit(float ceiling)
    {
        var gain = new float[Length];
        for (var i = 0; i < Length; i++) gain[i] = Math.Min(1, ceiling / Math.Max(Math.Abs(Left[i]), Math.Abs(Right[i])));
        if (!gain.AsSpan().ContainsAnyExcept(1)) return;
        var last = ((loops ? 2 : 1) * Length) - 1; // a loop goes round twice, so that its end knows its start
        for (var i = last - 1; i >= 0; i--) gain[i % Length] = Math.Min(gain[i % Length], 1 - ((1 - gain[(i + 1) % Length]) * 0.989f));
        for (var i = 1; i <= last; i++) gain[i % Length] = Math.Min(gain[i % Length], 1 - ((1 - gain[(i - 1) % Length]) * 0.9996f));
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (Left[i] * gain[i], Right[i] * gain[i]);
    }
}
