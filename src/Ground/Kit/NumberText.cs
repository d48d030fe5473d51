namespace Zestova.Game.Kit;

/// <summary>Numbers as the player's language writes them.</summary>
public static class NumberText
{
    /// <summary>"9500", and from ten thousand on "41,300", "41.300" or "41 300".</summary>
    public static string Of(int number) => Marked(number is > -10_000 and < 10_000 ? $"{number}" : $"{number:#,0}");

    /// <summary>The store's "$4.99", in German "4,99 $".</summary>
    public static string Price(string label)
    {
        var text = Marked(label);
        var number = text.AsSpan().IndexOfAnyInRange('0', '9');
        return number > 0 && Language.Find(Texts.Language)!.IsSignLast ? $"{text[number..]}\u00A0{text[..number].Trim()}" : text;
    }

    /// <summary>A text with an English number, "$1,234.50", with the marks of the player's language in it.</summary>
    public static string Marked(string text)
    {
        var marks = Language.Find(Texts.Language)!.Marks;
        return marks == Language.EnglishMarks ? text : string.Concat(text.Select((letter, i) => letter switch
        {
            ',' when IsInNumber(i) => marks[0],
            '.' when IsInNumber(i) => marks[1],
            _ => letter,
        }));

        bool IsInNumber(int i) => i > 0 && i + 1 < text.Length && char.IsAsciiDigit(text[i - 1]) && char.IsAsciiDigit(text[i + 1]);
    }
}
