using System.Diagnostics;
using System.Net.WebSockets;
using Microsoft.Extensions.Logging;
using SocketIOClient.Protocol.WebSocket;

namespace Zestova.Game.Server;

/// <summary>
/// The chat's line. It breaks when more comes than any team says, which would fill the memory: the library keeps all of a message until it is whole,
/// and what is whole waits for the game.
/// </summary>
internal sealed class ChatSocket(ILogger<SystemClientWebSocket> log, WebSocketOptions options) : SystemClientWebSocket(log, options), IWebSocketClient
{
    // The most that may come within ten seconds. The chat of a full team takes some 100 KB.
    private const int MostBytes = 4 << 20;

    private static readonly TimeSpan span = TimeSpan.FromSeconds(10);

    private long began = Stopwatch.GetTimestamp();
    private int bytes;

    public new async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        var part = await base.ReceiveAsync(buffer, cancellationToken);
        bytes += part.Count;
        // All that is said is text. What isn't could belong to a message that waits for any number of others.
        if (bytes > MostBytes || part.MessageType == System.Net.WebSockets.WebSocketMessageType.Binary)
        {
            Dispose();
            throw new WebSocketException("more than any chat says");
        }
        if (part.EndOfMessage && Stopwatch.GetElapsedTime(began) > span) (began, bytes) = (Stopwatch.GetTimestamp(), 0);
        return part;
    }
}
