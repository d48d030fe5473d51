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
            if (part.IsEmpty) Assert.True(spins++ < 10_000_000 && Thread.Yield() | true);
            part = part[..Math.Min(part.Length, 1000)];
            heard.AddRange(part);
            if (!part.IsEmpty) tape.Pass(part.Length);
        }
        for (var i = 0; i < heard.Count; i++) Assert.Equal(music[i % music.Length], heard[i]);
    }

    public void Dispose()
    {
        App.Start();
        Directory.Delete(folder, recursive: true);
    }
}
