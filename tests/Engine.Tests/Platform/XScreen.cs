using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>A screen of X11 that nobody sees, and somebody who does there what a player and the desktop do.</summary>
public sealed unsafe partial class XScreen : IDisposable
{
    private const int Synchronous = 0, Asynchronous = 1;

    private readonly Process? server;
    private readonly string name = "";
    private readonly nint display;
    private readonly nint root;

    public XScreen() : this(24)
    {
    }

    /// <param name="bits">For each pixel: some remote screens have 16.</param>
    internal XScreen(int bits)
    {
        // What presses its keys and buttons is a package of its own.
        if (!NativeLibrary.TryLoad("libXtst.so.6", out _)) return;
        // It ends when nobody uses it any more.
        try
        {
            server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-terminate", "-screen", "0", $"1600x900x{bits}"])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            });
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return;
        }
        var number = server!.StandardOutput.ReadLineAsync();
        Assert.True(HoldUp.Until(number, TimeSpan.FromMinutes(1)), "Xvfb doesn't say which screen it has.");
        name = $":{number.GetAwaiter().GetResult()}";
        Choose();
        display = Open(name);
        if (IsThere) root = Root(display);
    }

    public bool IsThere => display != 0;

    /// <summary>The next window opens here.</summary>
    public void Choose() => SDL3.SDL_setenv_unsafe("DISPLAY", name, 1);

    /// <summary>Presses and lets go at once. A window manager sees the press first, and hands it on when the button is up again.</summary>
    public void Click(int x, int y)
    {
        const int Pressed = 4, Replay = 2;
        Grab(display, 1, 1 << 15, root, 1, Pressed, Synchronous, Asynchronous, 0, 0);
        Point(display, 0, x, y, 0);
        Button(display, 1, 1, 0);
        Button(display, 1, 0, 0);
        var happened = stackalloc nint[24];
        do Next(display, happened); while (*(int*)happened != Pressed);
        Allow(display, Replay, 0);
        Ungrab(display, 1, 1 << 15, root);
        Sync(display, 0);
    }

    /// <param name="name">X11's name for a key.</param>
    /// <param name="isAnswer">It is for a question of the system, which lies above the middle of the screen.</param>
    public void Type(string name, bool isAnswer = false)
    {
        var key = KeyOf(display, Symbol(name));
        Point(display, 0, 800, 310, 0);
        // Without a window manager the keys would still be for the game.
        if (isAnswer) Focus(display, 1, 0, 0);
        Key(display, key, 1, 0);
        Key(display, key, 0, 0);
        Sync(display, 0);
    }

    /// <summary>The player locks the screen, or is back.</summary>
    public void Lock(bool isLocked)
    {
        if (isLocked) GrabKeys(display, root, 0, Asynchronous, Asynchronous, 0);
        else UngrabKeys(display, 0);
        Sync(display, 0);
    }

    /// <summary>The player maximises the window, or takes that back: its size is left as it is.</summary>
    public void Maximise(SDL_Window* window, bool isLarge)
    {
        const int Names = 4, WholeWords = 32;
        var state = stackalloc nint[] { Atom(display, "_NET_WM_STATE_MAXIMIZED_VERT", 0), Atom(display, "_NET_WM_STATE_MAXIMIZED_HORZ", 0) };
        SetProperty(display, NumberOf(window), Atom(display, "_NET_WM_STATE", 0), Names, WholeWords, 0, state, isLarge ? 2 : 0);
        Sync(display, 0);
    }

    /// <summary>Another window covers the whole screen.</summary>
    public void Cover()
    {
        Map(display, Make(display, root, 0, 0, 1600, 900, 0, 0, 0));
        Sync(display, 0);
    }

    /// <summary>What the player sees there.</summary>
    public SKColor Pixel(int x, int y) => Pixels(x, y, 1)[0];

    /// <summary>A row of pixels, from the left.</summary>
    public SKColor[] Pixels(int x, int y, int count)
    {
        const int WholePixels = 2;
        // Its size and format come before the place of its pixels.
        var image = Image(display, root, x, y, (uint)count, 1, -1, WholePixels);
        return Array.ConvertAll(new ReadOnlySpan<uint>(*(uint**)(image + 16), count).ToArray(), static pixel => new SKColor(pixel | 0xFF000000));
    }

    /// <summary>The icon that the window gives to task bars: width, height and pixels.</summary>
    public uint[] Icon(SDL_Window* window)
    {
        var words = Read(NumberOf(window), "_NET_WM_ICON", out var count);
        return [.. new ReadOnlySpan<nint>(words, count).ToArray().Select(static word => (uint)word)];
    }

    /// <summary>What the windows are called.</summary>
    public string[] Titles()
    {
        nint above;
        nint* windows;
        uint count;
        Below(display, root, &above, &above, &windows, &count);
        return Array.ConvertAll(
            new ReadOnlySpan<nint>(windows, (int)count).ToArray(), window => Marshal.PtrToStringUTF8((nint)Read(window, "_NET_WM_NAME", out _)) ?? "");
    }

    public void Dispose()
    {
        if (display != 0) Close(display);
        server?.Dispose();
    }

    private nint* Read(nint window, string name, out int length)
    {
        nint* words;
        nint kind, count, rest;
        int bits;
        Property(display, window, Atom(display, name, 0), 0, 100_000, 0, 0, &kind, &bits, &count, &rest, &words);
        length = (int)count;
        return words;
    }

    private static nint NumberOf(SDL_Window* window) =>
        (nint)SDL3.SDL_GetNumberProperty(SDL3.SDL_GetWindowProperties(window), SDL3.SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Sync(nint display, int discards);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int Next(nint display, nint* happened);

    [LibraryImport("libX11.so.6", EntryPoint = "XGrabButton")]
    private static partial int Grab(nint display, uint button, uint held, nint window, int isOwner, uint events, int mouse, int keys, nint within, nint cursor);

    [LibraryImport("libX11.so.6", EntryPoint = "XUngrabButton")]
    private static partial int Ungrab(nint display, uint button, uint held, nint window);

    [LibraryImport("libX11.so.6", EntryPoint = "XAllowEvents")]
    private static partial int Allow(nint display, int mode, nint time);

    [LibraryImport("libX11.so.6", EntryPoint = "XGrabKeyboard")]
    private static partial int GrabKeys(nint display, nint window, int isOwner, int mouse, int keys, nint time);

    [LibraryImport("libX11.so.6", EntryPoint = "XUngrabKeyboard")]
    private static partial int UngrabKeys(nint display, nint time);

    [LibraryImport("libX11.so.6", EntryPoint = "XCreateSimpleWindow")]
    private static partial nint Make(nint display, nint parent, int x, int y, uint width, uint height, uint border, nint borderColor, nint color);

    [LibraryImport("libX11.so.6", EntryPoint = "XMapRaised")]
    private static partial int Map(nint display, nint window);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetImage")]
    private static partial nint Image(nint display, nint window, int x, int y, uint width, uint height, nint planes, int format);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static partial int Below(nint display, nint window, nint* root, nint* parent, nint** windows, uint* count);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, int isKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int Property(
        nint display, nint window, nint name, nint start, nint length, int deletes, nint wanted, nint* kind, int* bits, nint* count, nint* rest, nint** words);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int SetProperty(nint display, nint window, nint name, nint kind, int bits, int mode, nint* words, int count);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeMotionEvent")]
    private static partial int Point(nint display, int screen, int x, int y, nint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeButtonEvent")]
    private static partial int Button(nint display, uint button, int isDown, nint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeKeyEvent")]
    private static partial int Key(nint display, uint key, int isDown, nint delay);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetInputFocus")]
    private static partial int Focus(nint display, nint window, int after, nint time);

    [LibraryImport("libX11.so.6", EntryPoint = "XStringToKeysym", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Symbol(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XKeysymToKeycode")]
    private static partial byte KeyOf(nint display, nint symbol);
}
