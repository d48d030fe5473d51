using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>OpenGL, for computers with a graphics card.</summary>
internal sealed unsafe class GlCanvas : ICanvas
{
    private const uint RendererName = 0x1F01;
    private const uint Rgba8 = 0x8058;

    // Bytes of pictures that stay on the card: enough to drag a map from end to end, and to go near in a garden and back. With the library's own limit,
    // a very large window's wouldn't even do for one frame, and would be copied there anew for each.
    private const long LeastRoom = 256 << 20, RoomPerPixel = 80;
    private static readonly string[] software = ["llvmpipe", "softpipe", "swrast", "software", "gdi generic", "basic render"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* state;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private GlCanvas(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
        if (SDL3.SDL_GL_ExtensionSupported("GL_ARB_robustness"u8))
        {
            AskReset = (delegate* unmanaged<uint>)SDL3.SDL_GL_GetProcAddress("glGetGraphicsResetStatusARB"u8);
        }
    }

    /// <summary>The driver's answer isn't 0 when it has started anew; null where it can't tell.</summary>
    internal delegate* unmanaged<uint> AskReset { get; set; }

    public SKCanvas Canvas => surface!.Canvas;

    public bool IsCard => true;

    public bool IsLost
    {
        get
        {
            // A driver may say it only once. What is abandoned stays so.
            if (AskReset != null && AskReset() != 0) context.AbandonContext();
            return context.IsAbandoned;
        }
    }

    public int Grain(int width, int height) => 1;

    /// <summary>Loading OpenGL only to find that it is software takes longer than everything else before the first picture.</summary>
    public static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    /// <summary>Null where OpenGL is missing, or only software and therefore slower than drawing in memory.</summary>
    public static GlCanvas? Create(SDL_Window* window, bool evenSlow)
    {
        var state = Begin(window, isTold: true);
        if (state == null) state = Begin(window, isTold: false);
        if (state == null) return null;
        if ((evenSlow || HasCard()) && GRGlInterface.Create(Function) is { } functions && GRContext.CreateGl(functions) is { } context)
        {
            SDL3.SDL_GL_SetSwapInterval(1);
            return new GlCanvas(window, state, context);
        }
        SDL3.SDL_GL_DestroyContext(state);
        return null;
    }

    public bool Begin(int width, int height)
    {
        if (target is not null && target.Width == width && target.Height == height) return false;
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        context.SetResourceCacheLimit(Math.Max(LeastRoom, RoomPerPixel * width * height));
        return true;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count == 0) return;
        context.Flush();
        SDL3.SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL3.SDL_GL_DestroyContext(state);
    }

    // Only who asks for it is told when the driver starts anew, and not every driver can do that.
    private static SDL_GLContextState* Begin(SDL_Window* window, bool isTold)
    {
        SDL3.SDL_GL_SetAttribute(
            SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION,
            isTold ? (int)SDL_GLContextResetNotification.SDL_GL_CONTEXT_RESET_LOSE_CONTEXT : 0);
        SDL3.SDL_GL_SetAttribute(
            SDL_GLAttr.SDL_GL_CONTEXT_FLAGS,
            isTold ? (int)SDL_GLContextFlag.SDL_GL_CONTEXT_ROBUST_ACCESS_FLAG : 0);
        return SDL3.SDL_GL_CreateContext(window);
    }

    // Some systems hand out a function for any name: one that isn't OpenGL's crashes when it is called.
    private static nint Function(string name) => name.StartsWith("gl", StringComparison.Ordinal) ? SDL3.SDL_GL_GetProcAddress(name) : 0;

    private static bool HasCard()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL3.SDL_GL_GetProcAddress("glGetString"u8);
        var card = ask == null ? null : Marshal.PtrToStringUTF8((nint)ask(RendererName));
        return card is not null && !software.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
    }
}
