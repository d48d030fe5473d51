namespace Zestova.Game.Tests.Social;

public sealed class AboutTeamTest : GameTest
{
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
