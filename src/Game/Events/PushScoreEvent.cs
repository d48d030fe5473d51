namespace Zestova.Game.Events;

/// <summary>Sends the tournament points that are banked on this computer, one question at a time for the whole game.</summary>
public static class PushScoreEvent
{
    // Seconds until a server that gave no answer is asked again.
    private const double Rest = 30;

    private static List<APISendScoreEvent> open = [];
    private static bool pushing;
    private static double next;

    /// <summary>Sends what there is. Ask as often as you like: nothing happens while an answer is awaited.</summary>
    public static void PushScore()
    {
        var id = GameSetting.EventInfo.id;
        if (id > 0 && DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) is > 0 and var score && GameSetting.CheckTimeEvent())
        {
            // Noted as a question at once, however long it waits: another computer may get this save meanwhile, and they count once.
            var points = new APISendScoreEvent(id, score);
            points.Prepare();
            open.Add(points);
        }
        if (pushing || App.Clock.Real < next || !GameConstan.HasInternet()) return;
        // A login has sent them, or their player has signed out and asks again when he is back.
        open.RemoveAll(static question => !question.IsOpen);
        if (open is not [var first, ..]) return;
        pushing = true;
        APIServerManager.SendPostAPI(first, static _ => pushing = false, static () => (pushing, next) = (false, App.Clock.Real + Rest));
    }
}
