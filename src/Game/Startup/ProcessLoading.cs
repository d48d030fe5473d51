using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>The loading screen between the title and the game: its bar fills in a second, however fast the scene is there.</summary>
public sealed class ProcessLoading : PopupBase
{
    private static ProcessLoading? instance;

    private readonly int rand_ = App.Random.Next(15, 30);

    public static ProcessLoading? Instance => instance.Alive();

    public void StartLoading(int nextScene, float times)
    {
        var loading = LoadingNew.Instance;
        if (!loading.Begin(nextScene)) return;
        loading.imgLoading.Opacity = 0;
        loading.imgLoading.FadeTo(1, 0.3f).RealTime();
        loading.ShowProgress(rand_ / 100f);
        MyFirebaseTracking.TrackLoadSceneStart(GameConstan.getSceneName(Scenes.CurrentIndex), GameConstan.getSceneName(nextScene));
        // The service goes on when this scene is gone.
        loading.Run(Load(loading, nextScene));
        // It is heard when it can be seen.
        loading.InvokeSafe(AudioManage.instance.PlayLoadingSound, 0.5f);
    }

    protected override void Enabled() => instance = this;

    private IEnumerator Load(LoadingNew loading, int idScene)
    {
        yield return Wait.Real(0.1f);
        var scene = Scenes.Load(idScene, ScenePictures.Of(idScene));
        scene.MayOpen = false;
        yield return Wait.Until(() => scene.Progress >= 0.9f);
        if (Scenes.CurrentIndex == GameConstan.id_StartScene) MyFirebaseTracking.TrackDownloadScene_Done();
        yield return loading.imgLoading.Animate(1, part =>
        {
            if (part >= rand_ / 100f) loading.ShowProgress(part);
        }).RealTime();
        yield return loading.Open(scene);
    }
}
