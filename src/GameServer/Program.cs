// The game server by itself, for a group of friends or a computer that is always on.
//
//   dotnet run -c Release --project src/GameServer -- --port 5080 --open --data FOLDER --newest 1.4.0
//
// --open lets the network in: everybody who can reach this computer can then make an account, see names, teams and chat,
// and write to their team. What the games say to the server isn't encrypted: do it at home, among friends. Over the internet
// put a web server with https in front and give its address.
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Zestova.GameServer;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

var open = args.Contains("--open");
var options = new ServerOptions
{
    Folder = Option("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zestova", "server"),
    Port = int.Parse(Option("--port") ?? "5080", CultureInfo.InvariantCulture),
    Listen = open ? IPAddress.Any : IPAddress.Loopback,
    NewestVersion = Option("--newest"),
    Log = Console.WriteLine,
};
Server server;
try
{
    server = await Server.Start(options);
}
catch (IOException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

Console.WriteLine($"Players on this computer: {server.Address.Port}");
if (open)
{
    var addresses = NetworkInterface.GetAllNetworkInterfaces().SelectMany(static network => network.GetIPProperties().UnicastAddresses)
        .Select(static found => found.Address).Where(static address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));
    foreach (var address in addresses) Console.WriteLine($"Players in this network:  {address}:{server.Address.Port}");
}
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
