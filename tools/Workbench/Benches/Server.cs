using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using Zestova.GameServer;

namespace Zestova.Workbench.Benches;

/// <summary>
/// Two hundred players in ten teams write texts and stickers for a minute, as often as the server allows it.
/// Everybody must read every message of the team; its way is timed from the author to the author.
/// </summary>
internal static class Server
{
    private const int Players = 200, TeamSize = 20, Seconds = 60;

    public static void Run() => Task.Run(Measure).GetAwaiter().GetResult();

    private static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        var start = Stopwatch.GetTimestamp();
        var server = await GameServer.Server.Start(new ServerOptions { Folder = folder, Limits = false });
        var started = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        using var client = new HttpClient { BaseAddress = new Uri(server.Address, "apix/") };
        var players = new List<Player>();
        for (var i = 0; i < Players; i++) players.Add(await Player.Enter(client, server.Address, i, players.ElementAtOrDefault(i / TeamSize * TeamSize)));
        var replies = new List<double>();
        foreach (var player in players)
        {
            foreach (var operation in new[] { "team_me", "team_top_global", "email_user_get_list", "event_ft_get_leaderboard" })
                replies.Add(await player.Ask(operation));
        }

        await Task.WhenAll(players.Select(static player => player.Write(Seconds)));
        // The last ones are still on their way.
        await Task.Delay(1000);
        var (sent, read) = (players.Sum(static player => player.Sent), players.Sum(static player => player.Read));
        var ways = players.SelectMany(static player => player.Ways).Order().ToList();
        replies.Sort();
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            bench = "server",
            start_ms = Math.Round(started),
            reply_ms = Math.Round(replies[replies.Count / 2], 2),
            messages = sent,
            lost = (sent * TeamSize) - read,
            median_ms = Math.Round(ways[ways.Count / 2], 2),
            slowest_percent_ms = Math.Round(ways[ways.Count * 99 / 100], 2),
        }));
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    private sealed class Player(HttpClient client, int number)
    {
        private readonly string device = $"Bench{Guid.NewGuid()}";
        private readonly ClientWebSocket socket = new();
        private readonly ConcurrentDictionary<string, long> underWay = new();
        private int team;

        public int Sent { get; private set; }

        public int Read { get; private set; }

        public List<double> Ways { get; } = [];

        /// <summary>Logs in, joins the first player's team or founds it, and connects.</summary>
        public static async Task<Player> Enter(HttpClient client, Uri server, int number, Player? founder)
        {
            var player = new Player(client, number);
            await player.Ask("user_login_by_device_id");
            if (founder is null)
            {
                await player.Ask(
                    "team_create", ("team_name", $"Team {number}"), ("team_avatar_id", "1010102"),
                    ("team_type", "0"), ("team_description", ""), ("require_star", "0"));
                using var me = JsonDocument.Parse(await player.Post("team_me"));
                using var info = JsonDocument.Parse(me.RootElement.GetProperty("data").GetProperty("team_info").GetString()!);
                player.team = info.RootElement.GetProperty("id").GetInt32();
            }
            else
            {
                await player.Ask("team_join", ("team_id", $"{founder.team}"));
            }
            await player.socket.ConnectAsync(
                new UriBuilder(server) { Scheme = "ws", Path = "socket.io/", Query = "EIO=4&transport=websocket" }.Uri,
                CancellationToken.None);
            await player.Send("40");
            await player.Emit("user_connect_socket", new { device_id = player.device });
            _ = player.Listen();
            return player;
        }

        public async Task<double> Ask(string operation, params (string, string)[] fields)
        {
            var start = Stopwatch.GetTimestamp();
            await Post(operation, fields);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        /// <summary>A sticker each second, and a text each third.</summary>
        public async Task Write(int seconds)
        {
            // Not all at the same moment.
            await Task.Delay(number * 1000 / Players);
            for (var second = 0; second < seconds; second++)
            {
                var next = Task.Delay(1000);
                if (second % 3 == 0) await Say(new { msg = $"{number}-{second}" }, $"{number}-{second}");
                await Say(new { sticker_id = 1 + (second % 90), sticker_cate = 1, msg = "" }, $"{1 + (second % 90)}");
                await next;
            }
        }

        private async Task<string> Post(string operation, params (string Name, string Value)[] fields)
        {
            using var form = new FormUrlEncodedContent(
            [
                new("device_id", device), new("page", "0"), new("event_id", "50"),
                .. fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)),
            ]);
            using var response = await client.PostAsync(operation, form);
            return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
        }

        private async Task Say(object message, string text)
        {
            underWay[text] = Stopwatch.GetTimestamp();
            Sent++;
            await Emit("team_chat_send_message", message);
        }

        private Task Emit(string name, object data) => Send($"42{JsonSerializer.Serialize(new[] { name, JsonSerializer.Serialize(data) })}");

        private async Task Send(string frame) => await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, CancellationToken.None);

        private async Task Listen()
        {
            var buffer = new byte[64 * 1024];
            var me = $"\"fullname\":\"Chef{1001 + number}\"";
            while (socket.State == WebSocketState.Open)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(), CancellationToken.None);
                var frame = Encoding.UTF8.GetString(buffer, 0, part.Count);
                if (frame == "2") await Send("3");
                if (!frame.StartsWith("42[\"team_chat_send_message_result\"", StringComparison.Ordinal)) continue;
                Read++;
                if (!frame.Contains(me, StringComparison.Ordinal)) continue;
                using var message = JsonDocument.Parse(frame.AsMemory(2));
                if (underWay.TryRemove(message.RootElement[1].GetProperty("data").GetProperty("msg").GetString()!, out var began))
                    Ways.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            }
        }
    }
}
