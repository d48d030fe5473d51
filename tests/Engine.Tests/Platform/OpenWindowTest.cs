using SDL;

namespace Zestova.Engine.Tests.Platform;

/// <summary>A window on a screen that nobody sees, and what happens to it.</summary>
public abstract class OpenWindowTest : EngineTest
{
    private readonly Action<string> output = Log.Output;

    /// <param name="screen">SDL's name for the kind of screen.</param>
    protected OpenWindowTest(string screen, string drawing)
    {
        Safely.Strict = false;
        Log.Output = Lines.Add;
        Log.Forget();
        Window = Open(screen, drawing);
    }

    protected List<string> Lines { get; } = [];

    protected Window Window { get; private set; }

    protected static unsafe SDL_Window* Shown => SDL3.SDL_GetWindows(null)[0];

    public override void Dispose()
    {
        Window.Dispose();
        Log.Output = output;
        base.Dispose();
    }

    /// <summary>For constructors: whoever skips a test there has to close the window himself.</summary>
    protected void SkipUnless(bool isThere, string reason)
    {
        if (!isThere) Dispose();
        Assert.SkipUnless(isThere, reason);
    }

    /// <summary>The player closes the game and starts it again.</summary>
    /// <param name="scale">How large the player wants things there.</param>
    protected void OpenAnew(string screen = "dummy", string drawing = "memory", float scale = 1)
    {
        Window.Dispose();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_X11_SCALING_FACTOR, FormattableString.Invariant($"{scale}"));
        Window = Open(screen, drawing);
    }

    /// <summary>Lets it run for so long.</summary>
    protected bool Run(float seconds)
    {
        Root.After(seconds, () => Window.IsClosing = true);
        return Window.Run();
    }

    private static Window Open(string screen, string drawing)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, screen);
        return new Window("Test", drawing);
    }

    protected static unsafe void Happens(SDL_Event happened) => SDL3.SDL_PushEvent(&happened);

    /// <summary>Tells only what happens, and where: a mouse by the window's pixels, with its left button, and a finger from 0 to 1.</summary>
    protected static void Happens(SDL_EventType type, float x = 0, float y = 0) => Happens(
        type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
            ? new SDL_Event { button = new() { type = type, button = 1, x = x, y = y } }
            : new SDL_Event { tfinger = new() { type = type, x = x, y = y } });

    /// <summary>The end of a press has the number after its beginning.</summary>
    protected static void Tap(SDL_EventType press = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, float x = 0, float y = 0)
    {
        Happens(press, x, y);
        Happens(press + 1, x, y);
    }

    protected static void Press(SDL_Keycode key, SDL_Keymod held = default, bool isRepeated = false) => Happens(new SDL_Event
    {
        key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, mod = held, repeat = isRepeated },
    });

    /// <summary>How many pixels, each way, the screen has for one of those that windows count.</summary>
    protected static unsafe void SetDensity(float density) => SDL3.SDL_GetDesktopDisplayMode(SDL3.SDL_GetDisplayForWindow(Shown))->pixel_density = density;

    /// <summary>As some systems do while the window is held.</summary>
    protected static void CallForFrame() => Happens(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } });
}
