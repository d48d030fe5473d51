namespace Zestova.Game.Events;

/// <summary>Sends the tournament points that are banked on this computer.</summary>
public static class PushScoreEvent
{
    /// <summary>Sends what there is. Ask as often as you like: what is on its way is no longer in the bank.</summary>
    public static void PushScore()
    {
        var id = GameSetting.EventInfo.id;
        if (id > 0 && DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) is > 0 and var score && GameSetting.CheckTimeEvent())
            APIServerManager.SendPostAPI(new APISendScoreEvent(id, score));
    }
}
