namespace Zestova.Engine.Tests.Sound;

public sealed class SoundCacheTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private readonly long reserve = SafeFile.Reserve;

    /// <summary>A half-written file, a flipped bit, another text under the same name: the sound is rendered anew.</summary>
    [Fact]
    public void OnlyAWholeFileOfTheSameTextCounts()
    {
        App.Start(folder);
        var clip = Sounds.Of("beep", []);
        short[] samples = [1, 2, 3, 4];
        SoundCache.Write(clip, samples);
        Assert.Equal(samples, SoundCache.Read(clip));

        var other = new SoundClip("beep", "{}"u8.ToArray(), Zestova.Engine.Sound.Synthesis.Written.Parse(clip.Text));
        Assert.Null(SoundCache.Read(other));

        var file = Path.Combine(folder, "sounds", "beep.pcm");
        var whole = File.ReadAllBytes(file);
        for (var i = 0; i < whole.Length; i++)
        {
            File.WriteAllBytes(file, whole[..i]);
            Assert.Null(SoundCache.Read(clip));
            File.WriteAllBytes(file, [.. whole[..i], (byte)(whole[i] ^ 1), .. whole[(i + 1)..]]);
            Assert.Null(SoundCache.Read(clip));
        }
    }

    [Fact]
    public void TheLastRoomOnTheDiskBelongsToThePlayersProgress()
    {
        App.Start(folder);
        var clip = Sounds.Of("beep", []);
        SafeFile.Reserve = long.MaxValue;
        Assert.False(SoundCache.Write(clip, [1, 2, 3, 4]));
        SafeFile.Reserve = 0;
        Assert.True(SoundCache.Write(clip, [1, 2, 3, 4]));
    }

    public void Dispose()
    {
        SafeFile.Reserve = reserve;
        App.Start();
        Directory.Delete(folder, recursive: true);
    }
}
