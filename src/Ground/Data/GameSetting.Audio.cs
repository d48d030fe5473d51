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
        isEnableSound = AudioManage.isPlaySound;
        isEnableMusic = AudioManage.isPlayMusic;
        AudioManage.instance.Restore();
        PlaySoundClock();
    }

    /// <summary>Stations at work fall silent.</summary>
    public static void StopSoundClock() => MuteLoops(true);

    public static void PlaySoundClock() => MuteLoops(false);

    // What counts the last seconds waits with them.
    private static void MuteLoops(bool isMuted)
    {
        foreach (var source in App.Stage.Root.FindAll<SoundSource>().Where(static source => source.Group == Audio.Sounds && source.Clip.Length > 0))
        {
            if (source.IsLooping) source.IsMuted = isMuted;
            else if (isMuted) source.Pause();
            else source.Resume();
        }
    }
}
