using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Zestova.Engine.Text;

/// <summary>The shapes that stand for a piece of text, and where each lies.</summary>
internal sealed class Glyphs
{
    public static readonly Glyphs None = new();

    private static readonly SKTextBlobBuilder builder = new();
    private readonly SKFont? font;
    private SKTextBlob? blob;

    public Glyphs(string text, SKFont font, SKShaper.Result shaped)
    {
        this.font = font;
        Length = text.Length;
        Width = shaped.Width;
        // A line may drop the spaces at its end.
        InkWidth = Width - ((text.Length - text.AsSpan().TrimEnd().Length) * font.Size * 0.26f);
        Ids = new ushort[shaped.Codepoints.Length];
        for (var i = 0; i < Ids.Length; i++) Ids[i] = (ushort)shaped.Codepoints[i];
        Points = shaped.Points;
        Letters = Ascii.IsValid(text) ? shaped.Clusters : Counted(text, shaped.Clusters);
    }

    private Glyphs() => (Ids, Points, Letters) = ([], [], []);

    private Glyphs(Glyphs whole, int start, int end)
    {
        var (from, to) = (whole.Gap(start), whole.Gap(end));
        if (from > to) (from, to) = (to, from);
        var left = whole.LeftOf(from);
        font = whole.font;
        Length = end - start;
        Width = whole.LeftOf(to) - left;
        InkWidth = end == whole.Length ? Width - whole.Width + whole.InkWidth : Width;
        Ids = whole.Ids[from..to];
        Points = Array.ConvertAll(whole.Points[from..to], point => new SKPoint(point.X - left, point.Y));
        Letters = Array.ConvertAll(whole.Letters[from..to], letter => letter - (uint)start);
    }

    /// <summary>How many characters they stand for.</summary>
    public int Length { get; }

    public ushort[] Ids { get; }

    public SKPoint[] Points { get; }

    /// <summary>Which letter of the text each belongs to.</summary>
    public uint[] Letters { get; }

    public float Width { get; }

    /// <summary>Without the spaces at the end.</summary>
    public float InkWidth { get; }

    /// <summary>How high they stand above the foot of the letters.</summary>
    public float Rise
    {
        get
        {
            if (font is null || Ids.Length == 0) return 0;
            font.GetGlyphWidths(Ids, out var bounds);
            return bounds.Zip(Points, static (ink, point) => -ink.Top - point.Y).Max();
        }
    }

    /// <summary>Whether a shape begins with this letter: some stand for several.</summary>
    public bool IsStart(int letter) => Letters.Contains((uint)letter);

    /// <summary>The shapes of some of the letters, as they are among the others.</summary>
    public Glyphs Part(int start, int end) => new(this, start, end);

    // How many shapes are to the left of the gap before a letter. What is read from the right begins with the last ones.
    private int Gap(int letter)
    {
        var isToLeft = Letters[0] > Letters[^1];
        if (letter == 0 || letter == Length) return letter == 0 == isToLeft ? Ids.Length : 0;
        return isToLeft ? Array.LastIndexOf(Letters, (uint)letter) + 1 : Array.IndexOf(Letters, (uint)letter);
    }

    private float LeftOf(int shape) => shape == 0 ? 0 : shape == Ids.Length ? Width : Points[shape].X;

    // The shaper counts the bytes of UTF-8.
    private static uint[] Counted(string text, uint[] bytes)
    {
        var all = Encoding.UTF8.GetBytes(text);
        return Array.ConvertAll(bytes, before => (uint)Encoding.UTF8.GetCharCount(all, 0, (int)before));
    }

    /// <summary>All of them as the library draws them fastest; made once.</summary>
    public SKTextBlob? Blob()
    {
        if (blob is not null || font is null || Ids.Length == 0) return blob;
        lock (builder)
        {
            builder.AddPositionedRun(Ids, font, Points);
            return blob = builder.Build();
        }
    }
}
