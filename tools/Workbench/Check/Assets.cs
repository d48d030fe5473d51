using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Pictures and sounds that the game asks for by a name that nothing has.</summary>
internal sealed partial class Assets : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var item in KitchenItems.All)
        {
            foreach (var name in Enumerable.Range(1, 3).Select(item.PictureAt).Where(name => !Pictures.Exists(name))) yield return $"art/{name}: is missing";
        }
        // Names in the code; those put together from parts can't be looked up.
        foreach (var file in content.Code())
        {
            var code = File.ReadAllText(file);
            foreach (var name in Picture().Matches(code).Select(match => match.Groups[1].Value).Where(name => !Pictures.Exists(name)))
            {
                yield return $"art/{name}: is missing, but {Path.GetFileName(file)} shows it";
            }
            foreach (var name in Sound().Matches(code).Select(match => match.Groups[1].Value).Where(name => !IsSound(name)))
            {
                yield return $"sounds/{name}: is missing, but {Path.GetFileName(file)} plays it";
            }
        }
    }

    private static bool IsSound(string name) => Resources.Read($"sounds/effects/{name}.json") is not null || Resources.Read($"sounds/music/{name}.json") is not null;

    [GeneratedRegex("new Picture\\(\"([^\"]+)\"")]
    private static partial Regex Picture();

    [GeneratedRegex("\"Sounds/([^\"{]+)\"")]
    private static partial Regex Sound();
}
