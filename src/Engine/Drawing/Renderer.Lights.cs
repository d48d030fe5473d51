using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>How much a node with all below it is lit up, from 0 to 1, and the soft rim around it, made anew when the look within has changed.</summary>
internal sealed class Glow
{
    public float Strength;
    public SKImage? Rim;
    public (SKSizeI Size, int Looks) RimOf;
    public double RimMade;
}

/// <summary>What the mouse is over lights up as a whole: a little brighter and larger, with a soft rim.</summary>
public sealed partial class Renderer
{
    private const float Grows = 2.5f, Blur = 4, Reach = 3 * Blur;

    // Seconds that a rim of one size lasts at least: in so little time no outline changes much.
    private const double Lasts = 0.04;

    // The rim is soft: about a pixel for two units is enough.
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

    // Before anything is drawn: a new rim differs all around.
    private void RenewRims()
    {
        // It grows with what it lies around: made anew in every frame, it would cost more than all the rest.
        var most = (2 * Grows * view.Scale) + 2;
        foreach (var lit in lights)
        {
            var place = PlaceOf(lit);
            var looks = LooksOf(lit);
            var (size, before) = lit.Glow.RimOf;
            var isNew = looks != before && App.Clock.Real - lit.Glow.RimMade >= Lasts;
            if (lit.Glow.Rim is not null && !isNew && Math.Abs(size.Width - place.Width) <= most && Math.Abs(size.Height - place.Height) <= most) continue;
            lit.Glow.Rim?.Dispose();
            lit.Glow.Rim = MakeRim(lit, place);
            (lit.Glow.RimOf, lit.Glow.RimMade) = ((place.Size, looks), App.Clock.Real);
            Change(SKRectI.Intersect(place, clips[lit.Clip].Bounds));
        }
    }

    // Steam rises and food hops within a box that stays as it is.
    private int LooksOf(Light lit)
    {
        var looks = lit.End - lit.First;
        for (var i = lit.First; i < lit.End; i++)
        {
            if (items[i].Light >= 0) looks = HashCode.Combine(looks, items[i].Node.LastSeen!.Version);
        }
        return looks;
    }

    private SKRectI PlaceOf(Light lit) => SKRectI.Inflate(lit.Bounds, RimReach, RimReach);

    private void DrawRim(SKCanvas canvas, Light lit)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * lit.Glow.Strength)) };
        canvas.DrawImage(lit.Glow.Rim, PlaceOf(lit), Painter.Smooth, paint);
    }

    private SKImage MakeRim(Light lit, SKRectI place)
    {
        // By a power of two: what is drawn here, too, must find its own pixels as they are.
        var scale = MathF.ScaleB(1, (int)MathF.Round(MathF.Log2(RimScale / view.Scale)));
        var unit = scale * view.Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(place.Width * scale), (int)MathF.Ceiling(place.Height * scale)));
        using var soft = SKImageFilter.CreateBlur(Blur * unit, Blur * unit);
        using var paint = new SKPaint { ImageFilter = soft };
        surface.Canvas.SaveLayer(paint);
        var smaller = Matrix3x2.CreateTranslation(-place.Left, -place.Top) * Matrix3x2.CreateScale(scale);
        var other = new Painter { Canvas = surface.Canvas };
        for (var i = lit.First; i < lit.End; i++)
        {
            if (items[i].Light < 0) continue;
            surface.Canvas.Save();
            Apply(surface.Canvas, items[i].Clip, lit.Clip, smaller);
            other.Set(items[i].Matrix * smaller, items[i].Opacity, items[i].IsGrey, lit.Larger * scale);
            Draw(items[i].Node, other);
            surface.Canvas.Restore();
        }
        surface.Canvas.Restore();
        surface.Canvas.DrawColor(rimColor, SKBlendMode.SrcIn);
        // At the edge of what it surrounds, a blur alone has lost half of its strength.
        using (var weak = surface.Snapshot()) surface.Canvas.DrawImage(weak, 0, 0, SKSamplingOptions.Default, null);
        return surface.Snapshot();
    }
}
