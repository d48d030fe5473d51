namespace Zestova.Game.Tests.Gifts;

public sealed class VideoLadderTest : GameTest
{
    public VideoLadderTest() => ConnectDB.LoadDataGame();

    [Fact]
    public void EveryFifthVideoBringsARestAndEveryDayAllStepsAgain()
    {
        var steps = VideoLadder.Steps;
        for (var step = 0; step < steps.Count; step++)
        {
            Assert.True(VideoLadder.IsOpen);
            Assert.Equal([steps[step]], VideoLadder.PayNext());
            if ((step + 1) % 5 != 0) continue;
            Assert.False(VideoLadder.IsOpen);
            Time.Advance(TimeSpan.FromMinutes(61));
        }
        Assert.False(VideoLadder.IsOpen);
        Assert.Empty(VideoLadder.PayNext());

        // A ladder that was finished today begins anew tomorrow, and only then.
        Time.Advance(TimeSpan.FromHours(11));
        Assert.Equal(0, VideoLadder.Paid);
        Assert.True(VideoLadder.IsOpen);
        VideoLadder.PayNext();
        Assert.Equal(1, VideoLadder.Paid);
    }

    [Fact]
    public void NobodyRestsFromYesterdaysVideos()
    {
        Time.Advance(TimeSpan.FromMinutes(710));
        for (var step = 0; step < 5; step++) VideoLadder.PayNext();
        Assert.False(VideoLadder.IsOpen);
        Time.Advance(TimeSpan.FromMinutes(10));
        Assert.True(VideoLadder.IsOpen);
    }

    [Fact]
    public void SmallGiftsEndWithTheirNumberToo()
    {
        for (var step = 0; step < 5; step++) VideoLadder.PayNext();
        while (FreeVideos.GiftsLeft > 0) FreeVideos.CountGift();
        FreeVideos.Open();
        Assert.IsType<PopupWatchAds>(UIController.Instance.Newest);
    }

    [Fact]
    public void NewerTablesHoldFromTheNextDayOn()
    {
        var steps = VideoLadder.Steps;
        Table.RewardAdsMap.Value[1] = new ItemRewardAdsMap { NumStep = 1, LstIDReward = "[15]", LstNumReward = "[1]" };
        Assert.Equal(steps, VideoLadder.Steps);
        Time.Advance(TimeSpan.FromDays(1));
        Assert.Equal([(REWARD_TYPE.Gems, 1)], VideoLadder.Steps);
    }

    [Fact]
    public void AVideoThatGoesOnPastMidnightPaysWhatItPromised()
    {
        Services.Add(new SkeletonIRVExample());
        for (var step = 0; step < 4; step++) VideoLadder.PayNext();
        var (kind, amount) = VideoLadder.Steps[4];
        var popup = Templates.Create<PopupWatchAds>("Prefabs/PopupWatchAds", UIController.Instance.Node)!;
        Step(1);
        Tap(ButtonOf("watch", popup.Node), 1);
        Time.Advance(TimeSpan.FromHours(12));
        Step(4);
        var paid = BoxReward2020.Instance!.Node.FindAll<ItemRewardPopup>().Single();
        Assert.Equal((kind, amount, 1), (paid.Type_, paid.Value, VideoLadder.Paid));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(95)]
    public void AVisitorBringsOnlyWhatThePlayerCanUse(int level)
    {
        GameData.OnSetLevelUnlock(1, level);
        for (var visit = 0; visit < 300; visit++)
        {
            var gift = CustomerAds.RandomType();
            Assert.True(gift.Amount > 0);
            // One row of the table holds amounts, the other one weights.
            if (gift.Kind == REWARD_TYPE.Coins) Assert.Equal(Table.CustomerAds[1].Coins, gift.Amount);
            if (gift.Kind == REWARD_TYPE.Gems) Assert.Equal(Table.CustomerAds[1].Gems, gift.Amount);
            Assert.True(
                level > 1 || gift.Kind is REWARD_TYPE.HeartIntiny or REWARD_TYPE.Coins or REWARD_TYPE.Gems or REWARD_TYPE.NMC or REWARD_TYPE.NMT,
                $"{gift.Kind} at level 1");
        }
    }

    /// <summary>The map asks for them every second.</summary>
    [Fact]
    public void VideosWhoseGiftsCantBeReadAreClosed()
    {
        StartWithDownloads();
        Download("RewardAdsMap", """{ "1": { "NumStep": 2, "LstIDReward": "[14; 15]", "LstNumReward": "[100, 2]" } }""");
        Assert.False(VideoLadder.IsOpen);
    }
}
