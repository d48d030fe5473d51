namespace Zestova.Engine.Nodes;

/// <summary>
/// Whoever taps quickly in one place may hit something that has just come there, and that he hasn't seen yet. So this remembers what was tapped in the same place.
/// A tap on anything else there, or once more on a switch, is ignored for a moment, and on a button in the place of another one until there was a pause between two taps
/// (<see cref="Means"/>). Nothing is bought there until the pointer has moved or rested (<see cref="IsHammering"/>), nor anywhere what has only just come (<see cref="HasSeen"/>).
/// </summary>
internal sealed class QuickHand
{
    // Seconds. After a tap, something else in its place takes none for a Moment. After a Pause between two taps, the second one is meant. After a Rest the player
    // has looked. Nothing takes longer to open than Opening. Whoever taps words away waits up to Reading for the next ones. To choose what has come takes Choosing.
    private const double Moment = 0.4, Pause = 0.3, Choosing = 0.5, Rest = 0.7, Opening = 1, Reading = 2.5;
    private const float SamePlace = 24;

    // Where a finger last came down, and how the canvas lay in the window then: when that changes, the canvas moves below a hand that rests.
    private Vector2 place;
    private View view;

    // What was tapped in this place, when, and when a tap was last ignored. Forgotten when the pointer moves or rests.
    private ITouch? tapped;
    private double tappedAt, ignoredAt;
    // What sells nothing to this hand as long as it taps on.
    private ITouch? refused;
    // When words were last tapped away in this place, and since when taps hit the empty ground.
    private double? readAt, missedSince;
    private bool isHammering, hasRested;

    /// <summary>When a finger last came down, in real time.</summary>
    public double LastTouch { get; private set; }

    /// <summary>Whether the player taps on and on in one place, and began before he could see what he hits now: with something else, or on the empty ground before anything opened there.</summary>
    public bool IsHammering => isHammering && App.Clock.Real - LastTouch < Rest;

    public static bool IsSame(Vector2 place, Vector2 other) => Vector2.Distance(place, other) < SamePlace;

    public void Move(Vector2 at)
    {
        var pause = IsSame(place, at) || view != App.Stage.View ? App.Clock.Real - LastTouch : double.PositiveInfinity;
        if (pause >= Rest) (tapped, missedSince, isHammering) = (null, null, false);
        if (pause >= Reading) readAt = null;
    }

    public void Down(Vector2 at)
    {
        Move(at);
        // A tap after a rest may be meant for more words: whoever sees that it did nothing taps again at once.
        if (hasRested) isHammering = false;
        hasRested = App.Clock.Real - LastTouch >= Rest;
        (place, view, LastTouch) = (at, App.Stage.View, App.Clock.Real);
    }

    /// <summary>Whether a tap is meant for what it hits. The second of two quick taps may hit what lay behind a popup, or a price in the place of a gift: it was meant for neither.</summary>
    public bool Means(ITouch found)
    {
        if (found == refused && IsHammering) return false;
        // A switch would only go back. Where hands are quick, one thing follows the other in the same place.
        if (tapped is null || (found == tapped ? found is not Button { IsSwitch: true } : found.IsForQuickHands && tapped.IsForQuickHands)) return true;
        // Quick hands make no pause, nor does anybody who taps words away.
        var pause = tapped is Button && found is Button { IsForQuickHands: false } ? Pause : 0;
        if (App.Clock.Real - tappedAt >= Moment && App.Clock.Real - ignoredAt >= pause) return true;
        ignoredAt = App.Clock.Real;
        return false;
    }

    /// <summary>Whether what the finger came down on had been there long enough to be seen.</summary>
    public bool HasSeen(Node found) => LastTouch - found.SeenSince >= Choosing;

    /// <summary>A finger came down where a tap does nothing.</summary>
    public void Miss() => missedSince ??= App.Clock.Real;

    /// <summary>What was tapped right now does nothing: it gives way no more to a hand that taps on and on.</summary>
    public void Refuse() => refused = tapped;

    public void Tap(ITouch holder)
    {
        isHammering |= tapped is null ? App.Clock.Real - missedSince > Opening || (!holder.IsRead && App.Clock.Real - readAt < Reading) : tapped != holder;
        if (holder.IsRead) readAt = App.Clock.Real;
        (tapped, tappedAt) = (holder, App.Clock.Real);
    }
}
