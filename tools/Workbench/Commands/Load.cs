using System.Diagnostics;
using Zestova.Engine;
using Zestova.Game.Startup;

namespace Zestova.Workbench.Commands;

/// <summary>Measures the start: the first load of a fresh process, as players have it. Build with -c Release for numbers that count.</summary>
internal sealed class Load : ICommand
{
    public string Help => "Milliseconds to load all tables that the game needs at its start.";

    public int Run(string[] args)
    {
        App.Start();
        var watch = Stopwatch.StartNew();
        ConnectDB.LoadDataGame();
        Console.WriteLine($"{watch.Elapsed.TotalMilliseconds:0} ms");
        return 0;
    }
}
