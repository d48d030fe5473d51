using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>
/// A node whose look is kept as pixels of the exact size it has on the screen. While it grows or shrinks, the last pixels
/// are stretched; when it has settled they are made anew, those of large pictures on another thread, so that no frame waits for them.
/// </summary>
public abstract class Sprite(string? name) : Node(name)
{
    private const float DialSteps = 120;

    // Seconds after which something no longer grows or shrinks.
    private const double Rest = 0.06;

    private static readonly SKPathBuilder builder = new();

    // The pixels as they were last drawn; null where the look has changed since.
    private SKImage? image;
    private SKImage? solidOf;
    private SKRectI solid;
    private SKPath? pie;
    private (float Fill, SKRect Box) pieOf;
    private SKSizeI asked;
    private Vector2 askedScale;
    private bool isGreyNow;
    private bool isRough;
    private double grew;
    private float fill = 1;
    private Fill fillFrom;

    /// <summary>How much of the look is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get => fill;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (fill == value) return;
            // A step that nobody sees is not drawn: half a unit of a bar, three degrees of a dial.
            var steps = fillFrom == Fill.Clock ? DialSteps : 2 * Width;
            if ((int)(fill * steps) != (int)(value * steps) || value is 0 or 1) Redraw();
            fill = value;
        }
    }

    /// <summary>Where the fill begins.</summary>
    public Fill FillFrom
    {
        get => fillFrom;
        set
        {
            fillFrom = value;
            Redraw();
        }
    }

    /// <summary>Without sharp edges, like light: when it grows, its pixels are stretched. To make large ones anew would take longer than a frame.</summary>
    public bool IsSoft { get; init; }

    protected internal override bool HasLook => fill > 0;

    /// <summary>Makes the look of this many pixels, at this many pixels per unit.</summary>
    protected abstract SKImage Render(SKSizeI pixels, float scale, bool isGrey);

    /// <summary>Whether pixels, once made, serve all that look the same, at any later time.</summary>
    protected virtual bool IsShared => false;

    /// <summary>Whether these pixels were made before.</summary>
    protected virtual bool Has(SKSizeI pixels, bool isGrey) => false;

    /// <summary>Begins to make them on another thread, where they are shared.</summary>
    protected virtual void RenderSoon(SKSizeI pixels, float scale, bool isGrey) { }

    /// <summary>Throws the kept pixels away: the look itself has changed.</summary>
    protected void Renew()
    {
        image = null;
        Redraw();
    }

    /// <summary>Many a screen is still known to somebody when it has gone; its pixels are not.</summary>
    protected override void OnEnded()
    {
        image = solidOf = null;
        pie?.Dispose();
        pie = null;
    }

    protected internal override void Draw(Painter painter)
    {
        var (topLeft, size) = Box;
        if (!painter.IsAgain) Prepare(painter, size);
        if (image is null) return;
        if (fill >= 1)
        {
            painter.Image(image, topLeft, size);
            return;
        }
        painter.Canvas.Save();
        Clip(painter, topLeft, size);
        painter.Image(image, topLeft, size);
        painter.Canvas.Restore();
    }

    internal override bool StaysPut(in Matrix3x2 before, in Matrix3x2 now)
    {
        if (before == now) return !isRough || IsGrowing;
        if (image is null || fill < 1 || before.M11 != now.M11 || before.M22 != now.M22) return false;
        var (topLeft, size) = Box;
        return Painter.Copied(image, before, topLeft, size) is { IsEmpty: false } place && place == Painter.Copied(image, now, topLeft, size);
    }

    internal override SKRectI Covered(in Matrix3x2 matrix, bool isGrey)
    {
        if (image is null || isGreyNow != isGrey || fill < 1 || Bleed > 0) return SKRectI.Empty;
        var place = Painter.Copied(image, matrix, Box.TopLeft, Size);
        // Otherwise it is about to be made anew.
        if (place.Size != Pixels(Size * new Vector2(matrix.M11, -matrix.M22))) return SKRectI.Empty;
        if (solidOf != image) (solidOf, solid) = (image, Raster.Solid(image));
        return SKRectI.Create(place.Left + solid.Left, place.Top + solid.Top, solid.Width, solid.Height);
    }

    // What its pixels cover, counted from the pivot.
    private (Vector2 TopLeft, Vector2 Size) Box => (new Vector2((-Pivot.X * Width) - Bleed, ((1 - Pivot.Y) * Height) + Bleed), Size + new Vector2(2 * Bleed));

    // A text is written anew only when it rests; pictures are kept in many sizes.
    private bool IsGrowing => !IsShared && App.Clock.Real - grew < Rest;

    private void Prepare(Painter painter, Vector2 size)
    {
        // Of something very large, fewer pixels are stretched.
        var shrink = Raster.Shrink(size * painter.Scale);
        var (wanted, scale) = (Pixels(size * painter.Scale * shrink), painter.Scale.Y * shrink);
        if (isGreyNow != painter.IsGrey) (isGreyNow, image) = (painter.IsGrey, null);
        var now = image is null ? SKSizeI.Empty : new SKSizeI(image.Width, image.Height);
        // The few pixels of something that pops out of nothing would become a block of one colour.
        if (now.Width * 2 < wanted.Width && now.Width < Natural(size, painter.ViewScale).Pixels.Width) (image, now) = (null, SKSizeI.Empty);
        var isScaled = askedScale != painter.Scale;
        var step = new SpritePixels(now, wanted)
        {
            Before = asked,
            IsScaled = isScaled,
            IsGrowing = IsGrowing,
            IsSoft = IsSoft,
            IsShared = IsShared,
            AreThere = now != wanted && Has(wanted, isGreyNow),
        }.Next;
        isRough = false;
        if (step == PixelStep.Keep) return;
        if (isScaled) grew = App.Clock.Real;
        (asked, askedScale) = (wanted, painter.Scale);
        if (step == PixelStep.Make)
        {
            image = Render(wanted, scale, isGreyNow);
            return;
        }
        if (step == PixelStep.Order) RenderSoon(wanted, scale, isGreyNow);
        if (image is null)
        {
            (now, scale) = Natural(size, painter.ViewScale);
            image = Render(now, scale, isGreyNow);
        }
        // Not exact yet: it is looked at again.
        isRough = now != wanted;
    }

    // As large as it is where nothing around it grows or shrinks.
    internal static (SKSizeI Pixels, float Scale) Natural(Vector2 size, float scale)
    {
        scale *= Raster.Shrink(size * scale);
        return (Pixels(size * scale), scale);
    }

    internal static SKSizeI Pixels(Vector2 size) => new(Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));

    private void Clip(Painter painter, Vector2 topLeft, Vector2 size)
    {
        painter.EnterUnits();
        var box = new SKRect(topLeft.X, -topLeft.Y, topLeft.X + size.X, -topLeft.Y + size.Y);
        if (fillFrom == Fill.Clock) painter.Canvas.ClipPath(Pie(box));
        else painter.Canvas.ClipRect(box with { Right = box.Left + (size.X * fill) });
        painter.LeaveUnits();
    }

    // Kept while the dial stands still: what moves before it draws it anew on every frame.
    private SKPath Pie(SKRect box)
    {
        var part = (int)(fill * DialSteps) / DialSteps;
        if (pie is not null && pieOf == (part, box)) return pie;
        pie?.Dispose();
        pieOf = (part, box);
        builder.MoveTo(box.MidX, box.MidY);
        builder.ArcTo(new SKRect(box.MidX - box.Width, box.MidY - box.Height, box.MidX + box.Width, box.MidY + box.Height), -90, 360 * part, false);
        builder.Close();
        return pie = builder.Detach();
    }
}

/// <summary>Where the fill of a bar or dial begins.</summary>
public enum Fill { Left, Clock }
