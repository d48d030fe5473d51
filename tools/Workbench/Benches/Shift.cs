using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>A full kitchen in motion, against the same pictures and texts drawn by bare library calls.</summary>
internal static class Shift
{
    public static void Run()
    {
        Easel.Open("SampleShift");
        var info = new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        using var other = SKSurface.Create(info);
        var renderer = new Renderer();
        App.Stage.View = new View(1280, 720);
        AddTags();
        App.Step(1 / 60f);
        var things = Things();
        Console.Error.WriteLine($"{things.Count(t => t.Image is not null)} pictures, {things.Count(t => t.Text is not null)} texts, {App.Stage.Root.FindAll<Figure>().Count()} figures");
        Measure.Print("shift", 900, () =>
        {
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        }, () => Barely(other.Canvas, things));
    }

    // As full as a screen ever gets: forty price tags, a third of them bobbing.
    private static void AddTags()
    {
        for (var i = 0; i < 40; i++)
        {
            var tag = App.Stage.Root.AddChild(new Picture("ui/icons/coin", 44, 44) { Position = new Vector2(-560 + (i % 10 * 124), -330 + (i / 10 * 60)) });
            tag.Children.Add(new Picture("ui/icons/star", 20, 20) { X = -20 });
            tag.Children.Add(new Label($"+{i * 5}", Game.Kit.Looks.Badge) { X = 24 });
            if (i % 3 == 0) tag.MoveYTo(tag.Y + 12, 0.8f).Loop();
        }
    }

    private readonly record struct Thing(SKImage? Image, SKTextBlob? Text, float X, float Y);

    private static List<Thing> Things()
    {
        var things = new List<Thing>();
        foreach (var node in App.Stage.Root.FindAll<Node>().Where(n => n is Picture or Label or Figure))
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
