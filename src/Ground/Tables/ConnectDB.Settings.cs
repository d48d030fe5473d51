namespace Zestova.Game.Tables;

/// <summary>Settings of the whole game: versions, languages, loudness, combos.</summary>
public static partial class ConnectDB
{
    public static void LoadInfoVersion()
    {
        if (Load<TableVersion>("Version") is not { } row) return;
        (GameSetting.strVersion, GameSetting.strState, GameSetting.strForce) = (row.Version, row.State, row.ForceUpdate);
        (GameSetting.strTitle, GameSetting.strContent, GameSetting.ratioGemUpdate) = (row.Title, row.Content, row.GemX);
    }

    public static void LoadThanksUpdate()
    {
        if (Load<TableThanksUpdate>("ThanksUpdate") is not { } row) return;
        (GameSetting.coinThanks, GameSetting.gemThanks, GameSetting.heartThanks) = (row.CoinReward, row.GemReward, row.HeartReward);
    }

    public static void LoadCoutryLanguage()
    {
        if (Load<TableLanguage>("Language") is { } row) GameSetting.Languages = row;
    }

    /// <summary>The versions of the content packs that the game brings along.</summary>
    public static void LoadVersionBundle()
    {
        if (Load<Dictionary<string, string>>("VersionBundle") is not { } packs) return;
        string Version(string pack) => packs.GetValueOrDefault(pack, "");
        (GameSetting.versionBundleRes2, GameSetting.versionBundleRes3, GameSetting.versionBundleRes4) = (Version("bundleres2"), Version("bundleres3"), Version("bundleres4"));
        (GameSetting.versionBundleRes5, GameSetting.versionBundleRes6, GameSetting.versionBundleRes7) = (Version("bundleres5"), Version("bundleres6"), Version("bundleres7"));
        (GameSetting.versionBundleRes8, GameSetting.versionBundleMap2, GameSetting.versionBundleDeco2) = (Version("bundleres8"), Version("bundlemap2"), Version("bundleresort2"));
    }

    public static void LoadVolumeMusic()
    {
        if (Load<List<TableVolumeMusic>>("VolumeMusic", static rows => rows.Count > 0) is not { } rows) return;
        float Volume(int row) => row < rows.Count ? rows[row].Volume / 10 : 1;
        (GameSetting.VolumeMap, GameSetting.VolumeUpgrade) = (Volume(0), Volume(4));
        (GameSetting.VolumeRes1, GameSetting.VolumeRes2, GameSetting.VolumeRes3, GameSetting.VolumeRes4) = (Volume(1), Volume(2), Volume(3), Volume(5));
        (GameSetting.VolumeRes5, GameSetting.VolumeRes6, GameSetting.VolumeRes7, GameSetting.VolumeRes8) = (Volume(6), Volume(7), Volume(8), Volume(9));
    }

    public static void LoadCoinCombo()
    {
        if (Load<TableCoinCombo>("CoinCombo") is not { } row) return;
        (GameSetting.CoinCombo3, GameSetting.CoinCombo4, GameSetting.CoinCombo5) = (row.Combo3, row.Combo4, row.Combo5);
        (GameSetting.CoinCombo6, GameSetting.CoinCombo7, GameSetting.CoinCombo8) = (row.Combo6, row.Combo7, row.Combo8);
    }

    public static void LoadHandController()
    {
        if (Load<Dictionary<string, int>>("HandController", static rows => rows.ContainsKey("OpenHand")) is { } switches) GameSetting.ShowHandButton = switches["OpenHand"] == 1;
    }

    /// <summary>Finds out whether this computer is a tester's.</summary>
    public static void LoadInfoTestButton()
    {
        var row = Load<Dictionary<string, TableTestButton>>("TestButton")?.GetValueOrDefault(Device.Id);
        MyFirebaseTracking.SetUserType(row is null ? 0 : 1);
        if (row is not null) (GameSetting.StateTestButton, GameSetting.levelUlockTestbutton, GameSetting.isUserTest) = (row.State, row.LevelUnlock, true);
    }
}
