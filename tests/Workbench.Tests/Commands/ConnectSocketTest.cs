using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Http;
using Zestova.Tests;
using Zestova.Workbench.Commands;

namespace Zestova.Workbench.Tests.Commands;

public sealed class ConnectSocketTest
{
    [Fact]
    public void AllThatHappensToTheConnectionIsLogged()
    {
        using var server = new WebServer(Serve);
        var (before, lines) = (Log.Output, new BlockingCollection<string>());
        Log.Output = lines.Add;
        var client = new ConnectSocket();
        try
        {
            client.ConnectToChat(new Uri(server.Address));
            Hears("Connected");
            client.SendChatMessage();
            Hears("OnChatMessage : hello!!!");
            client.SendTimerMessage();
            Hears("Disconnected", "Reconnecting", "ReconnectAttempt", "Connected", "Reconnected");
        }
        finally
        {
            client.Close();
            Log.Output = before;
        }

        // The library tells of things that happen together in any order.
        void Hears(params string[] expected)
        {
            var missing = expected.ToList();
            while (missing.Count > 0)
            {
                Assert.True(lines.TryTake(out var heard, TimeSpan.FromSeconds(20)), string.Join(", ", missing));
                missing.Remove(heard);
            }
        }
    }

    /// <summary>Repeats what is said in the chat, and breaks off at a timer.</summary>
    private static async Task Serve(HttpContext context)
    {
        // Real servers have their chat nowhere else.
        if (context.Request.Path != "/socket.io/") return;
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        await Send("""0{"sid":"a","upgrades":[],"pingInterval":25000,"pingTimeout":20000}""");
        var buffer = new byte[1000];
        while (socket.State == WebSocketState.Open)
        {
            var frame = Encoding.UTF8.GetString(buffer, 0, (await socket.ReceiveAsync(buffer, context.RequestAborted)).Count);
            if (frame == "40") await Send("""40{"sid":"b"}""");
            if (frame.Contains("hello!!!", StringComparison.Ordinal)) await Send(frame);
            if (frame.Contains("12321312", StringComparison.Ordinal)) context.Abort();
        }

        Task Send(string text) => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, context.RequestAborted);
    }
}
