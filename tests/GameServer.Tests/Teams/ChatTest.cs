namespace Zestova.GameServer.Tests.Teams;

public class ChatTest : ServerTest
{
    protected override ServerOptions Options => base.Options with { Limits = true };

    [Fact]
    public async Task ATextReachesTheTeamUnderItsAuthorsOwnName()
    {
        var (ann, bo, stranger) = (await NewGame(), await NewGame(), await NewGame());
        await TeamOf(ann, bo);
        var other = await stranger.Found("Donut Club");
        foreach (var game in new[] { ann, bo, stranger }) await game.Connect();

        await ann.Emit("team_chat_send_message", new { team_id = other, request_type = -1, user_id = bo.Id, fullname = "Bo", msg = " <b>Hi</b>\n" });
        foreach (var game in new[] { ann, bo })
        {
            var row = (await game.Hear("team_chat_send_message_result")).GetProperty("data");
            Assert.Equal(
                ("<b>Hi</b>", ann.Id, $"Chef{ann.Id}"),
                (row.GetProperty("msg").GetString(), row.GetProperty("user_id").GetInt32(), row.GetProperty("fullname").GetString()));
        }
        Assert.True(await stranger.HearsNothing("team_chat_send_message_result"));

        // After leaving, nothing arrives.
        await bo.Ask("team_leave", ("team_id", (await bo.Team()).GetProperty("id").GetInt32()));
        Time.Advance(TimeSpan.FromSeconds(3));
        await ann.Emit("team_chat_send_message", new { msg = "Gone?" });
        await ann.Hear("team_chat_send_message_result");
        Assert.True(await bo.HearsNothing("team_chat_send_message_result"));
    }

    [Fact]
    public async Task TextsComeOneAtATimeAndStickersALittleFaster()
    {
        var ann = await NewGame();
        await TeamOf(ann);
        await ann.Connect();
        Assert.Equal(0, await Say(ann, new { msg = "one" }));
        Assert.Equal(1, await Say(ann, new { msg = "two" }));
        Assert.Equal(0, await Say(ann, new { sticker_id = 3, sticker_cate = 2, msg = "3" }));
        Assert.Equal(1, await Say(ann, new { sticker_id = 3, sticker_cate = 2, msg = "3" }));
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(0, await Say(ann, new { sticker_id = 3, sticker_cate = 2, msg = "3" }));
        Time.Advance(TimeSpan.FromSeconds(2));
        foreach (var none in new[] { " ", new string('x', 300) }) Assert.Equal(1, await Say(ann, new { msg = none }));
        Assert.Equal(0, await Say(ann, new { msg = new string('x', 299) }));
    }

    [Fact]
    public async Task ATextThatIsSentAgainIsStillOne()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await TeamOf(ann, bo);
        foreach (var game in new[] { ann, bo }) await game.Connect();
        foreach (var id in new[] { "a", "a", "b" })
        {
            var heard = (await ann.Tell("team_chat_send_message", new { msg = "thanks", once_id = id })).GetProperty("data");
            Assert.Equal(id, heard.GetProperty("once_id").GetString());
            Time.Advance(TimeSpan.FromSeconds(3));
        }
        // The other one's ids are his own. He asks for the chat himself: what he said before has arrived by then.
        await bo.Emit("team_chat_send_message", new { msg = "thanks", once_id = "a" });
        var chat = (await bo.Tell("team_get_current_message", new { team_id = 1 })).GetProperty("data").EnumerateArray();
        Assert.Equal(3, chat.Count(static row => row.GetProperty("msg").GetString() == "thanks"));
        // Other rows have no more than the contract names.
        Assert.All(chat.Where(static row => row.GetProperty("msg").GetString() != "thanks"), static row => Assert.Equal(16, row.EnumerateObject().Count()));
    }

    /// <summary>Words, author and his picture, number, booster, kind, helpers, times, sticker.</summary>
    [Fact]
    public async Task EveryRowTellsWhatTheGameShows()
    {
        var (owner, mate, stranger) = (await NewGame(), await NewGame(), await NewGame());
        await mate.Ask("user_change_profile", ("new_profile", """{"avatar_id":4,"avatar_frame":2}"""));
        var team = await owner.Found("Soup Stars", type: 1);
        await mate.Ask("team_join", ("team_id", team));
        await owner.Ask("team_request_accept", ("team_id", team), ("user_id_request", mate.Id));
        await stranger.Ask("team_join", ("team_id", team));
        foreach (var game in new[] { owner, mate }) await game.Connect();
        await mate.Tell("team_chat_send_message", new { sticker_id = 99, sticker_cate = 3 });
        await mate.Tell("team_send_request_heart", new { });
        await mate.Tell("team_send_request_boost", new { boost_id = 8 });
        string[] rows =
        [
            "has joined | 1002 | Chef1002 | 4 |  | 2 | 2 | 0 | 6 | 0 | 0 | 2026/03/05 18:20:11 |  | [] | 0 | 0",
            "would like to join | 1003 | Chef1003 | 1 |  | 1 | 3 | 0 | 5 | 0 | 0 | 2026/03/05 18:20:11 |  | [] | 0 | 0",
            "99 | 1002 | Chef1002 | 4 |  | 2 | 4 | 0 | -1 | 0 | 0 | 2026/03/05 18:20:11 |  | [] | 99 | 3",
            " | 1002 | Chef1002 | 4 |  | 2 | 5 | 0 | 0 | 3 | 0 | 2026/03/05 18:20:11 | 2026/03/06 18:20:11 | [] | 0 | 0",
            " | 1002 | Chef1002 | 4 |  | 2 | 6 | 8 | 1 | 1 | 0 | 2026/03/05 18:20:11 | 2026/03/06 18:20:11 | [] | 0 | 0",
        ];
        Assert.Equal(rows, await Rows(owner));
        // Only the owner can answer a stranger.
        Assert.Equal(rows.Where(static row => !row.Contains("would like to join", StringComparison.Ordinal)), await Rows(mate));

        static async Task<IEnumerable<string>> Rows(Game game) => (await game.Tell("team_get_current_message", new { })).GetProperty("data").EnumerateArray()
            .Select(static row => string.Join(" | ", row.EnumerateObject().Select(static member => member.Value)));
    }

    [Fact]
    public async Task ThreeMayHelpWithLivesEachOnce()
    {
        Game[] all = [await NewGame(), await NewGame(), await NewGame(), await NewGame(), await NewGame()];
        await TeamOf(all);
        foreach (var game in all) await game.Connect();
        var asker = all[0];
        Assert.Equal(0, Status(await asker.Tell("team_send_request_heart", new { team_id = 1 })));
        var request = (await asker.Hear("team_has_request_change_result")).GetProperty("data").GetProperty("request_id").GetInt32();

        Assert.Equal((1, "Social/help_over"), await Help(asker, request));
        Assert.Equal((0, ""), await Help(all[1], request));
        Assert.Equal((1, "Social/help_done"), await Help(all[1], request));
        Assert.Equal((1, "Social/help_over"), await Help(all[2], request, "boost"));
        Assert.Equal((0, ""), await Help(all[2], request));
        Assert.Equal((0, ""), await Help(all[3], request));
        Assert.Equal((1, "Social/help_over"), await Help(all[4], request));
        Assert.Equal((1, "Social/help_over"), await Help(all[4], 9999));

        // The newest letters come first.
        Assert.Equal(
            ["help_heart", "help_heart", "help_heart", "welcome"],
            (await asker.Ask("email_user_get_list")).Data.EnumerateArray().Select(static mail => mail.GetProperty("tracking_location").GetString()));
        Assert.Equal(
            (3, 0),
            ((await asker.Team()).GetProperty("total_help_heart").GetInt32(), (await asker.Team()).GetProperty("total_help_boost").GetInt32()));

        // A day later it is gone, and so are last week's points on Monday.
        await Later(TimeSpan.FromDays(1), asker);
        Assert.DoesNotContain(
            (await asker.Tell("team_get_current_message", new { team_id = 1 })).GetProperty("data").EnumerateArray(),
            static row => row.GetProperty("request_type").GetInt32() == 0);
        Jump(TimeSpan.FromDays(4));
        Assert.Equal(0, (await asker.Team()).GetProperty("total_help_heart").GetInt32());
    }

    [Fact]
    public async Task WhoLeavesAsksForNothingAnyMore()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await TeamOf(ann, bo);
        foreach (var game in new[] { ann, bo }) await game.Connect();
        var asked = new List<int>();
        foreach (var what in new[] { "heart", "boost" })
        {
            await bo.Tell($"team_send_request_{what}", new { boost_id = 8 });
            asked.Add((await ann.Hear("team_has_request_change_result")).GetProperty("data").GetProperty("request_id").GetInt32());
        }
        await bo.Ask("team_leave", ("team_id", 1));
        var over = (await ann.Hear("team_has_request_remove_result")).GetProperty("data").EnumerateArray();
        Assert.Equal(asked, over.Select(static id => id.GetInt32()));
        var chat = (await ann.Tell("team_get_current_message", new { })).GetProperty("data").EnumerateArray();
        Assert.Equal(["has joined", "has left"], chat.Select(static row => row.GetProperty("msg").GetString()));
    }

    /// <summary>The game tells by the letter's kind where it belongs, and by its gift what there is to take.</summary>
    [Theory]
    [InlineData("heart", """help_heart | A life for you from Chef1002 | Social | [{"type":13,"quantity":1}] | 2026/03/12 18:20:11""")]
    [InlineData("boost", """help_boost | A booster for you from Chef1002 | Chef1002 | [{"type":11,"quantity":1}] | 2026/04/04 18:20:11""")]
    public async Task WhatAMateGivesComesAsALetter(string what, string letter)
    {
        Game[] all = [await NewGame(), await NewGame(), await NewGame()];
        await TeamOf(all);
        foreach (var game in all) await game.Connect();
        Assert.Equal(0, Status(await all[0].Tell($"team_send_request_{what}", new { boost_id = 11 })));
        var request = (await all[1].Hear("team_has_request_change_result")).GetProperty("data").GetProperty("request_id").GetInt32();
        Assert.Equal((0, ""), await Help(all[1], request, what));
        // For a booster one is enough.
        Assert.Equal(what == "heart" ? 0 : 1, (await Help(all[2], request, what)).Status);

        await all[0].Hear("email_has_new_result");
        var mail = (await all[0].Ask("email_user_get_list")).Data.EnumerateArray()
            .First(static mail => $"{mail.GetProperty("content")}".EndsWith("1002", StringComparison.Ordinal));
        string[] shown = ["tracking_location", "content", "sent_by", "gift", "expire_time"];
        Assert.Equal(letter, string.Join(" | ", shown.Select(name => mail.GetProperty(name))));
        Assert.Equal("0", (await all[0].Ask("email_user_claim_gift", ("email_id", mail.GetProperty("id")))).Status);
        Assert.Equal(what == "heart" ? 2 : 1, (await all[0].Team()).GetProperty($"total_help_{what}").GetInt32());
    }

    [Theory]
    [InlineData("heart", 4)]
    [InlineData("boost", 8)]
    public async Task WhoHasAskedWaitsBeforeAskingAgain(string what, int hours)
    {
        var ann = await NewGame();
        await TeamOf(ann);
        await ann.Connect();
        var ask = new { team_id = 1, boost_id = 8 };
        Assert.Equal(0, Status(await ann.Tell($"team_send_request_{what}", ask)));
        await Later(TimeSpan.FromHours(hours) - TimeSpan.FromSeconds(1), ann);
        Assert.Equal(1, Status(await ann.Tell($"team_send_request_{what}", ask)));
        Assert.False(await MayAsk());
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.True(await MayAsk());
        Assert.Equal(0, Status(await ann.Tell($"team_send_request_{what}", ask)));
        Assert.Equal(6, Status(await ann.Tell("team_send_request_boost", new { boost_id = 2 })));

        async Task<bool> MayAsk()
        {
            var times = (await ann.Tell("team_user_request_time", ask)).GetProperty("data").GetProperty("data");
            return times.GetProperty("time_server").GetString() == times.GetProperty(what).GetString();
        }
    }

    private static async Task TeamOf(params Game[] games)
    {
        var team = await games[0].Found("Soup Stars");
        foreach (var game in games[1..]) Assert.Equal("0", (await game.Ask("team_join", ("team_id", team), ("confirmed", 1))).Status);
    }

    private static int Status(JsonElement message) => message.GetProperty("status").GetInt32();

    private static async Task<int> Say(Game game, object message) => Status(await game.Tell("team_chat_send_message", message));

    private static async Task<(int Status, string? Why)> Help(Game game, int request, string what = "heart")
    {
        var answer = await game.Tell($"team_accept_request_{what}", new { team_id = 1, request_id = request });
        return (Status(answer), answer.GetProperty("data").GetProperty("msg").GetString());
    }
}
