using System.Diagnostics.CodeAnalysis;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// What the window draws on. While the game runs, the driver of the graphics card may crash or be replaced, and from then on the window would stay black.
/// Not every program that has begun with the old driver can use the new one: so the game goes on in memory until it is started again.
/// </summary>
public sealed unsafe partial class Window
{
    private const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

    private readonly string title;
    private SDL_Window* window;

    internal ICanvas Surface { get; set; }

    [MemberNotNull(nameof(Surface))]
    private void Open(string? drawing)
    {
        ICanvas? made = null;
        if (drawing == "gl" || (drawing != "memory" && GlCanvas.MayHaveCard))
        {
            SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            // Nobody should see a window that makes room for another one at once.
            window = SDL3.SDL_CreateWindow(title, Width, Height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            made = window == null ? null : GlCanvas.Create(window, evenSlow: drawing == "gl");
            if (made is not null) SDL3.SDL_ShowWindow(window);
            else if (window != null) SDL3.SDL_DestroyWindow(window);
        }
        if (made is null)
        {
            window = SDL3.SDL_CreateWindow(title, Width, Height, Flags);
            if (window == null) throw new InvalidOperationException($"no window: {SDL3.SDL_GetError()}");
            made = new MemoryCanvas(window);
        }
        Surface = made;
        OutliveInputMethod(window);
        OutliveSession(window);
        FitIntoScreen();
        if (App.Preferences.GetInt(FullScreen) == 1) SDL3.SDL_SetWindowFullscreen(window, true);
    }

    // In a window of its own: not every system shows anything else where a card has drawn.
    private void LeaveCard()
    {
        Log.Write("The graphics card no longer draws: the game goes on without it");
        NotePlace();
        Surface.Dispose();
        SDL3.SDL_DestroyWindow(window);
        (rest, written, caretPlace) = (null, null, default);
        Open("memory");
        if (iconName is not null) ShowIcon(iconName);
        // The whole screen was dark for a while.
        if (FocusLost is { } turnedAway) Safely.Call(turnedAway);
    }
}
