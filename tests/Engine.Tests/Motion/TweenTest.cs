namespace Zestova.Engine.Tests.Motion;

public sealed class TweenTest : EngineTest
{
    private readonly Node node;

    public TweenTest() => node = Root.AddChild(new Node("node"));

    [Fact]
    public void TheStartIsReadWhenTheDelayEndsAndTheLaterOneWins()
    {
        node.ScaleTo(1.5f, 0.3f);
        node.ScaleTo(1, 0.5f).Delay(0.5f);
        Step(0.4f);
        Assert.Equal(1.5f, node.Zoom);
        Step(0.2f);
        Assert.InRange(node.Zoom, 1.1f, 1.45f);
        Step(0.45f);
        Assert.Equal(1, node.Zoom);

        node.MoveXTo(100, 1).Ease(Ease.Linear);
        node.MoveXTo(-100, 1).Ease(Ease.Linear);
        Step(0.5f);
        Assert.True(node.X < 0);
    }

    [Fact]
    public void CallbacksMayStartCancelAndDestroy()
    {
        var other = Root.AddChild(new Node("other"));
        var fade = other.FadeTo(0, 1);
        node.MoveTo(10, 0, 0.1f).Then(() =>
        {
            fade.Cancel();
            node.MoveTo(20, 0, 0.1f).Then(node.Destroy);
        });
        Step(0.5f);
        Assert.True(node.IsDestroyed);
        Assert.InRange(other.Opacity, 0.5f, 0.95f);
        Assert.False(fade.IsPlaying);
    }

    [Fact]
    public void AnOldHandleDoesNotTouchTheMotionThatTookItsPlace()
    {
        var old = node.MoveTo(10, 0, 0.1f);
        Step(0.2f);
        node.MoveTo(50, 0, 0.1f);
        old.Cancel();
        Step(0.2f);
        Assert.Equal(50, node.X);
    }

    [Fact]
    public void APunchPeaksAtTheGivenScaleAndComesToRest()
    {
        node.Scale = new Vector2(2, 1);
        var highest = 0f;
        node.PunchScale(new Vector2(2.2f, 1.2f));
        for (var i = 0; i < 40; i++)
        {
            App.Step(1 / 60f);
            highest = MathF.Max(highest, node.Scale.X);
        }
        Assert.InRange(highest, 2.17f, 2.2001f);
        Assert.Equal(new Vector2(2, 1), node.Scale);
    }

    [Fact]
    public void FoodFliesInABowToTheLeftOfItsWay()
    {
        node.ArcTo(new Vector2(100, 0), 0.5f);
        Step(0.3f);
        Assert.True(node.Y > 5, "flying right, left is up");
        Assert.InRange(node.X, 30, 50);
        Step(0.35f);
        Assert.Equal(new Vector2(100, 0), node.Position);
    }

    /// <summary>The game is left open for weeks.</summary>
    [Fact]
    public void WhatMovesForEverStaysSmooth()
    {
        node.MoveXTo(100, 0.5f).Ease(Ease.Linear).Loop();
        App.Step(1_500_000);
        var way = 0f;
        for (var i = 0; i < 60; i++)
        {
            var before = node.X;
            App.Step(1 / 60f);
            Assert.InRange(MathF.Abs(node.X - before), 0, 8);
            way += MathF.Abs(node.X - before);
        }
        Assert.InRange(way, 180, 220);
    }
}
