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

    [Fact]
    public void WithoutASceneItEndsAndSaysSo()
    {
        Templates.Register(typeof(WindowTest).Assembly);
        Scenes.Open(901);
        Assert.False(Window.Run());
        Assert.True(Window.HasFailedBefore());
        Assert.False(Window.HasFailedBefore());
    }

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
