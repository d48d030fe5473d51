namespace Zestova.Game.Shift;

/// <summary>How far a shift has come, in the order in which a player lives through it.</summary>
public enum ShiftPhase
{
    /// <summary>No kitchen is open: the player is on the map, the shift loads, or its goal is shown.</summary>
    Closed,

    /// <summary>Guests come, and the clock runs.</summary>
    Open,

    /// <summary>The clock has run down: the last guests pay and leave.</summary>
    TimeUp,

    /// <summary>The level's rule was broken. A second chance leads back to <see cref="Open"/>, anything else to <see cref="Lost"/>.</summary>
    RuleBroken,

    /// <summary>All have left, and the goal was missed. More time or guests lead back to <see cref="Open"/>, anything else to <see cref="Lost"/>.</summary>
    Missed,

    /// <summary>The goal was reached, and everything is paid.</summary>
    Won,

    /// <summary>Given up, or left halfway: what that costs was taken.</summary>
    Lost,
}

/// <summary>
/// How far the shift has come, and what goes on in it. In any phase it stands still while the player reads something: the pause screen, an
/// offer, the result (<see cref="GameSetting.isOnPause"/>).
/// </summary>
public sealed partial class GameManage
{
    public static ShiftPhase Phase { get; internal set; }

    /// <summary>Guests come or go: nobody interrupts the player.</summary>
    internal static bool IsBusy => Phase is (ShiftPhase.Open or ShiftPhase.TimeUp) && !GameSetting.isOnPause;

    /// <summary>Like <see cref="IsBusy"/>, but not while a lesson holds the guests up: time counts.</summary>
    internal static bool IsRunning => IsBusy && !TutorialManage.IsRunning;

    /// <summary>Pans cook and boosters can be used: in a lesson, too, unless it is about burnt food, but only until time is up.</summary>
    internal static bool IsCooking => Phase == ShiftPhase.Open && !GameSetting.isOnPause && TutorialManage.Instance is not { TutorialBurn: true };

    /// <summary>
    /// The player may pause, or open another screen that the shift waits for: time counts, pans cook,
    /// no broken rule is about to stop the shift, there is somebody to cook for, and quick service isn't at work.
    /// </summary>
    internal static bool CanPause =>
        IsRunning && IsCooking && !HasStopped && Instance is { HasGuests: true } && BoostGameplay.Instance is not { IsServing: true };

    /// <summary>Its rule was broken, or it has come to its end: only an offer can let it go on.</summary>
    internal static bool HasStopped => Phase > ShiftPhase.TimeUp || Instance is { IsBreaking: true };
}
