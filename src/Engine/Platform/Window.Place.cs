using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>Where the window stands, how large it is, and the icon it is known by.</summary>
public sealed unsafe partial class Window
{
    /// <summary>The preference that keeps where the window was: left, top, width, height, and 1 when it was maximised.</summary>
    public const string LastPlace = "WindowPlace";

    /// <summary>The preference that keeps whether the player wants it to fill the screen.</summary>
    public const string FullScreen = "FullScreen";

    private const int Width = 1280, Height = 720;

    // When it was moved or resized, until its new place is noted.
    private double? moved;

    /// <summary>Whether it fills the screen. The player's choice is kept.</summary>
    public bool IsFullScreen
    {
        get => (SDL3.SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set
        {
            if (value) NotePlace();
            SDL3.SDL_SetWindowFullscreen(window, value);
            App.Preferences.SetInt(FullScreen, value ? 1 : 0);
            if (value) return;
            SDL3.SDL_SyncWindow(window);
            // Wayland maximises it again: resized in that state, it would keep a gap at its side.
            if (SDL3.SDL_GetCurrentVideoDriver() == "wayland" && SDL3.SDL_RestoreWindow(window)) SDL3.SDL_SyncWindow(window);
            // Not every system puts it back where it was.
            FitIntoScreen();
        }
    }

    /// <summary>Shows a picture of the content in the window's frame and in the task bar, drawn anew for each size.</summary>
    public void ShowIcon(string name)
    {
        if (Pictures.Source(name) is not { } picture) return;
        SDL_Surface* icon = null;
        foreach (var size in (ReadOnlySpan<int>)[32, 16, 24, 48, 64, 128])
        {
            var drawn = SDL3.SDL_CreateSurface(size, size, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
            if (drawn == null) continue;
            using (var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul), drawn->pixels, drawn->pitch))
            {
                surface.Canvas.Scale(size / picture.CullRect.Width, size / picture.CullRect.Height);
                surface.Canvas.DrawPicture(picture);
            }
            if (icon == null)
            {
                icon = drawn;
                continue;
            }
            SDL3.SDL_AddSurfaceAlternateImage(icon, drawn);
            SDL3.SDL_DestroySurface(drawn);
        }
        if (icon == null) return;
        SDL3.SDL_SetWindowIcon(window, icon);
        SDL3.SDL_DestroySurface(icon);
    }

    // Where the window was the last time, or in the middle and as large as the player wants things on this screen. A small one has less room,
    // and its bar and the window's frame want some of that.
    private void FitIntoScreen()
    {
        SDL_Rect room;
        int top, left, bottom, right;
        var last = Array.ConvertAll(App.Preferences.GetString(LastPlace).Split(' '), static part => int.TryParse(part, out var number) ? number : 0);
        var isKnown = last is [_, _, > 0, > 0, _];
        var place = isKnown ? new SDL_Rect { x = last[0], y = last[1], w = last[2], h = last[3] } : new SDL_Rect { w = Width, h = Height };
        if (!SDL3.SDL_GetDisplayUsableBounds(isKnown ? SDL3.SDL_GetDisplayForRect(&place) : SDL3.SDL_GetDisplayForWindow(window), &room)) return;
        if (!SDL3.SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right)) (top, left, bottom, right) = (0, 0, 0, 0);
        var wanted = isKnown ? 1 : SDL3.SDL_GetWindowDisplayScale(window) / SDL3.SDL_GetWindowPixelDensity(window);
        var scale = Math.Min(wanted >= 1 ? wanted : 1, Math.Min((room.w - left - right) / (float)place.w, (room.h - top - bottom) / (float)place.h));
        if (scale <= 0 || (scale == 1 && !isKnown)) return;
        (place.w, place.h) = ((int)(place.w * scale), (int)(place.h * scale));
        if (!isKnown) (place.x, place.y) = (room.x + ((room.w + left - right - place.w) / 2), room.y + ((room.h + top - bottom - place.h) / 2));
        SDL3.SDL_SetWindowSize(window, place.w, place.h);
        SDL3.SDL_SetWindowPosition(window, Math.Clamp(place.x, room.x + left, room.x + room.w - right - place.w), Math.Clamp(place.y, room.y + top, room.y + room.h - bottom - place.h));
        if (isKnown && last[4] == 1) SDL3.SDL_MaximizeWindow(window);
    }

    // Noted as soon as it stands still: a window that is maximised later no longer says where it was before.
    private void FollowPlace()
    {
        if (App.Clock.Real - moved > 0.5) NotePlace();
    }

    // What fills the screen has no place of its own: the one before that stays.
    private void NotePlace()
    {
        moved = null;
        var state = SDL3.SDL_GetWindowFlags(window);
        if ((state & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0) return;
        int x, y, width, height;
        SDL3.SDL_GetWindowPosition(window, &x, &y);
        SDL3.SDL_GetWindowSize(window, &width, &height);
        var isLarge = (state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (isLarge) (width, height) = (Width, Height);
        var place = isLarge && App.Preferences.GetString(LastPlace) is { Length: > 2 } last ? last[..^2] : $"{x} {y} {width} {height}";
        App.Preferences.SetString(LastPlace, $"{place} {(isLarge ? 1 : 0)}");
    }
}
