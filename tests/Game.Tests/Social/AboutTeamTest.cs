namespace Zestova.Game.Tests.Social;

public sealed class AboutTeamTest : GameTest
{
    /// <summary>The server was away for a moment, and the list has stayed empty.</summary>
    [Fact]
    public void TheOpenTabAsksForItsTeamsAgain()
    {
        Templates.Prepare("Prefabs/UISocial", "find");
        FakeServer.Forget("team_offer_join");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        UINoInternetHandle.Instance!.Close();
        Step(1);
        FakeServer.Answer("team_offer_join", """[{"id":41,"name":"Soup Stars"}]""");
        Tap(App.Stage.Root.FindAll<Button>().First(static tab => tab.Name == "Find"), 1);
        Assert.NotNull(App.Stage.Root.FindFirst<ItemTeamJoin>());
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
}
