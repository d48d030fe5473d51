using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>Where the window stands, how large it is, and the icon it is known by.</summary>
public sealed unsafe partial class Window
{
    /// <summary>
    /// The preference that keeps what the player has chosen: left, top, width, height, and 1 for a maximised window.
    /// "-" stands for what he left to the game.
    /// </summary>
    public const string LastPlace = "WindowPlace";

    /// <summary>The preference that keeps whether the player wants it to fill the screen.</summary>
    public const string FullScreen = "FullScreen";

    private const int Width = 1280, Height = 720;

    // When it was moved or resized, until it has come to rest.
    private double? moved;

    // Where it last came to rest; unknown while the game or the system puts it somewhere. What differs from that is the player's choice.
    private (SDL_Rect Place, bool IsLarge)? rest;

    // The screen it was fitted into, 0 when that is to be done anew.
    private SDL_DisplayID display;

    private string? iconName;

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
            rest = null;
            FitIntoScreen();
        }
    }

    /// <summary>Shows a picture of the content in the window's frame and in the task bar, drawn anew for each size.</summary>
    public void ShowIcon(string name)
    {
        iconName = name;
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

    /// <summary>Where a window is whole on its screen, however small that is; null where its frame takes all the room.</summary>
    /// <param name="hasSpot">It stays as near to its place as it can, instead of lying in the middle.</param>
    /// <param name="scale">How much larger than <paramref name="place"/> it should be.</param>
    /// <param name="room">What the system's own bars leave of the screen.</param>
    /// <param name="frame">What lies around the window.</param>
    internal static SDL_Rect? Fit(SDL_Rect place, bool hasSpot, float scale, SDL_Rect room, (int Top, int Left, int Bottom, int Right) frame)
    {
        var (left, top) = (room.x + frame.Left, room.y + frame.Top);
        var (width, height) = (room.w - frame.Left - frame.Right, room.h - frame.Top - frame.Bottom);
        scale = Math.Min(scale, Math.Min(width / (float)place.w, height / (float)place.h));
        if (scale <= 0) return null;
        (place.w, place.h) = ((int)(place.w * scale), (int)(place.h * scale));
        var (freeWidth, freeHeight) = (width - place.w, height - place.h);
        if (!hasSpot) (place.x, place.y) = (left + (freeWidth / 2), top + (freeHeight / 2));
        (place.x, place.y) = (Math.Clamp(place.x, left, left + freeWidth), Math.Clamp(place.y, top, top + freeHeight));
        return place;
    }

    // Where and as large as the player has chosen, otherwise as large as he wants things on this screen.
    private void FitIntoScreen()
    {
        SDL_Rect place, room;
        int top, left, bottom, right, width, height;
        moved = App.Clock.Real;
        var chosen = Chosen;
        var hasSpot = int.TryParse(chosen[0], out place.x) & int.TryParse(chosen[1], out place.y);
        var hasSize = int.TryParse(chosen[2], out place.w) & int.TryParse(chosen[3], out place.h) && place is { w: > 0, h: > 0 };
        if (!hasSize) (place.w, place.h) = (Width, Height);
        display = hasSpot && rest is null ? SDL3.SDL_GetDisplayForRect(&place) : SDL3.SDL_GetDisplayForWindow(window);
        if (!SDL3.SDL_GetDisplayUsableBounds(display, &room)) return;
        if (!SDL3.SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right)) (top, left, bottom, right) = (0, 0, 0, 0);
        var scale = hasSize ? 1 : Math.Max(1, SDL3.SDL_GetDisplayContentScale(display));
        if (Fit(place, hasSpot, scale, room, (top, left, bottom, right)) is not { } fitted) return;
        SDL3.SDL_GetWindowSize(window, &width, &height);
        // With that size it stays where the player or the system has put it.
        if ((fitted.w, fitted.h) == (width, height) && (rest is not null || (!hasSpot && chosen[4] != "1"))) return;
        rest = null;
        SDL3.SDL_SetWindowSize(window, fitted.w, fitted.h);
        SDL3.SDL_SetWindowPosition(window, fitted.x, fitted.y);
        if (chosen[4] == "1") SDL3.SDL_MaximizeWindow(window);
    }

    // Noted as soon as it stands still: a window that is maximised later no longer says where it was before. Another screen may have more room, or less.
    private void FollowPlace()
    {
        if (!(App.Clock.Real - moved > 0.5)) return;
        // While the player holds it by its bar, it takes no other size.
        moved = SDL3.SDL_GetGlobalMouseState(null, null) != 0 ? App.Clock.Real : null;
        if (moved is not null) return;
        if (display != 0) NotePlace();
        if (!HasNoPlace && SDL3.SDL_GetDisplayForWindow(window) != display) FitIntoScreen();
    }

    // What the game, the system or a small screen has done to it is no choice: the player's stays.
    private void NotePlace()
    {
        if (HasNoPlace) return;
        SDL_Rect now;
        SDL3.SDL_GetWindowPosition(window, &now.x, &now.y);
        SDL3.SDL_GetWindowSize(window, &now.w, &now.h);
        var isLarge = (SDL3.SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (rest is var (last, wasLarge))
        {
            var chosen = Chosen;
            if (isLarge != wasLarge)
            {
                chosen[4] = isLarge ? "1" : "0";
                // What it goes back to may be the size for another screen.
                if (!isLarge) display = 0;
            }
            else if (!isLarge)
            {
                if ((now.x, now.y) != (last.x, last.y)) (chosen[0], chosen[1]) = ($"{now.x}", $"{now.y}");
                if ((now.w, now.h) != (last.w, last.h)) (chosen[2], chosen[3]) = ($"{now.w}", $"{now.h}");
            }
            App.Preferences.SetString(LastPlace, string.Join(' ', chosen));
        }
        rest = (now, isLarge);
    }

    // What fills the screen, or is only in the task bar.
    private bool HasNoPlace => (SDL3.SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0;

    // Left, top, width, height, and 1 for a maximised one.
    private static string[] Chosen => App.Preferences.GetString(LastPlace).Split(' ') is { Length: 5 } saved ? saved : ["-", "-", "-", "-", "0"];
}
