namespace Zestova.GameServer.Tests.Players;

public class MailTest : ServerTest
{
    [Fact]
    public async Task AGiftIsClaimedOnce()
    {
        var game = await NewGame();
        var mail = Assert.Single((await game.Ask("email_user_get_list")).Data.EnumerateArray());
        Assert.Equal("""[{"type":15,"quantity":10}]""", mail.GetProperty("gift").GetString());

        // Two at the same moment, and the winner's answer once more.
        var id = mail.GetProperty("id").GetInt32();
        var (one, two) = (Guid.NewGuid(), Guid.NewGuid());
        var both = await Task.WhenAll(Claim(game, id, one), Claim(game, id, two));
        Assert.Equal(["0", "1"], both.Order());
        Assert.Equal((both[0], both[1]), (await Claim(game, id, one), await Claim(game, id, two)));
        Assert.Empty((await game.Ask("email_user_get_list")).Data.EnumerateArray());
    }

    /// <summary>A game that has lost the answer asks again, and gets it.</summary>
    [Fact]
    public async Task AFriendsLifeIsTakenOnce()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        await ann.SignIn("local-00000a01", "a");
        await bo.SignIn("local-00000b01", "b");
        await ann.Ask("social_request_send", ("type", "send_lives"), ("to", """["local-00000b01"]"""));
        var id = (await bo.Ask("social_request_get_list")).Data[0].GetProperty("id").GetString()!;
        var once = Guid.NewGuid();
        Assert.Equal(("0", "0", "4"), (await Take(once), await Take(once), await Take(Guid.NewGuid())));

        async Task<string> Take(Guid act) => (await bo.Ask("social_request_delete", ("request_id", id), ("once_id", act))).Status;
    }

    [Fact]
    public async Task MailBelongsToItsReaderAndEnds()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        var id = (await ann.Ask("email_user_get_list")).Data[0].GetProperty("id").GetInt32();
        Assert.Equal(("4", "4"), (await Claim(bo, id), (await bo.Ask("email_user_read", ("email_id", id))).Status));
        Assert.Equal("0", (await ann.Ask("email_user_read", ("email_id", id))).Status);
        Assert.Equal(1, (await ann.Ask("email_user_get_list")).Data[0].GetProperty("is_read").GetInt32());
        Jump(TimeSpan.FromDays(30));
        Assert.Empty((await ann.Ask("email_user_get_list")).Data.EnumerateArray());
        Assert.Equal("1", await Claim(ann, id));
    }

    private static async Task<string> Claim(Game game, int mail, Guid? once = null) =>
        (await game.Ask("email_user_claim_gift", ("email_id", mail), ("once_id", once ?? Guid.NewGuid()))).Status;
}
