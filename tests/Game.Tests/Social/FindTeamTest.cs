namespace Zestova.Game.Tests.Social;

/// <summary>The ways to a team and to others, and what the server is asked there.</summary>
public sealed class FindTeamTest : GameTest
{
    public FindTeamTest() => InternetReachabilityVerifier.HasBegun = true;

    [Fact]
    public void TheOnlyTeamOfItsNameIsFoundAndOpens()
    {
        Open("search");
        FakeServer.Answer("team_search", """[{"id":13,"name":"Crab Crew"}]""");
        var name = App.Stage.Root.FindFirst<FindTeamController>()!.FindFirst<TextField>()!;
        name.Text = " Crab ";
        name.Press(Key.Enter);
        Step(1);
        Assert.Equal("Crab", FakeServer.Asked.Last(static asked => asked.Operation == "team_search").Form["name"]);
        Tap(Assert.Single(App.Stage.Root.FindAll<ItemTeamJoin>()), 1);
        Assert.NotNull(ButtonOf("Social/Request", App.Stage.Root.FindFirst<AboutTeam>()));
        // One step back he finds what he has found.
        UISocialHandle.Instance!.Close();
        Step(1);
        Assert.True(App.Stage.Root.FindFirst<ItemTeamJoin>()!.IsAwake);
    }

    /// <summary>He has asked a private team, which hasn't answered yet.</summary>
    [Fact]
    public void WhoOnlyWaitsForATeamHasNoneToLeave()
    {
        Services.Add(new SocialDataManager());
        Open("other team");
        DataManager.m_DataCurrency.TotalStars = 200;
        SocialDataManager.Instance!.teamData = new TeamData(12, "Petits Fours", join_status: 1);
        FakeServer.Answer("team_join");
        Tap(ButtonOf("Social/Request"), 1);
        Assert.Equal("13", FakeServer.Asked.Single(static asked => asked.Operation == "team_join").Form["team_id"]);
        Assert.DoesNotContain(FakeServer.Asked, static asked => asked.Operation == "team_leave");
    }

    /// <summary>He didn't wait until he was out of his old team. Nothing may cover the pans for the new one.</summary>
    [Fact]
    public void WhoHasGoneOnMeanwhileIsDisturbedByNoQuestion()
    {
        Services.Add(new SocialDataManager());
        Open("my team");
        FakeServer.Answer("team_get_info", """{"team_info":"{\"id\":12,\"name\":\"Petits Fours\",\"member\":9}","mem":"[]"}""");
        AboutTeam.Open(12);
        Step(1);
        Tap(ButtonOf("Social/Join"), 1);
        FakeServer.Answer("team_leave");
        FakeServer.Answer("team_me", _ =>
        {
            UISocialHandle.Instance?.Node.DestroyNow();
            return """{"status":"0","data":{"team_info":"{\"id\":0}","mem":"[]"},"msg":"","msg_params":""}""";
        });
        FakeServer.Forget("team_join");
        Tap(ButtonOf("Social/Join"), 1);
        Assert.Equal("12", FakeServer.Asked.Last(static asked => asked.Operation == "team_join").Form["team_id"]);
        Assert.Equal((null, null), (UINoInternetHandle.Instance, LoadAds.Open));
    }

    [Fact]
    public void WhoeverIsTurnedAwayHearsItOnce()
    {
        Services.Add(new SocialDataManager());
        Open("other team");
        SocialDataManager.Instance!.teamData = new TeamData(13, "Crab Crew", join_status: 1);
        FakeServer.Answer("team_me", """{"team_info":"{\"id\":0}","mem":"[]"}""");
        foreach (var isTold in (bool[])[true, false])
        {
            SocialDataManager.Instance.LoadTeamDatas();
            Step(0.2f);
            Assert.Equal(isTold, App.Stage.Root.FindAll<Label>().Any(static label => label.Text == Texts.Of("Social/Refused", "Crab Crew")));
            Step(5);
        }
    }

    /// <summary>Friends are for whoever has signed in, or may.</summary>
    [Theory]
    [InlineData(0, 0, true, "Create Find Ranking Friends")]
    [InlineData(5, 0, true, "Chat MyTeam Ranking Friends")]
    [InlineData(5, 0, false, "Chat MyTeam Ranking")]
    [InlineData(5, 1, false, "Chat MyTeam Ranking Friends")]
    public void TheTabsAreThoseThatHeCanUse(int team, int login, bool canSignIn, string tabs)
    {
        (DataLoginUtils.SyncTeamId, DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (team, login, "local-1b77a04e");
        GameSetting.OpenLoginFb = canSignIn ? 1 : 0;
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var all = UISocialHandle.Instance!.Node.FindAll<Button>()
            .Where(static button => Enum.TryParse<SocialTab>(button.Name, out _))
            .OrderByDescending(static button => Middle(button).Y)
            .Select(static button => button.Name);
        Assert.Equal(tabs, string.Join(' ', all));
    }

    [Fact]
    public void AMembersHelpIsLivesAndBoosters()
    {
        var member = new ItemMember(4, new MemberData(12, "Mia", boost_point: 3, heart_point: 14, score: 655), 800);
        Assert.Equal(["4", "655", "17", "Mia"], member.FindAll<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void ATeamIsFoundedAsItStandsInTheForm()
    {
        Open("create");
        DataManager.m_DataCurrency.Gems = Table.CreateTeam.Value.GemCreate;
        FakeServer.Answer("team_create");
        var form = App.Stage.Root.FindFirst<TeamForm>()!;
        var fields = form.FindAll<TextField>();
        (fields[0].Text, fields[1].Text) = (" Soup Stars ", " We stir all day. ");
        var (type, stars) = (form.FindAll<Stepper>()[0], form.FindAll<Stepper>()[1]);
        Tap(type.FindAll<Button>()[0], 0.7f);
        for (var tap = 0; tap < 2; tap++) Tap(stars.FindAll<Button>()[1], 0.7f);
        Tap(ButtonOf("Social/Create"), 0.1f);
        var sent = FakeServer.Asked.Single(static asked => asked.Operation == "team_create").Form;
        Assert.Equal(
            ["Soup Stars", "We stir all day.", "1", "3"],
            new[] { "team_name", "team_description", "team_type", "require_star" }.Select(field => sent[field]));
    }

    private void Open(string look)
    {
        Templates.Prepare("Prefabs/UISocial", look);
        UIController.Instance.InitPopupUISocial();
        Step(1);
    }
}
