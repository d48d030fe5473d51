namespace Zestova.Game.Data;

/// <summary>The game's fixed numbers, and the one way to change coins, gems and lives.</summary>
public static partial class GameConstan
{
    /// <summary>The highest upgrade level of a kitchen item.</summary>
    public const int MaxUpgrade = 3;

    public const string PATH_DATABASE = "PATH_DATABASE";

    /// <summary>The version of the program: "1.0.0".</summary>
    public static string AppVersion { get; } = typeof(GameConstan).Assembly.GetName().Version!.ToString(3);

    /// <summary>The archive with the content tables.</summary>
    public static string dataName = "Database.zip";

    // Scenes by number: the start, the two worlds, the first decoration area, the shift.
    public const int id_StartScene = 0, id_map1 = 1, id_map2 = 2, id_map3 = 3, id_MainScene = 6;

    /// <summary>Where players write to.</summary>
    public static string MailSupport
    {
        get => DataUtils.GetString(PlayerPrefKey.MailSupport);
        set => DataUtils.SetString(PlayerPrefKey.MailSupport, value);
    }

    /// <summary>Whether the game is connected: the test for everything that needs it. False until the watcher was started.</summary>
    public static bool HasInternet() =>
        InternetReachabilityVerifier.HasBegun
        && InternetReachabilityVerifier.Instance is ({ Status: ReachabilityStatus.NetVerified } or { HasNetwork: true });

    /// <summary>A scene's label in statistics. The labels are older than the scenes' numbers and stay as they are: the shift is "SyncData" there.</summary>
    public static string getSceneName(int scene) => scene switch
    {
        0 => "DownloadData",
        1 => "Map1",
        2 => "Map2",
        3 => "Map3",
        4 => "Map4",
        5 => "MainScene",
        6 => "SyncData",
        _ => "unknown",
    };

    /// <summary>Whether a version ("1.3.1") is newer than another: 1.3.0 comes after 1.3. An empty one is the newest that the tables know.</summary>
    public static bool compareString(string oldVersion, string newVersion)
    {
        if (newVersion.Length == 0)
        {
            ConnectDB.LoadInfoVersion();
            newVersion = GameSetting.strVersion;
        }
        var old = oldVersion.Split('.');
        var @new = newVersion.Split('.');
        foreach (var (was, @is) in old.Zip(@new, static (a, b) => (Number(a), Number(b))))
        {
            if (was != @is) return @is > was;
        }
        return @new.Length > old.Length;

        static int Number(string part) => int.TryParse(part, out var number) ? number : 0;
    }
}
