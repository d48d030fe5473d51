using Zestova.GameServer.Records;

namespace Zestova.GameServer.Tests.Players;

public class AccountTest : ServerTest
{
    private const string SocialId = "local-8c41f0d2", Token = "b3Vyc2VjcmV0LW9mLTMyLXJhbmRvbS1ieXRlcw";

    [Fact]
    public async Task ADeviceIsOnePlayerForEver()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        Assert.NotEqual(ann.Id, bo.Id);
        var known = ann.Id;
        await ann.LogIn();
        Assert.Equal(known, ann.Id);
    }

    [Fact]
    public async Task NobodyActsAsSomebodyElse()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        foreach (var operation in Operation.All.Values.Where(static operation => operation.Asker == Asker.Player))
        {
            var reply = await ann.AskBare(
                operation.Name,
                ("device_id", ann.Device), ("user_id", bo.Id), ("new_profile", """{"fullname":"stolen"}"""), ("email_id", "2"));
            Assert.True(reply.Status == "3", operation.Name);
        }
        Assert.Equal($"Chef{bo.Id}", (await bo.LogIn()).String("fullname"));
        // A form made before the first login was answered.
        Assert.Equal("0", (await ann.AskBare("email_user_get_list", ("device_id", ann.Device), ("user_id", 0))).Status);
    }

    [Fact]
    public async Task ASignInCodeOpensTheSamePlayerOnAnotherComputer()
    {
        var (home, away) = (await NewGame(), await NewGame());
        var (player, other) = (home.Id, away.Id);
        // What was typed with a slip is nobody's, and stays so.
        for (var i = 0; i < 2; i++) Assert.Equal("4", (await home.SignIn(SocialId, Token, mustExist: true)).Status);
        var first = await home.SignIn(SocialId, Token);
        Assert.Equal((player, 1, "Zoë"), (home.Id, first.Number("is_first_login_cloud"), first.String("fullname")));

        Assert.Equal("3", (await away.SignIn(SocialId, "guessed")).Status);
        Assert.Equal("0", (await away.Ask("email_user_get_list")).Status);
        Assert.Equal(0, (await away.SignIn(SocialId, Token, mustExist: true)).Number("is_first_login_cloud"));
        Assert.Equal(player, away.Id);

        // After a logout the device is its own player again.
        await away.LogIn();
        Assert.Equal(other, away.Id);
        // A second account on the same computer leaves the first alone.
        await home.SignIn("local-00000001", Token);
        Assert.NotEqual(player, home.Id);
        await home.SignIn(SocialId, Token);
        Assert.Equal(player, home.Id);
    }

    /// <summary>A friend without a code has no name there, and lists with him could not be read.</summary>
    [Fact]
    public async Task OnlyWhoHasSignedInHasFriends()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await bo.SignIn(SocialId, Token);
        foreach (var operation in new[] { "social_friend_get_list", "social_request_get_list", "social_request_send", "social_request_delete" })
        {
            Assert.Equal("1", (await ann.Ask(operation, ("type", "send_lives"), ("to", $"[\"{SocialId}\"]"), ("request_id", 1))).Status);
        }
        Assert.Equal("{}", (await ann.Ask("user_info_get_list_facebook", ("user_ids", $"[\"{SocialId}\"]"))).Data.ToString());
        Assert.Equal("[]", (await bo.Ask("social_request_get_list")).Data.ToString());
        // Nobody is his own friend.
        Assert.DoesNotContain(SocialId, (await bo.Ask("social_friend_get_list")).Data.ToString(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("Zoë", "Zoë")]
    [InlineData("<b>x</b>", "<b>x</b>")]
    [InlineData("'; DROP TABLE player;--", "'; DROP TABLE player;--")]
    [InlineData(" \u202EZo\u0000\n\n e\u200B ", "Zo e")]
    [InlineData("👩\u200D🍳", "👩\u200D🍳")]
    [InlineData(" \u3000 ", "Chef1001")]
    [InlineData("\u200D", "Chef1001")]
    public async Task NamesAreCleanedAndKeptAsText(string name, string shown)
    {
        var game = await NewGame();
        Assert.Equal("0", (await game.Ask("user_change_profile", ("new_profile", JsonSerializer.Serialize(new { fullname = name })))).Status);
        Assert.Equal(shown, (await game.LogIn()).String("fullname"));
    }

    [Fact]
    public async Task AProfileKeepsWithinWhatThereIs()
    {
        var game = await NewGame();
        await game.Ask(
            "user_change_profile",
            ("new_profile", $$"""{"fullname":"{{new string('x', 10_000)}}","avatar_id":7,"avatar_frame":2,"avatar_url":"https://10.0.0.1/"}"""));
        var profile = (await game.AskBare("user_data_get_list_id", ("device_id", game.Device), ("user_ids", $"[{game.Id},99999]"))).Data;
        Assert.Equal($$$"""{"{{{game.Id}}}":{"avatar_id":1,"avatar_url":"","fullname":"{{{new string('x', 24)}}}","avatar_frame":2}}""", profile.ToString());

        // A letter cut in two, as an escape, beside a whole one.
        await game.Ask("user_change_profile", ("new_profile", """{"fullname":"half \ud83d of \ud83d\ude00","avatar_id":3}"""));
        var shown = await game.LogIn();
        Assert.Equal(("half of 😀", 3), (shown.String("fullname"), shown.Number("avatar_id")));
    }

    /// <summary>The first choice was long on its way, or comes from a computer that hasn't heard of the second.</summary>
    [Fact]
    public async Task TheNewestChoiceCountsInWhateverOrderTheyCome()
    {
        var game = await NewGame();
        foreach (var (name, time) in new[] { ("Zoë", 20), ("Zo", 10) })
        {
            await game.Ask("user_change_profile", ("new_profile", $$"""{"fullname":"{{name}}"}"""), ("chosen_at", time));
        }
        Assert.Equal("Zoë", (await game.LogIn()).String("fullname"));
    }

    [Theory]
    [InlineData("short")]
    [InlineData("Linux5d2e9c1a-7c0f-4b7e-9a53-0c1d2e3f4a5b\n")]
    [InlineData("' OR 1=1 --aaaaaaaaaaaaaaaaaaaaaaaaaaaaaa")]
    public async Task ADeviceIdThatCouldBeGuessedIsRefused(string device)
    {
        await using var game = new Game(Server.Address) { Device = device };
        var reply = await game.LogIn();
        Assert.Equal(("6", 1), (reply.Status, reply.Number("need_create_new_device")));
    }

    [Fact]
    public void AnAddressOfTheNetworkMakesTenAccountsAnHour()
    {
        using var world = new World(Options with { Limits = true });
        Assert.Equal(10, Enumerable.Range(0, 12).Count(_ => Record.Exception(() => world.Take(turn =>
        {
            Time.Advance(TimeSpan.FromMinutes(4));
            turn.Visitor = "192.168.1.5";
            return Operation.All["user_login_by_device_id"].Work(turn, new Form(static field => field == "device_id" ? $"Linux{Guid.NewGuid()}" : null));
        })) is not TooManyRequests));
    }
}
