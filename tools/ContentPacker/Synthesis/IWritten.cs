using System.Text.Json;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>A sound as it is written in its file: an effect or a piece of music.</summary>
internal interface IWritten
{
    /// <summary>How long it lasts, known without rendering it.</summary>
    double Seconds { get; }

    /// <summary>Semitones by which it may be higher or lower each time it is played once.</summary>
    double Vary => 0;

    Recording Render();

    static IWritten Parse(byte[] text)
    {
        using var json = JsonDocument.Parse(text);
        if (json.RootElement.TryGetProperty("layers", out _)) return json.Deserialize(Formats.Default.Effect)!;
        return json.Deserialize(Formats.Default.Score)!;
    }
}
