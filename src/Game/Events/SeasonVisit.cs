namespace Zestova.Game.Events;

/// <summary>Tells the publisher's log how long the season pass was looked at, in all.</summary>
internal sealed class SeasonVisit : Component
{
    private const string Seconds = PlayerPrefKey.TimeSSP, Number = PlayerPrefKey.IDSSP;

    private double since;

    protected override void Enabled()
    {
        since = App.Clock.Real;
        if (DataUtils.GetInt(Seconds) == 0) DataUtils.SetInt(Number, DataUtils.GetInt(Number) + 1);
    }

    protected override void Disabled()
    {
        var seconds = DataUtils.GetInt(Seconds, 1) + (int)(App.Clock.Real - since);
        DataUtils.SetInt(Seconds, seconds);
        DWHLog.Log.SessionLog(GameData.OnGetLevel() + GameWorld.Now.LevelsBefore, seconds, $"event_SeasonPass{DataUtils.GetInt(Number)}");
    }
}
