using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;

namespace Zestova.GameServer.Wire;

/// <summary>
/// Lets connections in while there are places: each is an open file, and a program that may open no more of them ends. Half of them belong to this
/// computer, where the game is, or a web server through which all players come; the others to the network, and a quarter of those at most to one
/// address. Whoever finds none is gone before the next one comes in.
/// </summary>
internal sealed class Entrance(IConnectionListenerFactory network, int places) : IConnectionListenerFactory, IConnectionListener
{
    private const int MostPlaces = 2000, OtherFiles = 300;

    private readonly Dictionary<IPAddress, int> taken = [];
    private IConnectionListener door = null!;
    private int all;

    /// <summary>How many connections this program can bear.</summary>
    public static int Places => FilesAllowed() is { } files ? Math.Clamp(files - OtherFiles, OtherFiles / 3, MostPlaces) : MostPlaces;

    public EndPoint EndPoint => door.EndPoint;

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default)
    {
        door = await network.BindAsync(endpoint, cancellationToken);
        return this;
    }

    public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
    {
        while (await door.AcceptAsync(cancellationToken) is { } connection)
        {
            var sender = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
            if (Enter(sender)) return new Guest(connection, () => Leave(sender));
            await connection.DisposeAsync();
        }
        return null;
    }

    public ValueTask UnbindAsync(CancellationToken cancellationToken = default) => door.UnbindAsync(cancellationToken);

    public ValueTask DisposeAsync() => door.DisposeAsync();

    // Only Linux has a limit that matters, and names it: "Max open files  1024  524288  files".
    private static int? FilesAllowed() => OperatingSystem.IsLinux()
        && File.ReadLines("/proc/self/limits").FirstOrDefault(static line => line.StartsWith("Max open files", StringComparison.Ordinal)) is { } line
        && int.TryParse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[3], out var files) ? files : null;

    private bool Enter(IPAddress sender)
    {
        lock (taken)
        {
            var (own, ofSender) = (taken.GetValueOrDefault(IPAddress.Loopback), taken.GetValueOrDefault(sender));
            var isOwn = sender.Equals(IPAddress.Loopback);
            if ((isOwn ? own : all - own) >= places / 2 || (!isOwn && ofSender >= places / 8)) return false;
            taken[sender] = ofSender + 1;
            all++;
            return true;
        }
    }

    private void Leave(IPAddress sender)
    {
        lock (taken)
        {
            all--;
            // Addresses come and go: nothing stays of one that has left.
            if (--taken[sender] == 0) taken.Remove(sender);
        }
    }

    /// <summary>A connection that gives its place back once its file is closed.</summary>
    private sealed class Guest(ConnectionContext connection, Action left) : ConnectionContext
    {
        public override string ConnectionId { get => connection.ConnectionId; set => connection.ConnectionId = value; }

        public override IFeatureCollection Features => connection.Features;

        public override IDictionary<object, object?> Items { get => connection.Items; set => connection.Items = value; }

        public override System.IO.Pipelines.IDuplexPipe Transport { get => connection.Transport; set => connection.Transport = value; }

        public override CancellationToken ConnectionClosed { get => connection.ConnectionClosed; set => connection.ConnectionClosed = value; }

        public override EndPoint? LocalEndPoint { get => connection.LocalEndPoint; set => connection.LocalEndPoint = value; }

        public override EndPoint? RemoteEndPoint { get => connection.RemoteEndPoint; set => connection.RemoteEndPoint = value; }

        public override void Abort(ConnectionAbortedException abortReason) => connection.Abort(abortReason);

        public override async ValueTask DisposeAsync()
        {
            await connection.DisposeAsync();
            left();
        }
    }
}
