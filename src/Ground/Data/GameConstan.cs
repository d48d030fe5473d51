namespace Zestova.Game.Data;

/// <summary>The game's fixed numbers, and the one way to change coins, gems and lives.</summary>
public static partial class GameConstan
{
    /// <summary>The highest upgrade level of a kitchen item.</summary>
    public const int MaxUpgrade = 3;

    /// <summary>Seconds until a life has grown back.</summary>
    public const int timeCoutHeart = 1800;

    // The last level of restaurants 1 to 4 in world 1, and of 6 and 7 in world 2.
    public const int level_Rest1 = 15, level_Rest2 = 35, level_Rest3 = 65, level_Rest4 = 95;
    public const int level_Rest5 = 60, level_Rest6 = 90;

    public const int IDRes1 = 1, IDRes2 = 2, IDRes3 = 3, IDRes4 = 4, IDRes5 = 5, IDRes6 = 6, IDRes7 = 7, IDRes8 = 8, IDRes9 = 9;

    public const string PATH_DATABASE = "PATH_DATABASE";
    public const string isLikeFB = "isLikeFB";
    public const string NameGame = "Zestova";

    /// <summary>The version of the program: "1.0.0".</summary>
    public static string AppVersion { get; } = typeof(GameConstan).Assembly.GetName().Version!.ToString(3);

    /// <summary>The archive with the content tables.</summary>
    public static string dataName = "Database.zip";

    public static int[] lstIdRestaurant = [1, 2, 3, 4, 5, 6, 7, 8];
    public static int[] lstIdWorldMap = [1, 2];

    // Scenes by number: the two worlds, the first decoration area, one more map that was never made, the shift.
    public const int id_map1 = 1, id_map2 = 2, id_map3 = 3, id_map4 = 10, id_MainScene = 6;

    /// <summary>The store's offer on the loss screen was shown.</summary>
    public static bool _gameLostShow;

    /// <summary>Where players write to.</summary>
    public static string MailSupport
    {
        get => DataUtils.GetString(PlayerPrefKey.MailSupport);
        set => DataUtils.SetString(PlayerPrefKey.MailSupport, value);
    }

    /// <summary>Whether the game is connected: the test for everything that needs it. False until the watcher was started.</summary>
    public static bool HasInternet() => InternetReachabilityVerifier.HasBegun && InternetReachabilityVerifier.Instance is { Status: ReachabilityStatus.NetVerified } or { HasNetwork: true };

    /// <summary>A scene's name in statistics.</summary>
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

    /// <summary>For testers: as if nearly all levels had been won.</summary>
    public static void SetFullLevel()
    {
        foreach (var (world, levels) in GameSetting.nearlyAll)
        {
            for (var level = 1; level <= levels; level++) DataManager.SetNewLevelStage(world, level, 3);
            GameData.OnSetLevelUnlock(world, levels);
        }
    }

    /// <summary>Whether a version ("1.3.1") is newer than another. More parts are newer: 1.3.0 comes after 1.3. An empty one is the newest that the tables know.</summary>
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
