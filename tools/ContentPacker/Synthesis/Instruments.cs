using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

internal static class Instruments
{
    private static readonly float[] sine = Wave(1), whistling = Wave(1, 0.03, 0.012), fluting = Wave(1, 0.30, 0.14, 0.04, 0.02),
        clarinet = Wave(1, 0.04, 0.42, 0.04, 0.20, 0.05, 0.08, 0.03, 0.03), brass = Wave(1, 0.62, 0.40, 0.24, 0.13, 0.07, 0.035, 0.015),
        reed = Wave(1, 0.58, 0.44, 0.30, 0.24, 0.15, 0.12, 0.07, 0.05, 0.03, 0.02),
        bowed = Wave(1, 0.55, 0.42, 0.28, 0.24, 0.15, 0.12, 0.09, 0.06, 0.04);

    public static readonly Dictionary<string, Instrument> All = new()
    {
        // Bars, bells and keys
        ["marimba"] = new(s => Bar(s, 1.2, 0.20, new(1, 1, 1), new(3.93, 0.30, 0.32), new(9.8, 0.10, 0.10)), 9),
        ["xylophone"] = new(s => Bar(s, 0.5, 0.16, new(1, 1, 1), new(3, 0.30, 0.5), new(6.1, 0.10, 0.25)), 9),
        ["vibraphone"] = new(s => Bar(s, 3.2, 0.05, new(1, 1, 1), new(4, 0.14, 0.4), new(1.001, 0.3, 1.2)), 0.25),
        ["glockenspiel"] = new(s => Bar(s, 3.2, 0.03, new(1, 1, 1), new(2.76, 0.10, 0.35), new(5.4, 0.03, 0.12)), 9),
        ["celesta"] = new(s => Bar(s, 2.2, 0.04, new(1, 1, 1), new(2, 0.16, 0.6), new(4.1, 0.07, 0.25)), 9),
        ["piano"] = new(Piano, 0.14),

        // Plucked strings
        ["ukulele"] = new(s => Body(Pluck(s.Seconds, s.Hertz, 1.5, 0.26, 0.18, 5200 * s.Force, s.Seed), 290, 560), 0.15, 67, 60, 64, 69),
        ["guitar"] = new(s => Body(Pluck(s.Seconds, s.Hertz, 3.0, 0.38, 0.16, 4600 * s.Force, s.Seed), 105, 215), 0.16, 50, 55, 59, 64),
        ["mandolin"] = new(s => Body(Sum( // double strings, never quite in tune with each other
            (1, Pluck(s.Seconds, s.Hertz * 1.0012, 1.5, 0.34, 0.15, 4600 * s.Force, s.Seed)),
            (0.8, Pluck(s.Seconds, s.Hertz * 0.9988, 1.5, 0.34, 0.18, 4600 * s.Force, s.Seed + 99))), 330, 620), 0.12, 55, 62, 69, 76),
        ["twang"] = new(s => Drive(Pluck(s.Seconds, s.Hertz, 3.6, 0.55, 0.14, 3200 * s.Force, s.Seed), 1.6), 0.10, 50, 55, 59, 64),
        ["harp"] = new(s => Body(Pluck(s.Seconds, s.Hertz, 3.4, 0.34, 0.36, 2800 * s.Force, s.Seed), 240, 480), 0.7),
        ["bass"] = new(s => Drive(Body(Pluck(s.Seconds, s.Hertz, 2.0, 0.09, 0.16, 1500 * s.Force, s.Seed), 95, 230), 2), 0.09),

        // Wind, reeds and bows
        ["whistle"] = new(s => Blow(s, whistling, [0], 0.035, 0.07, 22, 0.05, 0.022), 0),
        ["flute"] = new(s => Blow(s, fluting, [0], 0.045, 0.08, 14, 0.07, 0.012), 0),
        ["clarinet"] = new(s => Blow(s, clarinet, [0], 0.03, 0.06, 7, 0.02, 0.008), 0),
        ["horn"] = new(s => Blow(s, brass, [0, 6], 0.03, 0.07, 8, 0.01, 0.01), 0),
        ["tuba"] = new(s => Blow(s, brass, [0], 0.03, 0.06, 0, 0.01, 0.008), 0),
        ["concertina"] = new(s => Blow(s, reed, [0], 0.03, 0.05, 0, 0.006, 0), 0),
        ["accordion"] = new(s => Blow(s, reed, [0, 11], 0.035, 0.06, 0, 0.004, 0), 0),
        ["musette"] = new(s => Blow(s, reed, [0, 14, -12], 0.035, 0.06, 0, 0.004, 0), 0),
        ["fiddle"] = new(s => Body(Blow(s, bowed, [0], 0.05, 0.09, 16, 0.015, 0.014), 280, 480), 0),

        // Percussion
        ["kick"] = Drum(s => Sum((1, Thump(0.22, 46, 121)), (0.1, Puff(s, 900, 0, 0.018)))),
        ["stomp"] = Drum(s => Sum((1, Thump(0.28, 62, 112)), (0.8, Puff(s, 340, 0, 0.08)))),
        ["cajon"] = Drum(s => Sum((1, Thump(0.18, 74, 114)), (0.5, Puff(s, 420, 1, 0.045)))),
        ["slap"] = Drum(s => Sum((1, Puff(s, 1500, 1.2, 0.065)), (0.5, Ring(1, 1, new(205, 1, 0.09), new(330, 0.5, 0.06))))),
        ["brush"] = Drum(s => Sum((1, Puff(s, 1700, 0.9, 0.12, 0.004)), (0.25, Thump(0.08, 190, 190)))),
        ["swish"] = Drum(s => Puff(s, 2400, 0.9, 0.18, 0.11)),
        ["shaker"] = Drum(s => Puff(s, 5200, 0.7, 0.065, 0.018)),
        ["hat"] = Drum(s => Puff(s, 7400, 0.45, 0.06, 0.002)),
        ["tambourine"] = Drum(s => Sum((1, Puff(s, 6400, 0.35, 0.11, 0.003)), (0.3, Ring(1, 1, new(5100, 1, 0.12), new(6630, 1, 0.1))))),
        ["clap"] = Drum(s => Sum([.. Enumerable.Range(0, 4).Select(i => // a few hands, never quite together
            (1.0, (float[])[.. new float[(i * 400) + (s * 40)], .. Puff((s * 7) + (uint)i, 1050 + (160 * i), 0.9, i == 3 ? 0.12 : 0.02)]))])),
        ["rim"] = Drum(s => Sum((1, Ring(1, 1, new(480, 1, 0.05), new(1190, 0.8, 0.04), new(1830, 0.4, 0.03))), (0.2, Puff(s, 2000, 1, 0.01)))),
        ["castanets"] = Drum(s => Sum((1, Ring(1, 1, new(1180, 1, 0.035), new(2260, 0.8, 0.03))), (0.15, Puff(s, 2500, 1, 0.009)))),
    };

    private static Instrument Drum(Func<uint, float[]> hit) => new(stroke => hit(stroke.Seed), 9);

    private static float[] Thump(double seconds, double hertz, double from) =>
        Fade(Tone(seconds, sine, t => hertz + ((from - hertz) * Math.Exp(-t / 0.018))), 0.002, 0.01, seconds);

    private static float[] Puff(uint seed, double hertz, double width, double seconds, double attack = 0.001) =>
        Fade(Hiss(attack + seconds, seed, width > 0, _ => hertz, width > 0 ? width : 1), attack, 0, seconds);

    /// <summary>Bars and bells: high ones ring shorter than low ones, a hard stroke wakes the upper partials.</summary>
    private static float[] Bar(Stroke s, double ring, double knock, params Partial[] partials)
    {
        var shorter = Math.Pow(261.6 / s.Hertz, 0.75) * ring;
        var struck = partials.Select(p => new Partial(p.Ratio, p.Gain * (p.Ratio > 1.5 ? s.Force / 0.7 : 1), p.Ring * shorter));
        return Sum((1, Ring(s.Seconds, s.Hertz, [.. struck])), (knock * s.Force, Puff(s.Seed, 700 + s.Hertz, 0, 0.018)));
    }

    /// <summary>Stiff strings, so the partials lie a little too high; two strings a note, a hair apart, make the tone live.</summary>
    private static float[] Piano(Stroke s)
    {
        double ring = 9 * Math.Pow(261.6 / s.Hertz, 0.7), felt = 900 + (2600 * s.Force * s.Force);
        var partials = Enumerable.Range(1, 12).Where(n => n * s.Hertz < 6000).SelectMany(n =>
        {
            double ratio = n * Math.Sqrt(1 + (0.0004 * n * n)), soft = 1 + Math.Pow(n * s.Hertz / felt, 2);
            var gain = Math.Abs(Math.Sin(Math.PI * n * 0.13)) / n / soft;
            return new Partial[] { new(ratio, gain, ring / (1.8 + (0.6 * n))), new(ratio * 1.0006, gain * 0.45, ring / (1 + (0.3 * n))) };
        });
        return Sum((1, Fade(Ring(s.Seconds, s.Hertz, [.. partials]), 0.0015, 99, 0.05)), (0.05 * s.Force, Puff(s.Seed, 500, 0, 0.045)));
    }

    /// <summary>Whatever holds its tone: reeds some cents apart, vibrato that sets in late, breath, and a glide into the note.</summary>
    private static float[] Blow(Stroke s, float[] wave, double[] cents, double attack, double release, double vibrato, double breath, double glide)
    {
        var from = Math.Clamp(Math.Log2(s.From / s.Hertz), -0.4, 0.4);
        double Pitch(double t, double reed) => s.Hertz * Math.Pow(2, (glide > 0 ? from * Math.Exp(-t / glide) : 0)
            + ((reed + (vibrato * Math.Sin(Math.Tau * 5.1 * t) * Math.Clamp((t - 0.18) / 0.35, 0, 1))) / 1200));
        var layers = cents.Select((reed, i) => (i == 0 ? 1 : 0.35, Tone(s.Seconds + release, wave, t => Pitch(t, reed))));
        var sound = Sum([.. layers, (breath, Hiss(s.Seconds + release, s.Seed, true, _ => s.Hertz * 2, 0.8))]);
        Filter(sound, false, t => (1400 + (2.2 * s.Hertz)) * (0.45 + (s.Force * Math.Min(1, t / (2 * attack)))), 1.2);
        return Fade(sound, attack, s.Seconds - attack, release);
    }

    /// <summary>The wooden box behind the strings: what lies near its own two tones comes out stronger.</summary>
    private static float[] Body(float[] strings, double low, double high) =>
        Sum((1, strings), (0.5, Filter([.. strings], true, _ => low, 0.35)), (0.5, Filter([.. strings], true, _ => high, 0.35)));

    /// <summary>Gentle saturation: gives low strings overtones that small speakers can play.</summary>
    private static float[] Drive(float[] sound, double amount)
    {
        var peak = sound.Max(Math.Abs) / (float)amount;
        foreach (ref var x in sound.AsSpan()) x = MathF.Tanh(x / peak);
        return sound;
    }
}
