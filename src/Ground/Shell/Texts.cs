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
    /// <summary>The names of the languages, in the order of the language popup.</summary>
    public static readonly string[] Languages = Array.ConvertAll(Shell.Language.All, static language => language.Name);

    private const string Original = "English";

    private static Dictionary<string, string>? terms;
    private static string language = "";

    /// <summary>The language of the game; the player's choice is kept. One that the game doesn't know or can't write is refused.</summary>
    public static string Language
    {
        get => language.Length > 0 ? language : language = Stored();
        set
        {
            if (Shell.Language.Find(value) is not { CanBeShown: true }) return;
            language = value;
            terms = null;
            DataUtils.SetString(PlayerPrefKey.SetCurrentLanguage, value);
        }
    }

    public static bool Has(string term) => Terms.ContainsKey(term);

    /// <summary>The text of a term; the term itself where there is none.</summary>
    public static string Of(string term) => Terms.TryGetValue(term, out var text) && text.Length > 0 ? text : term;

    /// <summary>Fills in {0}, {1} and so on.</summary>
    public static string Of(string term, params object[] values) => Fill(Of(term), [.. values.Select((value, i) => ($"{i}", value))]);

    /// <summary>Fills in {[count]} and other names: <c>Texts.Of("Help/Combo", ("count", 3))</c>.</summary>
    public static string Of(string term, params (string Name, object Value)[] values) => Fill(Of(term), values);

    /// <summary>
    /// How long words stay that leave by themselves: also whoever reads slowly comes to their end.
    /// A Chinese, Japanese or Korean letter says more than a Latin one.
    /// </summary>
    public static float SecondsToRead(string text) => MathF.Max(1.6f, text.Sum(static letter => letter < '\u3000' ? 1 : 2.5f) / 15);

    // A counted word goes by the number before it; one at the beginning by the first number to come.
    private static string Fill(string text, (string Name, object Value)[] values)
    {
        var gaps = Gap().Matches(text);
        var number = gaps.Select(Value).Concat(values.Select(static v => v.Value)).Select(Number).FirstOrDefault(static n => n is not null);
        return Gap().Replace(text, gap =>
        {
            if (gap.Groups["forms"].Value.Split('|') is { Length: > 1 } forms)
            {
                return Fill(forms[Math.Min(Shell.Language.Find(Language)?.Form?.Invoke(number ?? 0) ?? 0, forms.Length - 1)], values);
            }
            var value = Value(gap);
            number = Number(value) ?? number;
            return value is int count ? NumberText.Of(count) : $"{value ?? gap.Value}";
        });

        object? Value(Match gap) => values.LastOrDefault(v => v.Name == gap.Groups["name"].Value).Value;
    }

    private static long? Number(object? value) =>
        long.TryParse($"{value}", NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;

    [GeneratedRegex(@"\{\[?(?<name>\w+)\]?\}|\((?<forms>[^()|]*(\|[^()|]*)+)\)")]
    private static partial Regex Gap();

    private static Dictionary<string, string> Terms => terms ??= Load();

    private static string Stored()
    {
        var name = DataUtils.GetString(PlayerPrefKey.SetCurrentLanguage);
        return Shell.Language.Find(name) is { CanBeShown: true } ? name : Original;
    }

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
