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
}
