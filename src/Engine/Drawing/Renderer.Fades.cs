using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What leaves a list fades away at its ends. These narrow places are drawn by themselves; all the rest is drawn as ever.</summary>
public sealed partial class Renderer
{
    private readonly List<Fade> fades = [];
    private readonly List<SKRectI> parts = [];
    private SKPaint? veil;

    /// <param name="Clip">What lies in it fades.</param>
    /// <param name="Place">Where it does: from nothing at <paramref name="Gone"/> to all of it at <paramref name="Whole"/>, downwards or to the side.</param>
    private record struct Fade(int Clip, SKRectI Place, bool IsDown, int Gone, int Whole);

    private void AddFades(Edges soft, in Matrix3x2 matrix, int clip)
    {
        if (soft == Edges.None || matrix.M12 != 0) return;
        var all = clips[clip].Bounds;
        var (left, right) = (all.Left + Pixels(soft.Left, matrix.M11), all.Right - Pixels(soft.Right, matrix.M11));
        var (top, bottom) = (all.Top + Pixels(soft.Top, matrix.M22), all.Bottom - Pixels(soft.Bottom, matrix.M22));
        Add(all with { Right = left }, false, all.Left, left);
        Add(all with { Left = right }, false, all.Right, right);
        Add(all with { Bottom = top }, true, all.Top, top);
        Add(all with { Top = bottom }, true, all.Bottom, bottom);

        static int Pixels(float units, float scale) => (int)MathF.Round(units * MathF.Abs(scale));

        void Add(SKRectI place, bool isDown, int gone, int whole)
        {
            if (place.Width > 0 && place.Height > 0) fades.Add(new Fade(clip, place, isDown, gone, whole));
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

    // Lays the ground over it again, line by line: to mask a layer would take the processor five times as long.
    private void Veil(SKCanvas canvas, Fade fade, SKRectI area, SKImage ground)
    {
        veil ??= new SKPaint();
        var (start, end) = fade.IsDown ? (area.Top, area.Bottom) : (area.Left, area.Right);
        for (var at = start; at < end; at++)
        {
            veil.Color = SKColors.Black.WithAlpha((byte)(255 * (at + 0.5f - fade.Whole) / (fade.Gone - fade.Whole)));
            var line = fade.IsDown ? SKRect.Create(0, at - start, area.Width, 1) : SKRect.Create(at - start, 0, 1, area.Height);
            canvas.DrawImage(ground, line, SKRect.Create(line.Left + area.Left, line.Top + area.Top, line.Width, line.Height), SKSamplingOptions.Default, veil);
        }
        ground.Dispose();
    }
}
