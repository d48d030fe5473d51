using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>Makes images by drawing. Each thread uses one sheet again and again: texts that count must leave no garbage behind.</summary>
internal static class Raster
{
    private const long MostUnseen = 64L << 20;

    private static long made;

    [ThreadStatic]
    private static SKBitmap? sheet;

    [ThreadStatic]
    private static SKCanvas? canvas;

    public static SKImage Draw<T>(int width, int height, T what, Action<SKCanvas, T> draw)
    {
        if (sheet is null || sheet.Width < width || sheet.Height < height)
        {
            var info = new SKImageInfo(Math.Max(width, sheet?.Width ?? 512), Math.Max(height, sheet?.Height ?? 512), SKColorType.Bgra8888, SKAlphaType.Premul);
            canvas?.Dispose();
            sheet?.Dispose();
            sheet = new SKBitmap(info);
            canvas = new SKCanvas(sheet);
        }
        canvas!.Save();
        canvas.ClipRect(new SKRect(0, 0, width, height));
        canvas.Clear();
        draw(canvas, what);
        canvas.RestoreToCount(1);
        canvas.ResetMatrix();
        Count(4L * width * height);
        return Cut(sheet, width, height);
    }

    // Row by row: a copy in one piece would be as wide as the sheet.
    private static unsafe SKImage Cut(SKBitmap sheet, int width, int height)
    {
        var row = width * 4;
        using var data = SKData.Create((long)row * height);
        for (var y = 0; y < height; y++)
        {
            new ReadOnlySpan<byte>((byte*)sheet.GetPixels() + ((long)y * sheet.RowBytes), row).CopyTo(new Span<byte>((byte*)data.Data + ((long)y * row), row));
        }
        return SKImage.FromPixels(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), data, row);
    }

    // Pixels lie outside the runtime's own memory. It sees only small handles, and a game that leaves next to no garbage
    // would keep dropped images for minutes: gigabytes of them.
    private static void Count(long bytes)
    {
        if (Interlocked.Add(ref made, bytes) < MostUnseen) return;
        made = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
