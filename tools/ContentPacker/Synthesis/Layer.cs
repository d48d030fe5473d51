using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>One layer of an effect: a tone, a noise, a struck thing or an instrument, once or many times.</summary>
internal sealed record Layer(
    string? Tone = null, string? Noise = null, string? Ring = null, string? Play = null, string Notes = "", double Tempo = 120,
    string Pitch = "", double Width = 1, double At = 0, double Attack = 0.002, double Hold = 0, double Fade = 0.1, bool Steady = false,
    double Gain = 0, double Pan = 0, double[]? Wobble = null, double[]? Tremble = null, Repeat? Repeat = null)
{
    private static readonly Dictionary<string, float[]> waves = new()
    {
        ["sine"] = Wave(1), ["soft"] = Wave(1, 0.25, 0.1, 0.03), ["hollow"] = Wave(1, 0, 0.3, 0, 0.1),
    };

    /// <summary>How things ring: pitch, strength and length of their partials beside the lowest one.</summary>
    private static readonly Dictionary<string, Partial[]> things = new()
    {
        ["wood"] = [new(1, 1, 1), new(2.57, 0.35, 0.5), new(4.9, 0.12, 0.25)],
        ["skin"] = [new(1, 1, 1), new(1.59, 0.5, 0.6), new(2.14, 0.3, 0.4)],
        ["glass"] = [new(1, 1, 1), new(2.32, 0.35, 0.6), new(4.25, 0.12, 0.35)],
        ["plate"] = [new(1, 1, 1), new(2.33, 0.4, 0.5), new(3.91, 0.12, 0.3)],
        ["pan"] = [new(1, 1, 1), new(1.73, 0.6, 0.8), new(2.33, 0.5, 0.6), new(3.91, 0.3, 0.5), new(4.11, 0.2, 0.4)],
        ["coin"] = [new(1, 1, 1), new(1.009, 0.5, 0.9), new(1.73, 0.35, 0.7), new(2.33, 0.3, 0.5), new(3.91, 0.14, 0.3)],
        ["bell"] = [new(1, 1, 1), new(1.004, 0.5, 0.9), new(2.76, 0.22, 0.45), new(5.4, 0.05, 0.2)],
    };

    /// <summary>Everything this layer plays.</summary>
    public IEnumerable<Take> Takes(uint seed, double loop)
    {
        var random = new Noise(seed);
        var again = Repeat ?? new(1, 0);
        double at = At, every = again.Every;
        for (var i = 0; i < again.Times; i++, at += every, every *= again.Slower)
        {
            var bend = (again.Up * i) + (again.Spread * random.Next());
            var start = (int)(Math.Max(0, at + (again.Loose * every * random.Next())) * Rate);
            var gain = Math.Pow(10, (Gain + (again.Louder * i) - (again.Vary * (0.5 + (0.5 * random.Next())))) / 20);
            var pan = Math.Clamp(Pan + (again.Wide * random.Next()), -1, 1);
            foreach (var take in Play != null ? Melody() : [new(Loudness.Even(Once(seed + (uint)i, bend, loop)), 0, 1, 0)])
            {
                yield return new(take.Sound, take.At + start, take.Gain * gain, pan);
            }
        }
    }

    private IEnumerable<Take> Melody()
    {
        var notes = new List<Note>();
        Notation.Line(notes, Notes, 0, 1, [], "", new(Play!), "");
        return new Player(keeps: true).Takes(notes, new(Play!), 60 / Tempo * Rate, 0.5);
    }

    private float[] Once(uint seed, double bend, double loop)
    {
        // In a loop all that goes to and fro does so a whole number of times, and steady noise fades over into itself.
        double Whole(double rate) => loop > 0 ? Math.Max(1, Math.Round(rate * loop)) / loop : rate;
        double Sway(double[]? to, double t) => to == null ? 0 : to[1] * Math.Sin(Math.Tau * Whole(to[0]) * t);
        var join = Steady && Noise != null ? 0.3 : 0;
        var seconds = Steady ? loop + join : Attack + Hold + Fade;
        var path = Pitch.Split('>', StringSplitOptions.TrimEntries).Select(p => Hertz(p) * Math.Pow(2, bend / 12)).ToArray();
        if (Steady && Tone != null) path = [Whole(path[0])];
        double Moving(double t)
        {
            var at = Math.Clamp(t / seconds, 0, 0.9999) * (path.Length - 1);
            var (from, to) = (path[(int)at], path[Math.Min((int)at + 1, path.Length - 1)]);
            return from * Math.Pow(to / from, at % 1) * (1 + (0.0595 * Sway(Wobble, t)));
        }

        if (Ring != null)
        {
            return Blocks.Fade(Blocks.Ring(Fade, path[0], [.. things[Ring].Select(p => p with { Ring = p.Ring * Fade })]), Attack, 99, 0.005);
        }
        var sound = Tone != null ? Blocks.Tone(seconds, waves[Tone], Moving) : Hiss(seconds, seed, Noise == "band", Moving, Width);
        for (var i = 0; Tremble != null && i < sound.Length; i++) sound[i] *= (float)(1 - (Tremble[1] / 2) + (Sway(Tremble, i / (double)Rate) / 2));
        if (!Steady) return Blocks.Fade(sound, Attack, Hold, Fade);
        for (int i = 0, n = (int)(join * Rate); i < n; i++)
        {
            sound[i] *= MathF.Sin(MathF.PI / 2 * i / n);
            sound[^(n - i)] *= MathF.Cos(MathF.PI / 2 * i / n);
        }
        return sound;
    }

    private static double Hertz(string pitch) =>
        char.IsAsciiLetter(pitch[0]) ? Player.Hertz(Notation.Key(pitch)) : double.Parse(pitch);
}
