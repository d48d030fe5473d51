using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>Plays notes on instruments.</summary>
/// <param name="keeps">Whether each take lasts; otherwise only until the next one: a piece has thousands.</param>
internal sealed class Player(bool keeps)
{
    private float[] cut = [];
    private readonly Dictionary<(int Key, bool Again), float[]> played = [];

    /// <summary>What sounds when these notes are played; a quarter lasts that many samples.</summary>
    public IEnumerable<Take> Takes(List<Note> notes, Track track, double quarter, double swing)
    {
        var instrument = Instruments.All[track.Play];
        var hand = new Noise((uint)notes.Count); // nobody plays like a clock
        var middle = notes.Count > 0 ? notes.Average(note => note.Keys[^1]) : 0;
        var times = 0; // how often the same keys were struck in a row
        for (var i = 0; i < notes.Count; i++)
        {
            var (_, beat, beats, keys, force, mark, _) = notes[i];
            var strokes = mark == ':' ? Math.Max(2, (int)(beats * quarter / Rate * 11)) : 1; // tremolo
            force += (beat % 1 < 0.01 ? 0.02 : -0.04) - (mark == '^' ? 0.12 : 0); // off the beat and upwards: lighter
            force += Math.Clamp((keys[^1] - middle) * 0.008, -0.06, 0.06); // a line swells as it climbs
            if (i > 0 && !keys.SequenceEqual(notes[i - 1].Keys)) times = 0;
            for (var stroke = 0; stroke < strokes; stroke++, times++)
            {
                double from = Swung(beat + (beats * stroke / strokes), swing), to = Swung(beat + (beats * (stroke + 1) / strokes), swing);
                var seconds = (to - from) * quarter / Rate * (mark == '\'' ? 0.45 : 0.96);
                var hit = force + (0.04 * hand.Next()) - (stroke % 2 == 1 ? 0.08 : 0);
                var gain = Math.Pow(hit / 0.7, 1.6) / Math.Sqrt(keys.Length * Math.Sqrt(strokes)) * Math.Pow(10, track.Level / 20);
                var start = (from * quarter) + (hand.Next() * 0.004 * Rate);
                for (var k = 0; k < keys.Length; k++, start += (instrument.Strings.Length > 0 ? 0.011 : 0.003) * Rate) // a strum takes its time
                {
                    yield return new(Single(instrument, keys[k], seconds, times % 2 == 1), (int)Math.Max(0, start), gain, track.Pan);
                }
            }
        }
    }

    /// <summary>Where a beat falls when the second half of each quarter comes late.</summary>
    private static double Swung(double beat, double swing)
    {
        var part = beat - Math.Floor(beat);
        return Math.Floor(beat) + (part < 0.5 ? part * 2 * swing : swing + ((part - 0.5) * 2 * (1 - swing)));
    }

    /// <summary>One note, from memory if it was played before. All notes of all instruments are equally loud.</summary>
    private ReadOnlyMemory<float> Single(Instrument instrument, int key, double seconds, bool again)
    {
        if (!played.TryGetValue((key, again), out var sound)) played[(key, again)] = sound = Loudness.Even(instrument.Play(key, again));
        var end = Samples(seconds + instrument.LetGo);
        if (end > sound.Length) return sound;
        if (keeps || cut.Length < end) cut = new float[end];
        sound.AsSpan(0, end).CopyTo(cut);
        Fade(cut.AsSpan(0, end), 0, instrument.LetGo);
        return cut.AsMemory(0, end);
    }

    public static double Hertz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);
}
