namespace Zestova.Game.Tests.Kit;

public sealed class TabCardTest : GameTest
{
    /// <summary>In the next language all words may be long.</summary>
    [Theory]
    [InlineData("Potenciadores", "Potenciadores")]
    [InlineData("Potenciadores", "Mapa")]
    public void TabsStandSideBySideOnTheirCard(string word, string last)
    {
        var card = App.Stage.Root.AddChild(new TabCard(1050, 440, [.. Enumerable.Repeat((word, ""), 5), (last, "")], static _ => new Node()));
        var edge = 20f;
        foreach (var tab in card.Tabs)
        {
            Assert.True(tab.Width > 60 && tab.X - (tab.Width / 2) >= edge);
            edge = tab.X + (tab.Width / 2);
        }
        Assert.InRange(edge, 0, 1030);
    }

    [Fact]
    public void ATabThatIsOpenStaysAsItIs()
    {
        var card = App.Stage.Root.AddChild(new TabCard(600, 200, [("Gems", ""), ("Coins", "")], static _ => new Node()));
        var page = card.Page;
        card.Show(0);
        Assert.Same(page, card.Page);
        Step();
        Tap(card.Tabs[1], 0.1f);
        Assert.Equal((1, true), (card.Shown, page!.IsDestroyed));
    }
}
