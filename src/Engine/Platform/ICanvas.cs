using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>Where a window's frames are drawn.</summary>
internal interface ICanvas : IDisposable
{
    SKCanvas Canvas { get; }

    /// <summary>Whether the canvas still holds the last frame.</summary>
    bool Keeps { get; }

    /// <returns>Whether it is a new canvas that must be drawn whole.</returns>
    bool Begin(int width, int height);

    void Show(IReadOnlyList<SKRectI> changed);
}
