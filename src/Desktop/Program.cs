using System.Net;
using Zestova.Game.Server;
using Zestova.Game.Shell;
using Zestova.Game.Startup;
using Zestova.GameServer;

// Switches: --data FOLDER for the player's files, --scene INDEX to begin somewhere else, --drawing gl|memory, --qa for testers' tools.
// To meet others: --server ADDRESS for the server of somebody else, --port NUMBER and --open for an own one that lets the network in.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

_ = StartScene.Prepare(new View(1280, 720).Scale);
App.Start(Option("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zestova"));
Templates.Register(typeof(StartScene).Assembly);
(LocalServer.Named, LocalServer.Port, LocalServer.IsOpen) = (Option("--server") ?? "", int.Parse(Option("--port") ?? "0"), args.Contains("--open"));
LocalServer.Start = static async (folder, port, isOpen) =>
{
    var server = await Server.Start(new ServerOptions { Folder = folder, Port = port, Listen = isOpen ? IPAddress.Any : IPAddress.Loopback });
    return (server.Address, server);
};
using var window = new Window("Zestova", Option("--drawing"));
if (args.Contains("--qa")) QaMode.Start();
var scene = int.Parse(Option("--scene") ?? "0");
// The first scene starts the services itself, after the first picture.
if (scene != 0) GameServices.Start();
Scenes.Open(scene);
window.Run();
return 0;
