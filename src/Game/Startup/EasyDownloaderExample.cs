using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>
/// Leads the start: looks at the device, picks the language, gets the newest settings and content tables, then hands over, once,
/// to the privacy question or to <see cref="DataController"/>. Whatever fails on the way, the game goes on with what it has.
/// </summary>
public sealed partial class EasyDownloaderExample : Component
{
    private static EasyDownloaderExample? instance;

    public static EasyDownloaderExample? Instance => instance.Alive();

    /// <summary>The newest set of content tables, as the version file names it.</summary>
    public string strDBVersion { get; private set; } = "";

    /// <summary>Everything is as new as it can be; the game may begin as soon as the player wants.</summary>
    public bool IsReady { get; private set; }

    protected override void Enabled()
    {
        instance = this;
        if (App.DataFolder is { } folder) Database.Restore(folder);
        DataUtils.SetInt(PlayerPrefKey.MaxAdsEndgameTemp, 0);
        GameConstan.dataName = DataUtils.GetString(PlayerPrefKey.dataName + GameConstan.AppVersion, GameConstan.dataName);
        GameSetting.IDWorldMap = DataUtils.GetInt(PlayerPrefKey.WorldMap, 1);
        if (!DataUtils.HasKey(PlayerPrefKey.ThanksVersion)) DataUtils.SetString(PlayerPrefKey.ThanksVersion, GameConstan.AppVersion);
        DataUtils.DeleteKey(PlayerPrefKey.CheckUpdatAvailable);
    }

    protected override void Started()
    {
        App.FrameRate = FrameRate(Device.MemoryMegabytes);
        OnCheckIPADDevice(App.Stage.View.PixelWidth, App.Stage.View.PixelHeight);
        ConnectDB.LoadCoutryLanguage();
        OnSetDefaultLanguage(Device.Language);
        ConnectDB.LoadVersionBundle();
        ContentPack.MarkShipped();
        LoadDefaultVersionBundle();
        if (GameConstan.HasInternet()) Login.Begin();
        if (ListUrl.IsReachable && App.DataFolder is not null) Run(LoadVersionDB());
        else OnNextScene();
        if (!DataUtils.HasKey(PlayerPrefKey.FirstInteraction) && GameSetting.Polycy_remote == 1) MyFirebaseTracking.TrackDownloadScene_First();
        else MyFirebaseTracking.TrackDownloadScene();
    }

    /// <summary>Frames a second for a device with so much memory.</summary>
    internal static int FrameRate(int megabytes) => megabytes switch { <= 2048 => 30, <= 3072 => 45, _ => 60 };

    internal static void OnCheckIPADDevice(int width, int height)
    {
        var ratio = Math.Max(width, height) / (float)Math.Min(width, height);
        GameSetting.isSceneIPAD = ratio <= 1.55f;
        GameSetting.isIphoneX = ratio > 2;
    }

    /// <summary>The hand-over. The first time the player answers the privacy question, later the game checks for a newer version.</summary>
    private void OnNextScene()
    {
        if (IsReady) return;
        IsReady = true;
        Run(PlesseNextScene());
    }

    private IEnumerator PlesseNextScene()
    {
        yield return Wait.Until(static () => UILoadingData.Instance is null or { IsLeft: true });
        if (!DataUtils.HasKey(PlayerPrefKey.FirstInteraction))
        {
            Templates.Create("Startup/Privacy", Node);
            yield break;
        }
        // The loading screen comes over the title while it leaves.
        yield return 0.4f;
        if (GameData.OnGetLevel(1) != 0) DataController.Instance?.CheckUpdateVersion();
        else DataController.Instance?.StartGame();
    }
}
