namespace Zestova.Game.Statistics;

/// <summary>Downloads, loading of scenes, rating and tests.</summary>
public static partial class MyFirebaseTracking
{
    /// <param name="location">What is downloaded: "res2", "BRQ", "SceneDownload" …</param>
    public static void TrackClickDownload(string location) => Send("ClickDownload_Bundle", [("location", location), .. Place()]);

    /// <summary>The first bytes have come.</summary>
    public static void TrackDownloading(string location) => Send("Downloading_Bundle", [("location", location), .. Place()]);

    /// <summary>Nothing has come for ten seconds.</summary>
    public static void TrackFreezeDownload(string location, string detail) =>
        Send("TreoDownload", ("location", location), ("detail", detail), ("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant));

    public static void TrackDownloadDone(string location) => Send("DownloadDone_Bundle", [("location", location), .. Place()]);

    /// <param name="detail">"No Internet" or "Connect Error".</param>
    public static void TrackDownloadFail(string location, string detail) =>
        Send("DownloadFail_Bundle", [("location", location), ("detail", detail), .. Place()]);

    public static void TrackCloseDownload(string location, string detail) =>
        Send("Close_Download", [("location", location), ("detail", detail), .. Place()]);

    /// <summary>The first scene starts and will ask the privacy question.</summary>
    public static void TrackDownloadScene_First() => Send("TrackDownloadScene_First");

    public static void TrackDownloadScene() => Send("TrackDownloadScene");

    /// <summary>The first scene is left.</summary>
    public static void TrackDownloadScene_Done() => Send("TrackDownloadScene_Done");

    /// <summary>Scenes by their names in statistics (<see cref="GameConstan.getSceneName"/>).</summary>
    public static void TrackLoadSceneStart(string sceneBefore, string sceneAfter)
    {
        Log.Write($"TrackLoadSceneStart _ {sceneBefore}_{sceneAfter}");
        Send("TrackLoadSceneStart", ("sceneBefore", sceneBefore), ("sceneAfter", sceneAfter));
    }

    /// <summary>The game was given 1 to 3 stars.</summary>
    public static void TrackRate13() => Send("Click_Rate_13");

    /// <summary>The game was given 4 or 5 stars.</summary>
    public static void TrackRate45() => Send("Click_Rate_45");

    public static void OnABTest()
    {
        Send("OnABTest", ("is_tester", GameSetting.isUserTest), ("Server_user_id", Text(DataLoginUtils.SyncUserId)));
        DataUtils.SetInt(PlayerPrefKey.OnABTest, 1);
    }

    private static (string, object?)[] Place() => [("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant), ("sceneName", SceneName)];
}
