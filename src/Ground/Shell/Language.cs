namespace Zestova.Game.Shell;

/// <summary>A language that the game speaks. Its texts are content/texts/NAME.json, its switch is in the table "Language".</summary>
/// <param name="Code">What systems call it.</param>
/// <param name="Form">
/// Where words change with their number: the form for it, counted from 0. The texts write them as <c>{0} (card|cards)</c>.
/// </param>
/// <param name="Letters">Some of its letters, where not every computer has them.</param>
/// <param name="Marks">What stands in its numbers between thousands and before a fraction.</param>
/// <param name="IsSignLast">A price ends with its sign: "4,99 $".</param>
public sealed record Language(
    string Name, string Code, int Forms = 1, Func<long, int>? Form = null,
    string Letters = "", string Marks = Language.EnglishMarks, bool IsSignLast = false)
{
    internal const string EnglishMarks = ",.";
    private const string Comma = ".,", Blank = "\u00A0,";

    /// <summary>In the order of the language popup. A new one is a line here.</summary>
    public static readonly Language[] All =
    [
        new("English", "en", 2, OneOrMany),
        new("Vietnamese", "vi", Marks: Comma, IsSignLast: true),
        new("French", "fr", 2, static number => number < 2 ? 0 : 1, Marks: Blank, IsSignLast: true),
        new("Japanese", "ja", Letters: "日本語かなカナ"),
        new("German", "de", 2, OneOrMany, Marks: Comma, IsSignLast: true),
        new("Spanish", "es", 2, OneOrMany, Marks: Comma, IsSignLast: true),
        new("Italian", "it", 2, OneOrMany, Marks: Comma, IsSignLast: true),
        new("Korean", "ko", Letters: "한국어"),
        new("Russian", "ru", 3, OneFewOrMany, Marks: Blank, IsSignLast: true),
        new("Thai", "th", Letters: "ไทย"),
        new("Chinese", "zh", Letters: "中文简体"),
        new("Indonesian", "id", Marks: Comma),
    ];

    /// <summary>Whether its letters are there: the game's own or the system's.</summary>
    public bool CanBeShown => Fonts.Covers(Letters);

    /// <summary>Whether the table "Language" offers it.</summary>
    public bool IsOffered => GameSetting.Languages.GetValueOrDefault(Name) == 1;

    public static Language? Find(string name) => Array.Find(All, language => language.Name == name);

    private static int OneOrMany(long number) => number == 1 ? 0 : 1;

    private static int OneFewOrMany(long number) =>
        number % 10 == 1 && number % 100 != 11 ? 0 : number % 10 is (>= 2 and <= 4) && number % 100 is (< 12 or > 14) ? 1 : 2;
}
