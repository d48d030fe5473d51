using System.Text.Json;

namespace Zestova.Workbench.Check;

internal static class Rules
{
    private static readonly IRule[] all =
    [
        .. typeof(IRule).Assembly.GetTypes()
            .Where(t => t.IsClass && t.IsAssignableTo(typeof(IRule)))
            .OrderBy(t => t.Name, StringComparer.Ordinal)
            .Select(t => (IRule)Activator.CreateInstance(t)!),
    ];

    /// <summary>All mistakes in the content, by file.</summary>
    public static List<string> Find(ContentFolder content) => [.. all.SelectMany(rule => Find(rule, content)).Distinct().Order(StringComparer.Ordinal)];

    // A table without its form, or without a row, is found by the rules about forms and rows; others can't go on there.
    private static List<string> Find(IRule rule, ContentFolder content)
    {
        var found = new List<string>();
        try
        {
            foreach (var line in rule.Find(content)) found.Add(line);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or FileNotFoundException
            or ArgumentOutOfRangeException or InvalidDataException or NullReferenceException)
        {
            found.Add($"{rule.GetType().Name} could not look at everything: {error.Message}");
        }
        return found;
    }
}
