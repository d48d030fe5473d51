using SkiaSharp;
using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Draws sounds, for eyes that must judge what ears can't: the waveform, and below it every pitch over time.</summary>
internal static class SoundPicture
{
    private const int Width = 1200, Height = 600, Wave = Height / 5, Rows = Height - Wave - 2;
    private const double Lowest = 40, Octaves = 8.6; // up to 15.5 kHz

    /// <summary>Dotted lines mark 100 Hz, 1, 3, 6 and 10 kHz, small strokes each full second.</summary>
    public static void Save(Recording sound, string file)
    {
        using var picture = new SKBitmap(Width, Height);
        picture.Erase(Colour(0));
        var column = Math.Max(sound.Length, Blocks.Rate / 10.0) / Width;
        for (var x = 0; x < Width; x++)
        {
            int from = Math.Min((int)(x * column), sound.Length), to = Math.Min((int)((x + 1) * column) + 1, sound.Length);
            DrawWave(picture, x, sound.Left.AsSpan(from, to - from));
            DrawPitches(picture, x, sound, from);
            for (var y = Wave - 6; from / Blocks.Rate != to / Blocks.Rate && y < Wave + 2; y++) picture.SetPixel(x, y, Colour(1));
        }
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    private static void DrawWave(SKBitmap picture, int x, ReadOnlySpan<float> samples)
    {
        float lowest = 0, highest = 0;
        foreach (var sample in samples) (lowest, highest) = (Math.Min(lowest, sample), Math.Max(highest, sample));
        for (var y = 0; y < Wave; y++)
        {
            var level = 1 - (2.0 * y / Wave);
            picture.SetPixel(x, y, Colour(level < highest + 0.02 && level > lowest - 0.02 ? 0.75 : 0));
        }
    }

    private static void DrawPitches(SKBitmap picture, int x, Recording sound, int at)
    {
        // A long window tells low pitches apart, a short one knows when: high pitches are where both agree.
        double[] slow = Spectrum.Of(sound, at, 4096), quick = Spectrum.Of(sound, at, 512);
        for (var y = 0; y < Rows; y++)
        {
            double octave = Octaves * (1 - ((double)y / Rows)), agree = Math.Clamp((octave - 2.3) / 6, 0, 0.5);
            double Power(double[] spectrum) => spectrum[(int)((Lowest * Math.Pow(2, octave) * spectrum.Length * 2 / Blocks.Rate) + 0.5)] + 1e-9;
            var light = 1.25 + (((Math.Log10(Power(slow)) * (1 - agree)) + (Math.Log10(Power(quick)) * agree)) / 3.75);
            picture.SetPixel(x, Wave + 2 + y, Colour(Math.Clamp(light, 0, 1)));
        }
        foreach (var hertz in (double[])[100, 1000, 3000, 6000, 10000])
        {
            if (x % (hertz == 1000 ? 2 : 6) == 0) picture.SetPixel(x, Wave + 2 + (int)(Rows * (1 - (Math.Log2(hertz / Lowest) / Octaves))), Colour(0.8));
        }
    }

    /// <summary>From night blue over plum and orange to cream.</summary>
    private static SKColor Colour(double light)
    {
        ReadOnlySpan<byte> colours = [12, 10, 32, 92, 28, 98, 226, 92, 58, 255, 190, 84, 255, 250, 228];
        var (step, part) = ((int)(light * 3.999) * 3, light * 3.999 % 1);
        var from = colours[step..];
        byte Mixed(byte a, byte b) => (byte)((a * (1 - part)) + (b * part));
        return new SKColor(Mixed(from[0], from[3]), Mixed(from[1], from[4]), Mixed(from[2], from[5]));
    }
}
