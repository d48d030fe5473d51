using System.Collections;
using System.Diagnostics;
using System.Net;

namespace Zestova.Game.Server;

/// <summary>
/// Where the game's server is. Mostly the game brings its own, which starts behind the first picture and keeps its world in the player's data;
/// the preference "GameServer" or the switch --server names another one, where friends meet. The game goes on without any.
/// </summary>
public sealed class LocalServer : SingletonPersistent<LocalServer>
{
    private const int LongestAbsence = 12;

    // Where a server for others listens if nothing is said.
    private const int UsualPort = 5080;

    private static readonly int[] pauses = [2, 2, 10, 60];
    private static readonly TimeSpan forLastSave = TimeSpan.FromSeconds(1), forServer = TimeSpan.FromSeconds(0.5);

    private IAsyncDisposable? server;

    /// <summary>
    /// How to start a server: its folder, its port (0 for any) and whether the network may come in.
    /// Where another program serves the folder already, it is that one's.
    /// The program sets it; without it there is none.
    /// </summary>
    public static Func<string, int, bool, Task<(Uri Address, Func<bool> IsOpen, IAsyncDisposable Server)>>? Start { get; set; }

    /// <summary>What the program was started with.</summary>
    public static string Named { get; set; } = "";

    public static int Port { get; set; }

    /// <summary>Whether the network may come in: first as the program was started, then as its server is.</summary>
    public static bool IsOpen { get; set; }

    /// <summary>Which server the game uses, unless it is its own alone, and what the player should know of others there; null when there are none.</summary>
    internal static string? Note => OfOthers() is { } other ? $"{Texts.Of("Server/Other", NameOf(other))}\n\n{Warning}".TrimEnd() : Warning;

    /// <summary>Why the server of others gives no answer: their game is closed, or runs and hasn't let the player in yet. Null for the game's own.</summary>
    internal static string? Silence => !GameConstan.HasInternet() || OfOthers() is not { } other ? null
        : SkeletonIRVExample.isNetVerified() ? Texts.Of("Social/UNEXPECTED_ERROR_MSG") : $"{Texts.Of("Server/Missing")}\n{NameOf(other)}";

    /// <summary>What friends name to come to the same server; null when they can't.</summary>
    internal static string? Meeting => OfOthers() is { IsLoopback: false } other ? NameOf(other)
        : IsOpen && Uri.TryCreate(GameSetting.SERVER_API_BASE_URL, UriKind.Absolute, out var own) ? $"{Device.NetworkAddress}:{own.Port}" : null;

    // Others may listen on the way, or come in.
    private static string? Warning => OfOthers() switch
    {
        { Scheme: "http" } other when !IsPrivate(other) => Texts.Of("Server/Plain"),
        null when Meeting is { } address => Texts.Of("Server/Open", address),
        _ => null,
    };

    /// <summary>The server that the player has named, or null.</summary>
    internal static Uri? OfOthers()
    {
        var text = Named.Length > 0 ? Named : DataUtils.GetString(PlayerPrefKey.GameServer);
        if (text.Length == 0) return null;
        if (AddressOf(text) is { } address) return address;
        Log.Once("The preference GameServer holds no address.");
        return null;
    }

    /// <summary>What the player means; "192.168.1.5" will do. Null when it is no address.</summary>
    internal static Uri? AddressOf(string text)
    {
        var isShort = !text.Contains("://", StringComparison.Ordinal);
        if (Uri.TryCreate((isShort ? "http://" : "") + text.TrimEnd('/') + "/", UriKind.Absolute, out var address) && address.Scheme is ("http" or "https"))
        {
            return isShort && address.IsDefaultPort && !text.Split('/')[0].EndsWith(":80", StringComparison.Ordinal)
                ? new UriBuilder(address) { Port = UsualPort }.Uri
                : address;
        }
        return null;
    }

    /// <summary>Whether the name leads to the game's own server. Nobody would answer there: a game that goes to another one doesn't start it.</summary>
    internal static bool IsOwn(string name) =>
        OfOthers() is null
        && AddressOf(name) is { } address
        && Uri.TryCreate(GameSetting.SERVER_API_BASE_URL, UriKind.Absolute, out var own)
        && address.Port == own.Port
        && (address.IsLoopback || Device.IsHere(address.DnsSafeHost));

    /// <summary>Starts the game again, at a friend's server or without a name at its own.</summary>
    internal static void GoTo(string name)
    {
        DataUtils.SetString(PlayerPrefKey.GameServer, name);
        if (Window.Current is not { } window) return;
        Process.Start(Environment.ProcessPath!, WithoutServer([.. Environment.GetCommandLineArgs().Skip(1)]));
        window.IsClosing = true;
    }

    /// <summary>What the program was started with, but for the server: the player has just named another one.</summary>
    internal static List<string> WithoutServer(List<string> args)
    {
        while (args.IndexOf("--server") is >= 0 and var named) args.RemoveRange(named, 2);
        return args;
    }

    /// <summary>Only what a player has to know without asking.</summary>
    /// <returns>False as long as there is nothing to tell: friends may be let in later.</returns>
    internal static bool Warn()
    {
        if (Warning is null) return false;
        Notice.Show(Texts.Of("Server/Title"), Note!);
        return true;
    }

    protected override void Enabled()
    {
        if (Instance == this) Run(Serve());
    }

    protected override void Destroyed()
    {
        if (Instance is not null && Instance != this) return;
        SaveSync.SendLast(forLastSave);
        if (server is not { } own) return;
        HoldUp.Until(Task.Run(async () => await own.DisposeAsync()), forServer);
    }

    /// <summary>As short as it leads there.</summary>
    internal static string NameOf(Uri address) => address is { Scheme: "http", AbsolutePath: "/" }
        ? $"{address.Host}:{address.Port}"
        : $"{address}".TrimEnd('/');

    /// <summary>At home or in this computer: nobody else is on the way.</summary>
    private static bool IsPrivate(Uri address)
    {
        if (address.IsLoopback || address.Host.EndsWith(".local", StringComparison.Ordinal)) return true;
        if (!IPAddress.TryParse(address.Host, out var number)) return !address.Host.Contains('.');
        return number.GetAddressBytes() is [10, ..] or [172, >= 16 and <= 31, ..] or [192, 168, ..] or [169, 254, ..];
    }

    private static void Use(Uri address)
    {
        GameSetting.SERVER_API_BASE_URL = address + "apix/";
        APIConstants.API_SOCKET_URL = address + "socket.io/";
        if (SaveSync.Phase != SavePhase.Unknown) Login.Begin();
    }

    // It may have been that of another program, which has ended: one that was never reached is given up after a minute.
    // A busy computer may miss it for a moment.
    private static IEnumerator UntilGone(Func<bool> isOpen)
    {
        var end = App.Clock.Real + pauses[^1];
        yield return Wait.Until(() => SkeletonIRVExample.isNetVerified() || App.Clock.Real > end);
        for (var missing = 0; missing < LongestAbsence; missing = SkeletonIRVExample.isNetVerified() ? 0 : missing + 1)
        {
            IsOpen = isOpen();
            yield return Wait.Real(1);
        }
    }

    private IEnumerator Serve()
    {
        if (OfOthers() is { } other)
        {
            Use(other);
            yield break;
        }
        if (Start is not { } start || App.DataFolder is not { } data) yield break;
        // If the server of another program ends, the game's own one follows it, and lets in nobody whom the player hasn't invited.
        var isInviting = IsOpen;
        for (var tries = 0; ; tries++)
        {
            // Friends come back to the same port. If another program holds it, that may be about to end, so it is tried twice.
            // Then any port will do, and the player is told the new address.
            var port = tries >= 2 ? 0 : isInviting && Port == 0 ? UsualPort : Port;
            var starting = Task.Run(() => start(Path.Combine(data, "server"), port, isInviting));
            // Not the task itself: the log would tell a failure twice.
            yield return Wait.Until(() => starting.IsCompleted);
            if (starting.IsCompletedSuccessfully)
            {
                (var address, var isOpen, server) = starting.GetAwaiter().GetResult();
                IsOpen = isOpen();
                Use(address);
                tries = -1;
                yield return UntilGone(isOpen);
                yield return Task.Run(async () => await server.DisposeAsync());
                server = null;
            }
            else
            {
                Log.Error("The game's server doesn't start", starting.Exception!.GetBaseException());
                yield return Wait.Real(pauses[Math.Min(tries, pauses.Length - 1)]);
            }
        }
    }
}
