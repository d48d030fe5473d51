using SkiaSharp;
using Zestova.Game.Tests.Startup;

namespace Zestova.Game.Tests.Social;

public sealed class AvatarTest : ServerTest
{
    /// <summary>What was won looks the same everywhere, and moves.</summary>
    [Fact]
    public void OthersSeeThePictureAndTheFrameThatWereChosen()
    {
        var profile = new ChangeProfileParam(5, "", "Ann", 2);
        Assert.All<Node>([new PreviewProfile(profile), new Avatar(profile, 60)], static shown => Assert.Equal(
            [("avatar-puppy-2", "avt2"), ("frame-puppy", "active")],
            shown.FindAll<Figure>().Select(static figure => (figure.Name, figure.Clip!))));
    }

    /// <summary>
    /// Addresses of pictures come from a server that may be anybody's.
    /// Columns: how it begins, the picture's width, what follows behind it, and whether it is shown.
    /// </summary>
    [Theory]
    [InlineData("http", 20, 0, true)]
    [InlineData("http", 20, 5_000_000, false)]
    [InlineData("http", 5_000, 0, false)]
    [InlineData("file", 20, 0, false)]
    public async Task APictureComesFromTheWebAndIsSmall(string scheme, int size, int more, bool isShown)
    {
        Restart(Folder);
        Step();
        using var bitmap = new SKBitmap(size, size);
        Server.Write("/face", [.. bitmap.Encode(SKEncodedImageFormat.Png, 90).ToArray(), .. new byte[more]]);
        var address = (scheme == "file" ? new Uri(Server.Folder).AbsoluteUri : Server.Address) + "/face";
        var others = App.Stage.Routines.Count;
        var avatars = Enumerable.Range(0, 3)
            .Select(_ => App.Stage.Root.AddChild(new Avatar(new ChangeProfileParam(ChangeProfile.SocialPicture, address, "Ann", 1), 60)))
            .ToList();
        await WaitUntil(() => App.Stage.Routines.Count == others);
        Assert.All(avatars, avatar => Assert.Equal(isShown, avatar.FindFirst<Photo>()!.HasLook));
        Assert.Equal(scheme == "http" ? 1 : 0, Server.Asked);
    }

    /// <summary>A server that gave each line of the chat another large one filled memory and disk, the latter at every start.</summary>
    [Fact]
    public async Task EndlessPicturesAreShownButNotKept()
    {
        using var bitmap = new SKBitmap(20, 20);
        byte[] file = [.. bitmap.Encode(SKEncodedImageFormat.Png, 90).ToArray(), .. new byte[3_900_000]];
        for (var i = 0; i < 20; i++)
        {
            if (i % 15 == 0) Restart(Folder);
            Step();
            Server.Write($"/face{i}", file);
            var avatar = App.Stage.Root.AddChild(new Avatar(new ChangeProfileParam(ChangeProfile.SocialPicture, $"{Server.Address}/face{i}", "Ann", 1), 60));
            await WaitUntil(() => avatar.FindFirst<Photo>()!.HasLook);
        }
        Step();
        Assert.InRange(new DirectoryInfo(IOUtils.USER_PROFILE_AVATAR).GetFiles().Sum(static picture => picture.Length), 1, 50_000_000);
    }
}
