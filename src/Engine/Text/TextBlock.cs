using SkiaSharp;
using static Zestova.Engine.Text.Splitter;

namespace Zestova.Engine.Text;

/// <summary>A text broken into lines and shaped: glyphs at their places, ready to draw. Never changes.</summary>
public sealed class TextBlock
{
    /// <summary>From a line's top to the foot of its letters, as a part of their size.</summary>
    private const float Ascent = 0.94f;

    private static readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly List<Word> words;
    private readonly SKPoint[] places;
    private readonly TextLook look;

    /// <param name="width">Lines are broken to fit; 0 is no limit.</param>
    /// <param name="align">0 left, 0.5 middle, 1 right.</param>
    /// <param name="isEven">Lines are about equally long, so that no word is left behind on the last one. Not for what is still being written.</param>
    public TextBlock(string text, TextLook look, float width = 0, float align = 0.5f, bool isEven = true)
    {
        this.look = look;
        var spans = Markup.Parse(text, look);
        words = Split(spans);
        foreach (var word in words) LongestWord = MathF.Max(LongestWord, word.Glyphs.InkWidth);
        CutsWords = width > 0 && LongestWord > width;
        if (CutsWords) words = Split(spans, anywhere: true);
        places = new SKPoint[words.Count];
        // First every line from the left, then each moved to its side.
        var room = isEven && width > 0 && !CutsWords ? Even(width) : width;
        // On a ribbon marks upon marks would touch its edge: Thai piles them higher than a line.
        var top = look.Curve == 0 ? 0 : words.Aggregate(0f, static (most, word) => MathF.Max(most, word.Glyphs.Rise - (word.Size * Ascent)));
        for (int start = 0, end; ; start = end)
        {
            end = Line(start, room, out var length, out var size);
            for (var i = start; i < end; i++) places[i].Y = top + (size * Ascent);
            TextWidth = MathF.Max(TextWidth, length);
            top += size * (end >= words.Count ? 1.2f : look.LineHeight);
            if (end >= words.Count) break;
        }
        Height = top;
        Width = MathF.Max(width, TextWidth);
        for (int start = 0, end; start < words.Count; start = end)
        {
            end = start + 1;
            while (end < words.Count && places[end].Y == places[start].Y) end++;
            var shift = (Width - places[end - 1].X - words[end - 1].Glyphs.InkWidth) * align;
            if (words.FindIndex(start, end - start, static word => word.Level > 0) >= 0) Reorder(start, end);
            for (var i = start; i < end; i++) places[i].X += shift;
        }
        Letters = words.Count == 0 ? 0 : words[^1].Start + words[^1].Glyphs.Length;
    }

    public float Width { get; }

    /// <summary>The longest line; more than the width asked for where a single word is longer.</summary>
    public float TextWidth { get; }

    public float Height { get; }

    /// <summary>The size of its letters where no mark asks for another.</summary>
    public float Size => look.Size;

    /// <summary>How long the longest word is, or the longest Japanese phrase.</summary>
    public float LongestWord { get; }

    /// <summary>It is longer than a line.</summary>
    public bool CutsWords { get; }

    /// <summary>How many letters there are, without marks.</summary>
    public int Letters { get; }

    /// <summary>Where the gap before a letter is: from the left, and the middle of its line from the top.</summary>
    public Vector2 Caret(int letter)
    {
        if (words.Count == 0) return new Vector2(0, look.Size * 0.6f);
        var last = Math.Max(0, words.FindLastIndex(word => word.Start < letter));
        var (word, place) = (words[last], places[last]);
        // Where writing goes to the left, the gap is at the left of the letter before it.
        var next = Array.FindIndex(word.Glyphs.Letters, one => word.Level % 2 == 1 ? one < letter - word.Start : one >= letter - word.Start);
        return new Vector2(place.X + (next < 0 ? word.Glyphs.Width : word.Glyphs.Points[next].X), place.Y - (word.Size * 0.34f));
    }

    /// <summary>Draws with the top left corner at the canvas's origin, y down.</summary>
    /// <param name="shown">Letters shown, the last three of them fading in; all where it is null.</param>
    public void Draw(SKCanvas canvas, float? shown = null)
    {
        lock (paint)
        {
            paint.Style = SKPaintStyle.Fill;
            if (look.Shadow != 0) Pass(canvas, look.Shadow, look.ShadowPlace.X, -look.ShadowPlace.Y, shown);
            if (look.Outline != 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = look.Rim * look.Size * 2;
                if (look.Drop > 0) Pass(canvas, look.Outline, 0, look.Drop, shown);
                Pass(canvas, look.Outline, 0, 0, shown);
                paint.Style = SKPaintStyle.Fill;
            }
            Pass(canvas, 0, 0, 0, shown);
        }
    }

    /// <summary>The narrowest width with as many lines.</summary>
    private float Even(float width)
    {
        var lines = Lines(width);
        if (lines == 1) return width;
        // A phrase may break, in Chinese and Thai nearly anywhere, but reads best whole: it stays so where that takes no further line.
        for (int start = 0, end; start < words.Count; start = end)
        {
            for (end = start + 1; end < words.Count && words[end].IsWithin; end++) { }
            if (end == start + 1) continue;
            var phrase = words.GetRange(start, end - start);
            for (var i = start + 1; i < end; i++) words[i] = words[i] with { IsBound = true };
            if (WidthFrom(start) <= width && Lines(width) <= lines) continue;
            for (var i = start; i < end; i++) words[i] = phrase[i - start];
        }
        for (var (low, high) = (width / 2, width); ;)
        {
            if (high - low < 4) return high;
            var middle = (low + high) / 2;
            if (Lines(middle) > lines) low = middle;
            else high = middle;
        }
    }

    /// <summary>Gives the words of a line their places from left to right where some of them are read the other way.</summary>
    private void Reorder(int start, int end)
    {
        Span<int> order = [.. Enumerable.Range(start, end - start)];
        Bidi.Order(order, word => words[word].Level);
        var x = places[start].X;
        foreach (var i in order)
        {
            var glyphs = words[i].Glyphs;
            // A blank at the line's end would now stand in its middle, or before its beginning.
            var blank = i == end - 1 ? glyphs.Width - glyphs.InkWidth : 0;
            places[i].X = x - (words[i].Level % 2 == 1 ? blank : 0);
            x += glyphs.Width - blank;
        }
    }

    private int Lines(float width)
    {
        var lines = 0;
        for (var start = 0; start < words.Count; lines++) start = Line(start, width, out _, out _);
        return lines;
    }

    private int Line(int start, float width, out float length, out float size)
    {
        length = 0;
        size = start < words.Count ? words[start].Size : look.Size;
        var x = 0f;
        for (var i = start; i < words.Count; i++)
        {
            if (width > 0 && x > 0 && !words[i].IsBound && x + WidthFrom(i) > width + 0.5f) return i;
            places[i].X = x;
            length = x + words[i].Glyphs.InkWidth;
            x += words[i].Glyphs.Width;
            size = MathF.Max(size, words[i].Size);
            if (words[i].BreaksLine) return i + 1;
        }
        return words.Count;
    }

    /// <summary>A word's width with the marks that cling to it.</summary>
    private float WidthFrom(int word)
    {
        var width = 0f;
        for (; word + 1 < words.Count && words[word + 1].IsBound; word++) width += words[word].Glyphs.Width;
        return width + words[word].Glyphs.InkWidth;
    }

    private void Pass(SKCanvas canvas, uint color, float x, float y, float? shown)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            var glyphs = word.Glyphs;
            var ink = new SKColor(color == 0 ? word.Color : color);
            if (shown is null && look.Curve == 0 && !Fonts.IsWithoutSystem)
            {
                paint.Color = ink;
                if (glyphs.Blob() is { } blob) canvas.DrawText(blob, places[i].X + x, places[i].Y + y, paint);
                continue;
            }
            for (var g = 0; g < glyphs.Ids.Length; g++)
            {
                var strength = shown is { } count ? Math.Clamp((count - word.Start - glyphs.Letters[g]) / 3, 0, 1) : 1;
                if (strength <= 0) continue;
                paint.Color = ink.WithAlpha((byte)(ink.Alpha * strength));
                DrawAlone(canvas, glyphs.Ids.AsSpan(g, 1), word, places[i] + glyphs.Points[g], x, y);
            }
        }
    }

    // Letters that fade in, lie on a curve or have to look the same on every computer are drawn one by one.
    private void DrawAlone(SKCanvas canvas, ReadOnlySpan<ushort> glyph, Word word, SKPoint place, float x, float y)
    {
        var font = word.Face.At(word.Size);
        var angle = 0f;
        if (look.Curve != 0)
        {
            // On a circle, as long as the straight line and highest in the middle. A letter's middle lies on it, not its left edge: both ends hang equally low.
            var half = font.MeasureText(glyph) / 2;
            angle = (((place.X + half) / Width) - 0.5f) * look.Curve * MathF.PI / 180;
            var radius = Width / (look.Curve * MathF.PI / 180);
            place = new SKPoint(
                (Width / 2) + (radius * MathF.Sin(angle)) - (half * MathF.Cos(angle)),
                place.Y + (radius * (1 - MathF.Cos(angle))) - (half * MathF.Sin(angle)));
        }
        if (Fonts.IsWithoutSystem)
        {
            // Each system fills letters in a way of its own, and some round the outlines of small ones.
            const float Large = 1000;
            using var outline = word.Face.At(Large).GetGlyphPath(glyph[0]);
            outline?.Transform(SKRotationScaleMatrix.Create(word.Size / Large, angle, place.X + x, place.Y + y, 0, 0).ToMatrix());
            if (outline is not null) canvas.DrawPath(outline, paint);
            return;
        }
        using var builder = new SKTextBlobBuilder();
        builder.AddRotationScaleRun(glyph, font, [SKRotationScaleMatrix.Create(1, angle, place.X, place.Y, 0, 0)]);
        using var blob = builder.Build();
        if (blob is not null) canvas.DrawText(blob, x, y, paint);
    }
}
