using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using SocketIOClient;
using SocketIOClient.Common;

namespace Zestova.Game.Server;

/// <summary>
/// The connection to the chat server, built after every login and again whenever it breaks. Social screens need three things:
/// <see cref="IsOpen"/>; the calls that say something (<see cref="SendChatMsg"/>, <see cref="SendRequestHearts"/>, <see cref="AcceptRequestHeart"/> …),
/// which never wait and do nothing without a connection; and <see cref="EventManager"/>, where all answers arrive on the main thread.
/// </summary>
public sealed partial class GameSocketManager : SingletonPersistent<GameSocketManager>, IUpdate
{
    /// <summary>The server pings every 25 seconds, and the library doesn't notice when it no longer does.</summary>
    private const double LongestSilence = 60;

    /// <summary>Between a lost connection and the next try.</summary>
    private const double Pause = 2;

    // The library calls back on threads of its own.
    private readonly ConcurrentQueue<Action> arrived = [];
    private SocketIO? socialSocket;
    private Task connecting = Task.CompletedTask;
    private double renewAt;
    private bool isAnnounced;

    /// <summary>Whether the team can be talked to now: connected, and the server knows who it is.</summary>
    public bool IsOpen => isAnnounced && socialSocket is { Connected: true };

    /// <summary>How often it was opened. What the team has said in between was told to nobody here.</summary>
    public int TimesOpened { get; private set; }

    /// <summary>It connects by itself, again and again: from the first login on, until the player signs out.</summary>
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
        // A path in the address itself would be taken for something else. The library's own way back gets stuck when a connection breaks before it is complete.
        var socket = new SocketIO(new Uri(address.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
        {
            Path = address.AbsolutePath.TrimEnd('/'),
            Transport = TransportProtocol.WebSocket, AutoUpgrade = false, Reconnection = false, ConnectionTimeout = TimeSpan.FromSeconds(5),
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
        // It only returns once it is connected.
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

    /// <summary>Makes the team's chat the one that this player hears.</summary>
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

    // The player's own team is not known before the first answer: nobody was announced.
    private void DisconnectSocket()
    {
        if (SocialDataManager.Instance?.teamData is not null) EmitSocket("user_disconnect_socket", [.. Player]);
    }

    private void Leave()
    {
        isAnnounced = false;
        if (socialSocket is not { } socket) return;
        socialSocket = null;
        var coming = connecting;
        _ = Task.Run(async () =>
        {
            // One that is still on its way would come all the same, and stay.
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
                // Lost in this very moment; whoever waits for the answer asks again.
                Log.Once($"{name} didn't reach the chat server: {error.Message}");
            }
        });
    }
}
