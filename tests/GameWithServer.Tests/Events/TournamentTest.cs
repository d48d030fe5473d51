using System.Text.Json;
using Zestova.Game.Tests.Server;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Events;

/// <summary>Points and prizes belong to whoever has won them, on the server where he did.</summary>
public sealed class TournamentTest : AccountTest
{
    [Fact]
    public async Task APrizeWaitsWhileThePlayerVisitsAnotherServer()
    {
        await BeginAway();
        // A Friday: the tournament runs.
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        var id = await TakePart();
        await WaitUntil(() => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id));
        await Settle();

        Time.Advance(TimeSpan.FromDays(7));
        await GoTo(away);
        Tournament.Load();
        await WaitUntil(() => Tournament.IsSettled(id));
        await GoTo(home);
        var gems = GameConstan.GetGem();
        Tournament.Load();
        await WaitUntil(() => GameConstan.GetGem() == gems + 30);
    }

    /// <summary>Elsewhere the tournament invites him, and its board promises him nothing.</summary>
    [Fact]
    public async Task PointsCountWhereTheyWereWon()
    {
        await BeginAway();
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        await TakePart();
        await WaitUntil(static () => Tournament.HasScore);
        await Settle();
        foreach (var (place, hasScore) in new[] { (away, false), (home, true) })
        {
            await GoTo(place);
            await LoadTournament();
            await WaitUntil(static () => GameSetting.ItemsLeaderB.Count > 0);
            Assert.Equal(hasScore, Tournament.HasScore);
        }
    }

    [Fact]
    public async Task WhatIsOnesOwnStaysSoOnAComputerOfTwo()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        DataManager.m_DataCurrency.DayLoginGame = 3;
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        DataManager.m_DataCurrency.DayLoginGame = 7;
        await SignIn(code);
        Assert.Equal(3, DataManager.m_DataCurrency.DayLoginGame);

        // Her points are on their way when she signs out: they aren't his.
        var port = server.Address.Port;
        var id = await TakePart(server.DisposeAsync);
        await WaitUntil(static () => !GameSocketManager.Instance!.IsOpen, 1);
        server = await OwnServer.Start(Options with { Port = port });
        await SignOut();
        Assert.Equal(7, DataManager.m_DataCurrency.DayLoginGame);
        for (var i = 0; i < 40; i++)
        {
            PushScoreEvent.PushScore();
            Step(1);
            await Listen(1);
        }
        Tournament.LoadRanking();
        await WaitUntil(static () => GameSetting.ItemsLeaderB.Count > 0);
        Assert.DoesNotContain(GameSetting.ItemsLeaderB, static row => row.user_id == DataLoginUtils.SyncUserId && row.score > 0);
        Assert.False(DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id));
    }

    /// <summary>They wait to be sent when the save goes to another computer, and both play on.</summary>
    [Fact]
    public async Task PointsThatTwoComputersHoldCountOnce()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        var id = await LoadTournament();
        Slow(static operation => operation == "event_ft_add_multi" ? (SlowNetwork.Never, 0) : default);
        foreach (var points in new[] { 20, 14 })
        {
            DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, points);
            PushScoreEvent.PushScore();
        }
        AddGems(7);
        await Settle();
        Fresh.Start();
        Slow(static _ => default);
        BringOtherComputer();
        foreach (var computer in new[] { "other", "Ann" })
        {
            Fresh.Start(Path.Combine(Folder, computer), Time);
            if (computer == "Ann") DataManager.m_DataCurrency.TotalStars = 5;
            await Play("Ann", computer);
            await Settle();
            await LoadTournament();
            for (var i = 0; i < 3; i++)
            {
                PushScoreEvent.PushScore();
                await WaitUntil(() => DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) == 0 && !Unanswered.Own().Any());
            }
        }
        Assert.Equal(34, server.World!.Take(static turn => turn.Value<int>("SELECT score FROM score")));
    }

    /// <summary>The login after signing out gets lost: the server still takes this computer for the account that was left.</summary>
    [Fact]
    public async Task WhatIsWonAfterSigningOutIsntWonForTheAccountThatWasLeft()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        await SignIn();
        var (ann, code) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        await Play("Ben");
        await SignIn(code);
        var id = await LoadTournament();
        var logins = 0;
        Slow(operation => operation == "user_login_by_device_id" && ++logins == 1 ? (SlowNetwork.Never, 0) : default);
        PlayerChange.SignOut();
        await WaitUntil(() => logins == 1);
        DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, 34);
        PushScoreEvent.PushScore();
        await WaitUntil(() => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id), 1);
        Tournament.LoadRanking();
        await WaitUntil(static () => GameSetting.ItemsLeaderB.Exists(static row => row.score == 34));
        Assert.DoesNotContain(GameSetting.ItemsLeaderB, row => row.user_id == ann);
    }

    [Fact]
    public async Task PlayersSeeEachOthersScores()
    {
        // A Friday: the tournament runs.
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        var (ann, board) = (DataLoginUtils.SyncUserId, "");
        APIServerManager.SendPostAPI(new Asked("event_ft_get_current"), reply => board = $"{JsonDocument.Parse(reply.data).RootElement[0].GetProperty("id")}");
        await WaitUntil(() => board.Length > 0);
        var isSent = false;
        APIServerManager.SendPostAPI(
            new Asked("event_ft_add_multi", ("list_score", $$"""{"event_id":{{board}},"score":34}""")),
            reply => isSent = reply.IsSucessRequest());
        await WaitUntil(() => isSent);

        await Play("Ben");
        var rows = "";
        APIServerManager.SendPostAPI(new Asked("event_ft_get_leaderboard", ("event_id", board)), reply => rows = reply.data);
        await WaitUntil(() => rows.Length > 0);
        Assert.Contains($$"""{"user_id":{{ann}},"score":34,"rank":1""", rows, StringComparison.Ordinal);
    }

    /// <summary>Away for a month: the server has kept it for so long. Or the date is a month ahead for one start, and then right again.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(31, -31, 9)]
    public async Task ThePrizeOfATournamentWaitsForFourWeeks(params int[] days)
    {
        // A Sunday: the tournament runs.
        Time.Advance(TimeSpan.FromDays(4));
        await Meet();
        var played = GameSetting.EventInfo.id;
        APIServerManager.SendPostAPI(new APISendScoreEvent(played, 34));
        await WaitUntil(static () => Tournament.HasScore);
        foreach (var later in days)
        {
            Time.AdjustTime(Time.GetUtcNow().AddDays(later));
            await Meet();
        }
        await WaitUntil(() => DataUtils.HasKey(PlayerPrefKey.CLAIM_REWARD_FT + played));

        async Task Meet()
        {
            await Play("Ann");
            await WaitUntil(static () => DataLoginUtils.Account.Length > 0);
            GameSetting.OpenFoodTournament = 1;
            Tournament.Load();
            await WaitUntil(static () => GameSetting.EventInfo.id > 0 && !Unanswered.Own().Any());
        }
    }

    private async Task<int> TakePart(Func<ValueTask>? before = null)
    {
        var id = await LoadTournament();
        await Settle();
        if (before is not null) await before();
        DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, 34);
        PushScoreEvent.PushScore();
        return id;
    }

    /// <summary>Its number.</summary>
    private async Task<int> LoadTournament()
    {
        GameSetting.OpenFoodTournament = 1;
        Tournament.Load();
        await WaitUntil(static () => GameSetting.EventInfo.id > 0);
        return GameSetting.EventInfo.id;
    }

    private sealed class Asked : APIBase<APIResultBase>
    {
        public Asked(string operation, params (string Name, string Value)[] fields) : base(operation)
        {
            foreach (var (name, value) in fields) AddField(name, value);
        }
    }
}
