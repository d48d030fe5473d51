using System.Text.Json;
using System.Text.Json.Serialization;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Tables that are missing, unknown, or don't have the columns that the game reads.</summary>
internal sealed class Shapes : IRule
{
    private static readonly JsonSerializerOptions strict = new() { IncludeFields = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    /// <summary>All tables but those that each restaurant has of its own.</summary>
    public static readonly ContentTable[] Tables =
    [
        .. typeof(Table).GetProperties()
            .Select(static table => (ContentTable)table.GetValue(null)!)
            .OrderBy(static table => table.Name, StringComparer.Ordinal),
    ];

    public IEnumerable<string> Find(ContentFolder content)
    {
        ContentTable[] all = [.. Tables, .. OfKitchens()];
        foreach (var unknown in content.Names("tables").Except(all.Select(static table => table.Name)))
            yield return $"tables/{unknown}.json: no table of the game has this name";
        foreach (var table in all)
        {
            var file = $"tables/{table.Name}.json";
            if (!content.Has(file)) yield return $"{file}: is missing";
            else if (Fault(content.Text(file), table.Shape) is { } fault) yield return $"{file}: {fault}";
        }
    }

    private static string? Fault(string text, Type shape)
    {
        try
        {
            JsonSerializer.Deserialize(text, shape, strict);
            return null;
        }
        catch (JsonException error)
        {
            return error.Message;
        }
    }

    private static IEnumerable<ContentTable> OfKitchens()
    {
        foreach (var at in Kitchens.All)
        {
            yield return Table.Upgrade(at.Id);
            for (var tier = 1; tier <= 4; tier++)
            {
                yield return Table.GamePlay(at.Id, tier);
                yield return Table.CusOrder(at.Id, tier);
            }
        }
    }
}
