namespace Zestova.Game.Shell;

/// <summary>
/// Plays the music and most sounds of the game: <c>AudioManage.instance.PlayButtonClose()</c>. Buttons click by themselves.
/// Music and sounds are each on or off as the player has switched them.
/// </summary>
public sealed partial class AudioManage : Component
{
    /// <summary>What is heard of a button that opens something, and of one that closes it: <c>Sound = AudioManage.Closing</c>.</summary>
    public const string Opening = "Pop-open", Closing = "snd_BtnClose";

    private const float On = 0, Off = -80;

    private const string MapMusic = "ZV_Map_50Volume";

    // Seconds that a tap takes to bring the next screen: the last one leaves first.
    private const double Moment = 0.3;

    private static AudioManage? service;

    // The program is in the background. For Resume: whether time stood still before, and which sounds Pause has silenced.
    private bool isAway, checkTimeScale, checkOpenMusic, checkOpenSound;

    // When a button has last clicked.
    private double clicked = double.NegativeInfinity;

    public static AudioManage instance => service.Alive() ?? Start();

    /// <summary>The music. Set its volume before it plays: <see cref="GameSetting.VolumeMap"/> and its like.</summary>
    public SoundSource Music { get; } = new() { Group = Audio.Music };

    /// <summary>All effects, one over the other.</summary>
    public SoundSource _sound { get; } = new() { Group = Audio.Sounds };

    public static bool isPlayMusic => PlayerPrefsX.GetBool(Audio.Music, true);

    public static bool isPlaySound => PlayerPrefsX.GetBool(Audio.Sounds, true);

    public void SettingMusic(bool isPlay) => Switch(Audio.Music, isPlay);

    public void SettingSound(bool isPlay) => Switch(Audio.Sounds, isPlay);

    /// <summary>No music until <see cref="Restore"/>.</summary>
    public void SilenceMusic()
    {
        checkOpenMusic = false;
        Audio.SetVolume(Audio.Music, Off);
    }

    /// <summary>Both groups as the player has switched them.</summary>
    public void Restore()
    {
        // Scenes open and videos end in the background, too: what they bring back waits for the player.
        if (isAway)
        {
            checkOpenMusic = checkOpenSound = true;
            return;
        }
        Audio.SetVolume(Audio.Music, isPlayMusic ? On : Off);
        Audio.SetVolume(Audio.Sounds, isPlaySound ? On : Off);
    }

    /// <summary>Plays an effect once, over whatever sounds already.</summary>
    public void Play(string clip)
    {
        if (clip.Length > 0) _sound.PlayOnce(clip);
    }

    /// <summary>Plays a piece from its start, or stops the music.</summary>
    public void PlayMusic(string _musicClick, bool _loop = true, bool _isPlay = true)
    {
        Music.Clip = _musicClick;
        Music.IsLooping = _loop;
        if (_isPlay) Music.Play();
        else Music.Stop();
    }

    /// <summary>Goes on when it plays already.</summary>
    public void PlayMusicMap()
    {
        if (!Music.IsPlaying || Music.Clip != MapMusic) PlayMusic(MapMusic);
    }

    /// <param name="id">From 0 for the first combo to 7; others are silent.</param>
    public void PlayComboSound(int id)
    {
        if (id is >= 0 and < 8) Play($"Combo{id + 1}");
    }

    /// <summary>The program went to the background: time and sound stop. A shift comes back with its pause popup.</summary>
    public void OnApplicationPause(bool isPause)
    {
        isAway = isPause;
        if (isPause) Pause();
        else Resume();
    }

    protected override void Destroyed() => Window.Current?.Suspended -= OnApplicationPause;

    private static AudioManage Start()
    {
        service = Services.Add(new AudioManage());
        service.Node.Components.Add(service.Music);
        service.Node.Components.Add(service._sound);
        service.Restore();
        Button.AnyTapped = static button => instance.HearTap(button.Sound ?? "snd_BtnNormal");
        Window.Current?.Suspended += service.OnApplicationPause;
        return service;
    }

    /// <summary>The click of a tap, or of a key that stands for one.</summary>
    internal void HearTap(string clip)
    {
        Play(clip);
        if (clip.Length > 0) clicked = App.Clock.Real;
    }

    /// <summary>Clicks, unless a button has just clicked: the same tap would be heard twice.</summary>
    private void Click(string clip)
    {
        if (App.Stage.Input.LastTouch > clicked || App.Clock.Real - clicked > Moment) Play(clip);
    }

    private static void Switch(string group, bool isOn)
    {
        PlayerPrefsX.SetBool(group, isOn);
        Audio.SetVolume(group, isOn ? On : Off);
    }

    private void Pause()
    {
        checkOpenMusic |= Silence(Audio.Music);
        checkOpenSound |= Silence(Audio.Sounds);
        if (App.Clock.Scale == 1) App.Clock.Scale = 0;
        else checkTimeScale = true;

        static bool Silence(string group)
        {
            if (Audio.GetVolume(group) != On) return false;
            Audio.SetVolume(group, Off);
            return true;
        }
    }

    /// <summary>The window is back from the background.</summary>
    public event Action? Resumed;

    private void Resume()
    {
        // Somebody else had stopped time before, which the game itself never does: he brings the sound back, too.
        if (checkTimeScale)
        {
            checkTimeScale = false;
        }
        else
        {
            App.Clock.Scale = 1;
            if (checkOpenMusic && isPlayMusic) Audio.SetVolume(Audio.Music, On);
            if (checkOpenSound && isPlaySound) Audio.SetVolume(Audio.Sounds, On);
        }
        checkOpenMusic = checkOpenSound = false;
        Resumed?.Invoke();
    }
}
