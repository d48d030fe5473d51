using System.Text.RegularExpressions;
using Zestova.Game.Kitchen.Restaurants;

namespace Zestova.Workbench.Check;

/// <summary>Terms that a language lacks, placeholders lost in translation, and texts that tables or the code ask for in vain.</summary>
internal sealed partial class Terms : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var english = content.Texts("English");
        foreach (var language in content.Names("texts").Where(language => language != "English"))
        {
            var texts = content.Texts(language);
            foreach (var term in english.Keys.Except(texts.Keys)) yield return $"texts/{language}.json: lacks \"{term}\"";
            foreach (var term in texts.Keys.Except(english.Keys)) yield return $"texts/{language}.json: \"{term}\" is no term of the game";
            foreach (var (term, text) in texts.Where(text => english.ContainsKey(text.Key)))
            {
                if (!Marks(text).SequenceEqual(Marks(english[term])))
                    yield return $"texts/{language}.json: \"{term}\" has other placeholders or marks than the English text";
            }
        }
        foreach (var (file, term) in Asked(content).Select(asked => ($"tables/{asked.Table}.json", asked.Term)).Concat(Code(content)))
        {
            if (!english.ContainsKey(term)) yield return $"{file}: there is no text \"{term}\"";
        }
    }

    private static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(match => match.Value).Order(StringComparer.Ordinal);

    [GeneratedRegex(@"\{[^}]*\}|</?(color|size|br)[^>]*>")]
    private static partial Regex Mark();

    [GeneratedRegex("""(?<!//.*)(?:Texts\.Of|new I18nText)\("([^"]+)"(?! \+)""")]
    private static partial Regex Term();

    private static IEnumerable<(string, string)> Code(ContentFolder content) =>
    [
        .. content.InCode(Term().Matches).Select(static term => (term.File, term.Found.Groups[1].Value)),
        .. Restaurant.All.Select(static at => ($"{at.GetType().Name}.cs", $"Restaurant/Name{at.Number}")),
        .. from rule in LevelRule.All
           from term in (string[])[rule.Term, rule.Banner, rule.Lesson.Term, rule.Broken.Term]
           select ("LevelRule.cs", term),
    ];

    private static IEnumerable<(string Table, string Term)> Asked(ContentFolder content)
    {
        foreach (var step in content.Read(Table.Tutorials).SelectMany(script => script.StepTutorialLevel).Where(step => step.ShowConverstion != 0))
            yield return ("Tutorials", step.keyI2);
        foreach (var step in content.Read(Table.MoreTutorialGP).SelectMany(tutorial => tutorial.StepTutorial))
            yield return ("MoreTutorialGP", step.Text);
        foreach (var task in content.Read(Table.DailyTask).Values.SelectMany(group => group))
            yield return ("DailyTask", $"DailyTask/DailyName{task.IdTask}");
        foreach (var id in content.Read(Table.Achievement).Keys)
            yield return ("Achievement", $"Achievement/AchieName{id}");
        foreach (var booster in Booster.All)
        {
            foreach (var term in (string[])[$"Boost_{booster.Number}", booster.About, booster.AboutInShift]) yield return ("BoostShop", term);
        }
        foreach (var item in KitchenItems.All) yield return ($"Upgrade{item.Restaurant}", item.Term);
        foreach (var id in content.Read(Table.Mission).Keys) yield return ("Mission", $"Decorate/MissionContent{id}");
        foreach (var id in content.Read(Table.Mission2).Keys) yield return ("Mission2", $"Decorate2/{id}");
    }
}
