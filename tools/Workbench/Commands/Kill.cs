using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>
/// Kills the game again and again while a robot clicks in its window, each time where something is bought, claimed, built, upgraded or won.
/// What was saved last, or was just being saved, must be there at the next start, whole; and nothing is paid without a mark that says so.
/// </summary>
internal sealed class Kill : ICommand
{
    private const string Other = "other";

    /// <summary>Whatever is older must be on the disk, however busy the computer is.</summary>
    private static readonly TimeSpan LongestSave = TimeSpan.FromSeconds(1);

    /// <summary>Which preferences grow during an occasion. The first that fits names it: a win also counts for achievements.</summary>
    private static readonly (string Name, Regex Signs)[] occasions =
    [
        ("win", new("^_NumberWinAds")),
        ("build", new("Decorate.*(Process|Data)")),
        ("upgrade", new("^(upgr_res.*/lvl|cr_s/DataTimeUpgrade)")),
        ("letter", new("^Unanswered")),
        ("claim", new("^(achi/.*/levelDone|DONE_DAILY_TASK|CLAIM_GIFT|WATCH_.*_GIFT|ScoreTask11$)")),
        ("purchase", new("^(PracticeReceipt|PAID_PURCHASES|cr_i/boost)")),
    ];

    private static readonly Regex purse = new("^(cr_i/(pg|total_card|boost.*)|world._i/map_coin)$"), statistics = new("^(achi/.*/score|ScoreTask)");

    private readonly Lock gate = new();
    private readonly ManualResetEventSlim hit = new(), started = new();
    private readonly Dictionary<string, Tally> tallies = occasions.Select(static occasion => occasion.Name).Append(Other).ToDictionary(static name => name, static _ => new Tally());
    private readonly HashSet<string> payments = [];

    // What the last save holds, and the one before: it may still be the one on the disk.
    private Dictionary<string, string> last = [], before = [];
    private string goal = "", now = Other;
    private int hitsToCome;
    private long since, saved;
    private bool wasWriting;

    public string Help => "TIMES [SEED]: a robot clicks in the game's real window, which is killed that many times while something is bought, claimed, built, upgraded or won; nothing may be lost or there twice. Needs a screen, for example xvfb-run";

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
        Directory.Delete(folder, recursive: true);
        NotePayments(last);
        var bought = int.Parse(last.GetValueOrDefault("cr_i/count_purchase", "0"), CultureInfo.InvariantCulture);
        tallies["purchase"].Lost += Math.Max(0, payments.Count - bought);
        tallies["purchase"].Doubled += Math.Max(0, bought - payments.Count);
        Console.WriteLine("occasion   kills   before its save   lost   doubled");
        foreach (var (name, tally) in tallies) Console.WriteLine($"{name,-8}   {tally.Kills,5}   {tally.Early,15}   {tally.Lost,4}   {tally.Doubled,7}");
        Console.WriteLine($"{payments.Count} payments, {bought} brought their goods");
        return tallies.Values.Any(static tally => tally.Lost + tally.Doubled > 0) ? 1 : 0;
    }

    private void Play(string folder, Random random, string occasion)
    {
        // What follows on the first is to be seen, too.
        (goal, hitsToCome) = (occasion, random.Next(4));
        hit.Reset();
        started.Reset();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["kill", "--robot", folder, $"{random.Next()}", goal]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        game.OutputDataReceived += (_, line) => Hear(line.Data);
        game.ErrorDataReceived += static (_, line) =>
        {
            if (line.Data?.Contains("Exception", StringComparison.Ordinal) == true) Console.WriteLine(line.Data);
        };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        if (!started.Wait(TimeSpan.FromMinutes(2))) throw new InvalidOperationException("The game doesn't start.");
        hit.Wait(TimeSpan.FromSeconds(goal.Length > 0 ? 60 : 20));
        // While the save is written, between it and the next, or after the last.
        ((IAsyncResult)Task.Delay(random.Next(3) switch { 0 => 0, 1 => random.Next(20), _ => random.Next(2000) })).AsyncWaitHandle.WaitOne();
        wasWriting = Stopwatch.GetElapsedTime(saved) < LongestSave;
        game.Kill();
        game.WaitForExit();
        if (goal.Length == 0) return;
        if (Stopwatch.GetElapsedTime(since).TotalSeconds > 1) now = Other;
        tallies[now].Kills++;
    }

    private void Hear(string? line)
    {
        if (line?.Split(' ', 2) is not [("has" or "saves") and var what, var json]) return;
        var goods = new Dictionary<string, string>();
        using (var text = JsonDocument.Parse(json)) Read(text.RootElement, "", goods);
        lock (gate)
        {
            if (what == "has") Compare(goods);
            else Follow(goods);
        }
    }

    private void Compare(Dictionary<string, string> goods)
    {
        var (afterLast, afterBefore) = (Changes(last, goods), Changes(before, goods));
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
        var changes = Changes(last, goods);
        (before, last, saved) = (last, goods, Stopwatch.GetTimestamp());
        if (occasions.FirstOrDefault(occasion => changes.Exists(change => change.By > 0 && occasion.Signs.IsMatch(change.Name))).Name is { } occasion)
        {
            (now, since) = (occasion, Stopwatch.GetTimestamp());
            if (now == goal && --hitsToCome < 0) hit.Set();
        }
        changes.RemoveAll(static change => statistics.IsMatch(change.Name));
        if (changes.Exists(static change => change.To.Length == 0 && change.Name.StartsWith("Unanswered", StringComparison.Ordinal)) && !changes.Exists(static change => purse.IsMatch(change.Name))) Blame("answered with nothing", changes);
        // Whatever comes is paid for or leaves a mark, and whatever is paid brings something, in the same save.
        if (changes.Count > 0 && changes.TrueForAll(change => purse.IsMatch(change.Name) && change.By == changes[0].By)) Blame("by itself", changes);
    }

    // A payment counts once it has surely been written.
    private void NotePayments(Dictionary<string, string> saved) => payments.UnionWith(saved.Keys.Where(static name => name.StartsWith(PracticeStore.Receipt, StringComparison.Ordinal)));

    private void Blame(string when, List<Change> changes)
    {
        if (changes.Exists(static change => change.By < 0)) tallies[now].Lost++;
        else tallies[now].Doubled++;
        Console.WriteLine($"{now}, {when}: {string.Join(", ", changes)}");
    }

    /// <summary>Gives everything that is saved a name of its own, also where many things are kept in one text.</summary>
    private static void Read(JsonElement value, string name, Dictionary<string, string> goods)
    {
        if (value.ValueKind == JsonValueKind.Object)
        {
            foreach (var item in value.EnumerateObject()) Read(item.Value, name.Length == 0 ? item.Name : $"{name}/{item.Name}", goods);
        }
        else if (value.ValueKind == JsonValueKind.Array)
        {
            foreach (var (i, item) in value.EnumerateArray().Index()) Read(item, $"{name}/{i}", goods);
        }
        else if (value.ToString() is ['{' or '[', ..] text)
        {
            using var inner = JsonDocument.Parse(text);
            Read(inner.RootElement, name, goods);
        }
        else
        {
            goods[name] = value.ToString();
        }
    }

    private static List<Change> Changes(Dictionary<string, string> from, Dictionary<string, string> to) =>
        [.. from.Keys.Union(to.Keys).Select(name => new Change(name, from.GetValueOrDefault(name, ""), to.GetValueOrDefault(name, ""))).Where(static change => change.From != change.To)];

    private sealed record Change(string Name, string From, string To)
    {
        /// <summary>1 for more, or for something else; -1 for less.</summary>
        public int By => To.Length == 0 || (double.TryParse(From, CultureInfo.InvariantCulture, out var from) && double.TryParse(To, CultureInfo.InvariantCulture, out var to) && to < from) ? -1 : 1;

        public override string ToString() => $"{Name} {From} → {To}";
    }

    private sealed class Tally
    {
        public int Kills, Early, Lost, Doubled;
    }
}
