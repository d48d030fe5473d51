namespace Zestova.Game.Events;

/// <summary>The running food tournament, as the map shows it: first the time left, then the results for whoever took part.</summary>
public static class Tournament
{
    // So long the server counts after the end.
    private static readonly TimeSpan counting = TimeSpan.FromMinutes(5);

    private static TimeSpan Left => Deadline.LeftOf(GameSetting.EventInfo.time_to, TimeOf.Server);

    private static bool HasScore => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + GameSetting.EventInfo.id);

    public static bool IsShown => GameSetting.EventInfo.id != 0 && GameSetting.CheckTimeClaimEvent() && (Left > TimeSpan.Zero || HasScore);

    /// <summary>"3 days", "05:07:09", and then "Results".</summary>
    public static string Time => Left == TimeSpan.Zero ? Texts.Of("FoodTournament/Results") : Countdown.WholeDays(Left);

    /// <summary>Opens what there is to see now.</summary>
    public static void Open()
    {
        var ui = UIController.Instance;
        var isCounting = Left == TimeSpan.Zero && Deadline.LeftOf(GameSetting.EventInfo.time_to, TimeOf.Server, counting) > TimeSpan.Zero;
        if (!GameConstan.HasInternet()) ui.InitPopupNoInternetEvents();
        else if (isCounting || (HasScore && GameSetting.ItemsLeaderB.Count == 0)) ui.InitPopupWaitUpDateLeaderBroad();
        else if (HasScore) ui.InitPopupLeaderBroad();
        else ui.InitPopupTournament();
    }

    /// <summary>Asks for the leaderboard. Until the answer is there, the old one stays.</summary>
    public static void LoadRanking()
    {
        var id = GameSetting.EventInfo.id;
        APIServerManager.SendPostAPI(new APIGetListEventLeaderB(id), reply =>
        {
            if (!reply.IsSucessRequest() || id != GameSetting.EventInfo.id) return;
            GameSetting.ItemsLeaderB = [.. reply.itemLeaderboards.OrderByDescending(static row => row.score)];
            if (!reply.itemLeaderboards.Exists(static row => row.user_id == DataLoginUtils.SyncUserId && row.score > 0)) return;
            DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + id, "ok");
            DataUtils.SetString(PlayerPrefKey.ShowEvent + id, "Ok");
        });
    }
}
