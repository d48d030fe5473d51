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
        var at = SoundReader.First;
        for (var packet = 0; packet < 10; packet++) SoundReader.Packet(whole, ref at);
        var end = at;
        SoundReader.Packet(whole, ref end);
        Log.Output = lines.Add;
        // It says that it holds two parts of the same length, and has an odd one.
        var heard = Heard(new SoundClip("torn", [.. whole[..at], 2, 0, 0xF5, 0, .. whole[end..]]), 3 * Mixer.Rate);
        Log.Output = output;
        var silent = heard.Index().Where(static sample => sample.Item == 0).Select(static sample => sample.Index / 2 / SoundReader.Frames);
        Assert.Equal((9, 1), (silent.GroupBy(static moment => moment).MaxBy(static moment => moment.Count())!.Key, lines.Count));
        Assert.True(heard.TakeLast(2000).Max() > 7000);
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
