using System.Collections;

namespace Zestova.Game.Events;

/// <summary>What festival and tournament need when the player comes to the map.</summary>
internal static class MapEvents
{
    // So long the server's time is waited for; this computer's will do, too.
    private const float Patience = 5;

    public static void Arrive(Component map)
    {
        var asked = default(DateTime);
        // Events begin and end at the server's midnight, also for a map that stays open.
        map.Every(1, () =>
        {
            var today = Deadline.Now(TimeOf.Server).Date;
            if (asked == today || !GameConstan.HasInternet()) return;
            map.Run(Ask(hasCome: asked == default));
            asked = today;
        }, first: 0);
        map.Every(1, PushScoreEvent.PushScore, first: 0);
        // Not on a map that stays open: the endless lives among what was won would pass while nobody is there.
        Festival.PayForgotten();
    }

    private static IEnumerator Ask(bool hasCome)
    {
        Festival.Ask();
        var end = App.Clock.Real + Patience;
        yield return Wait.Until(() => App.Stage.Root.FindFirst<UserDataLogin>() is not { getTimeSeverDone: false } || App.Clock.Real > end);
        Tournament.Load(hasCome);
    }
}
