namespace Zestova.Workbench.Check;

/// <summary>What a language lacks: texts, a name, a line in the game's list, its switch, or letters that the game's faces don't have.</summary>
internal sealed class Languages : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var offered = content.Read(Table.Language);
        var english = content.Texts("English");
        foreach (var name in content.Names("texts"))
        {
            if (Language.Find(name) is null)
                yield return $"texts/{name}.json: the game doesn't know the language, it has no line in src/Ground/Shell/Language.cs";
            if (!offered.ContainsKey(name))
                yield return $"tables/Language.json: has no switch for {name}";
            if (!english.ContainsKey($"Language/{name}"))
                yield return $"texts/English.json: lacks \"Language/{name}\", what its button says";
        }
        foreach (var name in offered.Where(static language => language is { Key: not "ID", Value: 1 }).Select(static language => language.Key))
        {
            if (!content.Has($"texts/{name}.json"))
            {
                yield return $"tables/Language.json: offers {name}, which has no texts";
            }
            else if (content.Texts(name).FirstOrDefault(text => !Fonts.IsOwn(text.Value)) is { Key: { } term })
            {
                yield return $"tables/Language.json: offers {name}, but the game's faces lack letters of \"{term}\"";
            }
        }
    }
}
