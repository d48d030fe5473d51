using System.Net;
using Zestova.Desktop;
using Zestova.Game.Data;
using Zestova.Game.Server;
using Zestova.Game.Settings;
using Zestova.Game.Startup;
using Zestova.GameServer;

const string Help = """
    Zestova, a restaurant game.

      --data FOLDER        where the player's files are
      --drawing gl|memory  with the graphics card, or without

    To meet others:
      --server ADDRESS     plays on somebody else's server
      --port NUMBER        where the game's own server listens
      --open               lets the network in there

    For testers:
      --qa                 shows their tools
      --scene NUMBER       starts somewhere else
    """;

Switches switches;
try
{
    switches = Switches.Read(args, Help);
}
catch (FormatException error)
{
    return Trouble.Tell(error.Message);
}
if (switches.WantsHelp)
{
    Console.WriteLine(Help);
    // There, a program with a window of its own has no console.
    if (OperatingSystem.IsWindows()) MessageBox.Show("Zestova", Help, isTrouble: false);
    return 0;
}
try
{
    return Play(switches);
}
catch (Exception error)
{
    return Trouble.Tell(error);
}

static int Play(Switches switches)
{
    _ = StartScene.Prepare(new View(1280, 720).Scale);
    // Whoever starts the program inside an archive, or has copied it alone, lacks all the rest: also the texts in his language.
    if (!Resources.AreComplete || !Libraries.AreComplete)
    {
        return Trouble.Tell("Some of the game's files are missing or damaged.\nCopy or unpack the whole folder and start the game from there.");
    }
    var folder = switches.Text("--data") ?? Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Zestova");
    try
    {
        Directory.CreateDirectory(folder);
    }
    catch (Exception error) when (SafeFile.IsRefusal(error))
    {
        return Trouble.Tell("Start/NoFolder", folder);
    }
    using var game = OneGame.Begin(folder, out var isInFront);
    if (game is null) return isInFront ? 0 : Trouble.Tell("Start/Open", "");
    LogFile.Begin(folder);
    try
    {
        App.Start(folder);
        SaveRepairs.OnThisComputer();
        DataLoginUtils.FindPlayer();
    }
    catch (Exception error) when (SafeFile.IsRefusal(error))
    {
        LogFile.Write(error.ToString());
        return Trouble.Tell("Start/Unreadable", folder);
    }
    return Run(switches) ? 0 : Trouble.Ended([.. Environment.GetCommandLineArgs().Skip(1)]);
}

static bool Run(Switches switches)
{
    Fresh.Register();
    (LocalServer.Named, LocalServer.Port, LocalServer.IsOpen) = (switches.Text("--server") ?? "", switches.Number("--port", 0), switches.Has("--open"));
    LocalServer.Start = static async (folder, port, isOpen) =>
    {
        var server = await Server.Start(new ServerOptions
        {
            Folder = folder,
            Port = port,
            Listen = isOpen ? IPAddress.Any : IPAddress.Loopback,
            Log = Log.Write,
            IsQuiet = true,
        });
        return (server.Address, () => server.IsOpen, server);
    };
    using var window = new Window("Zestova", switches.Text("--drawing"));
    if (switches.Has("--qa")) QaMode.Start();
    var scene = switches.Number("--scene", 0);
    // The first scene starts the services itself, after the first picture.
    if (scene != 0) GameServices.Start();
    Scenes.Open(scene);
    return window.Run();
}
