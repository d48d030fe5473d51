using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>
/// Kills the game again and again while a robot clicks in its window, each time where something is bought, claimed, built, upgraded, won
/// or asked of the server.
/// What was saved last, or was just being saved, must be there at the next start, whole; and nothing is paid without a mark that says so.
/// </summary>
internal sealed class Kill : ICommand
{
    private const string Other = "other";

    /// <summary>Whatever is older must be on the disk, however busy the computer is.</summary>
    private static readonly TimeSpan LongestSave = TimeSpan.FromSeconds(1), LongestOccasion = TimeSpan.FromSeconds(4);

    /// <summary>Which preferences grow during an occasion. The first that fits names it: a win also counts for achievements.</summary>
    private static readonly (string Name, Regex Signs)[] occasions =
    [
        ("win", new("^_NumberWinAds")),
        ("build", new("Decorate.*(Process|Data)")),
        ("upgrade", new("^(upgr_res.*/lvl|cr_s/DataTimeUpgrade)")),
        ("letter", new("^Unanswered.*/email_id")),
        ("team", new("^Unanswered.*/team_name")),
        ("claim", new("^(achi/.*/levelDone|DONE_DAILY_TASK|CLAIM_GIFT|WATCH_.*_GIFT|ScoreTask11$)")),
        ("purchase", new("^(PracticeReceipt|PAID_PURCHASES|cr_i/boost)")),
    ];

    private static readonly Regex purse = new("^(cr_i/(pg|total_card|boost.*)|world._i/map_coin)$"), statistics = new("^(achi/.*/score|ScoreTask)");

    private readonly Lock gate = new();
    private readonly ManualResetEventSlim hit = new(), started = new();
    private readonly Dictionary<string, Tally> tallies = occasions.Select(static occasion => occasion.Name).Append(Other)
        .ToDictionary(static name => name, static _ => new Tally());
    private readonly HashSet<string> payments = [], asked = [], answered = [];

    // What the last save holds, and the one before: it may still be the one on the disk.
    private Dictionary<string, string> last = [], before = [];
    private string goal = "", now = Other;
    private int hitsToCome;
    private long since, saved;
    private bool wasWriting;

    public string Help =>
        "TIMES [SEED]: a robot clicks in the game's real window, which is killed that many times "
        + "while something is bought, claimed, built, upgraded, won or asked of a slow server; nothing may be lost or there twice. "
        + "Needs a screen, for example xvfb-run";

    public int Run(string[] args)
    {
        if (args is ["--robot", var place, var number, var wanted])
        {
            ClickingRobot.Play(place, int.Parse(number, CultureInfo.InvariantCulture), wanted);
            return 0;
        }
        if (args.Length is < 1 or > 2 || !int.TryParse(args[0], out var times)) return ICommand.Misused;
        var random = new Random(args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 1);
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        ClickingRobot.Prepare(folder);
        for (var kill = 0; kill < times; kill++) Play(folder, random, occasions[kill % occasions.Length].Name);
        // The last one may come to rest: every payment has time to arrive.
        Play(folder, random, "");
        NotePayments(last);
        Settle("purchase", payments.Count, int.Parse(last.GetValueOrDefault("cr_i/count_purchase", "0"), CultureInfo.InvariantCulture));
        var done = Done(Path.Combine(folder, "server", "world.db"));
        foreach (var (name, signs) in occasions.Where(static occasion => occasion.Name is "letter" or "team"))
        {
            Settle(
                name,
                asked.Count(question => signs.IsMatch(question) && done.Contains(question[Unanswered.Start.Length..question.IndexOf('/')])),
                answered.Count(signs.IsMatch));
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine("occasion   kills   before its save   lost   doubled");
        foreach (var (name, tally) in tallies) Console.WriteLine($"{name,-8}   {tally.Kills,5}   {tally.Early,15}   {tally.Lost,4}   {tally.Doubled,7}");
        return tallies.Values.Any(static tally => tally.Lost + tally.Doubled > 0) ? 1 : 0;
    }

    /// <summary>The questions that the server has answered with a yes.</summary>
    private static HashSet<string> Done(string place)
    {
        using var world = new SqliteConnection($"Data Source={place};Pooling=False");
        world.Open();
        using var question = world.CreateCommand();
        question.CommandText = "SELECT id FROM once";
        using var rows = question.ExecuteReader();
        var done = new HashSet<string>();
        while (rows.Read()) done.Add(rows.GetString(0));
        return done;
    }

    // What the store has sold or the server has done is settled in the game once.
    private void Settle(string occasion, int done, int paid)
    {
        Console.WriteLine($"{occasion}: done {done} times, settled {paid} times");
        tallies[occasion].Lost += Math.Max(0, done - paid);
        tallies[occasion].Doubled += Math.Max(0, paid - done);
    }

    private void Play(string folder, Random random, string occasion)
    {
        // What follows on the first is to be seen, too; but nobody founds one team after the other.
        (goal, hitsToCome) = (occasion, occasion == "team" ? 0 : random.Next(4));
        hit.Reset();
        started.Reset();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["kill", "--robot", folder, $"{random.Next()}", goal])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        game.OutputDataReceived += (_, line) => Hear(line.Data);
        game.ErrorDataReceived += static (_, line) =>
        {
            if (line.Data?.Contains("Exception", StringComparison.Ordinal) == true) Console.WriteLine(line.Data);
        };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        if (!started.Wait(TimeSpan.FromMinutes(2))) throw new InvalidOperationException("The game doesn't start.");
        hit.Wait(TimeSpan.FromSeconds(goal.Length > 0 ? 60 : 20));
        // While the save is written, between it and the next, or after the last; or before a slow server has answered.
        var most = goal is "letter" or "team" ? 3000 : new[] { 1, 20, 2000, 2000 }[random.Next(4)];
        HoldUp.For(TimeSpan.FromMilliseconds(random.Next(most)));
        var killed = Stopwatch.GetTimestamp();
        game.Kill();
        // Until all that it has said is heard, also of its last save.
        game.WaitForExit();
        wasWriting = Stopwatch.GetElapsedTime(saved, killed) < LongestSave;
        if (goal.Length == 0) return;
        if (Stopwatch.GetElapsedTime(since) > LongestOccasion) now = Other;
        tallies[now].Kills++;
    }

    private void Hear(string? line)
    {
        // A line that was cut off told of a save that had not begun.
        if (line?.Split(' ', 2) is not [("has" or "saves") and var what, var json] || !json.EndsWith(ClickingRobot.LineEnd, StringComparison.Ordinal)) return;
        var goods = Belongings.Read(json[..^ClickingRobot.LineEnd.Length]);
        lock (gate)
        {
            if (what == "has") Compare(goods);
            else Follow(goods);
        }
    }

    private void Compare(Dictionary<string, string> goods)
    {
        var (afterLast, afterBefore) = (Belongings.Changes(last, goods), Belongings.Changes(before, goods));
        if (last.Count > 0 && afterLast.Count > 0)
        {
            if (afterBefore.Count == 0 && wasWriting) tallies[now].Early++;
            else Blame("after the kill", afterLast);
        }
        if (afterLast.Count == 0) NotePayments(last);
        (last, before, now) = (goods, goods, Other);
        started.Set();
    }

    private void Follow(Dictionary<string, string> goods)
    {
        NotePayments(last);
        var changes = Belongings.Changes(last, goods);
        (before, last, saved) = (last, goods, Stopwatch.GetTimestamp());
        if (occasions.FirstOrDefault(occasion => changes.Exists(change => change.By > 0 && occasion.Signs.IsMatch(change.Name))).Name is { } occasion)
        {
            (now, since) = (occasion, Stopwatch.GetTimestamp());
            if (now == goal && --hitsToCome < 0) hit.Set();
        }
        changes.RemoveAll(static change => statistics.IsMatch(change.Name));
        asked.UnionWith(changes
            .Where(static change => change.To.Length > 0 && change.Name.StartsWith(Unanswered.Start, StringComparison.Ordinal))
            .Select(static change => change.Name));
        // A founding that was still open when another one was paid loses its name, but isn't settled.
        if (changes.Exists(static change => purse.IsMatch(change.Name)))
        {
            answered.UnionWith(changes
                .Where(change => change.To.Length == 0
                    && goods.ContainsKey(change.Name.Replace(Unanswered.Start, Unanswered.Settled, StringComparison.Ordinal)))
                .Select(static change => change.Name));
        }
        // Whatever comes is paid for or leaves a mark, and whatever is paid brings something, in the same save.
        if (changes.Count > 0 && changes.TrueForAll(change => purse.IsMatch(change.Name) && change.By == changes[0].By)) Blame("by itself", changes);
    }

    // A payment counts once it has surely been written.
    private void NotePayments(Dictionary<string, string> saved) =>
        payments.UnionWith(saved.Keys.Where(static name => name.StartsWith(PracticeStore.Receipt, StringComparison.Ordinal)));

    private void Blame(string when, List<Difference> changes)
    {
        if (changes.Exists(static change => change.By < 0)) tallies[now].Lost++;
        else tallies[now].Doubled++;
        Console.WriteLine($"{now}, {when}: {string.Join(", ", changes)}");
    }

    private sealed class Tally
    {
        public int Kills, Early, Lost, Doubled;
    }
}
