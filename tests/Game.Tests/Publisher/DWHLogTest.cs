using System.Text.Json.Nodes;
using Zestova.Game.Tests.Startup;

namespace Zestova.Game.Tests.Publisher;

public sealed class DWHLogTest : GameTest
{
    /// <summary>An address that never answers.</summary>
    private const string Nobody = "http://127.0.0.1:9";

    [Fact]
    public void WithoutAnAddressNothingWaits()
    {
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map_BuyHeart");
        AddGems(5);
        Assert.Empty(ResourceCounter.FlushCountMap());
        Step(20);
        Assert.Equal(0, DwhSender.Instance.Waiting);
        Assert.Contains(LocalTrace.Recent, static line => line.Name == "ads");
    }

    [Fact]
    public void AMonthWithoutAnAnswerKeepsTheQueueWithinItsBound()
    {
        Restart(Folder);
        SendTo(Nobody);
        OrvaneMain.Init();
        for (var day = 0; day < 30; day++)
        {
            for (var level = 1; level <= 20; level++) DWHLog.Log.LevelLog((day * 20) + level, 60, 0, "Star1", LevelStatus.Pass);
            Step(6);
            Time.Advance(TimeSpan.FromDays(1));
        }
        Assert.InRange(DwhSender.Instance.Waiting, 1, 101);

        // What waited is there again after a restart.
        var waiting = DwhSender.Instance.Waiting;
        Restart(Folder);
        _ = DwhSender.Instance;
        Step();
        Assert.InRange(DwhSender.Instance.Waiting, waiting - 3, 101);

        // Nobody listens any more.
        SendTo("");
        Restart(Folder);
        _ = DwhSender.Instance;
        Step();
        Assert.Equal(0, DwhSender.Instance.Waiting);
    }

    /// <summary>It is lost, and then won twice. Columns: how its star is called, how many records are sent, the highest level that was passed.</summary>
    [Theory]
    [InlineData("Star1", 2, 7)]
    [InlineData("1", 0, 0)]
    public void ALevelIsPassedOnce(string difficulty, int records, int passed)
    {
        SendTo(Nobody);
        foreach (var status in (LevelStatus[])[LevelStatus.Fail, LevelStatus.Pass, LevelStatus.Pass]) DWHLog.Log.LevelLog(7, 60, 0, difficulty, status);
        Assert.Equal((records, passed), (DwhSender.Instance.Waiting, AnalyticData.MaxLevel));
        DWHLog.Log.LevelLog(3, 60, 0, difficulty, LevelStatus.Pass);
        Assert.Equal(passed, AnalyticData.MaxLevel);
    }

    [Fact]
    public void EachRecordSaysWhatItIsAbout()
    {
        SendTo(Nobody);
        DWHLog.Log.AdsLog(5, AdType.Interstitial, "Win");
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map");
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map");
        DWHLog.Log.LevelLog(7, 60, 1, "Star2", LevelStatus.Fail);
        DWHLog.Log.InAppLog(5, "gem01", "EUR", "1,99 €", "order", "token", "Shop");
        DWHLog.Log.SessionLog(5, 5, "too short");
        DWHLog.Log.SessionLog(5, 6, "event");
        DWHLog.Log.SessionLog(5, 90, "event");

        Assert.Equal((1, 2, 0), (AnalyticData.InterstitialAdCount, AnalyticData.RewardAdCount, AnalyticData.MaxLevel));
        Assert.Equal(
            [
                "ads-log 0 type:Interstitial adWhere:Win level:5",
                "ads-log 1 type:Reward adWhere:Map level:5",
                "ads-log 2 type:Reward adWhere:Map level:5",
                "level-log 0 level:7 duration:60 wave:1 difficulty:Star2 status:Fail",
                "iap-log 0 productId:gem01 currencyCode:EUR price:1.99 where:Shop level:5 transactionId:order purchaseToken:token",
                "session-log 0 sessionTime:6 gameMode:event level:5 sessionId:1",
                "session-log 1 sessionTime:90 gameMode:event level:5 sessionId:1",
            ],
            Records().Select(static record =>
            {
                // What only this kind of record says comes last.
                var own = record.Fields.SkipWhile(static field => field.Key != "apiId").Skip(1).Select(static field => $" {field.Key}:{field.Value}");
                return $"{record.Kind} {record.Fields["apiId"]}{string.Concat(own)}";
            }));
    }

    /// <summary>The publisher compares players who have begun on the same day.</summary>
    [Fact]
    public void EachRecordSaysWhenItsPlayerHasBegun()
    {
        SendTo(Nobody);
        Assert.Equal(0, RetentionCounter.Retention);
        Time.Advance(TimeSpan.FromDays(3));
        // A new day is told once.
        RetentionCounter.Check();
        RetentionCounter.Check();
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map");

        var records = Records();
        Assert.Equal(["retention-log", "ads-log"], records.Select(static record => record.Kind));
        Assert.Equal((3, "2026-05-20"), ((int)records[0].Fields["day"]!, (string?)records[0].Fields["localDate"]));
        Assert.All(records, static record => Assert.Equal(
            ("zestova", 3, "2026-05-20"),
            ((string?)record.Fields["gameId"], (int)record.Fields["retentionDay"]!, (string?)record.Fields["installDay"])));
    }

    [Fact]
    public void WhatTheLastRunHasLeftHalfWrittenStopsNoRecord()
    {
        SendTo(Nobody);
        OrvaneData.Save("Request_Queue", "[{");
        OrvaneData.Save("ORVANE_CONFIG", """{"configs":[{""");
        OrvaneMain.Init();
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map_BuyHeart");
        Assert.Equal((true, 1), (OrvaneMain.InitComplete, DwhSender.Instance.Waiting));
    }

    /// <summary>A turn of the lucky wheel, and the garden's gift.</summary>
    [Theory]
    [InlineData("Win", "Level")]
    [InlineData("SPIN_WHEEL", "")]
    [InlineData("Reward_Ads_Decomission", "Reward_Ads_Decomission")]
    public void GemsCountWhateverTheirSourceIsCalled(string type, string item)
    {
        SendTo(Nobody);
        GameConstan.AddGem(type, item, "", 5);
        var (what, gems) = Assert.Single(ResourceCounter.FlushCountMap());
        Assert.Equal(item.Length > 0 ? item : type, what.ItemId);
        Assert.Contains($"\"itemId\":\"{what.ItemId}\",\"currency\":\"Gem\",\"amount\":5,", DWHLog.MakeResource(what, gems)!.Data, StringComparison.Ordinal);
        Assert.Empty(ResourceCounter.FlushCountMap());
    }

    [Theory]
    [InlineData("$0.99", "0.99")]
    [InlineData("1,99 €", "1.99")]
    [InlineData("₩60,000", "60000.00")]
    [InlineData("$5", "5.00")]
    [InlineData("1.250", "1.25")]
    [InlineData("$1,234.50", "1234.50")]
    [InlineData("$1.5", "1.50")]
    [InlineData("1.234,5 €", "1234.50")]
    [InlineData("٠٫٩٩", "0.99")]
    [InlineData("free", "free")]
    public void PricesAreReadAsStoresWriteThem(string price, string read) => Assert.Equal(read, DwhPrice.Format(price));

    [Fact]
    public async Task NoRecordIsLostToWhoeverIsOfflineAndComesBackAgainAndAgain()
    {
        Restart(Folder);
        using var server = new ContentServer();
        SendTo(server.Address);
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map_BuyHeart");
        await WaitUntil(() =>
        {
            DwhSender.Instance.OnSuspended(isGone: false);
            return server.Asked > 6;
        });
        Restart(Folder);
        Assert.Contains("Map_BuyHeart", OrvaneData.GetString("Request_Queue"), StringComparison.Ordinal);
    }

    /// <summary>Its server is down. Nobody asks it again until the player comes back to the game, and the game may end before that.</summary>
    [Fact]
    public async Task ARefusedRecordWaitsForThePlayersNextVisit()
    {
        Restart(Folder);
        using var server = new ContentServer();
        SendTo(server.Address);
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map_BuyHeart");
        server.Write("/retention-log", "ok"u8.ToArray());
        await WaitUntil(() => server.Asked == 2);
        await Listen(60);
        DwhSender.Instance.OnSuspended(isGone: true);
        var asked = server.Asked;
        Assert.Contains("Map_BuyHeart", OrvaneData.GetString("Request_Queue"), StringComparison.Ordinal);
        server.Write("/ads-log", "ok"u8.ToArray());
        DwhSender.Instance.OnSuspended(isGone: false);
        await WaitUntil(() => DwhSender.Instance.Waiting == 0 && server.Asked > asked);
        Assert.Equal((2, 3), (asked, server.Asked));
    }

    [Fact]
    public async Task ARecordThatIsJustBeingSentIsKeptWhenTheGameEnds()
    {
        Restart(Folder);
        using var server = new ContentServer { Fault = (false, true) };
        server.Write("/ads-log", "ok"u8.ToArray());
        SendTo(server.Address);
        DWHLog.Log.AdsLog(5, AdType.Reward, "Map_BuyHeart");
        await WaitUntil(() => server.Asked == 1);
        Restart(Folder);
        Assert.Contains("Map_BuyHeart", OrvaneData.GetString("Request_Queue"), StringComparison.Ordinal);
    }

    /// <summary>The game may also end in the background: the next run tells what is counted here.</summary>
    [Fact]
    public void TimeInTheBackgroundIsNotPlayed()
    {
        Pace = 1;
        Restart(Folder);
        OrvaneMain.Init();
        Step(10);
        DwhSender.Instance.OnSuspended(isGone: true);
        Step(3600);
        Assert.Equal(10, PlayTimeCounter.CurrentSessionTimeSec);
        DwhSender.Instance.OnSuspended(isGone: false);
        Step(5);
        Assert.Equal(15, PlayTimeCounter.CurrentSessionTimeSec);

        Restart(Folder);
        OrvaneMain.Init();
        Step();
        Assert.Equal(15, LocalTrace.Recent.Single(static line => line.Name == "session")["sessionTime"]);
    }

    [Fact]
    public async Task RecordsArriveAndExperimentsChangeTheGame()
    {
        using var server = new ContentServer();
        foreach (var kind in (string[])["level", "resource", "retention"]) server.Write($"/{kind}-log", "ok"u8.ToArray());
        server.Write("/abtesting/configs", """{"runningABTesting":"ads","configs":[{"name":"RemoteLevelABtest","value":7,"abTesting":true}]}"""u8.ToArray());
        SendTo(server.Address);
        DataUtils.SetString("ExperimentServer", server.Address);
        OrvaneMain.Init();
        await WaitUntil(static () => OrvaneConfig.UpdatedFromNet);
        Assert.Equal("zestova", server.Headers["/abtesting/configs"]["Game-Id"]);
        ConnectDB.LoadABTest();
        Assert.Equal(7, GameSetting.AB_Test_Lv_Ads);
        // The next start knows it before anybody has answered.
        Assert.Contains("RemoteLevelABtest", OrvaneData.GetString("ORVANE_CONFIG"), StringComparison.Ordinal);
        DWHLog.Log.LevelLog(3, 60, 0, "Star1", LevelStatus.Pass);
        foreach (var coins in (int[])[10, 20, 5]) GameConstan.AddCoin("win", "level", "", coins, world: 1);
        await WaitUntil(() => DwhSender.Instance.Waiting == 0 && server.Posted.Contains("""amount\u0022:35,""", StringComparison.Ordinal));
    }

    [Fact]
    public async Task AnExperimentsValuesGoBackAsTheyCame()
    {
        using var server = new ContentServer();
        OrvaneData.Save(
            "ORVANE_CONFIG",
            """{"runningABTesting":"ads","configs":[{"name":"level","value":7,"abTesting":true},{"name":"for all","value":1},"""
            + """{"name":"look","value":"b","abTesting":true}]}""");
        OrvaneData.Save("Max_Level", 12);
        OrvaneData.Save("Interstitial_Ad_Count", 3);
        OrvaneData.Save("Reward_Ad_Count", 4);
        DataUtils.SetString("ExperimentServer", server.Address);
        OrvaneMain.Init();
        await WaitUntil(static () => OrvaneConfig.UpdatedFromNet);
        Assert.StartsWith("""{"NumberOfVideo":7,"Level":12,"createdDate":1779278400,"runningABTesting":"ads",""", server.Posted, StringComparison.Ordinal);
        Assert.EndsWith("""[{"name":"level","value":7},{"name":"look","value":"b"}]}""", server.Posted, StringComparison.Ordinal);
        // Whoever compares players sees to which group each belongs.
        var record = DwhMessage.Wrap("ads", "Ads", []).Data;
        Assert.Contains("\"abTestingVariable\":\"ads\",\"abTestingValue\":\"level:7_look:b\"", record, StringComparison.Ordinal);
    }

    private static void SendTo(string server) => DataUtils.SetString(PlayerPrefKey.LogServer, server);

    /// <summary>The records that wait to be sent.</summary>
    private static (string Kind, JsonObject Fields)[] Records()
    {
        DwhSender.Instance.OnSuspended(isGone: true);
        return
        [
            .. JsonNode.Parse(OrvaneData.GetString("Request_Queue"))!.AsArray()
                .Select(static record => (((string)record!["URL"]!).Split('/')[^1], JsonNode.Parse((string)record["data"]!)!.AsObject())),
        ];
    }
}
