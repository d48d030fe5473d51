using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What was on the screen of a node in the last frame.</summary>
internal sealed class LastSeen
{
    public Matrix3x2 Matrix;
    public float Opacity;
    public int Version;
    public int Clip;
    public bool IsGrey;
    public SKRectI Bounds;
    public int Place;
    public long Frame;
    public long Drawn;
}

/// <summary>
/// Draws the tree. Where the picture of the last frame is kept (in memory, not on a graphics card),
/// it draws only the places where something changed, and nothing that is hidden behind a solid picture.
/// </summary>
public sealed partial class Renderer
{
    private const int MostAreas = 40;

    // Pixels that are copied in the time that one more area takes.
    private const long AreaPixels = 2000;
    private static readonly SKColor empty = new(0x2B, 0x17, 0x0C);

    // Counts on for all renderers, because nodes remember the frame in which they were drawn.
    private static long frame;

    private readonly Painter painter = new();
    private readonly List<SKRectI> areas = [];
    private List<Item> items = [];
    private List<Item> before = [];
    private readonly List<Clip> clips = [];
    private View view;

    private record struct Item(Node Node, Matrix3x2 Matrix, float Opacity, int Clip, bool IsGrey, int Light, SKRectI Bounds);

    private record struct Clip(Node Node, Matrix3x2 Matrix, int Parent, SKRectI Bounds);

    /// <summary>Forgets what was drawn, so that the next frame is drawn whole.</summary>
    public void Forget() => view = default;

    /// <summary>Draws one frame and says which places changed.</summary>
    public IReadOnlyList<SKRectI> Draw(SKCanvas canvas, Node root)
    {
        frame++;
        (items, before) = (before, items);
        items.Clear();
        clips.Clear();
        lights.Clear();
        fades.Clear();
        areas.Clear();
        var isNew = view != App.Stage.View;
        view = App.Stage.View;
        var all = new SKRectI(0, 0, view.PixelWidth, view.PixelHeight);
        // As many pixels as a picture of that size has: it leaves no gap at the edges.
        var game = view.Canvas * view.Scale;
        var (corner, size) = (Vector2.Round((new Vector2(view.PixelWidth, view.PixelHeight) - game) / 2), Vector2.Round(game));
        clips.Add(new Clip(root, default, -1, SKRectI.Intersect(all, SKRectI.Create((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y))));
        Gather(root, view.ToPixels, 1, 0, false);
        FindCovers();
        Compare();
        RenewRims();
        if (isNew || (view.HasCard && areas.Count > 0))
        {
            areas.Clear();
            areas.Add(all);
        }

        foreach (var area in Parts())
        {
            var first = Frontmost(area);
            canvas.Save();
            canvas.ClipRect(area);
            if (!clips[0].Bounds.Contains(area)) Surround.Draw(canvas, all, clips[0].Bounds, view.Scale);
            canvas.ClipRect(clips[0].Bounds);
            if (first < 0) canvas.Clear(empty);
            Paint(canvas, area, Math.Max(0, first));
            canvas.Restore();
        }
        return areas;
    }

    private void Gather(Node node, in Matrix3x2 outer, float opacity, int clip, bool isGrey)
    {
        opacity *= node.Opacity;
        if (!node.IsAwake || opacity <= 0.002f) return;
        var matrix = node.ToParent() * outer;
        if (matrix.M11 == 0 && matrix.M12 == 0) return;
        if (node.IsOnPixels)
        {
            var corner = Vector2.Transform((Spot.TopLeft - node.Pivot) * node.Size, matrix);
            matrix.Translation += Vector2.Round(corner) - corner;
        }
        if (node.WholeReach > 0
            && SKRectI.Intersect(Bounds((new Vector2(-node.WholeReach), new Vector2(node.WholeReach)), matrix), clips[clip].Bounds).IsEmpty)
        {
            return;
        }
        isGrey |= node.IsGrey;
        var around = light;
        if (node.StaysUnlit) light = -1;
        var isLit = BeginLight(node, ref matrix, clip, isGrey);
        if (node.HasLook)
        {
            var bounds = SKRectI.Intersect(Bounds(node.Extent, matrix), clips[clip].Bounds);
            if (!bounds.IsEmpty) items.Add(new Item(node, matrix, MathF.Min(1, opacity), clip, isGrey, light, WithRim(bounds)));
        }
        if (node.IsClipped)
        {
            var edge = new Vector2(1 / view.Scale);
            var inside = ((-node.Pivot * node.Size) + edge, ((Vector2.One - node.Pivot) * node.Size) - edge);
            var bounds = SKRectI.Intersect(Bounds(inside, matrix), clips[clip].Bounds);
            clips.Add(new Clip(node, matrix, clip, bounds));
            clip = clips.Count - 1;
            AddFades(node.SoftEdges, matrix, clip);
        }
        var children = node.InOrder();
        for (var i = 0; i < children.Count && !clips[clip].Bounds.IsEmpty; i++) Gather(children[i], matrix, opacity, clip, isGrey);
        if (isLit) EndLight();
        light = around;
    }

    private static SKRectI Bounds((Vector2 Low, Vector2 High) extent, in Matrix3x2 matrix)
    {
        var (low, high) = extent;
        var a = Vector2.Transform(low, matrix);
        var b = Vector2.Transform(high, matrix);
        var (least, most) = (Vector2.Min(a, b), Vector2.Max(a, b));
        if (matrix.M12 != 0)
        {
            var c = Vector2.Transform(new Vector2(low.X, high.Y), matrix);
            var d = Vector2.Transform(new Vector2(high.X, low.Y), matrix);
            least = Vector2.Min(least, Vector2.Min(c, d));
            most = Vector2.Max(most, Vector2.Max(c, d));
        }
        return new SKRectI((int)MathF.Floor(least.X) - 1, (int)MathF.Floor(least.Y) - 1, (int)MathF.Ceiling(most.X) + 1, (int)MathF.Ceiling(most.Y) + 1);
    }

    // Finds the places where this frame differs from the last one.
    private void Compare()
    {
        var highest = -1;
        for (var i = 0; i < items.Count; i++)
        {
            ref readonly var item = ref CollectionsMarshal.AsSpan(items)[i];
            var last = item.Node.LastSeen ??= new LastSeen();
            var clip = ClipMark(item.Clip);
            var isOld = last.Frame == frame - 1 && frame > 1;
            var isSame = isOld && last.Version == item.Node.Version && last.Opacity == item.Opacity
                && last.Clip == clip && last.IsGrey == item.IsGrey && last.Place > highest
                && item.Node.StaysPut(last.Matrix, item.Matrix) && (last.Bounds == item.Bounds || last.Matrix != item.Matrix);
            if (isOld) highest = Math.Max(highest, last.Place);
            if (!isSame)
            {
                if (isOld) Change(Seen(last.Bounds, i));
                Change(Seen(item.Bounds, i));
                // Noted only when it is drawn anew: many steps that are too small to be seen add up to one that isn't.
                (last.Matrix, last.Bounds) = (item.Matrix, item.Bounds);
            }
            last.Opacity = item.Opacity;
            last.Version = item.Node.Version;
            last.Clip = clip;
            last.IsGrey = item.IsGrey;
            last.Place = i;
            last.Frame = frame;
        }
        foreach (var item in before)
        {
            if (item.Node.LastSeen!.Frame != frame) Change(item.Bounds);
        }
        before.Clear();
    }

    private int ClipMark(int clip)
    {
        var mark = 0;
        for (; clip > 0; clip = clips[clip].Parent) mark = HashCode.Combine(mark, clips[clip].Bounds, clips[clip].Node.Version, clips[clip].Node.SoftEdges);
        return mark;
    }

    // Areas become one where that is quicker to draw than both; past the most there may be, the one that grows least takes the new one in.
    private void Change(SKRectI place)
    {
        if (place.IsEmpty) return;
        while (true)
        {
            var best = -1;
            var least = long.MaxValue;
            for (var i = 0; i < areas.Count; i++)
            {
                var union = SKRectI.Union(areas[i], place);
                var grows = Size(union) - Size(areas[i]) - Size(place);
                if (grows >= least) continue;
                least = grows;
                best = i;
            }
            if (best < 0 || (least > AreaPixels && areas.Count < MostAreas)) break;
            place = SKRectI.Union(areas[best], place);
            areas.RemoveAt(best);
        }
        areas.Add(place);

        static long Size(SKRectI area) => (long)area.Width * area.Height;
    }

    private void Paint(SKCanvas canvas, SKRectI area, int first)
    {
        painter.Canvas = canvas;
        var (clip, lit, fade) = (0, -1, -1);
        SKImage? ground = null;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items)[first..])
        {
            if (!item.Bounds.IntersectsWith(area)) continue;
            if (item.Light >= 0 && item.Light != lit)
            {
                lit = item.Light;
                Enter(lights[lit].Clip);
                DrawRim(canvas, lights[lit]);
            }
            Enter(item.Clip);
            if (item.Light < 0) painter.Set(item.Matrix, item.Opacity, item.IsGrey);
            else painter.Set(item.Matrix, item.Opacity, item.IsGrey, lights[lit].Larger, lights[lit].Glow.Strength > 0.5f);
            painter.IsAgain = item.Node.LastSeen!.Drawn == frame;
            item.Node.LastSeen.Drawn = frame;
            Draw(item.Node, painter);
        }
        Enter(0);

        void Enter(int next)
        {
            if (next == clip) return;
            if (clip != 0) canvas.Restore();
            if (FadeOf(next, area) is var now && now != fade)
            {
                if (ground is not null) Veil(canvas, fades[fade], area, ground);
                ground = now < 0 ? null : canvas.Surface!.Snapshot(area);
                fade = now;
            }
            clip = next;
            if (clip == 0) return;
            canvas.Save();
            Apply(canvas, clip, 0, Matrix3x2.Identity);
        }
    }

    // One that fails leaves the others as they are.
    private static void Draw(Node node, Painter painter)
    {
        var saved = painter.Canvas.SaveCount;
        try
        {
            node.Draw(painter);
        }
        catch (Exception error) when (!Safely.Strict)
        {
            Log.Error($"{node.Path} can't be drawn", error);
            painter.Canvas.RestoreToCount(saved);
            painter.Canvas.ResetMatrix();
        }
    }

    /// <param name="outer">The clip that holds already.</param>
    /// <param name="pixels">Leads from the window's pixels to those of the canvas.</param>
    private void Apply(SKCanvas canvas, int clip, int outer, in Matrix3x2 pixels)
    {
        for (; clip > outer; clip = clips[clip].Parent)
        {
            var (node, matrix, _, bounds) = clips[clip];
            if (node.CornerRadius == 0 && matrix.M12 == 0)
            {
                canvas.SetMatrix(Painter.ToSkia(pixels));
                canvas.ClipRect(bounds);
            }
            else
            {
                var corner = -node.Pivot * node.Size;
                canvas.SetMatrix(Painter.ToSkia(matrix * pixels));
                using var round = new SKRoundRect(new SKRect(corner.X, corner.Y, corner.X + node.Width, corner.Y + node.Height), node.CornerRadius);
                canvas.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
            }
            canvas.ResetMatrix();
        }
    }
}
