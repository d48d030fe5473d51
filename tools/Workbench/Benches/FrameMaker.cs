using SkiaSharp;

namespace Zestova.Workbench.Benches;

/// <summary>Makes frames as a window shows them, without a graphics card; and for comparison a map's ground copied by one bare library call.</summary>
internal sealed class FrameMaker : IDisposable
{
    private static readonly SKImageInfo info = new(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque);

    private readonly Paper paper = new(new View(info.Width, info.Height));
    private readonly SKSurface other = SKSurface.Create(info);
    private readonly SKImage ground;

    /// <param name="map">The folder of the map whose ground is copied.</param>
    public FrameMaker(string map = "map") => ground = Pictures.Render($"{map}/panel-01", info.Size, 1);

    /// <summary>A sixtieth of a second later.</summary>
    public void Next()
    {
        App.Step(1 / 60f);
        paper.Draw();
    }

    public void CopyGround() => other.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, null);

    public void Dispose()
    {
        paper.Dispose();
        other.Dispose();
    }
}
