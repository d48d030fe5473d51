namespace Zestova.Game.Tests.Kit;

public sealed class TimeTextTest : GameTest
{
    [Theory]
    [InlineData("29.22:46:00", "29 SSP/main_days")]
    [InlineData("1.02:00:00", "1 SSP/main_days")]
    [InlineData("23:05:09", "23:05:09")]
    [InlineData("00:00:00", "00:00:00")]
    public void WhatIsLeftCountsDaysAndThenRuns(string left, string text) => Assert.Equal(Write(text), TimeText.Left(TimeSpan.Parse(left)));

    [Theory]
    [InlineData("3.00:00:00", "3 SSP/main_days")]
    [InlineData("2.01:00:00", "3 SSP/main_days")]
    [InlineData("1.12:00:00", "2 SSP/main_days")]
    [InlineData("20:05:00", "20:05:00")]
    public void TheDayThatHasBegunCounts(string left, string text) =>
        Assert.Equal(Write(text), TimeText.Left(TimeSpan.Parse(left), countsBegunDay: true));

    [Theory]
    [InlineData("2.00:00:00", "2 SSP/main_days")]
    [InlineData("1.12:00:00", "36 Hour")]
    [InlineData("01:30:00", "1 Hour 30 Min")]
    [InlineData("00:01:00", "1 Min")]
    [InlineData("00:00:03.5", "3.5 Sec")]
    public void ALengthIsWrittenWhole(string length, string text) => Assert.Equal(Write(text), TimeText.Of(TimeSpan.Parse(length)));

    [Fact]
    public void HoursGoOnCountingAfterADay() => Assert.Equal("47:59:05", TimeText.Running(new TimeSpan(1, 23, 59, 5)));

    // Each number has its unit as a term.
    private static string Write(string text) => string.Join(' ', text.Split(' ').Chunk(2).Select(static part => Texts.Of(part[^1], part[0])));
}
