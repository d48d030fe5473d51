using Zestova.Game.Tests.Server;
using Mate = Zestova.GameServer.Tests.Game;

namespace Zestova.Game.Tests.Social;

/// <summary>Nobody pays twice for his team, and nobody founds one for nothing.</summary>
public sealed class TeamPriceTest : ServedTest
{
    private static bool HasTeam => SocialDataManager.Instance!.IsJoinTeam();

    /// <summary>He has founded two teams here. Another computer, which never heard of it, has come further: its save takes the place of this one.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(1, true)]
    public async Task AllTeamsArePaidIntoTheSaveOfAnotherComputer(int teams, bool hasLeft)
    {
        await Play("Ann");
        AddGems(500);
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        var (gems, before) = (GameConstan.GetGem(), DataSyncUtils.ToJson());
        for (var team = 0; team < teams; team++)
        {
            if (HasTeam) await Leave();
            await Found("Soups");
        }
        if (hasLeft) await Leave();
        Assert.Equal(gems - (teams * 3), GameConstan.GetGem());
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);

        var here = DataSyncUtils.ToJson();
        DataSyncUtils.SaveData(before);
        DataManager.m_DataCurrency.TotalStars = 9;
        await WinElsewhere(7);
        DataSyncUtils.SaveData(here);
        Login.Begin();
        await WaitUntil(static () => DataManager.m_DataCurrency.TotalStars == 9);
        var end = App.Clock.Real + 40;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
        Assert.Equal(gems + 7 - (teams * 3), GameConstan.GetGem());
    }

    /// <summary>The first question takes its time. He founds a team with the next one, leaves it, and then the first one arrives.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(SlowNetwork.Never)]
    public async Task AQuestionThatArrivesAfterAnotherTeamWasLeftIsPaidToo(double back)
    {
        await Play("Ann");
        AddGems(17);
        var (gems, asked) = (GameConstan.GetGem(), 0);
        Slow(operation => operation == "team_create" && ++asked == 1 ? (20, back) : default);
        Ask("Soups");
        await WaitUntil(() => asked == 1);
        await Found("Salads");
        Assert.Equal(gems - 3, GameConstan.GetGem());
        await Leave();
        await WaitUntil(static () =>
        {
            SocialDataManager.Instance!.LoadTeamDatas();
            return HasTeam;
        }, 1);
        var end = App.Clock.Real + 40;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
        Assert.Equal((gems - 6, "Soups"), (GameConstan.GetGem(), SocialDataManager.GetMyTeamData()!.name));
    }

    /// <summary>The answer is lost, and the team is gone by the time the game hears of the server again.</summary>
    [Fact]
    public async Task ATeamThatWasLeftElsewhereIsPaidToo()
    {
        await Play("Ann");
        AddGems(17);
        var gems = GameConstan.GetGem();
        var ann = new Mate(server.Address) { Device = DataLoginUtils.GetDeviceID() };
        Slow(static operation => operation is "team_create" or "team_me" ? (0, SlowNetwork.Broken) : default);
        Ask("Soups");
        await WaitUntil(() => server.World!.Take(static turn => turn.Value<int>("SELECT count(*) FROM team")) == 1);
        Assert.Equal("0", (await ann.Ask("team_leave", ("team_id", 1), ("confirmed", 1))).Status);
        Slow(static _ => default);
        Login.Begin();
        await WaitUntil(() => GameConstan.GetGem() == gems - 3);
        Assert.False(Unanswered.Own().Any() || HasTeam);
    }

    /// <summary>The server has never heard of it.</summary>
    [Fact]
    public async Task AQuestionThatGotLostIsOverAfterTheNextStart()
    {
        await Play("Ann");
        AddGems(17);
        Slow(static operation => operation == "team_create" ? (SlowNetwork.Never, 0) : default);
        Ask("Soups");
        await WaitUntil(static () => Unanswered.Own().Any() && App.Preferences.IsSaved);
        Slow(static _ => default);
        await Play("Ann");
        await WaitUntil(static () => !Unanswered.Own().Any());
        Assert.Equal((17, false), (GameConstan.GetGem(), HasTeam));
    }

    private static void Ask(string name) => APIServerManager.SendPostAPI(
        new APICreateTeam(new TeamData(name: name, avatar_id: 1010102, require_star: 1), price: 3),
        static _ => SocialDataManager.Instance!.LoadTeamDatas());

    private async Task Found(string name)
    {
        Ask(name);
        await WaitUntil(static () => HasTeam);
    }

    private async Task Leave()
    {
        AboutOwnTeam.LeaveTeam();
        await WaitUntil(static () => !HasTeam);
    }
}
