using System.Globalization;
using System.Text.Json;

namespace Zestova.Workbench.Play;

/// <summary>Everything that the game has saved, each thing under a name of its own: "upgr_res1_i/7/lvl".</summary>
internal static class Belongings
{
    /// <summary>The preferences as they are now, in JSON.</summary>
    public static string Saved => JsonSerializer.Serialize(App.Preferences.Keys.ToDictionary(static key => key, static key => App.Preferences.Get(key)));

    public static Dictionary<string, string> Read(string preferences)
    {
        var all = new Dictionary<string, string>();
        using var json = JsonDocument.Parse(preferences);
        Read(json.RootElement, "", all);
        return all;
    }

    public static List<Difference> Changes(Dictionary<string, string> from, Dictionary<string, string> to) =>
    [
        .. from.Keys.Union(to.Keys)
            .Select(name => new Difference(name, from.GetValueOrDefault(name, ""), to.GetValueOrDefault(name, "")))
            .Where(static change => change.From != change.To),
    ];

    private static void Read(JsonElement value, string name, Dictionary<string, string> all)
    {
        if (value.ValueKind == JsonValueKind.Object)
        {
            foreach (var item in value.EnumerateObject()) Read(item.Value, name.Length == 0 ? item.Name : $"{name}/{item.Name}", all);
        }
        else if (value.ValueKind == JsonValueKind.Array)
        {
            foreach (var (i, item) in value.EnumerateArray().Index()) Read(item, $"{name}/{i}", all);
        }
        else if (value.ToString() is ['{' or '[', ..] text)
        {
            using var inner = JsonDocument.Parse(text);
            Read(inner.RootElement, name, all);
        }
        else
        {
            all[name] = value.ToString();
        }
    }
}

internal sealed record Difference(string Name, string From, string To)
{
    /// <summary>1 for more, or for something else; -1 for less.</summary>
    public int By =>
        To.Length == 0
        || (double.TryParse(From, CultureInfo.InvariantCulture, out var from)
            && double.TryParse(To, CultureInfo.InvariantCulture, out var to)
            && to < from)
            ? -1
            : 1;

    public override string ToString() => $"{Name} {From} → {To}";
}
