using System.Runtime.Intrinsics;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>Says the same sound in another number of samples, for whoever counts more or fewer of them a second.</summary>
internal static class Resampler
{
    // So many samples on either side have a part in what lies between them; their weights are known in such small steps.
    private const int Reach = 32, Steps = 512;
    private static readonly float[][] weights = [.. Enumerable.Range(0, Steps + 1).Select(static step =>
        Enumerable.Range(1 - Reach, 2 * Reach).Select(k => Weight(Math.Abs((step / (double)Steps) - k))).ToArray())];

    public static Recording Resampled(this Recording sound, int length) => new(length, sound.Loops)
    {
        Left = Resampled(sound.Left, length, sound.Loops), Right = Resampled(sound.Right, length, sound.Loops),
    };

    public static float[] Resampled(float[] sound, int length, bool loops = false)
    {
        if (length == sound.Length) return [.. sound];
        // Before and behind a sound is silence, or the other end of the loop.
        float[] silence = new float[Reach], whole = loops ? [.. sound[^Reach..], .. sound, .. sound[..Reach]] : [.. silence, .. sound, .. silence];
        var other = new float[length];
        for (var i = 0; i < length; i++)
        {
            var place = i * (double)sound.Length / length;
            var step = (place - (int)place) * Steps;
            var around = whole.AsSpan((int)place + 1, 2 * Reach);
            other[i] = float.Lerp(Sum(around, weights[(int)step]), Sum(around, weights[(int)step + 1]), (float)(step - (int)step));
        }
        return other;
    }

    /// <summary>Always four at a time, whatever the processor could do: only so the sum is the same everywhere.</summary>
    private static float Sum(ReadOnlySpan<float> samples, ReadOnlySpan<float> weights)
    {
        var sum = Vector128<float>.Zero;
        for (var i = 0; i < samples.Length; i += 4) sum += Vector128.Create(samples[i..]) * Vector128.Create(weights[i..]);
        return Vector128.Sum(sum);
    }

    private static float Weight(double distance)
    {
        if (distance == 0) return 1;
        var window = Math.Cos(Math.PI / 2 * Math.Min(1, distance / Reach));
        return (float)(Math.Sin(Math.PI * distance) / (Math.PI * distance) * window * window);
    }
}
