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
        if (!loading.Begin(nextScene, 0.3f, Wait.Real(0.1f), (1, 1))) return;
        loading.ShowProgress(rand_ / 100f);
        MyFirebaseTracking.TrackLoadSceneStart(GameConstan.getSceneName(Scenes.CurrentIndex), GameConstan.getSceneName(nextScene));
        // It is heard when it can be seen.
        loading.InvokeSafe(AudioManage.instance.PlayLoadingSound, 0.5f);
    }

    protected override void Enabled() => instance = this;
}
