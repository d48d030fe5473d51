using Zestova.Game.Tests.Tutorials;

namespace Zestova.Game.Tests.Gifts;

/// <summary>The map's bubbles that offer a video.</summary>
public sealed class MapBubblesTest : TutorialTest
{
    [Fact]
    public void AWatchedBubbleIsFollowedByTheNext()
    {
        Services.Add(new SkeletonIRVExample());
        Arrive(30);
        for (var watched = 0; watched < 3; watched++)
        {
            var bubbles = App.Stage.Root.FindAll<AdsButton>().ToList();
            Assert.Equal(2, bubbles.Count);
            var gems = GameConstan.GetGem() + GameConstan.GetCoin();
            bubbles[0].Tap();
            Step(4);
            Assert.True(bubbles[0].IsDestroyed);
            Assert.True(GameConstan.GetGem() + GameConstan.GetCoin() > gems);
        }
    }
}
