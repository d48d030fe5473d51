using Zestova.ContentPacker;

namespace Zestova.Engine.Tests.Storage;

public sealed class PackTest : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    /// <summary>The next build makes anew what a damaged pack held, wherever the damage lies.</summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData(4, false)]
    [InlineData(80, false)]
    public void OnlyAWholePackIsTakenOver(int? damaged, bool isTaken)
    {
        Pack.Write(file, new() { ["ui/star.picture"] = new byte[100] }, new Dictionary<string, string> { ["ui/star"] = "1" });
        var bytes = File.ReadAllBytes(file);
        if (damaged is { } place) bytes.AsSpan(place, 4).Fill(0xFF);
        File.WriteAllBytes(file, bytes);
        Assert.Equal(isTaken, Pack.Read(file).TryTake("ui/star", "1", []));
    }

    public void Dispose() => File.Delete(file);
}
