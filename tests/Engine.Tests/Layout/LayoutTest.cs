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
    public void ARowClosesUpWhenSomethingLeavesIt()
    {
        var row = Root.AddChild(new Row { Gap = 10, Children = { Box(100, 60), Box(40, 20) } });
        App.Step(0.1f);
        Root.Children.Add(row.Children[0]);
        App.Step(0.1f);
        Assert.Equal(new Vector2(40, 20), row.Size);
        row.Children[0].DestroyNow();
        App.Step(0.1f);
        Assert.Equal(Vector2.Zero, row.Size);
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
        grid.Children.Add([Box(30, 30), Box(10, 20)]);
        App.Step(0.1f);
        Assert.Equal("5,46 39,46 68,36 10,7", Corners(grid));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOrderHoldsWhetherItIsGivenBeforeOrLater(bool isBefore)
    {
        var front = new Button { Size = new Vector2(100) };
        if (isBefore) front.Order = 1;
        Root.Children.Add([front, new Button { Size = new Vector2(100) }]);
        if (!isBefore) front.Order = 1;
        App.Step(0.1f);
        Assert.Same(front, App.Stage.Input.At(default));
    }

    [Fact]
    public void AColumnInARowIsMeasuredInTheSameFrame()
    {
        var column = new Column { Gap = 2, Children = { Box(30, 10), Box(20, 10) } };
        var frame = new Node { Stretch = new Edges(-5, -5) };
        var row = new Row { Children = { frame, Box(10, 10), column } };
        Root.Children.Add(row);
        App.Step(0.1f);
        Assert.Equal(new Vector2(40, 22), row.Size);
        column.Children.Add(Box(60, 10));
        App.Step(0.1f);
        Assert.Equal((new Vector2(70, 34), new Vector2(80, 44)), (row.Size, frame.Size));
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

    /// <summary>Columns: how far the finger goes, how far the list and the map behind it go with it, and whether it taps the button there.</summary>
    [Theory]
    [InlineData(45, 60, 40, 0, 0)]
    [InlineData(-60, 45, 0, 40, 0)]
    [InlineData(-8, 9, 0, 0, 1)]
    public void AFingerMovesWhatLiesItsWay(float right, float up, float list, float map, int tapped)
    {
        var (taps, input) = (0, App.Stage.Input);
        var rows = new ScrollView(new Column { Children = { new Button(() => taps++) { Size = new Vector2(100, 900) } } }, 100, 200) { X = -900 };
        var land = Root.AddChild(new ScrollView(new Node { Size = new Vector2(2000, 400), Children = { rows } }, 400, 400, isHorizontal: true));
        Step(0.1f);
        input.Down(new Vector2(-100, 0));
        for (var part = 1; part <= 3; part++) input.Move(new Vector2(-100, 0) + (new Vector2(right, up) * part / 3));
        Step(0.5f);
        input.Up(new Vector2(right - 100, up));
        Step(0.5f);
        Assert.Equal((tapped, list, map), (taps, rows.Offset, land.Offset));
    }

    /// <summary>Columns: whether they lie side by side, where they are aligned, and the lower left corners of both.</summary>
    [Theory]
    [InlineData(true, 0, "10,5 34,5")]
    [InlineData(true, 1, "16,70 40,64")]
    [InlineData(false, 0, "10,25 10,5")]
    [InlineData(false, 1, "50,70 40,50")]
    public void ALineOfAFixedSizeAlignsItsContent(bool isRow, float align, string corners)
    {
        Line line = isRow ? new Row() : new Column();
        (line.Fits, line.Size) = (false, new Vector2(100));
        (line.Padding, line.Gap) = (new Edges(10, 20, 30, 5), 4);
        line.Align = new Vector2(align);
        line.Children.Add([Box(20, 10), Box(30, 16)]);
        Root.Children.Add(line);
        App.Step(0.1f);
        Assert.Equal(corners, Corners(line));
    }

    /// <summary>The lower left corner of everything that is shown there, counted from the parent's own.</summary>
    private static string Corners(Node parent)
    {
        var corners = parent.Children.Where(static child => child.IsActive).Select(child => (parent.Size / 2) + child.Position - (child.Size / 2));
        return string.Join(' ', corners.Select(static corner => $"{corner.X},{corner.Y}"));
    }

    /// <summary>Also while the game stands still. A finger on it stops it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AListGlidesToWhereItIsSentButNotBeyondItsEnd(bool isSideways)
    {
        App.Clock.Scale = 0;
        Line content = isSideways ? new Row() : new Column();
        content.Children.Add([Box(250, 250), Box(250, 250)]);
        var view = Root.AddChild(new ScrollView(content, isSideways ? 200 : 100, isSideways ? 100 : 200, isSideways));
        Step(0.1f);
        Assert.Equal(Soft(0, 20), view.SoftEdges);
        for (var notch = 0; notch < 2; notch++) App.Stage.Input.Wheel(default, -1);
        Step(1);
        Assert.Equal((180, 0.6f, Soft(20, 20)), (view.Offset, view.Part, view.SoftEdges));
        view.ScrollTo(1000);
        Step(0.3f);
        Assert.InRange(view.Offset, 290, 300);
        Step(1);
        Assert.Equal((300, 1, Soft(20, 0)), (view.Offset, view.Part, view.SoftEdges));
        view.ScrollTo(0);
        Step(0.1f);
        App.Stage.Input.Tap(default);
        App.Step(0);
        var place = view.Offset;
        Step(1);
        Assert.Equal(place, view.Offset);
        Assert.InRange(place, 10, 290);

        Edges Soft(float start, float end) => isSideways ? new Edges(start, 0, end, 0) : new Edges(0, start, 0, end);
    }

    [Fact]
    public void ALongListMakesOnlyTheRowsInSight()
    {
        var (shown, oldest) = (new Dictionary<Node, int>(), 0);
        var list = Root.AddChild(new LongList(100, 300, 50, () => Box(100, 48), (row, index) => shown[row] = oldest + index) { Count = 10_000 });
        Look(at: 0, first: 0, rows: 7);
        Look(at: 5020, first: 100, rows: 7);
        Look(at: 5120, first: 102, rows: 7);
        Look(at: 4920, first: 98, rows: 7);
        Look(at: list.View.Range, first: 9994, rows: 6);
        Assert.InRange(list.View.Content.Children.Count, 6, 16);
        Look(at: 0, first: 0, rows: 7);
        // Other entries take the places of those in sight, and there are fewer.
        oldest = 500;
        list.Count = 3;
        Look(at: 0, first: 500, rows: 3);

        void Look(float at, int first, int rows)
        {
            list.View.Offset = at;
            App.Step(0.01f);
            var inSight = list.View.Content.Children.Where(static row => row.IsActive).OrderByDescending(static row => row.Y).ToList();
            Assert.Equal(Enumerable.Range(first, rows), inSight.Select(row => shown[row]));
            Assert.All(inSight, (row, number) => Assert.Equal(150 + (at % 50) - (50 * number), row.StagePosition.Y, 1f));
        }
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
