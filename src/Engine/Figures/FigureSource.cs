using System.Collections.Concurrent;
using System.Text.Json;
using SkiaSharp;

namespace Zestova.Engine.Figures;

/// <summary>A figure of the content: its parts and its clips. Shared by all figures that look alike.</summary>
internal sealed class FigureSource
{
    private static readonly Kept<(FigureSource, int), SKImage[]> images = new(32, static parts => parts.Sum(static part => part.Info.BytesSize64));
    private static readonly Orders<(FigureSource Source, float Scale)> coming = new(static order => order.Source.Images(order.Scale));
    private static ConcurrentDictionary<string, FigureSource?> sources = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, SKRect> boxes = new();
    private readonly ConcurrentDictionary<(Clip, Clip), Clip> mixed = new();
    private readonly string name;

    private FigureSource(string name, JsonElement json)
    {
        this.name = name;
        Size = new Vector2(json.GetProperty("size")[0].GetSingle(), json.GetProperty("size")[1].GetSingle());
        var parts = json.GetProperty("parts").EnumerateArray().ToArray();
        var names = Array.ConvertAll(parts, p => p.GetProperty("name").GetString()!);
        Parts = Array.ConvertAll(parts, p =>
        {
            var pivot = p.GetProperty("pivot");
            var box = p.GetProperty("box");
            return new Part(
                p.GetProperty("name").GetString()!, Array.IndexOf(names, p.GetProperty("parent").GetString()),
                new Vector2(pivot[0].GetSingle(), pivot[1].GetSingle()),
                SKRect.Create(box[0].GetSingle(), box[1].GetSingle(), box[2].GetSingle(), box[3].GetSingle()));
        });
        Clips = json.GetProperty("clips").EnumerateObject()
            .Where(c => c.Value.ValueKind == JsonValueKind.Object && c.Value.TryGetProperty("length", out _))
            .ToDictionary(c => c.Name, c => new Clip(c.Name, c.Value, names));
    }

    public Vector2 Size { get; }

    public Part[] Parts { get; }

    public IReadOnlyDictionary<string, Clip> Clips { get; }

    public static FigureSource? Get(string name) => sources.GetOrAdd(name, static name =>
    {
        if (Resources.Read($"{name}.figure") is not { } bytes)
        {
            Log.Once($"no figure {name}");
            return null;
        }
        using var json = JsonDocument.Parse(bytes);
        return new FigureSource(name, json.RootElement);
    });

    /// <summary>Makes the pixels of a figure's parts. False when it is no figure.</summary>
    public static bool Prepare(string name, float scale)
    {
        if (!Resources.Has($"{name}.figure")) return false;
        Get(name)?.Images(scale);
        return true;
    }

    /// <summary>Other packs are open. What a thread is still reading from the former ones stays with those.</summary>
    public static void Forget()
    {
        sources = new(StringComparer.OrdinalIgnoreCase);
        images.Clear();
    }

    public static void NextScene() => images.NextScene();

    public static void NextSize() => images.Clear();

    public bool Has(float scale) => images.TryGet((this, Step(scale)), out _);

    /// <summary>Whether the parts are there at this scale; otherwise they are made on another thread.</summary>
    public bool IsReady(float scale)
    {
        if (Has(scale)) return true;
        coming.Add((this, scale));
        return false;
    }

    /// <summary>A clip with the face of another; always the same one, because its looks are kept.</summary>
    public Clip Mix(Clip body, Clip face) => mixed.GetOrAdd((body, face), static both => new Clip(both.Item1, both.Item2));

    /// <summary>What the figure covers at some time of a clip, in its own units, y down.</summary>
    public SKRect BoxOf(Clip? clip) => boxes.TryGetValue(clip?.Name ?? "", out var box) ? box : boxes[clip?.Name ?? ""] = Measure(clip);

    /// <summary>The pixels of all parts at so many pixels per unit.</summary>
    public SKImage[] Images(float scale)
    {
        var key = (this, Step(scale));
        return images.TryGet(key, out var parts) ? parts : images.Add(key, Array.ConvertAll(Parts, part => Draw(part, scale)));
    }

    private SKRect Measure(Clip? clip)
    {
        // Pixels are whole, so that a frame may lie a little over its parts.
        const float Rounding = 3;
        var pose = new Pose(Parts.Length);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var step = 0; step <= (clip?.Length ?? 0) * FigureFrames.PerSecond; step++)
        {
            pose.Take(clip, step / (float)FigureFrames.PerSecond);
            pose.Place(this);
            var (least, most) = pose.Box(this, Matrix3x2.Identity);
            (low, high) = (Vector2.Min(low, least), Vector2.Max(high, most));
        }
        return low.X > high.X ? SKRect.Empty : SKRect.Inflate(new SKRect(low.X, low.Y, high.X, high.Y), Rounding, Rounding);
    }

    private SKImage Draw(Part part, float scale) =>
        Raster.Draw((int)MathF.Ceiling(part.Box.Width * scale), (int)MathF.Ceiling(part.Box.Height * scale), (part, scale), (canvas, what) =>
        {
            canvas.Scale(what.scale);
            canvas.Translate(-what.part.Box.Left, -what.part.Box.Top);
            if (Pictures.Source($"{name}#{what.part.Name}") is { } picture) canvas.DrawPicture(picture);
        });

    private static int Step(float scale) => (int)MathF.Round(scale * 1000);

    /// <param name="Parent">The place of the part it hangs on, or -1.</param>
    /// <param name="Pivot">Where it turns, in the figure's own units, y down.</param>
    /// <param name="Box">What it covers.</param>
    public sealed record Part(string Name, int Parent, Vector2 Pivot, SKRect Box);
}
