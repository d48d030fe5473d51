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
}
