namespace Zestova.Game.Tests.Tutorials;

public sealed class ConversationTutorialTest : GameTest
{
    /// <summary>However much he says, the bubble's tail comes out of his mouth.</summary>
    [Theory]
    [InlineData("Hm!", 1)]
    [InlineData("Hm!", -1)]
    [InlineData("This guest would like a donut with chocolate and nuts, the other one has been waiting for lemonade, and a third one stands at the door.", 1)]
    [InlineData("This guest would like a donut with chocolate and nuts, the other one has been waiting for lemonade, and a third one stands at the door.", -1)]
    public void HisWordsGrowAwayFromHim(string words, int side)
    {
        var chef = App.Stage.Root.AddChild(new ConversationTutorial());
        chef.OnConversation(new Vector2(-150 * side, 60), words, side, show: false);
        chef.Settle(null);
        Step(1);
        var bubble = chef.Find("Talk")!.FindFirst<Picture>()!;
        Assert.Equal(-430, (side * Middle(bubble).X) - (bubble.Width / 2), 1f);
    }
}
