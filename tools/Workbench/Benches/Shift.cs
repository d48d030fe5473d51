using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>A shift in full swing, four guests at the bar and all pans hot, against the same pictures and texts drawn by bare library calls.</summary>
internal static class Shift
{
    public static void Run()
    {
        Easel.Open("Gameplay", "busy");
        var info = new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        using var other = SKSurface.Create(info);
        var renderer = new Renderer();
        App.Stage.View = new View(1280, 720);
        // Until all four sit at the bar.
        for (var i = 0; i < 120; i++) App.Step(0.1f);
        var things = Things();
        Console.Error.WriteLine($"{things.Count(t => t.Image is not null)} pictures, {things.Count(t => t.Text is not null)} texts, {App.Stage.Root.FindAll<Figure>().Count()} figures");
        var frame = 0;
        Measure.Print("shift", 900, () =>
        {
            // What is done makes room for what cooks.
            if (++frame % 20 == 0) Game.Kitchen.ManageRestarant.Instance!.Clocks.FirstOrDefault(clock => clock.IsPan && clock.isComplete)?.GetFood();
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        }, () => Barely(other.Canvas, things), new() { ["times_real_time_undrawn"] = Undrawn() });
    }

    /// <summary>How much faster than real time the same shift runs when nobody looks, in steps of a sixtieth.</summary>
    private static double Undrawn()
    {
        const int Frames = 600;
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++) App.Step(1 / 60f);
        return Frames / 60.0 / System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private readonly record struct Thing(SKImage? Image, SKTextBlob? Text, float X, float Y);

    private static List<Thing> Things()
    {
        var things = new List<Thing>();
        foreach (var node in App.Stage.Root.FindAll<Node>().Where(n => n is { IsAwake: true } and (Picture or Figure or Label { Text.Length: > 0 })))
        {
            var at = new Vector2(640, 360) + ((node.StagePosition + (node.Size * new Vector2(-0.5f, 0.5f))) * new Vector2(1, -1));
            if (node is Label label)
            {
                using var font = new SKFont(SKTypeface.Default, label.Look.Size);
                things.Add(new Thing(null, SKTextBlob.Create(label.Text, font), at.X, at.Y + label.Look.Size));
                continue;
            }
            var size = new SKSizeI((int)MathF.Round(node.Width), (int)MathF.Round(node.Height));
            var source = node is Picture picture ? picture.Source : "people/student";
            things.Add(new Thing(Pictures.Render(source, size, 1, false, 0xFFFFFFFF), null, MathF.Round(at.X), MathF.Round(at.Y)));
        }
        return things;
    }

    private static void Barely(SKCanvas canvas, List<Thing> things)
    {
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 6, Color = new SKColor(0xFF4A2511) };
        using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };
        foreach (var thing in things)
        {
            if (thing.Image is not null)
            {
                canvas.DrawImage(thing.Image, thing.X, thing.Y, SKSamplingOptions.Default, null);
                continue;
            }
            canvas.DrawText(thing.Text, thing.X, thing.Y, rim);
            canvas.DrawText(thing.Text, thing.X, thing.Y, ink);
        }
    }
}
