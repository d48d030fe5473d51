using System.Net;

namespace Zestova.Engine.Web;

/// <summary>
/// The proxy that the computer's settings name, except for what runs on this computer, such as the game's own server:
/// that is found without one, and a proxy would hear all that is said.
/// </summary>
public sealed class WayOut : IWebProxy
{
    public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
