using System.Globalization;
using System.Text.RegularExpressions;

namespace Zestova.Engine.Text;

/// <summary>
/// Cuts a text where a line may end. Words keep their spaces behind them; Chinese may break after each letter, Japanese after a phrase.
/// Thai writes no spaces: its texts mark the end of each word with a space without width (U+200B). Players don't: what they write may break after each letter.
/// </summary>
internal static partial class Splitter
{
    // What must not begin a line, and what must not end one.
    private const string Closing = "、。，．！？：；）」』】%,.!?:;)»”…ーゃゅょっャュョッァィゥェォ";
    private const string Opening = "（「『【(«“¿¡";

    // Russian words of one letter: they belong to the next word.
    private const string Short = "авикосуАВИКОСУ";

    // Thai vowels and signs that stay with the letter before them, and vowels that stay with the one behind them.
    private const string ThaiBehind = "ะาๅๆฯ", ThaiBefore = "เแโใไ";

    // What has more letters without a blank is hardly a word.
    private const int MostLetters = 24;

    private const char NonJoiner = '\u200C', Joiner = '\u200D', Pictured = '\uFE0F', Box = '\u20E3';

    /// <summary>A piece that stays together, shaped.</summary>
    /// <param name="IsBound">It must not begin a line: the rest of a word whose letters come from another face, or go the other way.</param>
    /// <param name="IsWithin">It goes on with a word or a phrase: a line rather doesn't end before it.</param>
    /// <param name="Level">See <see cref="Bidi"/>.</param>
    internal readonly record struct Word(Face Face, float Size, uint Color, Glyphs Glyphs, bool BreaksLine, int Start, bool IsBound, bool IsWithin, int Level);

    /// <param name="anywhere">A Japanese phrase, or what has no end, is too long for the line: both may break after each letter.</param>
    public static List<Word> Split(StyledText[] spans, bool anywhere = false)
    {
        var words = new List<Word>();
        var levels = Array.Exists(spans, static span => Bidi.HasLetters(span.Text)) ? Bidi.Levels(string.Concat(spans.Select(static span => span.Text))) : null;
        var (letter, last, isTurned) = (0, ' ', false);
        foreach (var span in spans)
        {
            var text = span.Text;
            var hasPhrases = !anywhere && text.AsSpan().ContainsAnyInRange('\u3041', '\u30FA');
            var endless = Endless(text);
            for (int start = 0, next; start < text.Length; start = next)
            {
                next = End(text, start, hasPhrases, out var breaksLine);
                var level = levels?[letter] ?? 0;
                var turn = levels is null ? 0 : Turn(levels, letter, next - start);
                if (turn > 0) (next, breaksLine) = (start + turn, false);
                var face = FaceAt(text, start);
                var visible = text.AsSpan(start, next - start - (breaksLine ? 1 : 0));
                var isBound = (isTurned || !MayPart(last, text, start, hasPhrases)) && endless?[start] != true;
                var isWithin = isBound || GoesOn(last, text, start, hasPhrases);
                var word = new Word(
                    face, span.Size, span.Color,
                    visible.IsEmpty ? Glyphs.None : face.Shape(visible, span.Size, isToLeft: level % 2 == 1),
                    breaksLine, letter, isBound, isWithin, level);
                if (anywhere && endless is not null) AddParts(words, word, endless.AsSpan(start, visible.Length));
                else words.Add(word);
                letter += next - start;
                (last, isTurned) = (text[next - 1], turn > 0);
            }
        }
        return words;
    }

    /// <summary>Adds a word in parts that may stand on different lines. It was shaped as a whole: letters that join stay joined.</summary>
    private static void AddParts(List<Word> words, Word word, ReadOnlySpan<bool> ends)
    {
        var start = 0;
        for (var end = 1; end < ends.Length; end++)
        {
            if (!ends[end] || !word.Glyphs.IsStart(end)) continue;
            words.Add(word with
            {
                Glyphs = word.Glyphs.Part(start, end),
                BreaksLine = false,
                Start = word.Start + start,
                IsBound = word.IsBound && start == 0,
            });
            start = end;
        }
        words.Add(start == 0 ? word : word with { Glyphs = word.Glyphs.Part(start, ends.Length), Start = word.Start + start, IsBound = false });
    }

    /// <summary>After how many letters the direction changes; 0 where it doesn't.</summary>
    private static int Turn(byte[] levels, int start, int length)
    {
        for (var i = 1; i < length; i++)
        {
            if (levels[start + i] != levels[start]) return i;
        }
        return 0;
    }

    private static int End(string text, int start, bool hasPhrases, out bool breaksLine)
    {
        breaksLine = false;
        var face = FaceAt(text, start);
        for (var i = start; i < text.Length;)
        {
            if (text[i] == '\n')
            {
                breaksLine = true;
                return i + 1;
            }
            var letter = Rune(text, i);
            var next = i + (letter > 0xFFFF ? 2 : 1);
            if (next >= text.Length) return next;
            if ((IsDense(letter) || (IsSpace(text[i]) && !IsSpace(text[next]))) && MayPart(text[i], text, next, hasPhrases)) return next;
            // A blank stays with its word, unless the face has none.
            if (IsSpace(text[next]) ? !face.HasBlank : !Clings(text[next], face) && FaceAt(text, next) != face) return next;
            i = next;
        }
        return text.Length;
    }

    // What is a picture, or marked as one like the heart among the signs, comes from the face that has the others.
    private static Face FaceAt(string text, int at)
    {
        var letter = Rune(text, at);
        var next = at + (letter > 0xFFFF ? 2 : 1);
        return letter is >= 0x1F300 and < 0x1FB00 || (next < text.Length && text[next] == Pictured) ? Fonts.ForPicture(letter) : Fonts.For(letter);
    }

    // They make one picture of several: a family, a flag, a number in its box. Persian parts letters within a word.
    private static bool Clings(char letter, Face face) => letter is NonJoiner or Joiner or Pictured || (letter == Box && face.Has(Box));

    private static int Rune(string text, int at) =>
        char.IsHighSurrogate(text[at]) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1]) ? char.ConvertToUtf32(text[at], text[at + 1]) : text[at];

    private static bool IsDense(int letter) => letter is (>= 0x2E80 and < 0xA000) or (>= 0xFF00 and < 0xFFF0) or (>= 0x20000 and < 0x30000);

    /// <summary>Whether a line may end before a letter. French has a space before its marks, others one before a dash: they stay with their word.</summary>
    private static bool MayPart(char before, string text, int at, bool hasPhrases)
    {
        var after = text[at];
        if (before == '\n') return true;
        if (before == '\u00A0' || after == '\u00A0') return false;
        if (IsSpace(after) || Closing.Contains(after, StringComparison.Ordinal) || Opening.Contains(before, StringComparison.Ordinal)) return false;
        if (IsSpace(before)) return !(after is ('–' or '—') && at + 1 < text.Length && IsSpace(text[at + 1]));
        if (!IsDense(before) && !IsDense(after)) return !char.IsLetterOrDigit(before) || !char.IsLetterOrDigit(after);
        // A Japanese phrase ends with hiragana or a mark, and the next one rarely begins with hiragana.
        // "お" and "ご" belong to what follows, and what follows a quotation to that.
        if (hasPhrases && before is '」' or '』' && IsHiragana(after)) return false;
        return !hasPhrases || !char.IsLetterOrDigit(before) || before == 'を' || (IsHiragana(before) && !IsHiragana(after) && before is not ('お' or 'ご'));
    }

    /// <summary>
    /// Whether a phrase goes on where a line may end:
    /// in Chinese and Thai nearly always, in Japanese behind "この", in Russian behind a word of one letter.
    /// </summary>
    private static bool GoesOn(char before, string text, int at, bool hasPhrases) => hasPhrases
        ? text.AsSpan(0, at) is [.., 'こ' or 'そ' or 'あ' or 'ど', 'の']
        : before == '\u200B' || char.IsLetterOrDigit(before) || (IsSpace(before) && IsShort(text, at - 2));

    private static bool IsShort(string text, int at) =>
        at >= 0 && Short.Contains(text[at], StringComparison.Ordinal) && (at == 0 || !char.IsLetterOrDigit(text[at - 1]));

    /// <summary>Before which letters a line may end within what is too long for a word: Thai as players type it, a row of emoji or "!".</summary>
    private static bool[]? Endless(string text)
    {
        bool[]? ends = null;
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            for (end = start; end < text.Length && IsOfWord(text[end]); end++) { }
            if (end - start <= MostLetters) continue;
            ends ??= new bool[text.Length];
            for (var at = start; (at += StringInfo.GetNextTextElementLength(text, at)) < end;)
            {
                var (before, after) = (text[at - 1], text[at]);
                // A vowel that is drawn out may go on in the next line, and so may a row of marks.
                var isBound = (ThaiBehind.Contains(after, StringComparison.Ordinal) && after != before)
                    || (Closing.Contains(after, StringComparison.Ordinal) && !Closing.Contains(before, StringComparison.Ordinal));
                ends[at] = !isBound && !ThaiBefore.Contains(before, StringComparison.Ordinal) && !Opening.Contains(before, StringComparison.Ordinal);
            }
        }
        if (ends is null) return null;
        foreach (var word in Latin().EnumerateMatches(text))
        {
            if (word.Length <= MostLetters) ends.AsSpan(word.Index + 1, word.Length - 1).Clear();
        }
        return ends;
    }

    /// <summary>A number or a name among letters of another script: half of it would be another one.</summary>
    [GeneratedRegex("[0-9A-Za-zÀ-ɏḀ-ỿ]+([.,:][0-9]+)*")]
    private static partial Regex Latin();

    private static bool IsOfWord(char letter) => !IsSpace(letter) && (!IsDense(letter) || Closing.Contains(letter, StringComparison.Ordinal));

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u3096';

    private static bool IsSpace(char letter) => char.IsWhiteSpace(letter) || letter == '\u200B';
}
