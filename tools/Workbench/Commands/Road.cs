using System.Globalization;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>The road of a new player, shift by shift.</summary>
internal sealed class Road : ICommand
{
    public string Help => "[LEVEL] [--player N]: a new player goes by the game's own screens until that level (16) is won, and cooks every shift";

    public int Run(string[] args)
    {
        var level = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 16;
        var player = args is [_, "--player", var number] ? int.Parse(number, CultureInfo.InvariantCulture) : 1;
        Console.WriteLine("level   result   lives   coins   gems   played");
        foreach (var step in new RoadPlayer(player).Walk(level))
        {
            Console.WriteLine($"{step.Level,5}   {(step.IsWon ? "won" : "lost"),6}   {step.Lives,5}   {step.Coins,5}   {step.Gems,4}   {step.Played:hh\\:mm}");
        }
        return 0;
    }
}
