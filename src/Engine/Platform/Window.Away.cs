using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// The player can go without a word from SDL. He closes the laptop: whoever opens it still has a password to type. Or he locks the screen: on X11 that
/// takes the keyboard, but not the focus. A key for the volume and the list of windows do the same, though not for long; and whoever still uses the mouse,
/// here or to move the window, is there.
/// </summary>
public sealed unsafe partial class Window
{
    // The numbers that X11 gives to the focus that comes and goes, and to a keyboard that is taken.
    private const int FocusIn = 9, FocusOut = 10, Taken = 1;
    private const double Long = 3;

    // Some window managers take the keys from a window that begins to fill the screen, or ends, and give them back: for so many seconds nobody has turned away.
    private const double Blink = 0.2;
    private static readonly TimeSpan nap = TimeSpan.FromSeconds(10);

    // Since when the keys have gone to another window, until the game is told.
    private double? keysGone;

    /// <summary>How long the computer had slept when it was last asked.</summary>
    internal static TimeSpan Slept { get; set; } = Device.Asleep;

    /// <summary>Since when nothing has come from the player, in real time, while his keyboard is taken.</summary>
    internal static double? Silent { get; set; }

    /// <summary>When he was found to be silent for long, in real time, until his keyboard is his again.</summary>
    internal double? Left { get; set; }

    /// <summary>Whether he has turned to another window or locked the screen, and isn't back yet. Whoever taps here is back.</summary>
    public bool IsAway => !IsInFront || Left > App.Stage.Input.LastTouch;

    private static void FollowKeys(int type, int mode)
    {
        if (type is not (FocusIn or FocusOut)) return;
        Silent = type == FocusOut && mode == Taken ? App.Clock.Real : null;
        Current?.Left = null;
    }

    // Told once.
    private bool HasTurnedAway()
    {
        if (!(App.Clock.Real - keysGone > Blink)) return false;
        keysGone = null;
        return true;
    }

    // Told once.
    private bool HasLeft()
    {
        var before = Slept;
        Slept = Device.Asleep;
        if (Slept - before > nap) return true;
        if (!(App.Clock.Real - Silent > Long)) return false;
        Silent = SDL3.SDL_GetGlobalMouseState(null, null) != 0 ? App.Clock.Real : null;
        if (Silent is null) Left = App.Clock.Real;
        return Silent is null;
    }
}
