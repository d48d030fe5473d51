namespace Zestova.GameServer.Tests.Records;

/// <summary>An empty battery: for one day the date is years ahead, or long past, then it is right again.</summary>
public class WrongClockTest : ServerTest
{
    [Fact]
    public async Task ItCostsNoGiftNoAnswerAndNoScore()
    {
        Time.AdjustTime(new DateTimeOffset(2026, 3, 7, 12, 0, 0, TimeSpan.Zero));
        var (ann, bo) = (await NewGame(), await NewGame());
        var claim = ("once_id", (object)Guid.NewGuid());
        Assert.Equal("0", await Claim(ann));
        await ann.Ask("event_ft_add_multi", ("list_score", """{"event_id":61,"score":30}"""), ("once_id", Guid.NewGuid()));

        Jump(TimeSpan.FromDays(5 * 365));
        Time.Advance(TimeSpan.FromSeconds(5));
        Jump(TimeSpan.FromDays(-5 * 365));
        Time.Advance(TimeSpan.FromSeconds(5));

        Assert.Equal(("0", "0"), (await Claim(ann), await Claim(bo)));
        var places = (await ann.Ask("event_ft_get_leaderboard", ("event_id", 61))).Data.EnumerateArray();
        Assert.Equal(30, places.Single(row => row.GetProperty("user_id").GetInt32() == ann.Id).GetProperty("score").GetInt32());

        // Each has one letter, in the order in which they came.
        async Task<string> Claim(Game game) => (await game.Ask("email_user_claim_gift", ("email_id", game == ann ? 1 : 2), claim)).Status;
    }

    [Theory]
    [InlineData(365)]
    [InlineData(-2000)]
    public async Task NeitherChatsNorFriendsForget(int days)
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await ann.SignIn("local-00000a01", "a");
        await bo.SignIn("local-00000b01", "b");
        await ann.Found("Soup Stars");
        await ann.Connect();
        await ann.Emit("team_chat_send_message", new { msg = "Hi all" });
        await ann.Hear("team_chat_send_message_result");
        await Send();

        await Later(TimeSpan.FromDays(days), ann);
        Time.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(0, await AskForLives());
        await Later(TimeSpan.FromDays(-days), ann);
        Time.Advance(TimeSpan.FromSeconds(5));

        Assert.Equal("Hi all", (await ann.Tell("team_get_current_message", new { }))
            .GetProperty("data").EnumerateArray().Single().GetProperty("msg").GetString());
        Assert.Equal(1, await Requests());
        Assert.Equal(0, await AskForLives());
        // What is too old doesn't stand in the way of the next.
        Jump(TimeSpan.FromDays(15));
        Assert.Equal(0, await Requests());
        await Send();
        Assert.Equal(1, await Requests());

        Task<Answer> Send() => ann.Ask("social_request_send", ("type", "send_lives"), ("to", """["local-00000b01"]"""));

        async Task<int> AskForLives() => (await ann.Tell("team_send_request_heart", new { })).GetProperty("status").GetInt32();

        async Task<int> Requests() => (await bo.Ask("social_request_get_list")).Data.GetArrayLength();
    }

    [Fact]
    public async Task AfterTheLastDayOfAllSavesAndLettersStillCome()
    {
        var ann = await NewGame();
        var now = Time.GetUtcNow();
        Time.AdjustTime(DateTimeOffset.MaxValue - TimeSpan.FromSeconds(10));
        var bo = await NewGame();
        var marks = new List<string> { await Save(ann), await Save(ann) };
        Time.AdjustTime(now);
        marks.AddRange([await Save(ann), await Save(ann)]);

        // No two saves share a mark: an older one would pass for the newest.
        Assert.Equal(marks.Distinct().Order(StringComparer.Ordinal), marks);
        Assert.Single((await bo.Ask("email_user_get_list")).Data.EnumerateArray());

        static async Task<string> Save(Game game) =>
            (await game.Ask("user_data_push", ("star", 1), ("level", 1), ("all_data", """{"a":1}"""))).String("sync_last_time");
    }
}
