namespace Zestova.Game.Data;

/// <summary>Silence while something is explained or the shift pauses, and the player's switches again afterwards.</summary>
public static partial class GameSetting
{
    /// <summary>No music, and no hum of ovens and pans; clicks are still heard.</summary>
    public static void StopAllAudio()
    {
        AudioManage.instance.SilenceMusic();
        StopSoundClock();
    }

    public static void PlayAllAudio()
    {
        AudioManage.instance.Restore();
        PlaySoundClock();
    }

    /// <summary>Stations at work fall silent.</summary>
    public static void StopSoundClock() => MuteClips(true);

    public static void PlaySoundClock() => MuteClips(false);

    private static void MuteClips(bool isMuted)
    {
        foreach (var source in App.Stage.Root.FindAll<SoundSource>().Where(static source => source is { Group: Audio.Sounds, Clip: not "" })) source.IsMuted = isMuted;
    }
}
