namespace Zestova.Engine.Tests.Sound;

public sealed class TapeTest
{
    /// <summary>What is heard lies over what was written, from the first sample to the last, also where a loop begins again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASoundIsWholeAndALoopHasNoJoin(bool loops)
    {
        var clip = Sounds.Tone(1.3f, loops, out var written);
        Assert.Equal(written.Length, clip.Length);
        var heard = loops ? Heard(clip, 4 * written.Length) : Loaded(clip);
        for (var i = 0; i < heard.Length; i++) Assert.InRange(heard[i] - written[i % written.Length], -400, 400);
    }

    /// <summary>Only this moment of it is silent.</summary>
    [Fact]
    public void MusicGoesOnAfterADamagedMoment()
    {
        var (lines, output) = (new List<string>(), Log.Output);
        var whole = Sounds.Tone(0.5f, loops: true, out _).File;
        // The first packet only prepares the decoder, so this one is the tenth moment.
        var start = SoundReader.First;
        for (var packet = 0; packet < 10; packet++) SoundReader.Packet(whole, ref start);
        var end = start;
        SoundReader.Packet(whole, ref end);
        // Two bytes long, it says that it holds two parts of the same length, but one byte is left for both.
        byte[] damaged = [2, 0, 0xF5, 0];
        Log.Output = lines.Add;
        var heard = Heard(new SoundClip("torn", [.. whole[..start], .. damaged, .. whole[end..]]), Mixer.Rate);
        Log.Output = output;
        var moments = heard.Chunk(2 * SoundReader.Frames).ToArray();
        Assert.Equal(moments[9], Assert.Single(moments, static moment => moment.Max() == 0));
        Assert.True(moments[^1].Max() > 7000);
        Assert.Single(lines);
    }

    /// <summary>A scene that opens draws its pictures on all threads of the pool, on a slow computer for seconds.</summary>
    [Fact]
    public void MusicGoesOnWhileThePoolIsBusy()
    {
        var isDrawn = new ManualResetEventSlim();
        for (var i = 0; i < 1000; i++) ThreadPool.UnsafeQueueUserWorkItem(_ => isDrawn.Wait(), null);
        try
        {
            Heard(Sounds.Tone(1.3f, loops: true, out _), 6 * Mixer.Rate);
        }
        finally
        {
            isDrawn.Set();
        }
    }

    private static short[] Loaded(SoundClip clip)
    {
        clip.Load();
        return clip.Samples!;
    }

    private static short[] Heard(SoundClip clip, int length)
    {
        var tape = new Tape(clip);
        var heard = new List<short>();
        while (heard.Count < length)
        {
            Assert.True(SpinWait.SpinUntil(() => !tape.Next().IsEmpty, TimeSpan.FromSeconds(20)));
            var part = tape.Next();
            part = part[..Math.Min(part.Length, 1000)];
            heard.AddRange(part);
            tape.Pass(part.Length);
        }
        return [.. heard];
    }
}
