namespace Zestova.Engine.Web;

/// <summary>
/// Goes through the proxies that the computer's settings name, except to what runs on this computer, such as the game's own server:
/// that is found without one, and a proxy would hear all that is said.
/// </summary>
internal sealed class WayOut : HttpMessageHandler
{
    // Not one that chooses for each address: of several proxies, which Windows may name, only the first would ever be tried.
    private readonly HttpMessageInvoker away = Way(hasProxy: true), here = Way(hasProxy: false);

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        (request.RequestUri!.IsLoopback ? here : away).SendAsync(request, cancellationToken);

    // A computer that is switched off doesn't even refuse.
    private static HttpMessageInvoker Way(bool hasProxy) =>
        new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(6), UseCookies = false, UseProxy = hasProxy });
}
