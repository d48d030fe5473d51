using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>
/// From one world's map to the other's. A newer second world is fetched on the way there, behind the same loading screen;
/// when that fails or takes too long, the player goes on with the one that is here, and can fetch the newer one by its button.
/// </summary>
public sealed class LoadingController : Component, ILoadingMap
{
    private const float Megabyte = 1 << 20;

    /// <summary>Seconds that a player is kept waiting for a newer world.</summary>
    private const float LongestWait = 60;

    private static bool isGivenUp;

    public bool CheckLoading() => !LoadingNew.Instance.isStartLoading;

    public void Download(int idScene)
    {
        var loading = LoadingNew.Instance;
        var map = idScene == GameConstan.id_map2 ? GameConstan.id_map2 : GameConstan.id_map1;
        if (loading.Begin(map, 0.3f, map == GameConstan.id_map2 ? Fetch(loading) : null, (0.6f, 1.5f), (0.85f, 1), (1, 0.5f)))
            loading.imgLoading.Tip = Texts.Of("Tips_LoadMap");
    }

    /// <summary>"Downloading... 7.5/15MB".</summary>
    internal static string SizeText(long received, long size) =>
        NumberText.Marked($"{Texts.Of("Downloading")}... {MathF.Round(received / Megabyte, 2)}/{MathF.Round(size / Megabyte, 2)}MB");

    private static IEnumerator Fetch(LoadingNew loading)
    {
        // The switch has just opened the pack that is here: one that can't be read has gone, and isn't current any more.
        if (ContentPack.Map2.IsCurrent || isGivenUp) yield break;
        var download = new PackDownload(ContentPack.Map2, GameSetting.STATUSGAME == STATUSGAME.SceneDownload ? "SceneDownload" : "LoadingControl");
        loading.imgLoading.Text = Texts.Of("Downloading") + "...";
        var work = loading.Run(download.Run());
        var end = App.Clock.Real + LongestWait;
        while (!work.IsOver)
        {
            if (App.Clock.Real >= end) download.Cancel();
            loading.imgLoading.Progress = download.Progress;
            if (download.Size > 0) loading.imgLoading.Text = SizeText(download.Received, download.Size);
            yield return null;
        }
        // Without a connection nobody has tried.
        isGivenUp = !download.IsDone && ListUrl.IsReachable;
        if (download.IsDone) GameSetting.LoadBundleMap2("map2");
        loading.ShowProgress(0);
    }
}
