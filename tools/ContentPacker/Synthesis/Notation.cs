namespace Zestova.ContentPacker.Synthesis;

/// <summary>Turns written lines into notes.</summary>
internal static class Notation
{
    private static readonly Dictionary<string, int[]> chordTones = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11], ["9"] = [0, 4, 7, 10, 14], ["m9"] = [0, 3, 7, 10, 14], ["add9"] = [0, 4, 7, 14], ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10], ["aug"] = [0, 4, 8],
    };

    public static List<Note> Notes(Score score)
    {
        var notes = new List<Note>();
        var start = 0.0;
        foreach (var (part, number, chords, lines) in score.Bars())
        {
            foreach (var (name, bars) in lines)
            {
                var place = $"{part}, bar {number + 1}, {name}";
                if (!score.Tracks.TryGetValue(name, out var track)) throw new FormatException($"{place}: there is no such track");
                var beats = Line(notes, bars[number % bars.Length], start, score.Bar, chords, name, track, place);
                if (Math.Abs(beats - score.Bar) > 0.001) throw new FormatException($"{place}: {beats:0.##} quarters instead of {score.Bar}");
            }
            start += score.Bar;
        }
        return notes;
    }

    /// <summary>Reads one bar of a line and returns the quarters it lasts.</summary>
    public static double Line(List<Note> notes, string text, double start, double bar, string[] chords, string name, Track track, string place)
    {
        var steps = text.Replace(" ", "");
        if (steps == "-") return bar;
        if (steps.All("Xxo.".Contains))
        {
            var step = bar / steps.Length;
            foreach (var (i, stroke) in steps.Index().Where(static at => at.Item != '.'))
            {
                notes.Add(new(name, start + (i * step), step, [60], stroke switch { 'X' => 0.9, 'x' => 0.7, _ => 0.45 }, ' ', place));
            }
            return bar;
        }
        double beat = 0, beats = 1, force = 0.7;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (Array.IndexOf(["pp", "p", "mp", "mf", "f"], word) is var loud and >= 0)
            {
                force = 0.4 + (0.1 * loud);
                continue;
            }
            var mark = "'>:".Contains(word[^1]) ? word[^1] : ' ';
            var body = word.TrimEnd('\'', '>', ':');
            var pitch = body.TrimEnd('w', 'h', 'q', 'e', 's', '.');
            if (pitch != body) beats = Length(body[pitch.Length..]);
            if (pitch == "~" && notes.FindLastIndex(n => n.Track == name) is var last)
            {
                notes[last] = notes[last] with { Beats = notes[last].Beats + beats };
            }
            else if (pitch != "-")
            {
                // A stroke that rings over into the next chord takes that one, as players do.
                var at = (int)((Math.Min(beat + (beats / 2), bar) / bar * chords.Length) - 0.01);
                var keys = pitch.Split('+').SelectMany(p => char.IsAsciiLetterUpper(p[0]) ? [Key(p)] : Steps(p, chords[at], track)).ToArray();
                notes.Add(new(name, start + beat, beats, keys, force + (mark == '>' ? 0.15 : 0), pitch == "^" ? '^' : mark, place));
            }
            beat += beats;
        }
        return beat;
    }

    private static double Length(string letters)
    {
        double sum = 0, last = 0;
        foreach (var letter in letters) sum += last = letter switch { 'w' => 4, 'h' => 2, 'q' => 1, 'e' => 0.5, 's' => 0.25, _ => last / 2 };
        return sum;
    }

    /// <summary>The keys of a chord struck whole ("*", or "^" upwards), or of one step above its root ("1", "5," or "8").</summary>
    private static int[] Steps(string step, string chord, Track track)
    {
        var (root, bass, tones) = Chord(chord);
        int Above(int key, int floor) => floor + ((((key - floor) % 12) + 12) % 12);
        var low = Key(track.Around);
        if (step is "*" or "^")
        {
            // Strings: the lowest fret of each that fits. Keys: close together, most large chords without the root that the bass has anyway.
            var open = Instruments.All[track.Play].Strings;
            var rootless = tones.Length > 3 && !chord.Contains("dim") ? 1 : 0;
            if (open.Length == 0) return [.. tones[rootless..].Select(tone => Above(root + tone, low)).Order()];
            var grip = open.Select(s => tones.Min(tone => Above(root + tone, s)));
            return step == "*" ? [.. grip] : [.. grip.Skip(1).Reverse()];
        }
        var number = int.Parse(step.TrimEnd(',')) - 1;
        int Tone(int usual, params int[] others) => others.FirstOrDefault(tones.Contains, usual);
        int[] scale = [Above(bass, low) - Above(root, low), 2, tones[1], 5, Tone(7, 6, 8), 9, Tone(10, 9, 11)];
        return [Above(root, low) + scale[number % 7] + (number / 7 * 12) - (step[^1] == ',' ? 12 : 0)];
    }

    /// <summary>Root, lowest tone and tones of a chord written like Gm7 or F/C.</summary>
    public static (int Root, int Bass, int[] Tones) Chord(string chord)
    {
        var (name, bass) = chord.Split('/') is [var above, var below] ? (above, below) : (chord, "");
        var root = name[..(name.Length > 1 && name[1] is ('#' or 'b') ? 2 : 1)];
        return (Key(root + "0"), Key((bass == "" ? root : bass) + "0"), chordTones[name[root.Length..]]);
    }

    /// <summary>C4 is 60, each semitone one more.</summary>
    public static int Key(string name) =>
        "C D EF G A B".IndexOf(name[0]) + name.AsSpan().Count('#') - name.AsSpan().Count('b') + (12 * (name[^1] - '0' + 1));
}
