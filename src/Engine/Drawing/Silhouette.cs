using System.Collections.Concurrent;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What of a picture is seen: a finger hits that, not the air around it. A gap within it is hit, too, as between the posts of an arch.</summary>
public static class Silhouette
{
    // An eighth of the size is as exact as a finger.
    private const float Scale = 1 / 8f;
    private const byte Solid = 90;

    // From where to where each row is solid.
    private static ConcurrentDictionary<string, (int First, int Last)[]> shapes = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="point">Counted from the picture's middle, in its own units, y up.</param>
    public static bool Covers(string picture, Vector2 point)
    {
        var shape = shapes.GetOrAdd(picture, Draw);
        var at = ((point * new Vector2(1, -1)) + (Pictures.Size(picture) / 2)) * Scale;
        return at.Y >= 0 && at.Y < shape.Length && at.X >= shape[(int)at.Y].First && at.X < shape[(int)at.Y].Last + 1;
    }

    /// <summary>How far above their own middle lies the middle of what pictures on top of each other show, in their units.</summary>
    public static float Middle(IEnumerable<string> pictures)
    {
        var (top, bottom) = (float.MinValue, float.MaxValue);
        foreach (var picture in pictures)
        {
            var (shape, half) = (shapes.GetOrAdd(picture, Draw), Pictures.Size(picture).Y / 2);
            var first = Array.FindIndex(shape, static row => row.Last >= row.First);
            if (first < 0) continue;
            top = MathF.Max(top, half - (first / Scale));
            bottom = MathF.Min(bottom, half - ((Array.FindLastIndex(shape, static row => row.Last >= row.First) + 1) / Scale));
        }
        return top < bottom ? 0 : (top + bottom) / 2;
    }

    /// <summary>The pictures have changed. What a thread is still drawing of the former ones stays with those.</summary>
    internal static void Forget() => shapes = new(StringComparer.OrdinalIgnoreCase);

    private static (int First, int Last)[] Draw(string picture)
    {
        var size = Pictures.Size(picture) * Scale;
        using var shape = new SKBitmap(new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(size.X)), Math.Max(1, (int)MathF.Ceiling(size.Y)),
            SKColorType.Alpha8, SKAlphaType.Premul));
        shape.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(shape);
        canvas.Scale(Scale);
        if (Pictures.Source(picture) is { } source) canvas.DrawPicture(source);
        return [.. Enumerable.Range(0, shape.Height).Select(y =>
        {
            var solid = Enumerable.Range(0, shape.Width).Where(x => shape.GetPixel(x, y).Alpha > Solid).ToArray();
            return solid.Length == 0 ? (1, -1) : (solid[0], solid[^1]);
        })];
    }
}
