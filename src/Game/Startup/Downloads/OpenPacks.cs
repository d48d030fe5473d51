namespace Zestova.Game.Startup.Downloads;

/// <summary>Downloaded content packs. An open one hides what the game brought along; of the restaurants' packs one is open at a time.</summary>
public static class OpenPacks
{
    private const string Map2 = "map2", Decorate = "decorate";

    /// <summary>Closes those of these packs that are open, lets newer ones take their places, and opens these.</summary>
    internal static void Renew(List<string> files, Action replace)
    {
        var open = files.FindAll(Resources.IsOpen);
        open.ForEach(Resources.Close);
        try
        {
            replace();
        }
        finally
        {
            open.ForEach(OpenPack);
        }
    }

    // One that can't be read keeps nobody out: it goes, and may be fetched again.
    private static void OpenPack(string file)
    {
        Resources.Close(file);
        var path = App.DataFolder is { } folder ? Path.Combine(folder, file) : null;
        if (File.Exists(path) && !ContentPack.Ignored.Contains(file) && !Resources.Open(file, path)) ContentPack.Forget(file);
    }

    extension(GameSetting)
    {
        /// <summary>Opens the pack of a restaurant, unless it is open already.</summary>
        public static void CheckLoadBundleRes(int idRes)
        {
            if (Resources.IsOpen($"res{idRes}")) return;
            Resources.Close($"res{DataUtils.GetInt(PlayerPrefKey.CurrentBundleRes)}");
            DataUtils.SetInt(PlayerPrefKey.CurrentBundleRes, idRes);
            OpenPack($"res{idRes}");
        }

        public static void LoadBundleMap2(string file) => OpenPack(file);

        public static void ClearCacheMap2() => Resources.Close(Map2);

        /// <summary>Opens the pack of a decoration area, 1 or 2.</summary>
        public static void LoadBundleDecorate(int area)
        {
            if (!Resources.IsOpen(Decorate + area)) OpenPack(Decorate + area);
        }

        public static void ClearCacheResort()
        {
            Resources.Close(Decorate + 1);
            Resources.Close(Decorate + 2);
        }
    }
}
