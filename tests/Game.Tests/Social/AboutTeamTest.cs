namespace Zestova.Game.Tests.Social;

public sealed class AboutTeamTest : GameTest
{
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

    /// <summary>Its mates have given 20 boosters and 65 lives.</summary>
    [Fact]
    public void ATeamCountsAllItsHelp()
    {
        Templates.Prepare("Prefabs/UISocial", "ranking");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        foreach (var open in (Action[])[AboutTeam.OpenOwn, static () => AboutTeam.Open(5)])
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

    [Theory]
    [InlineData(199, false)]
    [InlineData(200, true)]
    public void WhoeverHasAsManyStarsAsATeamWantsMayAsk(int stars, bool mayAsk)
    {
        Templates.Prepare("Prefabs/UISocial", "other team");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        DataManager.m_DataCurrency.TotalStars = stars;
        FakeServer.Answer("team_join");
        Tap(ButtonOf("Social/Request"), 1);
        Assert.Equal(mayAsk, FakeServer.Asked.Exists(static asked => asked.Operation == "team_join"));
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
}
