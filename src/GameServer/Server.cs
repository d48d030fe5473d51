using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Zestova.GameServer;

/// <summary>
/// The game server: accounts, saves, mail, tournaments, teams and their chat. Start it inside another program, on a worker:
/// <code>
/// await using var server = await Server.Start(new ServerOptions { Folder = folder });
/// // server.Address is http://127.0.0.1:40123/ ; operations lie below apix/, the chat at socket.io/
/// </code>
/// Or by itself: <c>dotnet run --project src/GameServer</c>. When another program already serves the same folder,
/// Address is that one's, and disposing leaves it alone.
/// </summary>
public sealed class Server : IAsyncDisposable
{
    private readonly WebApplication? app;
    private readonly World? world;

    private Server(Uri address, WebApplication? app = null, World? world = null) => (Address, this.app, this.world) = (address, app, world);

    /// <summary>Ends in a slash.</summary>
    public Uri Address { get; }

    public static async Task<Server> Start(ServerOptions options)
    {
        if (options.Folder is not null) Directory.CreateDirectory(options.Folder);
        World world;
        try
        {
            world = new World(options);
        }
        catch (SqliteException error) when (RecordsFile.IsInUse(error) && AddressFile.Read(options.Folder) is not null)
        {
            return new Server(AddressFile.Read(options.Folder)!);
        }
        var app = Build(options, world);
        try
        {
            await app.StartAsync();
        }
        catch
        {
            world.Dispose();
            throw;
        }
        var address = new Uri(app.Urls.First().TrimEnd('/') + "/");
        AddressFile.Write(options.Folder, address);
        return new Server(address, app, world);
    }

    public async ValueTask DisposeAsync()
    {
        if (app is not null) await app.DisposeAsync();
        world?.Dispose();
    }

    private static WebApplication Build(ServerOptions options, World world)
    {
        // Without files of settings and without logs of its own: the options are all there is.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Listen(options.Listen, options.Port);
        });
        var app = builder.Build();
        var desk = new Desk(world);
        app.Run(async context =>
        {
            var path = context.Request.Path.Value ?? "";
            // Only a web page names its origin, and none has any business with the player's server.
            if (context.Request.Headers.ContainsKey("Origin")) context.Response.StatusCode = StatusCodes.Status403Forbidden;
            else if (path.StartsWith("/apix/", StringComparison.Ordinal)) await desk.Serve(context, path["/apix/".Length..]);
            else context.Response.StatusCode = StatusCodes.Status404NotFound;
        });
        return app;
    }
}
