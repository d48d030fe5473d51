using System.Net;
using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

public sealed class PlayTogetherTest : ServedTest
{
    /// <summary>
    /// Columns: where he is, "" for his own server; what he types, "" for nothing and "there" for a server that somebody has started
    /// for friends, perhaps on this computer; whether the game goes there.
    /// </summary>
    [Theory]
    [InlineData("kitchen.example.com", "there", true)]
    [InlineData("", "there", true)]
    [InlineData("kitchen.example.com", "", true)]
    [InlineData("kitchen.example.com", "127.0.0.1:1", false)]
    [InlineData("kitchen.example.com", "my friend", false)]
    public async Task TheWayToAFriendIsTriedFirst(string here, string typed, bool isThere)
    {
        if (typed == "there") typed = $"{server.Address.Host}:{server.Address.Port}";
        DataUtils.SetString("GameServer", here);
        GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/apix/";
        PlayTogether.Open();
        Step(1);
        var popup = App.Stage.Root.FindFirst<PlayTogether>()!;
        popup.Node.FindFirst<TextField>()!.Text = typed;
        Tap(popup.Node.FindFirst<TextButton>(), 0.1f);
        await WaitUntil(() => popup.Node.FindFirst<TextButton>()!.IsEnabled);
        Assert.Equal((isThere ? typed : here, !isThere), (DataUtils.GetString("GameServer"), App.Stage.Root.FindFirst<TipText>() is not null));
    }

    /// <summary>It stands right above the field. A game that goes there starts no server, and his friends would lose theirs, too.</summary>
    [Theory]
    [InlineData("as shown")]
    [InlineData("localhost")]
    [InlineData("computer")]
    public async Task WhoeverEntersHisOwnAddressStaysAtHome(string name)
    {
        (LocalServer.IsOpen, GameSetting.SERVER_API_BASE_URL) = (true, $"{server.Address}apix/");
        PlayTogether.Open();
        Step(1);
        var popup = App.Stage.Root.FindFirst<PlayTogether>()!;
        popup.Node.FindFirst<TextField>()!.Text = name == "as shown"
            ? LocalServer.Meeting!
            : $"{(name == "computer" ? Environment.MachineName : name)}:{server.Address.Port}";
        popup.Node.FindFirst<TextButton>()!.Tap();
        await WaitUntil(() => popup.IsClosing);
        Assert.Equal("", DataUtils.GetString("GameServer"));
    }

    /// <summary>
    /// Whoever starts a server for friends and then his game beside it reads in the game where they find him,
    /// whatever the game itself was started with.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task AServerThatTheGameFindsSaysWhetherFriendsCanCome(bool isOpen)
    {
        var records = Directory.CreateDirectory(Path.Combine(Folder, "server")).FullName;
        // An open one that was killed has left this.
        File.WriteAllText(Path.Combine(records, "open.txt"), "");
        await using var found = await Begin(isOpen);
        Restart(Folder);
        LocalServer.IsOpen = !isOpen;
        var asked = new List<bool>();
        OwnServer? own = null;
        LocalServer.Start = async (folder, _, isInviting) =>
        {
            asked.Add(isInviting);
            own = await OwnServer.Start(Options with { Folder = folder });
            return (own.Address, () => own.IsOpen, own);
        };
        Services.Add(new LocalServer());
        Services.Add(new SkeletonIRVExample());
        await WaitUntil(SkeletonIRVExample.isNetVerified);
        Assert.Equal(Meeting(isOpen), LocalServer.Meeting);

        // He starts it anew, because he has changed his mind.
        await found.DisposeAsync();
        await using var other = await Begin(!isOpen, found.Address.Port);
        await WaitUntil(() => LocalServer.Meeting == Meeting(!isOpen));

        // The game's own server follows it, and is only open if the player wants it so.
        await other.DisposeAsync();
        await WaitUntil(() => asked.Count > 1, 1);
        Assert.Equal(!isOpen, asked[1]);
        // Its records lie in the test's folder, and Windows deletes no open file.
        await WaitUntil(() => own is { World: not null });
        await own!.DisposeAsync();

        Task<OwnServer> Begin(bool isOpen, int port = 0) => OwnServer.Start(Options with
        {
            Folder = records,
            Port = port,
            Listen = isOpen ? IPAddress.Any : IPAddress.Loopback,
        });

        string? Meeting(bool isOpen) => isOpen ? $"{Device.NetworkAddress}:{found.Address.Port}" : null;
    }

    /// <summary>The player ends it just after he has started his game beside it.</summary>
    [Fact]
    public async Task AServerThatEndsBeforeTheGameHasReachedItIsFollowedByTheGamesOwn()
    {
        await using var found = await OwnServer.Start(Options with { Folder = Path.Combine(Folder, "server") });
        Restart(Folder);
        var asked = 0;
        LocalServer.Start = async (folder, _, _) =>
        {
            var server = await OwnServer.Start(Options with { Folder = folder });
            if (++asked == 1) await found.DisposeAsync();
            return (server.Address, () => server.IsOpen, server);
        };
        Services.Add(new LocalServer());
        Services.Add(new SkeletonIRVExample());
        await WaitUntil(SkeletonIRVExample.isNetVerified, 0.5f);
    }

    /// <summary>His friend's game runs and hasn't let him in yet, or it is closed.</summary>
    [Theory]
    [InlineData(ReachabilityStatus.NetVerified, false)]
    [InlineData(ReachabilityStatus.Error, true)]
    public void OnlyAGameThatIsClosedIsCalledMissing(ReachabilityStatus found, bool isMissing)
    {
        DataUtils.SetString("GameServer", "kitchen.example.com");
        InternetReachabilityVerifier.Instance.Look = () => Task.FromResult(new Reachability(found, HasNetwork: true));
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(40);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIMapHandle.OnShowUISocial();
        Assert.Equal(isMissing, App.Stage.Root.FindFirst<UIWarningHandle>()!.Text.Contains("kitchen.example.com", StringComparison.Ordinal));
        APIServerManager.SendPostAPI(new APITeamMe(), retry: true);
        Step(1);
        Assert.Equal(
            isMissing,
            UINoInternetHandle.Instance!.Node.FindAll<Label>().Any(static label => label.Text.Contains("kitchen.example.com", StringComparison.Ordinal)));
    }
}
