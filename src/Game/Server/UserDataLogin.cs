namespace Zestova.Game.Server;

/// <summary>Starts on the map what needs the server: a login that is missing, the server's time, and once a run the look for a newer version.</summary>
public sealed class UserDataLogin : Component
{
    // The player wasn't told yet: the server knows a newer version, or friends can come.
    private static bool isOutdated, isOpening;

    /// <summary>The server has told the time since this map opened.</summary>
    public bool getTimeSeverDone { get; private set; }

    protected override void Started()
    {
        Every(0.1f, CheckLogin, first: 0);
        var isFirstMap = !DataUtils.HasKey(PlayerPrefKey.CheckUpdatAvailable);
        if (isFirstMap) isOpening = !LocalServer.Warn();
        if (GameConstan.HasInternet())
        {
            if (isFirstMap) CheckUpdateAvailable();
            GetTimeServer();
        }
        // The map may stay open while the computer sleeps.
        Every(2, () =>
        {
            if (TimeUtils.IsInDoubt && GameConstan.HasInternet()) GetTimeServer();
        });
        Every(1, TellNews);
        DataUtils.SetString(PlayerPrefKey.CheckUpdatAvailable, "ok");
        GameSetting.isCheckUpdateAvailable = false;
    }

    private static void CheckLogin()
    {
        if (Login.Phase == LoginPhase.Out && GameConstan.HasInternet()) Login.Begin();
    }

    private void GetTimeServer() => APIServerManager.SendPostAPI(new APIUserGetTimeServer(), reply =>
    {
        if (!reply.IsSucessRequest() || !GameSetting.TryParseExactFormat(reply.datas?.time_server, out var time)) return;
        TimeUtils.SyncServerTime(time);
        getTimeSeverDone = true;
    });

    private static void CheckUpdateAvailable()
    {
        if (DataUtils.HasKey(PlayerPrefKey.isUpdateAvailable)) return;
        APIServerManager.SendPostAPI(new APIUserGetUpdateAvailable(), static reply =>
        {
            if (reply.datas is not { version.Length: > 0 } update || !update.status.Equals("yes", StringComparison.OrdinalIgnoreCase)) return;
            if (GameConstan.compareString(GameConstan.AppVersion, update.version) && ThankUpdateVersion.Instance is null) isOutdated = true;
        });
    }

    // Not over a lesson: the answer may come at any time, and a server whose port is taken comes up some seconds later at another one.
    private static void TellNews()
    {
        if (isOpening && UIMapHandle.IsQuiet) isOpening = !LocalServer.Warn();
        if (!isOutdated || !UIMapHandle.IsQuiet) return;
        isOutdated = false;
        UIController.Instance.InitUpdateAvailable();
    }
}
