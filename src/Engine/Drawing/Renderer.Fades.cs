using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What leaves a list fades away at its ends. These narrow places are drawn by themselves, each through a layer; all the rest is drawn as ever.</summary>
public sealed partial class Renderer
{
    private readonly List<Fade> fades = [];
    private readonly List<SKRectI> parts = [];

    /// <param name="Clip">What lies in it fades.</param>
    /// <param name="Place">Where it does: from nothing at <paramref name="Gone"/> to all of it at <paramref name="Whole"/>.</param>
    private record struct Fade(int Clip, SKRectI Place, SKPoint Gone, SKPoint Whole);

    private void AddFades(Edges soft, in Matrix3x2 matrix, int clip)
    {
        if (soft == Edges.None || matrix.M12 != 0) return;
        var whole = clips[clip].Bounds;
        Add(whole with { Right = whole.Left + Pixels(soft.Left, matrix.M11) }, new SKPoint(-1, 0));
        Add(whole with { Left = whole.Right - Pixels(soft.Right, matrix.M11) }, new SKPoint(1, 0));
        Add(whole with { Bottom = whole.Top + Pixels(soft.Top, matrix.M22) }, new SKPoint(0, -1));
        Add(whole with { Top = whole.Bottom - Pixels(soft.Bottom, matrix.M22) }, new SKPoint(0, 1));

        static int Pixels(float units, float scale) => (int)MathF.Round(units * MathF.Abs(scale));

        void Add(SKRectI place, SKPoint side)
        {
            if (place.Width <= 0 || place.Height <= 0) return;
            var middle = new SKPoint(place.MidX, place.MidY);
            var way = new SKPoint(side.X * place.Width / 2, side.Y * place.Height / 2);
            fades.Add(new Fade(clip, place, middle + way, middle - way));
        }
    }

    // What has changed, cut so that each part lies in such a place or beside it.
    private List<SKRectI> Parts()
    {
        parts.Clear();
        parts.AddRange(areas);
        foreach (var fade in fades)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                var part = parts[i];
                if (!part.IntersectsWith(fade.Place)) continue;
                var inside = parts[i] = SKRectI.Intersect(part, fade.Place);
                Add(new SKRectI(part.Left, part.Top, part.Right, inside.Top));
                Add(new SKRectI(part.Left, inside.Bottom, part.Right, part.Bottom));
                Add(new SKRectI(part.Left, inside.Top, inside.Left, inside.Bottom));
                Add(new SKRectI(inside.Right, inside.Top, part.Right, inside.Bottom));
            }
        }
        return parts;

        void Add(SKRectI rest)
        {
            if (rest.Width > 0 && rest.Height > 0) parts.Add(rest);
        }
    }

    /// <summary>How the items of a clip fade in a place, or -1.</summary>
    private int FadeOf(int clip, SKRectI place)
    {
        for (var i = 0; i < fades.Count; i++)
        {
            if (!fades[i].Place.IntersectsWith(place)) continue;
            for (var outer = clip; outer > 0; outer = clips[outer].Parent)
            {
                if (outer == fades[i].Clip) return i;
            }
        }
        return -1;
    }

    private static void EndFade(SKCanvas canvas, Fade fade)
    {
        using var shader = SKShader.CreateLinearGradient(fade.Gone, fade.Whole, [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(fade.Place, paint);
        canvas.Restore();
    }
}
