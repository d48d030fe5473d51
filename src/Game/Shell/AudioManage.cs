namespace Zestova.Game.Shell;

/// <summary>Plays every sound of the game: <c>AudioManage.instance.PlayButtonClose()</c>.</summary>
public sealed partial class AudioManage : Component
{
    private static AudioManage? service;

    public static AudioManage instance => service.Alive() ?? (service = Services.Add(new AudioManage()));

    public void SettingMusic(bool isPlay) => PlayerPrefsX.SetBool("MusicVol", isPlay);

    public void SettingSound(bool isPlay) => PlayerPrefsX.SetBool("SoundVol", isPlay);

    /// <summary>Plays an effect once, over whatever sounds already.</summary>
    public void Play(string clip) => Clip = clip;

    private string Clip { get; set; } = "";
}
