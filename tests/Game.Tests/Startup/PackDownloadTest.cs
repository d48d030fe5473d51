using System.Text;

namespace Zestova.Game.Tests.Startup;

public sealed class PackDownloadTest : ServerTest
{
    private static readonly byte[] pack = [.. "ZPK1"u8, 1, 0, 0, 0, 5, .. "a.txt"u8, .. new byte[8], 2, 0, 0, 0, .. "hi"u8];

    public static TheoryData<string, byte[]?, bool> Archives => new()
    {
        { "both packs", ContentServer.Zip(("map2", pack), ("res5", pack)), true },
        { "the restaurant is missing", ContentServer.Zip(("map2", pack)), false },
        { "no packs", ContentServer.Zip(("map2", Encoding.UTF8.GetBytes("?")), ("res5", pack)), false },
        { "a way out", ContentServer.Zip(("map2", pack), ("res5", pack), ("../outside", pack)), false },
        { "not there", null, false },
    };

    [Theory]
    [MemberData(nameof(Archives))]
    public async Task APackIsInstalledWholeOrNotAtAll(string what, byte[]? archive, bool isFine)
    {
        Assert.Equal(isFine, await Download(archive));
        Assert.Equal((isFine, isFine), (ContentPack.Map2.IsCurrent, ContentPack.Res5.IsCurrent));
        Assert.False(File.Exists(Path.Combine(Folder, "outside")), what);
        GameSetting.LoadBundleMap2("map2");
        Assert.Equal(isFine ? "hi" : null, Resources.ReadText("a.txt"));
        GameSetting.ClosePacks();
    }

    [Fact]
    public async Task APackThatFindsItsPlaceBlockedIsGivenUp()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "data", "map2", "something"));
        Assert.False(await Download(ContentServer.Zip(("map2", pack), ("res5", pack))));
        Assert.False(ContentPack.Map2.IsCurrent);
    }

    /// <summary>Fetches the second world's newer pack. True when it is there.</summary>
    private async Task<bool> Download(byte[]? archive)
    {
        Fresh.Start(Path.Combine(Folder, "data"), Time);
        Services.Add(new SkeletonIRVExample());
        Step();
        ListUrl.Server = Server.Address;
        ConnectDB.LoadVersionBundle();
        ContentPack.MarkShipped();
        Assert.True(ContentPack.Map2.IsCurrent);
        ContentPack.Map2.Version = ContentPack.Res5.Version = "2";
        if (archive is not null) Server.Write(ContentPack.Map2.Path, archive);

        var download = new PackDownload(ContentPack.Map2, "test");
        App.Stage.Root.Run(download.Run());
        await WaitUntil(() => download.IsOver, 0.01f);
        return download.IsDone;
    }
}
