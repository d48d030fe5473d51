namespace Zestova.Game.Tests.Social;

/// <summary>The friends tab and its windows, by taps: what the server is asked, and what is seen then.</summary>
public sealed class FriendRequestsTest : GameTest
{
    [Theory]
    [InlineData("Friends/Ask", "ask_lives")]
    [InlineData("F15", "send_lives")]
    public void WhoeverIsTickedIsAskedForLivesOrGetsSome(string button, string type)
    {
        Services.Add(new SkeletonIRVExample());
        Open("friends");
        FakeServer.Answer("social_request_send", """{"to":"local-12"}""");
        FakeServer.Answer("social_request_delete");
        Tap(ButtonOf(button), 1);
        FakeServer.Asked.Clear();
        Tap(App.Stage.Root.FindFirst<FriendRow>(), 0.5f);
        Tap(ButtonOf(button), 1);
        var (operation, form) = FakeServer.Asked[0];
        Assert.Equal(("social_request_send", type, """["local-12"]"""), (operation, form["type"], form["to"]));
    }

    /// <summary>The first there, and without a team.</summary>
    [Fact]
    public void WhoeverHasSignedInIsInvitedNoMore()
    {
        Open("signed out");
        Assert.NotNull(ButtonOf("Profile/Connect"));
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-1b77a04e");
        EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Step();
        Assert.Equal((null, true), (ButtonOf("Profile/Connect"), ButtonOf("Friends/Ask") is not null));
    }

    [Fact]
    public void AFriendStandsThereWithHisTeam()
    {
        Services.Add(new SkeletonIRVExample());
        Services.Add(new SocialDataManager());
        Step();
        Templates.Prepare("Prefabs/UISocial", "friends");
        FakeServer.Answer("team_info_get_list", """{"41":"{\"id\":41,\"name\":\"Soup Stars\"}"}""");
        SocialDataManager.Instance!.GetTeamDataList([41]);
        Step(0.1f);
        foreach (var (id, team) in new[] { ("local-12", 41), ("local-13", 0) })
            GameSetting.lstInfoFriends[id] = GameSetting.lstInfoFriends[id] with { team_id = team };
        UIController.Instance.InitPopupUISocial();
        UISocialHandle.Instance!.UpdateUI(SocialTab.Friends);
        Step(1);
        Assert.Equal(["Mia"], InTeam<SocialItemFriends>());
        Tap(ButtonOf("Friends/Ask"), 1);
        Assert.Equal(["Mia"], InTeam<FriendRow>());

        static IEnumerable<string> InTeam<T>() where T : FriendLine => App.Stage.Root.FindAll<T>()
            .Select(static row => row.FindAll<Label>().Select(static label => label.Text).ToList())
            .Where(static words => words.Contains("Soup Stars"))
            .Select(static words => words.Single(static word => word is "Mia" or "Leo" or "Sophie" or "Olivia"));
    }

    [Fact]
    public void AnEmptyWindowLooksAgainWithoutDisturbingHim()
    {
        FakeServer.Answer("social_request_get_list", "[]");
        Step();
        App.Stage.Root.AddChild(new AcceptHeartController());
        Step(1);
        FakeServer.Asked.Clear();
        FakeServer.Forget("social_request_get_list");
        Step(11);
        Assert.Equal((1, null, null), (FakeServer.Asked.Count, LoadAds.Open, UINoInternetHandle.Instance));
    }

    [Fact]
    public void OnlyTodaysQuestionsAreKept()
    {
        DataUtils.SetString("timeask_local-12", "2026/05/19");
        DataUtils.SetString("timeask_local-14", "2026/05/20");
        _ = new AskHeartController();
        Assert.Equal((false, true), (DataUtils.HasKey("timeask_local-12"), DataUtils.HasKey("timeask_local-14")));
    }

    /// <summary>With the code of an account he is known there already.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("k7qf3-mzp2x-abcde-fghjk", true)]
    public void WhoeverSignsInIsCalledAsHeHasTyped(string code, bool isKnown)
    {
        SocialAccount? account = null;
        SignInPopup.Open(found => account = found);
        Step(1);
        var popup = App.Stage.Root.FindFirst<SignInPopup>()!.Node;
        var fields = popup.FindAll<TextField>();
        (fields[0].Text, fields[1].Text) = (" Zoe ", code);
        Tap(ButtonOf("Profile/Connect", popup));
        Assert.Equal(("Zoe", isKnown, isKnown), (account!.Name, account.IsKnown, account.Token == "K7QF3MZP2XABCDEFGHJK"));
    }

    private void Open(string look)
    {
        Templates.Prepare("Prefabs/UISocial", look);
        UIController.Instance.InitPopupUISocial();
        Step(1);
    }
}
