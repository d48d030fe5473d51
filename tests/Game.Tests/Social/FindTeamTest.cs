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

    /// <summary>Columns: what he has won, whether a network knows his face, and how many frames and pictures he can choose from.</summary>
    [Theory]
    [InlineData(REWARD_TYPE.Gems, false, 1, 2)]
    [InlineData(REWARD_TYPE.Frame_puppy, true, 2, 3)]
    [InlineData(REWARD_TYPE.Avar_puppy_2, false, 1, 3)]
    public void NobodyIsOfferedALookThatHeHasYetToWin(REWARD_TYPE won, bool hasFace, int frames, int pictures)
    {
        if (won != REWARD_TYPE.Gems) DataManager.m_DataCurrency.Own(won);
        if (hasFace) DataManager.m_DataSocial.avatarUrl = "http://127.0.0.1/face";
        UIController.Instance.InitChangeProfile();
        Step(1);
        var popup = App.Stage.Root.FindFirst<ChangeProfile>()!.Node;
        foreach (var (tab, looks) in new[] { (0, frames), (1, pictures) })
        {
            Tap(popup.FindFirst<Choice>()!.Children[tab], 0.5f);
            Assert.Equal(looks, popup.FindAll<Choice>()[^1].Children.OfType<Button>().Count());
        }
    }

    private void Open(string look)
    {
        Templates.Prepare("Prefabs/UISocial", look);
        UIController.Instance.InitPopupUISocial();
        Step(1);
    }
}
