using System.Net;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Zestova.GameServer.Wire;

/// <summary>One game's socket. Frames wait in a line, so that a slow reader holds up nobody; one that stops reading is dropped.</summary>
internal sealed class Connection(WebSocket socket, Action abort, TimeProvider time)
{
    private const int MostWaiting = 256, MostBytesWaiting = 1024 * 1024, MostBytes = 16 * 1024;

    private static readonly TimeSpan PingEvery = TimeSpan.FromSeconds(25), Silence = TimeSpan.FromSeconds(45), Patience = TimeSpan.FromSeconds(10);

    private readonly Channel<ReadOnlyMemory<byte>> waiting =
        Channel.CreateBounded<ReadOnlyMemory<byte>>(new BoundedChannelOptions(MostWaiting) { SingleReader = true });
    private readonly long began = time.GetTimestamp();
    private long heard = time.GetTimestamp(), pinged = time.GetTimestamp();
    private int player, bytesWaiting;
    private bool isLeaving;

    public string Id { get; } = Guid.NewGuid().ToString("N");

    public IPAddress Sender { get; init; } = IPAddress.None;

    /// <summary>Who has announced himself here; 0 for nobody.</summary>
    public int Player
    {
        get => player;
        set => (player, Owner) = (value, value != 0 ? value : Owner);
    }

    /// <summary>Who was the last to announce himself here, also when he no longer is.</summary>
    public int Owner { get; private set; }

    public void Send(string frame) => Send(Encoding.UTF8.GetBytes(frame));

    public void Send(ReadOnlyMemory<byte> frame)
    {
        var isTooMuch = Interlocked.Add(ref bytesWaiting, frame.Length) > MostBytesWaiting;
        if ((isTooMuch || !waiting.Writer.TryWrite(frame)) && !isLeaving) Abort();
    }

    /// <summary>The game has said goodbye; nothing is sent any more but the answer to its close frame.</summary>
    public void Leave()
    {
        (Player, isLeaving) = (0, true);
        waiting.Writer.TryComplete();
    }

    /// <summary>The only way to end a connection from here: after a polite goodbye the game would not come back.</summary>
    public void Abort()
    {
        waiting.Writer.TryComplete();
        abort();
    }

    /// <summary>Every few seconds: asks whether the game is still there, and drops it when it is not.</summary>
    public void Pulse()
    {
        if (time.GetElapsedTime(heard) >= Silence || (Owner == 0 && time.GetElapsedTime(began) >= Patience))
        {
            Abort();
        }
        else if (time.GetElapsedTime(pinged) >= PingEvery)
        {
            pinged = time.GetTimestamp();
            Send("2");
        }
    }

    /// <summary>Hands over every frame until the game leaves or is dropped.</summary>
    public async Task Serve(Action<string> read)
    {
        var writing = Write();
        try
        {
            var buffer = new byte[MostBytes + 1];
            while (await Receive(buffer) is { } frame)
            {
                heard = time.GetTimestamp();
                read(frame);
            }
            // The game waits for an answer; dropped instead, it would connect again.
            Leave();
            await writing;
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException
            or ObjectDisposedException or InvalidOperationException)
        {
            Abort();
        }
    }

    private async Task Write()
    {
        await foreach (var frame in waiting.Reader.ReadAllAsync())
        {
            await socket.SendAsync(frame, WebSocketMessageType.Text, endOfMessage: true, CancellationToken.None);
            Interlocked.Add(ref bytesWaiting, -frame.Length);
        }
    }

    /// <summary>The next text; null when the game has closed the connection. Anything that no game sends ends it.</summary>
    private async Task<string?> Receive(byte[] buffer)
    {
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), CancellationToken.None);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            length += part.Count;
            if (part.MessageType != WebSocketMessageType.Text || length > MostBytes) throw new IOException("not a message of the game");
            if (part.EndOfMessage) return Encoding.UTF8.GetString(buffer, 0, length);
        }
    }
}
