using Zestova.Game.Kit;

// Switches: --drawing gl|memory, --data FOLDER, --scene INDEX, --qa for testers' tools.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

var data = Option("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zestova");
App.Start(data);
Templates.Register(typeof(Panel).Assembly);
using var window = new Window("Zestova", Option("--drawing"));
Audio.Open();
if (args.Contains("--qa")) Zestova.Game.Shell.QaMode.Start();
Scenes.Open(int.Parse(Option("--scene") ?? "90"));
window.Run();
return 0;
