namespace Zestova.Game.Tests.Kit;

public sealed class NumberTextTest : GameTest
{
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10 000")]
    [InlineData(-9999, "-9999")]
    [InlineData(-1_234_567, "-1 234 567")]
    [InlineData(int.MinValue, "-2 147 483 648")]
    public void LargeNumbersAreReadAtAGlance(int number, string text) => Assert.Equal(text, NumberText.Of(number));
}
