using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// Whoever logs off or shuts the computer down ends the game. On Windows only its window hears of that, and SDL doesn't pass it on: once the window
/// has answered, the program may be gone at any moment. So everything is saved before it does.
/// </summary>
public sealed unsafe partial class Window
{
    private const int Procedure = -4;
    private const uint SessionEnds = 0x16;

    // What SDL makes of the window's messages.
    private static nint others;

    private static void OutliveSession(SDL_Window* window)
    {
        if (!OperatingSystem.IsWindows()) return;
        var handle = SDL3.SDL_GetPointerProperty(SDL3.SDL_GetWindowProperties(window), SDL3.SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        others = SetWindowLong(handle, Procedure, &Answer);
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint handle, uint message, nint isSo, nint why)
    {
        if (message == SessionEnds && isSo != 0) Current?.End();
        return Pass(others, handle, message, isSo, why);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLong(nint handle, int what, delegate* unmanaged<nint, uint, nint, nint, nint> value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint Pass(nint procedure, nint handle, uint message, nint first, nint second);
}
