namespace Zestova.Game.Tests.Kit;

public sealed class InfoRowTest : GameTest
{
    [Fact]
    public void LongWordsEndBeforeWhatStandsOnTheRight()
    {
        var price = new Node { Size = new Vector2(130, 74) };
        var row = App.Stage.Root.AddChild(new InfoRow("ui/icons/noads", new string('m', 60), 446, 116, price));
        App.Stage.Root.Arrange();
        Assert.True(Middle(row.Word).X + (row.Word.Width / 2) < Middle(price).X - (price.Width / 2));
    }
}
