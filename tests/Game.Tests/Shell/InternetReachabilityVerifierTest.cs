namespace Zestova.Game.Tests.Shell;

public sealed class InternetReachabilityVerifierTest : GameTest
{
    /// <summary>Whoever waits for his connection has it back within seconds; a server that is there is seldom asked.</summary>
    [Theory]
    [InlineData(ReachabilityStatus.Offline, 11)]
    [InlineData(ReachabilityStatus.Error, 11)]
    [InlineData(ReachabilityStatus.NetVerified, 4)]
    public void LooksMoreOftenWhileSomethingIsMissing(ReachabilityStatus status, int expected)
    {
        var looks = 0;
        InternetReachabilityVerifier.Instance.Look = () =>
        {
            looks++;
            return Task.FromResult(new Reachability(status, HasNetwork: true));
        };
        Step(32);
        Assert.InRange(looks, expected - 1, expected);
    }
}
