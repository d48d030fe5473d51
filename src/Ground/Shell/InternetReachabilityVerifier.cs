using System.Collections;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Zestova.Game.Shell;

public enum ReachabilityStatus { Offline, PendingVerification, Error, Mismatch, NetVerified }

/// <summary>What a look at the network has found.</summary>
/// <param name="HasNetwork">The system reports a network of any kind.</param>
public sealed record Reachability(ReachabilityStatus Status, bool HasNetwork);

/// <summary>
/// Looks every few seconds whether the game's server can be reached, behind the game's back. The server may run on this
/// very computer: then the game is connected without any network.
/// </summary>
public sealed class InternetReachabilityVerifier : Singleton<InternetReachabilityVerifier>
{
    private const float CheckPeriod = 10;
    private const float RetryPeriod = 3;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private Reachability found = new(ReachabilityStatus.PendingVerification, HasNetwork: false);

    /// <summary>The game's start has asked for it: until then nothing counts as connected.</summary>
    public static bool HasBegun { get; set; }

    /// <summary>Raised on the main thread, with the new status.</summary>
    public event Action<ReachabilityStatus>? StatusChanged;

    public ReachabilityStatus Status { get; private set; } = ReachabilityStatus.PendingVerification;

    /// <summary>True until a look has found none: nothing should be given up before it was tried.</summary>
    public bool HasNetwork { get; private set; } = true;

    /// <summary>How it looks; tests answer themselves.</summary>
    public Func<Task<Reachability>> Look { get; set; } = static () => Task.Run(LookAround);

    protected override void Enabled() => Run(Watch());

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Find();
            HasNetwork = found.HasNetwork;
            if (Status != found.Status)
            {
                Status = found.Status;
                StatusChanged?.Invoke(Status);
            }
            yield return Wait.Real(Status == ReachabilityStatus.NetVerified ? CheckPeriod : RetryPeriod);
        }
    }

    private async Task Find() => found = await Look();

    private static async Task<Reachability> LookAround()
    {
        var hasNetwork = false;
        try
        {
            hasNetwork = Device.HasNetwork;
            if (!Uri.TryCreate(GameSetting.SERVER_API_BASE_URL, UriKind.Absolute, out var server))
            {
                return new(hasNetwork ? ReachabilityStatus.PendingVerification : ReachabilityStatus.Offline, hasNetwork);
            }
            using var client = new TcpClient();
            using var end = new CancellationTokenSource(patience);
            await client.ConnectAsync(server.Host, server.Port, end.Token);
            return new(ReachabilityStatus.NetVerified, hasNetwork);
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException or NetworkInformationException)
        {
            return new(hasNetwork ? ReachabilityStatus.Error : ReachabilityStatus.Offline, hasNetwork);
        }
    }
}
