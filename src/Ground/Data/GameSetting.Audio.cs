namespace Zestova.Game.Data;

/// <summary>Silence while something is explained or the shift pauses, and the player's switches again afterwards. What hums in a kitchen waits with it by itself.</summary>
public static partial class GameSetting
{
    /// <summary>No music; clicks are still heard.</summary>
    public static void StopAllAudio() => AudioManage.instance.SilenceMusic();

    public static void PlayAllAudio() => AudioManage.instance.Restore();
}
