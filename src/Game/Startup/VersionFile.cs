using System.Text;
using System.Text.Json;

namespace Zestova.Game.Startup;

/// <summary>The version file of the content server: a flat list of settings. Whoever reads one says what holds without it.</summary>
internal sealed class VersionFile(Dictionary<string, string> values)
{
    public bool IsEmpty => values.Count == 0;

    /// <summary>An empty one when the text isn't what it should be.</summary>
    public static VersionFile Parse(byte[] bytes)
    {
        try
        {
            // Written as freely as a table: with a mark at its beginning, comments, and a comma after the last line.
            var text = bytes.AsMemory(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0);
            using var json = JsonDocument.Parse(text, new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
            if (json.RootElement.ValueKind == JsonValueKind.Object)
            {
                return new(json.RootElement.EnumerateObject().Where(static item => item.Value.ValueKind is JsonValueKind.String or JsonValueKind.Number)
                    .GroupBy(static item => item.Name).ToDictionary(static item => item.Key, static item => item.Last().Value.ToString()));
            }
        }
        catch (JsonException error)
        {
            Log.Write($"The version file can't be read: {error.Message}");
        }
        return new([]);
    }

    public string Text(string key, string other) => values.GetValueOrDefault(key, other);

    public int Int(string key, int other) => int.TryParse(Text(key, ""), out var number) ? number : other;

    public float Decimal(string key, float other) => float.TryParse(Text(key, ""), out var number) && float.IsFinite(number) ? number : other;
}
