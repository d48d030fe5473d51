using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Threading.Channels;
using SocketIOClient;
using SocketIOClient.Common;

namespace Zestova.GameServer.Tests;

/// <summary>Sends forms and reads the reply. It logs in as former versions of the game did; what today's tell is tried in GameWithServer.Tests.</summary>
public sealed class Game(Uri address) : IAsyncDisposable
{
    private static readonly string[] Heard =
    [
        "user_connect_socket_result", "team_join_topic_result", "team_get_current_message_result",
        "team_user_request_time_result", "team_chat_send_message_result",
        "team_send_request_heart_result", "team_send_request_boost_result", "team_accept_request_heart_result", "team_accept_request_boost_result",
        "team_has_request_change_result", "team_has_request_remove_result",
        "team_accept_request_join_result", "team_reject_request_join_result", "team_edit_result",
        "email_has_new_result",
    ];

    private readonly HttpClient client = new() { BaseAddress = new Uri(address, "apix/") };
    private readonly ConcurrentDictionary<string, Channel<JsonElement>> heard = new();

    public string Device { get; init; } = $"Linux{Guid.NewGuid()}";

    public int Id { get; private set; }

    /// <summary>As the game keeps it between logins.</summary>
    public string SaveMark { get; set; } = "";

    // Offices have a proxy for the web. It knows nothing of servers on this computer.
    [ModuleInitializer]
    internal static void AskThemDirectly() => HttpClient.DefaultProxy = new WebProxy();

    public async Task<Answer> LogIn()
    {
        var reply = await AskBare("user_login_by_device_id", ("device_id", Device), ("username", Device), ("user_id", $"{Id}"),
            ("client_info", """{"app_version":"1.0.0","country":"Germany"}"""), ("basic_info", $$"""{"last_time_sync":"{{SaveMark}}"}"""));
        if (reply.Status == "0") Id = reply.Data.GetProperty("user_id").GetInt32();
        return reply;
    }

    public async Task<Answer> SignIn(string socialId, string token, bool mustExist = false)
    {
        var reply = await AskBare(
            "user_login_by_cloud_username",
            ("device_id", Device), ("login_type", "1"), ("username", socialId), ("fullname", "Zoë"), ("token", token),
            ("avatar_url", ""), ("user_id", $"{Id}"), ("client_info", "{}"),
            ("basic_info", $$"""{"last_time_sync":"{{SaveMark}}"}"""), ("must_exist", mustExist ? 1 : 0));
        if (reply.Status == "0") Id = reply.Data.GetProperty("user_id").GetInt32();
        return reply;
    }

    /// <summary>With the fields that name the player, as most operations need them.</summary>
    public Task<Answer> Ask(string operation, params (string Name, object Value)[] fields) =>
        AskBare(operation, [("device_id", Device), ("user_id", $"{Id}"), ("username", ""), ("login_type", "0"), .. fields]);

    public async Task<Answer> AskBare(string operation, params (string Name, object Value)[] fields)
    {
        using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, $"{field.Value}")));
        return new Answer(await Post(operation, form));
    }

    public async Task<string> Post(string operation, HttpContent form)
    {
        using var response = await client.PostAsync(operation, form);
        response.EnsureSuccessStatusCode();
        return await response.Content.ReadAsStringAsync();
    }

    /// <summary>Founds a team and says its number.</summary>
    public async Task<int> Found(string name, int type = 0, string question = "")
    {
        var reply = await Ask(
            "team_create",
            ("team_name", name), ("team_avatar_id", 1010102), ("team_avatar_url", ""),
            ("team_type", type), ("team_description", ""), ("require_star", 1), ("once_id", question));
        Assert.Equal("0", reply.Status);
        return (await Team()).GetProperty("id").GetInt32();
    }

    /// <summary>The own team, or the one that the player waits for.</summary>
    public async Task<JsonElement> Team() => JsonDocument.Parse((await Ask("team_me")).String("team_info")).RootElement;

    /// <summary>The connection to the chat; null before <see cref="Connect"/>.</summary>
    public SocketIO? Socket { get; private set; }

    /// <summary>Connects as the game does: it announces the player each time the library has a connection.</summary>
    public async Task<Game> Connect()
    {
        Socket = new SocketIO(new Uri(address.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
        {
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            ReconnectionAttempts = int.MaxValue,
            ReconnectionDelayMax = 200,
        });
        Socket.OnConnected += async (_, _) =>
        {
            try
            {
                await Emit("user_connect_socket", new { user_id = Id, device_id = Device });
            }
            catch (Exception error) when (error is InvalidOperationException or WebSocketException or IOException or OperationCanceledException)
            {
                // Gone again already; the library says so when it is back.
            }
        };
        foreach (var name in Heard)
        {
            Socket.On(name, message =>
            {
                Channel(name).Writer.TryWrite(JsonDocument.Parse(message.RawText).RootElement[1]);
                return Task.CompletedTask;
            });
        }
        _ = Task.Run(() => Socket.ConnectAsync());
        Assert.Equal(0, (await Hear("user_connect_socket_result")).GetProperty("status").GetInt32());
        return this;
    }

    /// <summary>Says goodbye to the chat.</summary>
    public async Task Leave()
    {
        if (Socket is null) return;
        // While messages still arrive, the library may take the goodbye for a lost connection and come back.
        Socket.Options.Reconnection = false;
        await Socket.DisconnectAsync();
        Socket.Dispose();
        Socket = null;
    }

    public Task Emit(string name, object data) => Socket!.EmitAsync(name, [JsonSerializer.Serialize(data)]);

    /// <summary>The next message of this name; they are kept until a test asks for them.</summary>
    public async Task<JsonElement> Hear(string name)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        return await Channel(name).Reader.ReadAsync(patience.Token);
    }

    /// <summary>Sends an event and waits for its answer.</summary>
    public async Task<JsonElement> Tell(string name, object data)
    {
        await Emit(name, data);
        return await Hear($"{name}_result");
    }

    /// <summary>Whether nothing of this name has come, once everything sent before has been answered.</summary>
    public async Task<bool> HearsNothing(string name)
    {
        await Tell("team_join_topic", new { team_id = 0 });
        return !Channel(name).Reader.TryRead(out _);
    }

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await Leave();
    }

    private Channel<JsonElement> Channel(string name) => heard.GetOrAdd(name, static _ => System.Threading.Channels.Channel.CreateUnbounded<JsonElement>());
}

public sealed class Answer(string text)
{
    private readonly JsonElement all = JsonDocument.Parse(text).RootElement;

    public string Text => text;

    public string Status => all.GetProperty("status").GetString()!;

    public JsonElement Data => all.GetProperty("data");

    public int Number(string member) => Data.GetProperty(member).GetInt32();

    public string String(string member) => Data.GetProperty(member).GetString()!;
}
