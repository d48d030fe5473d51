using SDL;

namespace Zestova.Game.Tests.Shell;

public sealed class AudioManageTest : GameTest
{
    private const float On = 0, Off = -80;

    private static AudioManage Service => AudioManage.instance;

    [Theory]
    [InlineData(true, On)]
    [InlineData(false, Off)]
    public unsafe void TheProgramComesBackAsThePlayerHadSwitchedIt(bool isMusicOn, float music)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Restart();
        Service.SettingMusic(isMusicOn);
        window.Suspended!(true);
        Assert.Equal((0, Off, Off), State);

        window.Suspended(false);
        Assert.Equal((1, music, On), State);
    }

    [Fact]
    public void AGameThatStoodStillBeforeStaysSilentUntilItGoesOn()
    {
        App.Clock.Scale = 0;
        Service.OnApplicationPause(true);
        Service.OnApplicationPause(false);
        Assert.Equal((0, Off, Off), State);

        GameSetting.PlayAllAudio();
        Assert.Equal((0, On, On), State);
    }

    /// <summary>A video has ended there, or a scene has opened.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void NothingIsHeardFromTheBackground(bool isMusicOn, bool isSoundOn)
    {
        Service.SettingMusic(isMusicOn);
        Service.SettingSound(isSoundOn);
        Service.SilenceMusic();
        Service.OnApplicationPause(true);
        Service.Restore();
        Assert.Equal((0, Off, Off), State);
        Service.OnApplicationPause(false);
        Assert.Equal((1, isMusicOn ? On : Off, isSoundOn ? On : Off), State);
    }

    /// <summary>A video has begun there.</summary>
    [Fact]
    public void MusicThatEndsInTheBackgroundDoesNotComeBackWithTheWindow()
    {
        Service.OnApplicationPause(true);
        Service.SilenceMusic();
        Service.OnApplicationPause(false);
        Assert.Equal((1, Off, On), State);
    }

    [Fact]
    public void SwitchesOutliveTheGame()
    {
        Service.SettingSound(false);
        Service.Node.DestroyNow();
        Assert.Equal(Off, Audio.GetVolume(Audio.Sounds));
        Audio.SetVolume(Audio.Sounds, On);
        AudioManage.instance.PlayButtonClick();
        Assert.Equal(Off, Audio.GetVolume(Audio.Sounds));
    }

    [Fact]
    public void MusicGoesOnAfterItsLastBar()
    {
        _ = Service;
        Step();
        Service.PlayMusicMap();
        Pace = 1;
        Step(600);
        Assert.True(Service.Music.IsPlaying);
    }

    /// <summary>The garden has the same tune: whoever comes back from there hears it to its end.</summary>
    [Fact]
    public void TheMapsMusicDoesNotBeginAnewWhileItPlays()
    {
        _ = Service;
        Step();
        Service.PlayMusicMap();
        Pace = 1;
        Step(20);
        Service.PlayMusicMap();
        Step(1);
        // It ends where its first round does.
        Service.Music.IsLooping = false;
        Step(SoundLibrary.Find(Service.Music.Clip)!.Seconds - 20);
        Assert.False(Service.Music.IsPlaying);
    }

    /// <summary>Columns: a screen over the map, or none, what is tapped there (or Escape), and the only click until the next screen is there.</summary>
    [Theory]
    [InlineData("", "Level7", "snd_LevelBtnClick")]
    [InlineData("", "map/button-backpack", "Pop-open")]
    [InlineData("", "map/bar-plus", "Pop-open")]
    [InlineData("Prefabs/FindKey", "ui/button-green", "snd_BtnNormal")]
    [InlineData("Prefabs/MysteryGift", "ui/close", "snd_BtnClose")]
    [InlineData("Prefabs/PopupError", "ui/button-green", "snd_BtnClose")]
    [InlineData("Prefabs/MysteryGift", "Escape", "snd_BtnClose")]
    [InlineData("Prefabs/TutorialReplayPopup", "Escape", "snd_BtnClose")]
    [InlineData("Prefabs/LevelScreen", "Escape", "snd_LevelClose")]
    [InlineData("Prefabs/LevelScreen", "FindKey", "snd_BtnNormal")]
    public void ATapClicksOnce(string screen, string button, string expected)
    {
        WorldMapScene.PlayedUpTo(12);
        if (screen.Length > 0) Templates.Prepare(screen);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var place = App.Stage.Root;
        if (screen.Length > 0) place = Templates.Create(screen, UIController.Instance.Node)!;
        Step(1);
        var before = Audio.Time;
        if (button == "Escape") App.Stage.Input.Press(Key.Escape);
        else place.FindAll<Button>().First(found => found.Name == button || found.Face?.Source == button).Tap();
        Step(0.5f);
        Assert.Equal(
            [expected],
            new[] { "snd_BtnNormal", "snd_BtnClose", "snd_LevelBtnClick", "snd_LevelClose", "Pop-open" }
                .Where(clip => SoundLibrary.Find(clip)!.LastPlayed >= before));
    }

    /// <summary>Quick hands tap on while what they have closed still leaves.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheSameTapIsHeardOnce(bool isTappedAgain)
    {
        Service.PlayButtonClose();
        Step(0.1f);
        if (isTappedAgain) App.Stage.Input.Tap(default);
        Step(0.1f);
        var before = Audio.Time;
        Service.PlayButtonNormalClick();
        Assert.Equal(isTappedAgain, SoundLibrary.Find("snd_BtnNormal")!.LastPlayed >= before);
    }

    [Fact]
    public void EachKitchenIsAsLoudAsTheTableSays()
    {
        StartWithDownloads();
        Download("VolumeMusic", $"[{string.Join(',', Enumerable.Range(0, 10).Select(static row => $$"""{ "Volume": {{row}} }"""))}]");
        ConnectDB.LoadVolumeMusic();
        Assert.Equal(
            [0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f],
            [
                GameSetting.VolumeMap, GameSetting.VolumeRes1, GameSetting.VolumeRes2, GameSetting.VolumeRes3, GameSetting.VolumeUpgrade,
                GameSetting.VolumeRes4, GameSetting.VolumeRes5, GameSetting.VolumeRes6, GameSetting.VolumeRes7, GameSetting.VolumeRes8,
            ]);
    }

    private static (float Time, float Music, float Sound) State => (App.Clock.Scale, Audio.GetVolume(Audio.Music), Audio.GetVolume(Audio.Sounds));
}
