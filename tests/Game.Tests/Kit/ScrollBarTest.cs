namespace Zestova.Game.Tests.Kit;

public sealed class ScrollBarTest : GameTest
{
    /// <summary>It is half as long as its way: the list has room for half of what is in it.</summary>
    [Theory]
    [InlineData(10, 0, 0)]
    [InlineData(190, 0, 0)]
    [InlineData(190, 97.5f, 200)]
    [InlineData(300, 0, 400)]
    public void TheThumbMovesWithTheFingerWhereverItWasTaken(float down, float way, float offset)
    {
        var list = new ScrollView(new Node { Size = new Vector2(100, 800) }, 100, 400);
        var bar = new ScrollBar(list);
        App.Stage.Root.Children.Add([list, bar]);
        Step();
        var top = bar.ToStage(new Vector2(0, 200));
        App.Stage.Input.Down(top - new Vector2(0, down));
        Step(0.1f);
        App.Stage.Input.Move(top - new Vector2(0, down + way));
        Step(1);
        Assert.Equal(offset, list.Offset, 1f);
    }

    [Fact]
    public void TheWheelScrollsAlsoAboveTheBar()
    {
        var list = new ScrollView(new Node { Size = new Vector2(100, 800) }, 100, 400);
        var bar = new ScrollBar(list);
        App.Stage.Root.Children.Add([list, bar]);
        Step();
        App.Stage.Input.Wheel(Middle(bar), -1);
        Step(1);
        Assert.True(list.Offset > 0);
    }

    [Fact]
    public void BesideALongListItsThumbGoesDownWithTheRows()
    {
        var list = new LongList(100, 400, 40, static () => new Node(), static (_, _) => { }) { Position = new Vector2(200, 50), Count = 20 };
        var bar = new ScrollBar(list);
        App.Stage.Root.Children.Add([list, bar]);
        Step();
        Assert.Equal((200, 50), (list.X, bar.Y));
        Assert.InRange(bar.X, 250, 250 + ScrollBar.Side);
        var thumb = bar.FindAll<Picture>().Last();
        var top = Middle(thumb).Y;
        list.View.ScrollTo(list.View.Range);
        Step(1);
        // As far below the middle as it was above it.
        Assert.True(top > 55);
        Assert.Equal(100 - top, Middle(thumb).Y, 1f);
    }

    [Fact]
    public void AListThatFitsStandsInTheMiddleWithoutABar()
    {
        var rows = new Node { Size = new Vector2(100, 300) };
        var list = new ScrollView(rows, 100, 400);
        var bar = new ScrollBar(list);
        App.Stage.Root.Children.Add([list, bar]);
        Step(0.1f);
        Assert.Equal((0, ScrollBar.Side / 2), (bar.Opacity, list.X));
        rows.Height = 500;
        Step(0.1f);
        Assert.Equal((1, 0), (bar.Opacity, list.X));
    }
}
