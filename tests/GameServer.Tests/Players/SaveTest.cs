namespace Zestova.GameServer.Tests.Players;

public class SaveTest : ServerTest
{
    private const string Progress = """{"common_i":"{\"Gems\":25}","SCORE_FOODFEST":7,"speed":1.5}""";

    public static readonly TheoryData<string, string, int, int> Marks = new()
    {
        { "the newest mark", "newest", 0, 0 },
        { "after a logout", "", 1, 0 },
        { "a bare time", "2026/03/05 18:20:12", 1, 0 },
        { "an older mark", "older", 1, 0 },
        { "a mark of another server", "2026/03/05 18:20:12 00000000-1001", 0, 1 },
    };

    [Theory, MemberData(nameof(Marks))]
    public async Task TheNewerProgressWins(string what, string mark, int pull, int push)
    {
        var game = await NewGame();
        Assert.Equal(1, (await game.LogIn()).Number("need_force_push"));
        var older = await Save(game, """{"a":1}""");
        var newest = await Save(game, Progress);
        Assert.NotEqual(older, newest);

        game.SaveMark = mark switch { "newest" => newest, "older" => older, _ => mark };
        var login = await game.LogIn();
        Assert.True((pull, push) == (login.Number("need_pull"), login.Number("need_force_push")), what);
        Assert.Equal(pull == 1 ? Progress : "", login.String("all_data"));
        Assert.Equal(newest, login.String("sync_last_time"));
    }

    /// <summary>Long ones travel in pieces, and a letter may lie on the seam.</summary>
    [Fact]
    public async Task AWholeSaveComesBackAsItWasSent()
    {
        var game = await NewGame();
        var data = $$"""{"eggs":"{{string.Concat(Enumerable.Repeat("🍳", 50_000))}}","text":"{\"é\":\"\\n\"}"}""";
        await Save(game, data);
        Assert.Equal(data, (await game.LogIn()).String("all_data"));
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("{")]
    [InlineData("{}")]
    [InlineData("large")]
    [InlineData("many")]
    public async Task ASaveThatIsNoneLeavesTheOldOne(string data)
    {
        var game = await NewGame();
        await Save(game, Progress);
        if (data == "large") data = $$"""{"a":"{{new string('x', 1024 * 1024)}}"}""";
        if (data == "many") data = JsonSerializer.Serialize(Enumerable.Range(0, 2001).ToDictionary(static i => $"{i}"));
        Assert.Equal("6", (await game.Ask("user_data_push", ("last_time_sync", ""), ("star", 1), ("level", 1), ("all_data", data))).Status);
        Assert.Equal(Progress, (await game.LogIn()).String("all_data"));
    }

    /// <summary>A game was left open, and another computer has played on. Games of former versions don't tell what they know.</summary>
    [Fact]
    public async Task OnlyWhoKnowsTheNewestSaveReplacesIt()
    {
        var game = await NewGame();
        var older = await Save(game, """{"a":1}""", known: "");
        var newest = await Save(game, Progress, known: older);
        Assert.Equal("", await Save(game, """{"a":2}""", known: older));
        Assert.Equal(Progress, (await game.LogIn()).String("all_data"));
        Assert.NotEqual("", await Save(game, """{"a":3}""", known: newest));
        Assert.NotEqual("", await Save(game, """{"a":4}"""));
        // Only the oldest ones are forgotten, and they are: each may take a megabyte.
        Assert.Equal("""{"a":4}""", (await game.LogIn()).String("all_data"));
        Assert.Equal(3, Server.World!.Take(static turn => turn.Value<int>("SELECT count(*) FROM save")));
    }

    [Fact]
    public async Task FriendsSeeHowFarAPlayerHasCome()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await ann.SignIn("local-00000a01", "a");
        await bo.SignIn("local-00000b01", "b");
        await Save(bo, Progress);
        var friend = JsonDocument.Parse((await ann.Ask("user_info_get_list_facebook", ("user_ids", """["local-00000b01"]"""))).String($"{bo.Id}")).RootElement;
        Assert.Equal((41, "18"), (friend.GetProperty("star").GetInt32(), friend.GetProperty("level").GetString()));
    }

    private static async Task<string> Save(Game game, string data, string? known = null)
    {
        (string, object)[] form = [("last_time_sync", ""), ("star", 41), ("level", 18), ("all_data", data)];
        var reply = await game.Ask("user_data_push", known is null ? form : [.. form, ("known", known)]);
        return reply.Status == "0" ? reply.String("sync_last_time") : "";
    }
}
