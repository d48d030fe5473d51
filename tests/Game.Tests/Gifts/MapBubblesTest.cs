using Zestova.Game.Tests.Tutorials;

namespace Zestova.Game.Tests.Gifts;

/// <summary>The map's bubbles that offer a video.</summary>
public sealed class MapBubblesTest : TutorialTest
{
    /// <summary>Until the day's videos are used up. The next day brings new ones, also to a map that is open.</summary>
    [Fact]
    public void AWatchedBubbleIsFollowedByTheNext()
    {
        Services.Add(new SkeletonIRVExample());
        Arrive(30);
        for (var left = Table.Ads.Value.VideoAds; left > 0; left--)
        {
            var bubbles = App.Stage.Root.FindAll<AdsButton>().ToList();
            Assert.Equal(Math.Min(2, left), bubbles.Count);
            var (coins, gems, next) = (GameConstan.GetCoin(), GameConstan.GetGem(), ConnectDB.MapVideo);
            bubbles[0].Tap();
            Step(4);
            Assert.True(bubbles[0].IsDestroyed);
            Assert.Contains((GameConstan.GetCoin() - coins, GameConstan.GetGem() - gems), new[] { (next.Coins, 0), (0, next.Gems) });
        }
        Assert.Empty(App.Stage.Root.FindAll<AdsButton>());
        Time.Advance(TimeSpan.FromDays(1));
        Step(3);
        Assert.Equal(2, App.Stage.Root.FindAll<AdsButton>().Count());
        // Doubled gifts are paid by the same videos.
        GameSetting.WatchAds = Table.Ads.Value.VideoAds - 1;
        Step(3);
        Assert.Single(App.Stage.Root.FindAll<AdsButton>());
    }

    /// <summary>Where all that lies near the player's level is taken, they float farther away.</summary>
    [Fact]
    public void ThereIsNoLevelWithoutThem()
    {
        WorldMapScene.PlayedUpTo(37, 2);
        Scenes.Open(GameConstan.id_map2);
        Step(4);
        Assert.Equal(2, App.Stage.Root.FindAll<AdsButton>().Count());
    }

    /// <summary>They drift: whoever wants to play a level doesn't open a video.</summary>
    [Fact]
    public void ABubbleNeverDriftsOntoALevel()
    {
        Services.Add(new SkeletonIRVExample());
        for (var seed = 0; seed < 20; seed++)
        {
            App.Random = new Random(seed);
            Arrive(40);
            for (var seconds = 0; seconds < 45; seconds++)
            {
                Step(1);
                var bubbles = App.Stage.Root.FindAll<AdsButton>().ToList();
                Assert.NotEmpty(bubbles);
                Assert.All(bubbles, static bubble => Assert.All(
                    ManageLevel.Instance!.Drag_Level,
                    level => Assert.True(Vector2.Distance(level.Position, bubble.Position) > 105)));
            }
        }
    }

    /// <summary>Houses and building sites stand in front of the bubbles: half a number can't be read.</summary>
    [Fact]
    public void NoHouseHidesWhatABubbleBrings()
    {
        Services.Add(new SkeletonIRVExample());
        for (var seed = 0; seed < 20; seed++)
        {
            App.Random = new Random(seed);
            Arrive(35);
            for (var seconds = 0; seconds < 30; seconds++)
            {
                Step(1);
                var words = App.Stage.Root.FindAll<AdsButton>().Select(static bubble => bubble.Position + new Vector2(68, 46)).ToList();
                Assert.NotEmpty(words);
                Assert.All(words, static at => Assert.DoesNotContain(
                    ManageLevel.Instance!.Plan.Places,
                    place => MathF.Abs(place.At.X - at.X) < 150 && MathF.Abs(place.At.Y - at.Y) < 130));
            }
        }
    }
}
