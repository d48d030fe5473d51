using System.Net.WebSockets;
using System.Text;

namespace Zestova.GameServer.Tests.Wire;

public class SocketTest : ServerTest
{
    public static readonly TheoryData<string, bool> Frames = new()
    {
        { "hello", true },
        { "40/x,", true },
        { "42{}", true },
        { "42[\"team_chat_send_message\"]", true },
        { "42[\"team_chat_send_message\",{\"msg\":\"an object\"}]", true },
        { "42[\"user_connect_socket\",\"\\ud800\"]", false },
        { new string('4', 17 * 1024), true },
        { "42[\"nothing\",\"{}\"]", false },
        { "42[\"team_chat_send_message\",\"no JSON\"]", false },
        // Nobody has announced himself here.
        { "42[\"team_chat_send_message\",\"{\\\"msg\\\":\\\"Hi\\\"}\"]", false },
        { "42[\"user_connect_socket\",\"[1]\"]", false },
    };

    [Theory, MemberData(nameof(Frames))]
    public async Task AFrameThatNoGameSendsEndsTheConnectionOrNothing(string frame, bool ends)
    {
        var game = await NewGame();
        await game.Found("Soup Stars");
        await game.Connect();
        using var socket = await Connect();
        await Send(socket, frame);
        Assert.Equal(ends, await IsDropped(socket));
        Assert.True(await game.HearsNothing("team_chat_send_message_result"));
    }

    [Fact]
    public async Task SilentAndNamelessConnectionsAreDropped()
    {
        var game = await (await NewGame()).Connect();
        using var nameless = await Connect();
        Assert.False(await IsDropped(nameless));
        Time.Advance(TimeSpan.FromSeconds(10));
        Assert.True(await IsDropped(nameless));

        // Whoever has announced himself may be silent for less than a minute.
        using var silent = await Connect();
        await Announce(silent, game);
        Assert.False(await IsDropped(silent));
        await Pass(TimeSpan.FromMinutes(1), game);
        // A game that hears nothing for a minute connects anew: each is pinged, also one that writes all the time.
        var isPinged = false;
        game.Socket!.OnPing += (_, _) => isPinged = true;
        await Pass(TimeSpan.FromMinutes(1), game);
        Assert.True(game.Socket.Connected && isPinged);
        Assert.True(await IsDropped(silent));
    }

    /// <summary>The game is logging in as somebody else, or the server has another number for its player.</summary>
    [Theory]
    [InlineData("user_disconnect_socket", 0)]
    [InlineData("user_connect_socket", 5)]
    public async Task WhoIsNotThePlayerAnyMoreHearsNothingOfHisTeam(string name, int player)
    {
        using var socket = await Connect();
        var game = await NewGame();
        await game.Found("Soup Stars");
        await game.Connect();
        await Announce(socket, game);
        Assert.Equal(1, await Answers(socket));
        await game.Tell("team_chat_send_message", new { msg = "Hi all" });
        Assert.Equal(1, await Answers(socket));
        await Send(socket, $$"""42["{{name}}","{\"device_id\":\"{{game.Device}}\",\"user_id\":{{player}}}"]""");
        await Answers(socket);
        await game.Tell("team_chat_send_message", new { msg = "Gone?" });
        Assert.Equal(0, await Answers(socket));
    }

    /// <summary>The server may not have noticed yet that the former ones are lost.</summary>
    [Fact]
    public async Task AGameThatHasComeBackOftenKeepsItsNewestConnection()
    {
        var game = await NewGame();
        var sockets = new List<ClientWebSocket>();
        for (var i = 0; i < 5; i++)
        {
            sockets.Add(await Connect());
            await Announce(sockets[^1], game);
            Assert.False(await IsDropped(sockets[^1]));
        }
        Assert.True(await IsDropped(sockets[0]));
        foreach (var socket in sockets) socket.Dispose();
    }

    [Fact]
    public async Task AGameThatWritesWithoutEndIsDropped()
    {
        var server = await Start(Options with { Limits = true });
        var game = await NewGame(server);
        using var socket = await Connect(server: server);
        Assert.Equal(Sockets.MostEvents, await Write(Sockets.MostEvents + 1));
        Time.Advance(TimeSpan.FromSeconds(9));
        Assert.Equal(0, await Write(1));
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(Sockets.MostEvents, await Write(Sockets.MostFrames - 1));
        Assert.Null(await Answers(socket));

        async Task<int?> Write(int events)
        {
            for (var i = 0; i < events; i++) await Announce(socket, game);
            return await Answers(socket);
        }
    }

    [Fact]
    public async Task WhoHasLeftTakesNoPlace()
    {
        var game = await NewGame();
        for (var i = 0; i < 201; i++)
        {
            await game.Connect();
            await game.Leave();
        }
    }

    /// <summary>Former versions of the game connect again if they are dropped instead.</summary>
    [Fact]
    public async Task AGoodbyeIsAnswered()
    {
        using var socket = await Connect();
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, patience.Token);
        Assert.Equal(WebSocketState.Closed, socket.State);
    }

    [Theory]
    [InlineData("without a name")]
    [InlineData("with fifty accounts")]
    public async Task OneStrangerKeepsNobodyOut(string how)
    {
        var account = await NewGame();
        var sockets = new List<ClientWebSocket> { await Connect("1.2.3.5") };
        await Announce();
        for (var i = 0; i < 199; i++)
        {
            sockets.Add(await Connect("1.2.3.4"));
            if (how == "without a name") continue;
            // Each may have four.
            if (i % 4 == 0) account = await NewGame();
            await Announce();
        }
        await (await NewGame()).Connect();
        // Nor does a player who was there before make room.
        Assert.False(await IsDropped(sockets[0]));
        foreach (var socket in sockets) socket.Dispose();

        async Task Announce()
        {
            await SocketTest.Announce(sockets[^1], account);
            Assert.False(await IsDropped(sockets[^1]));
        }
    }

    [Fact]
    public async Task AGameComesBackToTheNextServer()
    {
        var game = await NewGame();
        await game.Connect();
        var port = Server.Address.Port;
        await Server.DisposeAsync();
        for (var waited = 0; game.Socket!.Connected && waited < 300; waited++) await Task.Delay(50, TestContext.Current.CancellationToken);
        Assert.False(game.Socket.Connected);

        var next = await Start(Options with { Port = port });
        Assert.Equal(3, (await game.Hear("user_connect_socket_result")).GetProperty("status").GetInt32());
        await game.LogIn();
        Assert.Equal(0, (await game.Tell("user_connect_socket", new { user_id = game.Id, device_id = game.Device })).GetProperty("status").GetInt32());
        // Each handler hears it once.
        await game.Found("Soup Stars");
        Assert.Equal(0, (await game.Tell("team_chat_send_message", new { msg = "Back" })).GetProperty("status").GetInt32());
        Assert.True(await game.HearsNothing("team_chat_send_message_result"));
        Assert.Equal(port, next.Address.Port);
    }

    [Fact]
    public async Task AGameThatNeverReadsIsDroppedAndDelaysNobody()
    {
        var (ann, bo) = (await NewGame(), await NewGame());
        var team = await ann.Found("Soup Stars");
        await ann.Connect();
        await bo.Ask("team_join", ("team_id", team));
        using var deaf = await Connect();
        await Send(deaf, $$"""42["user_connect_socket","{\"user_id\":{{bo.Id}},\"device_id\":\"{{bo.Device}}\"}"]""");
        for (var i = 0; i < 50; i++) await ann.Tell("team_chat_send_message", new { msg = new string('x', 299) });
        // A game that reads may get as much as it likes.
        var isLost = false;
        ann.Socket!.OnDisconnected += (_, _) => isLost = true;
        for (var read = 0; read < 2_000_000 && !isLost;) read += (await ann.Tell("team_get_current_message", new { })).GetRawText().Length;
        Assert.False(isLost);
        try
        {
            for (var i = 0; i < 100_000; i++) await Send(deaf, """42["team_get_current_message","{}"]""");
            Assert.Fail("still connected");
        }
        catch (Exception error) when (error is WebSocketException or IOException)
        {
            // Its line was full.
        }
        await ann.Tell("team_chat_send_message", new { msg = "Still here" });
    }

    [Theory]
    [InlineData(256, 100)]
    [InlineData(16, 64 * 1024)]
    public void NoMoreThanThisWaitsForOneGame(int frames, int size)
    {
        var isDropped = false;
        var connection = new Connection(null!, () => isDropped = true, Time);
        for (var i = 0; i < frames; i++) connection.Send(new byte[size]);
        Assert.False(isDropped);
        connection.Send("one more");
        Assert.True(isDropped);
    }

    private async Task<ClientWebSocket> Connect(string sender = "", Server? server = null)
    {
        var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("X-Forwarded-For", sender);
        await socket.ConnectAsync(
            new UriBuilder((server ?? Server).Address) { Scheme = "ws", Path = "socket.io/", Query = "EIO=4&transport=websocket" }.Uri,
            TestContext.Current.CancellationToken);
        await Send(socket, "40");
        return socket;
    }

    private static async Task Send(ClientWebSocket socket, string frame) =>
        await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, TestContext.Current.CancellationToken);

    private static Task Announce(ClientWebSocket socket, Game game) => Send(socket, $$"""42["user_connect_socket","{\"device_id\":\"{{game.Device}}\"}"]""");

    private static async Task<bool> IsDropped(ClientWebSocket socket) => await Answers(socket) is null;

    /// <summary>Asks whether somebody is there, and counts the events until the answer; null at the end of the connection.</summary>
    private static async Task<int?> Answers(ClientWebSocket socket)
    {
        var (buffer, events) = (new byte[64 * 1024], 0);
        try
        {
            await Send(socket, "2");
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(), TestContext.Current.CancellationToken);
                var frame = Encoding.UTF8.GetString(buffer, 0, part.Count);
                if (frame == "3") return events;
                if (frame.StartsWith("42", StringComparison.Ordinal)) events++;
            }
        }
        catch (Exception error) when (error is WebSocketException or IOException)
        {
            return null;
        }
    }
}
