using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Threading.Channels;
using Microsoft.AspNetCore.Connections;
using Zestova.GameServer;

const string help = """
    The game server by itself, for a group of friends or a computer that is always on.

      --port NUMBER     where games find it; 5080 unless you name another
      --open            lets the network in
      --data FOLDER     where its world is kept
      --newest VERSION  tells players with an older game that there is a new one
      --help            this text

    With --open, anybody who can reach this computer can create an account, see names, teams and chat, and write to their team.
    What the games send to the server isn't encrypted: only do this at home, among friends. To play over the internet, put a web
    server with HTTPS in front of it and give your friends that address.
    """;

// A console on Windows takes no lines while text is marked in it, and no player may wait for that.
var lines = Channel.CreateBounded<string>(1000);
_ = Task.Run(Print);
Server server;
bool open;
string folder;
try
{
    var switches = Switches.Read(args, help);
    if (switches.WantsHelp)
    {
        Console.WriteLine(help);
        return 0;
    }
    if (!NativeLibrary.TryLoad("e_sqlite3", typeof(SqliteConnection).Assembly, null, out _))
    {
        throw new IOException("A file next to the program is missing or damaged. Copy the whole folder and start the program from there.");
    }
    open = switches.Has("--open");
    folder = switches.Text("--data") is { } named
        ? Path.GetFullPath(named)
        : Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            "Zestova", "server");
    server = await Server.Start(new ServerOptions
    {
        Folder = folder,
        Port = switches.Number("--port", 5080),
        Listen = open ? IPAddress.Any : IPAddress.Loopback,
        NewestVersion = switches.Text("--newest"),
        IsAlone = true,
        Log = Say,
    });
}
catch (Exception error) when (error is FormatException or IOException or SocketException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error switch
    {
        SocketException or { InnerException: AddressInUseException } => $"{error.Message.TrimEnd('.')}. Choose another port with --port.",
        UnauthorizedAccessException => $"{error.Message.TrimEnd('.')}. Choose another folder with --data.",
        _ => error.Message,
    });
    // There, a console that was opened for this program alone closes with it, and nobody could read why.
    if (OperatingSystem.IsWindows() && GetConsoleProcessList(new int[1], 1) == 1)
    {
        Console.Error.WriteLine("Press Enter to close this window.");
        Console.ReadLine();
    }
    return 1;
}

Say($"Players on this computer: 127.0.0.1:{server.Address.Port}");
if (open)
{
    var addresses = NetworkInterface.GetAllNetworkInterfaces().SelectMany(static network => network.GetIPProperties().UnicastAddresses)
        .Select(static found => found.Address).Where(static address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));
    foreach (var address in addresses) Say($"Players on this network:  {address}:{server.Address.Port}");
}
Say($"Press Ctrl+C to stop. Everything is kept in {folder}");
var end = new TaskCompletionSource();
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
await end.Task;
await server.DisposeAsync();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();
}

void Say(string line) => lines.Writer.TryWrite(line);

async Task Print()
{
    await foreach (var line in lines.Reader.ReadAllAsync())
    {
        try
        {
            Console.WriteLine(line);
        }
        catch (IOException)
        {
            // Whoever sends all this to a file on a disk that is full has a server nevertheless.
        }
    }
}

[DllImport("kernel32")]
static extern int GetConsoleProcessList(int[] processes, int length);
