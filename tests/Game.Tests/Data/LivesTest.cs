namespace Zestova.Game.Tests.Data;

public sealed class LivesTest : GameTest
{
    private static DataCurrency Currency => DataManager.m_DataCurrency;

    private DateTime Now => Time.GetUtcNow().UtcDateTime;

    /// <summary>One life grows back every half hour, whether the game runs or not.</summary>
    [Theory]
    [InlineData(2, 70, 4, "19:59")]
    [InlineData(3, 61, 5, "Full")]
    [InlineData(3, 60, 5, "Full")]
    [InlineData(4, 29, 4, "00:59")]
    [InlineData(0, 100_000, 5, "Full")]
    [InlineData(1, -1, 5, "Full")] // the clock was set back
    public void LivesGrowBackWhileThePlayerIsAway(int lives, int minutes, int after, string shown)
    {
        GameConstan.AddHeart(lives - 5, "test");
        Currency.TimeHeart = GameSetting.ConvertTimeToString(Now.AddMinutes(-minutes));
        Assert.Equal((after, Texts.Of(shown)), (GameConstan.GetHeart(), ManagerHeart.strTimeHeart));
        Assert.Equal(after < 5, ManagerHeart.isActiveBtnAddHeart);
    }

    [Fact]
    public void TheRestOfAHalfHourIsNotLost()
    {
        GameConstan.AddHeart(-3, "test");
        Time.Advance(TimeSpan.FromMinutes(40));
        Assert.Equal(3, GameConstan.GetHeart());
        Time.Advance(TimeSpan.FromMinutes(20));
        Assert.Equal(4, GameConstan.GetHeart());
        GameConstan.AddHeart(-1, "test");
        Time.Advance(TimeSpan.FromMinutes(30));
        Assert.Equal((4, "29:59"), (GameConstan.GetHeart(), ManagerHeart.strTimeHeart));
        // A task counts the lives that were lost.
        Assert.Equal(4, Deeds.GetScore((int)Deed.LoseLife));
    }

    [Fact]
    public void TheFirstLifeThatIsMissingTakesAWholeHalfHour()
    {
        GameConstan.AddHeart(-1, "test");
        Time.Advance(TimeSpan.FromMinutes(20));
        // The player gets one from somebody, and loses another one later.
        Assert.Equal(1, Rewards.Grant(REWARD_TYPE.Heart, 1, "test", raisesMaximum: false));
        Assert.Equal((5, Texts.Of("Full")), (GameConstan.GetHeart(), ManagerHeart.strTimeHeart));
        Time.Advance(TimeSpan.FromMinutes(5));
        GameConstan.AddHeart(-1, "test");
        Assert.Equal((4, "29:59"), (GameConstan.GetHeart(), ManagerHeart.strTimeHeart));
        // It goes on growing when a second one is lost.
        Time.Advance(TimeSpan.FromMinutes(20));
        GameConstan.AddHeart(-1, "test");
        Assert.Equal((3, "09:59", 3), (GameConstan.GetHeart(), ManagerHeart.strTimeHeart, Deeds.GetScore((int)Deed.LoseLife)));
    }

    /// <summary>A save from elsewhere may say anything.</summary>
    [Fact]
    public void NobodyHasLessThanNoLives()
    {
        DataUtils.SetInt(PlayerPrefKey.PlayerHeart, -3);
        Assert.Equal(0, GameConstan.GetHeart());
        Time.Advance(TimeSpan.FromMinutes(31));
        Assert.Equal(1, GameConstan.GetHeart());
    }

    [Fact]
    public void AHigherMaximumFillsUpToo()
    {
        GameConstan.SetMaxHeart(8);
        Assert.Equal((5, true), (GameConstan.GetHeart(), ManagerHeart.isActiveBtnAddHeart));
        Time.Advance(TimeSpan.FromMinutes(31));
        Assert.Equal(6, GameConstan.GetHeart());
    }

    [Fact]
    public void OnlyWhoHasRoomForALifeSeesAPlus()
    {
        var bar = App.Stage.Root.AddChild(new CurrencyBar("heart", static () => { }));
        _ = new HeartClock(bar, default);
        foreach (var (lost, shown) in ((int, string)[])[(0, "map/bar"), (1, "map/bar-plus")])
        {
            GameConstan.AddHeart(-lost, "test");
            Step();
            Assert.Equal(shown, bar.Face!.Source);
        }
        // He would buy what he doesn't need.
        GameConstan.AddInfinityHeart(30);
        Step();
        Assert.Equal("map/bar", bar.Face!.Source);
    }

    [Fact]
    public void TheBarCountsInfiniteLivesDown()
    {
        var bar = App.Stage.Root.AddChild(new CurrencyBar("heart"));
        _ = new HeartClock(bar, default);
        GameConstan.AddInfinityHeart(120);
        foreach (var (passed, shown) in ((int, string)[])[(0, "01:59:59"), (61, "58:59")])
        {
            Time.Advance(TimeSpan.FromMinutes(passed));
            Step();
            Assert.Equal(shown, bar.Text);
        }
    }

    [Fact]
    public void InfiniteLivesLastAsLongAsAllTheirMinutes()
    {
        GameConstan.AddHeart(-4, "test");
        Assert.True(GameSetting.HasLife);
        GameConstan.AddHeart(-1, "test");
        Assert.False(GameSetting.HasLife);
        GameConstan.AddInfinityHeart(120);
        Assert.True(GameSetting.HasLife);
        Time.Advance(TimeSpan.FromMinutes(30));
        GameConstan.AddInfinityHeart(60);
        Assert.Equal((true, "02:29:59"), (ManagerHeart.isActiveinfinityHeart, ManagerHeart.strTimeHeart));
        Time.Advance(TimeSpan.FromMinutes(150));
        Assert.False(GameSetting.CheckImmortalHeart());
        Assert.Equal(5, GameConstan.GetHeart());

        // What is over must not swallow what comes later.
        GameConstan.AddInfinityHeart(30);
        Time.Advance(TimeSpan.FromMinutes(200));
        GameConstan.AddInfinityHeart(30);
        Assert.Equal((true, "29:59"), (ManagerHeart.isActiveinfinityHeart, ManagerHeart.strTimeHeart));
    }

    [Fact]
    public void TheBarDoesNotShowMinutesThatStillFlyThere()
    {
        GameConstan.AddInfinityHeart(30);
        Assert.Equal((false, Texts.Of("Full")), ManagerHeart.TimeBefore(TimeSpan.FromMinutes(30)));
        GameConstan.AddInfinityHeart(60);
        Assert.Equal((true, "29:59"), ManagerHeart.TimeBefore(TimeSpan.FromMinutes(60)));
    }

    [Fact]
    public void AClockSetBackTakesNoInfiniteLives()
    {
        GameConstan.AddInfinityHeart(60);
        Currency.TimeHeartInfinity = GameSetting.ConvertTimeToString(Now.AddDays(1));
        Assert.True(GameSetting.CheckImmortalHeart());
        Time.Advance(TimeSpan.FromMinutes(61));
        Assert.False(GameSetting.CheckImmortalHeart());
    }

    [Fact]
    public void UnreadableTimesCostNothing()
    {
        GameConstan.AddHeart(-2, "test");
        Currency.TimeHeart = "yesterday";
        Currency.TimeHeartInfinity = "yesterday";
        Assert.Equal(5, GameConstan.GetHeart());
        GameConstan.AddInfinityHeart(30);
        Assert.True(GameSetting.CheckImmortalHeart());
    }
}
