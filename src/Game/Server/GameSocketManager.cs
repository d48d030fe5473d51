using System.Collections.Concurrent;
using System.Net;
using System.Text.Json.Nodes;
using Microsoft.Extensions.DependencyInjection;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Protocol.WebSocket;

namespace Zestova.Game.Server;

/// <summary>
/// The connection to the chat server: none → connecting → connected → open, when the server has heard who plays here. Each login begins it anew,
/// so does a break or a minute's silence, and signing out ends it. Social screens need three things:
/// <see cref="IsOpen"/>; the calls that say something (<see cref="SendChatMsg"/>, <see cref="SendRequestHearts"/>, <see cref="AcceptRequestHeart"/> …),
/// which never wait and do nothing without a connection; and <see cref="EventManager"/>, where all answers arrive on the main thread.
/// </summary>
public sealed partial class GameSocketManager : SingletonPersistent<GameSocketManager>, IUpdate
{
    /// <summary>After so many silent seconds the connection is built anew. The server pings every 25; the library doesn't notice when it stops.</summary>
    private const double LongestSilence = 60;

    /// <summary>Seconds between a lost connection and the next try.</summary>
    private const double Pause = 2;

    // What the library reports on its own threads waits here for the main thread.
    private readonly ConcurrentQueue<Action> arrived = [];
    private SocketIO? socialSocket;
    private Task connecting = Task.CompletedTask;
    private double renewAt;
    private bool isAnnounced;

    /// <summary>Whether the player can talk to the team now: connected, and the server knows who he is.</summary>
    public bool IsOpen => isAnnounced && socialSocket is { Connected: true };

    /// <summary>How often the connection was opened. When this number has grown, an open chat lacks what was said in between.</summary>
    public int TimesOpened { get; private set; }

    /// <summary>Whether there is a connection, or the game keeps trying.</summary>
    public bool IsBuilt => socialSocket is not null;

    void IUpdate.Update(float seconds)
    {
        while (arrived.TryDequeue(out var call)) call();
        if (socialSocket is not null && App.Clock.Real > renewAt) InitSocket();
    }

    /// <summary>Builds the connection anew.</summary>
    public void InitSocket()
    {
        Leave();
        if (!Uri.TryCreate(APIConstants.API_SOCKET_URL, UriKind.Absolute, out var address)) return;
        renewAt = App.Clock.Real + LongestSilence;
        // The library takes a path in the address for a Socket.IO namespace, so it gets the path apart.
        // Its own reconnecting gets stuck when a connection breaks too early: Update does that instead.
        var socket = new SocketIO(new Uri(address.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
        {
            Path = address.AbsolutePath.TrimEnd('/'),
            Transport = TransportProtocol.WebSocket, AutoUpgrade = false, Reconnection = false, ConnectionTimeout = TimeSpan.FromSeconds(5),
        }, parts =>
        {
            parts.AddScoped<IWebSocketClient, ChatSocket>();
            // No proxy hears what is said on this computer; elsewhere the computer's settings hold.
            if (address.IsLoopback) parts.AddSingleton(new WebSocketOptions { Proxy = new WebProxy() });
        });
        socialSocket = socket;
        socket.OnConnected += (_, _) => Arrive(OnConnectSocket);
        socket.OnDisconnected += (_, _) => Arrive(Lost);
        socket.OnPing += (_, _) => Arrive(static () => { });
        foreach (var (name, handler) in Handlers)
        {
            socket.On(name, message =>
            {
                var result = GameSocketResultBase._Parse(message.RawText);
                Arrive(() => handler(result));
                return Task.CompletedTask;
            });
        }
        // ConnectAsync takes as long as it takes to connect: the game goes on meanwhile.
        connecting = Task.Run(async () =>
        {
            try
            {
                await socket.ConnectAsync();
            }
            catch (Exception error)
            {
                Log.Once($"The chat server can't be reached: {error.Message}");
                Arrive(Lost);
            }
        });

        void Arrive(Action call) => arrived.Enqueue(() =>
        {
            if (socket != socialSocket) return;
            renewAt = App.Clock.Real + LongestSilence;
            call();
        });

        void Lost() => (isAnnounced, renewAt) = (false, App.Clock.Real + Pause);
    }

    /// <summary>Whoever was about to become another player stays who he was: he hears his team again.</summary>
    internal void Stay()
    {
        if (!isAnnounced) OnConnectSocket();
    }

    /// <summary>The player's team has changed: joins its chat, and leaves that of the former one.</summary>
    public void NeedJoinOrLeaveTopic()
    {
        var (team, former) = (SocialDataManager.Instance?.teamData, SocialDataManager.Instance?.prevTeamData);
        if (team is { join_status: 0 }) EmitSocket("team_join_topic", ("team_id", team.id));
        if (former is { join_status: 0 } && former.id != team?.id) EmitSocket("team_leave_topic", ("team_id", former.id));
    }

    protected override void Created()
    {
        base.Created();
        if (Instance != this) return;
        EventManager.onBeforeLoginEvent += DisconnectSocket;
        EventManager.onBeforeChooseDataEvent += DisconnectSocket;
        EventManager.onAfterChooseDataEvent += InitSocket;
        EventManager.onLogoutEvent += Leave;
        EventManager.onAfterLoginEvent += OnAfterLoginEvent;
        EventManager.onTeamDataEvent += OnTeamDataEvent;
        Afterwards(() =>
        {
            EventManager.onBeforeLoginEvent -= DisconnectSocket;
            EventManager.onBeforeChooseDataEvent -= DisconnectSocket;
            EventManager.onAfterChooseDataEvent -= InitSocket;
            EventManager.onLogoutEvent -= Leave;
            EventManager.onAfterLoginEvent -= OnAfterLoginEvent;
            EventManager.onTeamDataEvent -= OnTeamDataEvent;
            Leave();
        });
    }

    private void OnAfterLoginEvent(bool result, bool loginCloud) => InitSocket();

    private void OnTeamDataEvent(TeamData? oldData, TeamData? newData) => NeedJoinOrLeaveTopic();

    // Ends the news for the player so far. While his team isn't known this may be left out: the connection is built anew right after.
    private void DisconnectSocket()
    {
        if (SocialDataManager.Instance?.teamData is null) return;
        EmitSocket("user_disconnect_socket", [.. Player]);
        isAnnounced = false;
    }

    private void Leave()
    {
        isAnnounced = false;
        if (socialSocket is not { } socket) return;
        socialSocket = null;
        var coming = connecting;
        _ = Task.Run(async () =>
        {
            // Closed before it is complete, a connection would be made all the same, and stay.
            await coming;
            await socket.DisconnectAsync();
            socket.Dispose();
        });
    }

    private void EmitSocket(string name, params (string Name, JsonNode? Value)[] fields)
    {
        if (socialSocket is not { Connected: true } socket) return;
        var text = new JsonObject(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value))).ToJsonString();
        _ = Task.Run(async () =>
        {
            try
            {
                await socket.EmitAsync(name, [text]);
            }
            catch (Exception error) when (error is InvalidOperationException or System.Net.WebSockets.WebSocketException or IOException)
            {
                // The connection has broken in this very moment. Screens ask again when it is back.
                Log.Once($"{name} didn't reach the chat server: {error.Message}");
            }
        });
    }
}
