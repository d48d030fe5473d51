using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Finds notes that hurt: weighty ones foreign to their chord, and two players a semitone apart.</summary>
internal static class Harmony
{
    private record struct Heard(Note Note, bool Foreign, bool Passing, bool Weighty);

    public static IEnumerable<string> Clashes(Score score)
    {
        var heard = Notation.Notes(score).GroupBy(note => note.Track).Where(line => line.Any(note => note.Keys is not [60])) // no drums
            .SelectMany(line => Listen(score, [.. line])).OrderBy(one => one.Note.Beat).ToList();
        var clashes = heard.Where(one => one.Foreign && one.Weighty)
            .Select(one => $"{one.Note.Place}: a weighty note is foreign to its chord").ToList();
        for (var i = 0; i < heard.Count; i++)
        {
            for (var j = i + 1; j < heard.Count && heard[j].Note.Beat < heard[i].Note.Beat + heard[i].Note.Beats - 0.7; j++)
            {
                if (Rub(heard[i], heard[j])) clashes.Add($"{heard[j].Note.Place}: rubs against {heard[i].Note.Track}");
            }
        }
        return clashes.Distinct();
    }

    private static bool Rub(Heard one, Heard other) => one.Note.Track != other.Note.Track && other.Note.Beats > 0.7
        && (one.Foreign || other.Foreign) && !one.Passing && !other.Passing
        && one.Note.Keys.Any(a => other.Note.Keys.Any(b => Math.Abs(a - b) % 12 is 1 or 11));

    private static IEnumerable<Heard> Listen(Score score, Note[] line)
    {
        var bars = score.Bars().Select(bar => bar.Chords).ToArray();
        for (var i = 0; i < line.Length; i++)
        {
            var note = line[i];
            var middle = (note.Beat + Math.Min(note.Beats / 2, 1)) / score.Bar;
            var chords = bars[(int)middle % bars.Length];
            var (root, _, tones) = Notation.Chord(chords[(int)(middle % 1 * chords.Length)]);
            bool seventh = tones.Contains(4) && tones.Contains(10);
            bool Colour(int step) => step is 2 or 9 || (step == 1 && seventh); // ninths and sixths
            bool Foreign(int step) => !Colour(step) && tones.All(tone => tone % 12 != step);
            bool Near(int other) => other >= 0 && other < line.Length && Math.Abs(line[other].Keys[^1] - note.Keys[^1]) is (1 or 2);
            var strong = note.Beat % score.Bar % (score.Bar / (score.Bar > 3 || score.Meter == "6/8" ? 2 : 1)) < 0.01;
            yield return new(note, note.Keys.Any(key => Foreign((key - root) % 12)), note.Beats <= 1 && Near(i - 1) && Near(i + 1),
                (strong || note.Beats >= 1.5) && !(Near(i + 1) && note.Beats <= 1.5));
        }
    }
}
