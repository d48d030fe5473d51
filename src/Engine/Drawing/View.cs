namespace Zestova.Engine.Drawing;

/// <summary>
/// How the canvas lies in a picture or window of so many pixels: scaled by height; a wider one shows more at the sides,
/// up to 2.17 : 1, a narrower one shrinks the whole. What is left over belongs to <see cref="Surround"/>.
/// </summary>
/// <param name="HasCard">Whether a graphics card draws, each frame whole. Elsewhere the processor does, and only what changed.</param>
public readonly record struct View(int PixelWidth, int PixelHeight, bool HasCard = false)
{
    private const float CanvasWidth = 1280;
    private const float CanvasHeight = 720;

    // As wide as the pictures that fill it.
    private const float Widest = 1560;

    /// <summary>Pixels per canvas unit.</summary>
    public float Scale => MathF.Min(PixelHeight / CanvasHeight, PixelWidth / CanvasWidth);

    /// <summary>The canvas that fits, in units.</summary>
    public Vector2 Canvas => new(MathF.Min(MathF.Max(PixelWidth / Scale, CanvasWidth), Widest), CanvasHeight);

    /// <summary>From canvas units, y up, to pixels.</summary>
    public Matrix3x2 ToPixels => new(Scale, 0, 0, -Scale, PixelWidth / 2f, PixelHeight / 2f);

    public Vector2 ToCanvas(Vector2 pixel) => new((pixel.X - (PixelWidth / 2f)) / Scale, ((PixelHeight / 2f) - pixel.Y) / Scale);
}
