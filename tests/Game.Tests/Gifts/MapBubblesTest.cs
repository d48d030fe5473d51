using Zestova.Game.Tests.Tutorials;

namespace Zestova.Game.Tests.Gifts;

/// <summary>The map's bubbles that offer a video.</summary>
public sealed class MapBubblesTest : TutorialTest
{
    /// <summary>Until the day's videos are used up; the next day begins with new ones, wherever it begins.</summary>
    [Fact]
    public void AWatchedBubbleIsFollowedByTheNext()
    {
        Services.Add(new SkeletonIRVExample());
        Arrive(30);
        for (var left = GameSetting.MaxWatchAds; left > 0; left--)
        {
            var bubbles = App.Stage.Root.FindAll<AdsButton>().ToList();
            Assert.Equal(Math.Min(2, left), bubbles.Count);
            var gems = GameConstan.GetGem() + GameConstan.GetCoin();
            bubbles[0].Tap();
            Step(4);
            Assert.True(bubbles[0].IsDestroyed);
            Assert.True(GameConstan.GetGem() + GameConstan.GetCoin() > gems);
        }
        Assert.Empty(App.Stage.Root.FindAll<AdsButton>());
        Time.Advance(TimeSpan.FromDays(1));
        Step(3);
        Assert.Equal(2, App.Stage.Root.FindAll<AdsButton>().Count());
    }
}
