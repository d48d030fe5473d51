using System.Globalization;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>The road of a new player, shift by shift.</summary>
internal sealed class Road : ICommand
{
    public string Help => "[LEVEL] [--player N] [--forgetful] [--curious]: a new player goes by the game's own screens until that level (16) is won, and cooks every shift; level 96 is the second world's first. A curious one does what the chef asks for. A forgetful one closes the game after everything it saves";

    public int Run(string[] args)
    {
        var level = args.Length > 0 && !args[0].StartsWith('-') ? int.Parse(args[0], CultureInfo.InvariantCulture) : 16;
        var player = Array.IndexOf(args, "--player") is >= 0 and var at ? int.Parse(args[at + 1], CultureInfo.InvariantCulture) : 1;
        using var road = new RoadPlayer(player, args.Contains("--forgetful"), args.Contains("--curious"));
        Console.WriteLine("world   level   result   lives   coins   gems   played");
        foreach (var step in level > GameData.TOTAL_LEVEL_WORLD1 ? road.Walk(2, level - GameData.TOTAL_LEVEL_WORLD1) : road.Walk(1, level))
        {
            Console.WriteLine($"{step.World,5}   {step.Level,5}   {(step.IsWon ? "won" : "lost"),6}   {step.Lives,5}   {step.Coins,5}   {step.Gems,4}   {(int)step.Played.TotalHours:00}:{step.Played:mm}");
        }
        if (road.Restarts > 0) Console.WriteLine($"closed and opened again {road.Restarts} times: nothing lost, nothing paid twice");
        return 0;
    }
}
