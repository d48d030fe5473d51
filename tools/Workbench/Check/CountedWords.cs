using System.Text.RegularExpressions;

namespace Zestova.Workbench.Check;

/// <summary>Words after a number need a form for each way their language counts: "{0} (card|cards)".</summary>
internal sealed partial class CountedWords : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var language in content.Names("texts"))
        {
            if (Language.Find(language)?.Forms is not { } known) continue;
            foreach (var (term, text) in content.Texts(language))
            {
                foreach (var forms in Forms().Matches(text).Select(match => match.Value.Count(letter => letter == '|') + 1))
                {
                    if (forms != known) yield return $"texts/{language}.json: \"{term}\" has a word in {forms} forms; {language} counts in {known}";
                    if (!text.Contains('{', StringComparison.Ordinal)) yield return $"texts/{language}.json: \"{term}\" has a counted word and no number";
                }
            }
        }
    }

    [GeneratedRegex(@"\([^()]*\|[^()]*\)")]
    private static partial Regex Forms();
}
