namespace Zestova.Game.Tests.Shell;

public sealed class UIWarningHandleTest : GameTest
{
    /// <summary>Also what stands at the edge of the screen is explained on it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABubblePointsAtWhatItExplainsAndHoldsItsWords(bool isBelow)
    {
        var text = Texts.Of("Help/Page5_2");
        for (var x = -600; x <= 600; x += 100)
        {
            var thing = UIController.Instance.Node.AddChild(new Node { Size = new Vector2(60), X = x });
            Bubble.Toggle(thing, x % 200 == 0 ? text : "5 gems", isBelow);
            Step(1);
            var bubble = thing.FindFirst<UIWarningHandle>()!.Node;
            var (ground, words) = (bubble.FindFirst<Picture>()!, bubble.FindFirst<Label>()!);
            // The picture is turned so that its tip, near this corner, lies over the thing.
            var (tip, other) = (ground.ToStage(-ground.Pivot * ground.Size), ground.ToStage((Vector2.One - ground.Pivot) * ground.Size));
            Assert.Equal(39, MathF.Abs(tip.X - x), 1f);
            Assert.Equal(isBelow ? -30 : 30, tip.Y, 15f);
            Assert.InRange(other.X, -640, 640);
            var (middle, room) = ((tip + other) / 2, Vector2.Abs(other - tip) - words.TextSize);
            Assert.Equal(middle.X, words.StagePosition.X, room.X / 2);
            Assert.Equal(middle.Y, words.StagePosition.Y, room.Y / 2);
            thing.DestroyNow();
        }
    }
}
