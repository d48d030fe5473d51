namespace Zestova.Game.Startup.Downloads;

/// <summary>
/// A part of the game's content that can be renewed: a restaurant, the second world's map, a decoration area. All of them are
/// brought along; when the content server names another version, it is fetched.
/// </summary>
public sealed class ContentPack
{
    /// <summary>Hands out the field of <see cref="GameSetting"/> that holds the newest version.</summary>
    private delegate ref string Field();

    private const string Folder = "/content/android/version126/bundle/";

    private readonly Field version;

    private ContentPack(string name, string folder, string key, string remoteKey, string label, Field version)
    {
        (Name, Key, RemoteKey, Label, this.version) = (name, key, remoteKey, label, version);
        Path = $"{Folder}{folder}/{name}.zip";
    }

    public static ContentPack Res5 { get; } =
        new("res5", "restaurant", "ZV_BundleRes5_133", "bundleres5", "BRQ", static () => ref GameSetting.versionBundleRes5);

    public static ContentPack Res6 { get; } =
        new("res6", "restaurant", "ZV_BundleRes6_140N", "bundleres6", "res6", static () => ref GameSetting.versionBundleRes6);

    public static ContentPack Res7 { get; } =
        new("res7", "restaurant", "ZV_BundleRes7_142", "bundleres7", "res7", static () => ref GameSetting.versionBundleRes7);

    public static ContentPack Res8 { get; } =
        new("res8", "restaurant", "ZV_BundleRes8_140", "bundleres8", "res8", static () => ref GameSetting.versionBundleRes8);

    /// <summary>The map brings its first restaurant along.</summary>
    public static ContentPack Map2 { get; } =
        new("map2", "map", "BundleMap2_140", "bundlemap2", "map2", static () => ref GameSetting.versionBundleMap2) { Inside = Res5 };

    public static ContentPack Decorate2 { get; } =
        new("decorate2", "decorate", "BundleDecorate20", "bundleresort2", "decorate2", static () => ref GameSetting.versionBundleDeco2);

    /// <summary>In the order in which the version file names them; restaurants 2 to 4 are never fetched.</summary>
    public static ContentPack[] All { get; } =
    [
        Decorate2,
        new("res4", "restaurant", "ZV_BundleRes4_123", "bundleres4", "res4", static () => ref GameSetting.versionBundleRes4),
        Res5, Res6, Res7, Res8,
        new("res3", "restaurant", "ZV_BundleRes3_123", "bundleres3", "res3", static () => ref GameSetting.versionBundleRes3),
        new("res2", "restaurant", "ZV_BundleRes2_123", "bundleres2", "res2", static () => ref GameSetting.versionBundleRes2),
        Map2,
    ];

    /// <summary>Of the pack's file, and of the archive it comes in.</summary>
    public string Name { get; }

    /// <summary>The preference that holds the version on this computer.</summary>
    public string Key { get; }

    public string RemoteKey { get; }

    /// <summary>What statistics call it.</summary>
    public string Label { get; }

    /// <summary>Where it lies on the content server.</summary>
    public string Path { get; }

    /// <summary>Another pack that comes in the same archive.</summary>
    public ContentPack? Inside { get; private init; }

    /// <summary>The newest version there is.</summary>
    public string Version { get => version(); set => version() = value; }

    /// <summary>Whether this computer has the newest version, as far as anybody has named one.</summary>
    public bool IsCurrent => Version.Length == 0 || DataUtils.GetString(Key) == Version;

    /// <summary>The names of those that should be gone but can't be deleted: what the game brought along holds.</summary>
    public static HashSet<string> Ignored { get; private set; } = [];

    /// <summary>The version of the game that it was fetched for.</summary>
    private string MadeFor => Key + "_Game";

    /// <summary>The pack of a restaurant, 5 to 8; null for those that never change.</summary>
    public static ContentPack? OfRestaurant(int restaurant) => restaurant switch { 5 => Res5, 6 => Res6, 7 => Res7, 8 => Res8, _ => null };

    /// <summary>What the game brought along counts as installed. What was fetched for an earlier version of the game is older than that, and goes.</summary>
    public static void MarkShipped()
    {
        foreach (var pack in All.Where(static pack => DataUtils.GetString(pack.MadeFor) != GameConstan.AppVersion))
        {
            Forget(pack.Name);
            pack.MarkInstalled();
        }
        // The next start tries again.
        foreach (var pack in All.Where(static pack => Ignored.Contains(pack.Name))) DataUtils.DeleteKey(pack.MadeFor);
    }

    /// <summary>Removes what was fetched; the game has what it brought along, and can fetch it again.</summary>
    public static void Forget(string name)
    {
        try
        {
            if (App.DataFolder is { } folder) File.Delete(System.IO.Path.Combine(folder, name));
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Write($"The pack {name} can't be deleted and is ignored: {error.Message}");
            Ignored.Add(name);
        }
        if (Array.Find(All, pack => pack.Name == name) is not { } known) return;
        DataUtils.DeleteKey(known.Key);
        // At the next start what the game brought along counts as installed.
        DataUtils.DeleteKey(known.MadeFor);
    }

    public void MarkInstalled()
    {
        DataUtils.SetString(Key, Version);
        DataUtils.SetString(MadeFor, GameConstan.AppVersion);
        Inside?.MarkInstalled();
    }
}
