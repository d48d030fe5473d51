using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>Its driver has crashed, or a newer one was installed meanwhile.</summary>
internal sealed class LostCard : ICanvas
{
    public SKCanvas Canvas => throw new InvalidOperationException("lost");

    public bool IsCard => true;

    public bool IsLost => true;

    public int Grain(int width, int height) => 1;

    public bool Begin(int width, int height) => false;

    public void Show(IReadOnlyList<SKRectI> changed) { }

    public void Dispose() { }
}
