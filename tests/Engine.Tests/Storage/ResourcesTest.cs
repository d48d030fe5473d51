namespace Zestova.Engine.Tests.Storage;

public sealed class ResourcesTest : EngineTest
{
    private readonly string own = Path.Combine(AppContext.BaseDirectory, "content.pack"), folder = Environment.CurrentDirectory;

    /// <summary>The program was copied alone, or its archive unpacked only in part. It may be started from any folder.</summary>
    [Fact]
    public void TheGameKnowsWhetherItsContentCameAlong()
    {
        byte[] whole = [.. "ZPK1"u8, 1, 0, 0, 0, 5, .. "a.txt"u8, .. new byte[8], 2, 0, 0, 0, .. "hi"u8];
        Environment.CurrentDirectory = Path.GetTempPath();
        Assert.False(Resources.AreComplete);
        File.WriteAllBytes(own, whole[..^1]);
        Assert.False(Resources.AreComplete);
        File.WriteAllBytes(own, whole);
        Assert.True(Resources.AreComplete);
    }

    public override void Dispose()
    {
        Resources.Close("");
        File.Delete(own);
        Environment.CurrentDirectory = folder;
        base.Dispose();
    }
}
