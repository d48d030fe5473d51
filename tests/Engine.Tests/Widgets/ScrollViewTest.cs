namespace Zestova.Engine.Tests.Widgets;

public sealed class ScrollViewTest : EngineTest
{
    [Fact]
    public void TheMiddleButtonDragsWhatTheLeftOneWouldTap()
    {
        var taps = 0;
        var list = App.Stage.Root.AddChild(new ScrollView(new Column { Children = { new Button(() => taps++) { Size = new Vector2(200, 900) } } }, 200, 300));
        Step(0.1f);
        App.Stage.Input.Grab(default);
        App.Stage.Input.Up(default);
        Step(0.1f);
        App.Stage.Input.Grab(default);
        App.Stage.Input.Move(new Vector2(0, 5));
        Step(0.1f);
        Assert.Equal((0, 5), (taps, list.Offset));
    }

    /// <summary>A good mouse tells sixteen times a frame where it is, a good screen shows 144 frames a second.</summary>
    [Fact]
    public void AListSwingsOnAsFarWithEveryMouseAndScreen()
    {
        Assert.Equal(Swing(reports: 1), Swing(reports: 16), 1f);
        Assert.Equal(Swing(reports: 1), Swing(reports: 1, pace: 144), 10f);
        // Dragged by 120, it comes to rest at about 300.
        Assert.InRange(Swing(reports: 1), 280, 330);

        static float Swing(int reports, int pace = 60)
        {
            var list = App.Stage.Root.AddChild(new ScrollView(new Column { Children = { new Node { Size = new Vector2(200, 5000) } } }, 200, 300));
            Step(0.1f);
            Throw(120, reports);
            for (var frame = 0; frame < 2 * pace; frame++) App.Step(1f / pace);
            var way = list.Offset;
            list.Destroy();
            return way;
        }
    }

    /// <summary>Columns: how far it is dragged, and seconds until the tap. Dragged beyond its beginning, it swings back.</summary>
    [Theory]
    [InlineData(120, 0.2f)]
    [InlineData(-120, 0.05f)]
    public void ATapOnAListThatSwingsStopsItAndMeansNoButton(float way, float wait)
    {
        var taps = 0;
        var list = Root.AddChild(new ScrollView(new Column { Children = { new Button(() => taps++) { Size = new Vector2(200, 5000) } } }, 200, 300));
        Step(0.1f);
        Throw(way);
        Step(wait);
        App.Stage.Input.Tap(default);
        Step(0.3f);
        var place = list.Offset;
        Step(0.5f);
        Assert.Equal((0, place), (taps, list.Offset));
        App.Stage.Input.Tap(default);
        Step(0.1f);
        Assert.Equal(1, taps);
        // Whoever comes back to it finds it at rest.
        Throw(120);
        Step(0.1f);
        list.IsActive = false;
        Step(1);
        list.IsActive = true;
        App.Stage.Input.Tap(default);
        Step(0.1f);
        Assert.Equal(2, taps);
    }

    /// <summary>The system takes the finger for itself, or the player presses the mouse's other button.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AListThatIsNoLongerHeldComesBackFromBeyondItsEnd(bool isPressed)
    {
        var (input, list) = (App.Stage.Input, Root.AddChild(new ScrollView(new Column { Children = { new Node { Size = new Vector2(200, 900) } } }, 200, 300)));
        input.IsMultiTouch = true;
        Step(0.1f);
        input.Grab(default);
        input.Move(new Vector2(0, -100));
        Step(0.1f);
        Assert.InRange(list.Offset, -100, -30);
        if (isPressed) input.Down(new Vector2(400, 0));
        else input.Cancel(0);
        Step(1);
        Assert.Equal(0, list.Offset);
    }

    /// <summary>Behind the map's ends there is nothing but the dark. Columns: how far it is dragged, and where it is then.</summary>
    [Theory]
    [InlineData(-120, 0)]
    [InlineData(120, 100)]
    public void NothingIsSeenBehindTheEndsOfAHardList(float way, float end)
    {
        var list = Root.AddChild(new ScrollView(new Column { Children = { new Node { Size = new Vector2(200, 400) } } }, 200, 300) { IsHard = true });
        Step(0.1f);
        Throw(way);
        Assert.Equal(end, list.Offset);
        Step(0.1f);
        Assert.Equal((end, false), (list.Offset, list.IsSwinging));
        // In a larger window less of it lies beyond the edge.
        list.Height = 350;
        Step(0.1f);
        Assert.Equal(MathF.Min(end, 50), list.Offset);
    }

    /// <summary>Columns: frames a second, and in every how many of them the finger is heard of.</summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(60, 1)]
    [InlineData(144, 1)]
    [InlineData(144, 3)]
    public void AListThatWasHeldStillStaysThere(int pace, int each)
    {
        var taps = 0;
        var list = Root.AddChild(new ScrollView(new Column { Children = { new Button(() => taps++) { Size = new Vector2(200, 5000) } } }, 200, 300));
        Step(0.1f);
        App.Stage.Input.Down(default);
        for (var frame = 1; frame <= pace / 2; frame++)
        {
            if (frame % each == 0) App.Stage.Input.Move(new Vector2(0, 800f * frame / pace));
            App.Step(1f / pace);
        }
        for (var frame = 0; frame < pace * 0.15f; frame++) App.Step(1f / pace);
        var place = list.Offset;
        App.Stage.Input.Up(new Vector2(0, 400));
        App.Step(1f / pace);
        App.Stage.Input.Tap(default);
        Step(1);
        Assert.Equal(1, taps);
        Assert.Equal(place, list.Offset, 15f);
    }

    /// <summary>A slow computer hears of the whole flick at once.</summary>
    [Fact]
    public void AListThatIsThrownWithinOneFrameSwingsOn()
    {
        var list = Root.AddChild(new ScrollView(new Column { Children = { new Button(static () => { }) { Size = new Vector2(200, 5000) } } }, 200, 300));
        Step(0.1f);
        App.Stage.Input.Down(default);
        App.Stage.Input.Move(new Vector2(0, 40));
        App.Stage.Input.Move(new Vector2(0, 100));
        App.Stage.Input.Up(new Vector2(0, 100));
        Step(1);
        Assert.InRange(list.Offset, 150, 2000);
    }

    private static void Throw(float way, int reports = 1)
    {
        App.Stage.Input.Down(default);
        for (var report = 1; report <= 10 * reports; report++)
        {
            App.Stage.Input.Move(new Vector2(0, way * report / (10 * reports)));
            if (report % reports == 0) App.Step(1 / 60f);
        }
        App.Stage.Input.Up(new Vector2(0, way));
    }
}
