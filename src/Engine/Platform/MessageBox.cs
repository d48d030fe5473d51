using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>A small window of the system itself: for what the game can't say in its own, because that isn't there yet or can't go on.</summary>
public static unsafe partial class MessageBox
{
    private const uint ErrorSign = 0x10, InformationSign = 0x40;

    /// <summary>Shows a text until the player has read it. False where there is no screen to show it on.</summary>
    public static bool Show(string title, string text, bool isTrouble = true) =>
        // The library beside the program may be what is missing, and programs with a window of their own have no console there.
        OperatingSystem.IsWindows()
            ? MessageBoxW(0, text, title, isTrouble ? ErrorSign : InformationSign) != 0
            : SDL3.SDL_ShowSimpleMessageBox(
                isTrouble ? SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR : SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);

    /// <summary>Lets the player choose; false also stands for closing it, and for no screen.</summary>
    public static bool Ask(string title, string text, string yes, string no)
    {
        var texts = Array.ConvertAll([title, text, yes, no], static one => (nint)Marshal.StringToCoTaskMemUTF8(one));
        var buttons = stackalloc SDL_MessageBoxButtonData[]
        {
            new() { flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, buttonID = 0, text = (byte*)texts[3] },
            new() { flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, buttonID = 1, text = (byte*)texts[2] },
        };
        var box = new SDL_MessageBoxData
        {
            flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR,
            title = (byte*)texts[0],
            message = (byte*)texts[1],
            numbuttons = 2,
            buttons = buttons,
        };
        var chosen = 0;
        var isShown = SDL3.SDL_ShowMessageBox(&box, &chosen);
        Array.ForEach(texts, static one => Marshal.FreeCoTaskMem(one));
        return isShown && chosen == 1;
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
