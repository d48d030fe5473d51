using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>A newer set of content tables.</summary>
public sealed partial class EasyDownloaderExample
{
    private const string DatabasePath = "/content/android/version130/Database.zip";

    /// <summary>A trial with other tables may be under way.</summary>
    private static string GetUrl() => GameConstan.HasInternet() && GameSetting.DB_URL.Length > 0 && GameSetting.AB_Test == "ON"
        ? GameSetting.DB_URL + App.Clock.Now.ToFileTimeUtc()
        : ListUrl.Address(DatabasePath);

    private IEnumerator DownloadDB()
    {
        // Not dataName: that is a preference, and whatever file it names would be overwritten.
        var file = Path.Combine(App.DataFolder!, "Database.zip");
        var request = WebRequest.Download(GetUrl(), file, 15);
        yield return request;
        if (request.Error is null) yield return OnSavedToDisk(file);
        else Log.Write($"No new content tables: {request.Error}");
        OnNextScene();
    }

    private IEnumerator OnSavedToDisk(string path)
    {
        var folder = App.DataFolder!;
        var work = Task.Run(() => Database.Install(path, folder));
        yield return work;
        if (!work.IsCompletedSuccessfully || !work.GetAwaiter().GetResult()) yield break;
        DataUtils.SetString(PlayerPrefKey.VersionDB, strDBVersion);
        DataUtils.SetString(PlayerPrefKey.dataName + GameConstan.AppVersion, GameConstan.dataName);
        DataUtils.SetString(GameConstan.PATH_DATABASE + GameConstan.AppVersion, path);
    }
}
