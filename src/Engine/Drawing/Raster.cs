using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>
/// Makes images by drawing. Each thread uses one sheet again and again: texts that count must leave no garbage behind.
/// What is too large for the sheet is drawn into pixels of its own.
/// </summary>
internal static class Raster
{
    private const long MostUnseen = 64L << 20;
    private const int SheetWidth = 1024, SheetHeight = 512;

    private static long made;

    [ThreadStatic]
    private static SKBitmap? sheet;

    [ThreadStatic]
    private static SKCanvas? canvas;

    public static SKImage Draw<T>(int width, int height, T what, Action<SKCanvas, T> draw)
    {
        Count(4L * width * height);
        var row = width * 4;
        using var data = SKData.Create((long)row * height);
        if (width > SheetWidth || height > SheetHeight)
        {
            using var own = SKSurface.Create(Info(width, height, SKAlphaType.Premul), data.Data, row);
            own.Canvas.Clear();
            draw(own.Canvas, what);
        }
        else
        {
            if (canvas is null) canvas = new SKCanvas(sheet = new SKBitmap(Info(SheetWidth, SheetHeight, SKAlphaType.Premul)));
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, width, height));
            canvas.Clear();
            draw(canvas, what);
            canvas.RestoreToCount(1);
            canvas.ResetMatrix();
            Cut(sheet!, data, row, height);
        }
        return SKImage.FromPixels(Info(width, height, IsSolid(data) ? SKAlphaType.Opaque : SKAlphaType.Premul), data, row);
    }

    private static SKImageInfo Info(int width, int height, SKAlphaType alpha) => new(width, height, SKColorType.Bgra8888, alpha);

    // Row by row: a copy in one piece would be as wide as the sheet.
    private static unsafe void Cut(SKBitmap sheet, SKData data, int row, int height)
    {
        for (var y = 0; y < height; y++)
        {
            new ReadOnlySpan<byte>((byte*)sheet.GetPixels() + ((long)y * sheet.RowBytes), row).CopyTo(new Span<byte>((byte*)data.Data + ((long)y * row), row));
        }
    }

    // Without holes it can be copied, which is much faster than blending it, and hides what lies behind it.
    private static unsafe bool IsSolid(SKData data) => !new ReadOnlySpan<uint>((void*)data.Data, (int)(data.Size / 4)).ContainsAnyExceptInRange(0xFF000000, 0xFFFFFFFF);

    // Pixels lie outside the runtime's own memory. It sees only small handles, and a game that leaves next to no garbage
    // would keep dropped images for minutes: gigabytes of them.
    private static void Count(long bytes)
    {
        if (Interlocked.Add(ref made, bytes) < MostUnseen) return;
        made = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
