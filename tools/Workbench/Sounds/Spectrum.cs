using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Which pitches sound at a moment.</summary>
internal static class Spectrum
{
    /// <summary>Strength of each pitch around a moment; a full-scale sine gives 1.</summary>
    public static double[] Of(Recording sound, int middle, int size)
    {
        var waves = new Complex[size];
        for (int i = 0, at = middle - (size / 2); i < size; i++, at++)
        {
            if (at >= 0 && at < sound.Length) waves[i] = (sound.Left[at] + sound.Right[at]) * (1 - Math.Cos(Math.Tau * i / size)) / size;
        }
        return [.. Fourier(waves).Take(size / 2).Select(wave => wave.Magnitude)];
    }

    private static Complex[] Fourier(Complex[] waves)
    {
        if (waves.Length == 1) return waves;
        var half = waves.Length / 2;
        Complex[] even = new Complex[half], odd = new Complex[half];
        for (var i = 0; i < half; i++) (even[i], odd[i]) = (waves[2 * i], waves[(2 * i) + 1]);
        (even, odd) = (Fourier(even), Fourier(odd));
        for (var i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.PI * i / half);
            (waves[i], waves[half + i]) = (even[i] + turned, even[i] - turned);
        }
        return waves;
    }
}
