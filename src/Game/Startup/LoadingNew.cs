using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>
/// The way from one scene to another: <c>LoadingNew.Instance.LoadingData(GameConstan.id_map1)</c>. The next scene's pictures are
/// made behind the loading screen, off the main thread; when all is ready the scene is opened, and the screen gives way.
/// </summary>
public sealed class LoadingNew : Component
{
    private static LoadingNew? instance;

    // Takes the loading screen away from the scene that was opened last.
    private Node? leaving;

    public static LoadingNew Instance => instance.Alive() ?? (instance = Services.Add(new LoadingNew()));

    /// <summary>The loading screen hides what lies behind it.</summary>
    public static bool IsHiding => instance.Alive() is { imgLoading: { IsActive: true, Opacity: > 0.3f } };

    /// <summary>Something of it can still be seen.</summary>
    public static bool IsShown => instance.Alive() is { imgLoading.IsActive: true };

    public LoadingScreen imgLoading { get; } = new() { IsActive = false };

    /// <summary>A switch is under way: nothing else should begin.</summary>
    public bool isStartLoading { get; private set; }

    /// <summary>The scene that is left.</summary>
    public int indexLastScene { get; private set; }

    public void LoadingData(int idScene) => Load(idScene, fade: 0.5f);

    /// <summary>The same, faster: for another try at the same level.</summary>
    public void EffectLoadingRetryGP(int idScene) => Load(idScene, fade: 0.3f);

    /// <summary>For other loading screens that move the bar themselves. False while a switch is under way.</summary>
    internal bool Begin(int idScene)
    {
        if (isStartLoading) return false;
        isStartLoading = true;
        indexLastScene = Scenes.CurrentIndex;
        // The screen belongs to this switch now.
        leaving?.DestroyNow();
        imgLoading.StopMotion();
        imgLoading.Opacity = 1;
        ShowProgress(0);
        imgLoading.ShowBar();
        imgLoading.IsActive = true;
        if (idScene == GameConstan.id_map2) GameSetting.LoadBundleMap2("map2");
        GameSetting.isWatchAds = true;
        return true;
    }

    /// <summary>The last part of every switch: opens the scene that was loaded, and lets the screen go.</summary>
    internal IEnumerator Open(SceneLoad scene)
    {
        ShowProgress(1);
        scene.MayOpen = true;
        yield return scene;
        LoadingSceneCompleted();
        if (Scenes.Current is { } current) leaving = current.AddChild(new Node("LoadingOut") { Components = { new LoadingOut(imgLoading) } });
        else imgLoading.IsActive = false;
    }

    internal void ShowProgress(float part)
    {
        imgLoading.Progress = part;
        imgLoading.Text = $"{Texts.Of("Loading")} {Texts.Of("Percent", (int)(part * 100))}";
    }

    protected override void Created() => App.Stage.Root.AddChild(imgLoading).IsPersistent = true;

    protected override void Destroyed() => imgLoading.Destroy();

    private void Load(int idScene, float fade)
    {
        // It may have hardly begun to leave.
        var opacity = imgLoading.IsActive ? imgLoading.Opacity : 0;
        if (!Begin(idScene)) return;
        imgLoading.ShowPicture(idScene == GameConstan.id_MainScene ? RandomFoodLoading.Choose(UIMapHandle.Instance is not null) : null);
        imgLoading.Opacity = opacity;
        imgLoading.FadeTo(1, fade).RealTime();
        Run(Steps(idScene, fade));
    }

    private IEnumerator Steps(int idScene, float wait)
    {
        // Beside the game, and before others begin to load: whatever stops all threads is heard as a gap in the music.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        yield return Wait.Real(wait);
        var scene = Scenes.Load(idScene, ScenePictures.Of(idScene), ScenePictures.ZoomOf(idScene));
        scene.MayOpen = false;
        yield return Wait.Until(() => scene.Progress >= 0.9f);
        yield return Open(scene);
    }

    private void LoadingSceneCompleted()
    {
        isStartLoading = false;
        if (indexLastScene == GameConstan.id_map2 && Scenes.CurrentIndex != GameConstan.id_map2) GameSetting.ClearCacheMap2();
        if (AreaDoor.AreaOf(indexLastScene) == 0) return;
        var isBackOnMap = (Scenes.CurrentIndex == GameConstan.id_map1 && GameData.OnGetLevel(1) > 10) || Scenes.CurrentIndex == GameConstan.id_map2;
        var isNewInWorld2 = GameData.OnGetLevel(2) == 1 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_NEW_COIN) && GameSetting.IDWorldMap == 2;
        if (isBackOnMap && !isNewInWorld2) GameSetting.FeaturePack = 0;
    }
}
