using System.Text.Encodings.Web;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Zestova.GameServer.Wire;

/// <summary>Members are written in C# as usual (TeamId) and travel as team_id.</summary>
internal static partial class Json
{
    /// <summary>Travels as {}.</summary>
    public static readonly object Empty = new { };

    // Nobody puts these texts into a web page, so letters and quotes may stay as they are.
    private static readonly JsonSerializerOptions Options = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new Piecewise() },
    };

    public static string Write(object value) => JsonSerializer.Serialize(value, value.GetType(), Options);

    public static byte[] Bytes(object value) => JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Options);

    /// <summary>Texts that hold a record each, under the record's number.</summary>
    public static Dictionary<string, string> Keyed<T>(IEnumerable<T> records, Func<T, int> number) where T : notnull =>
        records.ToDictionary(record => $"{number(record)}", record => Write(record));

    /// <summary>Undefined when the text is not JSON, or missing.</summary>
    public static JsonElement Read(string? text)
    {
        try
        {
            using var document = JsonDocument.Parse(Escapes().Replace(text ?? "", static escape => escape.Groups["half"].Success ? "" : escape.Value));
            return document.RootElement.Clone();
        }
        catch (JsonException)
        {
            return default;
        }
    }

    // A game that cuts a text may cut a letter in two, and no reader takes half of one.
    [GeneratedRegex(@"\\u[dD][89abAB]..\\u[dD][c-fC-F]|(?<half>\\u[dD][89a-fA-F][0-9a-fA-F]{2})|\\.")]
    private static partial Regex Escapes();

    /// <summary>A whole save that is quoted at once takes sixteen times its size, and each thread keeps that for the next one.</summary>
    private sealed class Piecewise : JsonConverter<string>
    {
        private const int Piece = 16 * 1024;

        public override string? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.GetString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options)
        {
            var left = value.AsSpan();
            for (; left.Length > Piece; left = left[Piece..]) writer.WriteStringValueSegment(left[..Piece], isFinalSegment: false);
            writer.WriteStringValueSegment(left, isFinalSegment: true);
        }
    }
}
