namespace Zestova.ContentPacker.Synthesis;

/// <summary>Says the same sound in another number of samples, for whoever counts more or fewer of them a second.</summary>
internal static class Resampler
{
    // So many samples on either side have a part in what lies between them; their weights are known in such small steps.
    private const int Reach = 32, Steps = 512;
    private static readonly float[] weights = [.. Enumerable.Range(0, (Reach * Steps) + 2).Select(static i => Weight(i / (double)Steps))];

    public static Recording Resampled(this Recording sound, int length)
    {
        var other = new Recording(length, sound.Loops);
        for (var i = 0; i < length; i++)
        {
            var place = i * (double)sound.Length / length;
            float left = 0, right = 0;
            for (var k = (int)place - Reach + 1; k <= (int)place + Reach; k++)
            {
                var at = !sound.Loops ? k : k < 0 ? k + sound.Length : k >= sound.Length ? k - sound.Length : k;
                if (at < 0 || at >= sound.Length) continue;
                var step = Math.Abs(place - k) * Steps;
                var weight = float.Lerp(weights[(int)step], weights[(int)step + 1], (float)(step - (int)step));
                left += sound.Left[at] * weight;
                right += sound.Right[at] * weight;
            }
            (other.Left[i], other.Right[i]) = (left, right);
        }
        return other;
    }

    private static float Weight(double distance)
    {
        if (distance == 0) return 1;
        var window = Math.Cos(Math.PI / 2 * Math.Min(1, distance / Reach));
        return (float)(Math.Sin(Math.PI * distance) / (Math.PI * distance) * window * window);
    }
}
