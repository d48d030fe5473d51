using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>The window where OpenGL draws. A computer without a card does that in software, where it can.</summary>
public sealed class GraphicsCardTest : OpenWindowTest
{
    private static uint answer;

    // Windows has OpenGL only on a screen that is seen.
    public GraphicsCardTest() : base(OperatingSystem.IsWindows() ? "windows" : "offscreen,dummy", "gl") =>
        SkipUnless(Window.Surface.IsCard, "It needs OpenGL, which may draw in software: on Debian and Ubuntu, apt install libegl1 libgles2 libgl1-mesa-dri.");

    /// <summary>Also when the window has another size, and what is drawn anew isn't all.</summary>
    [Fact]
    public unsafe void WhatIsDrawnIsSeenInItsPlace()
    {
        var captured = Array.Empty<byte>();
        Root.After(0.1f, static () => SDL3.SDL_SetWindowSize(Shown, 640, 400));
        // Now only its height changes.
        Root.After(0.2f, static () => SDL3.SDL_SetWindowSize(Shown, 640, 360));
        Root.After(0.4f, () =>
        {
            Root.AddChild(new Block(0xFFFFA500, 100, 100) { Y = 200 });
            Window.Capture(picture => captured = picture);
        });
        Root.After(0.6f, static () => Root.AddChild(new Block(0xFF00FF00, 100, 100) { Y = -200 }));
        Assert.True(Run(0.8f));
        Assert.True(App.Stage.View.HasCard);
        Assert.Equal(0, (int)(SDL3.SDL_GetWindowFlags(Shown) & SDL_WindowFlags.SDL_WINDOW_HIDDEN));
        using var picture = SKBitmap.Decode(captured);
        Assert.Equal((640, 360, SKColors.Orange), (picture.Width, picture.Height, picture.GetPixel(320, 80)));
        // The card counts from the bottom.
        Assert.Equal((SKColors.Orange, SKColors.Lime), (Pixel(320, 280), Pixel(320, 80)));
    }

    /// <summary>It says so only once.</summary>
    [Fact]
    public unsafe void ADriverThatHasStartedAnewDrawsNoMore()
    {
        answer = 1;
        ((GlCanvas)Window.Surface).AskReset = &Answer;
        Assert.Equal((true, true), (Window.Surface.IsLost, Window.Surface.IsLost));
        Assert.True(Run(0.2f));
        Assert.False(App.Stage.View.HasCard);
    }

    /// <summary>It would be slower than drawing in memory.</summary>
    [Fact]
    public unsafe void WithoutACardOpenGLIsLeftAlone()
    {
        Assert.SkipWhen(GlCanvas.MayHaveCard, "there may be a card here");
        Window.Surface.Dispose();
        Window.Surface = new LostCard();
        Assert.Null(GlCanvas.Create(Shown, evenSlow: false));
    }

    /// <summary>Columns: how many pictures the screen shows in a second, and how many frames it gets, or a few more.</summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(90, 90)]
    [InlineData(144, 72)]
    public unsafe void AllFramesStayEquallyLong(float screen, double frames)
    {
        SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(Shown))->refresh_rate = screen;
        Assert.InRange(Window.Pace, frames, frames * 1.02);
    }

    /// <summary>It says that it shows 120 pictures a second, but to save power it shows far fewer: then none is left out.</summary>
    [Fact]
    public unsafe void AScreenThatIsSlowerThanItSaysGetsAFrameEachTime()
    {
        var intervals = new List<int>();
        SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(Shown))->refresh_rate = 120;
        Window.Surface = new SlowScreen(Window.Surface);
        Root.Every(0.1f, () =>
        {
            int interval;
            SDL3.SDL_GL_GetSwapInterval(&interval);
            intervals.Add(interval);
            if (interval == 1) Window.IsClosing = true;
        });
        Run(6);
        Assert.Equal([2, 1], intervals.Distinct());
    }

    [UnmanagedCallersOnly]
    private static uint Answer() => Interlocked.Exchange(ref answer, 0);

    private static unsafe SKColor Pixel(int x, int y)
    {
        const uint Rgba = 0x1908, Bytes = 0x1401;
        var read = (delegate* unmanaged<int, int, int, int, uint, uint, byte*, void>)SDL3.SDL_GL_GetProcAddress("glReadPixels"u8);
        var pixel = stackalloc byte[4];
        read(x, y, 1, 1, Rgba, Bytes, pixel);
        return new SKColor(pixel[0], pixel[1], pixel[2]);
    }

    private sealed class SlowScreen(ICanvas card) : ICanvas
    {
        public SKCanvas Canvas => card.Canvas;

        public bool IsCard => true;

        public bool IsLost => false;

        public int Grain(int width, int height) => 1;

        public bool Begin(int width, int height) => card.Begin(width, height);

        public void Show(IReadOnlyList<SKRectI> changed) => HoldUp.For(TimeSpan.FromMilliseconds(33));

        public void Dispose() => card.Dispose();
    }
}
