namespace Zestova.Game.Tests.Social;

public sealed class CreateTeamTest : GameTest
{
    [Theory]
    [InlineData("", true)]
    [InlineData("So", true)]
    [InlineData("Sou", false)]
    public void ATeamNeedsANameOfThreeLetters(string name, bool isRefused)
    {
        Templates.Prepare("Prefabs/UISocial", "create");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var form = App.Stage.Root.FindFirst<CreateTeam>()!;
        form.FindFirst<TextField>()!.Type(name);
        Assert.Equal(isRefused, ButtonOf("Social/Create", form)!.Face!.Source == "ui/button-grey");
        Tap(ButtonOf("Social/Create", form), 1);
        Assert.Equal(isRefused, App.Stage.Root.FindFirst<popupError>() is not null);
    }

    /// <summary>He has so many gems more than it costs. Whoever has too few is offered some, and the server isn't asked.</summary>
    [Theory]
    [InlineData(-1, "0", null)]
    [InlineData(0, "2", "Social/TipText_name_team_invalid")]
    [InlineData(0, "1", "Social/UNEXPECTED_ERROR_MSG")]
    public void WhoeverCantFoundATeamIsToldWhyAndPaysNothing(int more, string status, string? told)
    {
        Services.Add(new SocialDataManager());
        Templates.Prepare("Prefabs/UISocial", "create");
        FakeServer.Answer("team_me", status: "1");
        FakeServer.Answer("team_create", status: status);
        DataManager.m_DataCurrency.Gems = Table.CreateTeam.Value.GemCreate + more;
        UIController.Instance.InitPopupUISocial();
        Step(1);
        App.Stage.Root.FindFirst<CreateTeam>()!.FindFirst<TextField>()!.Text = "Soups";
        Tap(ButtonOf("Social/Create"), 1);
        Assert.Equal(
            (more < 0, more >= 0, told is null ? null : Texts.Of(told), Table.CreateTeam.Value.GemCreate + more),
            (
                UIController.Instance.Newest is ShopAI,
                FakeServer.Asked.Exists(static asked => asked.Operation == "team_create"),
                App.Stage.Root.FindFirst<TipText>()?.Node.FindFirst<Label>()!.Text,
                GameConstan.GetGem()));
    }

    /// <summary>It ends the chef's words, or brings the window back.</summary>
    [Fact]
    public void ATapThatWasMeantForSomethingElseFoundsNoTeam()
    {
        Templates.Prepare("Prefabs/UISocial", "create");
        FakeServer.Answer("team_create");
        DataManager.m_DataCurrency.Gems = Table.CreateTeam.Value.GemCreate;
        UIController.Instance.InitPopupUISocial();
        Step(1);
        App.Stage.Root.FindFirst<CreateTeam>()!.FindFirst<TextField>()!.Text = "Soups";
        App.Stage.Input.Move(Middle(ButtonOf("Social/Create")!));
        Step();
        StoreDoor.IgnoreSecondTap();
        foreach (var isMeant in (bool[])[false, true])
        {
            Tap(ButtonOf("Social/Create"), 1);
            Assert.Equal(isMeant, FakeServer.Asked.Exists(static asked => asked.Operation == "team_create"));
        }
    }

    [Fact]
    public void TheBadgeThatWasDesignedIsTheTeams()
    {
        Templates.Prepare("Prefabs/UISocial", "create");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Tap(ButtonOf("Social/Badge"), 1);
        var design = App.Stage.Root.FindFirst<DesignBadgeController>()!;
        Tap(design.FindAll<Choice>()[1].Children[4], 1);
        // The seventh colour is for its middle.
        Tap(design.FindAll<Choice>()[2].Children[1], 1);
        Tap(design.FindFirst<BadgeColors>()!.FindAll<Button>()[6], 1);
        Tap(design.FindFirst<Choice>()!.Children[1], 1);
        // The eighth picture, in the third colour.
        Tap(design.FindAll<Choice>()[1].Children[7], 1);
        Tap(design.FindFirst<BadgeColors>()!.FindAll<Button>()[2], 1);
        Tap(ButtonOf("OK", design), 1);
        Assert.Equal(
            (true, new TeamBadge(5, 8, 1, 7, 3)),
            (design.IsDestroyed, TeamBadge.Of(App.Stage.Root.FindFirst<TeamForm>()!.Team.avatar_id)));
    }

    [Fact]
    public void ADescriptionMayHave200LettersAndSeveralLines()
    {
        var form = new TeamForm(new TeamData());
        var about = form.FindAll<TextField>()[1];
        about.Type(string.Concat(Enumerable.Repeat("soup!", 41)));
        Assert.Equal(200, form.Team.description.Length);
        Assert.InRange(about.FindFirst<Label>()!.TextSize.X, 1, about.Width);
    }

    /// <summary>He has three himself. Those that the team wants already may stay.</summary>
    [Theory]
    [InlineData(1, 5, 3)]
    [InlineData(1, -2, 1)]
    [InlineData(9, 2, 9)]
    [InlineData(9, -4, 5)]
    public void NobodyAsksForMoreStarsThanHeHas(int before, int taps, int after)
    {
        DataManager.m_DataCurrency.TotalStars = 3;
        var form = UIController.Instance.Node.AddChild(new TeamForm(new TeamData(require_star: before)));
        Step();
        for (var tap = 0; tap < Math.Abs(taps); tap++) Tap(form.FindAll<Stepper>()[1].FindAll<Button>()[taps < 0 ? 0 : 1], 0.7f);
        Assert.Equal(after, form.Team.require_star);
    }

    [Fact]
    public void ADoubleClickOnAnArrowChangesTheTypeOnce()
    {
        var form = UIController.Instance.Node.AddChild(new TeamForm(new TeamData()));
        for (var tap = 0; tap < 2; tap++) Tap(form.FindFirst<Stepper>()!.FindFirst<Button>(), 0.2f);
        Assert.True(form.Team.IsPrivate);
    }
}
