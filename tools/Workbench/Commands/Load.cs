using System.Diagnostics;

namespace Zestova.Workbench.Commands;

/// <summary>Measures the start: the first load of a fresh process, as players have it. Build with -c Release for numbers that count.</summary>
internal sealed class Load : ICommand
{
    public string Help => "milliseconds to load the tables that the game needs at its start, and the player's save before them";

    public int Run(string[] args)
    {
        App.Start();
        Console.WriteLine($"save   {Time(static () => _ = DataManager.GetDataModel().currency.GetInt("")):0} ms");
        Console.WriteLine($"tables {Time(ConnectDB.LoadDataGame):0} ms");
        return 0;
    }

    private static double Time(Action work)
    {
        var watch = Stopwatch.StartNew();
        work();
        return watch.Elapsed.TotalMilliseconds;
    }
}
