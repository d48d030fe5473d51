using System.Collections.Concurrent;
using System.Text.Json;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>
/// The content's pictures, and their pixels at the sizes in use. A missing one shows a placeholder and says so once.
/// Everything here may be called from other threads: a loading screen prepares what comes next.
/// </summary>
public static class Pictures
{
    /// <summary>Leaves the colours as they are.</summary>
    internal const uint NoTint = 0xFFFFFFFF;

    private static readonly SKSize missing = new(64, 64);

    private static readonly Orders<(Key Key, float Scale)> coming =
        new(static order => Render(order.Key.Name, order.Key.Pixels, order.Scale, order.Key.IsGrey, order.Key.Tint));

    private static Album album = new();

    private readonly record struct Key(string Name, SKSizeI Pixels, bool IsGrey, uint Tint);

    /// <summary>What was made of the packs that are open. Other packs begin another one: what a thread still makes of the former stays with those.</summary>
    private sealed class Album
    {
        public ConcurrentDictionary<string, SKPicture?> Sources { get; } = new(StringComparer.OrdinalIgnoreCase);

        public Kept<Key, SKImage> Images { get; } = new(80, static image => image.Info.BytesSize64);

        // Whoever asks for pixels that another thread is making waits for them instead of making them, too.
        public ConcurrentDictionary<Key, Lazy<SKImage>> Making { get; } = new();

        public Lazy<Dictionary<string, Edges>> Slices { get; } = new(ReadSlices);
    }

    public static bool Exists(string name) => Source(name) is not null;

    /// <summary>A picture's own size in canvas units.</summary>
    public static Vector2 Size(string name)
    {
        if (name.Length == 0) return Vector2.Zero;
        var size = Source(name)?.CullRect.Size ?? missing;
        return new Vector2(size.Width, size.Height);
    }

    /// <summary>Makes the pixels of these pictures at their own size, and of figures' parts, on as many threads as there are.</summary>
    public static Task Prepare(IEnumerable<string> names, float scale) => Task.Run(() => Parallel.ForEach(names, name =>
    {
        if (name.Length == 0 || Figures.FigureSource.Prepare(name, scale)) return;
        var (pixels, own) = Sprite.Natural(Size(name), scale);
        Render(name, pixels, own);
    }));

    /// <summary>Makes one picture of many that never move against each other: to move or turn all of them costs no more than one.</summary>
    /// <param name="scale">How large they are shown: 1 is their own size.</param>
    /// <param name="parts">From back to front, each in its place around the middle.</param>
    public static void Join(string name, Vector2 size, float scale, IEnumerable<Picture> parts)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size.X, size.Y));
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.Scale(scale);
        foreach (var part in parts)
        {
            if (Source(part.Source) is { } source)
            {
                canvas.DrawPicture(source, part.X - (part.Pivot.X * part.Width), -part.Y - ((1 - part.Pivot.Y) * part.Height));
            }
        }
        album.Sources[name] = recorder.EndRecording();
    }

    /// <summary>Forgets all, when other packs hold other pictures from now on. What is on the screen stays.</summary>
    internal static void Forget()
    {
        album.Images.Clear();
        album = new Album();
        Silhouette.Forget();
        Figures.FigureSource.Forget();
    }

    /// <summary>Drops all pixels: the window has another size now.</summary>
    internal static void NextSize()
    {
        album.Images.Clear();
        Figures.FigureSource.NextSize();
        Figures.FigureFrames.NextSize();
    }

    /// <summary>Drops the pixels that neither the last scene nor the coming one has asked for.</summary>
    internal static void NextScene()
    {
        album.Images.NextScene();
        Figures.FigureSource.NextScene();
        Figures.FigureFrames.NextScene();
    }

    internal static SKImage Render(string name, SKSizeI pixels, float scale, bool isGrey = false, uint tint = NoTint)
    {
        var key = new Key(name, new SKSizeI(Math.Max(1, pixels.Width), Math.Max(1, pixels.Height)), isGrey, tint);
        if (album.Images.TryGet(key, out var image)) return image;
        try
        {
            return album.Making.GetOrAdd(
                key,
                static (key, scale) => new(() =>
                    album.Images.Add(key, Stretched(key, scale) ?? Raster.Draw(key.Pixels.Width, key.Pixels.Height, key, Draw))),
                scale).Value;
        }
        finally
        {
            album.Making.TryRemove(key, out _);
        }
    }

    internal static bool Has(string name, SKSizeI pixels, bool isGrey, uint tint) => album.Images.TryGet(new Key(name, pixels, isGrey, tint), out _);

    /// <summary>Makes pixels on another thread.</summary>
    internal static void RenderSoon(string name, SKSizeI pixels, float scale, bool isGrey, uint tint) =>
        coming.Add((new Key(name, pixels, isGrey, tint), scale));

    internal static SKPicture? Source(string name) => album.Sources.GetOrAdd(name, static name =>
    {
        if (name.Length == 0) return null;
        if (Resources.Read($"{name}.picture") is { } data && SKPicture.Deserialize(data) is { } picture) return picture;
        Log.Once($"no picture {name}");
        return null;
    });

    private static Edges? Slices(string name) => album.Slices.Value.TryGetValue(name, out var edges) ? edges : null;

    private static void Draw(SKCanvas canvas, Key key)
    {
        var filter = Filter(key.IsGrey, key.Tint);
        using var paint = filter is null ? null : new SKPaint { ColorFilter = filter };
        if (paint is not null) canvas.SaveLayer(paint);
        if (Source(key.Name) is { } source)
        {
            canvas.Scale(key.Pixels.Width / source.CullRect.Width, key.Pixels.Height / source.CullRect.Height);
            canvas.DrawPicture(source);
        }
        else
        {
            Placeholder(canvas, key.Pixels);
        }
    }

    // Corners keep their shape, sides stretch; a piece smaller than its corners is scaled down as a whole. Pixels are stretched,
    // not the drawing: a panel would take longer than a frame.
    private static SKImage? Stretched(Key key, float scale)
    {
        var (width, height) = (key.Pixels.Width, key.Pixels.Height);
        if (Source(key.Name) is not { } source) return null;
        // At its own size nothing stretches: the first picture of all doesn't wait for the list of corners.
        if (width == (int)MathF.Round(source.CullRect.Width * scale) && height == (int)MathF.Round(source.CullRect.Height * scale)) return null;
        if (Slices(key.Name) is not { } edges) return null;
        var corner = scale * MathF.Min(1, MathF.Min(width / scale / (edges.Left + edges.Right + 1), height / scale / (edges.Top + edges.Bottom + 1)));
        var own = Sprite.Pixels(new Vector2(source.CullRect.Width, source.CullRect.Height) * corner);
        if (own == key.Pixels) return null;
        var natural = key with { Pixels = own };
        if (!album.Images.TryGet(natural, out var whole)) whole = album.Images.Add(natural, Raster.Draw(own.Width, own.Height, natural, Draw));
        // A low bar in a small window may have no pixel left between its corners: one there is always stretched.
        var (left, top) = (Math.Min(own.Width - 1, (int)MathF.Round(edges.Left * corner)), Math.Min(own.Height - 1, (int)MathF.Round(edges.Top * corner)));
        var middle = new SKRectI(
            left, top,
            Math.Max(left + 1, own.Width - (int)MathF.Round(edges.Right * corner)),
            Math.Max(top + 1, own.Height - (int)MathF.Round(edges.Bottom * corner)));
        return Raster.Draw(
            width, height, (whole, middle, all: new SKRect(0, 0, width, height)),
            static (canvas, what) => canvas.DrawImageNinePatch(what.whole, what.middle, what.all, SKFilterMode.Linear));
    }

    private static void Placeholder(SKCanvas canvas, SKSizeI pixels)
    {
        using var paint = new SKPaint { Color = new SKColor(0xC7, 0x9B, 0xF5), IsAntialias = true };
        canvas.DrawRoundRect(new SKRect(0, 0, pixels.Width, pixels.Height), pixels.Width / 6f, pixels.Height / 6f, paint);
        paint.Color = new SKColor(0x4E, 0x24, 0x82);
        canvas.DrawCircle(pixels.Width / 2f, pixels.Height / 2f, Math.Min(pixels.Width, pixels.Height) / 5f, paint);
    }

    internal static SKColorFilter? Filter(bool isGrey, uint tint = NoTint)
    {
        if (isGrey)
        {
            const float r = 0.28f, g = 0.55f, b = 0.12f;
            return SKColorFilter.CreateColorMatrix([r, g, b, 0, 0.03f, r, g, b, 0, 0.03f, r, g, b, 0, 0.03f, 0, 0, 0, 1, 0]);
        }
        if (tint >> 24 == 0) return Dye(new SKColor(tint));
        return tint == NoTint ? null : SKColorFilter.CreateBlendMode(new SKColor(tint), SKBlendMode.Modulate);
    }

    // From the outlines' brown to the colour, as far as a pixel is from brown to white: its red tells how far.
    private static SKColorFilter Dye(SKColor color)
    {
        const float red = 0.290f, green = 0.145f, blue = 0.067f;
        const float steep = 1 / (1 - red);
        var (r, g, b) = ((color.Red / 255f) - red, (color.Green / 255f) - green, (color.Blue / 255f) - blue);
        return SKColorFilter.CreateColorMatrix(
        [
            r * steep, 0, 0, 0, red - (r * red * steep),
            g * steep, 0, 0, 0, green - (g * red * steep),
            b * steep, 0, 0, 0, blue - (b * red * steep),
            0, 0, 0, 1, 0,
        ]);
    }

    private static Dictionary<string, Edges> ReadSlices()
    {
        var found = new Dictionary<string, Edges>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Resources.List("art/").Where(n => n.EndsWith("/slices.json", StringComparison.Ordinal)))
        {
            var folder = file["art/".Length..^"slices.json".Length];
            using var json = JsonDocument.Parse(Resources.Read(file)!);
            foreach (var item in json.RootElement.EnumerateObject())
            {
                found[folder + item.Name] = new Edges(
                    item.Value[0].GetSingle(), item.Value[1].GetSingle(), item.Value[2].GetSingle(), item.Value[3].GetSingle());
            }
        }
        return found;
    }
}
