namespace Zestova.Game.Tests.Social;

/// <summary>The ways to a team, for whoever has none.</summary>
public sealed class FindTeamTest : GameTest
{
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

    /// <summary>His newer save, in which he has won it, may still be on its way here.</summary>
    [Theory]
    [InlineData(1001, false, false)]
    [InlineData(1001, true, true)]
    [InlineData(12, false, true)]
    public void OnlyHisOwnPictureHasToBeWonHere(int player, bool isWon, bool isSeen)
    {
        DataLoginUtils.SyncUserId = 1001;
        if (isWon) DataManager.m_DataCurrency.Own(REWARD_TYPE.Avar_puppy_1);
        var avatar = SocialResouces.GetMemberAvatar(player, 4, "", 1, 60);
        Assert.Equal(isSeen, avatar.FindAll<Figure>().Any(static figure => figure.Name == "avatar-puppy-1"));
    }

    private void Open(string look)
    {
        Templates.Prepare("Prefabs/UISocial", look);
        UIController.Instance.InitPopupUISocial();
        Step(1);
    }
}
