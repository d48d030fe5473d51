namespace Zestova.Game.Data;

/// <summary>
/// Silence before a shift begins and while it stands still, and the player's switches again afterwards.
/// What hums in a kitchen needs neither: it is heard only while the shift moves.
/// </summary>
public static partial class GameSetting
{
    /// <summary>No music; clicks are still heard.</summary>
    public static void StopAllAudio() => AudioManage.instance.SilenceMusic();

    public static void PlayAllAudio() => AudioManage.instance.Restore();
}
