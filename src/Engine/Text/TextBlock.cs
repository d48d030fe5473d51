using SkiaSharp;

namespace Zestova.Engine.Text;

/// <summary>A text broken into lines and shaped: glyphs at their places, ready to draw. Never changes.</summary>
public sealed class TextBlock
{
    private readonly List<Run> runs = [];
    private readonly TextLook look;

    private readonly record struct Run(SKFont Font, ushort[] Glyphs, SKPoint[] Points, int[] Letters, uint Color);

    private readonly record struct Word(string Text, Face Face, float Size, uint Color, float Width, bool BreaksLine, int Start);

    /// <param name="width">Lines are broken to fit, or never where this is 0.</param>
    /// <param name="align">0 left, 0.5 middle, 1 right.</param>
    public TextBlock(string text, TextLook look, float width = 0, float align = 0.5f)
    {
        this.look = look;
        var lines = Break(Split(Markup.Parse(text, look)), width);
        var widths = lines.ConvertAll(Length);
        Width = width > 0 ? MathF.Max(width, widths.Max()) : widths.Max();
        TextWidth = widths.Max();
        var top = 0f;
        for (var i = 0; i < lines.Count; i++)
        {
            var size = lines[i].Count == 0 ? look.Size : lines[i].Max(w => w.Size);
            Place(lines[i], (Width - widths[i]) * align, top + (size * 0.94f));
            top += size * (i == lines.Count - 1 ? 1.2f : look.LineHeight);
        }
        Height = top;
        if (look.Curve != 0) Bend();
    }

    public float Width { get; }

    /// <summary>The longest line; more than the width asked for where a single word is longer.</summary>
    public float TextWidth { get; }

    public float Height { get; }

    /// <summary>How many letters there are, without marks.</summary>
    public int Letters { get; private set; }

    /// <summary>Draws with the top left corner at the canvas's origin, y down.</summary>
    /// <param name="shown">Letters shown, the last three of them fading in; all where it is null.</param>
    public void Draw(SKCanvas canvas, float? shown = null)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (look.Shadow != 0) Pass(canvas, paint, look.Shadow, look.ShadowPlace.X, -look.ShadowPlace.Y, shown);
        if (look.Outline != 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = look.Rim * look.Size * 2;
            if (look.Drop > 0) Pass(canvas, paint, look.Outline, 0, look.Drop, shown);
            Pass(canvas, paint, look.Outline, 0, 0, shown);
            paint.Style = SKPaintStyle.Fill;
        }
        Pass(canvas, paint, null, 0, 0, shown);
    }

    private void Pass(SKCanvas canvas, SKPaint paint, uint? color, float x, float y, float? shown)
    {
        foreach (var run in runs)
        {
            var ink = new SKColor(color ?? run.Color);
            if (shown is null)
            {
                paint.Color = ink;
                Glyphs(canvas, paint, run, x, y, 0, run.Glyphs.Length);
                continue;
            }
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                var strength = Math.Clamp((shown.Value - run.Letters[i]) / 3, 0, 1);
                if (strength <= 0) continue;
                paint.Color = ink.WithAlpha((byte)(ink.Alpha * strength));
                Glyphs(canvas, paint, run, x, y, i, 1);
            }
        }
    }

    private void Glyphs(SKCanvas canvas, SKPaint paint, Run run, float x, float y, int start, int count)
    {
        using var builder = new SKTextBlobBuilder();
        var glyphs = run.Glyphs.AsSpan(start, count);
        if (look.Curve == 0)
        {
            builder.AddPositionedRun(glyphs, run.Font, run.Points.AsSpan(start, count));
        }
        else
        {
            var turns = new SKRotationScaleMatrix[count];
            for (var i = 0; i < count; i++)
            {
                var point = run.Points[start + i];
                var angle = Angle(point.X);
                turns[i] = SKRotationScaleMatrix.Create(1, angle, point.X, point.Y, 0, 0);
            }
            builder.AddRotationScaleRun(glyphs, run.Font, turns);
        }
        using var blob = builder.Build();
        if (blob is not null) canvas.DrawText(blob, x, y, paint);
    }

    private float Angle(float x) => ((x / Math.Max(1, Width)) - 0.5f) * look.Curve * MathF.PI / 180;

    // Lays the line on a circle: as long as before, highest in the middle.
    private void Bend()
    {
        var radius = Width / (look.Curve * MathF.PI / 180);
        foreach (var run in runs)
        {
            for (var i = 0; i < run.Points.Length; i++)
            {
                var angle = Angle(run.Points[i].X);
                run.Points[i] = new SKPoint((Width / 2) + (radius * MathF.Sin(angle)), run.Points[i].Y + (radius * (1 - MathF.Cos(angle))));
            }
        }
    }

    // Words keep their spaces behind them; scripts without spaces may break after each letter.
    private static List<Word> Split(List<Span> spans)
    {
        var words = new List<Word>();
        var letter = 0;
        foreach (var span in spans)
        {
            var start = 0;
            for (var i = 0; i < span.Text.Length; i++)
            {
                var next = i + 1;
                var isLast = next == span.Text.Length;
                var rune = char.IsSurrogatePair(span.Text, Math.Min(i, Math.Max(0, span.Text.Length - 2))) ? char.ConvertToUtf32(span.Text, i) : span.Text[i];
                if (rune > 0xFFFF)
                {
                    i++;
                    next = i + 1;
                    isLast = next == span.Text.Length;
                }
                var isBreak = span.Text[i] == '\n';
                var ends = isLast || isBreak || (char.IsWhiteSpace(span.Text[i]) && !char.IsWhiteSpace(span.Text[next]))
                    || (IsDense(rune) && !IsClosing(span.Text[next])) || Fonts.For(span.Text[next]) != Fonts.For(rune);
                if (!ends) continue;
                var text = span.Text[start..next];
                var visible = isBreak ? text[..^1] : text;
                var face = Fonts.For(char.ConvertToUtf32(span.Text, start));
                using var font = face.At(span.Size);
                words.Add(new Word(visible, face, span.Size, span.Color, visible.Length == 0 ? 0 : face.Shape(visible, font).Width, isBreak, letter));
                letter += text.Length;
                start = next;
            }
        }
        return words;
    }

    private static bool IsDense(int letter) => letter is (>= 0x0E00 and < 0x0E80) or (>= 0x2E80 and < 0xA000) or (>= 0xFF00 and < 0xFFF0) or (>= 0x20000 and < 0x30000);

    // What must not begin a line: closing punctuation, and Thai signs that sit on the letter before.
    private static bool IsClosing(char letter) => "、。，．！？：；）」』】%,.!?:;)".Contains(letter, StringComparison.Ordinal) || letter is 'ั' or 'ำ' or (>= 'ิ' and <= 'ฺ') or (>= '็' and <= '๎') or 'ะ' or 'า' or 'ๆ' or 'ー';

    private static List<List<Word>> Break(List<Word> words, float width)
    {
        var lines = new List<List<Word>> { new() };
        var length = 0f;
        foreach (var word in words)
        {
            if (width > 0 && length > 0 && length + word.Width - Trailing(word) > width + 0.5f)
            {
                lines.Add([]);
                length = 0;
            }
            lines[^1].Add(word);
            length += word.Width;
            if (!word.BreaksLine) continue;
            lines.Add([]);
            length = 0;
        }
        return lines;
    }

    private static float Trailing(Word word) => (word.Text.Length - word.Text.TrimEnd().Length) * word.Size * 0.26f;

    private static float Length(List<Word> line) => line.Count == 0 ? 0 : line.Sum(w => w.Width) - Trailing(line[^1]);

    private void Place(List<Word> line, float x, float baseline)
    {
        foreach (var word in line)
        {
            Letters = Math.Max(Letters, word.Start + word.Text.Length);
            if (word.Text.Length == 0) continue;
            var font = word.Face.At(word.Size);
            var shaped = word.Face.Shape(word.Text, font);
            runs.Add(new Run(font, [.. shaped.Codepoints.Select(c => (ushort)c)],
                [.. shaped.Points.Select(p => new SKPoint(p.X + x, p.Y + baseline))], [.. shaped.Clusters.Select(c => (int)c + word.Start)], word.Color));
            x += word.Width;
        }
    }
}
