using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Startup.Downloads;

/// <summary>Content packs that were downloaded. A pack that is open hides what the game brought along; without one that holds. Of the restaurants' packs one is open at a time.</summary>
public static class OpenPacks
{
    private const string Restaurant = "restaurant", Map2 = "map2", Decorate = "decorate";

    // One that can't be read keeps nobody out: it goes, and may be fetched again.
    private static void OpenPack(string name, string file)
    {
        Resources.Close(name);
        var path = App.DataFolder is { } folder ? Path.Combine(folder, file) : null;
        if (File.Exists(path) && !ContentPack.Ignored.Contains(file) && !Resources.Open(name, path)) ContentPack.Forget(file);
    }

    extension(GameSetting)
    {
        /// <summary>Opens the pack of a restaurant, unless it is open already.</summary>
        public static void CheckLoadBundleRes(int idRes)
        {
            if (Resources.IsOpen(Restaurant) && DataUtils.GetInt(PlayerPrefKey.CurrentBundleRes) == idRes) return;
            DataUtils.SetInt(PlayerPrefKey.CurrentBundleRes, idRes);
            OpenPack(Restaurant, $"res{idRes}");
        }

        public static void LoadBundleMap2(string file) => OpenPack(Map2, file);

        public static void ClearCacheMap2() => Resources.Close(Map2);

        /// <summary>Opens the pack of a decoration area, 1 or 2.</summary>
        public static void LoadBundleDecorate(int area)
        {
            if (!Resources.IsOpen(Decorate + area)) OpenPack(Decorate + area, $"decorate{area}");
        }

        public static void ClearCacheResort()
        {
            Resources.Close(Decorate + 1);
            Resources.Close(Decorate + 2);
        }

        /// <summary>Closes all, so that newer ones can take their places.</summary>
        public static void ClosePacks()
        {
            Resources.Close(Restaurant);
            GameSetting.ClearCacheMap2();
            GameSetting.ClearCacheResort();
        }
    }
}
