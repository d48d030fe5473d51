using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Zestova.Workbench.Benches;

/// <summary>
/// Three hundred strangers wear out a server, all from one address: they send saves and stop before the end ("half"), or go on with one byte a second
/// ("slow"), or ask for whole saves and never read them ("unread"). Whoever is thrown out comes again. Meanwhile a player from the same address logs in
/// and gets his save: how long he waits, how often he has to ask again, and how much memory the server takes.
/// <c>bench strangers OTHER/Zestova.GameServer.dll</c> measures another build, too.
/// </summary>
internal static class Strangers
{
    private const int Count = 300, Seconds = 20, Known = 10;

    private static readonly string save = new('x', 1_000_000), half = new('x', 2_900_000);

    public static void Run()
    {
        var builds = Environment.GetCommandLineArgs()
            .Where(static arg => arg.EndsWith("GameServer.dll", StringComparison.Ordinal))
            .Prepend(Path.Combine(AppContext.BaseDirectory, "Zestova.GameServer.dll"));
        foreach (var build in builds)
        {
            foreach (var way in new[] { "half", "slow", "unread" }) Task.Run(() => Measure(build, way)).GetAwaiter().GetResult();
        }
    }

    private static async Task Measure(string build, string way)
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        using var server = Process.Start(new ProcessStartInfo("dotnet", [build, "--port", "0", "--data", folder]) { RedirectStandardOutput = true })!;
        try
        {
            var port = int.Parse((await server.StandardOutput.ReadLineAsync())!.Split(':')[^1], CultureInfo.InvariantCulture);
            _ = server.StandardOutput.BaseStream.CopyToAsync(Stream.Null);
            // The first is the player's own.
            var devices = Enumerable.Range(0, 1 + Known).Select(static _ => $"Bench{Guid.NewGuid()}").ToArray();
            foreach (var device in devices)
            {
                await Ask(port, "user_login_by_device_id", device);
                await Ask(port, "user_data_push", device, ("star", "1"), ("level", "1"), ("all_data", $$"""{"a":"{{save}}"}"""));
            }

            var requests = devices[1..].Select(device => Request(way, device)).ToArray();
            using var end = new CancellationTokenSource();
            var strangers = Enumerable.Range(0, Count).Select(number => Bother(port, number, way, requests[number % Known], end.Token)).ToArray();
            var (waits, failed, start) = (new List<double>(), 0, Stopwatch.GetTimestamp());
            while (Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds)
            {
                await Task.Delay(200);
                var asked = Stopwatch.GetTimestamp();
                while (!await Ask(port, "user_login_by_device_id", devices[0]) && Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds) failed++;
                waits.Add(Stopwatch.GetElapsedTime(asked).TotalMilliseconds);
            }
            server.Refresh();
            Console.WriteLine(JsonSerializer.Serialize(new
            {
                bench = "strangers",
                build,
                way,
                logins = waits.Count,
                failed,
                median_ms = Math.Round(waits.Order().ElementAt(waits.Count / 2)),
                worst_ms = Math.Round(waits.Max()),
                most_mb = server.PeakWorkingSet64 >> 20,
            }));
            await end.CancelAsync();
            await Task.WhenAll(strangers);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>As a game does, over a connection of its own.</summary>
    private static async Task<bool> Ask(int port, string operation, string device, params (string Name, string Value)[] fields)
    {
        try
        {
            using var client = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{port}/apix/"), Timeout = TimeSpan.FromSeconds(Seconds) };
            using var form = new FormUrlEncodedContent(
                [new("device_id", device), .. fields.Select(static field => KeyValuePair.Create(field.Name, field.Value))]);
            using var response = await client.PostAsync(operation, form);
            return response.IsSuccessStatusCode && (await response.Content.ReadAsStringAsync()).Contains("\"status\":\"0\"", StringComparison.Ordinal);
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    private static byte[] Request(string way, string device)
    {
        var (operation, form, missing) = way == "unread"
            ? ("user_login_by_device_id", $"device_id={device}", 0)
            : ("user_data_push", $"device_id={device}&all_data={half}", 1000);
        return Encoding.ASCII.GetBytes(
            $"POST /apix/{operation} HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\n"
            + $"Content-Length: {form.Length + missing}\r\n\r\n{form}");
    }

    private static async Task Bother(int port, int number, string way, byte[] request, CancellationToken end)
    {
        for (; !end.IsCancellationRequested; await Task.Delay(3000 + (10 * number), CancellationToken.None))
        {
            try
            {
                using var stranger = new TcpClient { ReceiveBufferSize = 4096 };
                await stranger.ConnectAsync(IPAddress.Loopback, port, end);
                var stream = stranger.GetStream();
                await stream.WriteAsync(request, end);
                while (!stranger.Client.Poll(0, SelectMode.SelectError) && (way == "unread" || !stranger.Client.Poll(0, SelectMode.SelectRead)))
                {
                    await Task.Delay(1000, end);
                    if (way == "slow") await stream.WriteAsync("x"u8.ToArray(), end);
                }
            }
            catch (Exception error) when (error is IOException or SocketException or OperationCanceledException)
            {
                // Thrown out, or done.
            }
        }
    }
}
