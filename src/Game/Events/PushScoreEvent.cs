namespace Zestova.Game.Events;

/// <summary>Sends the tournament points that are banked on this computer, one question at a time for the whole game.</summary>
public static class PushScoreEvent
{
    // Seconds until a server that gave no answer is asked again.
    private const double Rest = 30;

    private static APISendScoreEvent? open;
    private static bool pushing;
    private static double next;

    /// <summary>Sends what there is. Ask as often as you like: nothing happens while an answer is awaited.</summary>
    public static void PushScore()
    {
        var id = GameSetting.EventInfo.id;
        if (pushing || App.Clock.Real < next || !GameConstan.HasInternet()) return;
        // Its player has signed out, and asks again when he is back.
        if (open is { IsOpen: false }) open = null;
        if (open is null && DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) is > 0 and var score && id > 0 && GameSetting.CheckTimeEvent()) open = new APISendScoreEvent(id, score);
        if (open is null) return;
        pushing = true;
        APIServerManager.SendPostAPI(open, Answered, () =>
        {
            pushing = false;
            if (!open.IsOpen) open = null;
            next = App.Clock.Real + Rest;
        });
    }

    private static void Answered(APIResultBase reply)
    {
        (open, pushing) = (null, false);
        if (reply.IsSucessRequest()) Tournament.LoadRanking();
    }
}
