namespace Zestova.Engine.Tests.Layout;

public sealed class LayoutTest : EngineTest
{
    private static Node Box(float width, float height) => new("box") { Size = new Vector2(width, height) };

    [Fact]
    public void ARowFitsItsContentAndLeavesOutWhatIsHidden()
    {
        var hidden = Box(50, 50);
        var row = new Row { Gap = 10, Padding = new Edges(5, 5), Children = { Box(100, 20), hidden, Box(40, 60) } };
        Root.Children.Add(row);
        App.Step(0.1f);
        Assert.Equal(new Vector2(220, 70), row.Size);
        hidden.IsActive = false;
        App.Step(0.1f);
        Assert.Equal(new Vector2(160, 70), row.Size);
        Assert.Equal(new Vector2(-25, 0), row.Children[0].Position);
        Assert.Equal(new Vector2(55, 0), row.Children[2].Position);
    }

    [Fact]
    public void AGridOfFewIsNarrowAndHasNoHoleWhereOneIsHidden()
    {
        var hidden = Box(20, 10);
        hidden.IsActive = false;
        var grid = Root.AddChild(new Grid { Columns = 3, Gap = new Vector2(4), Padding = new Edges(0, 8, 0, 2) });
        grid.Children.Add([Box(20, 10), hidden, Box(20, 10)]);
        App.Step(0.1f);
        Assert.Equal(new Vector2(44, 20), grid.Size);
        Assert.Equal((new Vector2(-12, -3), new Vector2(12, -3)), (grid.Children[0].Position, grid.Children[2].Position));
    }

    [Fact]
    public void AnOrderFromBeforeItWasAddedHolds()
    {
        var front = new Button { Size = new Vector2(100), Order = 1 };
        Root.Children.Add([front, new Button { Size = new Vector2(100) }]);
        App.Step(0.1f);
        Assert.Same(front, App.Stage.Input.At(default));
    }

    [Fact]
    public void AColumnInARowIsMeasuredInTheSameFrame()
    {
        var column = new Column { Gap = 2, Children = { Box(30, 10), Box(20, 10) } };
        var row = new Row { Children = { Box(10, 10), column } };
        Root.Children.Add(row);
        App.Step(0.1f);
        Assert.Equal(new Vector2(40, 22), row.Size);
        column.Children.Add(Box(60, 10));
        App.Step(0.1f);
        Assert.Equal(new Vector2(70, 34), row.Size);
    }

    [Theory]
    [InlineData(1280, 720, 1280)]
    [InlineData(1560, 720, 1560)]
    [InlineData(3000, 720, 1560)]
    [InlineData(1024, 768, 1280)]
    public void TheCanvasIsAsWideAsTheWindowShows(int width, int height, float canvas)
    {
        var corner = new Node("corner") { Size = new Vector2(40, 20), Corner = Spot.TopRight };
        var ground = new Node("ground") { Stretch = new Edges(10, 30, 10, 50) };
        Root.Children.Add([corner, ground]);
        App.Stage.View = new View(width, height);
        App.Step(0.1f);
        Assert.Equal(canvas - 20, ground.Width, 1f);
        Assert.Equal(10, ground.StagePosition.Y, 1f);
        Assert.Equal(canvas / 2, corner.StagePosition.X, 1f);
        var pixel = Vector2.Transform(new Vector2(100, -50), App.Stage.View.ToPixels);
        Assert.Equal(new Vector2(100, -50), App.Stage.View.ToCanvas(pixel));
    }

    [Fact]
    public void ScrollingTakesTheFingerFromTheButton()
    {
        var taps = 0;
        var list = new Column { Children = { Enumerable.Range(0, 20).Select(_ => new Button(() => taps++) { Size = new Vector2(100, 50) }) } };
        var view = Root.AddChild(new ScrollView(list, 100, 200));
        App.Step(0.1f);
        var input = App.Stage.Input;
        input.Tap(Vector2.Zero);
        App.Step(0.1f);
        Assert.Equal(1, taps);
        input.Down(Vector2.Zero);
        for (var y = 0; y <= 60; y += 5)
        {
            input.Move(new Vector2(0, y));
            App.Step(1 / 60f);
        }
        input.Up(new Vector2(0, 60));
        App.Step(0.1f);
        Assert.Equal(1, taps);
        Assert.True(view.Offset > 40);
        input.Tap(new Vector2(0, 150));
        App.Step(0.1f);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void TheWheelMovesWhatIsInFrontAndTwoFingersWhatLiesThatWay()
    {
        var list = new ScrollView(Box(100, 900), 100, 200);
        var map = Root.AddChild(new ScrollView(new Node { Size = new Vector2(2000, 400), Children = { list } }, 400, 400, isHorizontal: true));
        list.X = -900;
        Wheel(up: -1, right: 2);
        Assert.Equal((90, 180), (list.Offset, map.Offset));
        Root.Children.Add(new Blocker { Size = new Vector2(800, 800) });
        Wheel(up: -1, right: 2);
        Assert.Equal((90, 180), (list.Offset, map.Offset));

        void Wheel(float up, float right)
        {
            App.Stage.Input.Wheel(new Vector2(-100, 0), up);
            App.Stage.Input.Tilt(new Vector2(-100, 0), right);
            Step(1);
        }
    }

    [Fact]
    public void ALongListMakesOnlyTheRowsInSight()
    {
        var shown = new Dictionary<Node, int>();
        var list = Root.AddChild(new LongList(100, 300, 50, () => Box(100, 48), (row, index) => shown[row] = index) { Count = 10_000 });
        list.View.Offset = 5000;
        App.Step(0.1f);
        Assert.InRange(list.View.Content.Children.Count, 6, 16);
        Assert.Contains(100, shown.Values);
    }

    [Fact]
    public void AChatShowsItsEndUntilThePlayerScrollsBack()
    {
        var list = new Column { Children = { Enumerable.Range(0, 9).Select(static _ => Box(100, 50)) } };
        var view = Root.AddChild(new ScrollView(list, 100, 200) { FollowsEnd = true });
        App.Step(0.1f);
        Assert.Equal(250, view.Offset);
        list.Children.Add(Box(100, 70));
        App.Step(0.1f);
        Assert.Equal(320, view.Offset);
        App.Stage.Input.Wheel(Vector2.Zero, 1);
        Step(1);
        list.Children.Add(Box(100, 50));
        Step(1);
        Assert.Equal(230, view.Offset);
    }
}
