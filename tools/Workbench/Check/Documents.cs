using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Files that a document names or leads to, and that aren't there any more.</summary>
internal sealed partial class Documents : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var root = Path.GetFullPath(content.File(".."));
        var files = new[] { "content", "docs", "src", "tests", "tools" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .Concat(Directory.EnumerateFiles(root))
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Where(static file => !file.Contains("/obj/", StringComparison.Ordinal) && !file.Contains("/bin/", StringComparison.Ordinal))
            .ToList();
        foreach (var document in files.Where(static file => file.EndsWith(".md", StringComparison.Ordinal)))
        {
            var text = content.Text($"../{document}");
            foreach (Match link in Link().Matches(text))
            {
                if (!Path.Exists(Path.Combine(root, Path.GetDirectoryName(document)!, link.Value)))
                    yield return $"{document}: leads to {link}, which isn't there";
            }
            foreach (Match named in Named().Matches(text))
            {
                if (!files.Exists(file => $"/{file}".EndsWith($"/{named}", StringComparison.Ordinal))) yield return $"{document}: there is no {named}";
            }
        }
    }

    [GeneratedRegex(@"(?<=\]\()[^)#:]+(?=[)#])")]
    private static partial Regex Link();

    // Without those that only a program writes, or whose name the reader chooses: `preferences.json`, `effects/NAME.json`.
    [GeneratedRegex(@"(?<=`)(?!\S*NAME)(?:[\w.-]+/)*[\w.-]+\.cs(?=`)|(?<=`)(?!\S*NAME)(?:[\w.-]+/)+[\w.-]+\.(?:json|md|props|svg|txt)(?=`)")]
    private static partial Regex Named();
}
