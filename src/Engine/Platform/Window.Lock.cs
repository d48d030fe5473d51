namespace Zestova.Engine.Platform;

/// <summary>
/// On X11 a locked screen takes the keyboard, but not the focus, and SDL says nothing of it.
/// A key for the volume and the list of windows do the same, though not for long.
/// </summary>
public sealed unsafe partial class Window
{
    // The numbers that X11 gives to the focus that comes and goes, and to a keyboard that is taken.
    private const int FocusIn = 9, FocusOut = 10, Taken = 1;
    private const double Long = 3;

    /// <summary>Since when the player's keys have gone elsewhere, in real time.</summary>
    internal static double? KeysTaken { get; set; }

    private static void FollowKeys(int type, int mode)
    {
        if (type is FocusIn or FocusOut) KeysTaken = type == FocusOut && mode == Taken ? App.Clock.Real : null;
    }

    // Told once.
    private static bool IsLocked()
    {
        if (KeysTaken is not { } since || App.Clock.Real - since < Long) return false;
        KeysTaken = null;
        return true;
    }
}
