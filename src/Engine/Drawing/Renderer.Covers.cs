using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>Solid pictures hide what lies behind them: it isn't drawn, and when it moves nothing has changed.</summary>
public sealed partial class Renderer
{
    private readonly List<(int Item, SKRectI Place)> covers = [];

    // Large things without holes. Small ones aren't worth the search.
    private void FindCovers()
    {
        covers.Clear();
        var least = (long)view.PixelWidth * view.PixelHeight / 16;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.Opacity < 0.998f || item.Light >= 0 || (long)item.Bounds.Width * item.Bounds.Height < least || IsRound(item.Clip)) continue;
            if (SKRectI.Intersect(item.Node.Covered(item.Matrix, item.IsGrey), item.Bounds) is { IsEmpty: false } place
                && FadeOf(item.Clip, place) < 0)
            {
                covers.Add((i, place));
            }
        }
    }

    // What is left of a place when the parts behind something solid are cut off. When the cover itself changes, that counts by itself.
    private SKRectI Seen(SKRectI place, int item)
    {
        for (var i = covers.Count - 1; i >= 0 && covers[i].Item > item; i--)
        {
            var cover = covers[i].Place;
            if (cover.Left <= place.Left && cover.Right >= place.Right)
            {
                if (cover.Top <= place.Top) place.Top = Math.Max(place.Top, cover.Bottom);
                if (cover.Bottom >= place.Bottom) place.Bottom = Math.Min(place.Bottom, cover.Top);
            }
            else if (cover.Top <= place.Top && cover.Bottom >= place.Bottom)
            {
                if (cover.Left <= place.Left) place.Left = Math.Max(place.Left, cover.Right);
                if (cover.Right >= place.Right) place.Right = Math.Min(place.Right, cover.Left);
            }
            if (place.Width <= 0 || place.Height <= 0) return SKRectI.Empty;
        }
        return place;
    }

    // The last item that covers the whole area, or -1.
    private int Frontmost(SKRectI area)
    {
        for (var i = covers.Count - 1; i >= 0; i--)
        {
            if (covers[i].Place.Contains(area)) return covers[i].Item;
        }
        return -1;
    }

    private bool IsRound(int clip)
    {
        while (clip > 0 && clips[clip] is { Node.CornerRadius: 0, Matrix.M12: 0 }) clip = clips[clip].Parent;
        return clip > 0;
    }
}
