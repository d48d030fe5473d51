using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>
/// Makes images by drawing, on a few sheets that are used again and again: texts that count must leave no garbage behind.
/// What is too large for a sheet is drawn into pixels of its own.
/// </summary>
internal static class Raster
{
    private const long MostUnseen = 32L << 20;
    private const float MostPixels = 6144 * 4096, LongestSide = 16384;
    private const int SheetWidth = 1024, SheetHeight = 512;
    private const uint Opaque = 0xFF000000;

    // A loading screen's many threads need more sheets than the game has use for afterwards.
    private const int MostSheets = 2;

    private static readonly Stack<Sheet> sheets = new(MostSheets);
    private static long made;

    /// <summary>How much smaller than it is shown something is to be drawn: 1, but for what would have too many pixels.</summary>
    public static float Shrink(Vector2 pixels) =>
        MathF.Min(1, MathF.Min(LongestSide / MathF.Max(pixels.X, pixels.Y), MathF.Sqrt(MostPixels / (pixels.X * pixels.Y))));

    /// <summary>Never less than one pixel each way.</summary>
    public static SKImage Draw<T>(int width, int height, T what, Action<SKCanvas, T> draw)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        Count(4L * width * height);
        var row = width * 4;
        using var data = SKData.Create((long)row * height);
        if (width > SheetWidth || height > SheetHeight)
        {
            using var own = SKSurface.Create(Info(width, height, SKAlphaType.Premul), data.Data, row);
            DrawWhole(own.Canvas, what, draw);
        }
        else
        {
            var sheet = TakeSheet();
            var canvas = sheet.Canvas;
            canvas.Save();
            try
            {
                canvas.ClipRect(new SKRect(0, 0, width, height));
                DrawWhole(canvas, what, draw);
                Cut(sheet.Pixels, data, row, height);
            }
            finally
            {
                // Whoever fails must not spoil the next one's drawing.
                canvas.RestoreToCount(1);
                canvas.ResetMatrix();
                PutBack(sheet);
            }
        }
        // Without holes it can be copied, which is much faster than blending it.
        return SKImage.FromPixels(Info(width, height, IsSolid(Pixels(data.Data, width * height)) ? SKAlphaType.Opaque : SKAlphaType.Premul), data, row);
    }

    /// <summary>A rectangle without holes around the middle of an image, or nothing.</summary>
    public static SKRectI Solid(SKImage image)
    {
        var (width, height) = (image.Width, image.Height);
        if (image.AlphaType == SKAlphaType.Opaque) return new SKRectI(0, 0, width, height);
        using var pixels = image.PeekPixels();
        var middle = Row(height / 2);
        var left = middle[..(width / 2)].LastIndexOfAnyExceptInRange(Opaque, uint.MaxValue) + 1;
        var right = middle[(width / 2)..].IndexOfAnyExceptInRange(Opaque, uint.MaxValue) is >= 0 and var hole ? (width / 2) + hole : width;
        if (left >= right) return SKRectI.Empty;
        var (top, bottom) = (height / 2, height / 2);
        while (top > 0 && IsSolid(Row(top - 1)[left..right])) top--;
        while (bottom < height && IsSolid(Row(bottom)[left..right])) bottom++;
        return new SKRectI(left, top, right, bottom);

        ReadOnlySpan<uint> Row(int y) => Pixels(pixels.GetPixels(0, y), width);
    }

    private static void DrawWhole<T>(SKCanvas canvas, T what, Action<SKCanvas, T> draw)
    {
        canvas.Clear();
        draw(canvas, what);
        // A layer that is still open isn't in the pixels yet.
        canvas.RestoreToCount(1);
    }

    private static Sheet TakeSheet()
    {
        lock (sheets)
        {
            if (sheets.TryPop(out var sheet)) return sheet;
        }
        return new Sheet();
    }

    private static void PutBack(Sheet sheet)
    {
        lock (sheets)
        {
            if (sheets.Count < MostSheets)
            {
                sheets.Push(sheet);
                return;
            }
        }
        sheet.Canvas.Dispose();
        sheet.Pixels.Dispose();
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

    private static unsafe ReadOnlySpan<uint> Pixels(nint first, int count) => new((void*)first, count);

    private static bool IsSolid(ReadOnlySpan<uint> pixels) => !pixels.ContainsAnyExceptInRange(Opaque, uint.MaxValue);

    /// <summary>So much is no longer kept: it brings the next collection nearer.</summary>
    public static void Dropped(long bytes) => Interlocked.Add(ref made, bytes);

    // Pixels lie outside the runtime's own memory. It sees only small handles, and a game that leaves next to no garbage
    // would keep dropped images for minutes: gigabytes of them. Told of them by GC.AddMemoryPressure, it still collects later: a tenth more lay about.
    private static void Count(long bytes)
    {
        if (Interlocked.Add(ref made, bytes) < MostUnseen) return;
        made = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    private sealed class Sheet
    {
        public Sheet() => Canvas = new SKCanvas(Pixels);

        public SKBitmap Pixels { get; } = new(Info(SheetWidth, SheetHeight, SKAlphaType.Premul));

        public SKCanvas Canvas { get; }
    }
}
