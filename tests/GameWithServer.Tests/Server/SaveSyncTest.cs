using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>The save goes to the server and comes back: whichever has come further counts.</summary>
public sealed class SaveSyncTest : AccountTest
{
    /// <summary>The game was left open here, while the player has played on elsewhere.</summary>
    [Fact]
    public async Task AGameThatWasLeftOpenTakesTheNewerSave()
    {
        await Play("Ann");
        await Settle();
        var gems = GameConstan.GetGem();
        await WinElsewhere(50);

        Time.Advance(TimeSpan.FromHours(2));
        AddGems(1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 50, 1);
    }

    [Fact]
    public async Task AnOlderCopyOfTheServersRecordsTakesNothingBack()
    {
        await Play("Ann");
        await Settle();
        await server.DisposeAsync();
        var records = Path.Combine(Options.Folder!, "world.db");
        var copy = await File.ReadAllBytesAsync(records, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await Settle();

        await server.DisposeAsync();
        foreach (var file in Directory.GetFiles(Options.Folder!)) File.Delete(file);
        await File.WriteAllBytesAsync(records, copy, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        await Settle();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>The player has played on there from another computer, and this one comes back from its own server with less.</summary>
    [Fact]
    public async Task WhoComesBackFromHomeTakesNothingFromWhatOthersHavePlayedOn()
    {
        await BeginAway();
        await Play("Ann");
        await GoTo(away);
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await GoTo(home);

        server = away;
        await Play("Ben");
        await SignIn(code);
        await Win();
        await SignOut();
        await GoTo(away);
        Assert.Equal(gems + 50, GameConstan.GetGem());
        await home.DisposeAsync();
    }
}
