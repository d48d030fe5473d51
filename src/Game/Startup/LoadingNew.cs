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

    /// <summary>The loading screen hides what lies behind it, or comes to do so.</summary>
    public static bool IsHiding => instance.Alive() is { isStartLoading: true } or { imgLoading: { IsActive: true, Opacity: > 0.3f } };

    /// <summary>Something of it can still be seen.</summary>
    public static bool IsShown => instance.Alive() is { imgLoading.IsActive: true };

    public LoadingScreen imgLoading { get; } = new() { IsActive = false };

    /// <summary>A switch is under way: nothing else should begin.</summary>
    public bool isStartLoading { get; private set; }

    /// <summary>The scene that is left.</summary>
    public int indexLastScene { get; private set; }

    public void LoadingData(int idScene) => Begin(idScene, 0.5f, Wait.Real(0.5f));

    /// <summary>The same, faster. Nothing in the game asks for it.</summary>
    public void EffectLoadingRetryGP(int idScene) => Begin(idScene, 0.3f, Wait.Real(0.3f));

    /// <summary>Every switch begins here. False while another one is under way.</summary>
    /// <param name="fade">Seconds in which the screen comes.</param>
    /// <param name="first">What the switch waits for before the scene is loaded: whatever a routine can yield.</param>
    /// <param name="bar">How far the bar fills, and in how many seconds; its last part when the scene is there. Without any there is no bar.</param>
    internal bool Begin(int idScene, float fade, object? first, params (float End, float Seconds)[] bar)
    {
        if (isStartLoading) return false;
        isStartLoading = true;
        indexLastScene = Scenes.CurrentIndex;
        // The screen belongs to this switch now. It may have hardly begun to leave.
        leaving?.DestroyNow();
        imgLoading.StopMotion();
        if (!imgLoading.IsActive) imgLoading.Opacity = 0;
        ShowProgress(0);
        if (bar.Length > 0) imgLoading.ShowBar();
        else imgLoading.ShowPicture(idScene == GameConstan.id_MainScene ? RandomFoodLoading.Choose(UIMapHandle.Instance is not null) : null);
        imgLoading.IsActive = true;
        imgLoading.FadeTo(1, fade).RealTime();
        if (idScene == GameConstan.id_map2) GameSetting.LoadBundleMap2("map2");
        GameSetting.isWatchAds = true;
        Run(Steps(idScene, first, bar));
        return true;
    }

    internal void ShowProgress(float part)
    {
        imgLoading.Progress = part;
        imgLoading.Text = $"{Texts.Of("Loading")} {Texts.Of("Percent", (int)(part * 100))}";
    }

    protected override void Created() => App.Stage.Root.AddChild(imgLoading).IsPersistent = true;

    protected override void Destroyed() => imgLoading.Destroy();

    private IEnumerator Steps(int idScene, object? first, (float End, float Seconds)[] bar)
    {
        // Beside the game, and before others begin to load: whatever stops all threads is heard as a gap in the music.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        yield return first;
        var scene = Scenes.Load(idScene, ScenePictures.Of(idScene), ScenePictures.ZoomOf(idScene));
        scene.MayOpen = false;
        var from = 0f;
        foreach (var (end, seconds) in bar)
        {
            if (end == 1)
            {
                yield return Wait.Until(() => scene.Progress >= 0.9f);
                if (indexLastScene == GameConstan.id_StartScene) MyFirebaseTracking.TrackDownloadScene_Done();
            }
            // It may have begun with more, and never goes back.
            yield return imgLoading.Animate(seconds, part => ShowProgress(MathF.Max(imgLoading.Progress, from + ((end - from) * part)))).RealTime();
            from = end;
        }
        scene.MayOpen = true;
        yield return scene;
        LoadingSceneCompleted();
        if (Scenes.Current is { } current) leaving = current.AddChild(new Node("LoadingOut") { Components = { new LoadingOut(imgLoading) } });
        else imgLoading.IsActive = false;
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
