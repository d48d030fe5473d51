using System.Globalization;

namespace Zestova.Game.Tests.Social;

public sealed class AboutTeamTest : GameTest
{
    public AboutTeamTest() => InternetReachabilityVerifier.HasBegun = true;

    /// <summary>The server was away for a moment, and the list has stayed empty.</summary>
    [Theory]
    [InlineData("find", "Find", "team_offer_join", """[{"id":41,"name":"Soup Stars"}]""")]
    [InlineData("my team", "MyTeam", "team_get_info", """{"team_info":"{\"id\":5,\"name\":\"Soup Stars\"}","mem":"[]"}""")]
    public void TheOpenTabAsksForItsTeamsAgain(string look, string tab, string question, string answer)
    {
        Templates.Prepare("Prefabs/UISocial", look);
        FakeServer.Forget(question);
        UIController.Instance.InitPopupUISocial();
        Step(1);
        UINoInternetHandle.Instance!.Close();
        Step(1);
        FakeServer.Answer(question, answer);
        Tap(App.Stage.Root.FindAll<Button>().First(button => button.Name == tab), 1);
        Assert.Contains(App.Stage.Root.FindAll<ListRow>(), static row => row.FindAll<Label>().Any(static label => label.Text == "Soup Stars"));
    }

    [Fact]
    public void HisOwnTeamStandsOutInTheRanking()
    {
        Templates.Prepare("Prefabs/UISocial", "ranking");
        DataLoginUtils.SyncTeamId = 13;
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var own = Assert.Single(App.Stage.Root.FindAll<ItemTeamAbout>(), static row => row.Face!.Source == "ui/row-on");
        Assert.Contains(own.FindAll<Label>(), static label => label.Text == "Crab Crew");
    }

    [Fact]
    public void TheBestTeamsOfHisCountryHaveARankingOfTheirOwn()
    {
        Templates.Prepare("Prefabs/UISocial", "ranking");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var ranking = App.Stage.Root.FindFirst<RatingController>()!;
        var (choice, list) = (ranking.FindFirst<Choice>()!, ranking.FindFirst<ScrollView>()!);
        // The second tap on the same choice leads to the top of the list again.
        foreach (var (chosen, best) in new[] { (1, "Phở Pals"), (0, "Golden Ladle"), (0, "Golden Ladle") })
        {
            list.Offset = list.Range;
            Tap(choice.Children[chosen], 1);
            Assert.Contains(App.Stage.Root.FindFirst<ItemTeamAbout>()!.FindAll<Label>(), label => label.Text == best);
            Assert.Equal(0, list.Offset);
        }
        // As long as there is no answer, nobody takes the world's teams for his country's.
        FakeServer.Forget("team_top_country");
        Tap(choice.Children[1], 1);
        Assert.Null(App.Stage.Root.FindFirst<ItemTeamAbout>());
    }

    /// <summary>Its mates have given 20 boosters and 65 lives.</summary>
    [Fact]
    public void ATeamCountsAllItsHelp()
    {
        Templates.Prepare("Prefabs/UISocial", "ranking");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var badge = App.Stage.Root.FindAll<Node>().First(static node => node.Name == "Team").FindFirst<Button>()!;
        foreach (var open in (Action[])[badge.Tap, static () => AboutTeam.Open(5)])
        {
            open();
            Step(1);
            Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.IsAwake && label.Text == "85");
        }
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(13, true)]
    public void EveryTeamOfTheRankingShowsItsMembersButNobodyJoinsHisOwnAgain(int team, bool canJoin)
    {
        Templates.Prepare("Prefabs/UISocial", "ranking");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        AboutTeam.Open(team);
        Step(1);
        var panel = App.Stage.Root.FindFirst<AboutTeam>()!;
        Assert.NotEmpty(panel.FindAll<ItemMember>());
        Assert.Equal(canJoin, panel.FindAll<TextButton>().Any(static button => button.IsAwake));
    }

    /// <summary>The team has 24 members and wants 200 stars.</summary>
    [Theory]
    [InlineData(199, 25, "Social/TipText_dont_have_star")]
    [InlineData(200, 24, "this_team_is_full_msg")]
    [InlineData(200, 25, null)]
    public void WhoeverHasAsManyStarsAsATeamWantsMayAskAsLongAsThereIsAPlace(int stars, int places, string? told)
    {
        Templates.Prepare("Prefabs/UISocial", "other team");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        (DataManager.m_DataCurrency.TotalStars, Table.CreateTeam.Value.Member) = (stars, places);
        FakeServer.Answer("team_join");
        Tap(ButtonOf("Social/Request"), 1);
        Assert.Equal((told is null, told is null ? null : Texts.Of(told)), (WasAsked("team_join"), Told));
    }

    /// <summary>The last place may be taken by the time he is out of his old team.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoChangesTeamsIsAskedFirstAndHearsWhenHeIsInNone(bool isTaken)
    {
        Open("my team");
        FakeServer.Answer("team_get_info", """{"team_info":"{\"id\":12,\"name\":\"Petits Fours\",\"member\":9}","mem":"[]"}""");
        AboutTeam.Open(12);
        Step(1);
        Tap(ButtonOf("Social/Join"), 1);
        Assert.Contains(
            App.Stage.Root.FindFirst<Question>()!.Node.FindAll<Label>(),
            static label => label.Text.StartsWith(Texts.Of("Social/ChangeContent"), StringComparison.Ordinal));
        Assert.False(WasAsked("team_leave"));

        FakeServer.Answer("team_leave", _ => Stand(0));
        FakeServer.Answer("team_join", form => Stand(isTaken ? 0 : int.Parse(form["team_id"], CultureInfo.InvariantCulture)));
        Tap(ButtonOf("Social/Join"), 1);
        Assert.Equal(
            isTaken ? (0, SocialTab.Create, Texts.Of("Social/NotNow")) : (12, SocialTab.Chat, null),
            (DataLoginUtils.SyncTeamId, UISocialHandle.Instance!.Shown, Told));
        // Nothing on the screen speaks of the old team any more.
        Assert.Null(App.Stage.Root.FindFirst<AboutTeam>());
        Assert.DoesNotContain(UISocialHandle.Instance.Node.FindAll<Label>(), static label => label.Text == "Butter Crew");
    }

    /// <summary>An answer that still has him wait comes after his tap. It was he who didn't want the team any more.</summary>
    [Fact]
    public void WhoTakesHisWishBackIsNotTurnedAway()
    {
        Open("other team");
        Stand(13, isWaiting: true);
        SocialDataManager.Instance!.LoadTeamDatas();
        Step(1);
        Assert.Null(ButtonOf("Social/Request"));
        // He has no such wish for another team.
        FakeServer.Answer("team_get_info", """{"team_info":"{\"id\":12,\"name\":\"Petits Fours\"}","mem":"[]"}""");
        AboutTeam.Open(12);
        Step(1);
        Assert.Equal((true, null), (ButtonOf("Social/Join") is not null, ButtonOf("Social/CancelRequest")));
        UISocialHandle.Instance!.Back();
        FakeServer.Answer("team_request_cancel", _ =>
        {
            SocialDataManager.Instance.teamData = new TeamData(13, "Crab Crew", join_status: 1);
            return Stand(0);
        });
        Tap(ButtonOf("Social/CancelRequest"), 1);
        Assert.Equal((true, null), (ButtonOf("Social/Request") is not null, Told));
    }

    [Fact]
    public void WhoLooksForATeamReadsThatNoneHasAPlace()
    {
        Templates.Prepare("Prefabs/UISocial", "find");
        FakeServer.Answer("team_offer_join", "[]");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.IsAwake && label.Text == Texts.Of("Social/NoOffers"));
    }

    /// <summary>Its owner has renamed it, and he reads the chat.</summary>
    [Fact]
    public void OnlyTheNewNameOfHisTeamIsSeen()
    {
        Open("chat");
        DataManager.m_DataSocial.teamName = "Soup Stars";
        Step();
        var words = UISocialHandle.Instance!.Node.FindAll<Label>().Select(static label => label.Text).ToList();
        Assert.Contains("Soup Stars", words);
        Assert.DoesNotContain("Butter Crew", words);
    }

    [Fact]
    public void ATeamThatIsGoneByNowIsNotShown()
    {
        Open("find");
        FakeServer.Answer("team_get_info", status: "1");
        Tap(App.Stage.Root.FindFirst<ItemTeamJoin>(), 1);
        Assert.Equal((null, Texts.Of("Social/find_team_null")), (App.Stage.Root.FindFirst<AboutTeam>(), Told));
    }

    [Theory]
    [InlineData(" ", false, "Social/enter_name_search")]
    [InlineData("Wok", true, "Social/find_team_null")]
    public void WhoFindsNoTeamHearsWhy(string name, bool isAsked, string told)
    {
        Open("search");
        FakeServer.Asked.Clear();
        FakeServer.Answer("team_search", "[]");
        App.Stage.Root.FindFirst<FindTeamController>()!.FindFirst<TextField>()!.Text = name;
        Tap(ButtonOf("Social/Search"), 1);
        Assert.Equal((isAsked, Texts.Of(told)), (WasAsked("team_search"), Told));
        // What an earlier search has found doesn't answer this one.
        Assert.Equal(isAsked, App.Stage.Root.FindFirst<ItemTeamJoin>() is null);
    }

    /// <summary>As long as the server doesn't take them, they stand in the form.</summary>
    [Theory]
    [InlineData("So", "0", "Social/TipText_team_create_name_invalid")]
    [InlineData("Soups", "2", "Social/TipText_name_team_invalid")]
    [InlineData("Soups", "1", "Social/UNEXPECTED_ERROR_MSG")]
    [InlineData("Soups", "0", null)]
    public void TheOwnersChangesAreTakenOrHeHearsWhyNot(string name, string status, string? told)
    {
        FakeServer.Answer("team_edit", status: status);
        Open("my team");
        FakeServer.Answer("team_get_info", """{"team_info":"{\"id\":5,\"name\":\"Soup Stars\",\"owner_id\":1001,\"type\":1}","mem":"[]"}""");
        UISocialHandle.Instance!.UpdateUI(SocialTab.MyTeam);
        Step(1);
        Tap(App.Stage.Root.FindFirst<MyTeam>()!.FindFirst<ListRow>(), 1);
        Tap(ButtonOf("Social/Edit"), 1);
        App.Stage.Root.FindFirst<TeamForm>()!.FindFirst<TextField>()!.Text = name;
        FakeServer.Asked.Clear();
        Tap(ButtonOf("OK"), 1);
        Assert.Equal(
            (name == "Soups", told is null, told is null ? null : Texts.Of(told)),
            (WasAsked("team_edit") && WasAsked("team_me"), App.Stage.Root.FindFirst<TeamForm>() is null, Told));
        // A private team stays so under another name.
        Assert.All(FakeServer.Asked.Where(static asked => asked.Operation == "team_edit"), static asked => Assert.Equal("1", asked.Form["team_type"]));
        // One step leads back to the list of members.
        if (told is not null) UISocialHandle.Instance.Close();
        Step(1);
        Assert.True(App.Stage.Root.FindFirst<MyTeam>()!.IsAwake);
    }

    /// <summary>The server gives a game 100 answers in ten seconds. Strangers who joined and left used them up, and the player's save was refused.</summary>
    [Fact]
    public void HoweverManyComeAndGoThereAreAnswersLeft()
    {
        Services.Add(new SocialDataManager());
        FakeServer.Answer("team_me", status: "1");
        for (var stranger = 0; stranger < 300; stranger++)
        {
            EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_type = (int)(stranger % 2 == 0 ? MessageKind.Joined : MessageKind.Left) });
            Step(1 / 30f);
        }
        Assert.InRange(FakeServer.Asked.Count, 10, 30);
        // Also who was last.
        FakeServer.Asked.Clear();
        Step(1);
        Assert.Single(FakeServer.Asked);
    }

    /// <summary>What drifts away on the screen now.</summary>
    private static string? Told => App.Stage.Root.FindFirst<TipText>()?.Node.FindFirst<Label>()!.Text;

    private static bool WasAsked(string operation) => FakeServer.Asked.Exists(asked => asked.Operation == operation);

    /// <summary>From now on the server says that the player is in this team, or waits to be let in.</summary>
    /// <returns>A "yes".</returns>
    private static string Stand(int team, bool isWaiting = false)
    {
        FakeServer.Answer("team_me", $$$"""{"team_info":"{\"id\":{{{team}}},\"join_status\":{{{(isWaiting ? 1 : 0)}}}}","mem":"[]"}""");
        return """{"status":"0","data":{},"msg":"","msg_params":""}""";
    }

    private void Open(string look)
    {
        Services.Add(new SocialDataManager());
        Templates.Prepare("Prefabs/UISocial", look);
        UIController.Instance.InitPopupUISocial();
        Step(1);
    }
}
