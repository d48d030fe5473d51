using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Texts that neither code nor tables ask for: nobody should have to translate them.</summary>
internal sealed partial class UnusedTexts : IRule
{
    // Known to programs outside of the game.
    private static readonly string[] kept = ["Social/TipText_requiment_level"];

    public IEnumerable<string> Find(ContentFolder content)
    {
        var tables = content.Names("tables").Select(name => content.Text($"tables/{name}.json"));
        var asked = tables.SelectMany(Quotes).Concat(content.InCode(Quotes).Select(static text => text.Found)).ToHashSet();
        var terms = content.Texts("English").Keys;
        // "Tips/Tip{number}" asks for all that begin so, and "Decorate2/" is completed elsewhere. A whole term begins no other.
        var beginnings = content.InCode(Beginning().Matches).Select(static text => text.Found.Groups[1].Value).Distinct().ToList();
        var topics = beginnings.Concat(asked.Except(terms)).Where(static text => text.Contains('/', StringComparison.Ordinal)).Distinct().ToList();
        return terms
            .Where(term => !kept.Contains(term) && !asked.Contains(term)
                && !(term.Contains('/', StringComparison.Ordinal) ? topics : beginnings).Exists(begin => term.StartsWith(begin, StringComparison.Ordinal)))
            .Select(static term => $"texts/English.json: nothing asks for \"{term}\"");
    }

    private static IEnumerable<string> Quotes(string text) => Quoted().Matches(text).Select(static match => match.Value);

    // Whatever stands between two quotes, also inside of another text.
    [GeneratedRegex("""(?<=")[^"\n]+(?=")""")]
    private static partial Regex Quoted();

    [GeneratedRegex("\"([^\"{}\n]{3,})(?:\\{|\" \\+)")]
    private static partial Regex Beginning();
}
