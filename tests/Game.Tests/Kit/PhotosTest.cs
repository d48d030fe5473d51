using SkiaSharp;
using Zestova.Game.Tests.Startup;

namespace Zestova.Game.Tests.Kit;

public sealed class PhotosTest : GameTest
{
    private const int Social = 3;

    [Fact]
    public async Task AFriendsPictureIsFetchedOnceAlsoForTheNextStart()
    {
        Restart(Folder);
        Step();
        var server = new ContentServer();
        using (server)
        {
            using var face = new SKBitmap(20, 20);
            server.Write("/ann.png", face.Encode(SKEncodedImageFormat.Png, 90).ToArray());
            Photo[] seen = [Show(server, "ann"), Show(server, "ann")];
            await WaitUntil(() => Array.TrueForAll(seen, static photo => photo.HasLook));
            Assert.Equal((true, 1), (Show(server, "ann").HasLook, server.Asked));
        }
        Restart(Folder);
        Step();
        Assert.True(Show(server, "ann").HasLook);
    }

    /// <summary>What isn't a picture yet may be one later.</summary>
    [Fact]
    public async Task WhatIsNoPictureIsAskedForAgain()
    {
        Restart(Folder);
        Step();
        using var server = new ContentServer();
        server.Write("/ben.png", "Come back later"u8.ToArray());
        var photo = Show(server, "ben");
        await WaitUntil(() => server.Asked == 1);
        await Listen();
        Assert.False(photo.HasLook);
        using var face = new SKBitmap(20, 20);
        server.Write("/ben.png", face.Encode(SKEncodedImageFormat.Png, 90).ToArray());
        photo = Show(server, "ben");
        await WaitUntil(() => photo.HasLook);
    }

    [Fact]
    public void WhereTooManyPicturesAreKeptTheOldestGo()
    {
        foreach (var (name, megabytes, age) in ((string, int, int)[])[("old", 20, 2), ("new", 10, 0), ("older", 1, 3), ("newer", 25, 1)])
        {
            var file = Path.Combine(Folder, name);
            using (var stream = File.Create(file)) stream.SetLength(megabytes * 1_000_000);
            File.SetLastWriteTimeUtc(file, new DateTime(2026, 5, 20 - age));
        }
        IOUtils.SaveCache(Folder, "newest", [1]);
        Assert.Equal(["new", "newer", "newest"], Directory.GetFiles(Folder).Select(Path.GetFileName).Order());
    }

    private static Photo Show(ContentServer server, string name) => App.Stage.Root.AddChild(new Avatar(
        new ChangeProfileParam(Social, $"{server.Address}/{name}.png", name, avatar_frame: 1), 100)).FindFirst<Photo>()!;
}
