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
            if (gift.Kind is > REWARD_TYPE.HeartIntiny and < REWARD_TYPE.NMC && level == 1) Assert.Fail($"{gift.Kind} at level 1");
        }
    }
}
