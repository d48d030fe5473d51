namespace Zestova.Game.Tests.Shell;

public sealed class TimeUtilsTest : GameTest
{
    /// <summary>It tells the time on each visit to the map: events end when it says so.</summary>
    [Fact]
    public void TheServersClockGoesByWhatItHasToldLast()
    {
        foreach (var day in (int[])[1, 2, 5])
        {
            var told = new DateTime(2030, 1, day, 0, 0, 0, DateTimeKind.Utc);
            TimeUtils.SyncServerTime(told);
            Assert.Equal(told, TimeUtils.GetStableServerTime());
            Time.Advance(TimeSpan.FromHours(1));
            Assert.Equal((told.AddHours(1), false), (TimeUtils.GetStableServerTime(), TimeUtils.IsInDoubt));
        }
    }

    /// <summary>A clock that goes a little wrong is no reason to ask the server again and again.</summary>
    [Theory]
    [InlineData(0.9, false)]
    [InlineData(1.1, true)]
    [InlineData(-0.9, false)]
    [InlineData(-1.1, true)]
    public void AClockThatWasSetIsInDoubt(double minutes, bool isInDoubt)
    {
        var clock = new SettableClock();
        Fresh.Start(time: clock);
        TimeUtils.SyncServerTime(App.Clock.UtcNow);
        clock.Ahead = TimeSpan.FromMinutes(minutes);
        Assert.Equal(isInDoubt, TimeUtils.IsInDoubt);
    }

    private sealed class SettableClock : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 5, 20, 12, 0, 0, TimeSpan.Zero) + Ahead;

        public override long GetTimestamp() => 0;
    }
}
