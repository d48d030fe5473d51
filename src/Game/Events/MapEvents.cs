using System.Collections;

namespace Zestova.Game.Events;

/// <summary>What festival and tournament need when the player comes to the map.</summary>
internal static class MapEvents
{
    // So long the server's time is waited for; this computer's will do, too.
    private const float Patience = 5;

    // A server that hasn't answered is asked again after so many seconds.
    private const float Pause = 10;

    // For so many seconds the player has just come, and is surely there.
    private const float Arrival = 60;

    public static void Arrive(Component map)
    {
        AskEachDay(map, static (_, failed) => Festival.Ask(failed));
        AskEachDay(map, (hasCome, failed) => map.Run(AskForTournament(hasCome, failed)));
        map.Every(1, PushScoreEvent.PushScore, first: 0);
        // Not on a map that stays open: the endless lives among what was won would pass while nobody is there.
        Festival.PayForgotten();
    }

    // Events begin and end at the server's midnight, also for a map that stays open.
    private static void AskEachDay(Component map, Action<bool, Action> ask)
    {
        var (came, asked, next) = (App.Clock.Real, default(DateTime), 0.0);
        map.Every(1, () =>
        {
            var today = Deadline.Now(TimeOf.Server).Date;
            if (asked == today || App.Clock.Real < next || !GameConstan.HasInternet()) return;
            var before = asked;
            asked = today;
            ask(before == default && App.Clock.Real < came + Arrival, () => (asked, next) = (before, App.Clock.Real + Pause));
        }, first: 0);
    }

    private static IEnumerator AskForTournament(bool hasCome, Action failed)
    {
        var end = App.Clock.Real + Patience;
        yield return Wait.Until(() => App.Stage.Root.FindFirst<UserDataLogin>() is not { getTimeSeverDone: false } || App.Clock.Real > end);
        Tournament.Load(hasCome, failed);
    }
}
