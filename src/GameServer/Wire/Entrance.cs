using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http.Features;

namespace Zestova.GameServer.Wire;

/// <summary>
/// Lets connections in while there are places: each is an open file, and a program that may open no more of them ends. Half of them belong to this
/// computer, where the game is, or a web server through which all players come; the others to the network, and a quarter of those at most to one
/// address. Where all are taken, whoever has held one longest without an answer makes room, before the next one comes in.
/// </summary>
internal sealed class Entrance(IConnectionListenerFactory network, int places) : IConnectionListenerFactory, IConnectionListener
{
    private const int FewestPlaces = 100, MostPlaces = 2000, OtherFiles = 300;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    // In the order in which they came.
    private readonly List<Guest> guests = [];
    private IConnectionListener door = null!;

    /// <summary>How many connections this program can bear.</summary>
    public static int Places => FilesAllowed() is { } files ? Math.Clamp(files - OtherFiles, FewestPlaces, MostPlaces) : MostPlaces;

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
            var guest = new Guest(connection, Leave);
            var isIn = Enter(guest, out var idle);
            if (idle is not null)
            {
                await idle.SendAway();
                isIn = Enter(guest, out _);
            }
            if (isIn) return guest;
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

    /// <param name="idle">Who could make room when there is none.</param>
    private bool Enter(Guest guest, out Guest? idle)
    {
        lock (guests)
        {
            // Those who have all the places that the guest could have.
            List<Guest>? crowd = null;
            var side = guests.FindAll(other => other.IsOwn == guest.IsOwn);
            if (side.Count >= places / 2) crowd = side;
            var neighbours = side.FindAll(other => other.Sender.Equals(guest.Sender));
            if (!guest.IsOwn && neighbours.Count >= places / 8) crowd = neighbours;
            idle = crowd?.Find(static other => other.CanMakeRoom);
            if (crowd is null) guests.Add(guest);
            return crowd is null;
        }
    }

    private void Leave(Guest guest)
    {
        lock (guests) guests.Remove(guest);
    }

    /// <summary>A connection that keeps its place until its file is closed.</summary>
    internal sealed class Guest : ConnectionContext
    {
        private readonly ConnectionContext connection;
        private readonly Action<Guest> leave;
        private readonly TaskCompletionSource gone = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Guest(ConnectionContext connection, Action<Guest> leave)
        {
            (this.connection, this.leave) = (connection, leave);
            Sender = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
            IsOwn = Sender.Equals(IPAddress.Loopback);
            // Its requests find it there.
            Features.Set(this);
        }

        public IPAddress Sender { get; }

        /// <summary>It comes from this computer, by its loopback address.</summary>
        public bool IsOwn { get; }

        /// <summary>It hasn't had an answer yet.</summary>
        public bool CanMakeRoom { get; set; } = true;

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
            try
            {
                await connection.DisposeAsync();
            }
            finally
            {
                leave(this);
                gone.TrySetResult();
            }
        }

        public async Task SendAway()
        {
            CanMakeRoom = false;
            try
            {
                using var socket = Features.GetRequiredFeature<IConnectionSocketFeature>().Socket;
                // Windows goes on listening to a guest that doesn't say goodbye, too: only closing ends that.
                socket.Shutdown(SocketShutdown.Both);
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                // It is leaving already.
            }
            await Task.WhenAny(gone.Task, Task.Delay(patience));
        }
    }
}
