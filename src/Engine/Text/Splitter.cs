namespace Zestova.Engine.Text;

/// <summary>
/// Cuts a text where a line may end. Words keep their spaces behind them; Chinese and Japanese may break after each letter.
/// Thai writes no spaces: its texts mark the end of each word with a space without width (U+200B).
/// </summary>
internal static class Splitter
{
    private const string Closing = "、。，．！？：；）」』】%,.!?:;)ー";

    /// <summary>A piece that stays together, shaped.</summary>
    /// <param name="IsBound">It must not begin a line: a mark behind a word whose letters come from another face.</param>
    internal readonly record struct Word(Face Face, float Size, uint Color, Glyphs Glyphs, bool BreaksLine, int Start, bool IsBound);

    public static List<Word> Split(Span[] spans)
    {
        var words = new List<Word>();
        var letter = 0;
        var follows = false;
        foreach (var span in spans)
        {
            var text = span.Text;
            for (int start = 0, next; start < text.Length; start = next)
            {
                next = End(text, start, out var breaksLine);
                var face = Fonts.For(Rune(text, start));
                var visible = text.AsSpan(start, next - start - (breaksLine ? 1 : 0));
                words.Add(new Word(face, span.Size, span.Color, visible.IsEmpty ? Glyphs.None : face.Shape(visible, span.Size), breaksLine, letter, follows && IsBound(text[start])));
                letter += next - start;
                follows = !IsSpace(text[next - 1]);
            }
        }
        return words;
    }

    private static int End(string text, int start, out bool breaksLine)
    {
        breaksLine = false;
        var face = Fonts.For(Rune(text, start));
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
            if (IsSpace(text[i]) && !IsSpace(text[next])) return next;
            if (IsDense(letter) && !IsBound(text[next])) return next;
            if (!IsSpace(text[next]) && Fonts.For(Rune(text, next)) != face) return next;
            i = next;
        }
        return text.Length;
    }

    private static int Rune(string text, int at) =>
        char.IsHighSurrogate(text[at]) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1]) ? char.ConvertToUtf32(text[at], text[at + 1]) : text[at];

    private static bool IsDense(int letter) => letter is (>= 0x2E80 and < 0xA000) or (>= 0xFF00 and < 0xFFF0) or (>= 0x20000 and < 0x30000);

    // Closing punctuation must not begin a line.
    private static bool IsBound(char letter) => Closing.Contains(letter, StringComparison.Ordinal);

    private static bool IsSpace(char letter) => char.IsWhiteSpace(letter) || letter == '\u200B';
}
