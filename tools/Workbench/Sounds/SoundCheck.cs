using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Measures effects and pieces, and says what breaks the rules of content/sounds/guide.md.</summary>
internal static class SoundCheck
{
    public static string Measure(Recording sound)
    {
        var (loudest, average) = Loudness.Of(sound.Left, sound.Right);
        var peak = Peak(sound);
        var attack = Array.FindIndex(sound.Left, x => Math.Abs(x) > peak / 2) * 1000 / Blocks.Rate;
        return $"{sound.Seconds,6:0.00} s  peak {20 * Math.Log10(peak),5:0.0}  loudest {loudest,5:0.0}  average {average,5:0.0}  "
            + $"attack {attack,4} ms  3-6 kHz {100 * Piercing(sound),4:0.0} %";
    }

    public static IEnumerable<string> Faults(IWritten written, Recording sound)
    {
        if (Piercing(sound) > 0.25) yield return "piercing";
        var usual = sound.Left.Zip(sound.Left.Skip(1), (a, b) => Math.Abs(a - b)).Average(); // from one sample to the next
        if (sound.Loops && Math.Abs(sound.Left[0] - sound.Left[^1]) > (4 * usual) + 0.001) yield return "the loop clicks where it joins";
        foreach (var fault in written is Effect effect ? Of(effect) : Of((Score)written)) yield return fault;
    }

    private static IEnumerable<string> Of(Effect effect)
    {
        if (effect.Level is < -9 or > 0) yield return "level must be -9 to 0";
        if (effect.Loop > 0) yield break;
        var heard = (effect with { Seconds = effect.Seconds + 1 }).Render().Heard();
        if (Math.Abs(heard - effect.Seconds) > 0.05) yield return $"it is heard for {heard:0.00} seconds, write that";
    }

    private static IEnumerable<string> Of(Score score)
    {
        if (score.Seconds is < 60 or > 100) yield return "60 to 100 seconds, please";
        foreach (var clash in Harmony.Clashes(score)) yield return clash;
    }

    private static float Peak(Recording sound) => Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));

    /// <summary>How much of the sound lies where the ear is most easily hurt.</summary>
    private static double Piercing(Recording sound)
    {
        double all = 1e-9, piercing = 0;
        for (var at = 0; at < sound.Length; at += Math.Max(2048, sound.Length / 200))
        {
            foreach (var (bin, strength) in Spectrum.Of(sound, at, 4096).Index())
            {
                all += strength * strength;
                if (bin * Blocks.Rate / 4096 is > 3000 and < 6000) piercing += strength * strength;
            }
        }
        return piercing / all;
    }
}
