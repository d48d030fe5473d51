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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGiftForSigningInIsPromisedUntilItWasPaid(bool wasPaid)
    {
        Templates.Prepare("Prefabs/UISocial", "signed out");
        if (wasPaid) DataUtils.SetString(PlayerPrefKey.RewardLoginFB, "ok");
        UIController.Instance.InitPopupUISocial();
        UIController.Instance.InitPopupFaceBook();
        Step(1);
        Assert.All([UISocialHandle.Instance!.Node, App.Stage.Root.FindFirst<UIPopupLoginFB>()!.Node], place =>
            Assert.Equal(!wasPaid, place.FindAll<Picture>().Any(static picture => picture.Source == "ui/icons/heart-infinite")));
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

    /// <summary>He has just signed in, and she is in no team.</summary>
    [Fact]
    public void AFriendWithoutATeamAppearsInTheOpenTab()
    {
        Services.Add(new SocialDataManager());
        Templates.Prepare("Prefabs/UISocial", "friends");
        GameSetting.lstInfoFriends = [];
        UIController.Instance.InitPopupUISocial();
        Step(1);
        // Until then he stands there himself.
        Assert.Equal(DataLoginUtils.SyncFullName, App.Stage.Root.FindFirst<SocialItemFriends>()!.FindAll<Label>().Last().Text);
        Login.Network = new SocialPlatformManager();
        FakeServer.Answer("social_friend_get_list", """[{"id":"local-12","name":"Mia"}]""");
        FakeServer.Answer("friend_add_facebook_friends");
        FakeServer.Answer("user_info_get_list_facebook", """{"12":"{\"id\":12,\"name\":\"Mia\",\"username\":\"local-12\"}"}""");
        APIServerManager.CheckSendFriendDataToServer();
        Step(1);
        Assert.Contains(App.Stage.Root.FindFirst<SocialItemFriends>()!.FindAll<Label>(), static label => label.Text == "Mia");
        // Others may have signed in when he looks again.
        FakeServer.Asked.Clear();
        UISocialHandle.Instance!.UpdateUI(SocialTab.Friends);
        Step(1);
        Assert.Contains(FakeServer.Asked, static asked => asked.Operation == "social_friend_get_list");
    }

    [Fact]
    public void AFriendIsAskedOnceADay()
    {
        Step();
        GameSetting.lstInfoFriends = new() { ["local-12"] = new(12, "Mia", username: "local-12"), ["local-14"] = new(14, "Leo", username: "local-14") };
        var ask = App.Stage.Root.AddChild(new AskHeartController());
        ButtonOf("Friends/SelectAll", ask)!.Tap();
        Assert.Equal("""["local-12","local-14"]""", Ask(reached: "local-12"));
        // Leo wasn't reached, and stays ticked.
        Assert.Equal(["local-14"], NotYetAsked());
        Assert.Equal("""["local-14"]""", Ask(reached: "local-14"));
        Assert.Empty(NotYetAsked());
        Assert.Contains(ask.FindAll<Label>(), static label => label.IsAwake && label.Text == Texts.Of("Friends/AllAsked"));
        Time.Advance(TimeSpan.FromDays(1));
        Assert.Equal(["local-12", "local-14"], NotYetAsked());

        string Ask(string reached)
        {
            FakeServer.Answer("social_request_send", $$"""{"to":"{{reached}}"}""");
            ButtonOf("Friends/Ask", ask)!.Tap();
            Step(1);
            return FakeServer.Asked[^1].Form["to"];
        }

        static IEnumerable<string> NotYetAsked() => new AskHeartController().FindAll<FriendRow>().Select(static row => row.Id);
    }

    [Fact]
    public void OneTapChoosesAllFriendsAndAnotherNobody()
    {
        Step();
        GameSetting.lstInfoFriends = new() { ["local-12"] = new(12, "Mia", username: "local-12"), ["local-14"] = new(14, "Leo", username: "local-14") };
        FakeServer.Answer("social_request_send");
        var ask = App.Stage.Root.AddChild(new AskHeartController());
        var (all, send) = (ButtonOf("Friends/SelectAll", ask)!, ButtonOf("Friends/Ask", ask)!);
        // Whoever is ticked already stays so.
        ask.FindFirst<FriendRow>()!.Tap();
        foreach (var isOn in (bool[])[true, false, true])
        {
            Tap(all, 0.5f);
            Assert.Equal((isOn ? 2 : 0, isOn), (ask.FindAll<FriendRow>().Count(static row => row.IsTicked), send.IsEnabled));
        }
        ask.FindFirst<FriendRow>()!.Tap();
        Tap(send, 0.5f);
        Assert.Equal("""["local-14"]""", FakeServer.Asked.Single().Form["to"]);
    }

    /// <summary>Mia has written twice, and the server is slow to forget it.</summary>
    [Fact]
    public void WhoHasHelpedHisFriendsWaitsForTheNextOnes()
    {
        Templates.Prepare("Prefabs/UISocial", "friends");
        FakeServer.Answer("social_request_get_list", "[]");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Tap(ButtonOf("F15"), 1);
        FakeServer.Answer("social_request_get_list", $"[{Wish(77)},{Wish(78)}]");
        FakeServer.Answer("social_request_send", """{"to":"local-12"}""");
        FakeServer.Answer("social_request_delete");
        // The game looks for new wishes every ten seconds.
        Step(10);
        FakeServer.Asked.Clear();
        Tap(ButtonOf("Friends/SelectAll"), 1);
        Tap(ButtonOf("F15"), 11);
        var asked = FakeServer.Asked;
        Assert.Equal(
            ["social_request_send", "social_request_delete", "social_request_delete", "social_request_get_list"],
            asked.Select(static question => question.Operation));
        Assert.Equal("""["local-12"]""", asked[0].Form["to"]);
        Assert.Equal(("77", "78"), (asked[1].Form["request_id"], asked[2].Form["request_id"]));
        Assert.Null(App.Stage.Root.FindFirst<FriendRow>());
        // However often it has looked, one step leads back.
        UISocialHandle.Instance!.Close();
        Step(1);
        Assert.NotNull(ButtonOf("Friends/Ask"));

        static string Wish(int id) => $$$"""{"id":"{{{id}}}","data":"{\"type\":\"ask_lives\"}","from":{"id":"local-12","name":"Mia"}}""";
    }
}
