using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Zestova.Tests;

/// <summary>A web server on this computer that answers what the test wants. When the test is over, it hangs up on whoever still waits.</summary>
internal sealed class WebServer : IDisposable
{
    private readonly WebApplication server;

    public WebServer(RequestDelegate answer)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        server = builder.Build();
        server.UseWebSockets();
        server.Run(answer);
        server.Start();
        Address = server.Urls.Single();
    }

    /// <summary>Without a slash at its end.</summary>
    public string Address { get; }

    /// <summary>Lets the other side wait until it has enough.</summary>
    public static Task Hang(HttpContext context) => Task.Delay(Timeout.Infinite, context.RequestAborted).ContinueWith(static _ => { }, TaskScheduler.Default);

    public void Dispose()
    {
        server.StopAsync(new CancellationToken(canceled: true)).GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
