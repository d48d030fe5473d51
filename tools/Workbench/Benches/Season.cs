using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>Drags the road of the season pass from one end to the other, drawn without a graphics card, against the same ground copied by bare library calls.</summary>
internal static class Season
{
    public static void Run()
    {
        Easel.Open("Prefabs/SeasonPass");
        var info = new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        using var other = SKSurface.Create(info);
        using var ground = Pictures.Render("map/panel-01", info.Size, 1);
        var renderer = new Renderer();
        App.Stage.View = new View(1280, 720);
        for (var i = 0; i < 60; i++) Frame();
        var road = SeasonPassControl.Instance!.Node.FindFirst<SeasonRoad>()!.FindFirst<ScrollView>()!;
        var frames = 0;
        Measure.Print("season scrolled", 900, Scroll, () => other.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, null), isPaced: true);

        // As fast as a hand throws it.
        void Scroll()
        {
            var way = frames++ * 20 % (2 * road.Range);
            road.Offset = way < road.Range ? way : (2 * road.Range) - way;
            Frame();
        }

        void Frame()
        {
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        }
    }
}
