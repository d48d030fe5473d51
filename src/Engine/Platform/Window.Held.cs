using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// Asked what has happened, Windows doesn't answer before the player lets go of the window's bar or frame, and a Mac not before he lets go of the frame.
/// Until then SDL calls for frames in another way: without them, the game would stand still and the window's new room stay empty.
/// </summary>
public sealed unsafe partial class Window
{
    private static void DrawWhileHeld() => SDL3.SDL_AddEventWatch(&Follow, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Follow(nint nothing, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1 && Current is { IsClosing: false } window) window.Frame();
        return true;
    }
}
