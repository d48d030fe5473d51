namespace Zestova.Game.Tests.Kit;

public sealed class PointerTest : GameTest
{
    /// <summary>Near the right edge and the lower one the hand comes from another side.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(600, 0)]
    [InlineData(0, -300)]
    [InlineData(600, -300)]
    public void ItsWordsCanBeReadWhereverItPoints(float x, float y)
    {
        var screen = App.Stage.Root.AddChild(new Node { Position = new Vector2(40, -30) });
        var hand = screen.AddChild(new Pointer { Taps = 2 });
        hand.PointAt(new Vector2(x, y));
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), hand.StagePosition), 0.001f);
        var words = hand.FindFirst<Label>()!;
        Assert.Equal(0, Vector2.Distance(Vector2.UnitX, words.ToStage(Vector2.UnitX) - words.ToStage(default)), 0.001f);
    }
}
