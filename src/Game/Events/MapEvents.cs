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
            asked = today;
            map.Run(Ask());
        }, first: 0);
        map.Every(1, PushScoreEvent.PushScore, first: 0);
        // Not on a map that stays open: the hour of endless lives in the last box would pass while nobody is there.
        Festival.PayForgotten();
    }

    private static IEnumerator Ask()
    {
        Festival.Ask();
        var end = App.Clock.Real + Patience;
        yield return Wait.Until(() => App.Stage.Root.FindFirst<UserDataLogin>() is not { getTimeSeverDone: false } || App.Clock.Real > end);
        Tournament.Load();
    }
}
