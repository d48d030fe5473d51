using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>A picture from outside the content, PNG or JPEG, such as another player's face. It fills its box; what stands over is cut off.</summary>
public sealed class Photo : Sprite
{
    // A small file may hold a picture that fills the memory.
    private const int Widest = 4096;

    private SKImage? photo;

    public Photo(float width, float height) : base("Photo") => Size = new Vector2(width, height);

    protected internal override bool HasLook => base.HasLook && photo is not null;

    /// <summary>Shows it, if it is a picture at all, and no huge one.</summary>
    public bool Show(byte[] bytes)
    {
        if (SKImage.FromEncodedData(bytes) is not { Width: <= Widest, Height: <= Widest } read) return false;
        photo?.Dispose();
        photo = read;
        Renew();
        return true;
    }

    protected override SKImage Render(SKSizeI pixels, float scale, bool isGrey) => Raster.Draw(
        pixels.Width, pixels.Height, (photo!, pixels, isGrey), static (canvas, what) =>
        {
            var (photo, pixels, isGrey) = what;
            using var paint = new SKPaint { ColorFilter = Pictures.Filter(isGrey) };
            var size = MathF.Max(pixels.Width / (float)photo.Width, pixels.Height / (float)photo.Height);
            var (width, height) = (photo.Width * size, photo.Height * size);
            canvas.DrawImage(
                photo, SKRect.Create((pixels.Width - width) / 2, (pixels.Height - height) / 2, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        });

    protected override void OnEnded()
    {
        base.OnEnded();
        photo?.Dispose();
        photo = null;
    }
}
