using System.Globalization;
using System.Text;

namespace Zestova.Engine.Text;

/// <summary>A stretch of text with one look.</summary>
internal readonly record struct StyledText(string Text, float Size, uint Color);

/// <summary>Takes the marks out of a rich text.</summary>
internal static class Markup
{
    public static StyledText[] Parse(string text, TextLook look)
    {
        if (!look.IsRich || !text.Contains('<', StringComparison.Ordinal)) return [new StyledText(text, look.Size, look.Color)];
        var spans = new List<StyledText>();
        var sizes = new Stack<float>([look.Size]);
        var colors = new Stack<uint>([look.Color]);
        var plain = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !IsMark(text[(i + 1)..end], out var mark, out var value))
            {
                plain.Append(text[i]);
                continue;
            }
            Flush();
            switch (mark)
            {
                case "color" when uint.TryParse(value.TrimStart('#'), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var color):
                    colors.Push(value.TrimStart('#').Length <= 6 ? color | 0xFF000000 : (color >> 8) | (color << 24));
                    break;
                case "/color" when colors.Count > 1:
                    colors.Pop();
                    break;
                case "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size):
                    sizes.Push(size);
                    break;
                case "/size" when sizes.Count > 1:
                    sizes.Pop();
                    break;
                case "br":
                    plain.Append('\n');
                    break;
            }
            i = end;
        }
        Flush();
        return [.. spans];

        void Flush()
        {
            if (plain.Length > 0) spans.Add(new StyledText(plain.ToString(), sizes.Peek(), colors.Peek()));
            plain.Clear();
        }
    }

    private static bool IsMark(string inside, out string mark, out string value)
    {
        var cut = inside.IndexOf('=', StringComparison.Ordinal);
        mark = (cut < 0 ? inside : inside[..cut]).Trim().ToLowerInvariant();
        value = cut < 0 ? "" : inside[(cut + 1)..].Trim();
        return mark is "color" or "/color" or "size" or "/size" or "b" or "/b" or "i" or "/i" or "br";
    }
}
