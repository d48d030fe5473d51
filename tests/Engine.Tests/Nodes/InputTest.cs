namespace Zestova.Engine.Tests.Nodes;

public sealed class InputTest : EngineTest
{
    private static Input Input => App.Stage.Input;

    /// <summary>Columns: a point, and the button that a tap there hits. The list shows one and a half of its three.</summary>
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
            new Node { X = -300, Opacity = 0, Children = { Make("pale", 100, 100) } },
            new Node { X = -300, Size = new Vector2(10), Children = { Make("over the edge", 50, 50, 200) } },
            new Node { X = -650, Children = { Make("beside the canvas", 100, 100) } },
        ]);
        App.Step(0.1f);
        Assert.Equal(expected, (Input.At(new Vector2(x, y)) as Button)?.Name);

        static Button Make(string name, float width, float height, float up = 0) => new() { Name = name, Size = new Vector2(width, height), Y = up };
    }

    /// <summary>Columns: where the finger goes that presses a button in a short list, how large the button is then, and the taps.</summary>
    [Theory]
    [InlineData(new float[] { 0 }, 0.93f, 1)]
    [InlineData(new float[] { 90 }, 1, 0)]
    [InlineData(new float[] { 90, 49 }, 0.93f, 1)]
    [InlineData(new float[] { 90, -90 }, 1, 0)]
    public void ATapEndsWhereItBegan(float[] places, float size, int expected)
    {
        var (taps, pressed) = (0, 0);
        var button = new Button(() => taps++) { Size = new Vector2(100), Pressed = () => pressed++, Released = () => pressed += 10 };
        Root.Children.Add(new ScrollView(new Row { Children = { button } }, 100, 100, isHorizontal: true));
        App.Step(0.1f);
        Input.Down(default);
        foreach (var x in places) Input.Move(new Vector2(x, 0));
        App.Step(0.1f);
        Assert.Equal((1, size), (pressed, button.Give));
        Input.Up(new Vector2(places[^1], 0));
        Step(0.5f);
        Assert.Equal((expected, 11, 1f), (taps, pressed, button.Give));
    }

    /// <summary>Columns: what happens while a finger presses one button, and what was tapped in the end.</summary>
    [Theory]
    [InlineData("another finger", "first")]
    [InlineData("another finger, where both hands work", "second, first")]
    [InlineData("the system takes it", "")]
    [InlineData("it is hidden", "")]
    [InlineData("it is locked", "")]
    public void WhatHappensToAPressedButton(string what, string expected)
    {
        var taps = new List<string>();
        var first = Root.AddChild(new Button(() => taps.Add("first")) { Size = new Vector2(100) });
        Root.Children.Add(new Button(() => taps.Add("second")) { Size = new Vector2(100), X = 200 });
        Input.IsMultiTouch = what.Contains("both");
        Step(1);
        Input.Down(default);
        if (what.Contains("another")) Input.Tap(new Vector2(200, 0), 1);
        if (what.Contains("system")) Input.Cancel(0);
        App.Step(0.1f);
        first.IsActive = !what.Contains("hidden");
        first.IsEnabled = !what.Contains("locked");
        Assert.NotEqual(first.IsEnabled, first.IsGrey);
        Input.Up(default);
        App.Step(0.1f);
        // Nor does a lesson tap it.
        if (what.StartsWith("it is", StringComparison.Ordinal)) first.Tap();
        Assert.Equal(expected, string.Join(", ", taps));
        Assert.False(first.IsPressed);
    }

    /// <summary>
    /// Columns: whether the first tap was for words, which are gone then, seconds from each tap to the next, and which of three more may be meant for words.
    /// </summary>
    [Theory]
    [InlineData(true, 0.8f, "yes yes no")]
    [InlineData(true, 1.1f, "yes no no")]
    [InlineData(true, 2.6f, "no no no")]
    [InlineData(true, 0.5f, "no no no")]
    [InlineData(false, 0.8f, "no no no")]
    public void WhoTapsWordsAwayMayTapOnceTooOften(bool isRead, float pause, string expected)
    {
        var taps = new List<string>();
        Root.Children.Add(new Button(() => taps.Add(Input.IsForWords ? "yes" : "no")) { Size = new Vector2(100) });
        var words = Root.AddChild(new Words(isRead) { Size = new Vector2(100) });
        Step(1);
        Input.Tap(default);
        App.Step(0);
        words.DestroyNow();
        for (var tap = 0; tap < 3; tap++)
        {
            Step(pause);
            Input.Tap(default);
        }
        App.Step(0);
        Assert.Equal(expected, string.Join(' ', taps));
    }

    private sealed class Words(bool isRead) : Node, ITouch
    {
        public bool IsRead => isRead;

        public void Down(Vector2 at) { }

        public void Up(Vector2 at) { }
    }

    /// <summary>A screen that opens is answered, and a price is bought, by this tap alone.</summary>
    [Fact]
    public void WhatIsSaidOfATapEndsWithIt()
    {
        var said = new List<(bool, bool, bool)>();
        Root.Children.Add(new Button(() =>
        {
            said.Add((Input.IsAnswering, Input.HasBought, Input.IsUnseen));
            Input.HasBought = true;
        })
        { Size = new Vector2(100) });
        Input.KeyHandlers.Add(_ =>
        {
            said.Add((Input.IsAnswering, Input.HasBought, Input.IsUnseen));
            return true;
        });
        App.Step(0.1f);
        Input.Tap(new Vector2(40, 0));
        Input.Press(Key.Enter);
        App.Step(0.1f);
        Assert.Equal([(true, false, true), (true, false, false)], said);
        Assert.False(Input.IsAnswering);
        Assert.Equal((true, false), (Input.IsStillAt(new Vector2(70, 0)), Input.IsStillAt(default)));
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
        var isNew = !expected;
        var price = Root.AddChild(new Button(() => isNew = Input.IsUnseen) { Size = new Vector2(100), Zoom = size, Opacity = opacity });
        Step(1);
        (price.Zoom, price.Opacity) = (1, 1);
        Input.Tap(default);
        App.Step(0.1f);
        Assert.Equal(expected, isNew);
    }

    /// <summary>A window hides a price. Columns: whether it lets the price be seen before it is gone, and whether the player has seen that then.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void WhatAWindowHasHiddenIsNewToThePlayer(bool isEarly, bool expected)
    {
        var seen = new List<bool>();
        Root.Children.Add(new Button(() => seen.Add(!Input.IsUnseen)) { Size = new Vector2(100) });
        var window = Root.AddChild(new Node { Size = new Vector2(400) });
        Step(1);
        window.Dismiss();
        if (isEarly) window.Uncover();
        Input.Tap(default);
        Step(0.6f);
        Assert.Empty(seen);
        window.DestroyNow();
        Input.Tap(default);
        App.Step(0.1f);
        Assert.Equal([expected], seen);
    }
}
