using System.Diagnostics;
using System.Text.Json;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>
/// Two whole games in programs of their own, and a server in a third. Again and again one of the games stands still like a closed laptop,
/// and the server is killed and comes back. In the last minute nobody does anything: then all three have to say the same.
/// </summary>
internal sealed partial class Mates : ICommand
{
    private const int Rest = 75;

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private Random dice = new(1);

    // Seconds until the rest begins: then everybody is there.
    private int end;

    public string Help =>
        "[MINUTES] [FOLDER] [SEED]: two players in one team write, ask, help, leave and found for so long (15), "
        + "while connection and server come and go; ends with 1 when they don't agree";

    public int Run(string[] args)
    {
        if (args is ["as", var name, var address, var home, var seconds, var luck])
            return Teammate.Play(name, address, home, int.Parse(seconds), int.Parse(luck));
        var length = 60 * (args.Length > 0 ? int.Parse(args[0]) : 15);
        end = length - Rest;
        var folder = args.ElementAtOrDefault(1) ?? Directory.CreateTempSubdirectory("mates").FullName;
        var seed = int.Parse(args.ElementAtOrDefault(2) ?? "1");
        dice = new Random(seed);
        const string port = "5391";
        var server = Serve();
        var games = new[] { "Ann", "Ben" }.Select(player => Process.Start(Path.Combine(AppContext.BaseDirectory, "Workbench"),
            ["mates", "as", player, $"127.0.0.1:{port}", Path.Combine(folder, player), $"{end}", $"{seed + player[0]}"])).ToArray();
        var kills = new Queue<int>([length / 5, length / 2, length * 7 / 10]);
        for (var nap = 20; clock.Elapsed.TotalSeconds < end; nap = dice.Next(15, 60))
        {
            Pause(nap);
            if (kills.Count > 0 && clock.Elapsed.TotalSeconds > kills.Peek())
            {
                kills.Dequeue();
                server.Kill();
                server.WaitForExit();
                Tell("the server is killed");
                Pause(dice.Next(3, 40));
                server = Serve();
                Tell("and comes back");
                continue;
            }
            var game = dice.Next(games.Length);
            Signal(games[game], "STOP");
            Tell($"game {game + 1} stands still");
            Pause(dice.Next(5, 70));
            Signal(games[game], "CONT");
            Tell("and goes on");
        }
        foreach (var game in games) game.WaitForExit();
        server.Kill();
        server.WaitForExit();
        return Agree(folder) ? 0 : 1;

        Process Serve()
        {
            var started = Process.Start(new ProcessStartInfo(
                Path.Combine(AppContext.BaseDirectory, "Zestova.GameServer"), ["--port", port, "--data", Path.Combine(folder, "server")])
            {
                RedirectStandardOutput = true,
            })!;
            // Nobody reads what it says; unread it would stand still.
            started.BeginOutputReadLine();
            return started;
        }
    }

    private static void Signal(Process process, string signal) => Process.Start("sh", ["-c", $"kill -{signal} {process.Id}"]).WaitForExit();

    private void Pause(int seconds) => HoldUp.For(TimeSpan.FromSeconds(Math.Clamp(end - clock.Elapsed.TotalSeconds, 0, seconds)));

    private void Tell(string what) => Console.WriteLine($"{clock.Elapsed:mm\\:ss} {what}");

    private static bool Agree(string folder)
    {
        var reports = new[] { "Ann", "Ben" }
            .Select(name => JsonSerializer.Deserialize<Report>(File.ReadAllText(Path.Combine(folder, name, "report.json")))!).ToList();
        using var records = new SqliteConnection($"Data Source={Path.Combine(folder, "server", "world.db")};Pooling=False");
        records.Open();
        var faults = new List<string>();
        foreach (var report in reports)
        {
            Console.WriteLine(
                $"{report.Name}: team {report.Team} \"{report.TeamName}\", owner {report.Owner}, members {string.Join(' ', report.Members)}, "
                + $"{report.Chat.Count} rows of chat, {report.Lives} lives, {report.Gems} gems; "
                + $"said {report.Said.Count} texts, founded for {report.Paid} gems");
            var id = report.Id;
            Same("team", $"{report.Team}", Ask("SELECT coalesce(team_id, 0) FROM player WHERE id = $1", id));
            Same("owner", $"{report.Owner}", Ask("SELECT coalesce((SELECT owner_id FROM team WHERE id = player.team_id), 0) FROM player WHERE id = $1", id));
            var founded = int.Parse(Ask(
                "SELECT (SELECT count(*) FROM once WHERE player_id = $1) "
                + "- (SELECT count(*) FROM mail WHERE player_id = $1 AND claimed_at IS NOT NULL)", id));
            Same("gems paid for teams", $"{report.Paid}", $"{founded * report.Price}");
            Same("gems", $"{report.Gems}", Gems()
                .Match(Ask("SELECT data FROM save WHERE player_id = $1 ORDER BY at DESC", id).Replace("\\", "", StringComparison.Ordinal))
                .Groups[1].Value);
            Same("lives taken", $"{report.LivesTaken}", Ask(
                "SELECT count(*) FROM mail WHERE player_id = $1 AND kind = 'help_heart' AND claimed_at IS NOT NULL", id));
            Same("messages sent twice", "0", Ask(
                "SELECT count(*) - count(DISTINCT text) FROM message WHERE player_id = $1 AND type = -1 AND sticker_id = 0", id));
            // Of a team that has gone nothing is kept, and of others the newest two hundred rows.
            var lost = report.Team == 0
                ? 0
                : report.Said.Where(said => said.Team == report.Team).TakeLast(20)
                    .Count(said => Ask("SELECT count(*) FROM message WHERE player_id = $1 AND text = $2", id, said.Text) != "1");
            Same("messages lost", "0", $"{lost}");

            void Same(string what, string game, string server)
            {
                if (game != server) faults.Add($"{report.Name}: {what}: {game} in the game, {server} at the server");
            }
        }
        if (reports[0].Team == reports[1].Team)
        {
            if (!reports[0].Members.SequenceEqual(reports[1].Members)) faults.Add("they see other members");
            if (!reports[0].Chat.TakeLast(40).SequenceEqual(reports[1].Chat.TakeLast(40))) faults.Add("they see another chat");
        }
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? "Both games and the server say the same." : $"{faults.Count} disagreements; {folder}");
        return faults.Count == 0;

        string Ask(string sql, params object[] values)
        {
            using var command = records.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
            return $"{command.ExecuteScalar()}";
        }
    }

    [GeneratedRegex("\"pg\":(\\d+)")]
    private static partial Regex Gems();
}
