using System.IO.Enumeration;
using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Pictures that neither code nor tables ask for: players would load them for nothing.</summary>
internal sealed partial class UnusedPictures : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var art = content.File("art");
        var files = Directory.EnumerateFiles(art, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(art, file).Replace('\\', '/')).ToList();
        var pictures = files.Where(static file => file.EndsWith(".svg", StringComparison.Ordinal)).Select(static file => file[..^".svg".Length]);
        var places = files.Where(static file => Places().IsMatch(file)).Select(file => content.Text($"art/{file}"));
        var tables = content.Names("tables").Select(name => content.Text($"tables/{name}.json"));
        var asked = places.Concat(tables).SelectMany(Names).Concat(content.InCode(Names).Select(static name => name.Found)).ToHashSet();
        var patterns = asked.Where(static name => name.Contains('*', StringComparison.Ordinal) && name.Count(char.IsLetter) > 1).ToList();
        return pictures.Where(picture =>
        {
            var name = Number().Replace(picture[(picture.LastIndexOf('/') + 1)..], "");
            return !asked.Contains(name.TrimEnd('-')) && !patterns.Exists(pattern => FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false));
        }).Select(static picture => $"art/{picture}.svg: nothing asks for it");
    }

    // One text may name several pictures, "bread_{bread} ham_{ham}|toast", and leave their folder to others. What is put in later is a star.
    private static IEnumerable<string> Names(string text) =>
        Quoted().Matches(PutIn().Replace(text, "*").Replace("\" +", "*\"", StringComparison.Ordinal))
            .Select(static match => match.Value).Distinct()
            .SelectMany(static quoted => quoted.Replace(".svg", "", StringComparison.Ordinal).Split(' ', '|', '/'))
            .Select(static name => Number().Replace(name, "").TrimEnd('-'));

    // Where things stand on maps, in kitchens and areas.
    [GeneratedRegex("/(layout[^/]*|path)\\.json$")]
    private static partial Regex Places();

    [GeneratedRegex("""(?<=")[^"\n]+(?=")""")]
    private static partial Regex Quoted();

    [GeneratedRegex("""\{[^{}"\n]*(\}|(?="))""")]
    private static partial Regex PutIn();

    // Levels and looks are counted: "fountain" asks for "fountain-2", too.
    [GeneratedRegex("[0-9]+")]
    private static partial Regex Number();
}
