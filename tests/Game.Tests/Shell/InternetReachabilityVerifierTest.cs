namespace Zestova.Game.Tests.Shell;

public sealed class InternetReachabilityVerifierTest : GameTest
{
    /// <summary>Whoever waits for his connection has it back within seconds. Columns: what was found, and how often it looks in a minute.</summary>
    [Theory]
    [InlineData(ReachabilityStatus.Offline, 12, 30)]
    [InlineData(ReachabilityStatus.Error, 12, 30)]
    [InlineData(ReachabilityStatus.NetVerified, 3, 10)]
    public void AServerThatIsThereIsSeldomAsked(ReachabilityStatus status, int least, int most)
    {
        var looks = 0;
        InternetReachabilityVerifier.Instance.Look = () =>
        {
            looks++;
            return Task.FromResult(new Reachability(status, HasNetwork: true));
        };
        Step(60);
        Assert.InRange(looks, least, most);
    }
}
