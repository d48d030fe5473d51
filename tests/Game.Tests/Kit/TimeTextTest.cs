namespace Zestova.Game.Tests.Kit;

public sealed class TimeTextTest : GameTest
{
    [Theory]
    [InlineData("29.22:46:00", "29 days")]
    [InlineData("1.02:00:00", "1 day")]
    [InlineData("23:59:59", "23 h 59 min")]
    [InlineData("05:00:10", "5 h")]
    [InlineData("00:59:59", "59:59")]
    [InlineData("00:00:00", "00:00")]
    public void WhatIsLeftNamesItsUnits(string left, string text) => Assert.Equal(text, TimeText.Left(TimeSpan.Parse(left)));

    [Theory]
    [InlineData("2.00:00:00", "2 days")]
    [InlineData("1.12:00:00", "36 h")]
    [InlineData("01:30:00", "1 h 30 min")]
    [InlineData("00:00:03.5", "3.5 s")]
    public void ALengthIsWrittenWhole(string length, string text) => Assert.Equal(text, TimeText.Of(TimeSpan.Parse(length)));
}
