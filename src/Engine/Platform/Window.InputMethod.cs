using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// On X11 an input method may end or start anew while the game runs, and takes its part of the window along. SDL goes on using that, and the next key or
/// change of windows ends the game. It is mended in SDL since July 2026: once our package is newer than that, this file can go.
/// </summary>
public sealed unsafe partial class Window
{
    private const int Words = 128;

    // The names that X11 has for its screen and for the window.
    private static nint screen, number;

    // Closing SDL as a whole would end it once more.
    internal static bool HasMethodGone { get; set; }

    private static void OutliveInputMethod(SDL_Window* window)
    {
        if (SDL3.SDL_GetCurrentVideoDriver() != "x11") return;
        var part = FindPart(window);
        if (part == 0) return;
        var call = new Callback(part, &Replace);
        SetValues(*(nint*)part, "destroyCallback", &call, 0);
    }

    /// <summary>Where SDL keeps the input method's part of a window; 0 where there is none.</summary>
    internal static nint FindPart(SDL_Window* window)
    {
        var properties = SDL3.SDL_GetWindowProperties(window);
        screen = SDL3.SDL_GetPointerProperty(properties, SDL3.SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        number = (nint)SDL3.SDL_GetNumberProperty(properties, SDL3.SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        // What SDL knows of a window on X11 begins with the window and its number there, and the input method's part names that number, too.
        var known = Find((nint)window, at => Read(at, 2) is [var first, var second, ..] && first == (nint)window && second == number);
        return known == 0 ? 0 : Find(*(nint*)known, at => Read(at, 4) is [_, _, _, var own] && own == number);
    }

    // Where in a record the pointer stands that leads to what is looked for.
    private static nint Find(nint record, Predicate<nint> isIt)
    {
        var words = Read(record, Words);
        var found = Array.FindIndex(words, word => word != record && isIt(word));
        return found < 0 ? 0 : record + (found * sizeof(nint));
    }

    // Not every number there is a place in memory: the system says so, where reading it would end the game.
    private static nint[] Read(nint at, int count)
    {
        var words = new nint[count];
        fixed (nint* to = words)
        {
            var (here, there) = (new Piece((nint)to, count * sizeof(nint)), new Piece(at, count * sizeof(nint)));
            return words[..(int)(Math.Max(0, ReadMemory(Environment.ProcessId, &here, 1, &there, 1, 0)) / sizeof(nint))];
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    internal static void Replace(nint gone, nint* part, nint nothing)
    {
        HasMethodGone = true;
        // Without any there are no Cyrillic or Greek letters, and no accents. X11 brings one along that never ends.
        const int Letters = 0, Plain = 0x408;
        SetLocale(Letters, "");
        SetModifiers("@im=none");
        var method = OpenMethod(screen, 0, 0, 0);
        *part = method == 0 ? 0 : MakePart(method, "inputStyle", Plain, "clientWindow", number, "focusWindow", number, 0);
        if (*part != 0) Focus(*part);
    }

    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocale(int what, string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetLocaleModifiers", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetModifiers(string method);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenIM")]
    private static partial nint OpenMethod(nint screen, nint settings, nint name, nint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XCreateIC", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint MakePart(nint method, string style, nint plain, string client, nint window, string focus, nint same, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICFocus")]
    private static partial void Focus(nint part);

    [LibraryImport("libc", EntryPoint = "process_vm_readv")]
    private static partial nint ReadMemory(int process, Piece* to, nuint count, Piece* from, nuint fromCount, nuint flags);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetValues(nint part, string name, Callback* value, nint end);

    private readonly record struct Piece(nint At, nint Length);

    private readonly struct Callback(nint data, delegate* unmanaged[Cdecl]<nint, nint*, nint, void> call)
    {
        public readonly nint Data = data;
        public readonly delegate* unmanaged[Cdecl]<nint, nint*, nint, void> Call = call;
    }
}
