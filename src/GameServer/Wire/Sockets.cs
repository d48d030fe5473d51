using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Zestova.GameServer.Wire;

/// <summary>
/// The games that are connected: Socket.IO 4 over a WebSocket, as much of it as the game speaks. A frame begins with its kind:
/// 2 and 3 ask and answer whether somebody is there, 40 connects, 41 leaves, 42 carries an event's name and its data.
/// </summary>
internal sealed class Sockets
{
    /// <summary>In ten seconds so many events of a game are answered, and after so many frames it is dropped.</summary>
    public const int MostEvents = 30, MostFrames = 100;

    private const int MostConnections = 200, MostOfOnePlayer = 4;

    private readonly World world;
    private readonly Limit quick, flood;
    private readonly List<Connection> connections = [];
    private bool isStopping;

    public Sockets(World world)
    {
        this.world = world;
        var (span, free) = (TimeSpan.FromSeconds(10), !world.Options.Limits);
        quick = new Limit(free ? int.MaxValue : MostEvents, span, world.Options.Time);
        flood = new Limit(free ? int.MaxValue : MostFrames, span, world.Options.Time);
        (world.Tell, world.SendAway) = (Tell, SendAway);
    }

    /// <summary>Players who have announced themselves.</summary>
    public List<int> Players
    {
        get
        {
            lock (connections) return [.. connections.Select(static connection => connection.Player).Where(static player => player != 0).Distinct()];
        }
    }

    public async Task Serve(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var sender = Sender.Of(context);
        lock (connections)
        {
            if (connections.Count >= MostConnections && WhoMakesRoom(sender) is { } other)
            {
                connections.Remove(other);
                other.Abort();
            }
            if (isStopping || connections.Count >= MostConnections)
            {
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return;
            }
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        // Not the context's own: that one can't be asked any more once the game has left.
        var connection = new Connection(socket, context.Features.GetRequiredFeature<IHttpRequestLifetimeFeature>().Abort, world.Options.Time)
        {
            Sender = sender,
        };
        lock (connections)
        {
            connections.Add(connection);
            // The server has begun to stop meanwhile, and would wait for this one.
            if (isStopping) connection.Abort();
        }
        connection.Send($$"""0{"sid":"{{connection.Id}}","upgrades":[],"pingInterval":25000,"pingTimeout":20000,"maxPayload":16384}""");
        try
        {
            await connection.Serve(frame => Read(connection, frame));
        }
        finally
        {
            lock (connections) connections.Remove(connection);
        }
    }

    /// <summary>Every few seconds.</summary>
    public void Pulse()
    {
        foreach (var connection in All()) connection.Pulse();
    }

    public void Stop()
    {
        lock (connections) isStopping = true;
        foreach (var connection in All()) connection.Abort();
    }

    // Which connection is closed for the next one: one that hasn't said who it is;
    // else one of the address that has most, if the next one's has at least two fewer.
    private Connection? WhoMakesRoom(IPAddress next)
    {
        if (connections.Find(static connection => connection.Owner == 0) is { } nameless) return nameless;
        var most = connections.GroupBy(static connection => connection.Sender).Select(static own => own.ToList()).MaxBy(static own => own.Count)!;
        return most.Count > connections.Count(connection => connection.Sender.Equals(next)) + 1 ? most[0] : null;
    }

    private List<Connection> All()
    {
        lock (connections) return [.. connections];
    }

    // The games come back and log in.
    private void SendAway()
    {
        foreach (var connection in All())
        {
            // What it has sent already may still be read.
            connection.Player = 0;
            connection.Abort();
        }
    }

    private void Tell(News news)
    {
        var to = All().FindAll(connection => connection.Player != 0 && news.Players.Contains(connection.Player));
        if (to.Count == 0) return;
        var frame = Reply.Of(news.Data).Socket(news.Name);
        foreach (var connection in to) connection.Send(frame);
    }

    private void Read(Connection connection, string frame)
    {
        if (!flood.Allows(connection.Id)) connection.Abort();
        else if (frame == "2") connection.Send("3");
        else if (frame is "40" || frame.StartsWith("40{", StringComparison.Ordinal)) connection.Send($$"""40{"sid":"{{Guid.NewGuid():N}}"}""");
        else if (frame.StartsWith("42[", StringComparison.Ordinal)) Handle(connection, frame[2..]);
        else if (frame is "41" or "1") connection.Leave();
        else if (frame != "3") connection.Abort();
    }

    // An event's data is a text that holds an object.
    private void Handle(Connection connection, string text)
    {
        if (Json.Read(text) is not { ValueKind: JsonValueKind.Array } message
            || message.GetArrayLength() < 2
            || message[0].ValueKind != JsonValueKind.String
            || message[1].ValueKind != JsonValueKind.String)
        {
            connection.Abort();
            return;
        }
        if (!quick.Allows(connection.Id)) return;
        var data = Json.Read(message[1].GetString());
        if (data.ValueKind == JsonValueKind.Undefined) return;

        var (name, form) = (message[0].GetString()!, Form.Of(data));
        if (name == "user_connect_socket") Announce(connection, form);
        else if (name == "user_disconnect_socket") connection.Player = 0;
        else if (connection.Player != 0 && Operation.Events.TryGetValue(name, out var operation)) Run(connection, operation, form);
    }

    private void Announce(Connection connection, Form form)
    {
        var began = Stopwatch.GetTimestamp();
        var player = world.Take(turn => Accounts.Player(turn, form));
        var isOwn = player != 0 && Form.Whole(form.Find("user_id") ?? "0") is { } named && (named == 0 || named == player);
        connection.Player = isOwn ? player : 0;
        var reply = Reply.Of(isOwn ? Json.Empty : new Refusal(Why.UnknownPlayer, "log in first"));
        connection.Send(reply.Socket("user_connect_socket_result"));
        world.Note("user_connect_socket", player, reply.Status, began);
        if (isOwn && All().FindAll(other => other.Owner == player) is { Count: > MostOfOnePlayer } own) own[0].Abort();
    }

    private void Run(Connection connection, Operation operation, Form form)
    {
        var began = Stopwatch.GetTimestamp();
        Reply? reply;
        try
        {
            // The answer goes out before what the team is told.
            reply = world.Take(turn =>
            {
                turn.Me = connection.Player;
                var result = operation.Work(turn, form);
                return result == Operation.NoAnswer ? null : Reply.Of(result);
            }, Answer);
        }
        catch (Exception error) when (error is not ObjectDisposedException)
        {
            if (error is not Refusal) world.Options.Log?.Invoke($"{operation.Name} failed: {error}");
            reply = Reply.Of(error as Refusal ?? new Refusal(Why.NotNow, "the server can't do it"));
            Answer(reply);
        }
        world.Note(operation.Name, connection.Player, reply?.Status ?? 0, began);

        void Answer(Reply? reply)
        {
            if (reply is not null) connection.Send(reply.Socket($"{operation.Name}_result"));
        }
    }
}
