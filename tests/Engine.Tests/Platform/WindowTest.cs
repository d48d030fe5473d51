using System.Collections;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>The window itself, on a screen that nobody sees.</summary>
public sealed class WindowTest() : OpenWindowTest("dummy", "memory")
{
    [Fact]
    public void OneThingThatFailsNeverEndsTheGame()
    {
        var goesOn = 0;
        var node = Root.AddChild(new Node("Faulty") { Size = new Vector2(10) });
        var faults = new Dictionary<string, Action>
        {
            ["routine"] = () => node.Run(Routine()),
            ["wait"] = () => node.Run(Waiting(Wait.Until(static () => throw new InvalidDataException("wait")))),
            ["task"] = () => node.Run(Waiting(Task.FromException(new InvalidDataException("task")))),
            ["timer"] = () => node.Every(0.02f, static () => throw new InvalidDataException("timer")),
            ["motion"] = () => node.Animate(1, static _ => throw new InvalidDataException("motion")).Then(() => goesOn++),
            ["update"] = () => node.AddChild(new FaultyUpdate()),
            ["look"] = () => node.AddChild(new FaultyLook("look") { Size = new Vector2(9) }).Spin(360, 1),
            ["light"] = () => node.AddChild(new FaultyLook("light") { Size = new Vector2(9), Glow = new Glow { Strength = 1 } }).Spin(360, 1),
            ["key"] = () =>
            {
                App.Stage.Input.KeyHandlers.Add(static _ => throw new InvalidDataException("key"));
                App.Stage.Input.Press(Key.Space);
            },
            ["closing"] = () => Window.Suspended += static _ => throw new InvalidDataException("closing"),
        };
        foreach (var fault in faults.Values) fault();
        Root.AddChild(new Node("Others")).After(0.4f, () =>
        {
            goesOn++;
            Window.IsClosing = true;
        });

        Assert.True(Window.Run());
        Assert.Equal(2, goesOn);
        // Each told with its trace, and not as often as it happened; code that was made faster meanwhile has another trace.
        Assert.All(faults.Keys, fault => Assert.InRange(
            Lines.Count(line => line.Contains($"InvalidDataException: {fault}", StringComparison.Ordinal)
                && (line.Contains("   at ", StringComparison.Ordinal) || fault == "task")),
            1, 3));
    }

    /// <summary>
    /// Some input methods forget an unfinished word, others send it after the tap.
    /// And AltGr, which may arrive as Ctrl and Alt, writes letters.
    /// </summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, true)]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, false)]
    [InlineData(SDL_EventType.SDL_EVENT_FINGER_DOWN, false)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, false)]
    public unsafe void WhoeverTurnsElsewhereFinishesTheWordThatIsBeingComposed(SDL_EventType turn, bool isSentAfterwards)
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "한국" });
        field.Focus();
        CallForFrame();
        Compose("어\0"u8);
        Happens(turn);
        if (isSentAfterwards) Send("어\0"u8);
        // After a key, the same letter is another one.
        Press(SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_RALT);
        Send("어\0"u8);
        Assert.True(Run(0.1f));
        Assert.Equal("한국어어", field.Text);
        // The next word can be composed, too.
        Assert.True(SDL3.SDL_TextInputActive(Shown));
    }

    /// <summary>A window with another field opens in the middle of a word.</summary>
    [Fact]
    public void AnotherFieldGetsNothingOfAnUnfinishedWord()
    {
        var fields = new[] { 100, -100 }.Select(static y => Root.AddChild(new TextField(300, 60) { Y = y })).ToArray();
        fields[0].Focus();
        Root.After(0.05f, () => fields[1].Focus());
        Root.After(0.1f, static () => Tap());
        Compose("어\0"u8);
        Run(0.2f);
        Assert.Equal("", fields[1].Text);
    }

    /// <summary>On X11 the last letter of a Korean word doesn't arrive when Ctrl or Alt ends it.</summary>
    [Theory]
    [InlineData(true, 0, "한국어")]
    [InlineData(false, 0, "한국어")]
    [InlineData(false, 0.2f, "한국")]
    public void AltFinishesTheWordThatIsBeingComposed(bool isSent, float later, string expected)
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "한국" });
        field.Focus();
        Compose("어\0"u8);
        Compose("\0"u8, length: 0);
        if (isSent) Send("어\0"u8);
        // A moment later, the player has deleted it himself.
        if (later > 0) Root.After(later, HoldAlt);
        else HoldAlt();
        Assert.True(Run(later + 0.1f));
        Assert.Equal(expected, field.Text);

        static void HoldAlt()
        {
            for (var i = 0; i < 2; i++) Press(SDL_Keycode.SDLK_LALT);
        }
    }

    /// <summary>
    /// The system's list of letters opens beside the caret, and no keys go there when nobody writes.
    /// Columns: where the input method says that the player is in "😀ab", how many letters are chosen there, where the caret stands then,
    /// and how many pixels, each way, the screen has for one of the window's.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(1, 1, 3)]
    [InlineData(2, -1, 3)]
    [InlineData(-1, -1, 4, 2)]
    public unsafe void AnInputMethodWritesAtTheCaret(int start, int length, int caret, float density = 1)
    {
        SetDensity(density);
        var (written, isWriting) = (Root.AddChild(new Written { Size = new Vector2(10, 50), X = 320, Y = 180 }), new List<bool>());
        App.Stage.Input.Focus = written;
        CallForFrame();
        Root.After(0.05f, () =>
        {
            isWriting.Add(SDL3.SDL_TextInputActive(Shown));
            App.Stage.Input.Focus = null;
        });
        Compose("😀ab\0"u8, start, length);
        Run(0.1f);
        isWriting.Add(SDL3.SDL_TextInputActive(Shown));
        SDL_Rect area;
        SDL3.SDL_GetTextInputArea(Shown, &area, null);
        Assert.Equal([true, false], isWriting);
        Assert.Equal(("😀ab", caret, (768, 124, 40)), (written.Text, written.Place, (area.x, area.y, area.h)));
    }

    /// <summary>Columns of what is found: the place, and whether a mouse rests there. On a Mac a window has more pixels than it says.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void MouseAndFingerAreWhereThePlayerSeesThem(float density)
    {
        SetDensity(density);
        var found = new List<(Vector2, bool)>();
        Root.Run(Point());
        Assert.True(Window.Run());
        var view = App.Stage.View;
        Assert.Equal((1024 * density, 576 * density), (view.PixelWidth, view.PixelHeight));
        var (wheel, finger) = (new Vector2(500, 20) * density, new Vector2(view.PixelWidth, view.PixelHeight) / 4);
        Assert.Equal(
            new[]
            {
                (new Vector2(100, 40) * density, true), (new Vector2(300, 90) * density, true), (new Vector2(310, 95) * density, true),
                (wheel, true), (wheel, false), (finger, false), (finger * 2, false),
            }.Select(one => (view.ToCanvas(one.Item1), one.Item2)),
            found);

        IEnumerator Point()
        {
            // The first frame tells the game how large the window is.
            yield return null;
            foreach (var happened in (SDL_Event[])
            [
                new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 100, y = 40 } },
                new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 300, y = 90 } },
                new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 2, x = 310, y = 95 } },
                new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, mouse_x = 500, mouse_y = 20 } },
                new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE } },
                new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, x = 0.25f, y = 0.25f } },
                new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_MOTION, x = 0.5f, y = 0.5f } },
            ])
            {
                Happens(happened);
                yield return null;
                found.Add((App.Stage.Input.Pointer, App.Stage.Input.HasMouse));
            }
            Window.IsClosing = true;
        }
    }

    [Fact]
    public void WhatIsTakenOutHereIsPastedAnywhere()
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        field.Focus();
        Press(SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL);
        Press(SDL_Keycode.SDLK_X, SDL_Keymod.SDL_KMOD_LCTRL);
        Root.After(0.2f, static () =>
        {
            for (var i = 0; i < 2; i++) Press(SDL_Keycode.SDLK_V, SDL_Keymod.SDL_KMOD_LCTRL);
        });
        var copied = "";
        Root.After(0.3f, () =>
        {
            copied = SDL3.SDL_GetClipboardText();
            // In another program.
            SDL3.SDL_SetClipboardText("Ann");
        });
        Root.After(0.4f, static () => Press(SDL_Keycode.SDLK_V, SDL_Keymod.SDL_KMOD_LCTRL));
        Run(0.6f);
        Assert.Equal(("Mila", "MilaMilaAnn"), (copied, field.Text));
    }

    /// <summary>By F11, however long it is held, and by Alt and Enter.</summary>
    [Fact]
    public unsafe void KeysFillTheWholeScreenAndTheChoiceIsKept()
    {
        List<(bool, int)> found = [];
        Root.Run(Choose());
        Assert.True(Window.Run());
        Assert.Equal([(true, 1), (false, 0), (true, 1)], found);
        Assert.Equal("100 60 800 500 0", App.Preferences.GetString(Window.LastPlace));
        OpenAnew();
        Assert.True(Window.IsFullScreen);

        IEnumerator Choose()
        {
            yield return 0.8f;
            Resize();
            foreach (var key in (SDL_Keycode[])[SDL_Keycode.SDLK_F11, SDL_Keycode.SDLK_RETURN, SDL_Keycode.SDLK_F11])
            {
                var held = key == SDL_Keycode.SDLK_RETURN ? SDL_Keymod.SDL_KMOD_LALT : SDL_Keymod.SDL_KMOD_NONE;
                Press(key, held);
                Press(key, held, isRepeated: true);
                yield return 0.1f;
                found.Add((Window.IsFullScreen, App.Preferences.GetInt(Window.FullScreen)));
            }
            Window.IsClosing = true;
        }

        static void Resize()
        {
            SDL3.SDL_SetWindowSize(Shown, 800, 500);
            SDL3.SDL_SetWindowPosition(Shown, 100, 60);
        }
    }

    /// <summary>Whoever leaves the game open all night finds the screen dark. And on a Mac, only a window that asks for fine pixels has them.</summary>
    [Fact]
    public unsafe void ItCanBeResizedIsSharpAndLetsTheScreenRest()
    {
        const SDL_WindowFlags Wanted = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        Assert.Equal(Wanted, SDL3.SDL_GetWindowFlags(Shown) & Wanted);
        Assert.True(SDL3.SDL_ScreenSaverEnabled());
    }

    /// <summary>The player only looks on. Columns: whether something small moves, and how many frames half a second has.</summary>
    [Theory]
    [InlineData(true, 12, 40)]
    [InlineData(false, 1, 8)]
    public void WhatMovesDoesSoSmoothlyAndWhereNothingDoesTheComputerRests(bool moves, int least, int most)
    {
        var (frames, block) = (0, Root.AddChild(new Block(0xFFFFA500, 30, 10)));
        if (moves) block.Spin(360, 1);
        Root.After(1.5f, () => Root.Animate(0.5f, _ => frames++));
        Run(2.1f);
        Assert.InRange(frames, least, most);
    }

    /// <summary>For a while the player has only looked on. Columns: how large is what changes then, and how many frames a second it gets.</summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(30, 30)]
    [InlineData(700, 60.6)]
    public void MuchThatMovesGetsMoreFramesThanLittle(float size, double pace)
    {
        // The first frame draws all, which counts for half a second.
        for (var frame = 0; frame < 6; frame++) Draw();
        App.Step(4);
        if (size > 0) Root.AddChild(new Block(0xFFFFA500, size, size));
        Draw();
        Assert.Equal(pace, Window.Pace, 0.01);

        static void Draw()
        {
            CallForFrame();
            HoldUp.For(TimeSpan.FromSeconds(0.1));
        }
    }

    [Fact]
    public void ItsOwnButtonClosesIt()
    {
        var isThere = false;
        Root.After(0.1f, static () => Happens(SDL_EventType.SDL_EVENT_QUIT));
        Root.After(0.4f, () => isThere = true);
        Assert.True(Run(0.5f));
        Assert.False(isThere);
    }

    /// <summary>It ended in the middle of a drawing.</summary>
    [Fact]
    public void AFrameThatFailedSpoilsNoOther()
    {
        var seen = new List<byte[]>();
        Root.After(0.1f, () => Window.Capture(_ =>
        {
            var canvas = Window.Surface.Canvas;
            canvas.Scale(0);
            canvas.Save();
            canvas.ClipRect(SKRect.Empty);
            throw new InvalidDataException("drawing");
        }));
        Root.After(0.3f, () =>
        {
            Root.AddChild(new Block(0xFFFFA500, 100, 100));
            Window.Capture(seen.Add);
        });
        Run(0.5f);
        using var picture = SKBitmap.Decode(Assert.Single(seen));
        Assert.Equal(SKColors.Orange, picture.GetPixel(picture.Width / 2, picture.Height / 2));
    }

    /// <summary>Escape would pause and go on again and again, and Enter send line after line. But whoever holds another key writes on.</summary>
    [Fact]
    public void EscapeAndEnterCountOnceHoweverLongTheyAreHeld()
    {
        var pressed = Pressed();
        foreach (var key in (SDL_Keycode[])[SDL_Keycode.SDLK_ESCAPE, SDL_Keycode.SDLK_RETURN, SDL_Keycode.SDLK_BACKSPACE])
        {
            foreach (var isRepeated in (bool[])[false, true, true]) Press(key, isRepeated: isRepeated);
        }
        Run(0.1f);
        Assert.Equal([Key.Escape, Key.Enter, Key.Backspace, Key.Backspace, Key.Backspace], pressed);
    }

    [Fact]
    public void EachKeyIsWhatItsNameSays()
    {
        var pressed = Pressed();
        var keys = Enum.GetValues<Key>().Except([Key.None, Key.F11, Key.All, Key.Copy, Key.Cut]).ToArray();
        foreach (var key in keys)
        {
            Press(SDL3.SDL_GetKeyFromName(key switch { Key.Enter => "Return", Key.One => "1", Key.Two => "2", Key.Three => "3", _ => $"{key}" }));
        }
        Press(SDL_Keycode.SDLK_KP_ENTER);
        Run(0.1f);
        Assert.Equal([.. keys, Key.Enter], pressed);
    }

    /// <summary>On a Mac another key does it. And on many keyboards Ctrl with Alt writes letters.</summary>
    [Theory]
    [InlineData(SDL_Keymod.SDL_KMOD_RCTRL, true)]
    [InlineData(SDL_Keymod.SDL_KMOD_LGUI, true)]
    [InlineData(SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_LALT, false)]
    public void CtrlMakesCommandsOfLetters(SDL_Keymod held, bool isCommand)
    {
        var pressed = Pressed();
        foreach (var letter in (SDL_Keycode[])[SDL_Keycode.SDLK_A, SDL_Keycode.SDLK_C, SDL_Keycode.SDLK_X]) Press(letter, held);
        Run(0.1f);
        Assert.Equal(isCommand ? [Key.All, Key.Copy, Key.Cut] : [], pressed);
    }

    /// <summary>The middle button drags what lies behind, the right one does nothing, and a touch also comes as that of a made-up mouse.</summary>
    [Fact]
    public void EachButtonFingerAndWheelDoesItsOwn()
    {
        var heard = new List<string>();
        App.Stage.Input.IsMultiTouch = true;
        var ground = Root.AddChild(new Ground(heard) { Size = new Vector2(9000) });
        ground.AddChild(new Spot("left", heard) { Size = new Vector2(100), X = -320 });
        ground.AddChild(new Spot("right", heard) { Size = new Vector2(100), X = 320 });
        Root.After(0.05f, static () =>
        {
            for (byte button = 1; button <= 3; button++) Click(button, default);
            Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7, 0.25f);
            Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 8, 0.75f);
            Click(1, SDL3.SDL_TOUCH_MOUSEID);
            Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 7, 0.25f);
            Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 8, 0.75f);
            Happens(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, mouse_x = 500, mouse_y = 20, x = 3, y = 2 } });
        });
        Run(0.3f);
        Assert.Equal(
            ["left down", "left up", "ground down", "ground up", "left down", "right down", "left up", "right up", "ground 2", "ground -3"], heard);

        static void Click(byte button, SDL_MouseID mouse)
        {
            foreach (var type in (SDL_EventType[])[SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP])
            {
                Happens(new SDL_Event { button = new() { type = type, button = button, which = mouse, x = 256, y = 288 } });
            }
        }

        static void Touch(SDL_EventType type, ulong finger, float x) =>
            Happens(new SDL_Event { tfinger = new() { type = type, fingerID = (SDL_FingerID)finger, x = x, y = 0.5f } });
    }

    /// <summary>On a slow computer the next tap has come before that is drawn.</summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 700)]
    [InlineData(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.7f)]
    public void ATapMeetsWhatTheLastOneHasOpened(SDL_EventType press, float other)
    {
        var tapped = new List<string>();
        var room = Large("room");
        Root.AddChild(Large("door", () => Root.After(0, () => Root.AddChild(room))));
        // In one place, the second would be meant for the door, too.
        Tap(press);
        Tap(press, other);
        Run(0.2f);
        Assert.Equal(["door", "room"], tapped);

        Button Large(string name, Action? opens = null) => new(() =>
        {
            tapped.Add(name);
            opens?.Invoke();
        })
        {
            Size = new Vector2(9000),
        };
    }

    /// <summary>Guests don't lose the patience of all that time.</summary>
    [Fact]
    public void AfterAHeldUpFrameTheGameGoesOnWhereItWas()
    {
        var longest = 0f;
        Root.After(0.05f, static () => HoldUp.For(TimeSpan.FromSeconds(0.3)));
        Root.Animate(1, _ => longest = Math.Max(longest, App.Clock.RealDelta));
        Run(0.25f);
        Assert.Equal(0.1f, longest);
    }

    /// <summary>Columns: how many frames fail before one is drawn again, and whether the game goes on.</summary>
    [Theory]
    [InlineData(60, true)]
    [InlineData(300, false)]
    public unsafe void WhereNothingIsDrawnAnyMoreItEndsAndSaysSo(int failures, bool goesOn)
    {
        var frames = 0;
        App.FrameRate = 2000;
        SDL3.SDL_SetWindowSize(Shown, 20, 20);
        Root.Animate(99, _ =>
        {
            if (++frames % (failures + 1) > 0) Window.Capture(static _ => throw new InvalidDataException("drawing"));
            if (frames == 300) Window.IsClosing = true;
        });
        Assert.Equal((goesOn, !goesOn), (Window.Run(), Window.HasFailedBefore()));
    }

    [Fact]
    public void WhatIsNotedAsItClosesIsSaved()
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        App.Start(folder);
        Window.Suspended += static _ => App.Preferences.SetInt("away", 1);
        Root.AddChild(new Node()).Add(new LastNote());
        Run(0.05f);
        var kept = new Preferences(Path.Combine(folder, "preferences.json"));
        Assert.Equal((1, 1), (kept.GetInt("away"), kept.GetInt("last")));
        App.Start();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>On X11 a click comes again when the window manager has looked at it, with the time of the first.</summary>
    [Fact]
    public void AQuickClickIsOneClick()
    {
        var taps = 0;
        Root.AddChild(new Button(() => taps++) { Size = new Vector2(9000) });
        foreach (var time in new[] { 70, 70, 90, 90, 0, 0 })
        {
            Window.PressTime = time;
            Tap();
        }
        Assert.True(Run(0.4f));
        Assert.Equal(4, taps);
    }

    /// <summary>
    /// On a busy computer the click that brings the window back comes some frames after that, and not every system tells of it last.
    /// The next one counts in any case, and so does one after a key: the window was there already.
    /// </summary>
    [Theory]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 2)]
    [InlineData(false, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1)]
    [InlineData(false, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1, true)]
    [InlineData(false, SDL_EventType.SDL_EVENT_FINGER_DOWN, 1)]
    [InlineData(false, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 2, false, true)]
    public void TheFirstClickCountsWhereItIsWanted(bool isWanted, SDL_EventType press, int counted, bool isToldFirst = false, bool hasTyped = false)
    {
        var taps = 0;
        Root.AddChild(new Button(() => taps++) { Size = new Vector2(9000) });
        Window.TakesFirstClick = isWanted;
        // A new window has just come to the front by itself.
        Root.After(0.5f, () =>
        {
            if (isToldFirst) Happens(press);
            Happens(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
        });
        Root.After(0.6f, () =>
        {
            if (hasTyped) Press(SDL_Keycode.SDLK_SPACE);
            if (isToldFirst) Happens(press + 1);
            else Tap(press);
        });
        Root.After(1, () => Tap(press));
        Assert.True(Run(1.1f));
        Assert.Equal(counted, taps);
    }

    /// <summary>Three fingers change the desktop, and one of them may lie on a price.</summary>
    [Fact]
    public void AFingerThatTheSystemTakesForItselfTapsNothing()
    {
        var taps = 0;
        Root.AddChild(new Button(() => taps++) { Size = new Vector2(9000) });
        foreach (var end in (SDL_EventType[])[SDL_EventType.SDL_EVENT_FINGER_CANCELED, SDL_EventType.SDL_EVENT_FINGER_UP])
        {
            Happens(SDL_EventType.SDL_EVENT_FINGER_DOWN);
            Happens(end);
        }
        Assert.True(Run(0.4f));
        Assert.Equal(1, taps);
    }

    /// <summary>Whoever closes the lid or locks the screen. But not whoever sets the clock, turns down the volume, or still moves the mouse here.</summary>
    [Theory]
    [InlineData(1, 300, 0)]
    [InlineData(0, 3, 0)]
    [InlineData(0, 0, 0, 3600)]
    [InlineData(1, 0, 4)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 0, 4, 0, true)]
    public void WhoIsAwayFindsThingsPaused(int times, int slept, int keysTaken, int clockSet = 0, bool hasMouse = false)
    {
        var (wall, turnedAway) = (new Wall(), 0);
        App.Start(time: wall);
        Window.FocusLost += () => turnedAway++;
        Root.After(0.2f, () =>
        {
            wall.Ahead = TimeSpan.FromSeconds(clockSet);
            Window.Slept -= TimeSpan.FromSeconds(slept);
            Window.Silent = keysTaken > 0 ? App.Clock.Real - keysTaken : null;
            if (hasMouse) Happens(SDL_EventType.SDL_EVENT_MOUSE_MOTION);
        });
        Run(0.4f);
        Assert.Equal(times, turnedAway);
    }

    /// <summary>
    /// Some window managers take the keys for an instant when the window begins to fill the screen:
    /// a shift would pause, and the next click would do nothing.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0, 1)]
    [InlineData(0.5f, 1, 0)]
    public void WhoeverHasTheKeysBackAtOnceHasNotTurnedAway(float seconds, int pauses, int taps)
    {
        var (paused, tapped) = (0, 0);
        Root.AddChild(new Button(() => tapped++) { Size = new Vector2(9000) });
        Window.TakesFirstClick = false;
        Window.FocusLost += () => paused++;
        Root.After(0.5f, static () => Happens(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST));
        Root.After(0.5f + seconds, static () =>
        {
            Happens(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
            Tap();
        });
        Run(1.2f);
        Assert.Equal((pauses, taps), (paused, tapped));
    }

    /// <summary>Nothing comes back to the program's own loop meanwhile, but frames are called for.</summary>
    [Fact]
    public void TheGameGoesOnWhileItsWindowIsHeld()
    {
        var isOver = false;
        Root.After(0.3f, () => isOver = true);
        for (var i = 0; i < 100 && !isOver; i++)
        {
            CallForFrame();
            HoldUp.For(TimeSpan.FromMilliseconds(10));
        }
        Assert.True(isOver);
    }

    /// <summary>The settings' switch ends the full screen within a frame, and while the window shrinks, some systems call for others.</summary>
    [Fact]
    public void NoFrameBeginsWithinAnother()
    {
        Root.Every(0.02f, CallForFrame);
        Assert.True(Run(0.2f));
        Assert.Empty(Lines);
    }

    /// <summary>Its driver has crashed, or a newer one was installed meanwhile.</summary>
    [Fact]
    public unsafe void TheGameGoesOnWithoutItsGraphicsCard()
    {
        var (seen, pauses) = (Array.Empty<byte>(), 0);
        Window.FocusLost += () => pauses++;
        Root.AddChild(new TextField(300, 60)).Focus();
        Window.Surface.Dispose();
        Window.Surface = new LostCard();
        CallForFrame();
        Assert.True(App.Stage.View.HasCard);
        Root.AddChild(new Block(0xFFFFA500, 1280, 720));
        Root.After(0.2f, () => Window.Capture(picture => seen = picture));
        Assert.True(Run(0.4f));
        Assert.False(App.Stage.View.HasCard);
        using var picture = SKBitmap.Decode(seen);
        Assert.Equal((SKColors.Orange, 1), (picture.GetPixel(picture.Width / 2, picture.Height / 2), pauses));
        // Whoever was writing goes on.
        Assert.True(SDL3.SDL_TextInputActive(Shown));
    }

    /// <summary>Until then it is silent. A Mac may hide it, which is the same.</summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED, SDL_EventType.SDL_EVENT_WINDOW_RESTORED)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_HIDDEN, SDL_EventType.SDL_EVENT_WINDOW_SHOWN)]
    public void AWindowThatComesBackIsDrawnAgain(SDL_EventType goes, SDL_EventType comes)
    {
        var (seen, away) = (Array.Empty<byte>(), new List<(bool Game, bool Speaker)>());
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Audio.Speaker = new Speaker(new Mixer());
        Window.Suspended += isAway => away.Add((isAway, Audio.Speaker.IsAway));
        Root.After(0.1f, () => Happens(goes));
        Root.After(0.2f, () =>
        {
            Happens(comes);
            Window.Capture(picture => seen = picture);
        });
        Run(0.5f);
        Audio.Speaker = null;
        Assert.NotEmpty(seen);
        // The last time, it closes.
        Assert.Equal([(true, true), (false, false), (true, true)], away);
    }

    /// <summary>Where it fills the screen from the start, it may still have the pixels of its first size.</summary>
    [Fact]
    public unsafe void AWindowWithTooFewPixelsGetsNewOnes()
    {
        SDL3.SDL_GetWindowSurface(Shown)->h -= 80;
        Run(0.1f);
        Assert.Equal(576, SDL3.SDL_GetWindowSurface(Shown)->h);
    }

    /// <summary>Without a graphics card, each pixel that is drawn there fills four.</summary>
    [Fact]
    public unsafe void InAVeryLargeWindowWhatHasChangedIsShownAndTappedInItsPlace()
    {
        var taps = 0;
        var shown = Shown;
        SDL3.SDL_SetWindowSize(shown, 3840, 2160);
        Root.After(0.2f, () =>
        {
            Root.AddChild(new Block(0xFFFFA500, 100, 100) { Y = -300 });
            Root.AddChild(new Button(() => taps++) { Size = new Vector2(100), Y = -300 });
            // Near its corner.
            Tap(x: 1780, y: 1840);
        });
        Run(0.4f);
        var pixels = SDL3.SDL_GetWindowSurface(shown);
        var orange = new List<(int X, int Y)>();
        for (var y = 0; y < 2160; y++)
        {
            var row = new ReadOnlySpan<uint>((void*)(pixels->pixels + (y * pixels->pitch)), 3840);
            for (var x = 0; x < row.Length; x++)
            {
                if ((row[x] & 0xFFFFFF) == 0xFFA500) orange.Add((x, y));
            }
        }
        Assert.Equal(((1770, 1830), (2069, 2129), 300 * 300, 1), (orange[0], orange[^1], orange.Count, taps));
    }

    /// <summary>This screen has 1024 x 768. What it leaves of the usual size is nobody's wish, nor is what comes with another screen.</summary>
    [Theory]
    [InlineData("- - - - 0", 1024, 576)]
    [InlineData("- - 800 500 0", 800, 500, true)]
    [InlineData("- - - - 0", 1024, 576, true, true)]
    public unsafe void OnlyWhatThePlayerHasChosenIsKept(string kept, int width, int height, bool isResized = false, bool isOtherScreen = false)
    {
        var shown = Shown;
        Root.After(0.7f, () =>
        {
            if (isOtherScreen) Happens(SDL_EventType.SDL_EVENT_DISPLAY_ADDED);
            if (isResized) SDL3.SDL_SetWindowSize(shown, 800, 500);
        });
        Run(2);
        int nowWidth, nowHeight;
        SDL3.SDL_GetWindowSize(shown, &nowWidth, &nowHeight);
        Assert.Equal((kept, width, height), (App.Preferences.GetString(Window.LastPlace), nowWidth, nowHeight));
    }

    /// <summary>And whole on this screen, which may be a smaller one. Columns: what was kept, and where it is now.</summary>
    [Theory]
    [InlineData("100 60 800 500 0", 100, 60, 800, 500)]
    [InlineData("- - 800 500 0", 112, 134, 800, 500)]
    [InlineData("100 60 - - 0", 0, 60, 1024, 576)]
    [InlineData("900 -50 800 500 0", 224, 0, 800, 500)]
    [InlineData("100 60 2048 1000 0", 0, 60, 1024, 500)]
    [InlineData("100 60 0 0 0", 0, 60, 1024, 576)]
    [InlineData("damaged", 0, 96, 1024, 576)]
    public unsafe void ItOpensWhereThePlayerHasPutIt(string kept, int left, int top, int width, int height)
    {
        App.Preferences.SetString(Window.LastPlace, kept);
        OpenAnew();
        Run(0.7f);
        SDL_Rect place;
        SDL3.SDL_GetWindowPosition(Shown, &place.x, &place.y);
        SDL3.SDL_GetWindowSize(Shown, &place.w, &place.h);
        Assert.Equal((left, top, width, height), (place.x, place.y, place.w, place.h));
    }

    /// <summary>
    /// Columns: what the system's bars leave of the screen, the window's frame (top, left, bottom, right), how large the player wants things,
    /// what was kept, and where the window is then, if there is room for it.
    /// </summary>
    [Theory]
    [InlineData("0 0 1920 1040", "30 2 4 6", 1, "- - 1280 720", "318 173 1280 720")]
    [InlineData("0 24 1366 700", "30 2 4 6", 1, "- - 1280 720", "89 54 1184 666")]
    [InlineData("0 0 1000 1000", "30 2 4 6", 1, "- - 1280 720", "2 234 992 558")]
    [InlineData("0 0 3840 2100", "0 0 0 0", 2, "- - 1280 720", "640 330 2560 1440")]
    [InlineData("0 0 2000 1200", "0 0 0 0", 2, "- - 1280 720", "0 37 2000 1125")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "-1000 100 800 500", "-1000 100 800 500")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "-3000 0 800 500", "-1918 70 800 500")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "900 5000 800 500", "-806 576 800 500")]
    [InlineData("0 0 600 34", "30 2 4 6", 1, "- - 1280 720", "")]
    public void WithItsFrameItIsWholeOnAnyScreen(string room, string frame, float scale, string kept, string place)
    {
        var hasSpot = !kept.StartsWith("- ", StringComparison.Ordinal);
        var around = Numbers(frame);
        var found = Window.Fit(Rect(kept.Replace("- ", "0 ")), hasSpot, scale, Rect(room), (around[0], around[1], around[2], around[3]));
        Assert.Equal(place, found is { } it ? $"{it.x} {it.y} {it.w} {it.h}" : "");

        static int[] Numbers(string text) => Array.ConvertAll(text.Split(' '), int.Parse);

        static SDL_Rect Rect(string text)
        {
            var numbers = Numbers(text);
            return new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
        }
    }

    [Fact]
    public void WithoutASceneItEndsAndSaysSo()
    {
        Templates.Register(typeof(WindowTest).Assembly);
        Scenes.Open(901);
        Assert.False(Window.Run());
        Assert.True(Window.HasFailedBefore());
        Assert.False(Window.HasFailedBefore());
    }

    // An input method puts letters together. These lie in the program itself, and stay there until the window reads them.
    private static unsafe void Compose(ReadOnlySpan<byte> letters, int start = 0, int length = 1)
    {
        fixed (byte* text = letters)
        {
            Happens(new SDL_Event { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = text, start = start, length = length } });
        }
    }

    // A keyboard or an input method has finished them.
    private static unsafe void Send(ReadOnlySpan<byte> letters)
    {
        fixed (byte* text = letters) Happens(new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = text } });
    }

    // How many pixels, each way, the screen has for one of those that windows count.
    private static unsafe void SetDensity(float density) => SDL3.SDL_GetDesktopDisplayMode(SDL3.SDL_GetDisplayForWindow(Shown))->pixel_density = density;

    private static List<Key> Pressed()
    {
        var pressed = new List<Key>();
        App.Stage.Input.KeyHandlers.Add(key =>
        {
            pressed.Add(key);
            return true;
        });
        return pressed;
    }

    // As some systems do while the window is held.
    private static void CallForFrame() => Happens(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } });

    private static IEnumerator Routine()
    {
        yield return null;
        throw new InvalidDataException("routine");
    }

    private static IEnumerator Waiting(object wait)
    {
        yield return wait;
    }

    private sealed class Wall : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
    }

    private sealed class LastNote : Component
    {
        protected override void Destroyed() => App.Preferences.SetInt("last", 1);
    }

    private sealed class Written : Node, ITyping
    {
        public string Text { get; private set; } = "";

        public int Place { get; private set; }

        public Node Caret => this;

        public void Type(string text) { }

        public void Compose(string text, int caret) => (Text, Place) = (text, caret);

        public bool Press(Key key) => false;
    }

    private class Spot(string name, List<string> heard) : Node(name), ITouch
    {
        public void Down(Vector2 at) => Hear("down");

        public void Up(Vector2 at) => Hear("up");

        protected void Hear(string what) => heard.Add($"{Name} {what}");
    }

    private sealed class Ground(List<string> heard) : Spot("ground", heard), ITouchThief, IWheel
    {
        public bool IsSideways => true;

        public bool Wants(Vector2 start, Vector2 at) => false;

        public void Wheel(float amount) => Hear($"{amount}");
    }

    private sealed class FaultyUpdate() : Node("Update"), IUpdate
    {
        public void Update(float seconds) => throw new InvalidDataException("update");
    }

    private sealed class FaultyLook(string name) : Node(name)
    {
        protected internal override bool HasLook => true;

        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(SKRect.Empty);
            throw new InvalidDataException(Name);
        }
    }
}

[Scene(901, "Broken")]
public sealed class BrokenScene : Component
{
    protected override void Created() => throw new InvalidDataException("scene");
}
