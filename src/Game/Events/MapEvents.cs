using System.Collections;

namespace Zestova.Game.Events;

/// <summary>What season, festival and tournament need when the player comes to the map.</summary>
internal static class MapEvents
{
    // So long the server's time is waited for; this computer's will do, too.
    private const float Patience = 5;

    public static void Arrive(Component map)
    {
        if (GameData.HasReached(GameSetting.LEVEL_UNLOCK_SSP)) Season.Begin();
        map.Run(Ask());
        map.Every(1, PushScoreEvent.PushScore, first: 0);
        map.Every(1, ShowWon);
    }

    private static IEnumerator Ask()
    {
        if (!GameConstan.HasInternet()) yield break;
        Festival.Ask();
        var end = App.Clock.Real + Patience;
        yield return Wait.Until(() => App.Stage.Root.FindFirst<UserDataLogin>() is not { getTimeSeverDone: false } || App.Clock.Real > end);
        Tournament.Load();
    }

    private static void ShowWon()
    {
        if (UIController.Instance.Newest is null) Tournament.ShowWon();
    }
}
