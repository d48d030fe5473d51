using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Platform;

/// <summary>
/// The window around the game: drawing, taps and keys in real time. Where there is a graphics card it draws on OpenGL,
/// elsewhere in memory, straight into the window's own pixels, and only what changed.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    /// <summary>The preference that is there when the game could not go on the last time.</summary>
    public const string Failed = "GameFailed";

    private const float LongestStep = 0.1f;
    private const double Much = 1 / 12.0;
    private const int MostFailures = 120;
    private Renderer renderer = new();
    private Action<byte[]>? capture;
    private double lastChange, lastMuch, changing;
    private int grain = 1;

    // When the last frame began, and whether it isn't over yet.
    private long last;
    private bool isInFrame;

    // Frames that failed one after the other.
    private int failures;

    // Everything is saved, and nothing may go on.
    private bool hasEnded;

    /// <param name="drawing">"gl" or "memory" to choose, otherwise whatever is faster here.</param>
    public Window(string title, string? drawing = null)
    {
        this.title = title;
        Device.ReturnMemory();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        // Asked to hold back the click that brings a window to the front, a Mac may hold back every click: the window does it itself.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // A pen's tap would come twice, as a mouse's and as a finger's.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // What an input method puts together is drawn in the field.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // So task bars and sound mixers call it.
        SDL3.SDL_SetAppMetadata(title, (string?)null, (string?)null);
        if (!SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException($"no screen: {SDL3.SDL_GetError()}");
        TellClicksFromTheirCopies();
        DrawWhileHeld();
        // Whoever leaves the game open all night finds the screen dark.
        SDL3.SDL_EnableScreenSaver();
        Open(drawing);
        Current = this;
    }

    /// <summary>The program's window; null in most tests, and in pictures of screens.</summary>
    public static Window? Current { get; private set; }

    /// <summary>The window went to the background or closes (true), or it came back.</summary>
    public Action<bool>? Suspended { get; set; }

    /// <summary>
    /// The player turned to another window, or locked the screen, or the computer slept:
    /// reason enough to pause, but not to take anything.
    /// </summary>
    public Action? FocusLost { get; set; }

    /// <summary>Whether a click that brings the window back to the front also counts in the game.</summary>
    public bool TakesFirstClick { get; set; } = true;

    /// <summary>Whether the game could not go on the last time. Told once.</summary>
    public static bool HasFailedBefore()
    {
        var hasFailed = App.Preferences.Has(Failed);
        App.Preferences.Delete(Failed);
        return hasFailed;
    }

    /// <summary>Hands out the next frame as a PNG.</summary>
    public void Capture(Action<byte[]> wanted) => capture = wanted;

    /// <summary>Ends <see cref="Run"/> after the present frame.</summary>
    public bool IsClosing { get; set; }

    /// <summary>Runs until the player closes the window.</summary>
    /// <returns>False when the game could not go on. Everything is saved in any case.</returns>
    public bool Run()
    {
        // What fails on another thread ends the program, whatever is done here.
        UnhandledExceptionEventHandler crash = static (_, crashed) =>
        {
            if (crashed.ExceptionObject is Exception error) Log.Error("The game ends", error);
            App.Preferences.SetInt(Failed, 1);
            App.Preferences.Flush();
        };
        AppDomain.CurrentDomain.UnhandledException += crash;
        // The system ends programs when the player logs out: that is no reason to lose anything.
        using var ending = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal => IsClosing = signal.Cancel = true);
        last = Stopwatch.GetTimestamp();
        var due = last;
        while (!IsClosing && !IsLost)
        {
            // What a tap opens has to be there before the next tap comes, however slow the computer is.
            var isTapped = false;
            SDL_Event happened;
            while (!isTapped && SDL3.SDL_PollEvent(&happened) && !hasEnded)
            {
                try
                {
                    Tell(happened);
                }
                catch (Exception error) when (!Safely.Strict)
                {
                    Log.Error($"event {happened.Type}", error);
                }
                isTapped = happened.Type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP or SDL_EventType.SDL_EVENT_FINGER_UP;
            }
            if (hasEnded) break;
            if ((HasTurnedAway() || HasLeft()) && FocusLost is { } turnedAway) Safely.Call(turnedAway);
            if (isCalled) Raise();
            FollowPlace();
            if (!isHidden && Surface.IsLost) LeaveCard();
            Frame();
            var done = Stopwatch.GetTimestamp();
            due = Math.Max(due + (long)(Stopwatch.Frequency / Pace), done);
            if (due <= done) continue;
            Sleep(Stopwatch.GetElapsedTime(done, due));
            due = Math.Min(due, Stopwatch.GetTimestamp());
        }
        End();
        AppDomain.CurrentDomain.UnhandledException -= crash;
        return !IsLost;
    }

    public void Dispose()
    {
        Current = null;
        Surface.Dispose();
        SDL3.SDL_DestroyWindow(window);
        if (!HasMethodGone) SDL3.SDL_Quit();
    }

    private bool IsLost => failures >= MostFailures || Scenes.IsLost;

    /// <summary>Frames a second. A little more than allowed: where a graphics card waits for the screen, that sets the pace.</summary>
    internal double Pace => isHidden ? 5 : IsStill ? 12 : IsCalm ? App.FrameRate / 2 : Even(App.FrameRate) * 1.01;

    // Nothing has moved for a second: nobody sees that the next frame takes its time.
    private bool IsStill => App.Clock.Real - lastChange > 1;

    // The player only looks on, and little is drawn anew. A graphics card always draws all: with one this is so only while next to nothing changes.
    private bool IsCalm => App.Clock.Real - lastMuch > 3;

    private void End()
    {
        if (hasEnded) return;
        IsClosing = hasEnded = true;
        NotePlace();
        // For everything that notes when the program goes to the background, closing is the same.
        Safely.Call(() => Hide(true));
        // What ends now may still have something to save.
        Safely.Call(App.Stage.Clear);
        if (IsLost) App.Preferences.SetInt(Failed, 1);
        App.Preferences.Flush();
    }

    // Whatever the player does ends a long sleep.
    private void Sleep(TimeSpan time)
    {
        if (isHidden || IsStill) SDL3.SDL_WaitEventTimeout(null, (int)time.TotalMilliseconds);
        else SDL3.SDL_DelayNS((ulong)time.Ticks * 100);
    }

    private void Frame()
    {
        if (isInFrame) return;
        isInFrame = true;
        var now = Stopwatch.GetTimestamp();
        var seconds = (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        try
        {
            Draw(MathF.Min(seconds, LongestStep));
            failures = 0;
        }
        catch (Exception error) when (!Safely.Strict)
        {
            Log.Error("a frame", error);
            failures++;
            // Nobody knows how far it came.
            renderer = new Renderer();
        }
        finally
        {
            isInFrame = false;
        }
    }

    private void Draw(float seconds)
    {
        int width, height;
        SDL3.SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width < 8 || height < 8) return;
        grain = Surface.Grain(width, height);
        App.Stage.View = new View(width / grain, height / grain, Surface.IsCard);
        App.Step(seconds);
        FollowWriting();
        if (isHidden || Surface.IsLost) return;
        if (Surface.Begin(width, height)) renderer.Forget();
        if (failures > 0)
        {
            Surface.Canvas.RestoreToCount(1);
            Surface.Canvas.ResetMatrix();
        }
        var changed = renderer.Draw(Surface.Canvas, App.Stage.Root);
        if (changed.Count > 0) lastChange = App.Clock.Real;
        // The part of the screen that is drawn anew in a frame, over half a second: a button that calls for a moment isn't much.
        var part = changed.Sum(static area => (double)area.Width * area.Height) / ((double)App.Stage.View.PixelWidth * App.Stage.View.PixelHeight);
        changing += (part - changing) * Math.Min(1, seconds * 2);
        if (changing > Much) lastMuch = App.Clock.Real;
        if (capture is { } wanted)
        {
            capture = null;
            using var picture = Surface.Canvas.Surface!.Snapshot();
            using var png = picture.Encode(SKEncodedImageFormat.Png, 90);
            wanted(png.ToArray());
        }
        var start = Stopwatch.GetTimestamp();
        Surface.Show(changed);
        NoteWait(Stopwatch.GetElapsedTime(start));
    }
}
