using System.Diagnostics;
using System.Net.NetworkInformation;
using Zestova.GameServer.Records;

namespace Zestova.GameServer.Tests;

/// <summary>The server by itself, as somebody starts it for his friends.</summary>
public sealed class ProgramTest : IDisposable
{
    private readonly List<Process> servers = [];
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private string place = AppContext.BaseDirectory;

    [Fact]
    public async Task ItSaysWhereFriendsFindItAndGoesOnLaterWhereItWasEnded()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere a test can't press Ctrl+C.");
        var players = new List<int>();
        foreach (var signal in new[] { HearsControlC ? "INT" : "TERM", "TERM" })
        {
            var server = Start("--open", "--port", "0", "--data", folder, "--newest", "1.4.0");
            var said = new List<string>();
            do said.Add((await server.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!);
            while (!said[^1].StartsWith("Press Ctrl+C", StringComparison.Ordinal));
            Assert.EndsWith($" {folder}", said[^1]);
            // This computer, then each network that it is in.
            Assert.Single(said, static line => line.Contains(" 127.", StringComparison.Ordinal));
            Assert.True(said.Count > 2 || !NetworkInterface.GetIsNetworkAvailable());
            foreach (var line in said[..^1])
            {
                await using var game = new Game(new Uri($"http://{line.Split(' ')[^1]}/")) { Device = $"Linux{new string('a', 36)}" };
                await game.LogIn();
                players.Add(game.Id);
                Assert.Equal("""{"status":"yes","version":"1.4.0"}""", (await game.AskBare("user_get_update_version")).Data.ToString());
            }

            using var kill = Process.Start("sh", ["-c", $"kill -{signal} {server.Id}"]);
            Assert.Equal((0, null), (await End(server), AddressFile.Read(folder)));
        }
        Assert.Single(players.Distinct());
    }

    [Theory]
    [InlineData("--port", "Choose another port with --port.")]
    [InlineData("--data", "End it first, or name another folder with --data.")]
    [InlineData("--prot", "There is no switch \"--prot\".")]
    public async Task WhoCanNotStartItReadsWhatToDo(string wrong, string advice)
    {
        await using var other = await Server.Start(new ServerOptions { Folder = folder });
        var server = wrong switch
        {
            "--port" => Start("--port", $"{other.Address.Port}", "--data", Path.Combine(folder, "own")),
            _ => Start(wrong, folder, "--port", "0"),
        };
        Assert.Equal(1, await End(server));
        Assert.Contains(advice, await server.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken));
    }

    [Fact]
    public async Task WhoHasCopiedItWithoutItsLibraryReadsWhatToDo()
    {
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory))
        {
            if (Path.GetFileNameWithoutExtension(file) is not ("e_sqlite3" or "libe_sqlite3")) File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        }
        place = folder;
        var server = Start("--port", "0", "--data", folder);
        Assert.Equal(1, await End(server));
        Assert.Contains("Copy the whole folder", await server.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken));
    }

    // What a script starts in the background ignores it, and so does whatever that starts.
    private static bool HearsControlC
    {
        get
        {
            var ignored = File.ReadLines("/proc/self/status").First(static line => line.StartsWith("SigIgn:", StringComparison.Ordinal));
            return (Convert.ToUInt64(ignored[7..].Trim(), 16) & 2) == 0;
        }
    }

    public void Dispose()
    {
        foreach (var server in servers)
        {
            server.Kill();
            server.WaitForExit();
            server.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }

    private static async Task<int> End(Process server)
    {
        await server.WaitForExitAsync(TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken);
        return server.ExitCode;
    }

    private Process Start(params string[] args)
    {
        // Windows looks for a program without its ending only where its name has no dot.
        var program = Path.Combine(place, OperatingSystem.IsWindows() ? "Zestova.GameServer.exe" : "Zestova.GameServer");
        servers.Add(Process.Start(new ProcessStartInfo(program, args)
        {
            // There, libraries are also looked for where it is started.
            WorkingDirectory = place,
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!);
        // Where it has a console of its own it would wait for Enter.
        servers[^1].StandardInput.Close();
        return servers[^1];
    }
}
