namespace Zestova.Game.Tests;

/// <summary>
/// Hears the game beside the player: there is music on the map, in the upgrades and in a shift, one piece at a time.
/// While the shift stands still there is none, and no pan and no clock is heard either.
/// </summary>
internal sealed class Ears
{
    // Scenes and screens may take a moment to begin and to end what is heard.
    private const double Moment = 3;

    private bool? hasMusic;
    private double since;

    /// <summary>Whether there has to be music; null where both are right.</summary>
    private static bool? HasMusic
    {
        get
        {
            if (LoadingNew.Instance.isStartLoading || AllAdsController.IsShowing || App.Clock.Scale == 0 || !AudioManage.isPlayMusic) return null;
            if (PopupUpgrade.Instance is not null) return true;
            if (GameManage.Instance is null) return ManageLevel.Instance is null || HasItsOwn ? null : true;
            return GameManage.IsRunning ? true : GameManage.Phase > ShiftPhase.Closed && GameSetting.isOnPause ? false : null;
        }
    }

    // A wheel that turns, a restaurant that opens.
    private static bool HasItsOwn =>
        ManageLevel.Instance is { imgOvelay.IsActive: true }
        || App.Stage.Root.FindFirst<SpinWheel>() is not null
        || App.Stage.Root.FindFirst<NewRestaurant>() is not null;

    /// <summary>Listens to the last frame.</summary>
    public void Check()
    {
        Assert.DoesNotContain(' ', Heard(Audio.Music));
        if (HasMusic is var now && now != hasMusic) (hasMusic, since) = (now, App.Clock.Real);
        if (hasMusic is null || App.Clock.Real - since < Moment) return;
        var music = Heard(Audio.Music);
        if (hasMusic == true) Assert.True(music.Length > 0, "there is no music");
        // In the pause itself the player may have switched it on: it ends with that.
        else Assert.Equal("", Heard(Audio.Sounds) + (App.Stage.Root.FindFirst<PauseGameControll>() is null ? music : ""));
    }

    private static string Heard(string group) => Audio.GetVolume(group) < 0 ? "" : string.Join(' ', App.Stage.Root.FindAll<SoundSource>()
        .Where(source => source is { Clip: not "", IsPlaying: true } && source.Group == group).Select(static source => source.Clip));
}
