using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Http;
using Zestova.Tests;

namespace Zestova.Game.Tests.Server;

/// <summary>The chat connection with a server that says what the test wants, and nothing by itself.</summary>
public sealed class GameSocketManagerTest : GameTest
{
    private const string Row = """{"msg":"Social/help_done","user_id":12,"request_id":9121,"request_type":0,"accepted_users":"[\"12\",40]"}""";

    // In a folder of a web server, and nowhere else.
    private const string Place = "/zestova/socket.io/";

    private readonly WebServer server;
    private readonly ConcurrentQueue<string> fromGame = [];
    private WebSocket? socket;
    private int connections, open, broken, pause;

    public GameSocketManagerTest()
    {
        server = new WebServer(Talk);
        Step();
        APIConstants.API_SOCKET_URL = server.Address + Place;
        Services.Add(new SocialDataManager());
        Services.Add(new GameSocketManager()).InitSocket();
    }

    public override void Dispose()
    {
        base.Dispose();
        Fresh.Start();
        server.Dispose();
    }

    [Fact]
    public async Task AConnectionThatHasGoneSilentIsBuiltAnew()
    {
        await Connect();
        var heard = 0;
        EventManager.onTeamEditEvent += () => heard++;
        for (var news = 1; news <= 2; news++)
        {
            Step(40);
            Assert.Equal((true, 1), (GameSocketManager.Instance!.IsOpen, GameSocketManager.Instance.TimesOpened));
            await Say("""42["team_edit_result",{"status":0,"data":{}}]""");
            // In the next frame, and never beside one.
            await Task.Delay(50, TestContext.Current.CancellationToken);
            Assert.Equal(news - 1, heard);
            await WaitUntil(() => heard == news, 1 / 60f);
        }
        Step(61);
        await WaitUntil(() => connections == 2);
    }

    /// <summary>The server may be anybody's. Each of these filled the game's memory.</summary>
    [Theory]
    [InlineData("", WebSocketMessageType.Text, false, 1 << 20)]
    [InlineData("", WebSocketMessageType.Text, true, 1 << 20)]
    // A message that waits for a hundred thousand others, however short they are.
    [InlineData("""45100000-["team_edit_result",{"_placeholder":true,"num":0}]""", WebSocketMessageType.Binary, true, 0)]
    public async Task AChatWithoutEndBreaksTheConnection(string first, WebSocketMessageType type, bool isWhole, int length)
    {
        await Connect();
        var (game, part) = (socket!, Encoding.UTF8.GetBytes("""42["team_edit_result",{}]""".PadRight(length)));
        if (first.Length > 0) await Say(first);
        _ = Task.Run(
            async () =>
            {
                for (var sent = 0; sent < 100; sent++) await game.SendAsync(part, type, isWhole, default);
            },
            TestContext.Current.CancellationToken);
        // Sooner than a silent one.
        await WaitUntil(() => connections == 2, 1 / 60f);
    }

    [Fact]
    public async Task AConnectionThatBreaksBeforeItIsCompleteIsBuiltAnew()
    {
        await Connect();
        broken = connections + 1;
        GameSocketManager.Instance!.InitSocket();
        await WaitUntil(() => connections == broken);
        Step(61);
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
    }

    [Fact]
    public async Task AConnectionThatIsLeftBeforeItIsCompleteDoesntStay()
    {
        pause = 20;
        for (var i = 0; i < 20; i++)
        {
            GameSocketManager.Instance!.InitSocket();
            await Task.Delay(i * 2, TestContext.Current.CancellationToken);
        }
        await Connect();
        await WaitUntil(() => open == 1);
    }

    [Fact]
    public async Task WhoeverCannotWaitForTheChatDoesNotHoldItUp()
    {
        pause = 100;
        (InternetReachabilityVerifier.HasBegun, DataLoginUtils.SyncUserId, GameSetting.IDWorldMap) = (true, 1001, 2);
        for (var taps = 0; taps < 20 && !GameSocketManager.Instance!.IsOpen; taps++)
        {
            UIMapHandle.OnShowUISocial();
            Step();
            await Task.Delay(Pause, TestContext.Current.CancellationToken);
        }
        await Connect();
        Assert.Equal(1, connections);
    }

    [Theory]
    [InlineData($$"""["team_chat_send_message_result",{"status":0,"data":{{Row}}}]""", "new 9121")]
    [InlineData($$"""["team_chat_send_message_result",{"status":"0","data":{{Row}}}]""", "")]
    [InlineData("""["team_chat_send_message_result",{"status":0,"data":{}}]""", "")]
    [InlineData("""["team_chat_send_message_result",{"status":0,"data":[1,2]}]""", "")]
    [InlineData($$"""["team_has_request_change_result",{"status":1,"data":{{Row}}}]""", "new 9121")]
    [InlineData($$"""["team_accept_request_heart_result",{"status":1,"data":{{Row}}}]""", "refused Social/help_done 12,40")]
    [InlineData($$"""["team_accept_request_boost_result",{"status":0,"data":{{Row}}}]""", "done Social/help_done 12,40")]
    [InlineData("""["team_has_request_remove_result",{"status":0,"data":[9121,9122]}]""", "gone 9121,9122")]
    [InlineData("""["team_has_request_remove_result",{"status":0,"data":[]}]""", "gone ")]
    [InlineData("""["team_has_request_remove_result",{"status":0,"data":{}}]""", "")]
    [InlineData(
        """["team_user_request_time_result",{"status":0,"data":{"data":{"time_server":"2026/05/20 12:00:00","heart":"2026/05/20 16:00:00"}}}]""",
        "ask for a booster at 12, for lives at 16")]
    [InlineData(
        """["team_user_request_time_result",{"status":0,"data":{"time_server":"2026/05/20 12:00:00","boost":"2026/05/20 20:00:00"}}]""",
        "ask for a booster at 20, for lives at 12")]
    [InlineData("""["team_accept_request_join_result",{"status":0,"data":{}}]""", "let in")]
    [InlineData("""["team_reject_request_join_result",{"status":0,"data":{}}]""", "turned away")]
    [InlineData("""["email_has_new_result",{"status":0,"data":{}}]""", "a letter")]
    [InlineData($$"""["team_get_current_message_result",{"status":0,"data":[{{Row}}]}]""", "so far 9121 by Zoë")]
    public async Task WhatTheServerSaysIsHeardOrIsNoMessage(string message, string expected)
    {
        await Connect();
        var heard = "";
        EventManager.onNewMsgRecieveEvent += row => heard += $"new {row.request_id}";
        EventManager.onAcceptItemResultEvent += row =>
            heard += $"{(row.msg_error == 1 ? "refused" : "done")} {row.msg} {string.Join(',', row.ParseAcceptedUsers())}";
        EventManager.onTeamHasRemoveEvent += ids => heard += $"gone {string.Join(',', ids)}";
        EventManager.onGetRequestTimeEvent += (boost, heart, _) => heard += $"ask for a booster at {boost.Hour}, for lives at {heart.Hour}";
        EventManager.onAcceptOrRejectEvent += isIn => heard += isIn ? "let in" : "turned away";
        EventManager.onGetChatCurrentMsgEvent += rows =>
            heard += $"so far {string.Join(',', rows.Select(static row => $"{row.request_id} by {row.fullname}"))}";
        EventManager.onMailEvent += () => heard += "a letter";
        FakeServer.Answer("user_data_get_list_id", """{"12":{"fullname":"Zoë"}}""");
        FakeServer.Answer("email_user_get_list", "[]");
        var isOver = false;
        EventManager.onTeamEditEvent += () => isOver = true;
        await Say("42" + message);
        await Say("""42["team_edit_result",{"status":0,"data":{}}]""");
        await WaitUntil(() => isOver);
        // The writers' names and the letters themselves are asked for first.
        Step(0.1f);
        Assert.Equal(expected, heard);
    }

    /// <summary>Only the server knows it, so the game asks.</summary>
    [Theory]
    [InlineData("team_send_request_heart_result")]
    [InlineData("team_send_request_boost_result")]
    public async Task WhoHasAskedHisTeamHearsWhenHeMayAskAgain(string answer)
    {
        await Connect();
        await Say($$$"""42["{{{answer}}}",{"status":0,"data":{}}]""");
        await WaitUntil(() => fromGame.Any(static text => text.Contains("\"team_user_request_time\"", StringComparison.Ordinal)));
    }

    private async Task Connect()
    {
        await WaitUntil(() => socket is not null && GameSocketManager.Instance!.IsOpen, 1 / 60f);
    }

    private Task Say(string text) => Say(socket!, text);

    private static Task Say(WebSocket game, string text) => game.SendAsync(
        Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, TestContext.Current.CancellationToken);

    private async Task Talk(HttpContext context)
    {
        if (context.Request.Path != Place)
        {
            context.Response.StatusCode = 404;
            return;
        }
        using var game = await context.WebSockets.AcceptWebSocketAsync();
        socket = game;
        connections++;
        if (connections <= broken)
        {
            game.Abort();
            return;
        }
        await Say(game, """0{"sid":"f9c1","upgrades":[],"pingInterval":25000,"pingTimeout":20000,"maxPayload":16384}""");
        var buffer = new byte[4096];
        // Many come and go at the same time, each on a thread of its own.
        Interlocked.Increment(ref open);
        try
        {
            while (game.State == WebSocketState.Open)
            {
                var heard = await game.ReceiveAsync(buffer, CancellationToken.None);
                var text = Encoding.UTF8.GetString(buffer, 0, heard.Count);
                fromGame.Enqueue(text);
                if (text == "40") await Say(game, """40{"sid":"0b77"}""");
                await Task.Delay(pause);
                if (text.StartsWith("""42["user_connect_socket""", StringComparison.Ordinal))
                {
                    await Say(game, """42["user_connect_socket_result",{"status":0,"data":{},"msg":""}]""");
                }
            }
        }
        catch (WebSocketException)
        {
            // The game has left.
        }
        Interlocked.Decrement(ref open);
    }
}
