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

    /// <summary>They stand on buttons of that colour; words without a rim stand on light paper.</summary>
    [Fact]
    public void ALookIsWhatItsNameSaysAndCanBeRead()
    {
        var style = TextStyle.Of(App.Stage.Root.AddChild(new Label("Send")));
        foreach (var name in Enum.GetValues<TYPE_TEXT>()[1..])
        {
            style.ChangeStyleText(name);
            var (look, rim) = (((Label)style.Node).Look, Enum.TryParse<TYPE_OUTLINE_SHADOW>($"{name}", out var own) ? own : TYPE_OUTLINE_SHADOW.None);
            Assert.Equal((name, rim), (name, style.TypeOutlineShadow));
            var (red, green, blue) = Channels(look.Color);
            if (rim == TYPE_OUTLINE_SHADOW.None) Assert.True(red + green + blue < 450, $"{name} is too light");
            (red, green, blue) = Channels(look.Outline);
            Assert.True(
                name switch
                {
                    TYPE_TEXT.ButtonRed => red > green + blue,
                    TYPE_TEXT.ButtonGreen => green > red + blue,
                    TYPE_TEXT.ButtonBlue => blue > red + green,
                    TYPE_TEXT.ButtonGrey => red == green && green == blue,
                    _ => true,
                },
                $"{name} has another rim");
        }

        static (int Red, int Green, int Blue) Channels(uint color) => ((byte)(color >> 16), (byte)(color >> 8), (byte)color);
    }

    [Fact]
    public void AColourThatWasChosenBeforeTheLabelIsShownStays()
    {
        var label = new Label("Chat", Looks.Plate, 100, 30);
        TextStyle.Of(label).ChangeStyleTextCustomize(TextStyle.colorMenuSocial, TYPE_OUTLINE_SHADOW.None);
        App.Stage.Root.Children.Add(label);
        Step();
        Assert.Equal(0xFFFFEDD3, label.Look.Color);
    }
}
