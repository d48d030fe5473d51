using Zestova.GameServer.Teams;

namespace Zestova.GameServer.Tests.Teams;

public class MembershipTest : ServerTest
{
    protected override ServerOptions Options => base.Options with { TeamSize = 3 };

    [Theory]
    [InlineData(" SOUP  stars ", "2")]
    [InlineData("ab", "2")]
    [InlineData("thirteen long", "2")]
    [InlineData("\u202E\u200B  ", "2")]
    [InlineData("👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦ab👨‍👩‍👧", "2")]
    [InlineData("Soup Star", "0")]
    [InlineData("ก๋วยเตี๋ยวเรือ", "0")]
    public async Task ANameBelongsToOneTeam(string name, string status)
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await ann.Found("Soup Stars");
        Assert.Equal(status, (await bo.Ask("team_create", Form(name))).Status);
    }

    /// <summary>The game's field counts letters, too.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(201)]
    public async Task ADescriptionHasTwoHundredLettersWhateverMarksTheyBear(int letters)
    {
        var ann = await NewGame();
        var text = string.Concat(Enumerable.Repeat("ที่", letters));
        await ann.Ask("team_create", [.. Form("Soup Stars").Where(static field => field.Item1 != "team_description"), ("team_description", text)]);
        Assert.Equal(text[..600], (await ann.Team()).GetProperty("description").GetString());
    }

    [Fact]
    public async Task OnlyTheOwnerDecides()
    {
        var (owner, member, stranger) = (await NewGame(), await NewGame(), await NewGame());
        var team = await owner.Found("Soup Stars");
        await member.Ask("team_join", ("team_id", team));
        await owner.Ask("team_edit", [.. Form("Soup Stars", type: 1), ("team_id", team)]);
        await stranger.Ask("team_join", ("team_id", team));
        foreach (var game in new[] { member, stranger })
        {
            Assert.Equal("5", (await game.Ask("team_edit", [.. Form("Mine now"), ("team_id", team)])).Status);
            Assert.Equal("5", (await game.Ask("team_request_accept", ("team_id", team), ("user_id_request", stranger.Id))).Status);
            Assert.Equal("5", (await game.Ask("team_request_reject", ("team_id", team), ("user_id_request", stranger.Id))).Status);
        }
        Assert.Equal((1, "[]"), ((await stranger.Team()).GetProperty("join_status").GetInt32(), (await stranger.Ask("team_me")).String("mem")));

        // Whom the owner turns away is in no team.
        Assert.Equal("0", (await owner.Ask("team_request_reject", ("team_id", team), ("user_id_request", stranger.Id))).Status);
        Assert.Equal("1", (await stranger.Ask("team_me")).Status);
    }

    [Fact]
    public async Task NobodyIsInTwoTeams()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        var (soup, donut) = (await ann.Found("Soup Stars"), await bo.Found("Donut Club"));
        Assert.Equal(("1", "1"), ((await ann.Ask("team_create", Form("Noodle Nest"))).Status, (await ann.Ask("team_join", ("team_id", donut))).Status));
        Assert.Equal(soup, (await ann.Team()).GetProperty("id").GetInt32());
    }

    [Fact]
    public async Task TheLastPlaceGoesToOneOfTwo()
    {
        var (owner, member, ann, bo) = (await NewGame(), await NewGame(), await NewGame(), await NewGame());
        var team = await owner.Found("Soup Stars");
        await member.Ask("team_join", ("team_id", team));
        await owner.Ask("team_edit", [.. Form("Soup Stars", type: 1), ("team_id", team)]);
        foreach (var game in new[] { ann, bo }) await game.Ask("team_join", ("team_id", team));
        await owner.Connect();
        Assert.Equal(2, (await Requests(owner)).Count);

        var answers = await Task.WhenAll(new[] { ann, bo }.Select(game => owner.Ask("team_request_accept", ("team_id", team), ("user_id_request", game.Id))));
        Assert.Equal(["0", "1"], answers.Select(static answer => answer.Status).Order());
        Assert.Empty(await Requests(owner));
        Assert.Equal(3, (await owner.Team()).GetProperty("member").GetInt32());

        // The other waits no longer; a full team lets nobody in.
        var late = (await ann.Ask("team_me")).Status == "1" ? ann : bo;
        Assert.Equal(["1", "1"], [(await late.Ask("team_me")).Status, (await late.Ask("team_join", ("team_id", team))).Status]);
    }

    [Theory]
    [InlineData("team_join", "Donut Club")]
    [InlineData("team_create", "Noodle Nest")]
    [InlineData("team_request_cancel", "no team")]
    public async Task WhoeverWaitsNoLongerIsNotAnsweredEither(string operation, string where)
    {
        var (owner, other, ann) = (await NewGame(), await NewGame(), await NewGame());
        var team = await owner.Found("Soup Stars", type: 1);
        var open = await other.Found("Donut Club");
        await owner.Connect();
        await ann.Ask("team_join", ("team_id", team));
        var row = (await owner.Hear("team_has_request_change_result")).GetProperty("data").GetProperty("request_id").GetInt32();
        Assert.Equal("0", (await ann.Ask(operation, [.. Form("Noodle Nest"), ("team_id", operation == "team_join" ? open : team)])).Status);
        Assert.Equal(row, (await owner.Hear("team_has_request_remove_result")).GetProperty("data")[0].GetInt32());
        foreach (var late in new[] { "team_request_accept", "team_request_reject" })
        {
            Assert.Equal("1", (await owner.Ask(late, ("team_id", team), ("user_id_request", ann.Id))).Status);
        }
        Assert.Contains(where, (await ann.Ask("team_me")).Text);
    }

    [Fact]
    public async Task WhoeverWaitsIsNotForgottenInATeamThatTalksMuch()
    {
        var (owner, waiting) = (await NewGame(), await NewGame());
        var team = await owner.Found("Soup Stars", type: 1);
        await waiting.Ask("team_join", ("team_id", team));
        Server.World!.Take(turn =>
        {
            for (var i = 0; i < 200; i++) ChatRow.Write(turn, team, owner.Id, RowType.Talk, turn.Now, "Hi all");
        });
        Jump(TimeSpan.FromDays(1));
        Time.Advance(TimeSpan.FromSeconds(5));
        await owner.Connect();
        Assert.Single(await Requests(owner));
    }

    [Fact]
    public async Task ATeamLivesAsLongAsItHasMembers()
    {
        var (owner, member, waiting) = (await NewGame(), await NewGame(), await NewGame());
        var team = await owner.Found("Soup Stars");
        await member.Ask("team_join", ("team_id", team));
        await member.Connect();
        await waiting.Connect();
        await owner.Ask("team_edit", [.. Form("Soup Stars"), ("team_id", team)]);
        await member.Hear("team_edit_result");
        await owner.Ask("team_leave", ("team_id", team));
        Assert.Equal((7, owner.Id), RowOf(await member.Hear("team_has_request_change_result")));
        Assert.Equal(member.Id, (await member.Team()).GetProperty("owner_id").GetInt32());

        await member.Ask("team_edit", [.. Form("Soup Stars", type: 1), ("team_id", team)]);
        await waiting.Ask("team_join", ("team_id", team));
        await member.Ask("team_leave", ("team_id", team));
        Assert.Equal(team, (await waiting.Hear("team_reject_request_join_result")).GetProperty("data").GetProperty("team_id").GetInt32());
        Assert.Equal("4", (await owner.Ask("team_get_info", ("team_id", team))).Status);
        Assert.Equal("1", (await waiting.Ask("team_me")).Status);
        // He waits no longer.
        Assert.Equal("1", (await waiting.Ask("team_request_cancel", ("team_id", team))).Status);
    }

    [Fact]
    public async Task SearchesAndRankingsFindTeams()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        var (soup, donut) = (await ann.Found("Soup Stars"), await bo.Found("🍩🍩🍩🍩🍩🍩 100%"));
        await bo.Ask("user_data_push", ("last_time_sync", ""), ("star", 40), ("level", 18), ("all_data", """{"a":1}"""));
        Assert.Equal([soup], await Ids(ann, "team_search", ("name", "sOUP"), ("page", 0)));
        Assert.Equal([donut], await Ids(ann, "team_search", ("name", "%"), ("page", 0)));
        Assert.Empty(await Ids(ann, "team_search", ("name", "' OR 1=1 --"), ("page", 0)));
        // Each of these letters takes two characters.
        Assert.Empty(await Ids(ann, "team_search", ("name", "🍩🍩🍩🍩🍩🍩🥐"), ("page", 0)));
        Assert.Equal("6", (await ann.Ask("team_search", ("name", " "), ("page", 0))).Status);
        Assert.Equal([donut, soup], await Ids(ann, "team_top_global", ("page", 0)));
        Assert.Equal([donut, soup], await Ids(ann, "team_top_country", ("page", 0), ("country", "Germany")));
        Assert.Empty(await Ids(ann, "team_top_country", ("page", 0), ("country", "France")));
        Assert.Equal([soup, donut], await Ids(ann, "team_offer_join"));

        // Within a team, too, whoever has most stars is first.
        await ann.Ask("team_leave", ("team_id", soup));
        await ann.Ask("team_join", ("team_id", donut));
        var members = JsonDocument.Parse((await ann.Ask("team_me")).String("mem")).RootElement.EnumerateArray();
        Assert.Equal([(bo.Id, 1), (ann.Id, 2)], members.Select(static row => (row.GetProperty("id").GetInt32(), row.GetProperty("rank").GetInt32())));
    }

    [Fact]
    public void GameAndServerAgreeOnHowManyFitIntoATeam()
    {
        using var table = JsonDocument.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "CreateTeam.json")));
        Assert.Equal(table.RootElement.GetProperty("Member").GetInt32(), new ServerOptions().TeamSize);
    }

    private static (string, object)[] Form(string name, int type = 0) =>
        [("team_name", name), ("team_avatar_id", 1010102), ("team_avatar_url", ""), ("team_type", type), ("team_description", ""), ("require_star", 0)];

    private static (int, int) RowOf(JsonElement message) =>
        (message.GetProperty("data").GetProperty("request_type").GetInt32(), message.GetProperty("data").GetProperty("user_id").GetInt32());

    private static async Task<List<JsonElement>> Requests(Game owner) =>
    [
        .. (await owner.Tell("team_get_current_message", new { team_id = 0 })).GetProperty("data").EnumerateArray()
            .Where(static row => row.GetProperty("request_type").GetInt32() == 5),
    ];

    private static async Task<List<int>> Ids(Game game, string operation, params (string, object)[] fields) =>
        [.. (await game.Ask(operation, fields)).Data.EnumerateArray().Select(static team => team.GetProperty("id").GetInt32())];
}
