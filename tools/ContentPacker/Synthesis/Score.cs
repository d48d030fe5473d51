using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>A piece of music as it is written in its file; guide.md explains the notation.</summary>
internal sealed record Score(string About, double Tempo, string Meter, string Form, Dictionary<string, Track> Tracks,
    Dictionary<string, Dictionary<string, JsonElement>> Parts, double Swing = 0.5) : IWritten
{
    /// <summary>Length of a bar in quarters.</summary>
    [JsonIgnore] public double Bar => 4.0 * int.Parse(Meter.Split('/')[0]) / int.Parse(Meter.Split('/')[1]);

    [JsonIgnore] public double Seconds => Bars().Count() * Bar * 60 / Tempo;

    /// <summary>The whole piece as a seamless loop. Its average is 10 dB below the effects.</summary>
    public Recording Render()
    {
        var notes = Notation.Notes(this);
        var quarter = 60 / Tempo * Blocks.Rate;
        var recording = new Recording((int)(Bars().Count() * Bar * quarter), loops: true);
        foreach (var (name, track) in Tracks)
        {
            var player = new Player(keeps: false); // remembers what it played: one for all tracks would fill the memory
            foreach (var take in player.Takes([.. notes.Where(n => n.Track == name)], track, quarter, Swing)) recording.Add(take, track.Room);
        }
        return recording.Finish(-28, byAverage: true);
    }

    /// <summary>All bars in the order they are played: the part, the place in it, the chords, and all lines of the part.</summary>
    public IEnumerable<(string Part, int Number, string[] Chords, Dictionary<string, string[]> Lines)> Bars()
    {
        foreach (var part in Form.Split(' '))
        {
            var lines = Lines(part);
            lines.Remove("chords", out var chords);
            for (var bar = 0; bar < chords!.Length; bar++) yield return (part, bar, chords[bar].Split(' '), lines);
        }
    }

    /// <summary>The lines of a part cut into bars; a part "like" another has all of its lines that it doesn't write anew.</summary>
    private Dictionary<string, string[]> Lines(string part)
    {
        var lines = Parts[part].TryGetValue("like", out var other) ? Lines(other.GetString()!) : [];
        foreach (var (name, line) in Parts[part].Where(line => line.Key != "like"))
        {
            var text = line.ValueKind == JsonValueKind.Array ? string.Join('|', line.EnumerateArray()) : line.GetString()!;
            var bars = lines[name] = text.Split('|', StringSplitOptions.TrimEntries);
            for (var i = 1; i < bars.Length; i++) bars[i] = bars[i] == "%" ? bars[i - 1] : bars[i];
        }
        return lines;
    }
}
