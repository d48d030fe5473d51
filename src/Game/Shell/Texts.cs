using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zestova.Game.Shell;

/// <summary>
/// Everything a player reads, by its term, in the language of the game: <c>Texts.Of("Pause/Resume")</c>.
/// The files are content/texts/LANGUAGE.json; what a language lacks is shown in English.
/// </summary>
public static partial class Texts
{
    /// <summary>The languages, in the order of the language popup.</summary>
    public static readonly string[] Languages =
        ["English", "Vietnamese", "French", "Japanese", "German", "Spanish", "Italian", "Korean", "Russian", "Thai", "Chinese", "Indonesian"];

    private const string Original = "English";

    private static Dictionary<string, string>? terms;
    private static string language = "";

    /// <summary>The language of the game; the player's choice is kept. One without texts or letters is refused.</summary>
    public static string Language
    {
        get => language.Length > 0 ? language : language = Stored();
        set
        {
            if (!Languages.Contains(value) || !CanShow(value)) return;
            language = value;
            terms = null;
            DataUtils.SetString("SetCurrentLanguage", value);
        }
    }

    /// <summary>Whether this computer has the letters of a language. The game brings those of most; the others take a face of the system's.</summary>
    public static bool CanShow(string language) => Fonts.Covers(language switch
    {
        "Japanese" => "日本語かなカナ",
        "Korean" => "한국어",
        "Thai" => "ไทย",
        "Chinese" => "中文简体",
        _ => "",
    });

    public static bool Has(string term) => Terms.ContainsKey(term);

    /// <summary>The text of a term; the term itself where there is none.</summary>
    public static string Of(string term) => Terms.TryGetValue(term, out var text) && text.Length > 0 ? text : term;

    /// <summary>Fills in {0}, {1} and so on.</summary>
    public static string Of(string term, params object[] values) => Fill(Of(term), [.. values.Select((value, i) => ($"{i}", value))]);

    /// <summary>Fills in {[count]} and other names: <c>Texts.Of("Help/Combo", ("count", 3))</c>.</summary>
    public static string Of(string term, params (string Name, object Value)[] values) => Fill(Of(term), values);

    // A counted word goes by the number before it; one at the beginning by the first number to come.
    private static string Fill(string text, (string Name, object Value)[] values)
    {
        var gaps = Gap().Matches(text);
        var number = gaps.Select(gap => Number(Value(gap))).FirstOrDefault(n => n is not null);
        return Gap().Replace(text, gap =>
        {
            if (gap.Groups["forms"].Value.Split('|') is { Length: > 1 } forms) return forms[Math.Min(Plural.Form(Language, number ?? 0), forms.Length - 1)];
            var value = Value(gap);
            number = Number(value) ?? number;
            return value ?? gap.Value;
        });

        string? Value(Match gap) => values.Where(v => v.Name == gap.Groups["name"].Value).Select(v => $"{v.Value}").FirstOrDefault();
    }

    private static long? Number(string? value) => long.TryParse(value, NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number) ? number : null;

    [GeneratedRegex(@"\{\[?(?<name>\w+)\]?\}|\((?<forms>[^()|]*(\|[^()|]*)+)\)")]
    private static partial Regex Gap();

    private static Dictionary<string, string> Terms => terms ??= Load();

    private static string Stored() => DataUtils.GetString("SetCurrentLanguage") is var name && Languages.Contains(name) && CanShow(name) ? name : Original;

    private static Dictionary<string, string> Load()
    {
        Fonts.IsJapanese = Language == "Japanese";
        var all = Read(Original);
        if (Language == Original) return all;
        foreach (var (term, text) in Read(Language)) all[term] = text;
        return all;
    }

    private static Dictionary<string, string> Read(string language) =>
        Resources.Read($"texts/{language}.json") is { } bytes ? JsonSerializer.Deserialize<Dictionary<string, string>>(bytes)! : [];
}
