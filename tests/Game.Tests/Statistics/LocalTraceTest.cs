using System.Text.Json;

namespace Zestova.Game.Tests.Statistics;

public sealed class LocalTraceTest : GameTest
{
    [Fact]
    public async Task TheFileHoldsEveryLineInItsOrder()
    {
        Fresh.Start(Folder, Time);
        for (var i = 0; i < 1500; i++) LocalTrace.Write("event", "Won \"it\"", ("level", i), ("share", 0.5), ("first", true));
        await LocalTrace.Written;

        var lines = await File.ReadAllLinesAsync(Path.Combine(Folder, "trace.jsonl"), TestContext.Current.CancellationToken);
        Assert.Equal(Enumerable.Range(0, 1500), lines.Select(line => JsonDocument.Parse(line).RootElement.GetProperty("level").GetInt32()));
        Assert.Equal("""{"time":"2026-05-20T12:00:00Z","event":"Won \u0022it\u0022","level":0,"share":0.5,"first":"True"}""", lines[0]);
        // The game itself keeps only the newest.
        Assert.Equal((1000, 1499), (LocalTrace.Recent.Count, LocalTrace.Recent.Last()["level"]));
    }

    /// <summary>It would fill the disk of somebody who plays for years.</summary>
    [Fact]
    public async Task ALargeFileMakesRoomForANewOne()
    {
        Fresh.Start(Folder, Time);
        var file = Path.Combine(Folder, "trace.jsonl");
        foreach (var old in (char[])['a', 'b'])
        {
            await File.WriteAllTextAsync(file, new string(old, 2_000_001), TestContext.Current.CancellationToken);
            LocalTrace.Write("event", "Won");
            await LocalTrace.Written;
            Assert.Equal((true, old), (new FileInfo(file).Length < 100, (char)File.ReadAllBytes(file + ".old")[0]));
        }
    }

    [Fact]
    public void ThePublishersLogNeverShowsAProofOfPurchase()
    {
        DWHLog.Log.InAppLog(105, "gems1", "USD", "0.99", "transaction-7", "token-7", "Shop");
        Assert.Equal("iap productId=gems1 currencyCode=USD price=0.99 where=Shop level=105", Assert.Single(LocalTrace.Recent).ToString());
    }
}
