using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Zestova.GameServer;

/// <summary>
/// The game server: accounts, saves, mail, tournaments, teams and their chat. Start it inside another program, on a worker:
/// <code>
/// await using var server = await Server.Start(new ServerOptions { Folder = folder });
/// // server.Address is http://127.0.0.1:40123/ ; operations lie below apix/, the chat at socket.io/
/// </code>
/// Or by itself: <c>dotnet run --project src/GameServer</c>. When another program already serves the same folder,
/// Address is that one's, and disposing leaves it alone; see <see cref="ServerOptions.IsAlone"/>.
/// </summary>
public sealed class Server : IAsyncDisposable
{
    private static readonly TimeSpan Goodbye = TimeSpan.FromMilliseconds(300);

    private readonly Func<bool> isOpen;
    private Func<ValueTask>? stop;

    private Server(Uri address, Func<bool> isOpen, World? world, Func<ValueTask> stop) =>
        (Address, this.isOpen, World, this.stop) = (address, isOpen, world, stop);

    /// <summary>Ends in a slash.</summary>
    public Uri Address { get; }

    /// <summary>Whether the network may come in, also to another program's server: that one may have begun anew since, and otherwise.</summary>
    public bool IsOpen => isOpen();

    /// <summary>For tests that spoil the records; null when another program keeps them.</summary>
    internal World? World { get; }

    public static async Task<Server> Start(ServerOptions options)
    {
        if (options.Folder is not null) Directory.CreateDirectory(options.Folder);
        World world;
        try
        {
            world = new World(options);
        }
        catch (SqliteException error) when (RecordsFile.IsInUse(error) && options.IsAlone)
        {
            throw new IOException($"A game or a server with this data is running. End it first, or name another folder with --data. ({options.Folder})");
        }
        catch (SqliteException error) when (RecordsFile.IsInUse(error) && AddressFile.Read(options.Folder) is { } other)
        {
            return new Server(other, () => AddressFile.IsOpen(options.Folder), null, static () => ValueTask.CompletedTask);
        }
        catch (SqliteException error)
        {
            throw new IOException($"The records in {options.Folder} can't be opened: {error.Message}", error);
        }
        var sockets = new Sockets(world);
        var kestrel = Kestrel(options);
        var isOpen = !IPAddress.IsLoopback(options.Listen);
        Uri address;
        try
        {
            AddressFile.Clear(options.Folder);
            await kestrel.StartAsync(new Door(new Desk(world), sockets), CancellationToken.None);
            // Also a server for the whole network is reached from this computer.
            address = new UriBuilder(kestrel.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.First())
            {
                Host = IPAddress.Loopback.ToString(),
            }.Uri;
            AddressFile.Write(options.Folder, address, isOpen);
        }
        catch
        {
            kestrel.Dispose();
            world.Dispose();
            throw;
        }
        var pulse = new Pulse(world, sockets);
        var timer = options.Time.CreateTimer(_ => pulse.Beat(), null, Pulse.Every, Pulse.Every);
        return new Server(address, () => isOpen, world, async () =>
        {
            await timer.DisposeAsync();
            // First, or everything waits for the games to leave.
            sockets.Stop();
            using var patience = new CancellationTokenSource(Goodbye);
            await kestrel.StopAsync(patience.Token);
            kestrel.Dispose();
            try
            {
                // While the records are still held: afterwards it could be the next server's.
                AddressFile.Clear(options.Folder);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The next server does it.
            }
            world.Dispose();
        });
    }

    /// <summary>Ends at once; games that are connected find the next server by themselves.</summary>
    public ValueTask DisposeAsync() => Interlocked.Exchange(ref stop, null)?.Invoke() ?? ValueTask.CompletedTask;

    // The web server alone, without the host that usually comes with it: that takes longer to start than all the rest.
    private static KestrelServer Kestrel(ServerOptions options)
    {
        var settings = new KestrelServerOptions { AddServerHeader = false };
        settings.Listen(options.Listen, options.Port);
        // Small buffers both ways: larger ones would hold a whole save for each connection, and Shelf doesn't count them.
        var sockets = new SocketTransportFactory(
            Options.Create(new SocketTransportOptions { MaxReadBufferSize = Operation.UsualSize, CreateBoundListenSocket = Bind }),
            NullLoggerFactory.Instance);
        return new KestrelServer(Options.Create(settings), new Entrance(sockets, options.Places), NullLoggerFactory.Instance);
    }

    // Its connections inherit the buffer.
    private static Socket Bind(EndPoint place)
    {
        var socket = SocketTransportOptions.CreateDefaultBoundListenSocket(place);
        socket.SendBufferSize = Operation.UsualSize;
        return socket;
    }
}
