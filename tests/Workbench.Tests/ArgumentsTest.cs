namespace Zestova.Workbench.Tests;

public sealed class ArgumentsTest
{
    [Theory]
    [InlineData("--time")]
    [InlineData("--time --card")]
    public void AnOptionWithoutItsValueBringsTheHelp(string line) => Assert.Throws<MissingValueException>(() => line.Split(' ').Option("--time"));

    [Fact]
    public void AValueMayBeNegative() => Assert.Equal("-20,40", new[] { "--mouse", "-20,40" }.Option("--mouse"));
}
