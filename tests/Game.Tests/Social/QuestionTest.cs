namespace Zestova.Game.Tests.Social;

public sealed class QuestionTest : GameTest
{
    /// <summary>A team has cost its founder gems. Whoever waits to be let into one, or is only a member, has nothing to lose.</summary>
    [Theory]
    [InlineData(1001, 0, true)]
    [InlineData(12, 0, false)]
    [InlineData(1001, 1, false)]
    public void WhoeverLeadsATeamHearsThatItIsLostBeforeHeLeaves(int leader, int status, bool isTold)
    {
        DataLoginUtils.SyncUserId = 1001;
        Services.Add(new SocialDataManager());
        Step();
        SocialDataManager.Instance!.teamData = new TeamData(id: 5, owner_id: leader, join_status: status);
        Question.Open("Social/LeaveTitle", "Social/LeaveContent", "Social/Leave", static () => { });
        Step();
        Assert.Equal(isTold, App.Stage.Root.FindAll<Label>().Any(static label => label.Text.Contains(Texts.Of("Social/LoseTeam"), StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void NobodyMissesAFounderWhoIsAloneInHisTeam(int members, bool isMissed)
    {
        DataLoginUtils.SyncUserId = 1001;
        Services.Add(new SocialDataManager());
        Step();
        var team = SocialDataManager.Instance!.teamData = new TeamData(id: 5, owner_id: 1001, member: members, join_status: 0);
        Tap(App.Stage.Root.AddChild(new AboutOwnTeam(team)).FindAll<Button>()
            .Single(static button => button.FindFirst<Label>()?.Text == Texts.Of("Social/Leave")));
        var said = App.Stage.Root.FindFirst<Question>()!.Node.FindAll<Label>().SelectMany(static label => label.Text.Split('\n')).ToList();
        Assert.Equal((isMissed, 1), (said.Contains(Texts.Of("Social/LeaveContent")), said.Count(static line => line == Texts.Of("Social/LoseTeam"))));
    }
}
