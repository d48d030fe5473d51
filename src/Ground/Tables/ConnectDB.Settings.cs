namespace Zestova.Game.Tables;

/// <summary>Settings of the whole game: versions, languages, loudness, combos.</summary>
public static partial class ConnectDB
{
    public static void LoadInfoVersion()
    {
        var row = Table.Version.Load();
        (GameSetting.strVersion, GameSetting.strState, GameSetting.strForce) = (row.Version, row.State, row.ForceUpdate);
        (GameSetting.strTitle, GameSetting.strContent, GameSetting.ratioGemUpdate) = (row.Title, row.Content, row.GemX);
    }

    public static void LoadCoutryLanguage() => GameSetting.Languages = Table.Language.Load();

    /// <summary>The versions of the content packs that the game brings along.</summary>
    public static void LoadVersionBundle()
    {
        var packs = Table.VersionBundle.Load();
        string Version(string pack) => packs.GetValueOrDefault(pack, "");
        (GameSetting.versionBundleRes2, GameSetting.versionBundleRes3, GameSetting.versionBundleRes4) =
            (Version("bundleres2"), Version("bundleres3"), Version("bundleres4"));
        (GameSetting.versionBundleRes5, GameSetting.versionBundleRes6, GameSetting.versionBundleRes7) =
            (Version("bundleres5"), Version("bundleres6"), Version("bundleres7"));
        (GameSetting.versionBundleRes8, GameSetting.versionBundleMap2, GameSetting.versionBundleDeco2) =
            (Version("bundleres8"), Version("bundlemap2"), Version("bundleresort2"));
    }

    public static void LoadVolumeMusic()
    {
        var rows = Table.VolumeMusic.Load();
        // The newest restaurant may have no row yet.
        float Volume(int row) => row < rows.Count ? rows[row].Volume / 10 : 1;
        (GameSetting.VolumeMap, GameSetting.VolumeUpgrade) = (Volume(0), Volume(4));
        (GameSetting.VolumeRes1, GameSetting.VolumeRes2, GameSetting.VolumeRes3, GameSetting.VolumeRes4) = (Volume(1), Volume(2), Volume(3), Volume(5));
        (GameSetting.VolumeRes5, GameSetting.VolumeRes6, GameSetting.VolumeRes7, GameSetting.VolumeRes8) = (Volume(6), Volume(7), Volume(8), Volume(9));
    }

    public static void LoadHandController() => GameSetting.ShowHandButton = Table.HandController.Load()["OpenHand"] == 1;

    /// <summary>Finds out whether this computer is a tester's.</summary>
    public static void LoadInfoTestButton()
    {
        var row = Table.TestButton.Load().GetValueOrDefault(Device.Id);
        MyFirebaseTracking.SetUserType(row is null ? 0 : 1);
        if (row is not null) (GameSetting.StateTestButton, GameSetting.levelUlockTestbutton, GameSetting.isUserTest) = (row.State, row.LevelUnlock, true);
    }
}
