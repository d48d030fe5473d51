using System.Net.WebSockets;
using Microsoft.Extensions.Logging;
using SocketIOClient.Protocol.WebSocket;

namespace Zestova.Game.Server;

/// <summary>The chat's line. It breaks at a message without end, which would fill the memory: the library keeps each one until it is whole.</summary>
internal sealed class ChatSocket(ILogger<SystemClientWebSocket> log, WebSocketOptions options) : SystemClientWebSocket(log, options), IWebSocketClient
{
    // The server sends at most 1 MB that a game hasn't read.
    private const int LongestMessage = 4 << 20;

    private int length;

    public new async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        var part = await base.ReceiveAsync(buffer, cancellationToken);
        length += part.Count;
        if (length > LongestMessage)
        {
            Dispose();
            throw new WebSocketException("a message without end");
        }
        if (part.EndOfMessage) length = 0;
        return part;
    }
}
