namespace Zestova.Engine.Nodes;

/// <summary>
/// A hand that taps on where it is hasn't seen what has come there meanwhile. The more a tap decides, the longer it must have looked:
/// what leads on waits a moment after the tap that brought it, a button in another one's place also for a pause between two taps,
/// and a price until the hand has moved or rested. Whoever has missed a button, or came while it opened, means the next one.
/// </summary>
internal sealed class QuickHand
{
    // Seconds. Nothing takes longer to open than the last.
    private const double Moment = 0.4, Pause = 0.25, Rest = 0.7, Opening = 1;
    private const float SamePlace = 24;

    private Vector2 place;
    // What it has done in this place: forgotten when it goes elsewhere, or rests.
    private ITouch? tapped;
    private double tappedAt, strayedAt;
    private double? missedSince;
    private bool isHammering;

    /// <summary>When it last came down, in real time.</summary>
    public double LastTouch { get; private set; }

    /// <summary>Whether it taps on and on, and didn't come for what it hits now: it has tapped something else here, or the empty ground long before anything opened.</summary>
    public bool IsHammering => isHammering && App.Clock.Real - LastTouch < Rest;

    public static bool IsSame(Vector2 place, Vector2 other) => Vector2.Distance(place, other) < SamePlace;

    public void Move(Vector2 at)
    {
        if (!IsSame(place, at) || App.Clock.Real - LastTouch >= Rest) (tapped, missedSince, isHammering) = (null, null, false);
    }

    public void Down(Vector2 at)
    {
        Move(at);
        (place, LastTouch) = (at, App.Clock.Real);
    }

    /// <summary>Whether it means what it comes down on. The second of two quick taps finds what lay behind a popup, or a price in the place of a gift: it was meant for neither.</summary>
    public bool Means(ITouch found)
    {
        if (found.IsForQuickHands || tapped is null || found == tapped) return true;
        if (App.Clock.Real - tappedAt >= Moment && !(found is Button && tapped is Button && App.Clock.Real - strayedAt < Pause)) return true;
        strayedAt = App.Clock.Real;
        return false;
    }

    public void Miss() => missedSince ??= App.Clock.Real;

    public void Tap(ITouch holder)
    {
        isHammering |= tapped is null ? App.Clock.Real - missedSince > Opening : tapped != holder;
        (tapped, tappedAt) = (holder, App.Clock.Real);
    }
}
