namespace Zestova.Engine.Tests.Sound;

public sealed class TapeTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    /// <summary>Two and a half seconds of rising numbers, played round and round.</summary>
    [Fact]
    public void MusicFromTheCacheHasNoGapsAndBeginsAgain()
    {
        App.Start(folder);
        var music = new short[5 * Mixer.Rate];
        for (var i = 0; i < music.Length; i++) music[i] = (short)(1 + (i % 30011));
        var clip = Sounds.Of("music", []);
        Assert.True(SoundCache.Write(clip, music));
        clip.Length = SoundCache.Check(clip);
        var tape = new Tape(clip);
        var heard = new List<short>();
        var spins = 0;
        while (heard.Count < 3 * music.Length)
        {
            var part = tape.Next();
            if (part.IsEmpty)
            {
                Assert.True(spins++ < 10_000_000);
                Thread.Yield();
            }
            part = part[..Math.Min(part.Length, 1000)];
            heard.AddRange(part);
            if (!part.IsEmpty) tape.Pass(part.Length);
        }
        for (var i = 0; i < heard.Count; i++) Assert.Equal(music[i % music.Length], heard[i]);
    }

    /// <summary>Something has cleaned the data folder while the game runs.</summary>
    [Fact]
    public void MusicThatHasLeftTheCacheIsMadeAnew()
    {
        App.Start(folder);
        var clip = Sounds.Of("music", []);
        clip.Length = 1;
        new Tape(clip).Next();
        Assert.True(SpinWait.SpinUntil(() => clip.Length > 1, TimeSpan.FromSeconds(20)));
    }

    /// <summary>A newer pack's music of the same name is made while that of the one before still plays.</summary>
    [Fact]
    public void MusicWhosePlaceAnotherHasTakenIsMadeAnew()
    {
        App.Start(folder);
        var clip = Sounds.Of("music", []);
        SoundCache.Write(clip, new short[8]);
        clip.Length = SoundCache.Check(clip);
        var newer = new SoundClip("music", "{}"u8.ToArray(), Zestova.Engine.Sound.Synthesis.Written.Parse(clip.Text));
        SoundCache.Write(newer, [7, 7, 7, 7, 7, 7, 7, 7]);

        var tape = new Tape(clip);
        Assert.True(SpinWait.SpinUntil(() => tape.Next().Length > 0 || clip.Length > 8, TimeSpan.FromSeconds(20)));
        Assert.NotEqual(7, tape.Next() is [var first, ..] ? first : 0);
    }

    public void Dispose()
    {
        App.Start();
        Directory.Delete(folder, recursive: true);
    }
}
