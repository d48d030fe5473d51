using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>The window's own pixels: the fastest way without a graphics card.</summary>
internal sealed unsafe class MemoryCanvas(SDL_Window* window) : ICanvas
{
    private SKSurface? surface;
    private nint pixels;
    private SKSizeI size;

    public SKCanvas Canvas => surface!.Canvas;

    public bool Keeps => true;

    public bool Begin(int width, int height)
    {
        var own = SDL3.SDL_GetWindowSurface(window);
        if (own == null) throw new InvalidOperationException($"the window has no pixels: {SDL3.SDL_GetError()}");
        if (surface is not null && own->pixels == pixels && size == new SKSizeI(own->w, own->h)) return false;
        surface?.Dispose();
        pixels = own->pixels;
        size = new SKSizeI(own->w, own->h);
        surface = SKSurface.Create(new SKImageInfo(own->w, own->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels, own->pitch);
        return true;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count == 0) return;
        Span<SDL_Rect> places = stackalloc SDL_Rect[changed.Count];
        for (var i = 0; i < places.Length; i++)
        {
            var area = SKRectI.Intersect(changed[i], new SKRectI(0, 0, size.Width, size.Height));
            places[i] = new SDL_Rect { x = area.Left, y = area.Top, w = area.Width, h = area.Height };
        }
        fixed (SDL_Rect* first = places) SDL3.SDL_UpdateWindowSurfaceRects(window, first, places.Length);
    }

    public void Dispose() => surface?.Dispose();
}
