using System.Collections.Concurrent;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>Tells whether a finger hits what a picture shows, or the air around it.</summary>
public static class Silhouette
{
    // An eighth of the size is as exact as a finger.
    private const float Scale = 1 / 8f;
    private const byte Solid = 90;

    private static readonly ConcurrentDictionary<string, SKBitmap> shapes = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="point">Counted from the picture's middle, in its own units, y up.</param>
    public static bool Covers(string picture, Vector2 point)
    {
        var shape = shapes.GetOrAdd(picture, Draw);
        var at = ((point * new Vector2(1, -1)) + (Pictures.Size(picture) / 2)) * Scale;
        return at.X >= 0 && at.Y >= 0 && at.X < shape.Width && at.Y < shape.Height && shape.GetPixel((int)at.X, (int)at.Y).Alpha > Solid;
    }

    private static SKBitmap Draw(string picture)
    {
        var size = Pictures.Size(picture) * Scale;
        var shape = new SKBitmap(new SKImageInfo(Math.Max(1, (int)MathF.Ceiling(size.X)), Math.Max(1, (int)MathF.Ceiling(size.Y)), SKColorType.Alpha8, SKAlphaType.Premul));
        shape.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(shape);
        canvas.Scale(Scale);
        if (Pictures.Source(picture) is { } source) canvas.DrawPicture(source);
        return shape;
    }
}
