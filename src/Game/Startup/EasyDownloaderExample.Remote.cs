using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>Settings for all players, from the version file on the content server.</summary>
public sealed partial class EasyDownloaderExample
{
    private const string VersionPath = "/content/android/version130/DB.json";

    private static string VersionFilePath => Path.Combine(App.DataFolder!, "VersionDB");

    /// <summary>Packs and snow as they were when the program last ran.</summary>
    private static void LoadDefaultVersionBundle()
    {
        foreach (var pack in ContentPack.All) pack.Version = DataUtils.GetString(pack.Key, pack.Version);
        GameSetting.OpenNoel = DataUtils.GetInt(PlayerPrefKey.OpenNoel);
    }

    private IEnumerator LoadVersionDB()
    {
        var request = WebRequest.Get(ListUrl.Address(VersionPath), 30);
        yield return request;
        if (request.Error is not null)
        {
            Log.Write($"No version file: {request.Error}");
            OnNextScene();
            yield break;
        }
        SafeFile.Write(VersionFilePath, request.Bytes);
        SetVersionInfo(VersionFile.Parse(request.Bytes));
    }

    private void SetVersionInfo(VersionFile file)
    {
        if (file.IsEmpty)
        {
            OnNextScene();
            return;
        }
        strDBVersion = file.Text("db", DataUtils.GetString(PlayerPrefKey.VersionDB));
        foreach (var pack in ContentPack.All) pack.Version = file.Text(pack.RemoteKey, pack.Version);
        CheckVersionDataFunctions(file);
        if (GameSetting.StateOnOffGDPR == 1) Consent.CheckShowGDPR(this);
        if (DataUtils.HasKey(PlayerPrefKey.VersionDB) && DataUtils.GetString(PlayerPrefKey.VersionDB) == strDBVersion) OnNextScene();
        else Run(DownloadDB());
    }

    // Signing in, the tournament and a new piggy bank are there only if the file says so.
    private static void CheckVersionDataFunctions(VersionFile file)
    {
        GameSetting.OpenLoginFb = file.Int("login_facbook", 0);
        GameSetting.Polycy_remote = file.Int("Polycy_remote", GameSetting.Polycy_remote);
        GameSetting._timeDelayInitCus = file.Decimal("TimeDelayCus", 1.5f);
        GameSetting.OpenNoel = file.Int("OpenXmas", 0);
        DataUtils.SetInt(PlayerPrefKey.OpenNoel, GameSetting.OpenNoel);
        ManageLevelExtras.idModeExtra = file.Int("modeExtra", 2);
        GameConstan.MailSupport = file.Text("mailsupport", GameConstan.MailSupport);
        GameSetting.LEVEL_UNLOCK_ADS_INTERTISAL = file.Int("Lv_UnlockAdsInter", 6);
        GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN = file.Int("Lv_UnlockAdsGamewin", 15);
        GameSetting.OpenFoodTournament = file.Int("OpenFoodTournament", 0);
        GameSetting.OpenPiggy = file.Int("OpenPiggy", 0);
        GameSetting.StateOnOffGDPR = file.Int("gdpr", 1);
    }
}
