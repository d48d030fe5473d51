namespace Zestova.Engine.Tests.Sound;

/// <summary>Without a device: what waits for a sound must go on when the steps say that it has ended.</summary>
public sealed class SoundSourceTest : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private readonly SoundSource source = new();

    public SoundSourceTest()
    {
        // Without a name it is the game's own.
        Open("", Sounds.Silence(0.5f));
        Root.AddChild(new Node()).Add(source);
    }

    [Fact]
    public void AClipEndsByTheSteps()
    {
        source.Clip = "Sounds/beep";
        source.Play();
        Assert.Equal(("beep", 0.5f, true), (source.Clip, Audio.Length(source.Clip), source.IsPlaying));
        App.Step(0.4f);
        source.PlayOnce("beep");
        App.Step(0.2f);
        Assert.True(source.IsPlaying); // the one-shot
        App.Step(0.3f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void MusicIsFoundLikeAnyOtherSound() => Assert.Equal(0.5f, Audio.Length("tune"));

    [Fact]
    public void MusicWaitsWhileTheGameIsPaused()
    {
        source.Clip = "beep";
        source.Play();
        App.Step(0.4f);
        Audio.IsPaused = true;
        App.Step(5);
        Audio.IsPaused = false;
        Assert.True(source.IsPlaying);
        App.Step(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void EffectsEndWhileTheGameIsPaused()
    {
        Audio.IsPaused = true;
        source.PlayOnce("beep");
        App.Step(0.4f);
        Assert.True(source.IsPlaying);
        App.Step(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void PausesDontCount(bool isLoop, bool isOnce)
    {
        source.Clip = "beep";
        source.IsLooping = isLoop;
        if (isOnce) source.PlayOnce("beep");
        else source.Play();
        App.Step(0.2f);
        source.Pause();
        Assert.False(source.IsPlaying);
        App.Step(5.2f);
        source.Resume();
        source.IsLooping = false; // it ends after this round
        App.Step(0.2f);
        Assert.True(source.IsPlaying);
        App.Step(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void WhatBeginsAnewOrWasStoppedIsNoLongerPaused()
    {
        source.Clip = "beep";
        source.Pause();
        source.Play();
        Assert.True(source.IsPlaying);
        source.Pause();
        source.Stop();
        source.PlayOnce("beep");
        Assert.True(source.IsPlaying);
        source.Stop();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void AClipThatIsReplacedInAPauseDoesNotGoOn()
    {
        source.Clip = "beep";
        source.Play();
        source.Pause();
        App.Step(1);
        source.Clip = "tune";
        source.Resume();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ALoopPlaysUntilItIsStoppedOrHidden()
    {
        source.Clip = "beep";
        source.IsLooping = true;
        source.Play();
        App.Step(60.2f);
        Assert.True(source.IsPlaying);
        source.IsLooping = false; // 0.3 seconds of this round are left
        App.Step(0.2f);
        Assert.True(source.IsPlaying);
        App.Step(0.2f);
        Assert.False(source.IsPlaying);

        source.Play();
        source.Clip = "other";
        Assert.False(source.IsPlaying);
        source.Clip = "beep";

        source.Play();
        source.Node.IsActive = false;
        source.Play();
        source.PlayOnce("beep");
        Assert.False(source.IsPlaying);
    }

    /// <summary>A source that knows the sound already plays the newer one, too.</summary>
    [Fact]
    public void ANewerPackIsHeardWhileItIsOpen()
    {
        source.Clip = "beep";
        foreach (var seconds in (float[])[0.5f, 0.9f, 0.5f])
        {
            if (seconds == 0.5f) Resources.Close("newer");
            else Open("newer", Sounds.Silence(0.9f));
            Assert.Equal(seconds, Audio.Length("Sounds/beep"));
            source.Play();
            App.Step(seconds - 0.1f);
            Assert.True(source.IsPlaying);
            App.Step(0.2f);
            Assert.False(source.IsPlaying);
        }
    }

    /// <summary>It lacks its end, or a byte is another: of its beginning, of the first packet's length, of what kind that one is.</summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(4, null)]
    [InlineData(50, null)]
    [InlineData(null, 3)]
    [InlineData(null, 5)]
    [InlineData(null, 6)]
    public void WhereANewerPacksSoundCantBeReadTheGamesOwnIsHeard(int? length, int? changed)
    {
        var sound = Sounds.Silence(0.9f);
        if (changed is { } at) sound[at] ^= 0x42;
        Open("newer", sound[..(length ?? sound.Length)]);
        Assert.Equal(0.5f, Audio.Length("beep"));
    }

    /// <summary>The music of the next shift begins while that of the last one still plays, and what it plays once goes on.</summary>
    [Fact]
    public void AClipThatBeginsAnewIsHeardOnce()
    {
        Open("newer", Sounds.Tone(0.5f, loops: false, out var written).File);
        source.Clip = "beep";
        SoundLibrary.Find("beep")!.Load();
        Audio.Mixer = new Mixer();
        source.PlayOnce("beep");
        for (var time = 0; time < 2; time++) source.Play();
        var heard = new float[written.Length / 2];
        Audio.Mixer.Mix(heard);
        // The first one falls silent within a few waves.
        Assert.Equal(2 * written.Max() / (float)short.MaxValue, heard[2000..].Max(), 0.02f);
    }

    /// <summary>The player turns down music and sounds for himself, and the game each of them.</summary>
    [Fact]
    public void EverySourceIsAsLoudAsItShouldBe()
    {
        Open("newer", Sounds.Tone(2, loops: false, out var written).File);
        SoundLibrary.Find("beep")!.Load();
        Audio.Mixer = new Mixer();
        var music = Root.AddChild(new Node()).Add(new SoundSource { Group = Audio.Music, Clip = "beep", IsLooping = true, Volume = 0.5f });
        music.Play(fade: 0.4f);
        AssertLoudness(0.25f);
        AssertLoudness(0.5f);
        // A rain of coins is as loud as one.
        for (var coin = 0; coin < 3; coin++) source.PlayOnce("beep");
        AssertLoudness(1.5f);
        App.Step(0.1f);
        source.PlayOnce("beep");
        AssertLoudness(2.5f);
        Audio.SetVolume(Audio.Sounds, -80);
        AssertLoudness(0.5f);
        music.Pause();
        AssertLoudness(0);
        music.Resume();
        AssertLoudness(0.5f);
        Audio.SetVolume(Audio.Sounds, 0);
        Audio.SetVolume(Audio.Music, -80);
        AssertLoudness(2);
        // While a video plays, every tap is heard.
        Audio.IsPaused = true;
        App.Step(0.1f);
        source.PlayOnce("beep");
        AssertLoudness(3);

        // As loud as so many coins, after a tenth of a second in which it changes.
        void AssertLoudness(float coins)
        {
            var heard = new float[Mixer.Rate / 5];
            for (var time = 0; time < 2; time++) Audio.Mixer!.Mix(heard);
            Assert.Equal(coins, heard.Max() * short.MaxValue / written.Max(), 0.1f);
        }
    }

    /// <summary>Whoever taps hears it at once, also where another pack has just been opened or closed.</summary>
    [Fact]
    public void EffectsAreDecodedBeforeTheyPlay()
    {
        Audio.Mixer = new Mixer();
        Open("newer", Sounds.Silence(0.9f));
        AssertReady(0.9f);
        Resources.Close("newer");
        AssertReady(0.5f);

        static void AssertReady(float seconds) => Assert.True(SpinWait.SpinUntil(
            () => SoundLibrary.Find("beep") is { Samples: not null } clip && clip.Seconds == seconds, TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void AMissingClipIsSilenceAndOneLine()
    {
        var lines = new List<string>();
        var before = Log.Output;
        Log.Output = lines.Add;
        source.Clip = "Sounds/nothing";
        source.Play();
        source.PlayOnce("nothing");
        Log.Output = before;
        Assert.False(source.IsPlaying);
        Assert.Equal(["no sound nothing"], lines);
    }

    public override void Dispose()
    {
        base.Dispose();
        Audio.Mixer = null;
        Resources.Close("newer");
        Resources.Close("");
        Directory.Delete(folder, recursive: true);
    }

    private void Open(string name, byte[] beep)
    {
        var pack = Path.Combine(folder, $"{name}.pack");
        TestPack.Write(pack, ("sounds/effects/beep.sound", beep), ("sounds/music/tune.sound", beep));
        Assert.True(Resources.Open(name, pack));
    }
}
