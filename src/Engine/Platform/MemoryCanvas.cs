using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>
/// The window's own pixels: the fastest way without a graphics card. A window that fills a 4K screen would be too much
/// for the processor: there, each drawn pixel fills four.
/// </summary>
internal sealed unsafe class MemoryCanvas(SDL_Window* window) : ICanvas
{
    private const int MostPixels = 6_500_000;

    private SKSurface? surface;
    private SDL_Surface* own;
    private nint pixels;
    private SKSizeI size;
    private int grain;

    public SKCanvas Canvas => surface!.Canvas;

    public bool IsCard => false;

    public bool IsLost => false;

    public int Grain(int width, int height) => width * height > MostPixels ? 2 : 1;

    public bool Begin(int width, int height)
    {
        own = SDL3.SDL_GetWindowSurface(window);
        // A window that fills the screen from the start may have kept the pixels of its first size.
        if (own != null && (own->w != width || own->h != height))
        {
            SDL3.SDL_DestroyWindowSurface(window);
            own = SDL3.SDL_GetWindowSurface(window);
        }
        if (own == null) throw new InvalidOperationException($"the window has no pixels: {SDL3.SDL_GetError()}");
        if (surface is not null && own->pixels == pixels && size == new SKSizeI(own->w, own->h)) return false;
        surface?.Dispose();
        pixels = own->pixels;
        size = new SKSizeI(own->w, own->h);
        grain = Grain(own->w, own->h);
        // Some remote screens have two bytes for a pixel.
        var colors = own->format == SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 ? SKColorType.Rgb565 : SKColorType.Bgra8888;
        var info = new SKImageInfo(own->w / grain, own->h / grain, colors, SKAlphaType.Opaque);
        surface = grain == 1 ? SKSurface.Create(info, pixels, own->pitch) : SKSurface.Create(info);
        return true;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count == 0) return;
        Span<SDL_Rect> places = stackalloc SDL_Rect[changed.Count];
        for (var i = 0; i < places.Length; i++)
        {
            var area = SKRectI.Intersect(changed[i], new SKRectI(0, 0, size.Width / grain, size.Height / grain));
            if (grain == 2) Double(area);
            places[i] = new SDL_Rect { x = area.Left * grain, y = area.Top * grain, w = area.Width * grain, h = area.Height * grain };
        }
        fixed (SDL_Rect* first = places) SDL3.SDL_UpdateWindowSurfaceRects(window, first, places.Length);
    }

    public void Dispose() => surface?.Dispose();

    private void Double(SKRectI area)
    {
        using var drawn = surface!.PeekPixels();
        var bytes = drawn.BytesPerPixel;
        for (var y = area.Top; y < area.Bottom; y++)
        {
            var from = (void*)drawn.GetPixels(area.Left, y);
            var to = (byte*)pixels + (2L * y * own->pitch) + (2L * bytes * area.Left);
            for (var x = 0; x < area.Width; x++)
            {
                if (bytes == 4) ((ulong*)to)[x] = ((uint*)from)[x] * 0x1_0000_0001UL;
                else ((uint*)to)[x] = ((ushort*)from)[x] * 0x1_0001U;
            }
            new Span<byte>(to, 2 * bytes * area.Width).CopyTo(new Span<byte>(to + own->pitch, 2 * bytes * area.Width));
        }
    }
}
