namespace Zestova.GameServer.Wire;

/// <summary>What the game has sent, as a form or over the socket. A field that can't be read refuses the whole.</summary>
internal sealed class Form(Func<string, string?> read)
{
    private const int MostIds = 100;

    /// <summary>A socket's message: members of an object.</summary>
    public static Form Of(JsonElement message) => new(name => Member(message, name));

    public string? Find(string name) => read(name);

    public string Text(string name) => read(name) ?? throw Bad(name);

    public int Number(string name) => Whole(Text(name)) ?? throw Bad(name);

    public int Number(string name, int least, int most)
    {
        var number = Number(name);
        return number >= least && number <= most ? number : throw Bad(name);
    }

    public JsonElement Object(string name) => Json.Read(Text(name)) is { ValueKind: JsonValueKind.Object } found ? found : throw Bad(name);

    public List<int> Ids(string name) =>
    [
        .. List(name, MostIds)
            .Select(id => id.ValueKind == JsonValueKind.Number && id.TryGetInt32(out var number) ? number : throw Bad(name))
            .Distinct(),
    ];

    /// <summary>An array's first members; what is beyond them isn't looked at.</summary>
    public IEnumerable<JsonElement> List(string name, int most) =>
        Json.Read(Text(name)) is { ValueKind: JsonValueKind.Array } list ? list.EnumerateArray().Take(most) : throw Bad(name);

    /// <summary>Texts and numbers as texts; null for anything else.</summary>
    public static string? Member(JsonElement record, string name) =>
        record.ValueKind == JsonValueKind.Object
        && record.TryGetProperty(name, out var value)
        && value.ValueKind is (JsonValueKind.String or JsonValueKind.Number)
            ? value.ToString()
            : null;

    public static int? Whole(string? text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;

    public static Refusal Bad(string name) => new(Why.BadForm, name);
}
