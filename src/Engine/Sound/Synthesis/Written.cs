using System.Text.Json;

namespace Zestova.Engine.Sound.Synthesis;

/// <summary>The sounds written in the content, by name.</summary>
internal static class Written
{
    /// <summary>Raise it when the same text sounds different than before: sounds kept from earlier runs are rendered anew.</summary>
    public const int Version = 1;

    private const string Effects = "sounds/effects/", Music = "sounds/music/";

    /// <summary>Names of all effects, or of all pieces of music.</summary>
    public static IEnumerable<string> Names(bool isMusic) => Resources.List(isMusic ? Music : Effects).Select(path => Path.GetFileNameWithoutExtension(path));

    /// <summary>The text of a sound, or null when there is none of this name.</summary>
    /// <param name="isOwn">As the game has brought it along, whatever newer packs say.</param>
    public static byte[]? Read(string name, bool isOwn = false) => Resources.Read($"{Effects}{name}.json", isOwn) ?? Resources.Read($"{Music}{name}.json", isOwn);

    public static IWritten Parse(byte[] text)
    {
        using var json = JsonDocument.Parse(text);
        if (json.RootElement.TryGetProperty("layers", out _)) return json.Deserialize(Formats.Default.Effect)!;
        return json.Deserialize(Formats.Default.Score)!;
    }
}
