namespace Zestova.Game.Tests.Kit;

public sealed class TimeTextTest : GameTest
{
    [Theory]
    [InlineData("29.22:46:00", "29 days")]
    [InlineData("1.02:00:00", "1 day")]
    [InlineData("23:05:09", "23:05:09")]
    [InlineData("00:00:00", "00:00:00")]
    public void WhatIsLeftCountsDaysAndThenRuns(string left, string text) => Assert.Equal(text, TimeText.Left(TimeSpan.Parse(left)));

    [Theory]
    [InlineData("3.00:00:00", "3 days")]
    [InlineData("2.01:00:00", "3 days")]
    [InlineData("1.12:00:00", "2 days")]
    [InlineData("20:05:00", "20:05:00")]
    public void TheDayThatHasBegunCounts(string left, string text) => Assert.Equal(text, TimeText.Left(TimeSpan.Parse(left), countsBegunDay: true));

    [Theory]
    [InlineData("2.00:00:00", "2 days")]
    [InlineData("1.12:00:00", "36 h")]
    [InlineData("01:30:00", "1 h 30 min")]
    [InlineData("00:01:00", "1 min")]
    [InlineData("00:00:03.5", "3.5 s")]
    public void ALengthIsWrittenWhole(string length, string text) => Assert.Equal(text, TimeText.Of(TimeSpan.Parse(length)));

    [Fact]
    public void HoursGoOnCountingAfterADay() => Assert.Equal("47:59:05", TimeText.Running(new TimeSpan(1, 23, 59, 5)));
}
