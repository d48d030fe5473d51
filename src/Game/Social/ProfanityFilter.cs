using System.Text;
using System.Text.RegularExpressions;

namespace Zestova.Game.Social;

/// <summary>
/// Cleans what players write: bad words and addresses become stars, shouting becomes talking, and three marks in a row are enough.
/// The words are in content/words, a list for each language; the README there tells how they are written.
/// </summary>
public static partial class ProfanityFilter
{
    private static Dictionary<string, WordList>? lists;

    private static Dictionary<string, WordList> Lists => lists ??= Resources.List("words/").Select(Read).ToDictionary(list => list.Name);

    /// <summary>The word lists of a manager; only bad words have some.</summary>
    public static IReadOnlyList<WordList> Sources(int manager) => manager == WordFilterManager.BadwordManager ? [.. Lists.Values] : [];

    /// <summary>Cleans a text by the managers asked for; a text without fault comes back as it is.</summary>
    public static string ReplaceAll(string text, int managers, IEnumerable<string> sources)
    {
        if ((managers & WordFilterManager.DomManager) != 0)
            text = Address().Replace(text, static address => new string('*', address.Length));
        if ((managers & WordFilterManager.PuncManager) != 0)
            text = Marks().Replace(text, static marks => marks.Value[..3]);
        if ((managers & WordFilterManager.CapsManager) != 0)
            text = Shouting().Replace(text, static shouting => shouting.Value[..1] + shouting.Value[1..].ToLowerInvariant());
        return (managers & WordFilterManager.BadwordManager) == 0 ? text : Hide(text, [.. sources.Where(Lists.ContainsKey).Select(name => Lists[name])]);
    }

    private static string Hide(string text, WordList[] sources)
    {
        var (result, folded) = (new StringBuilder(text), new FoldedText(text));
        var harmless = sources.SelectMany(list => list.Harmless).SelectMany(folded.Find).ToList();
        foreach (var (start, end) in sources.SelectMany(list => list.Bad).SelectMany(folded.Find))
        {
            if (harmless.Exists(word => word.Start < end && start < word.End)) continue;
            for (var i = start; i < end; i++) result[i] = '*';
        }
        return result.ToString();
    }

    private static WordList Read(string path)
    {
        var lines = Encoding.UTF8.GetString(Resources.Read(path)!).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var harmless = lines.Where(line => line[0] == '!').Select(line => new BadWord(line[1..], IsOpenBefore: true, IsOpenBehind: true));
        var bad = lines.Where(line => line[0] != '!').Select(line => new BadWord(line.Trim('*'), line[0] == '*', line[^1] == '*'));
        return new WordList(Path.GetFileNameWithoutExtension(path), [.. bad], [.. harmless]);
    }

    // Endings that are also words ("ok.de nada") only count behind "www." or in a mail address; "gg" and "io" also where a path follows.
    [GeneratedRegex(
        @"(?:https?://|www\.)\S+"
        + @"|(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.-]+"
        + @"|(?<![a-z0-9-])[a-z0-9-]+\.(?:(?:com|net|org|info|xyz|ru)\b(?:/\S*)?|(?:gg|io)/\S+)", RegexOptions.IgnoreCase)]
    private static partial Regex Address();

    [GeneratedRegex(@"([\p{P}\p{S}-[*]])\1{3,}|[!?]{4,}")]
    private static partial Regex Marks();

    [GeneratedRegex(@"\p{Lu}(?:[^\p{Ll}\p{Lu}]*\p{Lu}){9,}")]
    private static partial Regex Shouting();
}

/// <summary>The words of one language.</summary>
public sealed record WordList(string Name, IReadOnlyList<BadWord> Bad, IReadOnlyList<BadWord> Harmless);

/// <summary>A word, and whether other letters may stand before and behind it.</summary>
public sealed record BadWord(string Text, bool IsOpenBefore, bool IsOpenBehind)
{
    internal FoldedText Folded { get; } = new(Text);
}
