using System.Text;

namespace Zestova.Engine.Tests.Sound;

/// <summary>Without a device: what waits for a sound must go on when the steps say that it has ended.</summary>
public sealed class SoundSourceTest : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private readonly SoundSource source = new();

    public SoundSourceTest()
    {
        // Without a name it is the game's own.
        Open("", Sounds.Beep);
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
    public void PausesDontCount()
    {
        source.Clip = "beep";
        source.Play();
        App.Step(0.4f);
        source.Pause();
        App.Step(5);
        source.Resume();
        Audio.IsPaused = true;
        App.Step(5);
        Audio.IsPaused = false;
        Assert.True(source.IsPlaying);
        App.Step(0.1f);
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
        source.Node.IsActive = false;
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
            else Open("newer", Sounds.Beep.Replace("0.5", "0.9", StringComparison.Ordinal));
            Assert.Equal(seconds, Audio.Length("Sounds/beep"));
            source.Play();
            App.Step(seconds - 0.1f);
            Assert.True(source.IsPlaying);
            App.Step(0.2f);
            Assert.False(source.IsPlaying);
        }
    }

    /// <summary>Some slips were silence, and others stopped whoever wanted to play it.</summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("{}")]
    public void WhereANewerPacksSoundCantBeReadTheGamesOwnIsHeard(string text)
    {
        Open("newer", text);
        Assert.Equal(0.5f, Audio.Length("beep"));
    }

    /// <summary>A click that has to be made first comes too late. And whoever leaves the newer pack's kitchen and comes back finds both sounds made.</summary>
    [Fact]
    public void SoundsOfAPackAreReadyBeforeTheyArePlayedAndKeptBesideTheOthers()
    {
        App.Start(folder);
        Audio.Mixer = new Mixer();
        try
        {
            Open("newer", Sounds.Beep.Replace("0.5", "0.9", StringComparison.Ordinal));
            AssertReady(0.9f);
            Resources.Close("newer");
            AssertReady(0.5f);
            Assert.Equal(2, Directory.GetFiles(Path.Combine(folder, "sounds"), "beep.pcm", SearchOption.AllDirectories).Length);
        }
        finally
        {
            Audio.Mixer = null;
            App.Start();
        }

        static void AssertReady(float seconds) =>
            Assert.True(SpinWait.SpinUntil(() => SoundLibrary.Find("beep") is { Length: > 0 } clip && clip.Seconds == seconds && SoundLibrary.IsIdle, TimeSpan.FromSeconds(20)));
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
        Resources.Close("newer");
        Resources.Close("");
        Directory.Delete(folder, recursive: true);
    }

    private void Open(string name, string beep)
    {
        var pack = Path.Combine(folder, $"{name}.pack");
        TestPack.Write(pack, ("sounds/effects/beep.json", Encoding.ASCII.GetBytes(beep)));
        Assert.True(Resources.Open(name, pack));
    }
}
