using Zestova.Game.Shell;
using Zestova.Game.Startup;

// Switches: --data FOLDER for the player's files, --scene INDEX to begin somewhere else, --drawing gl|memory, --qa for testers' tools.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

App.Start(Option("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zestova"));
Templates.Register(typeof(StartScene).Assembly);
using var window = new Window("Zestova", Option("--drawing"));
if (args.Contains("--qa")) QaMode.Start();
var scene = int.Parse(Option("--scene") ?? "0");
// The first scene starts the services itself, after the first picture.
if (scene != 0) GameServices.Start();
Scenes.Open(scene);
window.Run();
return 0;
