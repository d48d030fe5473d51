using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>Plays notes on instruments.</summary>
/// <param name="keeps">Whether each take lasts; otherwise only until the next one: a piece has thousands.</param>
internal sealed class Player(bool keeps)
{
    private float[] cut = [];
    private readonly Dictionary<(string, int, int, int, int, uint), float[]> played = [];

    /// <summary>What sounds when these notes are played; a quarter lasts that many samples.</summary>
    public IEnumerable<Take> Takes(List<Note> notes, Track track, double quarter, double swing)
    {
        var instrument = Instruments.All[track.Play];
        var hand = new Noise((uint)notes.Count); // nobody plays like a clock
        var middle = notes.Count > 0 ? notes.Average(note => note.Keys[^1]) : 0;
        for (var i = 0; i < notes.Count; i++)
        {
            var (_, beat, beats, keys, force, mark, _) = notes[i];
            var before = i > 0 && beat - notes[i - 1].Beat - notes[i - 1].Beats < 0.01 ? notes[i - 1].Keys[^1] : keys[^1] - 1;
            var strokes = mark == ':' ? Math.Max(2, (int)(beats * quarter / Rate * 11)) : 1; // tremolo
            force += (beat % 1 < 0.01 ? 0.02 : -0.04) - (mark == '^' ? 0.12 : 0); // off the beat and upwards: lighter
            force += Math.Clamp((keys[^1] - middle) * 0.008, -0.06, 0.06); // a line swells as it climbs
            for (var stroke = 0; stroke < strokes; stroke++)
            {
                double from = Swung(beat + (beats * stroke / strokes), swing), to = Swung(beat + (beats * (stroke + 1) / strokes), swing);
                var seconds = (to - from) * quarter / Rate * (mark == '\'' ? 0.45 : 0.96);
                var hit = force + (0.04 * hand.Next()) - (stroke % 2 == 1 ? 0.08 : 0);
                var gain = Math.Pow(hit / 0.7, 1.6) / Math.Sqrt(keys.Length * Math.Sqrt(strokes)) * Math.Pow(10, track.Level / 20);
                var start = (from * quarter) + (hand.Next() * 0.004 * Rate);
                for (var k = 0; k < keys.Length; k++, start += (instrument.Strings.Length > 0 ? 0.011 : 0.003) * Rate) // a strum takes its time
                {
                    yield return new(Single(track.Play, keys[k], keys.Length > 1 ? keys[k] : before, seconds, hit, (uint)(i + k) % 2),
                        (int)Math.Max(0, start), gain, track.Pan);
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
    private ReadOnlyMemory<float> Single(string name, int key, int from, double seconds, double force, uint variant)
    {
        var (play, letGo, _) = Instruments.All[name];
        var length = letGo > 0 ? Math.Ceiling(2 * (seconds + letGo)) / 2 : seconds; // what rings may be longer and is cut
        var note = (name, key, letGo > 0 ? key : from, (int)(length * 100), (int)Math.Round(force * 6), variant);
        if (!played.TryGetValue(note, out var sound))
        {
            played[note] = sound = Loudness.Even(play(new(Hertz(key), Hertz(from), length, note.Item5 / 6.0, variant)));
        }
        var end = Samples(seconds + letGo);
        if (letGo == 0 || end > sound.Length) return sound;
        if (keeps || cut.Length < end) cut = new float[end];
        sound.AsSpan(0, end).CopyTo(cut);
        Fade(cut.AsSpan(0, end), 0, letGo);
        return cut.AsMemory(0, end);
    }

    public static double Hertz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);
}
