namespace Zestova.Game.Tests.Shell;

public sealed class AudioManageTest : GameTest
{
    private const float On = 0, Off = -80;

    private readonly AudioManage audio = AudioManage.instance;

    [Theory]
    [InlineData(true, On)]
    [InlineData(false, Off)]
    public void TheProgramComesBackAsThePlayerHadSwitchedIt(bool isMusicOn, float music)
    {
        audio.SettingMusic(isMusicOn);
        audio.OnApplicationPause(true);
        Assert.Equal((0, Off, Off), State);

        audio.OnApplicationPause(false);
        Assert.Equal((1, music, On), State);
    }

    [Fact]
    public void AGameThatStoodStillBeforeStaysSilentUntilItGoesOn()
    {
        App.Clock.Scale = 0;
        audio.OnApplicationPause(true);
        audio.OnApplicationPause(false);
        Assert.Equal((0, Off, Off), State);

        GameSetting.PlayAllAudio();
        Assert.Equal((0, On, On), State);
    }

    [Fact]
    public void SwitchesOutliveTheGame()
    {
        audio.SettingSound(false);
        audio.Node.DestroyNow();
        Assert.Equal(Off, Audio.GetVolume(Audio.Sounds));
        Audio.SetVolume(Audio.Sounds, On);
        AudioManage.instance.PlayButtonClick();
        Assert.Equal(Off, Audio.GetVolume(Audio.Sounds));
    }

    private static (float Time, float Music, float Sound) State => (App.Clock.Scale, Audio.GetVolume(Audio.Music), Audio.GetVolume(Audio.Sounds));
}
