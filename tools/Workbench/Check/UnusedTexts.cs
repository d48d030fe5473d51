using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Texts that neither code nor tables ask for: nobody should have to translate them.</summary>
internal sealed partial class UnusedTexts : IRule
{
    // Known to programs outside of the game.
    private static readonly string[] kept = ["Social/TipText_requiment_level"];

    public IEnumerable<string> Find(ContentFolder content)
    {
        var code = content.Code().Select(File.ReadAllText).ToList();
        var tables = content.Names("tables").Select(name => content.Text($"tables/{name}.json"));
        var asked = code.Concat(tables).SelectMany(static text => Quoted().Matches(text)).Select(static match => match.Value).ToHashSet();
        var terms = content.Texts("English").Keys;
        // "Tips/Tip{number}" asks for all that begin so, and "Decorate2/" is completed elsewhere. A whole term begins no other.
        var beginnings = code.SelectMany(static text => Beginning().Matches(text)).Select(static match => match.Groups[1].Value).Distinct().ToList();
        var topics = beginnings.Concat(asked.Except(terms)).Where(static text => text.Contains('/', StringComparison.Ordinal)).Distinct().ToList();
        return terms
            .Where(term => !kept.Contains(term) && !asked.Contains(term)
                && !(term.Contains('/', StringComparison.Ordinal) ? topics : beginnings).Exists(begin => term.StartsWith(begin, StringComparison.Ordinal)))
            .Select(static term => $"texts/English.json: nothing asks for \"{term}\"");
    }

    // Whatever stands between two quotes, also inside of another text.
    [GeneratedRegex("""(?<=")[^"\n]+(?=")""")]
    private static partial Regex Quoted();

    [GeneratedRegex("\"([^\"{}\n]{3,})(?:\\{|\" \\+)")]
    private static partial Regex Beginning();
}
