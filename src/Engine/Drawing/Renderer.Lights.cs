using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>How much a node with all below it is lit up, from 0 to 1, and the soft rim around it, which is made once.</summary>
internal sealed class Glow
{
    public float Strength;
    public SKImage? Rim;
    public (SKSizeI Size, int Items) RimOf;
}

/// <summary>What the mouse is over lights up as a whole: a little brighter and larger, with a soft rim.</summary>
public sealed partial class Renderer
{
    private const float Brighter = 0.1f, Grows = 2.5f, Rim = 2, Blur = 3, Reach = Rim + (3 * Blur);

    // The rim is soft: a pixel for two units is enough.
    private const float RimScale = 0.5f;
    private static readonly SKColor rimColor = new(0xFF, 0xF0, 0xB0);

    private readonly List<Light> lights = [];
    private int light = -1;

    /// <param name="Larger">How much the node is drawn larger than it is.</param>
    /// <param name="First">Its items, up to <paramref name="End"/>.</param>
    private record struct Light(Glow Glow, float Larger, int Clip, int First, int End, SKRectI Bounds);

    private int RimReach => (int)MathF.Ceiling(Reach * view.Scale);

    private bool BeginLight(Node node, ref Matrix3x2 matrix, int clip, bool isGrey)
    {
        if (node.Glow is not { Strength: > 0 } glow || isGrey || light >= 0) return false;
        var larger = 1 + (2 * Grows * glow.Strength / MathF.Max(50, MathF.Max(node.Width, node.Height)));
        matrix *= Matrix3x2.CreateScale(larger, Vector2.Transform((Spot.Center - node.Pivot) * node.Size, matrix));
        light = lights.Count;
        lights.Add(new Light(glow, larger, clip, items.Count, 0, SKRectI.Empty));
        return true;
    }

    private void EndLight()
    {
        lights[light] = lights[light] with { End = items.Count };
        light = -1;
    }

    // With room for the rim, which lies outside of everything that is lit.
    private SKRectI WithRim(SKRectI bounds)
    {
        if (light < 0) return bounds;
        ref var lit = ref CollectionsMarshal.AsSpan(lights)[light];
        lit.Bounds = lit.Bounds.IsEmpty ? bounds : SKRectI.Union(lit.Bounds, bounds);
        return SKRectI.Intersect(SKRectI.Inflate(bounds, RimReach, RimReach), clips[lit.Clip].Bounds);
    }

    private void DrawRim(SKCanvas canvas, Light lit)
    {
        var place = SKRectI.Inflate(lit.Bounds, RimReach, RimReach);
        var (size, items) = lit.Glow.RimOf;
        // It grows with what it lies around: made anew in every frame, it would cost more than all the rest.
        var most = (2 * Grows * view.Scale) + 2;
        if (lit.Glow.Rim is null || items != lit.End - lit.First || Math.Abs(size.Width - place.Width) > most || Math.Abs(size.Height - place.Height) > most)
        {
            lit.Glow.Rim = MakeRim(lit, place);
            lit.Glow.RimOf = (place.Size, lit.End - lit.First);
        }
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * lit.Glow.Strength)) };
        canvas.DrawImage(lit.Glow.Rim, place, Painter.Smooth, paint);
    }

    private SKImage MakeRim(Light lit, SKRectI place)
    {
        var scale = RimScale / view.Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(place.Width * scale), (int)MathF.Ceiling(place.Height * scale)));
        using var wide = SKImageFilter.CreateDilate(Rim * RimScale, Rim * RimScale);
        using var soft = SKImageFilter.CreateDropShadowOnly(0, 0, Blur * RimScale, Blur * RimScale, rimColor, wide);
        using var paint = new SKPaint { ImageFilter = soft };
        surface.Canvas.SaveLayer(paint);
        var smaller = Matrix3x2.CreateTranslation(-place.Left, -place.Top) * Matrix3x2.CreateScale(scale);
        var other = new Painter();
        other.Begin(surface.Canvas, view, keeps: true);
        for (var i = lit.First; i < lit.End; i++)
        {
            if (items[i].Light < 0) continue;
            other.Set(items[i].Matrix * smaller, items[i].Opacity, items[i].IsGrey, lit.Larger * scale);
            items[i].Node.Draw(other);
        }
        surface.Canvas.Restore();
        return surface.Snapshot();
    }
}
