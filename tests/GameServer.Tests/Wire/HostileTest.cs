using System.Diagnostics;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;
using Zestova.GameServer.Records;

namespace Zestova.GameServer.Tests.Wire;

/// <summary>Whatever comes in over HTTP, the server refuses it and goes on.</summary>
public class HostileTest : ServerTest
{
    private const string FormType = "application/x-www-form-urlencoded";

    protected override ServerOptions Options => base.Options with { Limits = true };

    public static readonly TheoryData<string, string, string, HttpStatusCode> Bodies = new()
    {
        { "too large", FormType, "device_id=" + new string('x', 65 * 1024), HttpStatusCode.RequestEntityTooLarge },
        { "a thousand fields", FormType, string.Join('&', Enumerable.Range(0, 1000).Select(static i => $"f{i}=1")), HttpStatusCode.OK },
        { "too many fields", FormType, string.Join('&', Enumerable.Range(0, 5000).Select(static i => $"f{i}=1")), HttpStatusCode.BadRequest },
        { "nothing", FormType, "", HttpStatusCode.OK },
        { "JSON", "application/json", "{}", HttpStatusCode.BadRequest },
        { "broken codes", FormType, "device_id=%zz%f&user_id=%ff%fe", HttpStatusCode.OK },
        { "files", "multipart/form-data; boundary=x", "--x--", HttpStatusCode.BadRequest },
    };

    [Theory, MemberData(nameof(Bodies))]
    public async Task ABodyThatNoGameSends(string what, string type, string body, HttpStatusCode code)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "apix/team_me") { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) };
        request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
        var answer = await Send(request);
        Assert.True(code == answer, $"{what}: {answer}");
        await NewGame();
    }

    [Theory]
    [InlineData("POST", "apix/team_me", "http://localhost", HttpStatusCode.Forbidden)]
    [InlineData("GET", "socket.io/?EIO=4&transport=websocket", "http://localhost", HttpStatusCode.Forbidden)]
    [InlineData("GET", "socket.io/?EIO=4&transport=polling", null, HttpStatusCode.BadRequest)]
    [InlineData("GET", "apix/team_me", null, HttpStatusCode.MethodNotAllowed)]
    [InlineData("POST", "apix/nothing", null, HttpStatusCode.NotFound)]
    [InlineData("GET", "../world.db", null, HttpStatusCode.NotFound)]
    public async Task ARequestThatNoGameSends(string method, string path, string? origin, HttpStatusCode code)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), path);
        if (origin is not null) request.Headers.Add("Origin", origin);
        Assert.Equal(code, await Send(request));
    }

    [Fact]
    public async Task AFormThatNeverEndsHoldsUpNobody()
    {
        using var client = new TcpClient();
        client.Connect(IPAddress.Loopback, Server.Address.Port);
        Begin(client, "team_me", "device_id=", 1000);
        await NewGame();
        // Nor does it keep the server from ending.
        var ended = Server.DisposeAsync().AsTask();
        Assert.Same(ended, await Task.WhenAny(ended, Task.Delay(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken)));
    }

    [Fact]
    public async Task ABrokenLineIsNoFaultOfTheServer()
    {
        using var client = new TcpClient("127.0.0.1", Server.Address.Port) { LingerState = new LingerOption(true, 0) };
        Begin(client, "team_me", "device_id=", 1000);
        while (client.Available == 0) await Task.Delay(1, TestContext.Current.CancellationToken);
        // Without a goodbye, as a computer that is switched off.
        client.Client.Dispose();
        for (var i = 0; i < 100 && Log.Count == 0; i++) await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.DoesNotContain("failed", string.Concat(Log), StringComparison.Ordinal);
    }

    /// <summary>They are sent without an end, or asked for and never read, and all players may come through the same web server.</summary>
    [Theory]
    [InlineData("user_data_push", 1_000_000, 1000)]
    [InlineData("user_login_by_device_id", 0, 0)]
    public async Task SavesThatNeverEndHoldUpNobody(string operation, int sent, int missing)
    {
        var game = await NewGame();
        await Save(game);
        var form = $"device_id={game.Device}&all_data={new string('x', sent)}";
        var strangers = Enumerable.Range(0, 40).Select(_ => Enter(Server.Address.Port, 1)).ToArray();
        foreach (var stranger in strangers)
        {
            Begin(stranger, operation, form, missing);
            // The server says "Continue" when it begins to read.
            while (stranger.Available < (missing > 0 ? 1 : 1000)) await Task.Delay(1, TestContext.Current.CancellationToken);
        }
        await Save(game);
        // Nor do they take all memory: there is room for 33, so the others are gone.
        var ends = strangers.Select(static stranger => IsThrownOut(stranger)).ToList();
        for (var gone = 0; gone < 6;)
        {
            Assert.True(ends.Count > 0, $"Only {gone} are thrown out");
            var end = await Task.WhenAny(ends);
            ends.Remove(end);
            if (await end) gone++;
        }
        foreach (var stranger in strangers) stranger.Dispose();
    }

    /// <summary>A player on a slow line sends or gets his save while a stranger fills the server's memory with halves of others, again and again.</summary>
    [Theory]
    [InlineData("from another address", "1.2.3.5", "user_data_push", 900_000, 0)]
    [InlineData("with a small request", "1.2.3.4", "team_me", 50_000, 0)]
    [InlineData("with a small save", "1.2.3.4", "user_data_push", 50_000, 0)]
    [InlineData("piece by piece", "1.2.3.4", "user_data_push", 0, 100_000)]
    [InlineData("with an answer on its way", "1.2.3.4", "user_login_by_device_id", 0, 0)]
    public async Task ASlowPlayerIsNotThrownOut(string what, string address, string operation, int sent, int step)
    {
        var game = await NewGame();
        await Save(game);
        using var slow = new TcpClient("127.0.0.1", Server.Address.Port);
        var rest = new string('x', 1_000_000 - sent);
        if (step == 0) rest = operation == "user_login_by_device_id" ? "" : rest[..1000];
        Begin(slow, operation, $"device_id={game.Device}&star=1&level=1&all_data={new string('x', sent)}", rest.Length, address);
        var strangers = new List<TcpClient>();
        for (var stranger = 0; stranger < 60; stranger++)
        {
            strangers.Add(Enter(Server.Address.Port, 1));
            Begin(strangers[^1], "user_data_push", $"device_id=x&all_data={new string('x', 1_000_000)}", 1000, "1.2.3.4");
            while (strangers[^1].Available == 0) await Task.Delay(1, TestContext.Current.CancellationToken);
            if (stranger % 6 > 0 || step == 0) continue;
            slow.GetStream().Write(Encoding.ASCII.GetBytes(rest[..step]));
            rest = rest[step..];
        }
        slow.GetStream().Write(Encoding.ASCII.GetBytes(rest));
        using var answer = new StreamReader(slow.GetStream());
        var text = await answer.ReadToEndAsync(TestContext.Current.CancellationToken);
        Assert.True(text.Contains("HTTP/1.1 200 OK", StringComparison.Ordinal) && text.EndsWith('}'), what);
        strangers.ForEach(static stranger => stranger.Dispose());
    }

    [Fact]
    public async Task OneAddressCanNotHaveAllConnections()
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "It has one address of its own only.");
        var strangers = Enumerable.Range(0, 251).Select(_ => Enter(Server.Address.Port, 2)).ToArray();
        // One is closed at once.
        var closed = Task.WhenAny(strangers.Select(static stranger => stranger.GetStream().ReadAsync(new byte[1]).AsTask()));
        Assert.Equal(0, await (await closed.WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken)));
        await NewGame();
        foreach (var stranger in strangers) stranger.Dispose();
    }

    /// <summary>The game and its server are on one computer, and so may be a web server through which all players come.</summary>
    [Theory]
    [InlineData(new[] { 2, 3, 4, 5, 6, 7, 8, 9 }, 1)]
    [InlineData(new[] { 1 }, 2)]
    public async Task NeitherStrangersNorThisComputerTakeAllPlaces(int[] greedy, int other)
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "It has one address of its own only.");
        var small = await Start(Options with { Places = 80 });
        var guests = greedy.SelectMany(address => Enumerable.Range(0, 80 / greedy.Length).Select(_ => Enter(small.Address.Port, address))).ToArray();
        foreach (var guest in guests) await IsAnswered(guest);
        Assert.False(await IsAnswered(Enter(small.Address.Port, greedy[0])));
        Assert.True(await IsAnswered(Enter(small.Address.Port, other)));
        // Whoever leaves makes room.
        foreach (var guest in guests) guest.Dispose();
        while (!await IsAnswered(Enter(small.Address.Port, greedy[0]))) await Task.Delay(10, TestContext.Current.CancellationToken);
    }

    /// <summary>A server that many have only begun to ask answers the next one, wherever he comes from.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task WhoOnlyHoldsAPlaceMakesRoom(int address)
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "It has one address of its own only.");
        var small = await Start(Options with { Places = 80 });
        var known = Enter(small.Address.Port, address);
        Assert.True(await IsAnswered(known));
        var halves = Enumerable.Range(0, 80).Select(_ => Enter(small.Address.Port, address)).ToArray();
        foreach (var half in halves[40..]) Begin(half, "team_me", "device_id=", 1000);
        Assert.True(await IsAnswered(Enter(small.Address.Port, address)));
        Assert.True(await IsAnswered(known));
        foreach (var half in halves) half.Dispose();
    }

    /// <summary>Each connection is an open file; and a console stands still while text is marked in it.</summary>
    [Fact]
    public async Task AServerLivesOnWithFewFilesAndWhileNobodyReadsItsLog()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Others allow enough.");
        var folder = Directory.CreateTempSubdirectory("server").FullName;
        using var few = Process.Start(
            new ProcessStartInfo("bash", ["-c", "ulimit -n 500; XDG_DATA_HOME= HOME=$0 exec ./Zestova.GameServer --port 0", folder])
            {
                WorkingDirectory = AppContext.BaseDirectory,
                RedirectStandardOutput = true,
            })!;
        try
        {
            var port = int.Parse((await few.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!.Split(':')[^1]);
            // Its user is new: he has no folder for data yet.
            Assert.EndsWith($" {folder}/.local/share/Zestova/server", await few.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
            var guests = Enumerable.Range(0, 600).Select(i => Enter(port, 2 + (i % 3))).ToArray();
            Assert.True(await IsAnswered(Enter(port, 1)));
            foreach (var guest in guests) guest.Dispose();
            using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(10) };
            for (var i = 0; i < 1500; i++)
            {
                (await client.PostAsync(
                    new Uri($"http://127.0.0.1:{port}/apix/event_fsc_get_event_info_this_week"),
                    null,
                    TestContext.Current.CancellationToken)).Dispose();
            }
        }
        finally
        {
            few.Kill();
            await few.WaitForExitAsync(TestContext.Current.CancellationToken);
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public async Task ListsAreReadAsFarAsTheyMayBeLong()
    {
        var game = await NewGame();
        Assert.Single((await List(game, $"[{game.Id},{string.Join(',', Enumerable.Range(5000, 5000))}]")).Data.EnumerateObject());
        Assert.Empty((await List(game, $"[{string.Join(',', Enumerable.Range(5000, 100))},{game.Id}]")).Data.EnumerateObject());
        foreach (var list in new[] { "[\"1001\"]", "[1.5]", "[1e99]", "{}", "", new string('[', 1000) + new string(']', 1000) })
        {
            Assert.Equal("6", (await List(game, list)).Status);
        }
    }

    [Fact]
    public async Task AGameThatAsksWithoutEndHasToWait()
    {
        var (busy, other) = (await NewGame(), await NewGame());
        for (var i = 0; i < Desk.MostRequests; i++) await busy.Ask("team_me");
        // Four are worked at together: those that are refused make room, too.
        for (var i = 0; i < 4; i++)
        {
            var refused = await Assert.ThrowsAsync<HttpRequestException>(() => busy.Ask("team_me"));
            Assert.Equal(HttpStatusCode.TooManyRequests, refused.StatusCode);
        }
        await other.Ask("team_me");
        Time.Advance(TimeSpan.FromSeconds(10));
        await busy.Ask("team_me");
    }

    /// <summary>Each time the games of the whole team ask for it anew: soon they had no answers any more, and their saves were refused.</summary>
    [Fact]
    public async Task WhoChangesATeamWithoutEndHasToWait()
    {
        var (owner, stranger, friend) = (await NewGame(), await NewGame(), await NewGame());
        var team = ("team_id", (object)await owner.Found("Soup Club"));
        (string, object)[] edited =
            [team, ("team_name", "Soup Club"), ("team_avatar_id", 1010102), ("team_type", 0), ("team_description", ""), ("require_star", 0)];
        for (var i = 0; i < World.MostTeamChanges; i++)
        {
            Assert.Equal("0", (await stranger.Ask("team_join", team)).Status);
            Assert.Equal("0", (await stranger.Ask("team_leave", team)).Status);
            Assert.Equal("0", (await owner.Ask("team_edit", edited)).Status);
        }
        // Without an answer their games would tell them that there is no connection.
        Assert.Equal("1", (await stranger.Ask("team_join", team)).Status);
        Assert.Equal("1", (await owner.Ask("team_edit", edited)).Status);
        Assert.Equal("0", (await friend.Ask("team_join", team)).Status);
        Time.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal("0", (await stranger.Ask("team_join", team)).Status);
    }

    /// <summary>Nor do those who come through the same web server wait for a stranger who asks without end, or makes one account after the other.</summary>
    [Theory]
    [InlineData("1.2.3.4", "1.2.3.4", "1.2.3.5")]
    [InlineData("1.2.3.4:1000", "1.2.3.4:1001", "1.2.3.5:1000")]
    [InlineData("::ffff:1.2.3.4", "1.2.3.4", "::ffff:1.2.3.5")]
    [InlineData("2001:db8::1", "[2001:db8::2]:1000", "2001:db8:0:1::1")]
    public async Task AWebServerSaysForWhomItAsks(string stranger, string same, string other)
    {
        for (var i = 0; i < World.MostAccounts; i++) Assert.Equal(HttpStatusCode.OK, await Ask($"5.6.7.{i}, {stranger}", "user_login_by_device_id"));
        Assert.Equal(HttpStatusCode.TooManyRequests, await Ask(same, "user_login_by_device_id"));
        Assert.Equal(HttpStatusCode.OK, await Ask(other, "user_login_by_device_id"));
        for (var i = World.MostAccounts + 1; i < Desk.MostRequests; i++) Assert.Equal(HttpStatusCode.OK, await Ask(same, "country"));
        Assert.Equal(HttpStatusCode.TooManyRequests, await Ask(stranger, "country"));
        Assert.Equal(HttpStatusCode.OK, await Ask(other, "country"));
        // A web server that doesn't say it keeps nobody out.
        for (var i = 0; i <= World.MostAccounts; i++) await NewGame();
        Time.Advance(TimeSpan.FromHours(1));
        Assert.Equal(HttpStatusCode.OK, await Ask(stranger, "user_login_by_device_id"));
    }

    /// <summary>Friends whose sign-in was refused are let in as soon as it works.</summary>
    [Fact]
    public async Task AnAccountThatWasNotMadeIsNotCounted()
    {
        for (var i = 0; i < World.MostAccounts; i++)
        {
            Assert.Equal(
                HttpStatusCode.OK,
                await Ask("1.2.3.4", "user_login_by_cloud_username", ("username", "local-1"), ("token", "x"), ("must_exist", "1")));
        }
        for (var i = 0; i < World.MostAccounts; i++)
        {
            Assert.Equal(HttpStatusCode.OK, await Ask("1.2.3.4", "user_login_by_device_id"));
        }
        Assert.Equal(HttpStatusCode.TooManyRequests, await Ask("1.2.3.4", "user_login_by_device_id"));
    }

    /// <summary>A new device asks, behind a web server that names its address.</summary>
    private Task<HttpStatusCode> Ask(string sender, string operation, params (string Name, string Value)[] fields) =>
        Send(new HttpRequestMessage(HttpMethod.Post, $"apix/{operation}")
        {
            Headers = { { "X-Forwarded-For", sender } },
            Content = new FormUrlEncodedContent(
            [
                new("device_id", $"{Guid.NewGuid()}"),
                .. fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)),
            ]),
        });

    private static async Task Save(Game game) => Assert.Equal("0", (await game.Ask(
        "user_data_push",
        ("last_time_sync", ""), ("star", 1), ("level", 1), ("all_data", $$"""{"a":"{{new string('x', 1_000_000)}}"}"""))).Status);

    private async Task<HttpStatusCode> Send(HttpRequestMessage request)
    {
        using var client = new HttpClient { BaseAddress = Server.Address };
        using var response = await client.SendAsync(request);
        return response.StatusCode;
    }

    /// <summary>Sends a form whose end is missing. The server says "Continue" when it begins to read.</summary>
    private static void Begin(TcpClient guest, string operation, string form, int missing, string sender = "") =>
        guest.GetStream().Write(Encoding.ASCII.GetBytes(
            $"POST /apix/{operation} HTTP/1.1\r\nHost: x\r\nConnection: close\r\nX-Forwarded-For: {sender}"
            + $"\r\nExpect: 100-continue\r\nContent-Type: {FormType}\r\nContent-Length: {form.Length + missing}\r\n\r\n{form}"));

    private static TcpClient Enter(int port, int address)
    {
        var guest = new TcpClient(new IPEndPoint(IPAddress.Parse($"127.0.0.{address}"), 0));
        guest.Connect(IPAddress.Loopback, port);
        return guest;
    }

    /// <summary>Waits for the end of the connection: it comes before that of the save, and not because the server has waited long enough.</summary>
    private static async Task<bool> IsThrownOut(TcpClient guest)
    {
        using var got = new MemoryStream();
        try
        {
            await guest.GetStream().CopyToAsync(got, TestContext.Current.CancellationToken);
        }
        catch (IOException)
        {
            // The server hung up while something was still on its way.
        }
        return got.Length < 1_000_000 && got.ToArray().AsSpan().IndexOf("HTTP/1.1 408"u8) < 0;
    }

    private static async Task<bool> IsAnswered(TcpClient guest)
    {
        try
        {
            await guest.GetStream().WriteAsync("GET / HTTP/1.1\r\nHost: x\r\n\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
            return await guest.GetStream().ReadAsync(new byte[1000], TestContext.Current.CancellationToken) > 0;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private static Task<Answer> List(Game game, string ids) => game.Ask("user_info_get_list", ("user_ids", ids));
}
