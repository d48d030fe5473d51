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
    public void WhatIsStoppedStaysWhereItIs()
    {
        node.MoveXTo(100, 1).Ease(Ease.Linear);
        node.FadeTo(0, 1).Ease(Ease.Linear);
        Step(0.5f);
        node.StopMotion();
        Step(0.5f);
        Assert.Equal(50, node.X, 1f);
        Assert.Equal(0.5f, node.Opacity, 0.01f);
    }

    [Fact]
    public void CallbacksMayStartCancelAndDestroy()
    {
        var other = Root.AddChild(new Node("other"));
        var fade = other.FadeTo(0, 1).Then(static () => Assert.Fail("it was cancelled"));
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

    /// <summary>
    /// Each line says where a node is after every quarter of a second, or what else changes.
    /// One follows the other, since nothing of a motion may be left in the next one.
    /// </summary>
    [Fact]
    public void EachMotionLeadsWhereItsNameSays()
    {
        Leads("25,10 50,20 75,30 100,40", static n => n.MoveTo(100, 40, 1).Ease(Ease.Linear));
        Leads("25,0 50,0 75,0 100,0", static n => n.Animate(1, part => n.X = part * 100).Ease(Ease.Linear));
        Leads("8,0 8,10 8,20 8,20", static n => n.MoveYTo(20, 0.5f).Ease(Ease.Linear).Delay(0.25f), moved: new Node { X = 8 });
        Leads("5,0 10,0 5,0 0,0", static n => n.MoveXTo(10, 0.5f).Ease(Ease.Linear).Loop());
        Leads("5,0 0,0 5,0 0,0", static n => n.MoveXTo(10, 0.5f).Ease(Ease.Linear).Loop(back: false));
        Leads("44,0 75,0 94,0 100,0", static n => n.MoveXTo(100, 1));
        Leads("25,40 50,0 75,40 100,0", static n => n.JumpTo(new Vector2(100, 0), 40, hops: 2, 1));
        Leads("50,40 100,0 100,0 100,0", static n => n.ThrowTo(new Vector2(100, 0), 40, speed: 200));
        Leads("0,50 0,100 0,100 0,100", static n => n.ThrowTo(new Vector2(0, 100), 0, speed: 200));
        Leads("0,0 0,0 0,0 0,0", static n => n.ArcTo(default, 0.5f));
        Leads("0,50 0,100 50,100 100,100", static n => n.FollowCornersTo([new(0, 100), new(100, 100)], 1));
        Leads("50,50 100,0 150,-50 200,0", static n => n.FollowTo([new(50, 50), new(100, 0), new(150, -50), new(200, 0)], 1));
        var turnedParent = Root.AddChild(new Node { Position = new Vector2(100, 0), Zoom = 2, Rotation = 90 });
        Leads("10,0 20,0 30,0 40,0", n =>
        {
            turnedParent.Children.Add(n);
            return n.MoveToStage(new Vector2(100, 80), 1).Ease(Ease.Linear);
        });
        Leads("355 360 365 370", static n => n.RotateTo(10, 1).Ease(Ease.Linear), static n => n.Rotation, new Node { Rotation = 350 });
        Leads("100 190 280 10", static n => n.Spin(360, 1), static n => n.Rotation, new Node { Rotation = 10 });
        Leads("115 120 105 100", static n => n.ScaleThrough((1.2f, 0.5f), (1, 0.5f)), static n => n.Zoom * 100);
        Leads("80 60 40 20", static n => n.FadeTo(0.2f, 1).Ease(Ease.Linear), static n => n.Opacity * 100);

        static void Leads(string expected, Func<Node, Tween> begin, Func<Node, float>? shown = null, Node? moved = null)
        {
            moved = Root.AddChild(moved ?? new Node());
            var (found, ends) = (new List<string>(), new List<string>());
            var motion = begin(moved).Then(() => ends.Add("first")).Then(() => ends.Add("second"));
            for (var quarter = 0; quarter < 4; quarter++)
            {
                Step(0.25f);
                found.Add(shown is null ? $"{Whole(moved.X)},{Whole(moved.Y)}" : $"{Whole(shown(moved))}");
            }
            Assert.Equal(expected, string.Join(' ', found));
            Assert.Equal(motion.IsPlaying ? "" : "first, second", string.Join(", ", ends));
            moved.DestroyNow();
            App.Step(0);
        }

        static int Whole(float number) => (int)MathF.Round(number);
    }

    [Fact]
    public void EveryEaseLeadsFromTheStartToTheEndWithoutALeap()
    {
        Func<float, float>[] all = [Ease.Linear, Ease.InQuad, Ease.OutQuad, Ease.InOutQuad, Ease.OutExpo, Ease.OutBack, Ease.InBack, Ease.OutElastic];
        Assert.All(all, static ease =>
        {
            Assert.Equal(0, ease(0), 0.01f);
            Assert.Equal(1, ease(1), 0.01f);
            for (var part = 0f; part < 1; part += 0.01f) Assert.Equal(ease(part), ease(part + 0.01f), 0.2f);
        });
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
