using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>
/// Darkens everything behind it but for a few places with soft edges. The places are kept as one small image, the rest is plain
/// colour, so that it costs next to nothing while it stands still.
/// </summary>
public sealed class Spotlight(uint color, float softness) : Node("Spotlight")
{
    // Beyond every window.
    private const float Far = 1 << 20;

    private SKImage? image;
    private SKRectI place;
    private SKRectI ground;
    private Matrix3x2 matrix;
    private Hole[] holes = [];

    /// <summary>A place that stays bright, in units of this node from its pivot; a large radius makes it round.</summary>
    public readonly record struct Hole(Vector2 Center, Vector2 Size, float Radius);

    public IReadOnlyList<Hole> Holes
    {
        get => holes;
        set
        {
            if (holes.AsSpan().SequenceEqual([.. value])) return;
            holes = [.. value];
            image = null;
            Redraw();
        }
    }

    protected internal override bool HasLook => true;

    protected override void OnEnded() => image = null;

    protected internal override void Draw(Painter painter)
    {
        if (image is null || matrix != painter.Matrix) Make(painter);
        var (canvas, paint) = (painter.Canvas, painter.Paint(new SKColor(color)));
        // All edges lie on whole pixels: no seam shows.
        canvas.DrawRect(new SKRectI(ground.Left, ground.Top, ground.Right, place.Top), paint);
        canvas.DrawRect(new SKRectI(ground.Left, place.Bottom, ground.Right, ground.Bottom), paint);
        canvas.DrawRect(new SKRectI(ground.Left, place.Top, place.Left, place.Bottom), paint);
        canvas.DrawRect(new SKRectI(place.Right, place.Top, ground.Right, place.Bottom), paint);
        if (image is not null) canvas.DrawImage(image, place.Left, place.Top, SKSamplingOptions.Default, painter.Paint(SKColors.White));
    }

    private void Make(Painter painter)
    {
        matrix = painter.Matrix;
        image = null;
        var corner = -Pivot * Size;
        ground = SKRectI.Intersect(Pixels(corner, corner + Size), painter.Window);
        place = new SKRectI(ground.Left, ground.Bottom, ground.Left, ground.Bottom);
        if (holes.Length == 0) return;
        var around = new Vector2(softness * 1.6f);
        var all = holes.Select(hole => Pixels(hole.Center - (hole.Size / 2) - around, hole.Center + (hole.Size / 2) + around)).Aggregate(SKRectI.Union);
        if (!all.IntersectsWith(ground)) return;
        place = SKRectI.Intersect(all, ground);
        image = Raster.Draw(place.Width, place.Height, this, static (canvas, light) => light.Cut(canvas));
    }

    private void Cut(SKCanvas canvas)
    {
        canvas.DrawColor(new SKColor(color));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness * matrix.M11 / 2);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut, MaskFilter = blur, IsAntialias = true };
        foreach (var hole in holes)
        {
            var box = Pixels(hole.Center - (hole.Size / 2), hole.Center + (hole.Size / 2));
            box.Offset(-place.Left, -place.Top);
            canvas.DrawRoundRect(box, hole.Radius * matrix.M11, hole.Radius * matrix.M11, paint);
        }
    }

    private SKRectI Pixels(Vector2 low, Vector2 high)
    {
        var (a, b) = (Vector2.Transform(low, matrix), Vector2.Transform(high, matrix));
        return new SKRectI(Whole(a.X), Whole(b.Y), Whole(b.X), Whole(a.Y));

        static int Whole(float pixel) => (int)MathF.Round(Math.Clamp(pixel, -Far, Far));
    }
}
