using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>The pictures and texts that are on the stage now, drawn by bare library calls: what a frame costs at the least.</summary>
internal sealed class BareScene : IDisposable
{
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque));
    private readonly List<Thing> things = Things();

    public BareScene() => Console.Error.WriteLine(
        $"{things.Count(t => t.Image is not null)} pictures, {things.Count(t => t.Text is not null)} texts, "
        + $"{App.Stage.Root.FindAll<Figure>().Count()} figures");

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
            things.Add(new Thing(Pictures.Render(source, size, 1), null, MathF.Round(at.X), MathF.Round(at.Y)));
        }
        return things;
    }

    public void Draw()
    {
        var canvas = surface.Canvas;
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

    public void Dispose() => surface.Dispose();
}
