using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What a window of another shape shows beside the game: a quiet pattern, and the game's edge with its shade.</summary>
internal static class Surround
{
    private const string Pattern = "ui/edge-pattern";
    private const float Tile = 240, Line = 5, Shade = 30;
    private static readonly SKColor ground = new(0x2B, 0x17, 0x0C), line = new(0xB0, 0x6F, 0x37), shade = new(0x1C, 0x0D, 0x06, 0x99);

    /// <param name="window">All pixels there are.</param>
    /// <param name="game">Those of the game, which covers the middle.</param>
    public static void Draw(SKCanvas canvas, SKRectI window, SKRectI game, float scale)
    {
        using var paint = new SKPaint { Color = ground };
        if (Pictures.Exists(Pattern))
        {
            var size = (int)MathF.Round(Tile * scale);
            var tile = Pictures.Render(Pattern, new SKSizeI(size, size), scale);
            paint.Shader = tile.ToShader(
                SKShaderTileMode.Repeat, SKShaderTileMode.Repeat,
                SKMatrix.CreateTranslation((window.Width - size) / 2, (window.Height - size) / 2));
        }
        canvas.DrawRect(window, paint);
        // The same at each side that has room, turned.
        if (game.Left > 0) Edge(canvas, SKMatrix.CreateTranslation(game.Left, 0), window.Height, scale);
        if (game.Right < window.Right) Edge(canvas, SKMatrix.CreateScale(-1, 1).PostConcat(SKMatrix.CreateTranslation(game.Right, 0)), window.Height, scale);
        if (game.Top > 0) Edge(canvas, new SKMatrix(0, 1, 0, 1, 0, game.Top, 0, 0, 1), window.Width, scale);
        if (game.Bottom < window.Bottom) Edge(canvas, new SKMatrix(0, 1, 0, -1, 0, game.Bottom, 0, 0, 1), window.Width, scale);
    }

    // As at the left side, where the game begins at 0.
    private static void Edge(SKCanvas canvas, SKMatrix place, float length, float scale)
    {
        var (end, far) = (-MathF.Round(Line * scale), -MathF.Round((Line + Shade) * scale));
        canvas.SetMatrix(place);
        using var paint = new SKPaint { Color = line };
        canvas.DrawRect(new SKRect(end, 0, 0, length), paint);
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(end, 0), new SKPoint(far, 0), [shade, shade.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawRect(new SKRect(far, 0, end, length), paint);
        canvas.ResetMatrix();
    }
}
