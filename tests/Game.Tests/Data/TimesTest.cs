namespace Zestova.Game.Tests.Data;

public sealed class TimesTest : GameTest
{
    [Theory]
    [InlineData("2024/03/05 07:04:09", true)]
    [InlineData("2024/3/5 07:04:09", false)]
    [InlineData("2024-03-05 07:04:09", false)]
    [InlineData(" 2024/03/05 07:04:09", false)]
    [InlineData("9999/12/31 23:59:59", false)] // nothing can be added to it
    [InlineData("", false)]
    [InlineData(null, false)]
    public void OnlyOneFormOfATimeIsRead(string? text, bool isRead)
    {
        Assert.Equal(isRead, GameSetting.TryParseExactFormat(text, out var time));
        if (isRead) Assert.Equal(text, GameSetting.ConvertTimeToString(time));
    }

    /// <summary>Days are days of the calendar: neither the turn of the year nor an unreadable text stops them.</summary>
    [Theory]
    [InlineData("2026/05/20 00:00:01", "2026/05/20 23:59:59", false)]
    [InlineData("2026/05/20 23:59:59", "2026/05/21 00:00:01", true)]
    [InlineData("2026/12/31 23:00:00", "2027/01/01 00:00:01", true)]
    [InlineData("2027/01/01 12:00:00", "2026/12/31 12:00:00", false)] // set back
    [InlineData("nonsense", "2026/05/21 00:00:01", true)]
    public void ADayEndsAtMidnight(string last, string now, bool isNewDay)
    {
        GameSetting.TryParseExactFormat(now, out var time);
        Fresh.Start(time: new Wall { Now = new DateTimeOffset(time, TimeSpan.Zero) });
        Assert.Equal(isNewDay, GameSetting.DaysSince(last) != 0);
    }

    [Fact]
    public void WhatIsCountedByTheDayBeginsAnewAtMidnight()
    {
        string[] daily =
        [
            .. typeof(PlayerPrefKey).GetFields().Select(static key => (string)key.GetRawConstantValue()!)
                .Where(static key => PlayerPrefKey.OwnerOf(key) == Owner.Day),
        ];
        Step();
        var gifts = (FreeVideos.GiftsLeft, FreeVideos.MapVideosLeft, LuckyWheel.FreeLeft);

        foreach (var key in daily) DataUtils.SetInt(key, 99);
        DataUtils.SetInt(PlayerPrefKey.Rate, 99);
        DataManager.m_DataDecorate.NumAdsDecoMissionWatched = 99;
        string[] others = [.. App.Preferences.Keys.Except(daily)];
        Assert.Equal((0, 0, 0), (FreeVideos.GiftsLeft, FreeVideos.MapVideosLeft, LuckyWheel.FreeLeft));
        Time.Advance(TimeSpan.FromDays(1));
        Step();

        Assert.DoesNotContain(daily, DataUtils.HasKey);
        Assert.All(others, static key => Assert.True(DataUtils.HasKey(key)));
        Assert.Equal(0, DataManager.m_DataDecorate.NumAdsDecoMissionWatched);
        Assert.Equal(gifts, (FreeVideos.GiftsLeft, FreeVideos.MapVideosLeft, LuckyWheel.FreeLeft));
    }

    [Theory]
    [InlineData(TimeOf.Utc)]
    [InlineData(TimeOf.Local)]
    [InlineData(TimeOf.Server)]
    public void AnOfferLastsAsLongAsItSays(TimeOf clock)
    {
        var offer = new Deadline(PlayerPrefKey.Rate, clock, Length: TimeSpan.FromHours(2));
        Assert.Equal((false, false, false, 0), (offer.IsSet, offer.IsAhead, offer.IsOver, offer.Left.TotalHours));
        offer.Start();
        Time.Advance(TimeSpan.FromHours(0.5));
        Assert.Equal((true, true, false, 1.5), (offer.IsSet, offer.IsAhead, offer.IsOver, offer.Left.TotalHours));
        Time.Advance(TimeSpan.FromHours(2));
        Assert.Equal((true, false, true, 0), (offer.IsSet, offer.IsAhead, offer.IsOver, offer.Left.TotalHours));
        offer.Start(TimeSpan.FromHours(1));
        Assert.Equal(1, offer.Left.TotalHours);
    }

    [Fact]
    public void TheServersClockRunsOnWhateverIsDoneToThisOne()
    {
        var wall = new Wall();
        Fresh.Start(time: wall);
        Assert.Equal(wall.Now.UtcDateTime, TimeUtils.GetStableServerTime());
        var server = new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        TimeUtils.SyncServerTime(server);
        wall.Now = wall.Now.AddHours(-5);
        wall.Running += TimeSpan.FromMinutes(10);
        Assert.Equal(server.AddMinutes(10), TimeUtils.GetStableServerTime());
        // Festival and tournament end for everybody at the same time.
        Assert.Equal(TimeSpan.FromMinutes(50), Deadline.LeftOf(GameSetting.ConvertTimeToString(server.AddHours(1)), TimeOf.Server));
    }

    /// <summary>The computer sleeps from Tuesday evening on, with the map open. On Wednesday the festival has begun.</summary>
    [Fact]
    public void AMapThatWasOpenWhileTheComputerSleptKnowsTheNewDay()
    {
        var wall = new Wall { Now = new DateTimeOffset(2026, 5, 19, 21, 0, 0, TimeSpan.Zero) };
        Fresh.Start(time: wall);
        MapOffers.AreOff = true;
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(30);
        FakeServer.Answer("config_get_time_server", """{"time_server":"2026/05/19 21:00:00"}""");
        FakeServer.Answer("event_fsc_get_event_info_this_week");
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        wall.Now = wall.Now.AddHours(10);
        FakeServer.Answer("config_get_time_server", """{"time_server":"2026/05/20 07:00:00"}""");
        FakeServer.Answer("event_fsc_get_event_info_this_week", """{"id":72,"status":1,"time_from":"2026/05/20 00:00:00","time_to":"2026/05/25 00:00:00"}""");
        Step(5);
        Assert.Equal(wall.Now.UtcDateTime, TimeUtils.GetStableServerTime());
        Assert.True(Festival.Counts);
    }

    [Theory]
    [InlineData("%hhh:%mmm", 3725, "01h:02m")]
    [InlineData("%mmm%sss", 3725, "62m05s")]
    [InlineData("%ddd%hhh", 90061, "01d01h")]
    [InlineData("%sss", 7, "07s")]
    public void TimesAreWrittenInTheirLargestUnit(string format, int seconds, string text) => Assert.Equal(text, GameUtils.GetTimeString(format, seconds));

    /// <summary>What a chat and a letter say of their age.</summary>
    [Theory]
    [InlineData(-1, "SecondsAgo", 1)] // the server's clock is ahead
    [InlineData(0.5, "SecondsAgo", 30)]
    [InlineData(1.5, "MinuteAgo")]
    [InlineData(59, "MinutesAgo", 59)]
    [InlineData(119, "HourAgo")]
    [InlineData(23.9 * 60, "HoursAgo", 23)]
    [InlineData(47 * 60, "Yesterday")]
    [InlineData(30 * 1440, "DaysAgo", 30)]
    [InlineData(59 * 1440, "MonthAgo")]
    [InlineData(365 * 1440, "MonthsAgo", 12)]
    [InlineData(729 * 1440, "YearAgo")]
    [InlineData(730 * 1440, "YearsAgo", 2)]
    public void TheAgeOfWhatWasWrittenIsSaidInOneUnit(double minutes, string term, int number = 0) =>
        Assert.Equal(Texts.Of($"Time/{term}", number), GameUtils.TimeAgo2(App.Clock.UtcNow.AddMinutes(-minutes)));

    /// <summary>A clock on which the date can be changed while time goes on.</summary>
    private sealed class Wall : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 5, 20, 12, 0, 0, TimeSpan.Zero);

        public TimeSpan Running { get; set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => Now;

        public override long GetTimestamp() => Running.Ticks;
    }
}
