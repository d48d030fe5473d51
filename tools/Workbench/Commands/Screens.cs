namespace Zestova.Workbench.Commands;

internal sealed class Screens : ICommand
{
    public string Help => "the screens that the game opens by name, and which of them exist";

    public int Run(string[] args)
    {
        Easel.Start();
        foreach (var (operation, path) in UIController.Screens.OrderBy(s => s.Value, StringComparer.Ordinal))
        {
            Console.WriteLine($"{(Templates.Exists(path) ? "x" : " ")} {path,-40} {operation}");
        }
        Console.WriteLine($"{UIController.Screens.Values.Count(Templates.Exists)} of {UIController.Screens.Count}");
        return 0;
    }
}
