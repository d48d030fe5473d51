using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>In a scene that has just been opened: takes the loading screen away and says that the switch is over.</summary>
/// <param name="imgLoading">The loading screen; it outlives scenes.</param>
public sealed class LoadingOut(Node imgLoading) : Component
{
    private const float FadeTime = 1.5f, HurriedTime = 0.2f;

    protected override void Started() => Run(FadeOut());

    private IEnumerator FadeOut()
    {
        GameSetting.isWatchAds = true;
        // The scene's first pictures are drawn while nobody sees them: they take longer than later ones.
        yield return null;
        yield return null;
        ScenePictures.PrepareSoon(Scenes.CurrentIndex);
        if (AreaDoor.AreaOf(Scenes.CurrentIndex) > 0) GameSetting.STATUSGAME = STATUSGAME.SceneDecorate;
        // Mostly gone soon: the scene behind is what everybody waits for.
        yield return imgLoading.FadeTo(0, FadeTime).Ease(Ease.OutQuad).RealTime();
        // What a tap has left of it.
        yield return imgLoading.FadeTo(0, HurriedTime * imgLoading.Opacity).RealTime();
        imgLoading.IsActive = false;
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene);
        Node.IsActive = false;
    }
}
