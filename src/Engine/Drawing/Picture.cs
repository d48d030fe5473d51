using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>A still picture of the content ("ui/panel"). Without a size it has its own; larger ones stretch and keep their corners, if they can.</summary>
public sealed class Picture : Sprite
{
    private string picture;
    private uint tint = Pictures.NoTint;

    public Picture(string picture, float width = 0, float height = 0) : base(System.IO.Path.GetFileName(picture))
    {
        this.picture = picture;
        Size = width > 0 ? new Vector2(width, height) : Pictures.Size(picture);
    }

    /// <summary>Its path in the content. Setting another keeps the size.</summary>
    public string Source
    {
        get => picture;
        set
        {
            if (picture == value) return;
            picture = value;
            Renew();
        }
    }

    /// <summary>Multiplies the colours, as 0xAARRGGBB.</summary>
    public uint Tint
    {
        get => tint;
        set
        {
            if (tint == value) return;
            tint = value;
            Renew();
        }
    }

    /// <summary>Colours what is white, as 0xRRGGBB, and leaves the brown outlines as they are.</summary>
    public uint Dye
    {
        // A tint that can't be seen would make no sense, so one without alpha stands for a dye.
        set => Tint = value & 0xFFFFFF;
    }

    /// <summary>Takes another picture and its size.</summary>
    public void Show(string source)
    {
        Source = source;
        Size = Pictures.Size(source);
    }

    /// <summary>Makes it as large as fits into a box, in its own proportions.</summary>
    public Picture Within(float width, float height)
    {
        var own = Pictures.Size(picture);
        Size = own * MathF.Min(width / own.X, height / own.Y);
        return this;
    }

    protected internal override bool HasLook => base.HasLook && picture.Length > 0;

    protected override bool IsShared => true;

    protected override bool Has(SKSizeI pixels, bool isGrey) => Pictures.Has(picture, pixels, isGrey, tint);

    protected override void RenderSoon(SKSizeI pixels, float scale, bool isGrey) => Pictures.RenderSoon(picture, pixels, scale, isGrey, tint);

    protected override SKImage Render(SKSizeI pixels, float scale, bool isGrey) => Pictures.Render(picture, pixels, scale, isGrey, tint);
}
