using System.Diagnostics;
using System.Net.NetworkInformation;
using Zestova.GameServer.Records;

namespace Zestova.GameServer.Tests;

/// <summary>The server by itself, as somebody starts it for his friends.</summary>
public sealed class ProgramTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    [Fact]
    public async Task ItSaysWhereFriendsFindItAndGoesOnLaterWhereItWasEnded()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere a test can't press Ctrl+C.");
        var players = new List<int>();
        foreach (var signal in new[] { "INT", "TERM" })
        {
            using var server = Start("--open", "--port", "0", "--data", folder, "--newest", "1.4.0");
            try
            {
                var said = new List<string>();
                while (said is not [.., ['P', 'r', 'e', 's', 's', ..]]) said.Add((await server.StandardOutput.ReadLineAsync(Soon))!);
                Assert.EndsWith($" {folder}", said[^1]);
                // This computer first, then each network that it is in.
                Assert.Equal(said.Count - 1, said[..^1].Select(static line => line.Split(' ')[^1]).Distinct().Count());
                Assert.True(said.Count > 2 || !NetworkInterface.GetIsNetworkAvailable());
                foreach (var line in said[..^1])
                {
                    await using var game = new Game(new Uri($"http://{line.Split(' ')[^1]}/")) { Device = $"Linux{new string('a', 36)}" };
                    await game.LogIn();
                    players.Add(game.Id);
                    Assert.Equal("""{"status":"yes","version":"1.4.0"}""", (await game.AskBare("user_get_update_version")).Data.ToString());
                }

                using var kill = Process.Start("kill", [$"-{signal}", $"{server.Id}"]);
                await server.WaitForExitAsync(Soon);
                Assert.Equal((0, null), (server.ExitCode, AddressFile.Read(folder)));
            }
            finally
            {
                server.Kill();
            }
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
        using var server = wrong switch
        {
            "--port" => Start("--port", $"{other.Address.Port}", "--data", Path.Combine(folder, "own")),
            _ => Start(wrong, folder, "--port", "0"),
        };
        Assert.Contains(advice, await server.StandardError.ReadToEndAsync(Soon));
        await server.WaitForExitAsync(Soon);
        Assert.Equal(1, server.ExitCode);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static CancellationToken Soon => TestContext.Current.CancellationToken;

    private static Process Start(params string[] args) => Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Zestova.GameServer"), args)
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;
}
