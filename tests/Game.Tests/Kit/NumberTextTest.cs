namespace Zestova.Game.Tests.Kit;

public sealed class NumberTextTest : GameTest
{
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10,000")]
    [InlineData(-9999, "-9999")]
    [InlineData(-1_234_567, "-1,234,567")]
    [InlineData(int.MinValue, "-2,147,483,648")]
    public void LargeNumbersAreReadAtAGlance(int number, string text) => Assert.Equal(text, NumberText.Of(number));

    [Theory]
    [InlineData("English", "41,300 / $1,234.50 / Rs.5", "2.5")]
    [InlineData("German", "41.300 / 1.234,50\u00A0$ / Rs.5", "2,5")]
    [InlineData("French", "41\u00A0300 / 1\u00A0234,50\u00A0$ / Rs.5", "2,5")]
    public void ALanguageHasItsOwnMarks(string language, string expected, string seconds)
    {
        Texts.Language = language;
        Assert.Equal(expected, $"{NumberText.Of(41_300)} / {NumberText.Price("$1,234.50")} / {NumberText.Marked("Rs.5")}");
        Assert.Equal(Texts.Of("Sec", seconds), TimeText.Of(TimeSpan.FromSeconds(2.5)));
    }

    [Fact]
    public void CountersChangeWithTheLanguage()
    {
        AddCoins(41_300 - GameConstan.GetCoin());
        var bar = App.Stage.Root.AddChild(new Node("Bar") { Components = { new TopBarMap() } });
        Step();
        Assert.Contains(bar.FindAll<Label>(), static label => label.Text == "41,300");

        I18nManager.Instance.ChangeLanguage("German");
        Assert.Contains(bar.FindAll<Label>(), static label => label.Text == "41.300");
    }
}
