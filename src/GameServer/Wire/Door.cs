using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.WebSockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Zestova.GameServer.Wire;

/// <summary>Every request comes in here and is led to the operations or to the sockets.</summary>
internal sealed class Door : IHttpApplication<HttpContext>
{
    private const string Operations = "/apix/", Socket = "/socket.io/";

    private readonly Desk desk;
    private readonly Sockets sockets;
    private readonly WebSocketMiddleware upgrades;

    public Door(Desk desk, Sockets sockets)
    {
        (this.desk, this.sockets) = (desk, sockets);
        // The protocol has its own pings.
        upgrades = new WebSocketMiddleware(Lead, Options.Create(new WebSocketOptions { KeepAliveInterval = TimeSpan.Zero }), NullLoggerFactory.Instance);
    }

    public HttpContext CreateContext(IFeatureCollection contextFeatures) => new DefaultHttpContext(contextFeatures);

    public Task ProcessRequestAsync(HttpContext context) => upgrades.Invoke(context);

    public void DisposeContext(HttpContext context, Exception? exception)
    {
    }

    private Task Lead(HttpContext context)
    {
        // A connection that gets an answer isn't idle: it no longer has to make room for others.
        context.Response.OnStarting(() =>
        {
            context.Features.GetRequiredFeature<Entrance.Guest>().CanMakeRoom = false;
            return Task.CompletedTask;
        });
        var path = context.Request.Path.Value ?? "";
        // Only a web page names its origin, and none has any business with the player's server.
        if (context.Request.Headers.ContainsKey("Origin")) return Refuse(context, StatusCodes.Status403Forbidden);
        if (path.StartsWith(Operations, StringComparison.Ordinal)) return desk.Serve(context, path[Operations.Length..]);
        return path == Socket ? sockets.Serve(context) : Refuse(context, StatusCodes.Status404NotFound);
    }

    private static Task Refuse(HttpContext context, int code)
    {
        context.Response.StatusCode = code;
        return Task.CompletedTask;
    }
}
