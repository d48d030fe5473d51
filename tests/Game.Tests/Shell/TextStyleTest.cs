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
