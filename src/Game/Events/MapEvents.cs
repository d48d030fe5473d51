namespace Zestova.Game.Events;

/// <summary>What season, festival and tournament need when the player comes to the map.</summary>
internal static class MapEvents
{
    public static void Arrive(Component map)
    {
        if (GameSetting.IDWorldMap != 1 || GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP) Season.Begin();
        if (GameConstan.HasInternet()) Festival.Ask();
        map.Every(1, PushScoreEvent.PushScore, first: 0);
    }
}
