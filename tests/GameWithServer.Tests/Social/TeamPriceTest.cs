using Zestova.Game.Tests.Server;
using Mate = Zestova.GameServer.Tests.Game;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Social;

/// <summary>Nobody pays twice for his team, and nobody founds one for nothing.</summary>
public sealed class TeamPriceTest : TeamTest
{
    private static bool HasTeam => SocialDataManager.Instance!.IsJoinTeam();

    /// <summary>He has founded one or two teams here. Another computer, which never heard of it, has come further: its save takes the place of this one.</summary>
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
        Create("Soups", price: 3);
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
        Create("Soups", price: 3);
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
        Create("Soups", price: 3);
        await WaitUntil(static () => Unanswered.Own().Any() && App.Preferences.IsSaved);
        Slow(static _ => default);
        await Play("Ann");
        await WaitUntil(static () => !Unanswered.Own().Any());
        Assert.Equal((17, false), (GameConstan.GetGem(), HasTeam));
    }

    [Theory]
    // Another answer, which tells of the new team, is faster.
    [InlineData(0, 28, 0, "Soups")]
    // The answer is lost, and a former one says that there is no team.
    [InlineData(10, SlowNetwork.Never, 28, "Soups")]
    // The question arrives when the game has given it up, or never.
    [InlineData(50, 0, 0, "Soups")]
    [InlineData(SlowNetwork.Never, 0, 0, "Salads")]
    public async Task WhoeverHasATeamHasPaidForItOnce(double there, double back, double former, string team)
    {
        await Play("Ann");
        AddGems(17);
        var gems = GameConstan.GetGem();
        Slow(operation => operation switch { "team_create" => (there, back), "team_me" => (0, former), _ => default });
        // The server drops the soft hyphen.
        Create("Sou\u00ADps", price: 5);
        var began = App.Clock.Real;
        await WaitUntil(() => App.Clock.Real > began + 5);
        SocialDataManager.Instance!.LoadTeamDatas();
        await WaitUntil(
            () =>
            {
                if (SocialDataManager.Instance.IsJoinTeam()) Assert.Equal(gems - 5, GameConstan.GetGem());
                return App.Clock.Real > began + 60;
            }, 1);
        Slow(static _ => default);
        // Whoever has none founds another one.
        if (team == "Salads") Create("Salads", price: 5);
        await WaitUntil(static () =>
        {
            SocialDataManager.Instance.LoadTeamDatas();
            return SocialDataManager.Instance.IsJoinTeam();
        }, 1);
        Assert.Equal((gems - 5, team), (GameConstan.GetGem(), SocialDataManager.GetMyTeamData()!.name));
    }

    /// <summary>The answers take their time, and the player asks again instead of waiting for them.</summary>
    [Fact]
    public async Task WhoeverTurnsAwayGetsAndPaysOnce()
    {
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        AddGems(17);
        var gems = GameConstan.GetGem();
        Slow(static operation => operation is "email_user_claim_gift" or "team_create" ? (0, 9) : default);
        for (var times = 0; times < 2; times++)
        {
            Mails.Claim(GameSetting.datas!.Single(), UIController.Instance.Node, static _ => { });
            APIServerManager.SendPostAPI(
                new APICreateTeam(new TeamData(name: "Soups", avatar_id: 1010102, require_star: 1), price: 3),
                waiting: true,
                retry: true);
            Step(1);
            App.Stage.Input.Press(Key.Escape);
            Step(0.2f);
            Assert.Null(LoadAds.Open);
        }
        await WaitUntil(() => GameConstan.GetGem() == gems + 10 - 3);
        var paid = App.Clock.Real;
        await WaitUntil(() => App.Clock.Real > paid + 40, 0.5f);
        Assert.Equal((gems + 10 - 3, null), (GameConstan.GetGem(), UINoInternetHandle.Instance));
    }

    /// <summary>He taps "Create" once more before he sees the team that the server has founded, and the answer to that takes its time.</summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(0, SlowNetwork.Never)]
    [InlineData(SlowNetwork.Never, 5)]
    public async Task WhoeverFoundsHisTeamOnceMorePaysOnce(double first, double second)
    {
        await Play("Ann");
        AddGems(17);
        var (gems, asked) = (GameConstan.GetGem(), 0);
        Slow(operation => operation switch { "team_create" => (0, asked++ == 0 ? first : second), "team_me" => (0, 2), _ => default });
        for (var times = 0; times < 2; times++)
        {
            Create("Soups", price: 3);
            await WaitUntil(() => GameConstan.GetGem() < gems, 0.5f);
            SocialDataManager.Instance!.LoadTeamDatas();
        }
        var end = App.Clock.Real + 40;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
        Assert.Equal((gems - 3, true, true), (GameConstan.GetGem(), asked > 1, SocialDataManager.Instance!.IsJoinTeam()));
    }

    /// <summary>He has asked once more, and leaves the team that he has while that question is on its way.</summary>
    [Fact]
    public async Task WhoeverFoundsTwoTeamsPaysForBoth()
    {
        await Play("Ann");
        AddGems(17);
        var (gems, asked) = (GameConstan.GetGem(), 0);
        Slow(operation => operation == "team_create" && ++asked == 2 ? (25, 0) : default);
        Create("Soups", price: 3);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        Create("Soups", price: 3);
        AboutOwnTeam.LeaveTeam();
        await WaitUntil(static () => !SocialDataManager.Instance!.IsJoinTeam());
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        Assert.Equal((gems - 6, 2), (GameConstan.GetGem(), asked));
    }

    /// <summary>The first question is slow, so he chooses another badge and asks again: that one arrives before it.</summary>
    [Fact]
    public async Task WhoeverFoundsHisTeamWithAnotherBadgePaysOnce()
    {
        await Play("Ann");
        AddGems(17);
        var (gems, asked) = (GameConstan.GetGem(), 0);
        Slow(operation => operation == "team_create" && ++asked == 1 ? (5, 20) : default);
        foreach (var badge in new[] { 1010102, 1010103 }) Create("Soups", price: 3, badge);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        var end = App.Clock.Real + 30;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
        Assert.Equal((gems - 3, true), (GameConstan.GetGem(), asked > 1));
    }

    /// <summary>No answer to "Create", and the player closes it all. The server may have founded the team before it went.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    // A former server doesn't note which question has founded a team.
    [InlineData(true, true)]
    public async Task AFoundingThatWasGivenUpCostsNothingUnlessTheTeamIsThere(bool isFounded, bool isFormer = false)
    {
        await Play("Ann");
        AddGems(500);
        var gems = GameConstan.GetGem();
        await OpenTeams();
        var port = server.Address.Port;
        var ann = new Mate(server.Address) { Device = DataLoginUtils.GetDeviceID() };
        await server.DisposeAsync();
        App.Stage.Root.FindFirst<TeamForm>()!.FindFirst<TextField>()!.Type("Soup Stars");
        ButtonOf("Social/Create")!.Tap();
        await WaitUntil(static () => UINoInternetHandle.Instance is not null);
        UINoInternetHandle.Instance!.Close();
        UISocialHandle.Instance!.Close();
        Step(1);
        if (isFounded)
        {
            // At another address, so that the game doesn't hear of it yet.
            await using var elsewhere = await OwnServer.Start(Options);
            await new Mate(elsewhere.Address) { Device = ann.Device }.Found("Soup Stars", question: Unanswered.Own().Single().Key[Unanswered.Start.Length..]);
            if (isFormer) elsewhere.World!.Take(static turn => turn.Run("UPDATE team SET once_id = NULL"));
        }

        server = await OwnServer.Start(Options with { Port = port });
        await WaitUntil(static () => SkeletonIRVExample.isNetVerified() && GameSocketManager.Instance!.IsOpen);
        await WaitUntil(() => (DataLoginUtils.SyncTeamId > 0) == isFounded);
        Step(20);
        var paid = isFounded ? Table.CreateTeam.Value.GemCreate : 0;
        await WaitUntil(() => GameConstan.GetGem() == gems - paid);
        Assert.Equal(isFounded ? "0" : "1", (await ann.Ask("team_me")).Status);

        // And nothing is in the way of the next one.
        await OpenTeams();
        Assert.Equal(isFounded ? SocialTab.Chat : SocialTab.Create, UISocialHandle.Instance!.Shown);
        if (isFounded) return;
        // A former game has kept one that it had given up.
        DataUtils.SetString("GivenUp_1", "{}");
        SaveRepairs.ForceData();
        App.Stage.Root.FindFirst<TeamForm>()!.FindFirst<TextField>()!.Text = "Donut Club";
        ButtonOf("Social/Create")!.Tap();
        await WaitUntil(static () => Team is { name: "Donut Club" });
        Assert.Equal(gems - Table.CreateTeam.Value.GemCreate, GameConstan.GetGem());
        Assert.False(DataUtils.HasKey("GivenUp_1") || Unanswered.Own().Any(static kept => kept.Question.Form["team_name"].Length > 0));
        await WaitUntil(static () => !Unanswered.Own().Any(), 1);
    }

    private async Task Found(string name)
    {
        Create(name, price: 3);
        await WaitUntil(static () => HasTeam);
    }

    private async Task Leave()
    {
        AboutOwnTeam.LeaveTeam();
        await WaitUntil(static () => !HasTeam);
    }
}
