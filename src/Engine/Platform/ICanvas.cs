using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>Where a window's frames are drawn.</summary>
internal interface ICanvas : IDisposable
{
    SKCanvas Canvas { get; }

    /// <summary>Whether a graphics card draws. Elsewhere the canvas still holds the last frame.</summary>
    bool IsCard { get; }

    /// <summary>Whether nothing that is drawn here will ever be seen again.</summary>
    bool IsLost { get; }

    /// <summary>How many pixels of such a window, each way, are drawn as one.</summary>
    int Grain(int width, int height);

    /// <returns>Whether it is a new canvas that must be drawn whole.</returns>
    bool Begin(int width, int height);

    void Show(IReadOnlyList<SKRectI> changed);
}
