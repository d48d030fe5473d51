namespace Zestova.Game.Tests.Shell;

public sealed class UIWarningHandleTest : GameTest
{
    /// <summary>Also at the edges of the screen.</summary>
    [Theory]
    [InlineData("5 gems", false)]
    [InlineData("5 gems", true)]
    [InlineData("Help/Page5_2", false)]
    [InlineData("Help/Page5_2", true)]
    public void ABubblePointsAtWhatItExplainsAndHoldsItsWords(string text, bool isBelow)
    {
        for (var x = -600; x <= 600; x += 100)
        {
            var thing = UIController.Instance.Node.AddChild(new Node { Size = new Vector2(60), X = x });
            Bubble.Toggle(thing, Texts.Of(text), isBelow);
            Step(1);
            var bubble = thing.FindFirst<UIWarningHandle>()!.Node;
            var (paper, words) = (bubble.FindFirst<Picture>()!, bubble.FindFirst<Label>()!);
            // However the picture is mirrored, its tip is 39 units from this corner.
            var corner = paper.ToStage(-paper.Pivot * paper.Size);
            var opposite = paper.ToStage((Vector2.One - paper.Pivot) * paper.Size);
            Assert.Equal(39, MathF.Abs(corner.X - x), 1f);
            Assert.Equal(isBelow ? -30 : 30, corner.Y, 15f);
            Assert.InRange(opposite.X, -640, 640);

            var margin = (Vector2.Abs(opposite - corner) - words.TextSize) / 2;
            var shift = Vector2.Abs(words.StagePosition - ((corner + opposite) / 2));
            Assert.True(shift.X <= margin.X && shift.Y <= margin.Y, "Its words stick out.");
            thing.DestroyNow();
        }
    }
}
