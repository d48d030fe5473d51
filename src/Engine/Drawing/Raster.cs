using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>Makes images by drawing. Each thread uses one sheet again and again: texts that count must leave no garbage behind.</summary>
internal static class Raster
{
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
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), sheet.GetPixels(), sheet.RowBytes);
    }
}
