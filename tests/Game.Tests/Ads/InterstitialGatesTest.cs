namespace Zestova.Game.Tests.Ads;

public sealed class InterstitialGatesTest : GameTest
{
    public InterstitialGatesTest()
    {
        Table.RemoteAdsInter.Load();
        Table.TypeUser.Load();
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataWorld(1).UnlockState = 30;
        Table.RemoteAdsInter.Value[1] = new ItemAdsInter
        {
            ID = 1, LevelUnlock = 8, CountPause = 2, NumAds = 400,
            Delayshow = 60, DelayshowWinLose = 120, DelayshowPause = 240,
        };
    }

    private static int Shown => DataUtils.GetInt("NumAdsShowInter");

    /// <summary>Columns: keys of world 1, purchases, what they cost in all, the segment.</summary>
    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(35, 0, 0, 3)]
    [InlineData(70, 0, 0, 4)]
    [InlineData(70, 1, 4, 5)]
    [InlineData(70, 3, 15, 7)]
    [InlineData(0, 9, 40, 8)]
    public void KeysOrPurchasesTellTheSegment(int keys, int purchases, float spent, int segment)
    {
        DataManager.SetWorldMapKeys(1, keys);
        (DataManager.m_DataCurrency.CountPurchase, DataManager.m_DataCurrency.TotalPurchases) = (purchases, spent);
        Assert.Equal(segment, InterstitialGates.Segment());
    }

    /// <summary>An ad was shown after a win. Columns: seconds since then, what ends now, whether another one comes.</summary>
    [Theory]
    [InlineData(90, 2, false)]
    [InlineData(90, 3, true)]
    [InlineData(130, 2, true)]
    [InlineData(30, 3, false)]
    public void AdsKeepTheirDistance(int seconds, int kind, bool isShown)
    {
        InterstitialGates.Ask(1);
        Assert.Equal(1, Shown);
        Time.Advance(TimeSpan.FromSeconds(seconds));
        InterstitialGates.Ask(kind);
        Assert.Equal(isShown ? 2 : 1, Shown);
    }

    [Fact]
    public void EverySecondPauseBringsOne()
    {
        var count = 0;
        for (var pause = 1; pause <= 5; pause++)
        {
            count++;
            InterstitialGates.AskIfDue(InterstitialGates.Pause, ref count);
            Assert.Equal(pause / 2, Shown);
            Time.Advance(TimeSpan.FromHours(1));
        }
    }

    [Fact]
    public void EveryThirdLostLevelBringsOne()
    {
        Services.Add(new SkeletonIRVExample());
        Step(1);
        (GameSetting.State_AdsWin, GameSetting.Ads_Num) = (1, 3);
        for (var lost = 1; lost <= 7; lost++)
        {
            LevelRecord.CountForAds();
            GameSetting.showAdsGameWin("Gamelose", 12);
            Assert.Equal(lost / 3, LocalTrace.Recent.Count(static line => line.Name == "ads"));
        }
    }

    [Theory]
    [InlineData(7, "", 0)]
    [InlineData(8, "", 1)]
    [InlineData(8, "ok", 0)]
    public void NewPlayersAndBuyersSeeNone(int level, string noAds, int shown)
    {
        DataManager.GetDataWorld(1).UnlockState = level;
        DataManager.m_DataCurrency.NoAds = noAds;
        InterstitialGates.Ask(1);
        Assert.Equal(shown, Shown);
    }

    /// <summary>The first segment that fits counts, so none of the former table may come before it. One without rules has no ads.</summary>
    [Fact]
    public void ANewerTableSaysWhichSegmentsThereAre()
    {
        StartWithDownloads();
        Download("TypeUser", """{ "11": { "ID": 11 }, "1": { "Keys": 100 } }""");
        InterstitialGates.Ask(1);
        Assert.Equal((0, 0), (InterstitialGates.Segment(), DataUtils.GetInt("NumAdsShowInter")));
        DataManager.m_DataCurrency.CountPurchase = 1;
        Assert.Equal(11, InterstitialGates.Segment());
    }
}
