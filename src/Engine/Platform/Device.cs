using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>What the game may ask about the computer it runs on.</summary>
public static partial class Device
{
    /// <summary>A random name for this installation: made once, kept in the preferences.</summary>
    public static string Id
    {
        get
        {
            var id = App.Preferences.GetString("DeviceId");
            if (id.Length > 0) return id;
            id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
            App.Preferences.SetString("DeviceId", id);
            return id;
        }
    }

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>"Windows", "Mac" or "Linux".</summary>
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";

    public static string SystemName => Environment.OSVersion.ToString();

    /// <summary>
    /// How long the computer has slept since it was started, give or take what is always the same. The clock on the wall can't tell: it may be set,
    /// and also goes on while the game is held up.
    /// </summary>
    internal static unsafe TimeSpan Asleep
    {
        get
        {
            var running = Stopwatch.GetElapsedTime(0);
            if (OperatingSystem.IsWindows()) return GetTimeAwake(out var awake) ? running - TimeSpan.FromTicks(awake) : default;
            // Elsewhere the first one stands still while the computer sleeps, and another goes on: seconds, and what is left of them.
            var whole = stackalloc nint[2];
            return GetTime(OperatingSystem.IsMacOS() ? 6 : 7, whole) == 0 ? TimeSpan.FromSeconds(*whole) - running : default;
        }
    }

    /// <summary>Whether the computer has a network at all; says nothing about the world beyond.</summary>
    public static bool HasNetwork => LookForNetwork();

    /// <summary>How it looks for one; tests answer themselves.</summary>
    internal static Func<bool> LookForNetwork { get; set; } = NetworkInterface.GetIsNetworkAvailable;

    /// <summary>
    /// Where others in the same network find this computer; "127.0.0.1" without one. Networks that only lead to programs on this computer have no gateway.
    /// </summary>
    public static string NetworkAddress =>
        Addresses.FirstOrDefault(static address => address.AddressFamily == AddressFamily.InterNetwork)?.ToString() ?? "127.0.0.1";

    /// <summary>The player's first language, as two letters: "en".</summary>
    public static string Language => FirstLocale().Language ?? "en";

    /// <summary>The region of the player's first language, as two letters: "US"; empty when the system names none.</summary>
    public static string Region => FirstLocale().Region ?? "";

    /// <summary>The network cards in use: how many gateways each one finds, and the addresses it has; tests and pictures of screens name their own.</summary>
    internal static Func<IEnumerable<(int Gateways, IEnumerable<IPAddress> Addresses)>> LookForCards { get; set; } = static () =>
        NetworkInterface.GetAllNetworkInterfaces()
            .Where(static card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
            .Select(static card => card.GetIPProperties())
            .Select(static card => (card.GatewayAddresses.Count, card.UnicastAddresses.Select(static found => found.Address)));

    private static IEnumerable<IPAddress> Addresses =>
        LookForCards().OrderByDescending(static card => card.Gateways > 0).SelectMany(static card => card.Addresses);

    /// <summary>Whether others find this computer by a name or number; it may have several in its network.</summary>
    public static bool IsHere(string host) => IPAddress.TryParse(host, out var number) ? Addresses.Contains(number)
        : (host.EndsWith(".local", StringComparison.OrdinalIgnoreCase) ? host[..^6] : host).Equals(Environment.MachineName, StringComparison.OrdinalIgnoreCase);

    /// <summary>Pixels that are dropped go back to the system at once; one system's own library would keep them for later.</summary>
    internal static void ReturnMemory() => AskLibrary(static () =>
    {
        const int MappedFrom = -3, Arenas = -8;
        Tune(MappedFrom, 32 << 10);
        // Each of many threads would keep what it once needed.
        Tune(Arenas, 2);
    });

    /// <summary>Gives back what lies free between small things that are still in use. Takes some milliseconds: not for the frames' own thread.</summary>
    internal static void TidyMemory() => AskLibrary(static () => Trim(0));

    private static void AskLibrary(Action question)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            question();
        }
        catch (EntryPointNotFoundException)
        {
            // Another library, which does so by itself.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Tune(int what, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static unsafe partial int GetTime(int clock, nint* time);

    [LibraryImport("kernel32", EntryPoint = "QueryUnbiasedInterruptTime")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool GetTimeAwake(out long ticks);

    /// <summary>Opens a web page or a mail with whatever the player uses for it.</summary>
    public static bool OpenLink(string link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var uri) && uri.Scheme is ("https" or "http" or "mailto") && SDL3.SDL_OpenURL(uri.AbsoluteUri);

    private static unsafe (string? Language, string? Region) FirstLocale()
    {
        int count;
        var locales = SDL3.SDL_GetPreferredLocales(&count);
        if (locales == null) return default;
        var first = count > 0 ? (SDL3.PtrToStringUTF8(locales[0]->language), SDL3.PtrToStringUTF8(locales[0]->country)) : default;
        SDL3.SDL_free(locales);
        return first;
    }
}
