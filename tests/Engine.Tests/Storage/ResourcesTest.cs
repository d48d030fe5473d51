namespace Zestova.Engine.Tests.Storage;

public sealed class ResourcesTest : EngineTest
{
    private readonly string own = Path.Combine(AppContext.BaseDirectory, "content.pack"), folder = Environment.CurrentDirectory, newer = Path.GetTempFileName();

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

    [Fact]
    public void ANewerPackHidesWhatTheGameHasBroughtAsLongAsItIsOpen()
    {
        TestPack.Write(own, ("tables/Food.json", "[1]"u8.ToArray()), ("tables/Shop.json", "[2]"u8.ToArray()), ("texts/a.json", "[3]"u8.ToArray()), ("art", []));
        Assert.Equal("123", Found());
        Assert.True(Open(("tables/Food.json", "[4]"u8.ToArray()), ("tables/Shop.json", "{"u8.ToArray()), ("tables/Area.json", "[5]"u8.ToArray())));
        Assert.Equal("423", Found());
        Assert.Equal("[1]"u8, Resources.Read("tables/Food.json", isOwn: true)!);
        Assert.Equal(["tables/Area.json", "tables/Food.json", "tables/Shop.json", "texts/a.json"], Resources.List("T"));
        // One of the same name takes its place, and a damaged one none.
        Assert.True(Open(("tables/Food.json", "[6]"u8.ToArray())));
        Assert.Equal(("623", true, false), (Found(), Resources.Has("tables/SHOP.json"), Resources.Has("tables/Area.json")));
        Assert.True(Resources.IsOpen("newer"));
        File.WriteAllBytes(newer, [.. File.ReadAllBytes(newer), 1, 2, 3, 4]);
        Assert.False(Resources.IsPack(newer) || Resources.Open("newer", newer) || Resources.IsOpen("newer"));
        Assert.Equal("123", Found());

        static string Found() => string.Concat(
            new[] { "tables/Food.json", "tables/SHOP.json", "texts/a.json" }.Select(static path => Resources.Make(path, static json => $"{json[0]}")));

        bool Open(params (string, byte[])[] entries)
        {
            Resources.Close("newer");
            TestPack.Write(newer, entries);
            return Resources.Open("newer", newer);
        }
    }

    public override void Dispose()
    {
        Resources.Close("newer");
        File.Delete(newer);
        Resources.Close("");
        File.Delete(own);
        Environment.CurrentDirectory = folder;
        base.Dispose();
    }
}
