using System.Globalization;
using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>Can the levels be won, and how often? Every level is played by twenty players who see it for the first time.</summary>
internal sealed class Play : ICommand
{
    private const int Players = 20;

    private int restaurant, seed;
    private List<int> levels = [], tiers = [];
    private string[] road = [];
    private float? pace;

    public string Help =>
        "RESTAURANT [LEVELS] [--tier TIERS] [--seed N] [--pace P] [--road FILE]: plays real shifts (\"play 1 1-15 --tier 1-3\"); "
        + "fails when nobody wins a level. With what \"road\" has printed the kitchen is the one that players own by then, "
        + "otherwise the one that a level asks for.";

    public int Run(string[] args)
    {
        if (!TryRead(args)) return ICommand.Misused;
        // Before anything else of the game, so that every shift can begin afresh.
        Easel.Start();
        var isEveryLevelWon = true;
        var shares = new List<string>();
        foreach (var tier in tiers)
        {
            Console.WriteLine($"star {tier}    won at first   goal   hungry   idle   empty   gap   left at the goal");
            var wins = 0;
            foreach (var (level, row) in ContentFolder.Find().Read(Table.GamePlay(restaurant, tier)).Where(row => levels.Contains(row.Key)))
            {
                var first = seed + (Players * (level + (200 * tier)));
                var kitchen = Owned(row, tier);
                var tries = Enumerable.Range(first, Players)
                    .Select(player => LevelPlayer.Try(restaurant, row, tier, new Hands(player, pace), kitchen)).ToList();
                var won = tries.Count(attempt => attempt.IsWon);
                wins += won;
                isEveryLevelWon &= won > 0;
                var left = $"{tries.Average(attempt => attempt.Left):0} {(row.Mode == 1 ? "seconds" : "customers")}";
                Console.WriteLine(
                    $"{level,6}   {won,9} of {Players}   {tries.Average(attempt => attempt.Goal),4:0%}   {tries.Average(attempt => attempt.Hungry),6:0.0}   "
                    + $"{tries.Average(attempt => attempt.Idle),4:0%}   {tries.Average(attempt => attempt.Empty),5:0%}   "
                    + $"{tries.Max(attempt => attempt.Gap),3:0.0}   {left}");
            }
            shares.Add($"star {tier}: {wins / (float)(Players * levels.Count):0%} of all first tries won");
        }
        shares.ForEach(Console.WriteLine);
        return isEveryLevelWon ? 0 : 1;
    }

    /// <summary>
    /// What the walk had when it came for the star: the first in passing, the second once the level's group is done, the third once the restaurant is.
    /// Whoever comes back buys what the level asks for, as far as the money goes.
    /// </summary>
    private int[]? Owned(TableGameplay level, int tier)
    {
        var at = Kitchens.Of(restaurant);
        var course = new Course(at);
        var due = tier switch { 1 => level.Level, 2 => course.GroupEnd(level.Level), _ => at.Last };
        var steps = road.Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(step => step.Length > 3 && step[0] == $"{at.World}" && int.TryParse(step[1], out var number) && number >= at.First && number <= at.Last)
            .SkipWhile(step => step[1] != $"{due}").ToList();
        if (steps.Find(step => step[1] == $"{level.Level}" && step[2] == $"{tier}") is { } passing) return Kitchen(passing);
        if (steps.FirstOrDefault() is not { } before) return null;
        var kitchen = Kitchen(before);
        var coins = int.Parse(before[8], CultureInfo.InvariantCulture);
        var asked = UpgradeTable.Kitchen(at, level.NeedToUpgrade);
        foreach (var step in new UpgradeTable(at).Steps)
        {
            if (kitchen[step.Item] != step.To - 1 || asked[step.Item] < step.To) continue;
            coins -= step.Coins;
            if (coins < 0) break;
            kitchen[step.Item] = step.To;
        }
        return kitchen;

        static int[] Kitchen(string[] step) => [1, .. step[3].Select(static digit => digit - '0')];
    }

    private bool TryRead(string[] args)
    {
        if (args.Length == 0 || !int.TryParse(args[0], out restaurant) || restaurant < 1 || restaurant > Kitchens.All.Length) return false;
        var at = Kitchens.Of(restaurant);
        levels = Range(args.Length > 1 && !args[1].StartsWith('-') ? args[1] : $"{at.First}-{at.Last}");
        tiers = Range(args.Option("--tier") ?? "1-3");
        seed = int.Parse(args.Option("--seed") ?? "0", CultureInfo.InvariantCulture);
        if (args.Option("--pace") is { } slowness) pace = float.Parse(slowness, CultureInfo.InvariantCulture);
        if (args.Option("--road") is { } file) road = File.ReadAllLines(file);
        return levels.Count > 0 && levels[0] >= at.First && levels[^1] <= at.Last && tiers.Count > 0 && tiers[0] >= 1 && tiers[^1] <= 4;
    }

    /// <summary>"3" or "1-15" as numbers; none when it says neither.</summary>
    private static List<int> Range(string text)
    {
        var ends = text.Split('-');
        return int.TryParse(ends[0], out var first) && int.TryParse(ends[^1], out var last) && last >= first
            ? [.. Enumerable.Range(first, last - first + 1)]
            : [];
    }
}
