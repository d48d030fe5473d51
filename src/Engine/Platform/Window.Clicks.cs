using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// On X11 a click comes twice: from the mouse, and again when the window manager has looked at it. The copy of a press changes
/// nothing while the button is down, but a tap on a touchpad may be over by then, and became two. Both copies have the same time.
/// </summary>
public sealed unsafe partial class Window
{
    // The numbers that X11 and its input extension give to a press, and X11 to all that extensions say.
    private const int Press = 4, Extended = 35;

    private static nint lastPress;

    /// <summary>When the press was that X11 is just telling about, in its own time; 0 when it tells something else.</summary>
    internal static nint PressTime { get; set; }

    private static void TellClicksFromTheirCopies()
    {
        SDL3.SDL_SetEventFilter(&IsNew, 0);
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11") SDL3.SDL_SetX11EventHook(&Read, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Read(nint nothing, nint told)
    {
        var it = (XEvent*)told;
        FollowKeys(it->Type, it->Mode);
        PressTime = it->Type == Press ? it->Time : it->Type == Extended && it->Kind == Press ? it->Extension->Time : 0;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool IsNew(nint nothing, SDL_Event* happened)
    {
        if (happened->Type != SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN || PressTime == 0) return true;
        var isCopy = PressTime == lastPress;
        lastPress = PressTime;
        return !isCopy;
    }

    // The beginnings of XButtonEvent, XFocusChangeEvent and XGenericEventCookie in one.
    [StructLayout(LayoutKind.Explicit)]
    private readonly struct XEvent
    {
        [FieldOffset(0)] public readonly int Type;
        [FieldOffset(36)] public readonly int Kind;
        [FieldOffset(40)] public readonly int Mode;
        [FieldOffset(48)] public readonly XExtension* Extension;
        [FieldOffset(56)] public readonly nint Time;
    }

    // The beginning of XIDeviceEvent.
    [StructLayout(LayoutKind.Explicit)]
    private readonly struct XExtension
    {
        [FieldOffset(40)] public readonly nint Time;
    }
}
