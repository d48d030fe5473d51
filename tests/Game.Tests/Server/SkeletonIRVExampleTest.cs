using System.Net;
using System.Net.Sockets;

namespace Zestova.Game.Tests.Server;

public sealed class SkeletonIRVExampleTest : GameTest
{
    [Theory]
    [InlineData(ReachabilityStatus.NetVerified, false, true)]
    [InlineData(ReachabilityStatus.Error, true, true)]
    [InlineData(ReachabilityStatus.PendingVerification, true, true)]
    [InlineData(ReachabilityStatus.Offline, false, false)]
    public void TheGameIsConnectedWhenItsServerAnswersOrThereIsANetwork(ReachabilityStatus status, bool hasNetwork, bool isConnected)
    {
        InternetReachabilityVerifier.Instance.Look = () => Task.FromResult(new Reachability(status, hasNetwork));
        Assert.False(GameConstan.HasInternet());
        Services.Add(new SkeletonIRVExample());
        Step(0.1f);
        Assert.Equal(isConnected, GameConstan.HasInternet());
    }

    /// <summary>The server runs on this computer: no network is needed to reach it.</summary>
    [Fact]
    public async Task AServerThatListensIsFoundAndOneThatStoppedIsMissed()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        GameSetting.SERVER_API_BASE_URL = $"http://{server.LocalEndpoint}/apix/";
        Services.Add(new SkeletonIRVExample());
        await WaitUntil(SkeletonIRVExample.isNetVerified, 0.5f);
        server.Stop();
        await WaitUntil(() => !SkeletonIRVExample.isNetVerified(), 0.5f);
    }
}
