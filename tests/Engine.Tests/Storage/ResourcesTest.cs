using System.Text;

namespace Zestova.Engine.Tests.Storage;

public sealed class ResourcesTest : EngineTest
{
    private readonly string own = Path.Combine(AppContext.BaseDirectory, "content.pack"), folder = Environment.CurrentDirectory;
    private readonly string newer = Path.GetTempFileName(), newest = Path.GetTempFileName();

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

    /// <summary>Where it has nothing, or nothing that can be read, the game's own is found.</summary>
    [Fact]
    public void ANewerPackHidesWhatTheGameHasBroughtAsLongAsItIsOpen()
    {
        Write(own, ("tables/Food.json", "[1]"), ("tables/Shop.json", "[2]"), ("texts/a.json", "[3]"), ("art/a.json", "[]"));
        Assert.Equal([1, 2, 3], Found());

        Write(newer, ("tables/Food.json", "[4]"), ("tables/Shop.json", "{"), ("tables/Area.json", "[5]"));
        Assert.True(Resources.Open("newer", newer));
        Assert.Equal([4, 2, 3], Found());
        Assert.Equal("[1]"u8, Resources.Read("tables/Food.json", isOwn: true)!);
        Assert.Equal(["tables/Area.json", "tables/Food.json", "tables/Shop.json", "texts/a.json"], Resources.List("T"));

        Resources.Close("newer");
        Assert.Equal([1, 2, 3], Found());

        static IEnumerable<int> Found() =>
            new[] { "tables/Food.json", "tables/SHOP.json", "texts/a.json" }.Select(static path => Resources.Make(path, static json => json[0].GetInt32()));
    }

    [Fact]
    public void APackTakesThePlaceOfAnotherOfItsNameAndADamagedOneIsNotOpened()
    {
        Write(own, ("tables/Food.json", "[1]"));
        Write(newer, ("tables/Area.json", "[2]"));
        Assert.True(Resources.Open("newer", newer));
        Assert.True(Resources.Has("tables/AREA.json"));

        Write(newest, ("tables/Shop.json", "[3]"));
        Assert.True(Resources.Open("newer", newest));
        Assert.True(Resources.IsOpen("newer"));
        Assert.False(Resources.Has("tables/Area.json"));

        // Its last four bytes should tell whether it is whole.
        File.WriteAllBytes(newer, [.. File.ReadAllBytes(newer), 1, 2, 3, 4]);
        Assert.False(Resources.IsPack(newer));
        Assert.False(Resources.Open("newer", newer));
        Assert.False(Resources.IsOpen("newer"));
    }

    public override void Dispose()
    {
        Resources.Close("newer");
        File.Delete(newer);
        File.Delete(newest);
        Resources.Close("");
        File.Delete(own);
        Environment.CurrentDirectory = folder;
        base.Dispose();
    }

    private static void Write(string file, params (string Path, string Json)[] entries) =>
        TestPack.Write(file, Array.ConvertAll(entries, static entry => (entry.Path, Encoding.UTF8.GetBytes(entry.Json))));
}
