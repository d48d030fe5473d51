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

    /// <summary>How many characters they stand for.</summary>
    public int Length { get; }

    public ushort[] Ids { get; }

    public SKPoint[] Points { get; }

    /// <summary>Which letter of the text each belongs to.</summary>
    public uint[] Letters { get; }

    public float Width { get; }

    /// <summary>Without the spaces at the end.</summary>
    public float InkWidth { get; }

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
