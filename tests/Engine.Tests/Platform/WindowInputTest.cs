using System.Collections;
using SDL;

namespace Zestova.Engine.Tests.Platform;

/// <summary>What mouse, fingers and keys do in the window.</summary>
public sealed class WindowInputTest() : OpenWindowTest("dummy", "memory")
{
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
}
