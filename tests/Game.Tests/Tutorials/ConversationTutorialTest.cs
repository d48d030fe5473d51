namespace Zestova.Game.Tests.Tutorials;

public sealed class ConversationTutorialTest : GameTest
{
    private const string Short = "Hm!";

    private const string Long =
        "This guest would like a donut with chocolate and nuts, the other one has been waiting for lemonade, and a third one stands at the door.";

    /// <summary>However much the chef says, the bubble's tail comes out of his mouth. He stands on its left (1) or on its right (-1).</summary>
    [Theory]
    [InlineData(Short, 1)]
    [InlineData(Short, -1)]
    [InlineData(Long, 1)]
    [InlineData(Long, -1)]
    public void TheBubbleGrowsAwayFromTheChef(string words, int side)
    {
        var chef = App.Stage.Root.AddChild(new ConversationTutorial());
        chef.OnConversation(new Vector2(-150 * side, 60), words, side, show: false);
        chef.Settle(null);
        Step(1);
        var bubble = chef.Find("Talk")!.FindFirst<Picture>()!;
        var edgeBesideHim = Middle(bubble).X - (side * bubble.Width / 2);
        Assert.Equal(-430 * side, edgeBesideHim, 1f);
    }
}
