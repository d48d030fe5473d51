using System.Reflection;
using NVorbis;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>An instrument. Some of its notes were recorded; what lies between them is played from the nearest one.</summary>
/// <param name="LetGo">How many seconds a note still sounds when the player lets go.</param>
/// <param name="Strings">The keys of the open strings, for what can be strummed.</param>
internal sealed record Instrument(string Name, double LetGo, params int[] Strings)
{
    // Drums have no pitch: their strokes are numbered, and scores play them all here.
    private const int MiddleC = 60;

    private readonly Lazy<(int Key, float[] Sound)[]> recordings = new(() => [.. Assembly.GetExecutingAssembly().GetManifestResourceNames()
        .Where(file => file.StartsWith(Name + '/', StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(file => (Key(file), Sound(file)))]);

    /// <summary>One note, as long as it was recorded. Struck again, it comes from the second nearest recording: no two in a row are quite the same.</summary>
    public float[] Play(int key, bool again)
    {
        var near = recordings.Value.OrderBy(recording => Math.Abs(recording.Key - key)).Take(2).ToArray();
        var (recorded, sound) = again ? near[^1] : near[0];
        return Resampler.Resampled(sound, (int)(sound.Length * Player.Hertz(recorded) / Player.Hertz(key)));
    }

    private static int Key(string file) => Path.GetFileName(file) is var name && char.IsAsciiDigit(name[0]) ? MiddleC : Notation.Key(name);

    private static float[] Sound(string file)
    {
        using var reader = new VorbisReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(file)!);
        var sound = new float[reader.TotalSamples];
        for (int read = 0, more = 1; more > 0; read += more) more = reader.ReadSamples(sound, read, sound.Length - read);
        return sound;
    }
}
