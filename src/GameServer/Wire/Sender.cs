using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Zestova.GameServer.Wire;

/// <summary>The address whose requests, connections and new accounts are counted together.</summary>
internal static class Sender
{
    // All players may come through a web server on this computer. It says for whom it asks, after whatever the player himself has claimed; some add his port.
    public static IPAddress Of(HttpContext context)
    {
        var sender = context.Connection.RemoteIpAddress ?? IPAddress.None;
        return IPAddress.IsLoopback(sender)
            && IPEndPoint.TryParse($"{context.Request.Headers["X-Forwarded-For"]}".Split(',')[^1].Trim(), out var player)
                ? Home(player.Address)
                : sender;
    }

    // With IPv6 each home has more addresses than anybody can count. They begin alike.
    private static IPAddress Home(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 && !IPAddress.IsLoopback(address)
            ? new IPAddress([.. address.GetAddressBytes().Take(8), .. new byte[8]])
            : address;
    }
}
