namespace Zestova.Engine.Nodes;

/// <summary>
/// Quick taps may hit what has just come below the finger, and what the player hasn't seen yet. Three questions tell:
/// <see cref="Means"/>: is a tap meant for what it hits? Otherwise nothing hears it.
/// <see cref="IsHammering"/>: does he tap on and on in one place, whatever comes there? Then it sells him nothing.
/// <see cref="HasSeen"/>: has it been there long enough, wherever he taps? Until then it sells him nothing, either.
/// </summary>
internal sealed class QuickHand
{
    // All in seconds. So soon after a tap, the next one in its place isn't meant for anything else.
    private const double Moment = 0.4;

    // Taps that follow each other faster belong together: if the last one was ignored, so is the next.
    private const double Pause = 0.3;

    // It takes so long to choose something that has just come, and longer to notice that it isn't what one has been tapping for.
    private const double Choosing = 0.5, Noticing = 1;

    // Whoever lets so much time pass between two taps has looked.
    private const double Rest = 0.7;

    // Nothing takes longer to open: whoever taps on empty ground for longer isn't waiting for a button.
    private const double Opening = 1;

    // Whoever has tapped words away waits so long for the next ones.
    private const double Reading = 2.5;

    // Units of the canvas. The finger of somebody who taps quickly lands a little elsewhere each time.
    private const float SamePlace = 40;

    // Where a finger last came down, and how the canvas lay in the window then: when that changes, the canvas moves below a hand that rests.
    private Vector2 place;
    private View view;

    // Since when taps follow each other quickly in this place. Whoever takes his time between two has chosen anew.
    private double? began;

    // What was tapped in this place, when, and when a tap was last ignored. Forgotten when the pointer moves or rests.
    private ITouch? tapped;
    private double tappedAt, ignoredAt;

    // What sells nothing to this hand as long as it taps on.
    private ITouch? refused;

    // When words were last tapped away in this place, and since when taps hit the empty ground.
    private double? readAt, missedSince;
    private bool isHammering, isForWords;

    /// <summary>When a finger last came down, in real time.</summary>
    public double LastTouch { get; private set; }

    /// <summary>
    /// Whether the player taps on and on in one place, and began before he could see what he hits now:
    /// with something else, or on the empty ground before anything opened there.
    /// </summary>
    public bool IsHammering => isHammering && App.Clock.Real - LastTouch < Rest;

    /// <summary>Whether the last tap came as calmly as those before it that tapped words away: it may have been meant for the next ones.</summary>
    public bool IsForWords => isForWords && App.Clock.Real - LastTouch < Rest;

    public static bool IsSame(Vector2 place, Vector2 other) => Vector2.Distance(place, other) < SamePlace;

    public void Move(Vector2 at)
    {
        var pause = IsSame(place, at) || view != App.Stage.View ? App.Clock.Real - LastTouch : double.PositiveInfinity;
        if (pause >= Choosing) began = null;
        if (pause >= Rest) (tapped, missedSince, isHammering) = (null, null, false);
        if (pause >= Reading) readAt = null;
    }

    public void Down(Vector2 at)
    {
        Move(at);
        (place, view, LastTouch) = (at, App.Stage.View, App.Clock.Real);
        began ??= LastTouch;
    }

    /// <summary>
    /// Whether a tap is meant for what it hits. The second of two quick taps may hit what lay behind a popup,
    /// or a price in the place of a gift: it was meant for neither.
    /// </summary>
    public bool Means(ITouch found)
    {
        if (tapped is null) return true;
        if (found == refused && IsHammering) return false;
        // A switch would only go back.
        if (found == tapped && found is not Button { IsSwitch: true }) return true;
        // In a kitchen one thing follows the other in the same place.
        if (found != tapped && found.IsForQuickHands && tapped.IsForQuickHands) return true;
        // Quick hands make no pause, nor does anybody who taps words away.
        var pause = tapped is Button && found is Button { IsForQuickHands: false } ? Pause : 0;
        if (App.Clock.Real - tappedAt >= Moment && App.Clock.Real - ignoredAt >= pause) return true;
        ignoredAt = App.Clock.Real;
        return false;
    }

    /// <summary>
    /// Whether something had been there long enough to be seen when the finger came down on it.
    /// It takes longer if the finger was there before it could be chosen.
    /// </summary>
    public bool HasSeen(Node found, double down) => down - found.SeenSince >= (began - found.SeenSince < Choosing ? Noticing : Choosing);

    /// <summary>A finger came down where a tap does nothing.</summary>
    public void Miss() => missedSince ??= App.Clock.Real;

    /// <summary>What was tapped last has done nothing: it gives way no more to a finger that taps on and on.</summary>
    public void Refuse() => refused = tapped;

    /// <summary>A finger has tapped something.</summary>
    public void Tap(ITouch holder)
    {
        // Whoever taps again at once has seen that there are no more words, and so has anybody in a while.
        isForWords = tapped is null && !holder.IsRead && App.Clock.Real - readAt < Reading;
        if (holder.IsRead) readAt = App.Clock.Real;
        else if (isForWords) readAt = Math.Min(readAt!.Value, App.Clock.Real - Reading + Noticing);
        if (tapped is null ? App.Clock.Real - missedSince > Opening : tapped != holder) isHammering = true;
        (tapped, tappedAt) = (holder, App.Clock.Real);
    }
}
