namespace Zestova.Game.Tests.Shell;

public sealed class TextStyleTest : GameTest
{
    /// <summary>Also where it was off from the start.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AButtonThatCanBeTappedAgainLooksLikeAllOthers(bool wasOn)
    {
        var usual = new TextButton("Send", "green", 200, 80).Label.Look;
        var button = new TextButton("Send", "green", 200, 80) { IsEnabled = wasOn };
        App.Stage.Root.Children.Add(button);
        Step();
        button.IsEnabled = false;
        Assert.NotEqual(usual, button.Label.Look);
        button.IsEnabled = true;
        Assert.Equal(usual, button.Label.Look);
    }

    /// <summary>Words without a rim stand on light paper.</summary>
    [Fact]
    public void EachLookHasTheRimOfItsNameOrDarkLetters()
    {
        var label = App.Stage.Root.AddChild(new Label("Send"));
        var style = TextStyle.Of(label);
        foreach (var look in Enum.GetValues<TYPE_TEXT>()[1..])
        {
            style.ChangeStyleText(look);
            if (Enum.TryParse<TYPE_OUTLINE_SHADOW>($"{look}", out var rim))
            {
                Assert.Equal(rim, style.TypeOutlineShadow);
                continue;
            }
            var (red, green, blue) = Parts(label.Look.Color);
            Assert.True(style.TypeOutlineShadow == TYPE_OUTLINE_SHADOW.None && red + green + blue < 450, $"{look} can't be read");
        }
    }

    [Theory]
    [InlineData(TYPE_TEXT.ButtonRed, "red")]
    [InlineData(TYPE_TEXT.ButtonGreen, "green")]
    [InlineData(TYPE_TEXT.ButtonBlue, "blue")]
    [InlineData(TYPE_TEXT.ButtonGrey, "grey")]
    public void WordsOnAButtonHaveARimOfItsColour(TYPE_TEXT look, string color)
    {
        var label = App.Stage.Root.AddChild(new Label("Send"));
        TextStyle.Of(label).ChangeStyleText(look);
        var (red, green, blue) = Parts(label.Look.Outline);
        Assert.Equal(color, red > green + blue ? "red" : green > red + blue ? "green" : blue > red + green ? "blue" : "grey");
    }

    [Fact]
    public void AColourThatWasChosenBeforeTheLabelIsShownStays()
    {
        var label = new Label("Chat", Looks.Plate, 100, 30);
        TextStyle.Of(label).ChangeStyleTextCustomize("123456", TYPE_OUTLINE_SHADOW.None);
        App.Stage.Root.Children.Add(label);
        Step();
        Assert.Equal(0xFF123456, label.Look.Color);
    }

    private static (int Red, int Green, int Blue) Parts(uint color) => ((byte)(color >> 16), (byte)(color >> 8), (byte)color);
}
