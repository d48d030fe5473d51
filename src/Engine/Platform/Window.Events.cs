using SDL;

namespace Zestova.Engine.Platform;

/// <summary>What the system tells the window, and what the game hears of it.</summary>
public sealed unsafe partial class Window
{
    // Seconds in which a click still belongs to the window's return to the front.
    private const double Return = 0.3;

    private bool isHidden;
    private volatile bool isCalled;

    // When the player's keys last began to come here.
    private double cameForward = double.NegativeInfinity;

    /// <summary>Whether it has the focus. On X11 it keeps that while the screen is locked.</summary>
    public bool IsInFront => (SDL3.SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    /// <summary>Whether the last tap came with the window's return to the front, as the click does that brings it back, whichever was told first.</summary>
    public bool IsFirstTap => Math.Abs(App.Stage.Input.LastTouch - cameForward) < Return;

    /// <summary>Asks for the place before all other windows, from any thread; not every system gives it.</summary>
    public void ComeForward() => isCalled = true;

    private void Raise()
    {
        isCalled = false;
        if ((SDL3.SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL3.SDL_RestoreWindow(window);
        SDL3.SDL_RaiseWindow(window);
    }

    private void Tell(in SDL_Event happened)
    {
        lastChange = lastMuch = App.Clock.Real;
        if (Silent is not null) Silent = App.Clock.Real;
        var input = App.Stage.Input;
        if (happened.Type == SDL_EventType.SDL_EVENT_KEY_DOWN)
        {
            composition.NextKey();
            // What he does from now on doesn't bring the window back any more.
            cameForward = double.NegativeInfinity;
        }
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Hide(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                Hide(false);
                // In the task bar it could not be fitted into another screen.
                moved = App.Clock.Real;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                moved = App.Clock.Real;
                break;
            case >= SDL_EventType.SDL_EVENT_DISPLAY_FIRST and <= SDL_EventType.SDL_EVENT_DISPLAY_LAST:
                (rest, display, moved) = (null, 0, App.Clock.Real);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when keysGone is not null:
                keysGone = null;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                cameForward = App.Clock.Real;
                // Some systems may have told of the click already.
                if (!TakesFirstClick) input.Cancel(0);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                EndComposition();
                keysGone = App.Clock.Real;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                renderer.Forget();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_FINGER_DOWN
                when !TakesFirstClick && App.Clock.Real - cameForward < Return:
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMouse(happened.button.which) && happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                EndComposition();
                input.Down(Place(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMouse(happened.button.which) && happened.button.Button == SDLButton.SDL_BUTTON_MIDDLE:
                input.Grab(Place(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when IsMouse(happened.button.which) && happened.button.Button is (SDLButton.SDL_BUTTON_LEFT or SDLButton.SDL_BUTTON_MIDDLE):
                input.Up(Place(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when IsMouse(happened.motion.which):
                input.Move(Place(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.Leave();
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                EndComposition();
                input.Down(Place(happened.tfinger), Finger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                input.Move(Place(happened.tfinger), Finger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                input.Up(Place(happened.tfinger), Finger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.Cancel(Finger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(Place(happened.wheel.mouse_x, happened.wheel.mouse_y), happened.wheel.y);
                input.Tilt(Place(happened.wheel.mouse_x, happened.wheel.mouse_y), happened.wheel.x);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN
                when happened.key.key is SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT:
                composition.Keep();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when happened.key.key == SDL_Keycode.SDLK_V && IsCommand(happened.key.mod):
                if (!composition.IsOpen) input.Type(SDL3.SDL_GetClipboardText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when CommandOf(happened.key) is var command and not Key.None:
                input.Press(command);
                break;
            // Held down they would open a pause and close it, or send a line, again and again.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when happened.key.repeat && KeyOf(happened.key.key) is Key.Escape or Key.Enter:
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(happened.key.key) is var key and not Key.None:
                if (key != Key.F11 && (key != Key.Enter || (happened.key.mod & SDL_Keymod.SDL_KMOD_ALT) == 0)) input.Press(key);
                else if (!happened.key.repeat) IsFullScreen = !IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                composition.Change(happened.edit.GetText() ?? "", happened.edit.start + Math.Max(0, happened.edit.length));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when happened.text.GetText() is { } text:
                composition.Receive(text);
                break;
        }
    }

    private void Hide(bool hidden)
    {
        if (isHidden == hidden) return;
        isHidden = Audio.IsAway = hidden;
        if (Suspended is { } suspended) Safely.Call(() => suspended(hidden));
        if (hidden) App.Preferences.Flush();
    }

    // Ctrl and Alt together write letters on many keyboards: there they are AltGr.
    private static bool IsCommand(SDL_Keymod held) =>
        (held & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 && (held & (SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_MODE)) == 0;

    private static Key CommandOf(in SDL_KeyboardEvent pressed) => !IsCommand(pressed.mod) ? Key.None : pressed.key switch
    {
        SDL_Keycode.SDLK_A => Key.All,
        SDL_Keycode.SDLK_C => Key.Copy,
        SDL_Keycode.SDLK_X => Key.Cut,
        _ => Key.None,
    };

    // Touches also arrive as those of a made-up mouse.
    private static bool IsMouse(SDL_MouseID which) => which != SDL3.SDL_TOUCH_MOUSEID;

    // 0 is the mouse.
    private static int Finger(in SDL_TouchFingerEvent finger) => 1 + (int)((ulong)finger.fingerID % 1000);

    private static Vector2 Place(in SDL_TouchFingerEvent finger) =>
        App.Stage.View.ToCanvas(new Vector2(finger.x * App.Stage.View.PixelWidth, finger.y * App.Stage.View.PixelHeight));

    private Vector2 Place(float x, float y) => App.Stage.View.ToCanvas(new Vector2(x, y) * SDL3.SDL_GetWindowPixelDensity(window) / grain);

    private static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_F11 => Key.F11,
        SDL_Keycode.SDLK_1 => Key.One,
        SDL_Keycode.SDLK_2 => Key.Two,
        SDL_Keycode.SDLK_3 => Key.Three,
        _ => Key.None,
    };
}
