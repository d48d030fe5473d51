using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What a node draws with. The canvas is in pixels; <see cref="Matrix"/> leads there from the node's own units, y up.</summary>
public sealed class Painter
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    // While a large picture grows, nobody sees its single pixels; smoothing them takes the processor longer than all the rest.
    private const int Large = 256 * 256;

    // What lies under the mouse looks the same again and again: its brighter pixels are made once, which takes the processor longer than to draw them all.
    private static readonly ConditionalWeakTable<SKImage, SKImage> lit = [];

    // The library's first paint looks through all fonts of the computer: the first picture on the screen must not wait for that.
    private SKPaint? paint;
    private float larger = 1;
    private bool isLit;

    public SKCanvas Canvas { get; internal set; } = null!;

    public Matrix3x2 Matrix { get; private set; }

    public float Opacity { get; private set; }

    public bool IsGrey { get; private set; }

    /// <summary>The same node was drawn in this frame before, in another place that changed: it must look as it did there.</summary>
    internal bool IsAgain { get; set; }

    /// <summary>Pixels per canvas unit, before the node's own scale.</summary>
    public float ViewScale => App.Stage.View.Scale;

    /// <summary>All pixels there are.</summary>
    internal SKRectI Window => new(0, 0, App.Stage.View.PixelWidth, App.Stage.View.PixelHeight);

    /// <summary>Pixels per unit of the node, each way.</summary>
    public Vector2 Scale { get; private set; }

    /// <param name="larger">How much larger than usual it is drawn for a moment: its pixels are stretched, not made anew.</param>
    /// <param name="isLit">Whether its colours are brighter.</param>
    internal void Set(in Matrix3x2 matrix, float opacity, bool isGrey, float larger = 1, bool isLit = false)
    {
        this.larger = larger;
        this.isLit = isLit;
        Opacity = opacity;
        IsGrey = isGrey;
        Turn(matrix);
    }

    /// <summary>Goes on with another matrix.</summary>
    internal void Turn(in Matrix3x2 matrix)
    {
        Matrix = matrix;
        Scale = (matrix.M12 == 0
            ? new Vector2(MathF.Abs(matrix.M11), MathF.Abs(matrix.M22))
            : new Vector2(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length())) / larger;
    }

    /// <summary>A paint of this colour at the node's opacity; valid until the next call.</summary>
    public SKPaint Paint(SKColor color)
    {
        paint ??= new SKPaint { IsAntialias = true };
        paint.Color = color.WithAlpha((byte)(color.Alpha * Opacity));
        return paint;
    }

    /// <summary>Draws an image into a rectangle of the node: its top left corner and size in units. One of the exact size is copied, which is fast.</summary>
    public void Image(SKImage image, Vector2 topLeft, Vector2 size)
    {
        if (isLit) image = lit.GetValue(image, static image => Raster.Draw(image.Width, image.Height, image, DrawLit));
        var color = Opacity >= 0.998f ? null : Paint(SKColors.White);
        if (Copied(image, Matrix, topLeft, size) is { IsEmpty: false } place)
        {
            Canvas.DrawImage(image, place.Left, place.Top, SKSamplingOptions.Default, color);
            return;
        }
        if (IsUpright(Matrix))
        {
            var at = Vector2.Transform(topLeft, Matrix);
            var end = at + (size * Scale * larger);
            Canvas.DrawImage(
                image, new SKRect(at.X, at.Y, end.X, end.Y),
                !App.Stage.View.HasCard && larger == 1 && image.Width * image.Height > Large ? SKSamplingOptions.Default : Smooth,
                color);
            return;
        }
        EnterUnits();
        // By a hair: with one corner exactly above another one, graphics cards get the image in two halves that don't meet.
        if (IsOnCorner(size)) Canvas.RotateRadians(0.0005f);
        Canvas.DrawImage(image, new SKRect(topLeft.X, -topLeft.Y, topLeft.X + size.X, -topLeft.Y + size.Y), Smooth, color);
        LeaveUnits();
    }

    /// <summary>Sets the canvas to the node's units, y down as in pictures; call <see cref="LeaveUnits"/> after drawing.</summary>
    public void EnterUnits()
    {
        Canvas.SetMatrix(ToSkia(Matrix));
        Canvas.Scale(1, -1);
    }

    public void LeaveUnits() => Canvas.ResetMatrix();

    /// <summary>The pixels that an image is copied to in a rectangle of a node; none where it has to be stretched or turned.</summary>
    internal static SKRectI Copied(SKImage image, in Matrix3x2 matrix, Vector2 topLeft, Vector2 size)
    {
        if (!IsUpright(matrix)
            || MathF.Abs((size.X * matrix.M11) - image.Width) >= 1
            || MathF.Abs((size.Y * -matrix.M22) - image.Height) >= 1)
        {
            return SKRectI.Empty;
        }
        var at = Vector2.Transform(topLeft, matrix);
        return SKRectI.Create((int)MathF.Round(at.X), (int)MathF.Round(at.Y), image.Width, image.Height);
    }

    /// <summary>Begins what consists of parts that lie over each other: it fades and lights up as a whole, or those behind would shine through.</summary>
    /// <param name="place">What they cover, in pixels.</param>
    /// <returns>Whether the canvas is to be restored after them.</returns>
    internal bool Join(SKRect place)
    {
        if (Opacity >= 0.998f && !isLit) return false;
        using var filter = isLit ? Brighter() : null;
        var whole = Paint(SKColors.White);
        whole.ColorFilter = filter;
        Canvas.SaveLayer(place, whole);
        whole.ColorFilter = null;
        return true;
    }

    private static SKColorFilter Brighter()
    {
        const float brighter = 1.1f;
        return SKColorFilter.CreateColorMatrix([brighter, 0, 0, 0, 0, 0, brighter, 0, 0, 0, 0, 0, brighter, 0, 0, 0, 0, 0, 1, 0]);
    }

    private static void DrawLit(SKCanvas canvas, SKImage image)
    {
        using var filter = Brighter();
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
    }

    private bool IsOnCorner(Vector2 size)
    {
        var (across, down) = (MathF.Abs(Matrix.M11 * size.X), MathF.Abs(Matrix.M21 * size.Y));
        return MathF.Abs(across - down) < 0.0002f * across;
    }

    // Neither turned nor mirrored: pictures can be copied as they are.
    private static bool IsUpright(in Matrix3x2 matrix) => matrix is { M12: 0, M21: 0, M11: > 0, M22: < 0 };

    internal static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
