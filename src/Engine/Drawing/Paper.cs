using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>Shows the stage as a window does, without one: for tests, pictures and measurements.</summary>
internal sealed class Paper : IDisposable
{
    private readonly View view;
    private readonly SKSurface surface;
    private readonly Renderer renderer = new();

    public Paper(View view)
    {
        App.Stage.View = this.view = view;
        Pixels = new SKBitmap(new SKImageInfo(view.PixelWidth, view.PixelHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
        surface = SKSurface.Create(Pixels.Info, Pixels.GetPixels());
    }

    public SKBitmap Pixels { get; }

    /// <param name="root">Draws only this part of the stage.</param>
    /// <param name="waits">However busy the machine is, what other threads make is there.</param>
    public void Draw(Node? root = null, bool waits = false)
    {
        if (waits) SpinWait.SpinUntil(static () => !Workshop.IsBusy);
        // A game that has started anew has another stage.
        App.Stage.View = view;
        renderer.Draw(surface.Canvas, root ?? App.Stage.Root);
    }

    public void Dispose()
    {
        surface.Dispose();
        Pixels.Dispose();
    }
}
