namespace Zestova.Game.Social;

/// <summary>Cleans what is typed into the chat, and what comes from others, by all word lists that there are.</summary>
public static class WordFilterManager
{
    /// <summary>The filter's managers; they can be combined.</summary>
    public const int BadwordManager = 2, DomManager = 4, CapsManager = 8, PuncManager = 16;

    public static IReadOnlyList<WordList> listFilterSources = [];

    /// <summary>The names of the word lists in use.</summary>
    public static List<string> listFilterWords = [];

    /// <summary>Takes up the word lists; the chat calls it whenever it opens.</summary>
    public static void Init()
    {
        listFilterSources = ProfanityFilter.Sources(BadwordManager);
        listFilterWords.AddRange(listFilterSources.Select(static source => source.Name).Except(listFilterWords));
    }

    public static string Replace(string text) => ProfanityFilter.ReplaceAll(text, BadwordManager | DomManager | CapsManager | PuncManager, listFilterWords);
}
