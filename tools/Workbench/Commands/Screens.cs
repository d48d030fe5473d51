namespace Zestova.Workbench.Commands;

internal sealed class Screens : ICommand
{
    public string Help =>
        "[FOLDER]: all scenes and screens by name, with the operation that opens each and the looks that it declares; "
        + "testers open screens in the game with key 3. Into a folder it writes what players meet: "
        + "what each of them shows, what each tap does, what the chef teaches, and small pictures";

    public int Run(string[] args)
    {
        if (args is [var folder])
        {
            File.WriteAllText(Path.Combine(folder, "screens.txt"), $"{string.Join("\n\n", Sights.All())}\n");
            File.WriteAllText(Path.Combine(folder, "taps.txt"), $"{string.Join("\n\n", Taps.All())}\n");
            Album.Save(Path.Combine(folder, "album"));
            return 0;
        }
        Easel.Start();
        var operations = UIController.Screens.ToLookup(static screen => screen.Value, static screen => screen.Key);
        foreach (var name in Easel.Names)
            Console.WriteLine($"{name,-40} {string.Join(", ", operations[name]),-32} {string.Join(", ", Templates.States(name))}".TrimEnd());
        var missing = UIController.Screens.Values.Where(static path => !Templates.Exists(path)).ToArray();
        Console.WriteLine(missing.Length == 0 ? $"{Templates.Paths.Count()} screens" : $"missing: {string.Join(", ", missing)}");
        return missing.Length == 0 ? 0 : 1;
    }
}
