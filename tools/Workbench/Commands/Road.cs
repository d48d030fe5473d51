using System.Globalization;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>The road of a new player, shift by shift.</summary>
internal sealed class Road : ICommand
{
    public string Help =>
        "[LEVEL] [--pace P] [--player N] [--stars] [--wild] [--forgetful] [--curious]: a new player goes by the game's own screens "
        + "until that level (16) is won, and cooks every shift; level 96 is the second world's first. "
        + "Pace 0 taps every 0.4 seconds, 1 every 0.8, 2 every 1.2. With --stars all stars of a restaurant are won before the next one. "
        + "A curious one does what the chef asks for. A wild one buys whatever he likes until he loses, and takes boosters along when he is stuck. "
        + "A forgetful one closes the game again and again, right after a save. \"play\" reads what this prints";

    public int Run(string[] args)
    {
        var level = args.Length > 0 && !args[0].StartsWith('-') ? int.Parse(args[0], CultureInfo.InvariantCulture) : 16;
        var pace = args.Option("--pace") is { } slowness ? float.Parse(slowness, CultureInfo.InvariantCulture) : (float?)null;
        using var road = new RoadPlayer(
            int.Parse(args.Option("--player") ?? "1", CultureInfo.InvariantCulture), pace,
            args.Contains("--forgetful"), args.Contains("--curious"), args.Contains("--stars"), args.Contains("--wild"));
        Console.WriteLine("world   level   star   kitchen             result   idle   gap   lives   coins   gems   played");
        var steps = new List<Milestone>();
        var last = GameWorld.At(level);
        foreach (var step in road.Walk(last.World, last.Level))
        {
            steps.Add(step);
            Console.WriteLine(
                $"{step.World,5}   {step.Level,5}   {step.Star,4}   {step.Kitchen,-17}   {(step.Shift.IsWon ? "won" : "lost"),6}   "
                + $"{step.Shift.Idle,4:0%}   {step.Shift.Gap,3:0.0}   {step.Lives,5}   {step.Coins,5}   {step.Gems,4}   "
                + $"{(int)step.Played.TotalHours:00}:{step.Played:mm}");
        }
        var hardest = steps.GroupBy(static step => (step.World, step.Level, step.Star)).MaxBy(static tries => tries.Count())!;
        Console.WriteLine(
            $"{steps.Count} shifts; at most {hardest.Count()} tries at one level ({hardest.Key.World}-{hardest.Key.Level}, star {hardest.Key.Star}); "
            + $"nothing to do in {steps.Average(static step => step.Shift.Idle):0%} of the time, "
            + $"nobody at the bar in {steps.Average(static step => step.Shift.Empty):0%}, "
            + $"{steps.Max(static step => step.Shift.Gap):0.0} seconds at the longest");
        Console.WriteLine(
            $"in the purse after a shift: {steps.Average(static step => step.Coins):0} coins on average, {steps.Max(static step => step.Coins)} at most; "
            + $"at the end {steps[^1].Coins} coins and {steps[^1].Gems} gems");
        if (road.Restarts > 0) Console.WriteLine($"closed and opened again {road.Restarts} times: nothing lost, nothing paid twice");
        return 0;
    }
}
