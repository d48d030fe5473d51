using Zestova.GameServer.Players;
using Zestova.GameServer.Simulated;
using Zestova.GameServer.Teams;

namespace Zestova.GameServer.Tests.Simulated;

public class TeamLifeTest : ServerTest
{
    protected override ServerOptions Options => base.Options with { Simulated = true };

    [Fact]
    public async Task ALoneFounderSoonHasCompany()
    {
        var ann = await NewGame();
        await ann.Found("Soup Stars");
        await ann.Connect();
        await Pass(TimeSpan.FromMinutes(3), ann);
        Assert.Equal(2, (await ann.Team()).GetProperty("member").GetInt32());
        await ann.Tell("team_send_request_heart", new { });
        await ann.Tell("team_send_request_boost", new { boost_id = 8 });
        await Later(TimeSpan.FromHours(3), ann);

        Assert.Equal(4, (await ann.Team()).GetProperty("member").GetInt32());
        Assert.Superset(
            new HashSet<string?> { "help_heart", "help_boost" },
            (await ann.Ask("email_user_get_list")).Data.EnumerateArray().Select(static mail => mail.GetProperty("tracking_location").GetString()).ToHashSet());
        // They have joined, and talk.
        var kinds = (await Chat(ann)).Select(static row => row.GetProperty("request_type").GetInt32()).ToHashSet();
        Assert.Superset(new HashSet<int> { -1, 6 }, kinds);
    }

    [Fact]
    public async Task CooksAskTheOwnerOfAPrivateTeam()
    {
        var ann = await NewGame();
        var team = await ann.Found("Soup Stars", type: 1);
        await ann.Connect();
        await Pass(TimeSpan.FromMinutes(3), ann);
        var asks = Assert.Single(await Chat(ann));
        Assert.Equal((1, 5), ((await ann.Team()).GetProperty("request").GetInt32(), asks.GetProperty("request_type").GetInt32()));
        Assert.Equal("0", (await ann.Ask("team_request_accept", ("team_id", team), ("user_id_request", asks.GetProperty("user_id")))).Status);
        Assert.Equal((2, 0), ((await ann.Team()).GetProperty("member").GetInt32(), (await ann.Team()).GetProperty("request").GetInt32()));
    }

    [Fact]
    public async Task ATeamGoesToItsFirstPersonAlsoIfACookWasThereEarlier()
    {
        var (ann, late, bo) = (await NewGame(), await NewGame(), await NewGame());
        var team = await ann.Found("Soup Stars");
        Jump(TimeSpan.FromHours(1));
        Assert.NotEqual(1, (await ann.Team()).GetProperty("member").GetInt32());
        await bo.Ask("team_join", ("team_id", team));
        Jump(TimeSpan.FromMinutes(1));
        await late.Ask("team_join", ("team_id", team));
        await ann.Ask("team_leave", ("team_id", team));
        Assert.Equal(bo.Id, (await bo.Team()).GetProperty("owner_id").GetInt32());
    }

    [Fact]
    public async Task WhoeverTalksIsAnsweredNowAndThen()
    {
        var ann = await NewGame();
        await ann.Found("Soup Stars");
        var answers = 0;
        for (var hour = 0; hour < 10; hour++)
        {
            await Later(TimeSpan.FromHours(1), ann);
            var before = (await Chat(ann)).Count;
            await ann.Tell("team_chat_send_message", new { msg = "Hi all" });
            await Later(TimeSpan.FromSeconds(91), ann);
            if ((await Chat(ann)).Count > before + 1) answers++;
        }
        Assert.InRange(answers, 3, 7);
    }

    /// <summary>His own figure grows, and so does the team's.</summary>
    [Fact]
    public async Task AMateWhoHelpsIsThankedForIt()
    {
        var ann = await NewGame();
        await ann.Found("Soup Stars");
        await ann.Connect();
        await Pass(TimeSpan.FromMinutes(3), ann);
        var (mate, team) = await Given();
        await ann.Tell("team_send_request_heart", new { });
        await Pass(TimeSpan.FromMinutes(6), ann);
        Assert.Equal((mate + 1, team + 1), await Given());

        async Task<(int Mate, int Team)> Given()
        {
            var reply = await ann.Ask("team_me");
            var mate = JsonDocument.Parse(reply.String("mem")).RootElement.EnumerateArray().Single(member => member.GetProperty("id").GetInt32() != ann.Id);
            return (
                mate.GetProperty("heart_point").GetInt32(),
                JsonDocument.Parse(reply.String("team_info")).RootElement.GetProperty("total_help_heart").GetInt32());
        }
    }

    [Fact]
    public void CooksAskForBoostersThatCanBeGivenAndSendStickersThatThereAre()
    {
        var (asked, sent) = Server.World!.Take(static turn =>
        {
            foreach (var team in turn.Rows("SELECT id FROM team", static row => row.GetInt32(0))) TeamLife.CatchUp(turn, team);
            return (
                turn.Rows("SELECT DISTINCT boost FROM message WHERE type = 1 ORDER BY boost", static row => row.GetInt32(0)),
                turn.Rows("SELECT DISTINCT sticker_cate, sticker_id FROM message WHERE sticker_id > 0", static row => (row.GetInt32(0), row.GetInt32(1))));
        });
        Assert.Equal(Helping.Boosters, asked);
        // Eight of each kind that everybody has.
        Assert.Equal(from kind in Enumerable.Range(1, 3) from sticker in Enumerable.Range(1, 8) select (kind, sticker), sent.Order());
    }

    [Fact]
    public async Task ThreeCooksHelpWithLivesAndNoneWhereAFriendWasFirst()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        var team = (await ann.Ask("team_offer_join")).Data[0].GetProperty("id");
        foreach (var game in new[] { ann, bo })
        {
            await game.Ask("team_join", ("team_id", team));
            await game.Connect();
        }
        await ann.Tell("team_send_request_heart", new { });
        await ann.Tell("team_send_request_boost", new { boost_id = 8 });
        var request = (await Chat(bo))[^1].GetProperty("request_id").GetInt32();
        Assert.Equal(0, (await bo.Tell("team_accept_request_boost", new { request_id = request })).GetProperty("status").GetInt32());
        await Later(TimeSpan.FromHours(3), ann);
        await ann.Team();
        var letters = (await ann.Ask("email_user_get_list")).Data.EnumerateArray().Select(static letter => letter.GetProperty("content").GetString()!).ToList();
        Assert.Equal(3, letters.Distinct().Count(static letter => letter.StartsWith("A life for you from", StringComparison.Ordinal)));
        Assert.Equal($"A booster for you from Chef{bo.Id}", Assert.Single(letters, static letter => letter.StartsWith("A booster", StringComparison.Ordinal)));
    }

    /// <summary>There must be room for friends, too.</summary>
    [Fact]
    public async Task CooksNeverFillAPersonsTeam()
    {
        var ann = await NewGame();
        await ann.Found("Ann's Soup");
        for (var day = 0; day < 28; day++)
        {
            Jump(TimeSpan.FromDays(1));
            await ann.Team();
        }
        Assert.Equal(12, (await ann.Team()).GetProperty("member").GetInt32());
    }

    [Fact]
    public async Task AFriendNeedsALifeNowAndThen()
    {
        var ann = await NewGame();
        for (var day = 0; day < 3; day++)
        {
            await ann.SignIn("local-00000a01", "a");
            var requests = (await ann.Ask("social_request_get_list")).Data;
            Assert.Equal(Math.Min(day, 1), requests.GetArrayLength());
            if (day > 0) await ann.Ask("social_request_delete", ("request_id", requests[0].GetProperty("id").GetString()!));
            await ann.SignIn("local-00000a01", "a");
            Assert.Equal(0, (await ann.Ask("social_request_get_list")).Data.GetArrayLength());
            Jump(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task WhoFoundsATeamByAWrongClockHasCompanyToo()
    {
        var ann = await NewGame();
        Wake(365);
        await ann.Found("Soup Stars");
        Wake(-365);
        Jump(TimeSpan.FromDays(2));
        Assert.NotEqual(1, (await ann.Team()).GetProperty("member").GetInt32());
    }

    [Fact]
    public async Task APrivateTeamAnswersWhoeverWaits()
    {
        var ann = await NewGame();
        await AskPrivateTeam(ann);
        await ann.Connect();
        await Pass(TimeSpan.FromMinutes(5), ann);
        await ann.Hear("team_accept_request_join_result");
        Assert.Equal(0, (await ann.Team()).GetProperty("join_status").GetInt32());
    }

    /// <summary>He has ended the game at once and comes back next week, or the clock was wrong when he asked.</summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(365, -365)]
    public async Task APrivateTeamAnswersWhoeverComesBackMuchLater(int ahead, int days)
    {
        var ann = await NewGame();
        Wake(ahead);
        await AskPrivateTeam(ann);
        Wake(days);
        Jump(TimeSpan.FromHours(1));
        Assert.Equal(0, (await ann.Team()).GetProperty("join_status").GetInt32());
    }

    [Fact]
    public async Task WhoeverLooksForATeamIsOfferedHisCompatriotsFirst()
    {
        var ann = await NewGame();
        var german = (await ann.Ask("team_top_country", ("page", 0), ("country", "Germany"))).Data.ToString();
        var offered = (await ann.Ask("team_offer_join")).Data;
        Assert.All(offered.EnumerateArray().Take(2), team => Assert.Contains(team.GetProperty("name").GetString()!, german));
        // They have talked before he came.
        await ann.Ask("team_join", ("team_id", offered[0].GetProperty("id")));
        await ann.Connect();
        Assert.Contains(await Chat(ann), static row => row.GetProperty("request_type").GetInt32() == -1);
    }

    [Fact]
    public async Task WhoeverHasMovedFindsTeamsThere()
    {
        var ann = await NewGame();
        // Neither has team names of its own, and no two teams share one.
        foreach (var country in new[] { "Poland", "Spain" })
        {
            await ann.AskBare("user_login_by_device_id", ("device_id", ann.Device), ("client_info", $$"""{"country":"{{country}}"}"""));
            Assert.NotEqual("[]", (await ann.Ask("team_top_country", ("page", 0), ("country", country))).Data.ToString());
        }
        await ann.Found("Ann's Soup");
        Assert.Contains("Ann's Soup", (await ann.Ask("team_top_country", ("page", 0), ("country", "Spain"))).Text);
    }

    [Fact]
    public async Task PlayersFromAllCountriesFindRoomAndTeamsWithBadges()
    {
        foreach (var country in Countries.Names.Values)
        {
            await using var game = new Game(Server.Address);
            var home = ("client_info", (object)$$"""{"country":"{{country}}"}""");
            Assert.Equal("0", (await game.AskBare("user_login_by_device_id", ("device_id", game.Device), home)).Status);
        }
        // Of each badge the shape, the picture and three colours: two digits each.
        foreach (var badge in Server.World!.Take(static turn => turn.Rows("SELECT badge FROM team", static row => row.GetInt32(0))))
        {
            int[] parts = [badge / 100_000_000, badge / 1_000_000 % 100, badge / 10_000 % 100, badge / 100 % 100, badge % 100];
            Assert.All(parts.Zip([12, 10, 20, 20, 20]), static part => Assert.InRange(part.First, 1, part.Second));
        }
    }

    /// <summary>A full team has turned the player away, or an open question is asked once more, because its answer was lost.</summary>
    [Theory]
    [InlineData("team_me", true)]
    [InlineData("team_join", false)]
    public async Task WhoeverHasHisAnswerWaitsNoLonger(string operation, bool isFull)
    {
        var ann = await NewGame();
        var team = await AskPrivateTeam(ann);
        if (isFull) Server.World!.Take(turn => { turn.Run("UPDATE player SET team_id = $1 WHERE simulated = 1", team); });
        Jump(TimeSpan.FromMinutes(6));
        Assert.Equal("1", (await ann.Ask(operation, ("team_id", team))).Status);
    }

    [Fact]
    public async Task TheSameClockTellsTheSameStory()
    {
        var stories = new List<string>();
        foreach (var steps in new[] { 1, 1, 96 })
        {
            var clock = new FakeTimeProvider(Evening);
            var server = await Start(Options with { Time = clock });
            var game = await NewGame(server);
            var team = await game.Found("Soup Stars");
            clock.AdjustTime(clock.GetUtcNow() + TimeSpan.FromHours(3));
            await (await NewGame(server)).Ask("team_join", ("team_id", team));
            for (var step = 0; step < steps; step++)
            {
                clock.AdjustTime(clock.GetUtcNow() + (TimeSpan.FromHours(48) / steps));
                await game.Team();
            }
            await game.Connect();
            var chat = await Chat(game);
            Assert.Contains(chat, static row => People.Greetings.Contains(row.GetProperty("msg").GetString()));
            stories.Add(string.Join('\n', chat.Select(Story)));
        }
        Assert.True(stories[0].Count(static letter => letter == '\n') > 10, stories[0]);
        Assert.Equal(stories[0], stories[1]);
        Assert.Equal(stories[0], stories[2]);
    }

    [Fact]
    public async Task AClockThatIsSetRightDoublesNothingAndStopsNothing()
    {
        var ann = await NewGame();
        await ann.Found("Soup Stars");
        Jump(TimeSpan.FromHours(30));
        await ann.Team();
        await ann.Connect();
        var before = (await Chat(ann)).Select(Story).ToList();
        Jump(TimeSpan.FromDays(-1));
        await ann.Team();
        Assert.Equal(before, (await Chat(ann)).Select(Story));

        // Years back, and right again: nothing is told twice.
        await Later(TimeSpan.FromDays(-2000), ann);
        Time.Advance(TimeSpan.FromSeconds(5));
        await Later(TimeSpan.FromDays(2000), ann);
        Assert.Equal(before, (await Chat(ann)).Select(Story));

        // A year ahead, and back: the chat goes on the next day.
        Jump(TimeSpan.FromDays(365));
        await ann.Team();
        Jump(TimeSpan.FromDays(-365));
        Time.Advance(TimeSpan.FromSeconds(5));
        await Later(TimeSpan.FromDays(2), ann);
        Assert.Contains(await Chat(ann), row => row.GetProperty("time_request").GetString() is { } time
            && string.CompareOrdinal(time, "2026/03/07 12") > 0
            && string.CompareOrdinal(time, "2027") < 0);

        // Ten days back, when the world is older than that, and right again.
        await Later(TimeSpan.FromDays(14), ann);
        await ann.Team();
        Wake(-10);
        Wake(10);
        Assert.Distinct((await Chat(ann)).Select(Story));
    }

    /// <summary>The server wakes up on another day.</summary>
    private void Wake(int days)
    {
        Jump(TimeSpan.FromDays(days));
        Time.Advance(TimeSpan.FromSeconds(5));
    }

    private static async Task<int> AskPrivateTeam(Game game)
    {
        var team = (await game.Ask("team_top_global", ("page", 0))).Data.EnumerateArray()
            .First(static team => team.GetProperty("type").GetInt32() == 1)
            .GetProperty("id").GetInt32();
        await game.Ask("team_join", ("team_id", team));
        Assert.Equal(1, (await game.Team()).GetProperty("join_status").GetInt32());
        return team;
    }

    private static async Task<List<JsonElement>> Chat(Game game) =>
        [.. (await game.Tell("team_get_current_message", new { team_id = 0 })).GetProperty("data").EnumerateArray()];

    private static string Story(JsonElement row) => string.Join(' ',
        new[] { "time_request", "fullname", "request_type", "msg", "accepted_users" }.Select(name => row.GetProperty(name).ToString()));
}
