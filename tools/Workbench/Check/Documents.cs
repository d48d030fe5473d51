using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Files and folders that a document names or leads to, and that aren't there any more.</summary>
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
                if (!files.Exists(file => $"/{file}/".Contains($"/{named}/", StringComparison.Ordinal))) yield return $"{document}: there is no {named}";
            }
        }
    }

    // What follows a "#" is a place within the file, what follows a blank its title.
    [GeneratedRegex(@"(?<=\]\()[^)#:\s]+(?=[)#\s])")]
    private static partial Regex Link();

    // Code by its name, all else by its path from the project's folder, also in a command.
    // Without those that only a build writes, or whose name the reader chooses: `content/art/map/button-NAME.svg`.
    [GeneratedRegex(
        @"(?<=`)(?!\S*NAME)(?:[\w.-]+/)*[\w.-]+\.cs(?=`)"
        + @"|(?<![\w./(-])(?!\S*(?:NAME|/bin/|/obj/))(?:content|docs|src|tests|tools)/[\w./-]*\w(?![\w*-])")]
    private static partial Regex Named();
}
