// Makes and checks content, draws any screen to a picture, plays levels by itself, measures.
//
//   dotnet run -c Release --project tools/Workbench -- COMMAND ...
//
// A command is a class in Commands/ that implements ICommand; its name is the class's name in lower case.
using Zestova.Workbench;

var commands = typeof(ICommand).Assembly.GetTypes()
    .Where(t => t.IsClass && t.IsAssignableTo(typeof(ICommand)))
    .ToDictionary(t => t.Name.ToLowerInvariant(), t => (ICommand)Activator.CreateInstance(t)!);

if (args.Length > 0 && commands.TryGetValue(args[0], out var command))
{
    int result;
    using var tables = new ChangedTables(ContentFolder.Find());
    try
    {
        result = command.Run(args[1..]);
    }
    catch (MissingValueException)
    {
        result = ICommand.Misused;
    }
    catch (InvalidDataException error)
    {
        Console.Error.WriteLine(error.Message);
        result = 1;
    }
    if (result == ICommand.Misused) Console.Error.WriteLine($"{args[0]} {command.Help}");
    return result;
}

foreach (var (name, known) in commands.OrderBy(c => c.Key, StringComparer.Ordinal)) Console.Error.WriteLine($"{name,-10} {known.Help}");
return ICommand.Misused;
