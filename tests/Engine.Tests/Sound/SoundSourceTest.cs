using System.Text;

namespace Zestova.Engine.Tests.Sound;

/// <summary>Without a device: what waits for a sound must go on when the steps say that it has ended.</summary>
public sealed class SoundSourceTest : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private readonly SoundSource source = new();

    public SoundSourceTest()
    {
        var pack = Path.Combine(folder, "sounds.pack");
        TestPack.Write(pack, ("sounds/effects/beep.json", Encoding.ASCII.GetBytes(Sounds.Beep)));
        Resources.Open("sound tests", pack);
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
        Resources.Close("sound tests");
        Directory.Delete(folder, recursive: true);
    }
}
