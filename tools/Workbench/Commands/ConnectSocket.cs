using System.Net;
using Microsoft.Extensions.DependencyInjection;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Protocol.WebSocket;

namespace Zestova.Workbench.Commands;

/// <summary>Tries a chat server by hand, without the game: whatever happens to the connection is logged.</summary>
internal sealed class ConnectSocket : ICommand
{
    private SocketIO? manager;

    public string Help =>
        "ADDRESS: connects to a chat server and says what happens to the connection; "
        + "\"chat\" and \"timer\" send it a message, an empty line ends it";

    public int Run(string[] args)
    {
        if (args is not [var address]
            || !Uri.TryCreate(address.Contains("://", StringComparison.Ordinal) ? address : $"https://{address}", UriKind.Absolute, out var server))
        {
            return ICommand.Misused;
        }
        ConnectToChat(server);
        while (Console.ReadLine() is { Length: > 0 } line)
        {
            if (line == "chat") SendChatMessage();
            else if (line == "timer") SendTimerMessage();
        }
        Close();
        return 0;
    }

    public void ConnectToChat(Uri server)
    {
        // The library takes a path in the address for a Socket.IO namespace, so it gets the path apart.
        var path = server.AbsolutePath.TrimEnd('/');
        var socket = manager = new SocketIO(new Uri(server.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
        {
            Path = path.EndsWith("/socket.io", StringComparison.Ordinal) ? path : $"{path}/socket.io",
            // The game's own server speaks WebSocket alone.
            Transport = TransportProtocol.WebSocket,
        }, parts =>
        {
            // The computer's proxy for the web knows nothing of servers on this computer.
            if (server.IsLoopback) parts.AddSingleton(new WebSocketOptions { Proxy = new WebProxy() });
        });
        var (isFirst, isThere, tries) = (true, false, 0);
        var order = new Lock();
        socket.OnConnected += (_, _) =>
        {
            lock (order) isThere = true;
            Log.Write("Connected");
            if (!isFirst) Log.Write("Reconnected");
            isFirst = false;
        };
        socket.OnDisconnected += (_, _) => Lose();
        socket.OnReconnectAttempt += (_, attempt) =>
        {
            tries = attempt;
            // The library counts the first connection, too.
            if (isFirst && attempt == 1) return;
            Lose();
            Log.Write("Reconnecting");
            Log.Write("ReconnectAttempt");
        };
        socket.OnReconnectError += (_, error) =>
        {
            Log.Write($"Internal error! {error.GetBaseException().Message}");
            if (tries == socket.Options.ReconnectionAttempts) Log.Write("ReconnectFailed");
        };
        socket.OnError += static (_, error) => Log.Write($"server error! {error}");
        socket.On("chat message", static message =>
        {
            try
            {
                Log.Write($"OnChatMessage : {message.GetValue<object>(0)}");
            }
            catch (Exception error)
            {
                Log.Write($"Exception in an event handler! {error.Message}");
            }
            return Task.CompletedTask;
        });
        // What fails here was logged above.
        _ = socket.ConnectAsync().ContinueWith(static task => task.Exception, TaskScheduler.Default);

        // The library may begin to connect again before it says that the connection is gone.
        void Lose()
        {
            lock (order)
            {
                if (isThere) Log.Write("Disconnected");
                isThere = false;
            }
        }
    }

    public void SendChatMessage() => Send("chat message", "hello!!!");

    public void SendTimerMessage() => Send("timer", "12321312");

    public void Close()
    {
        if (manager is null) return;
        HoldUp.Until(manager.DisconnectAsync(), TimeSpan.FromSeconds(2));
        manager.Dispose();
    }

    private void Send(string name, string text)
    {
        if (manager is { Connected: true }) HoldUp.Until(manager.EmitAsync(name, [text]));
        else Log.Write("Not connected");
    }
}
