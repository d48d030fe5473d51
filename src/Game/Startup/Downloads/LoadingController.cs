using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>
/// From one world's map to the other's. When there is a newer second world it is fetched first, behind the same loading screen;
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
        if (loading.Begin(idScene)) loading.Run(Go(loading, idScene == GameConstan.id_map2 ? GameConstan.id_map2 : GameConstan.id_map1));
    }

    /// <summary>"Downloading... 7.5/15MB".</summary>
    internal static string SizeText(long received, long size) =>
        NumberText.Marked($"{Texts.Of("Downloading")}... {MathF.Round(received / Megabyte, 2)}/{MathF.Round(size / Megabyte, 2)}MB");

    private static IEnumerator Go(LoadingNew loading, int idScene)
    {
        loading.imgLoading.Tip = Texts.Of("Tips_LoadMap");
        if (idScene == GameConstan.id_map2 && !ContentPack.Map2.IsCurrent && !isGivenUp) yield return Fetch(loading);
        var scene = Scenes.Load(idScene, ScenePictures.Of(idScene));
        scene.MayOpen = false;
        yield return Fill(loading, 0, 0.6f, 1.5f);
        yield return Fill(loading, 0.6f, 0.85f, 1);
        yield return Wait.Until(() => scene.Progress >= 0.9f);
        yield return Fill(loading, 0.85f, 1, 0.5f);
        yield return loading.Open(scene);
    }

    private static IEnumerator Fetch(LoadingNew loading)
    {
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
        isGivenUp = !download.IsDone;
        if (download.IsDone) GameSetting.LoadBundleMap2("map2");
    }

    private static Tween Fill(LoadingNew loading, float from, float to, float seconds) =>
        loading.imgLoading.Animate(seconds, part => loading.ShowProgress(from + ((to - from) * part))).RealTime();
}
