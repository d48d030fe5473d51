namespace Zestova.Workbench.Check;

/// <summary>Languages that are offered without texts, or with stray letters that the game's faces lack. Scripts that it lacks whole are the system's.</summary>
internal sealed class Languages : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var offered = content.Table<TableLanguage>("Language");
        foreach (var field in typeof(TableLanguage).GetFields().Where(field => field.Name != "ID" && (int)field.GetValue(offered)! == 1))
        {
            if (!content.Has($"texts/{field.Name}.json"))
            {
                yield return $"tables/Language.json: offers {field.Name}, which has no texts";
            }
            else if (content.Texts(field.Name).FirstOrDefault(text => !Fonts.IsOwn(text.Value)) is { Key: { } term })
            {
                yield return $"tables/Language.json: offers {field.Name}, but the game's faces lack letters of \"{term}\"";
            }
        }
    }
}
