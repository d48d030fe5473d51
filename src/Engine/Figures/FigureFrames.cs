using SkiaSharp;

namespace Zestova.Engine.Figures;

/// <summary>
/// Where the processor draws, a figure moves in twentieths of a second, and each look is kept: after its first round
/// a clip costs no more than a still picture. During that round the looks are made on another thread, and the figure follows a moment later.
/// </summary>
internal static class FigureFrames
{
    public const int PerSecond = 20;

    // Bytes for all looks of a clip at the figure's own size. Of a longer one only the present look is kept.
    private const float MostOfOne = 50 << 20;

    // Where a screen's clips don't fit, each look goes before its turn comes again, and all are made for ever.
    private static readonly Kept<Key, Frame> frames = new(80, static frame => frame.Image.Info.BytesSize64, growth: 2);
    private static readonly Orders<(Key Key, float Scale)> coming = new(static order => Keep(order.Key, order.Scale));

    [ThreadStatic]
    private static SKPaint? paint;

    private readonly record struct Key(FigureSource Source, Clip? Clip, int Step, int Scale, bool IsMirrored, bool IsGrey);

    /// <param name="Place">The top left corner of the image, in pixels from that of the figure's drawing.</param>
    /// <param name="Scale">Pixels per unit.</param>
    public sealed record Frame(SKImage Image, Vector2 Place, float Scale);

    /// <summary>The look of a clip at a step; null while it is being made.</summary>
    /// <param name="isUrgent">Nothing else can be shown meanwhile: it is made at once.</param>
    public static Frame? Get(FigureSource source, Clip? clip, int step, float scale, bool isMirrored, bool isGrey, bool isUrgent)
    {
        var key = new Key(source, clip, step, (int)(scale * 1000), isMirrored, isGrey);
        if (frames.TryGet(key, out var frame)) return frame;
        if (isUrgent) return Keep(key, scale);
        coming.Add((key, scale));
        return null;
    }

    private static Frame Keep(Key key, float scale)
    {
        var pose = new Pose(key.Source.Parts.Length);
        pose.Take(key.Clip, key.Step / (float)PerSecond);
        if (key.Clip?.Length * PerSecond * key.Source.Size.X * key.Source.Size.Y * 4 > MostOfOne) frames.Remove(key with { Step = key.Step - 2 });
        return frames.Add(key, Make(key.Source, pose, scale, key.IsMirrored, key.IsGrey));
    }

    public static void NextScene() => frames.NextScene();

    public static void NextSize() => frames.Clear();

    public static Frame Make(FigureSource source, Pose pose, float scale, bool isMirrored, bool isGrey)
    {
        var view = Matrix3x2.CreateScale(isMirrored ? -scale : scale, scale);
        if (isMirrored) view *= Matrix3x2.CreateTranslation(source.Size.X * scale, 0);
        pose.Place(source);
        var (low, high) = pose.Box(source, view);
        if (low.X > high.X) low = high = Vector2.Zero;
        var parts = source.Images(scale);
        low = new Vector2(MathF.Floor(low.X), MathF.Floor(low.Y));
        var image = Raster.Draw(
            (int)MathF.Ceiling(high.X - low.X) + 1, (int)MathF.Ceiling(high.Y - low.Y) + 1,
            (source, pose, parts, View: view * Matrix3x2.CreateTranslation(-low), scale, isGrey),
            static (canvas, what) => Draw(canvas, what.source, what.parts, what.pose, what.View, what.scale, what.isGrey));
        return new Frame(image, low, scale);
    }

    /// <summary>Draws the parts at their places; the pose has been placed.</summary>
    public static void Draw(SKCanvas canvas, FigureSource source, SKImage[] images, Pose pose, in Matrix3x2 view, float scale, bool isGrey)
    {
        paint ??= new SKPaint();
        paint.ColorFilter = Pictures.Filter(isGrey);
        for (var i = 0; i < images.Length; i++)
        {
            var strength = MathF.Min(1, pose.Opacity(i));
            if (strength <= 0.01f) continue;
            var box = source.Parts[i].Box;
            canvas.SetMatrix(Painter.ToSkia(Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(box.Left, box.Top) * pose.Matrices[i] * view));
            paint.Color = SKColors.White.WithAlpha((byte)(255 * strength));
            canvas.DrawImage(images[i], 0, 0, Painter.Smooth, paint);
        }
        canvas.ResetMatrix();
    }
}
