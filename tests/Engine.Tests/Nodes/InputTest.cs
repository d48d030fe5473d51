namespace Zestova.Engine.Tests.Nodes;

public sealed class InputTest : EngineTest
{
    private static Input Input => App.Stage.Input;

    /// <summary>Columns: a point, and the button that a tap there hits. The list in the middle shows its first button and half of the second.</summary>
    [Theory]
    [InlineData(0, 60, "first")]
    [InlineData(0, -60, "second")]
    [InlineData(0, -90, null)]
    [InlineData(300, 90, "turned")]
    [InlineData(390, 0, null)]
    [InlineData(-300, 0, null)]
    [InlineData(-300, 200, "over the edge")]
    [InlineData(-660, 0, null)]
    public void ATapHitsWhatIsSeenThere(float x, float y, string? expected)
    {
        var rows = new Column { Children = { Make("first", 100, 100), Make("second", 100, 100), Make("third", 100, 100) } };
        Root.Children.Add(
        [
            new ScrollView(rows, 100, 150),
            new Node { X = 300, Rotation = 90, Zoom = 2, Children = { Make("turned", 100, 10) } },
            new Node { X = -300, Opacity = 0, Children = { Make("invisible", 100, 100) } },
            new Node { X = -300, Size = new Vector2(10), Children = { Make("over the edge", 50, 50, 200) } },
            new Node { X = -650, Children = { Make("beside the canvas", 100, 100) } },
        ]);
        App.Step(0.1f);
        Assert.Equal(expected, (Input.At(new Vector2(x, y)) as Button)?.Name);

        static Button Make(string name, float width, float height, float up = 0) => new() { Name = name, Size = new Vector2(width, height), Y = up };
    }

    /// <summary>
    /// A finger presses a button in a list that is too short to move.
    /// Columns: where the finger goes, how large the button is then, and what it hears in the end.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 0 }, 0.93f, "pressed, released, tapped")]
    [InlineData(new float[] { 90 }, 1, "pressed, released")]
    [InlineData(new float[] { 90, 49 }, 0.93f, "pressed, released, tapped")]
    [InlineData(new float[] { 90, -90 }, 1, "pressed, released")]
    public void ATapEndsWhereItBegan(float[] places, float size, string expected)
    {
        var heard = new List<string>();
        var button = new Button(() => heard.Add("tapped"))
        {
            Size = new Vector2(100), Pressed = () => heard.Add("pressed"), Released = () => heard.Add("released"),
        };
        Root.Children.Add(new ScrollView(new Row { Children = { button } }, 100, 100, isHorizontal: true));
        App.Step(0.1f);
        Input.Down(default);
        foreach (var x in places) Input.Move(new Vector2(x, 0));
        App.Step(0.1f);
        Assert.Equal(["pressed"], heard);
        Assert.Equal(size, button.Give);
        Input.Up(new Vector2(places[^1], 0));
        Step(0.5f);
        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Equal(1, button.Give);
    }

    /// <summary>Columns: whether both hands work there, and what is tapped while a finger presses the first button.</summary>
    [Theory]
    [InlineData(false, "first")]
    [InlineData(true, "second, first")]
    public void ASecondFingerTapsOnlyWhereBothHandsWork(bool isMultiTouch, string expected)
    {
        var taps = new List<string>();
        Root.Children.Add(
        [
            new Button(() => taps.Add("first")) { Size = new Vector2(100) },
            new Button(() => taps.Add("second")) { Size = new Vector2(100), X = 200 },
        ]);
        Input.IsMultiTouch = isMultiTouch;
        App.Step(0.1f);
        Input.Down(default);
        Input.Tap(new Vector2(200, 0), finger: 1);
        Input.Up(default);
        App.Step(0.1f);
        Assert.Equal(expected, string.Join(", ", taps));
    }

    [Theory]
    [InlineData("the button is hidden")]
    [InlineData("the button is locked")]
    [InlineData("the system takes the finger")]
    public void APressThatIsInterruptedIsNoTap(string what)
    {
        var taps = 0;
        var button = Root.AddChild(new Button(() => taps++) { Size = new Vector2(100) });
        App.Step(0.1f);
        Input.Down(default);
        App.Step(0.1f);
        Assert.True(button.IsPressed);
        if (what == "the button is hidden") button.IsActive = false;
        if (what == "the button is locked") button.IsEnabled = false;
        if (what == "the system takes the finger") Input.Cancel(0);
        Input.Up(default);
        App.Step(0.1f);
        Assert.Equal((0, false), (taps, button.IsPressed));
    }

    [Fact]
    public void ALessonTapsNoButtonThatIsLockedOrHidden()
    {
        var taps = 0;
        var button = Root.AddChild(new Button(() => taps++) { IsEnabled = false });
        Assert.True(button.IsGrey);
        button.Tap();
        button.IsEnabled = true;
        Assert.False(button.IsGrey);
        button.IsActive = false;
        button.Tap();
        Assert.Equal(0, taps);
    }

    /// <summary>
    /// A finger taps four times in one place. The first tap takes away what lies in front of a button.
    /// Columns: whether it takes words away, seconds from each tap to the next, and which of the other three may have been meant for more words.
    /// </summary>
    [Theory]
    [InlineData(true, 0.8f, "yes yes no")]
    [InlineData(true, 1.1f, "yes no no")]
    [InlineData(true, 2.6f, "no no no")]
    [InlineData(true, 0.5f, "no no no")]
    [InlineData(false, 0.8f, "no no no")]
    public void WhoTapsWordsAwayMayTapOnceTooOften(bool areWords, float pause, string expected)
    {
        var taps = new List<string>();
        Root.Children.Add(new Button(() => taps.Add(Input.IsForWords ? "yes" : "no")) { Size = new Vector2(100) });
        var front = Root.AddChild(new Front(areWords) { Size = new Vector2(100) });
        Step(1);
        Input.Tap(default);
        App.Step(0);
        front.DestroyNow();
        for (var tap = 0; tap < 3; tap++)
        {
            Step(pause);
            Input.Tap(default);
        }
        App.Step(0);
        Assert.Equal(expected, string.Join(' ', taps));
    }

    private sealed class Front(bool isRead) : Node, ITouch
    {
        public bool IsRead => isRead;

        public void Down(Vector2 at) { }

        public void Up(Vector2 at) { }
    }

    /// <summary>A button that has just come is tapped, then a key is pressed.</summary>
    [Fact]
    public void WhatIsSaidOfATapEndsWithIt()
    {
        var said = new List<(bool IsAnswering, bool HasBought, bool IsUnseen)>();
        Root.Children.Add(new Button(Buy) { Size = new Vector2(100) });
        Input.KeyHandlers.Add(_ =>
        {
            Buy();
            return true;
        });
        App.Step(0.1f);
        Input.Tap(default);
        Input.Press(Key.Enter);
        App.Step(0.1f);
        Assert.Equal([(IsAnswering: true, HasBought: false, IsUnseen: true), (IsAnswering: true, HasBought: false, IsUnseen: false)], said);
        Assert.False(Input.IsAnswering);

        void Buy()
        {
            said.Add((Input.IsAnswering, Input.HasBought, Input.IsUnseen));
            Input.HasBought = true;
        }
    }

    [Fact]
    public void APointerThatTremblesIsStill()
    {
        Input.Move(new Vector2(40, 0));
        App.Step(0.1f);
        Assert.True(Input.IsStillAt(new Vector2(70, 0)));
        Assert.False(Input.IsStillAt(default));
    }

    [Fact]
    public void AKeyIsForTheNewestScreenThatIsShown()
    {
        var heard = new List<string>();
        var (map, shop) = (new Screen(() => heard.Add("map")), new Screen(() => heard.Add("shop")));
        Root.Children.Add([new Node { Components = { map } }, new Node { Components = { shop } }]);
        foreach (var isOpen in new[] { true, false, true })
        {
            shop.Node.IsActive = isOpen;
            Input.Press(Key.Escape);
            App.Step(0.1f);
        }
        Assert.Equal(["shop", "map", "shop"], heard);
    }

    private sealed class Screen(Action heard) : Component
    {
        protected override void Enabled() => HearKeys(_ =>
        {
            heard();
            return true;
        });
    }

    /// <summary>Columns: how large and clear a price was until now, and whether the player can't have seen it.</summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(1, 0, true)]
    [InlineData(0.9f, 0.5f, false)]
    public void WhatComesIntoSightIsNewToThePlayer(float size, float opacity, bool expected)
    {
        bool? isNew = null;
        var price = Root.AddChild(new Button(() => isNew = Input.IsUnseen) { Size = new Vector2(100), Zoom = size, Opacity = opacity });
        Step(1);
        (price.Zoom, price.Opacity) = (1, 1);
        Input.Tap(default);
        App.Step(0.1f);
        Assert.Equal(expected, isNew);
    }

    /// <summary>A window over a price closes. Columns: whether the price can be seen already while it does, and whether the player has seen it then.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void WhatAWindowHasHiddenIsNewToThePlayer(bool isEarly, bool expected)
    {
        bool? hasSeen = null;
        Root.Children.Add(new Button(() => hasSeen = !Input.IsUnseen) { Size = new Vector2(100) });
        var window = Root.AddChild(new Node { Size = new Vector2(400) });
        Step(1);
        window.Dismiss();
        if (isEarly) window.Uncover();
        Input.Tap(default);
        Step(0.6f);
        Assert.Null(hasSeen);
        window.DestroyNow();
        Input.Tap(default);
        App.Step(0.1f);
        Assert.Equal(expected, hasSeen);
    }
}
