namespace Zestova.Game.Tests.Server;

public sealed class LocalServerTest : GameTest
{
    /// <summary>Friends know the port. A game that has just ended may still hold it for a moment.</summary>
    [Theory]
    [InlineData(1, 5080)]
    [InlineData(2, 0)]
    public async Task OnlyAPortThatStaysTakenIsGivenUp(int refusals, int port)
    {
        Restart(Folder);
        var asked = new List<int>();
        LocalServer.Port = 5080;
        LocalServer.Start = (_, wanted, _) =>
        {
            asked.Add(wanted);
            return asked.Count <= refusals ? throw new IOException("It is in use.") : Task.FromResult((new Uri("http://127.0.0.1:9/"), (IAsyncDisposable)Stream.Null));
        };
        Services.Add(new LocalServer());
        await WaitUntil(() => asked.Count > refusals);
        Assert.Equal(port, asked[^1]);
    }
}
