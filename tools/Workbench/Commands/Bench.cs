namespace Zestova.Workbench.Commands;

/// <summary>A measurement is a class in Benches/ with a static method Run; its name is the class's name in lower case.</summary>
internal sealed class Bench : ICommand
{
    private static readonly Dictionary<string, Action> benches = typeof(Bench).Assembly.GetTypes()
        .Where(t => t.Namespace == "Zestova.Workbench.Benches" && !t.IsNested && t.GetMethod("Run", []) is not null)
        .ToDictionary(t => t.Name.ToLowerInvariant(), t => t.GetMethod("Run", [])!.CreateDelegate<Action>());

    public string Help => $"[{string.Join(" | ", benches.Keys)}]: measures, in lines of JSON (use -c Release)";

    public int Run(string[] args)
    {
        // Some take another build to compare with.
        if (!args.All(static arg => benches.ContainsKey(arg) || arg.EndsWith(".dll", StringComparison.Ordinal))) return ICommand.Misused;
        foreach (var (name, run) in benches.OrderBy(b => b.Key, StringComparer.Ordinal))
        {
            if (args.Length == 0 || args.Contains(name)) run();
        }
        return 0;
    }
}
