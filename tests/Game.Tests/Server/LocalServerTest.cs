namespace Zestova.Game.Tests.Server;

public sealed class LocalServerTest : GameTest
{
    /// <summary>
    /// Friends know the port: the usual one, or the one that the player has chosen.
    /// A game that has just ended may still hold it for a moment.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 5080)]
    [InlineData(7000, 1, 7000)]
    [InlineData(0, 2, 0)]
    public async Task OnlyAPortThatStaysTakenIsGivenUp(int chosen, int refusals, int port)
    {
        Restart(Folder);
        var (asked, log) = (new List<int>(), new List<string>());
        Log.Forget();
        Log.Output = log.Add;
        (LocalServer.IsOpen, LocalServer.Port) = (true, chosen);
        LocalServer.Start = (_, wanted, _) =>
        {
            asked.Add(wanted);
            return asked.Count <= refusals
                ? throw new IOException("It is in use.")
                : Task.FromResult<(Uri, Func<bool>, IAsyncDisposable)>((new Uri("http://127.0.0.1:9/"), static () => true, Stream.Null));
        };
        Services.Add(new LocalServer());
        await WaitUntil(() => asked.Count > refusals);
        Assert.Equal(port, asked[^1]);
        Assert.Single(log, static line => line.Contains("It is in use.", StringComparison.Ordinal));
    }

    [Fact]
    public async Task AQuestionWaitsForAServerThatIsOnlyStarting()
    {
        using var server = new Startup.ContentServer();
        Restart(Folder);
        APIServerManager.TimeToStart = 60;
        var start = new TaskCompletionSource<(Uri, Func<bool>, IAsyncDisposable)>();
        LocalServer.Start = (_, _, _) => start.Task;
        Services.Add(new LocalServer());
        Step();
        APIServerManager.SendPostAPI(new APITeamMe());
        Step(1);
        start.SetResult((new Uri(server.Address + "/"), static () => true, Stream.Null));
        await WaitUntil(() => server.Headers.ContainsKey("/apix/team_me"), 0.01f);
    }

    /// <summary>
    /// A server whose port is taken comes up at another one when the player is on the map already: he reads there where friends find him, once.
    /// So does one that follows another program's server, which let nobody in.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "http://127.0.0.1:5080/apix/")]
    public void TheMapTellsTheAddressAsSoonAsItIsKnown(bool isOpen, string address)
    {
        WorldMapScene.PlayedUpTo(2);
        (LocalServer.IsOpen, GameSetting.SERVER_API_BASE_URL) = (isOpen, address);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.False(IsTold());
        (LocalServer.IsOpen, GameSetting.SERVER_API_BASE_URL) = (true, "http://127.0.0.1:40123/apix/");
        Step(3);
        // Not over the chef's first words.
        Assert.False(IsTold());
        TutorialManage.Instance!.EndAll();
        Step(2);
        Assert.True(IsTold());
        App.Stage.Root.FindFirst<Notice>()!.Close();
        Step(3);
        Assert.False(IsTold());
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.False(IsTold());

        static bool IsTold() => App.Stage.Root.FindFirst<Notice>() is { } notice
            && notice.Node.FindAll<Label>().Any(static label => label.Text.Contains(":40123", StringComparison.Ordinal));
    }

    /// <summary>What friends are told leads to the same server, and the settings name it, whether it answers or not.</summary>
    [Theory]
    [InlineData("192.168.1.5", "http://192.168.1.5:5080/", "192.168.1.5:5080")]
    [InlineData("192.168.1.5:80", "http://192.168.1.5/", "192.168.1.5:80")]
    [InlineData("kitchen.local/zestova", "http://kitchen.local:5080/zestova/", "http://kitchen.local:5080/zestova")]
    [InlineData("[fe80::80]", "http://[fe80::80]:5080/", "[fe80::80]:5080")]
    [InlineData("http://example.com", "http://example.com/", "example.com:80")]
    [InlineData("https://example.com/", "https://example.com/", "https://example.com")]
    public void AServerIsFoundByAShortName(string named, string address, string known)
    {
        LocalServer.Named = named;
        Assert.Equal((new Uri(address), known), (LocalServer.OfOthers(), LocalServer.Meeting));
        Assert.Contains(known, LocalServer.Note);
        LocalServer.Named = known;
        Assert.Equal(new Uri(address), LocalServer.OfOthers());
    }

    /// <summary>Otherwise he would come back to the server that he leaves.</summary>
    [Theory]
    [InlineData("--data here --server kitchen:80 --open", "--data here --open")]
    [InlineData("--server kitchen --server cellar", "")]
    [InlineData("--data here", "--data here")]
    public void WhoGoesToAnotherServerTakesTheRestAlong(string started, string again) =>
        Assert.Equal(again, string.Join(' ', LocalServer.WithoutServer([.. started.Split(' ')])));

    [Theory]
    [InlineData("kitchen", false)]
    [InlineData("kitchen.local", false)]
    [InlineData("10.1.2.3", false)]
    [InlineData("192.168.1.5", false)]
    [InlineData("172.31.0.5", false)]
    [InlineData("172.32.0.5", true)]
    [InlineData("example.com", true)]
    [InlineData("https://example.com", false)]
    [InlineData("my friend", false)]
    public void ThePlayerIsWarnedWhereOthersCanListenOnTheWay(string named, bool isWarned)
    {
        LocalServer.Named = named;
        Assert.Equal(isWarned, LocalServer.Warn());
    }
}
