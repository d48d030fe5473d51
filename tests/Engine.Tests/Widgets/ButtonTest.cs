namespace Zestova.Engine.Tests.Widgets;

public sealed class ButtonTest : EngineTest
{
    [Fact]
    public void AButtonGivesWayAndStillReachesItsSizeWhenPressedWhileItGrows()
    {
        var taps = 0;
        var button = App.Stage.Root.AddChild(new Button(() => taps++) { Size = new Vector2(200, 100), Zoom = 0.2f });
        button.ScaleTo(1, 0.3f);
        Step(0.1f);
        App.Stage.Input.Down(default);
        Step(0.1f);
        button.StopMotion();
        button.ScaleTo(1, 0.1f);
        App.Stage.Input.Up(default);
        Step(0.5f);
        Assert.Equal((1, 200), (taps, Width()));
        App.Stage.Input.Down(default);
        Step(0.1f);
        Assert.InRange(Width(), 150, 199);

        float Width() => MathF.Round(button.ToStage(new Vector2(100, 0)).X - button.ToStage(new Vector2(-100, 0)).X);
    }

    /// <summary>The first tap opens something over the button. Columns: frames until the second one, and what it finds.</summary>
    [Theory]
    [InlineData(0, "button")]
    [InlineData(22, "button")]
    [InlineData(30, "button, ground")]
    public void TheSecondOfTwoQuickTapsIsForNothingNew(int frames, string tapped)
    {
        var taps = new List<string>();
        var root = App.Stage.Root;
        root.AddChild(new Button { Size = new Vector2(200, 100) }).Tapped = () =>
        {
            taps.Add("button");
            root.Children.Add(new Blocker(() => taps.Add("ground")) { Stretch = Edges.None });
        };
        Step(0.1f);
        App.Stage.Input.Tap(new Vector2(20));
        if (frames > 0) Step(frames / 60f);
        App.Stage.Input.Tap(new Vector2(34));
        Step(0.1f);
        Assert.Equal(tapped, string.Join(", ", taps));
    }

    /// <summary>The first tap takes away what lies in front: a window, by the ground beside it, or in a kitchen a dish.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void TheSecondOfTwoQuickTapsHitsWhatLayBehindOnlyInAKitchen(bool isKitchen, int expected)
    {
        var taps = 0;
        Root.Children.Add(new Button(() => taps++) { Size = new Vector2(100), IsForQuickHands = isKitchen });
        var front = Root.AddChild(new Node());
        Node dish = new Button(front.Destroy) { Size = new Vector2(100), IsForQuickHands = true };
        front.Children.Add(isKitchen ? dish : new Blocker(front.Destroy) { Size = new Vector2(100) });
        Step(1);
        for (var tap = 0; tap < 2; tap++)
        {
            App.Stage.Input.Tap(default);
            Step(0.1f);
        }
        Assert.Equal(expected, taps);
    }

    [Fact]
    public void WhatOpensOverAPressedButtonKeepsTheTapFromIt()
    {
        var taps = 0;
        Root.AddChild(new Button(() => taps++) { Size = new Vector2(200, 100) });
        Step(0.1f);
        App.Stage.Input.Down(default);
        Step(0.1f);
        Root.Children.Add(new Blocker { Stretch = Edges.None });
        Step(1);
        App.Stage.Input.Up(default);
        Step(0.1f);
        Assert.Equal(0, taps);
    }

    /// <summary>The first tap lets the window fill the screen: the hand hasn't moved, but another button is below it.</summary>
    [Theory]
    [InlineData(0.2f, 0)]
    [InlineData(0.8f, 1)]
    public void TheSecondOfTwoQuickTapsIsNotForWhatALargerWindowBringsThere(float pause, int tapped)
    {
        var (taps, place) = (0, new Vector2(-200, 100));
        Root.Children.Add(
        [
            new Button(static () => App.Stage.View = new View(1920, 1080)) { Size = new Vector2(100) },
            new Button(() => taps++) { Size = new Vector2(100), Position = place },
        ]);
        Step(0.1f);
        App.Stage.Input.Tap(default);
        Step(0.1f);
        App.Stage.Input.Move(place);
        Step(pause - 0.1f);
        App.Stage.Input.Tap(place);
        Step(0.1f);
        Assert.Equal(tapped, taps);
    }

    /// <summary>
    /// Columns: frames from each of five taps to the next, whether the first one opens a button or something to tap away,
    /// and how many reach that.
    /// </summary>
    [Theory]
    [InlineData(17, true, 0)]
    [InlineData(20, true, 3)]
    [InlineData(10, false, 2)]
    public void WhoeverTapsOnAndOnHitsNoNewButton(int frames, bool isButton, int reached)
    {
        var taps = 0;
        Node opened = isButton ? new Button(() => taps++) { Size = new Vector2(100) } : new Blocker(() => taps++) { Size = new Vector2(100) };
        App.Stage.Root.AddChild(new Button { Size = new Vector2(200, 100) }).Tapped = () => App.Stage.Root.Children.Add(opened);
        for (var tap = 0; tap < 5; tap++)
        {
            Step(frames / 60f);
            App.Stage.Input.Tap(default);
        }
        Step(0.1f);
        Assert.Equal(reached, taps);
    }

    /// <summary>
    /// The first tap opens a price, which gives way no more once it has sold nothing.
    /// Columns: seconds to each of three more, whether the mouse is elsewhere before them, how many of them buy, and to how many it gives way.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 0, 1)]
    [InlineData(0.5f, true, 3, 3)]
    [InlineData(0.8f, false, 3, 3)]
    public void WhoeverTapsOnAndOnBuysNothing(float pause, bool moves, int bought, int felt)
    {
        var (input, paid, given) = (App.Stage.Input, 0, 0);
        var price = new Button { Size = new Vector2(100), Pressed = () => given++ };
        price.Tapped = () =>
        {
            if (input.IsHammering) input.Refuse();
            else paid++;
        };
        App.Stage.Root.AddChild(new Button { Size = new Vector2(200, 100) }).Tapped = () => App.Stage.Root.Children.Add(price);
        Step(0.1f);
        input.Tap(default);
        if (moves) input.Move(new Vector2(90, 0));
        for (var tap = 0; tap < 3; tap++)
        {
            Step(pause);
            input.Tap(default);
        }
        Step(0.1f);
        Assert.Equal((bought, felt), (paid, given));
    }

    /// <summary>
    /// A price comes where nothing was.
    /// Columns: how many taps were too early, seconds from each to the next, whether something there keeps them, how many of three more buy,
    /// and whether the player sees through what keeps them: then he taps no empty ground.
    /// </summary>
    [Theory]
    [InlineData(6, 0.3f, true, 0)]
    [InlineData(6, 0.3f, false, 0)]
    [InlineData(6, 0.8f, true, 3)]
    [InlineData(4, 0.2f, true, 3)]
    [InlineData(6, 0.3f, true, 3, true)]
    public void WhoeverHammersOnEmptyGroundBuysNothingThatComesThere(int early, float pause, bool isKept, int bought, bool isClear = false)
    {
        var (input, paid, at) = (App.Stage.Input, 0, new Vector2(200, 100));
        if (isKept) App.Stage.Root.Children.Add(new Blocker { Stretch = Edges.None, IsClear = isClear });
        for (var tap = 0; tap < early + 3; tap++)
        {
            if (tap == early) App.Stage.Root.Children.Add(new Button(() => paid += input.IsHammering ? 0 : 1) { Size = new Vector2(100), Position = at });
            input.Tap(at);
            Step(pause);
        }
        Assert.Equal(bought, paid);
    }

    /// <summary>
    /// A finger taps eight times, four times a second.
    /// Columns: how many seconds after a price has come there it begins, and how many taps find it seen.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, 2)]
    [InlineData(0.25f, 5)]
    [InlineData(0.5f, 8)]
    public void WhoeverBeginsTooEarlyNoticesAPriceLater(float first, int seen)
    {
        var (input, count) = (App.Stage.Input, 0);
        var price = new Button(() => count += input.IsUnseen ? 0 : 1) { Size = new Vector2(100) };
        Root.After(1, () => Root.Children.Add(price));
        Step(1 + first);
        for (var tap = 0; tap < 8; tap++)
        {
            input.Tap(default);
            Step(0.25f);
        }
        Assert.Equal(seen, count);
    }

    /// <summary>
    /// The first tap opens a price, and the finger drums on. If it goes further each time, it has seen where it goes.
    /// Columns: how far apart the taps land, and how many buy.
    /// </summary>
    [Theory]
    [InlineData(10, 0)]
    [InlineData(30, 0)]
    [InlineData(60, 10)]
    public void WhoeverDrumsBuysNothing(float way, int bought)
    {
        var (input, paid) = (App.Stage.Input, 0);
        var price = new Button(() => paid += input.IsHammering || input.IsUnseen ? 0 : 1) { Size = new Vector2(200, 100) };
        Root.AddChild(new Button { Size = new Vector2(200, 100) }).Tapped = () => Root.Children.Add(price);
        Step(0.1f);
        for (var tap = 0; tap < 12; tap++)
        {
            input.Tap(new Vector2(tap % 2 * way, 0));
            Step(0.25f);
        }
        Assert.Equal(bought, paid);
    }

    /// <summary>A second finger comes down elsewhere while the first still holds a price that it can't have seen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnotherFingerHasSeenNothingForTheFirst(bool hasOther)
    {
        var (input, paid) = (App.Stage.Input, 0);
        input.IsMultiTouch = true;
        Step(0.1f);
        Root.AddChild(new Button(() => paid += input.IsUnseen ? 0 : 1) { Size = new Vector2(200, 100) });
        Step(0.3f);
        input.Down(default, 1);
        Step(0.3f);
        if (hasOther) input.Down(new Vector2(300, 200), 2);
        Step(0.1f);
        input.Up(default, 1);
        Step(0.1f);
        Assert.Equal(0, paid);
    }

    /// <summary>Columns: how far beside the button's middle the first tap lands, and how large the button is then.</summary>
    [Theory]
    [InlineData(28, 1)]
    [InlineData(20, 0)]
    public void WhoTapsBesideAButtonOrTooEarlyHitsItTheNextTime(float beside, float size)
    {
        var taps = 0;
        var button = new Button(() => taps++) { Size = new Vector2(50), Zoom = size };
        App.Stage.Root.Children.Add([new Blocker { Size = new Vector2(400) }, button]);
        Step(0.1f);
        App.Stage.Input.Tap(new Vector2(beside, 0));
        Step(0.1f);
        button.Zoom = 1;
        Step(0.1f);
        App.Stage.Input.Tap(new Vector2(20, 0));
        Step(0.1f);
        Assert.Equal(1, taps);
    }

    /// <summary>A slow frame brings both taps at once.</summary>
    [Fact]
    public void WhatTheFirstTapHasTakenIsGoneForTheSecond()
    {
        var gifts = 1;
        var place = Root.AddChild(new Node());
        place.Follow(() => gifts, left =>
        {
            place.Children.Clear();
            if (left > 0) place.Children.Add(new Button(() => gifts--) { Size = new Vector2(200, 100) });
        });
        Step(0.1f);
        for (var tap = 0; tap < 2; tap++) App.Stage.Input.Tap(default);
        Step(0.1f);
        Assert.Equal(0, gifts);
    }

    /// <summary>A finger that was down already, a key, a lesson that taps for the player, and another finger.</summary>
    [Fact]
    public void WhatIsOnItsWayOutHearsNothing()
    {
        var (input, heard, beside) = (App.Stage.Input, new List<string>(), new Vector2(0, 200));
        var button = new Button(() => heard.Add("a tap")) { Size = new Vector2(100) };
        var field = new TextField(300, 60) { Submitted = heard.Add, Text = "a word", Y = -200 };
        var window = Root.AddChild(new Node
        {
            Children = { button, field, new Blocker(() => heard.Add("the ground")) { Size = new Vector2(100), Position = beside } },
        });
        Step(0.1f);
        field.Focus();
        input.Down(beside);
        Step(0.1f);
        window.Dismiss();
        input.Up(beside);
        input.Press(Key.Enter);
        button.Tap();
        Step(1);
        input.Tap(default);
        Step(0.1f);
        Assert.Empty(heard);
    }

    /// <summary>The second of two quick taps would only take back the first.</summary>
    [Fact]
    public void ASwitchTellsWhatItShows()
    {
        var told = new List<bool>();
        var sign = new Node();
        var toggle = Root.AddChild(new Toggle(false, told.Add) { Size = new Vector2(100), Sign = sign });
        Assert.True(sign.IsGrey);
        Step(0.1f);
        foreach (var (pause, isOn) in new[] { (0.1f, true), (1, true), (1, false) })
        {
            App.Stage.Input.Tap(default);
            Step(pause);
            Assert.Equal((isOn, !isOn, isOn ? "ui/toggle-on" : "ui/toggle-off"), (toggle.IsOn, sign.IsGrey, toggle.Face!.Source));
        }
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void AButtonLightsUpUnderTheMouseAndNotUnderAFinger()
    {
        var button = App.Stage.Root.AddChild(new Button(static () => { }) { Size = new Vector2(200, 100) });
        Assert.Equal(0, After(static input =>
        {
            input.Move(default);
            input.Tap(default, finger: 1);
        }));
        // The last that is heard of a mouse is where it has left the window.
        Assert.Equal(0, After(static input =>
        {
            input.Move(default);
            input.Leave();
        }));
        Assert.Equal(1, After(static input => input.Move(default)));
        Assert.Equal(0, After(static input => input.Down(default)));
        Assert.Equal(1, After(static input => input.Up(default)));
        button.IsEnabled = false;
        Assert.Equal(0, After(static _ => { }));
        // It hears the tap again, but does nothing.
        (button.IsEnabled, button.Tapped) = (true, null);
        Assert.Equal(0, After(static _ => { }));

        float After(Action<Input> happens)
        {
            happens(App.Stage.Input);
            Step(0.5f);
            return button.Glow?.Strength ?? 0;
        }
    }
}
