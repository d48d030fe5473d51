namespace Zestova.Game.Tests.Social;

public sealed class AvatarTest : GameTest
{
    /// <summary>What was won looks the same everywhere, and moves.</summary>
    [Fact]
    public void OthersSeeThePictureAndTheFrameThatWereChosen()
    {
        var profile = new ChangeProfileParam(5, "", "Ann", 2);
        Assert.All<Node>([new PreviewProfile(profile), new Avatar(profile, 60)], static shown =>
            Assert.Equal([("avatar-puppy-2", "avt2"), ("frame-puppy", "active")], shown.FindAll<Figure>().Select(static figure => (figure.Name, figure.Clip!))));
    }
}
