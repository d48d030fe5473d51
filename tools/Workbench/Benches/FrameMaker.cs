using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>Makes frames of the game as a window shows them, without a graphics card; and for comparison the same ground copied by one bare library call.</summary>
internal sealed class FrameMaker : IDisposable
{
    private static readonly SKImageInfo info = new(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);

    private readonly SKSurface surface = SKSurface.Create(info), other = SKSurface.Create(info);
    private readonly Renderer renderer = new();
    private readonly SKImage ground;

    /// <param name="map">The folder of the map whose ground is copied.</param>
    public FrameMaker(string map = "map")
    {
        ground = Pictures.Render($"{map}/panel-01", info.Size, 1);
        App.Stage.View = new View(info.Width, info.Height);
    }

    /// <summary>A sixtieth of a second later.</summary>
    public void Next()
    {
        App.Step(1 / 60f);
        renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
    }

    public void CopyGround() => other.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, null);

    public void Dispose()
    {
        surface.Dispose();
        other.Dispose();
    }
}
