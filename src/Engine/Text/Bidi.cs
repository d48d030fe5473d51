using System.Globalization;

namespace Zestova.Engine.Text;

/// <summary>
/// Arabic and Hebrew are read from right to left, numbers and other scripts between them are not. Each letter gets a level: odd ones go
/// to the left, even ones to the right. The rules are Unicode's (its annex 9), without the marks that order a direction: texts have none.
/// </summary>
internal static class Bidi
{
    private const string Paired = "()[]{}";

    /// <summary>What a letter does to the order, by the names that Unicode's rules give it.</summary>
    private enum Kind : byte
    {
        Neutral, L, R, AL, EN, AN, ES, ET, CS, NSM,
    }

    /// <summary>The level of each letter. Where <see cref="HasLetters"/> finds none, all go to the right.</summary>
    public static byte[] Levels(string text)
    {
        var levels = new byte[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Paragraph(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
        }
        return levels;
    }

    /// <summary>Whether some of it may be written to the left; the last two are halves of rare letters.</summary>
    public static bool HasLetters(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08FF')
        || text.ContainsAnyInRange('\uFB1D', '\uFEFC')
        || text.ContainsAnyInRange('\uD802', '\uD803')
        || text.ContainsAnyInRange('\uD83A', '\uD83B');

    /// <summary>Puts the pieces of a line in the order in which they are drawn.</summary>
    /// <param name="order">Their numbers, as they are read.</param>
    public static void Order(Span<int> order, Func<int, int> level)
    {
        var highest = 0;
        foreach (var piece in order) highest = Math.Max(highest, level(piece));
        for (; highest > 0; highest--)
        {
            for (int start = 0, end; start < order.Length; start = end + 1)
            {
                for (end = start; end < order.Length && level(order[end]) >= highest; end++) { }
                order[start..end].Reverse();
            }
        }
    }

    private static void Paragraph(ReadOnlySpan<char> text, Span<byte> levels)
    {
        var kinds = new Kind[text.Length];
        for (var i = 0; i < text.Length; i++)
        {
            kinds[i] = i > 0 && char.IsLowSurrogate(text[i]) && char.IsHighSurrogate(text[i - 1]) ? kinds[i - 1] : Of(text, i);
        }
        var first = Array.Find(kinds, static kind => kind is Kind.L or Kind.R or Kind.AL);
        var side = first is Kind.R or Kind.AL ? Kind.R : Kind.L;
        Weak(kinds, side);
        Pairs(text, kinds, side);
        Neutral(kinds, side);
        for (var i = 0; i < kinds.Length; i++)
        {
            var isBack = side == Kind.R;
            levels[i] = kinds[i] switch { Kind.R => 1, Kind.L => (byte)(isBack ? 2 : 0), _ => 2 };
        }
        // Blanks at the end belong to the paragraph.
        for (var i = text.Length - 1; i >= 0 && char.IsWhiteSpace(text[i]); i--) levels[i] = (byte)(side == Kind.R ? 1 : 0);
    }

    // Numbers and what belongs to them: the rules W1 to W7.
    private static void Weak(Kind[] kinds, Kind side)
    {
        var (before, strong) = (side, side);
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.NSM) kinds[i] = before;
            before = kinds[i];
            if (kinds[i] is Kind.L or Kind.R or Kind.AL) strong = kinds[i];
            else if (kinds[i] == Kind.EN && strong == Kind.AL) kinds[i] = Kind.AN;
        }
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.AL) kinds[i] = Kind.R;
            if (i == 0 || i == kinds.Length - 1 || kinds[i - 1] != kinds[i + 1]) continue;
            if ((kinds[i] is (Kind.ES or Kind.CS) && kinds[i - 1] == Kind.EN) || (kinds[i] == Kind.CS && kinds[i - 1] == Kind.AN)) kinds[i] = kinds[i - 1];
        }
        for (int start = 0, end; start < kinds.Length; start = end + 1)
        {
            for (end = start; end < kinds.Length && kinds[end] == Kind.ET; end++) { }
            if ((start > 0 && kinds[start - 1] == Kind.EN) || (end < kinds.Length && kinds[end] == Kind.EN)) kinds.AsSpan(start, end - start).Fill(Kind.EN);
        }
        strong = side;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.L or Kind.R) strong = kinds[i];
            else if (kinds[i] == Kind.EN && strong == Kind.L) kinds[i] = Kind.L;
            else if (kinds[i] is Kind.ES or Kind.ET or Kind.CS) kinds[i] = Kind.Neutral;
        }
    }

    // Both brackets of a pair go the same way: that of what is in them, where it is the paragraph's or that of what stands before. The rule N0.
    private static void Pairs(ReadOnlySpan<char> text, Kind[] kinds, Kind side)
    {
        var open = new List<int>();
        var pairs = new List<(int Open, int Close)>();
        for (var i = 0; i < text.Length; i++)
        {
            var bracket = kinds[i] == Kind.Neutral ? Paired.IndexOf(text[i], StringComparison.Ordinal) : -1;
            if (bracket < 0) continue;
            if (bracket % 2 == 0)
            {
                open.Add(i);
                continue;
            }
            var match = open.Count - 1;
            while (match >= 0 && text[open[match]] != Paired[bracket - 1]) match--;
            if (match < 0) continue;
            pairs.Add((open[match], i));
            open.RemoveRange(match, open.Count - match);
        }
        pairs.Sort();
        foreach (var (from, to) in pairs)
        {
            var (hasOwn, hasOther) = (false, false);
            for (var i = from + 1; i < to; i++)
            {
                hasOwn |= Side(kinds[i]) == side;
                hasOther |= Side(kinds[i]) is not Kind.Neutral and var found && found != side;
            }
            if (!hasOwn && !hasOther) continue;
            var way = side;
            if (!hasOwn)
            {
                var before = from - 1;
                while (before >= 0 && Side(kinds[before]) == Kind.Neutral) before--;
                way = before >= 0 ? Side(kinds[before]) : side;
            }
            kinds[from] = kinds[to] = way;
        }
    }

    // What has no direction takes that of its neighbours, or the paragraph's between two different ones: the rules N1 and N2.
    private static void Neutral(Kind[] kinds, Kind side)
    {
        for (int start = 0, end; start < kinds.Length; start = end + 1)
        {
            for (end = start; end < kinds.Length && kinds[end] == Kind.Neutral; end++) { }
            var (before, after) = (start > 0 ? Side(kinds[start - 1]) : side, end < kinds.Length ? Side(kinds[end]) : side);
            kinds.AsSpan(start, end - start).Fill(before == after ? before : side);
        }
    }

    // Beside neutral letters a number counts as one that goes to the left.
    private static Kind Side(Kind kind) => kind is Kind.EN or Kind.AN ? Kind.R : kind;

    private static Kind Of(ReadOnlySpan<char> text, int at)
    {
        var letter = char.IsHighSurrogate(text[at]) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1])
            ? char.ConvertToUtf32(text[at], text[at + 1])
            : text[at];
        var category = CharUnicodeInfo.GetUnicodeCategory(letter);
        if (category is (UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format)
            && letter is not (>= 0x600 and <= 0x605) and not 0x6DD)
        {
            return Kind.NSM;
        }
        switch (letter)
        {
            case (>= '0' and <= '9') or 0xB2 or 0xB3 or 0xB9 or (>= 0x6F0 and <= 0x6F9) or (>= 0xFF10 and <= 0xFF19): return Kind.EN;
            case (>= 0x600 and <= 0x605) or (>= 0x660 and <= 0x669) or 0x66B or 0x66C or 0x6DD: return Kind.AN;
            case '+' or '-' or 0x2212: return Kind.ES;
            case ',' or '.' or '/' or ':' or 0xA0 or 0x60C or 0x202F: return Kind.CS;
            case '#' or '%' or 0xB0 or 0xB1 or 0x66A or 0x2030: return Kind.ET;
            case (>= 0x606 and <= 0x607) or (>= 0x60E and <= 0x60F) or 0x6DE or 0x6E9: return Kind.Neutral;
            case (>= 0x590 and <= 0x5FF) or (>= 0x7C0 and <= 0x85F) or (>= 0xFB1D and <= 0xFB4F) or (>= 0x10800 and <= 0x10CFF) or (>= 0x1E800 and <= 0x1E95F):
                return category == UnicodeCategory.MathSymbol ? Kind.ES : Kind.R;
            case (>= 0x600 and <= 0x7BF) or (>= 0x860 and <= 0x8FF) or (>= 0xFB50 and <= 0xFDCF)
                or (>= 0xFDF0 and <= 0xFDFC) or (>= 0xFE70 and <= 0xFEFC) or (>= 0x1EE00 and <= 0x1EEFF):
                return Kind.AL;
        }
        return category switch
        {
            UnicodeCategory.CurrencySymbol => Kind.ET,
            <= UnicodeCategory.OtherLetter or UnicodeCategory.SpacingCombiningMark
                or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber => Kind.L,
            _ => Kind.Neutral,
        };
    }
}
