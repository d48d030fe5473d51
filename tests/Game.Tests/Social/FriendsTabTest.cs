namespace Zestova.Game.Tests.Social;

public sealed class FriendsTabTest : GameTest
{
    /// <summary>He ticked his friends first, and heard it when he sent.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWantsToAskForLivesHearsAtOnceThatThereIsNoConnection(bool hasInternet)
    {
        if (hasInternet) Services.Add(new SkeletonIRVExample());
        Templates.Prepare("Prefabs/UISocial", "friends");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Tap(ButtonOf("Friends/Ask"), 1);
        Assert.Equal((hasInternet, !hasInternet), (App.Stage.Root.FindFirst<AskHeartController>() is not null, UINoInternetHandle.Instance is not null));
    }

    [Fact]
    public void WhoeverHasMostStarsStandsFirst()
    {
        Templates.Prepare("Prefabs/UISocial", "friends");
        GameSetting.lstInfoFriends["local-14"] = GameSetting.lstInfoFriends["local-14"] with { star = 675 };
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.Contains(App.Stage.Root.FindFirst<SocialItemFriends>()!.FindAll<Label>(), static label => label.Text == "Olivia");
    }
}
