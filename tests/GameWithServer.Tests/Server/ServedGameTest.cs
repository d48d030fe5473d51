using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>The game with a real server. Other players play in the same test, one after the other: each has a folder, as on a computer of his own.</summary>
public sealed class ServedGameTest : ServedTest
{
    [Fact]
    public async Task ThePlayersSaveComesBackAfterTheComputerHasForgottenIt()
    {
        await Play("Ann");
        AddGems(7);
        DataUtils.SetInt("Res9_Price", 3);
        DataUtils.SetFloat("Res9_Time", 2);
        // Far more entries than a save has today, and fewer than a server takes.
        for (var week = 1; week <= 7 * 52; week++)
        {
            foreach (var mark in (string[])["ShowEvent", "Score_Event", "HaveScoreEvent", "CLAIM_REWARD_FT"]) DataUtils.SetString(mark + week, "ok");
        }
        var gems = GameConstan.GetGem();
        var player = DataLoginUtils.SyncUserId;
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);

        // The file of the login is all that is left.
        App.Start();
        foreach (var file in Directory.GetFiles(Path.Combine(Folder, "Ann"), "preferences.json*")) File.Delete(file);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() == gems);
        Assert.Equal((player, 3, 2f), (DataLoginUtils.SyncUserId, DataUtils.GetInt("Res9_Price"), DataUtils.GetFloat("Res9_Time")));
    }

    /// <summary>It comes from another server, and would stay: without a server that has his save nobody can sign in or out any more.</summary>
    [Theory]
    [InlineData(1, 1_100_000)]
    [InlineData(1, 200_000, '\u007f')]
    [InlineData(2_000, 1)]
    public async Task ASaveThatNoServerTakesBackIsNotTaken(int entries, int length, char letter = 'x')
    {
        await Play("Ann");
        await WaitUntil(static () => SaveSync.IsSettled, 5);
        var junk = string.Join(',', Enumerable.Range(0, entries).Select(number => $"\"junk{number}\":\"{new string(letter, length)}\""));
        SaveSync.Compare(new LoginData(
            DataLoginUtils.SyncUserId, need_pull: 1, sync_last_time: DataLoginUtils.SyncLastTime,
            all_data: $$"""{"cr_i":"{\"total_stars\":600}",{{junk}}}"""));
        await WaitUntil(static () => SaveSync.Phase != SavePhase.There && !SaveSync.IsStartingAgain, 5);
        AddGems(7);
        await WaitUntil(static () => SaveSync.IsSettled, 5);
    }

    /// <summary>The server has a save, but the game never heard so, and was played on without a connection.</summary>
    [Fact]
    public async Task AnOwnSaveWhoseAnswerWasLostDoesntComeBack()
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0, 5);
        var mark = DataLoginUtils.SyncLastTime;
        AddGems(7);
        await WaitUntil(() => DataLoginUtils.SyncLastTime != mark, 5);
        DataLoginUtils.SyncLastTime = mark;
        AddGems(5);
        var gems = GameConstan.GetGem();
        GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";

        await Play("Ann");
        await WaitUntil(() => DataLoginUtils.SyncLastTime != mark);
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>The server takes a save only from whoever knows the one before.</summary>
    [Fact]
    public async Task WhatChangesWhileASaveIsOnItsWayArrivesToo()
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
        for (var change = 0; change < 5; change++)
        {
            AddGems(7);
            SaveSync.LookElsewhere();
            Step(0.1f);
        }
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        Assert.Equal(DataUtils.GetString("cr_i"), Newest());
    }

    /// <summary>The save before signing out gets lost, then an earlier one is answered.</summary>
    [Fact]
    public async Task ALateAnswerToAFormerSaveSaysNothingOfTheNewest()
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
        var saves = 0;
        Slow(operation => operation != "user_data_push" ? default : ++saves switch { 1 => (0, 20), 2 => (SlowNetwork.Never, 0), _ => default });
        AddGems(7);
        SaveSync.LookElsewhere();
        await WaitUntil(() => saves == 1);
        AddGems(7);
        PlayerChange.SignOut();
        await WaitUntil(static () => UINoInternetHandle.Instance is not null, 1);
        UINoInternetHandle.Instance!.Close();
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        Assert.Equal(DataUtils.GetString("cr_i"), Newest());
    }

    /// <summary>The game ends before it hears that the server has the save before, which it is to know.</summary>
    [Fact]
    public async Task TheLastSaveArrivesAlsoWhenTheAnswerToTheFormerOneIsLost()
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
        var saves = 0;
        Slow(operation => operation == "user_data_push" && ++saves == 1 ? (0, 20) : default);
        AddGems(7);
        SaveSync.LookElsewhere();
        await WaitUntil(() => Newest() == DataUtils.GetString("cr_i"), 0.1f);
        AddGems(7);
        var last = DataUtils.GetString("cr_i");
        Fresh.Start();
        Assert.Equal(last, Newest());
    }

    /// <summary>The game was left open here, while the player has played on elsewhere.</summary>
    [Fact]
    public async Task TheLastSaveDoesntTakeThePlaceOfOneThatHasComeFurther()
    {
        await Play("Ann");
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        await WinElsewhere(50);
        var further = Newest();
        AddGems(1);
        Fresh.Start();
        Assert.Equal(further, Newest());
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
        Found("Sou\u00ADps", price: 5);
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
        if (team == "Salads") Found("Salads", price: 5);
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
            Found("Soups", price: 3);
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
        Found("Soups", price: 3);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        Found("Soups", price: 3);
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
        foreach (var badge in new[] { 1010102, 1010103 }) Found("Soups", price: 3, badge);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        var end = App.Clock.Real + 30;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
        Assert.Equal((gems - 3, true), (GameConstan.GetGem(), asked > 1));
    }

    /// <summary>The same player on two computers, one of them without a connection for a while: whoever did more keeps it, and the other one gets it.</summary>
    [Theory]
    [InlineData(9, 3)]
    [InlineData(3, 9)]
    public async Task TheSaveThatHasComeFurtherCountsOnBothComputers(int here, int there)
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
        var gems = GameConstan.GetGem();
        App.Start();
        Directory.CreateDirectory(Path.Combine(Folder, "other"));
        foreach (var file in new[] { "preferences.json", "login" }) File.Copy(Path.Combine(Folder, "Ann", file), Path.Combine(Folder, "other", file));

        await Play("Ann");
        AddGems(there);
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);

        Fresh.Start(Path.Combine(Folder, "other"), Time);
        AddGems(here);
        await Play("Ann", "other");
        await WaitUntil(() => GameConstan.GetGem() == gems + 9);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() == gems + 9);
    }

    [Fact]
    public async Task NameAndPictureGoAlongToAFriendsServer()
    {
        await Play("Ann");
        SocialDataManager.ChangeProfile(2, "Ann", "");
        await WaitUntil(static () => DataManager.m_DataSocial.avatarId == 2 && DataLoginUtils.SyncLastTime.Length > 0);
        var home = server;
        server = await OwnServer.Start(Options);
        for (var visit = 0; visit < 2; visit++)
        {
            Fresh.Start(Path.Combine(Folder, "Ann"), Time);
            Step();
            DataUtils.SetString("GameServer", $"127.0.0.1:{server.Address.Port}");
            GameServices.Start();
            Login.Begin();
            // The second time the server says how it knows the player.
            await WaitUntil(static () => SaveSync.Phase != SavePhase.Unknown && DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
            Assert.Equal(("Ann", 2), (DataLoginUtils.SyncFullName, DataManager.m_DataSocial.avatarId));
            await WaitUntil(() => server.World!.Take(static turn => turn.Value<string>("SELECT name || avatar_id FROM player")) == "Ann2");
        }
        await home.DisposeAsync();
    }

    [Fact]
    public async Task LoggingOutLosesNothing()
    {
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        var address = GameSetting.SERVER_API_BASE_URL;

        GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";
        PlayerChange.SignOut();
        await WaitUntil(static () => UINoInternetHandle.Instance is not null);
        Assert.Equal(gems, GameConstan.GetGem());

        GameSetting.SERVER_API_BASE_URL = address;
        var isOut = false;
        EventManager.onLogoutEvent += () => isOut = true;
        PlayerChange.SignOut();
        await WaitUntil(() => isOut && Scenes.CurrentIndex == GameConstan.id_StartScene && !LoadingNew.Instance.isStartLoading);
        Assert.Equal(gems, GameConstan.GetGem());
    }

    [Fact]
    public async Task AnAccountGoesAlongToAnotherComputerAndLeavesItsPlayerAsHeWas()
    {
        await Play("Ann");
        await SignIn();
        AddGems(7);
        var (ann, gems) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0, 5);

        await Play("Ben");
        AddGems(3);
        var (ben, own) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        await SignIn();
        await WaitUntil(() => DataLoginUtils.SyncUserId == ann && GameConstan.GetGem() == gems);

        PlayerChange.SignOut();
        await WaitUntil(() => DataLoginUtils.SyncUserId == ben && GameConstan.GetGem() == own);
        Assert.Equal(("", ""), (DataManager.m_DataSocial.fbId, DataManager.m_DataSocial.fbToken));
    }

    [Fact]
    public async Task WhoPlaysOnTwoServersKeepsTheNewestProgress()
    {
        var (home, away) = (server, await OwnServer.Start(new ServerOptions { Time = Time, Simulated = false }));
        await Play("Ann");
        for (var visit = 1; visit < 4; visit++)
        {
            AddGems(7);
            var gems = GameConstan.GetGem();
            server = server == home ? away : home;
            await Play("Ann");
            await WaitUntil(static () => SaveSync.IsSettled && !LoadingNew.Instance.isStartLoading);
            Assert.Equal(gems, GameConstan.GetGem());
        }
        server = home;
        await away.DisposeAsync();
    }

    [Fact]
    public async Task TwoPlayersMeetInATeamAndItsChat()
    {
        await Play("Ann");
        Found("Soup Stars", price: 0);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        await Say("Hello!");
        var team = DataLoginUtils.SyncTeamId;

        await Play("Ben");
        APIServerManager.SendPostAPI(new APITeamJoin(team), static _ => SocialDataManager.Instance!.LoadTeamDatas());
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        Assert.Equal((2, "2/30"), (SocialDataManager.Instance!.memberDatas.Count, SocialDataManager.Instance.teamData!.Places));
        List<MessageData> chat = [];
        EventManager.onGetChatCurrentMsgEvent += all => chat = all;
        GameSocketManager.Instance!.EmitTeamGetCurrentMsg();
        await WaitUntil(() => chat.Count > 0);
        Assert.Equal(("Hello!", "Ann"), chat
            .Where(static message => message.request_type == -1)
            .Select(static message => (message.msg, message.fullname))
            .Single());
        MessageData? wish = null;
        EventManager.onNewMsgRecieveEvent += message => wish = message;
        GameSocketManager.Instance.SendRequestHearts();
        await WaitUntil(() => wish is { request_type: 0 });

        await Play("Ann");
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen && SocialDataManager.Instance!.IsJoinTeam());
        MessageData? helped = null;
        EventManager.onAcceptItemResultEvent += message => helped = message;
        GameSocketManager.Instance!.AcceptRequestHeart(wish!.request_id);
        await WaitUntil(() => helped is not null);
        Assert.Equal(0, helped!.msg_error);

        await Play("Ben");
        await WaitUntil(static () => GameSetting.datas is { Count: > 1 });
        var letter = GameSetting.datas!.Single(static letter => letter.IsLives);
        Assert.Equal("Ann", letter.Sender);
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

    [Fact]
    public async Task TheChatComesBackWithTheServer()
    {
        await Play("Ann");
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        await Cut();
    }

    /// <summary>The server is away for a while, and this computer's clock is a year ahead: nothing is lost, and nothing counts as expired.</summary>
    [Fact]
    public async Task WhatHappensWithoutTheServerReachesItLater()
    {
        await server.DisposeAsync();
        var options = new ServerOptions
        {
            Folder = Path.Combine(Folder, "world"),
            Time = new FakeTimeProvider(Time.GetUtcNow().AddYears(-1)),
            Simulated = false,
        };
        server = await OwnServer.Start(options);
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        var gems = GameConstan.GetGem();
        var (port, letter) = (server.Address.Port, GameSetting.datas!.Single());
        Assert.False(letter.IsExpired);
        await server.DisposeAsync();

        Mails.Claim(letter, UIController.Instance.Node, static _ => Assert.Fail("there is no server"));
        AddGems(7);
        await WaitUntil(static () => UINoInternetHandle.Instance is not null && !SkeletonIRVExample.isNetVerified(), 1);
        Assert.Equal(gems + 7, GameConstan.GetGem());

        server = await OwnServer.Start(options with { Port = port });
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 17, 1);
        await WaitUntil(() => Mails.IsClaimed(letter) && DataLoginUtils.SyncAllDatas == 0, 1);
    }

    // What the server's newest save has.
    private string Newest() =>
        $"{JsonNode.Parse(server.World!.Take(static turn => turn.Value<string>("SELECT data FROM save ORDER BY at DESC LIMIT 1"))!)!["cr_i"]}";

    private static void Found(string name, int price, int badge = 1010102) => APIServerManager.SendPostAPI(
        new APICreateTeam(new TeamData(name: name, avatar_id: badge, require_star: 1), price),
        static _ => SocialDataManager.Instance!.LoadTeamDatas());

    private async Task Say(string text)
    {
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        var isHeard = false;
        EventManager.onNewMsgRecieveEvent += _ => isHeard = true;
        GameSocketManager.Instance!.SendChatMsg(text);
        await WaitUntil(() => isHeard);
    }

    private async Task SignIn()
    {
        Login.Network = new OneAccount();
        PlayerChange.SignIn();
        await WaitUntil(static () => DataLoginUtils.SyncLoginType == 1 && DataManager.m_DataSocial.fbId.Length > 0);
        await WaitUntil(static () => !LoadingNew.Instance.isStartLoading);
    }

    private sealed class Asked : APIBase<APIResultBase>
    {
        public Asked(string operation, params (string Name, string Value)[] fields) : base(operation)
        {
            foreach (var (name, value) in fields) AddField(name, value);
        }
    }

    private sealed class OneAccount : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn) => signedIn(new("local-8c41f0d2", "Zoë", "b3Vyc2VjcmV0LW9mLTMyLXJhbmRvbS1ieXRlcw"));

        public void SignOut() { }

        public void GetFriends(Action<IReadOnlyCollection<string>> known) => known([]);
    }
}
